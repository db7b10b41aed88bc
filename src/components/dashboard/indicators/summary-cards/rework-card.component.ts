/*
 * Shows a rework percentage inside the shared dashboard card. The value is made a number before it
 * is tested, so 0, "0" and a missing percentage all show a dash before the percent sign.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { IndicatorsSummary } from '@/interfaces/dashboard/indicators-summary';
import { FigurePipe } from '@/pipes/figure.pipe';
import { CardDashboardComponent } from '../card-dashboard/card-dashboard.component';

/** How often tasks had to be done again. */
@Component({
  selector: 'pm-rework-card',
  imports: [CardDashboardComponent, FigurePipe, TranslatePipe],
  template: `
    <pm-card-dashboard
      [heading]="'common.rework' | translate"
      indicator="rework"
      [loading]="!reworkData()"
      loadingText=""
    >
      @let percent = +(reworkData()?.percent ?? 0);
      <p class="pm-figure">
        <strong>{{ percent ? (percent | figure) : '-' }}%</strong>
      </p>
      <span footer>{{ 'common.average_of_tasks' | translate }}</span>
    </pm-card-dashboard>
  `,
})
export class ReworkCardComponent {
  /**
   * Undefined means still loading, whereas an object without a percentage ends the loading and
   * shows the dash.
   */
  readonly reworkData = input<IndicatorsSummary['rework']>();
}
