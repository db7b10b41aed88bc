import { inject, Injectable } from '@angular/core';
import { queryDay } from '@/util/dates/days';
import { HOUR, MINUTE } from '@/util/dates/durations';
import { Lifetime } from '@/util/lifetime/lifetime';
import { PageStack } from './page-stack';

/** So long nobody has touched the application before it looks at the clock by itself. */
const PAUSE = 5 * MINUTE;

/** In milliseconds. What a page asks for by itself as the user comes to it goes first. */
const SETTLING = 500;

/** A phone that wakes up may have no line yet, and not know it. */
const NEXT_TRY = 5000;
const TRIES = 3;

/**
 * Whoever comes back to a page after an hour away, or on a new day, sees what is true by then: back to the application,
 * from the page above, or from a dialog. A page that lies open, unused, also follows the new day by itself.
 */
@Injectable({ providedIn: 'root' })
export class ReturnService {
  private readonly stack = inject(PageStack);
  private readonly lifetime = new Lifetime();
  private readonly comeBack = this.lifetime.debounce(SETTLING, () => void this.check(HOUR));
  private readonly tryAgain = this.lifetime.debounce(
    NEXT_TRY,
    (longest: number, tries: number) => void this.check(longest, tries),
  );

  watch(): void {
    const { lifetime } = this;
    const comeBack = () => this.comeBack();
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
    // The kit's events do not all bubble. A loading notice is no dialog: behind it the page may be read anew just now.
    const returned = ({ target }: Event) => (target as Element).localName !== 'ion-loading' && comeBack();
    for (const event of ['ionViewDidEnter', 'didDismiss']) document.addEventListener(event, returned, true);
  }

  /** Reads anew what is of another day, or was asked for `longest` milliseconds ago. */
  private async check(longest: number, tries = TRIES): Promise<void> {
    const page = this.stack.top;
    // A dialog may hold what the page shows.
    if (!page || document.hidden || !navigator.onLine || this.stack.overlays.count) return;
    const now = Date.now();
    const isOld = (time: number) => queryDay(time) !== queryDay(now) || now - time >= longest;
    if (!(await page.renew(isOld)) && tries > 1) this.tryAgain(longest, tries - 1);
  }
}
