/*
 * Turns the progress of the stores into five slices of a donut chart, from approved to in
 * assembly. As long as there is no input, the card shows its loading state and the chart has no
 * slices. The translated heading doubles as the label of the chart.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { IndicatorsSummary } from '@/interfaces/dashboard/indicators-summary';
import { CardDashboardComponent } from '../card-dashboard/card-dashboard.component';
import { DonutChartComponent, type DonutSlice } from '../donut-chart/donut-chart.component';

/** How far the stores have come, up to their evaluation. */
@Component({
  selector: 'pm-store-progress-card',
  imports: [CardDashboardComponent, DonutChartComponent, TranslatePipe],
  template: `
    @let heading = 'common.store_progress' | translate;
    <pm-card-dashboard [heading]="heading" indicator="progress" [loading]="!storeProgress()">
      <pm-donut-chart [label]="heading" [data]="slices()" />
    </pm-card-dashboard>
  `,
})
export class StoreProgressCardComponent {
  readonly storeProgress = input<IndicatorsSummary['progress']>();

  /**
   * Counts and shares come in pairs from the input, and neither is derived from the other, so a
   * new slice needs both fields. The names differ between data and texts: `awaitingEvaluation` is
   * labelled as not assessed, `pendingSend` as not started.
   */
  protected readonly slices = computed<readonly DonutSlice[]>(() => {
    const stores = this.storeProgress();
    if (!stores) return [];
    const { percentAwaitingEvaluation, percentPendingSend } = stores;
    return [
      { label: 'common.approved', count: stores.approve, share: stores.percentApprove, color: 'success' },
      { label: 'common.rejected', count: stores.reprove, share: stores.percentReprove, color: 'danger' },
      {
        label: 'common.not_assessed',
        count: stores.awaitingEvaluation,
        share: percentAwaitingEvaluation,
        color: 'attention',
      },
      { label: 'common.not_started', count: stores.pendingSend, share: percentPendingSend, color: 'neutral' },
      {
        label: 'common.in_assembly',
        count: stores.inAssembly,
        share: stores.percentInAssembly,
        color: 'info',
      },
    ];
  });
}
