/*
 * Shows two average times, one for the stores and one for the reviewers, above and below a short
 * rule in the shared dashboard card. Both are printed as they arrive, without a pipe or a
 * conversion, so their format is settled before they get here.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { TimerIcon } from '@/icons/icons/timer.icon';
import type { IndicatorsSummary } from '@/interfaces/dashboard/indicators-summary';
import { CardDashboardComponent } from '../card-dashboard/card-dashboard.component';

/** How long the stores take to send, and the evaluators to answer. */
@Component({
  selector: 'pm-return-info-card',
  imports: [CardDashboardComponent, TimerIcon, TranslatePipe],
  template: `
    <pm-card-dashboard
      [heading]="'common.regress' | translate"
      indicator="return"
      [loading]="!returnInfo()"
      loadingText=""
    >
      <p class="pm-figure">
        <strong>{{ returnInfo()?.store }}</strong>
        <span class="pm-muted">{{ 'common.stores' | translate }}</span>
      </p>
      <hr />
      <p class="pm-figure">
        <strong>{{ returnInfo()?.evaluation }}</strong>
        <span class="pm-muted">{{ 'common.reviewer' | translate }}</span>
      </p>
      <icon-timer footer aria-hidden="true" />
      <span footer>{{ 'common.average_time' | translate }}</span>
    </pm-card-dashboard>
  `,
  styles: `
    hr {
      width: 48px;
      margin: var(--pm-space-3) auto;
      border-top: 1px solid var(--pm-line-strong);
    }
  `,
})
export class ReturnInfoCardComponent {
  /**
   * Undefined means still loading. Angular creates projected content even when the card does not
   * display it, so the template needs `?.` on both figures; until then they render as empty text.
   */
  readonly returnInfo = input<IndicatorsSummary['return']>();
}
