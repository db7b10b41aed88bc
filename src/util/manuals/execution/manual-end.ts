import { inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { Manual } from '@/interfaces/manuals/manual';
import { AlertService } from '@/util/alert/alert.service';
import { dayjs } from '@/util/dates/dates';
import { Lifetime } from '@/util/lifetime/lifetime';
import { ManualUtils } from '../manual-utils';

/** How often a page that stays open looks whether the manual has ended meanwhile (milliseconds). */
const WATCH = 1000;

/** The end of a manual whose author has all work stop there. It is watched for as long as its owner lives. */
export class ManualEnd {
  private readonly alerts = inject(AlertService);
  private readonly translate = inject(TranslateService);
  private readonly lifetime = new Lifetime();
  private readonly blocked = signal(false);

  /** It has passed. */
  readonly blockAvaliation = this.blocked.asReadonly();

  /** `manual` gives the record as it stands by then. */
  watch(manual: () => Manual): void {
    const look = () => this.blocked.set(ManualUtils.isBlocked(manual()));
    look();
    this.lifetime.every(WATCH, look);
  }

  /** Tells on a page's opening that it has passed already, in a banner that goes with the page. Both texts are keys. */
  openBlockModal({ dtEnd }: Manual, { title, text }: { title: string; text: string }): void {
    if (!this.blockAvaliation()) return;
    const day = dayjs(dtEnd).format('DD/MM/YYYY');
    const close = () => this.alerts.closeAlertsInfo();
    this.lifetime.hold(() => {
      this.alerts.showAlertsInfo({
        title: this.translate.instant(title),
        message: `${this.translate.instant(text)} ${day}.`,
        icon: 'Iconly/Light/24/Lock',
        backgroundColor: 'var(--pm-danger-text)',
        onClick: close,
      });
      return close;
    });
  }
}
