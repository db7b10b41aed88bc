import { inject, signal } from '@angular/core';
import { NoticeService } from '@/util/notice/notice.service';
import { FailureService } from './failure.service';

interface ActionOptions {
  /** The loading notice shows while the work runs. */
  readonly coversScreen?: boolean;
  /** The page's own answer to every failure, a 401 included. */
  readonly onFailure?: (error: unknown) => unknown;
}

/**
 * What writes, one press at a time: `protected readonly saving = new Action()`.
 * A button that shares its work with nothing else takes `[pmAction]` instead.
 */
export class Action {
  private readonly failure = inject(FailureService);
  private readonly cover?: NoticeService;
  private readonly isRunning = signal(false);

  readonly running = this.isRunning.asReadonly();

  constructor(private readonly options: ActionOptions = {}) {
    if (options.coversScreen) this.cover = inject(NoticeService);
  }

  /**
   * True when the work is done. False when it failed, which is reported (`tell` is the page's own notice),
   * and for a press while the one before still runs.
   */
  async run(work: () => unknown, tell?: (error: unknown) => void): Promise<boolean> {
    if (this.running()) return false;
    const { onFailure } = this.options;
    this.isRunning.set(true);
    try {
      await (this.cover ? this.cover.whileLoading(async () => work()) : work());
      return true;
    } catch (error) {
      if (onFailure) onFailure(error);
      else await this.failure.report(error, tell && (() => tell(error)));
      return false;
    } finally {
      this.isRunning.set(false);
    }
  }
}
