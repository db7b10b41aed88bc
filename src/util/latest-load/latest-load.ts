import { signal } from '@angular/core';
import type { Reading } from '@/util/navigation/page-ref';
import { failureHandler, type LoadOptions, renewWithPage } from './load-options';

/**
 * Something that is asked of the server again and again, created while its component is. The newest load wins: the
 * answer or failure of an earlier one is dropped. Unlike Angular's `resource` it loads only when told, can be awaited,
 * and keeps its value through a failure. It is read anew for whoever comes back to its page after a while.
 */
export class LatestLoad<Value> implements Reading {
  private readonly held = signal<Value | undefined>(undefined);
  private readonly loading = signal(false);
  private readonly failed = signal(false);
  private readonly onFailure: (error: unknown) => Promise<void>;
  private readonly onQuietFailure: (error: unknown) => Promise<void>;
  private newest = 0;
  private ensuring?: Promise<boolean>;

  /** Unknown until a load has succeeded. */
  readonly value = this.held.asReadonly();
  readonly isLoading = this.loading.asReadonly();
  /** Until the next load begins. */
  readonly hasFailed = this.failed.asReadonly();
  askedAt?: number | undefined;

  constructor(
    private readonly load: () => Promise<Value>,
    options: LoadOptions = {},
  ) {
    this.onFailure = failureHandler(options);
    this.onQuietFailure = failureHandler({ injector: options.injector });
    renewWithPage(this, options);
  }

  /** Loads while the value stays. Never rejects; true when this load's answer has become the value. */
  async reload(): Promise<boolean> {
    const number = ++this.newest;
    this.askedAt = Date.now();
    this.loading.set(true);
    this.failed.set(false);
    try {
      const value = await this.load();
      if (number !== this.newest) return false;
      this.held.set(value);
      return true;
    } catch (error) {
      if (number !== this.newest) return false;
      this.failed.set(true);
      await this.onFailure(error);
      return false;
    } finally {
      if (number === this.newest) this.loading.set(false);
    }
  }

  /**
   * Reads the value anew without a word, but for the end of the session. False where that fails, or another load has
   * begun: then it stays.
   */
  async renew(): Promise<boolean> {
    const { newest, askedAt } = this;
    const held = this.held();
    this.askedAt = Date.now();
    try {
      const value = await this.load();
      if (newest !== this.newest) return false;
      // The answer may lack what has changed here meanwhile.
      if (held !== this.held()) {
        this.askedAt = askedAt;
        return await this.renew();
      }
      this.held.set(value);
      this.failed.set(false);
      return true;
    } catch (error) {
      if (newest === this.newest) this.askedAt = askedAt;
      await this.onQuietFailure(error);
      return false;
    }
  }

  /** For what is read once: loads unless the value is there, or an earlier call is fetching it. True when it is there. */
  async ensure(): Promise<boolean> {
    if (this.value() !== undefined) return true;
    return (this.ensuring ??= this.reload().finally(() => (this.ensuring = undefined)));
  }

  /** Forgets the value and loads: for a new question, under which the former answer must not show. */
  restart(): Promise<boolean> {
    this.clear();
    return this.reload();
  }

  /** Forgets the value and the load that is under way. */
  clear(): void {
    this.newest++;
    this.askedAt = undefined;
    this.held.set(undefined);
    this.loading.set(false);
    this.failed.set(false);
  }

  /** Follows a change that the server has confirmed, without asking again. */
  update(change: (value: Value) => Value): void {
    this.held.update((value) => (value === undefined ? value : change(value)));
  }
}
