import { inject, Injectable } from '@angular/core';
import { queryDay } from '@/util/dates/days';
import { HOUR, MINUTE } from '@/util/dates/durations';
import { Lifetime } from '@/util/lifetime/lifetime';
import { PageStack } from './page-stack';

/** So long nobody has touched the application before it looks at the clock by itself. */
const PAUSE = 5 * MINUTE;

/**
 * Whoever comes back to the application after an hour away, or on a new day, sees what is true by then. A page that lies
 * open, unused, also follows the new day by itself. Where it cannot be read, as on a phone that has no line yet as it
 * wakes up, the next look tries again.
 */
@Injectable({ providedIn: 'root' })
export class ReturnService {
  private readonly stack = inject(PageStack);
  private readonly lifetime = new Lifetime();

  watch(): void {
    const { lifetime } = this;
    const comeBack = () => void this.check(HOUR);
    const lookLater = lifetime.debounce(PAUSE, () => {
      void this.check(Infinity);
      lookLater();
    });
    lookLater();
    lifetime.listen(document, 'pointerdown', () => lookLater());
    lifetime.listen(document, 'keydown', () => lookLater());
    lifetime.listen(document, 'visibilitychange', comeBack);
    // A window that lay behind others was never hidden.
    lifetime.listen(window, 'focus', comeBack);
    lifetime.listen(window, 'online', comeBack);
  }

  /** Reads the page on top anew on another day, or `longest` milliseconds after it was last read. */
  private async check(longest: number): Promise<void> {
    const page = this.stack.top;
    if (!page || document.hidden || !navigator.onLine) return;
    const [before, now] = [page.readAt, Date.now()];
    if (queryDay(before) === queryDay(now) && now - before < longest) return;
    page.readAt = now;
    if (!(await this.stack.renewTop())) page.readAt = before;
  }
}
