import { effect, inject, Injector } from '@angular/core';
import { SessionService } from '@/providers/session/session.service';
import { StorageService } from '@/providers/storage/storage.service';
import { Lifetime } from '@/util/lifetime/lifetime';

/** Milliseconds from the last change until it is written: not at every key. */
const PAUSE = 500;

/**
 * Keeps on the device what a page holds unsaved, until the page is left or the user signs out. That outlasts a reload, a
 * phone that ends the application, as it may do behind its camera, and a server that ends the session.
 */
export class DeviceCopy {
  private readonly injector = inject(Injector);
  private readonly lifetime = new Lifetime();
  private readonly session = inject(SessionService);
  private readonly storage = inject(StorageService);

  /** Follows the signals that `value` reads. */
  keep(key: string, value: () => unknown): void {
    if (this.lifetime.hasEnded) return;
    const userId = this.session.user()?.id;
    const write = (content = value()) => this.storage.set(key, content);
    const writeSoon = this.lifetime.debounce(PAUSE, write);
    effect(() => writeSoon(value()), { injector: this.injector });
    // Not this alone: Safari drops what is written as late as that when it loads the page anew.
    this.lifetime.onHidden(() => void write());
    const leave = async () => {
      const hasExpired = !this.session.user() && (await this.storage.getExpiredUser()) === userId;
      await (hasExpired ? write() : this.storage.remove(key));
    };
    this.lifetime.hold(() => () => void leave());
  }
}
