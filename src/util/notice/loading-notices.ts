import { inject, Injectable } from '@angular/core';
import { LoadingController } from '@ionic/angular/loading-controller';
import { createAnimation } from '@ionic/core/components';
import { TranslateService } from '@ngx-translate/core';
import { EarlyPress } from './early-press';

/** The loading notice that one caller opened; nobody else closes it. */
export interface LoadingHandle {
  /** Resolves when the notice covers the screen. */
  readonly shown: Promise<unknown>;
  dismiss(): Promise<void>;
}

/**
 * An answer may take minutes. After this long (milliseconds), when most uploads are through, a tap or the back button
 * lifts a loading notice.
 */
const LONG_WAIT = 60_000;
/** To the user, notices with less than this between them (milliseconds) are one. */
const BLINK = 100;

/** Nobody waits for a notice to come or go: what it covers can be pressed as soon as the work is done. */
const atOnce = () => createAnimation();

/** Covers the screen. The theme lets the user see that only once they have waited for a moment. */
@Injectable({ providedIn: 'root' })
export class LoadingNotices {
  private readonly controller = inject(LoadingController);
  private readonly translate = inject(TranslateService);
  private readonly earlyPress = new EarlyPress();

  private open = 0;
  private waitBegan = 0;
  private waitEnded = 0;

  /** Work that keeps the browser from painting needs a notice that is seen at once. */
  show(message: string, { isSeenAtOnce = false } = {}): LoadingHandle {
    const waited = isSeenAtOnce ? LONG_WAIT : this.waited();
    this.open++;
    const shown = this.controller
      .create({
        ...(message
          ? { message }
          : { htmlAttributes: { 'aria-label': this.translate.instant('common.wait') } }),
        spinner: 'circles',
        enterAnimation: atOnce,
        leaveAnimation: atOnce,
      })
      .then(async (overlay) => {
        overlay.style.setProperty('--waited', `${waited}ms`);
        await overlay.present();
        const patience = setTimeout(() => (overlay.backdropDismiss = true), LONG_WAIT);
        void overlay.onDidDismiss().then(() => {
          clearTimeout(patience);
          if (--this.open) return;
          this.waitEnded = performance.now();
          this.earlyPress.release();
        });
        return overlay;
      });
    return {
      shown,
      dismiss: async () => {
        await (await shown).dismiss();
      },
    };
  }

  /** For how many milliseconds the user has been waiting, behind one notice after the other. */
  private waited(): number {
    const now = performance.now();
    if (!this.open && now - this.waitEnded > BLINK) this.waitBegan = now;
    return now - this.waitBegan;
  }
}
