/*
 * Turns a summary of stores into three slices of a donut chart: done, not done and not applicable.
 * Counts and shares are both taken over from the input; the shares are not worked out from the
 * counts here. The translated heading doubles as the label of the chart.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { IndicatorsSummary } from '@/interfaces/dashboard/indicators-summary';
import { CardDashboardComponent } from '../card-dashboard/card-dashboard.component';
import { DonutChartComponent, type DonutSlice } from '../donut-chart/donut-chart.component';

/** How many stores have done what the manuals ask for. */
@Component({
  selector: 'pm-resume-card',
  imports: [CardDashboardComponent, DonutChartComponent, TranslatePipe],
  template: `
    @let heading = 'common.summary_store' | translate;
    <pm-card-dashboard [heading]="heading" indicator="resume" [loading]="!resume()">
      <pm-donut-chart [label]="heading" [data]="slices()" />
    </pm-card-dashboard>
  `,
})
export class ResumeCardComponent {
  readonly resume = input<IndicatorsSummary['resume']>();

  /**
   * No summary gives an empty list, so the chart gets an array while the card is loading. The
   * labels are keys of the texts, not translated words.
   */
  protected readonly slices = computed<readonly DonutSlice[]>(() => {
    const stores = this.resume();
    if (!stores) return [];
    return [
      { label: 'common.made_resume', count: stores.done, share: stores.percentDone, color: 'info' },
      { label: 'common.not_made_resume', count: stores.notDone, share: stores.percentNotDone, color: 'dark' },
      {
        label: 'common.not_applicable',
        count: stores.notApply,
        share: stores.percentNotApply,
        color: 'neutral',
      },
    ];
  });
}
