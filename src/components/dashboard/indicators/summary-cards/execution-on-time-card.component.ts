/*
 * Shows a count of stores against their total, with a progress bar for the percentage, inside the
 * shared dashboard card. The heading is joined from two translated texts and serves again as the
 * label of the bar. With 12 done of 40 the figure reads "12/40"; when the total is 0 or missing,
 * the slash goes too and "12" remains.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import type { IndicatorsSummary } from '@/interfaces/dashboard/indicators-summary';
import { FigurePipe } from '@/pipes/figure.pipe';
import { CardDashboardComponent } from '../card-dashboard/card-dashboard.component';

/** How many stores have done their tasks within the manual's time. */
@Component({
  selector: 'pm-execution-on-time-card',
  imports: [CardDashboardComponent, FigurePipe, ProgressBarComponent, TranslatePipe],
  template: `
    @let heading = ('common.completed' | translate) + ' ' + ('common.on_time' | translate);
    <pm-card-dashboard [heading]="heading" indicator="execution" [loading]="!executionData()" loadingText="">
      @if (executionData(); as stores) {
        <p class="pm-figure">
          <strong>{{ stores.taskDoneOnetime }}{{ stores.totalStore ? '/' + stores.totalStore : '' }}</strong>
        </p>
        <pm-progress-bar tone="info" [label]="heading" [value]="+stores.percentTaskDoneOntime">
          {{ stores.percentTaskDoneOntime | figure: '%' }}
        </pm-progress-bar>
      }
      <span footer>{{ 'common.total_stores' | translate }}</span>
    </pm-card-dashboard>
  `,
})
export class ExecutionOnTimeCardComponent {
  /**
   * Undefined keeps the card loading and leaves out figure and bar. The template's unary plus
   * turns the percentage into a number for the bar.
   */
  readonly executionData = input<IndicatorsSummary['execution']>();
}
