/*
 * Compares two percentages in a horizontal bar chart: what was sent before the deadline and what
 * was sent after it, among the tasks without an evaluation. The input is turned into two chart
 * entries, which share one colour and are told apart by their labels.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { IndicatorsSummary } from '@/interfaces/dashboard/indicators-summary';
import { CardDashboardComponent } from '../card-dashboard/card-dashboard.component';
import {
  type BarChartEntry,
  HorizontalBarChartComponent,
} from '../horizontal-bar-chart/horizontal-bar-chart.component';

/** Whether what still waits for its evaluation was sent on time. */
@Component({
  selector: 'pm-stores-not-avaliated-card',
  imports: [CardDashboardComponent, HorizontalBarChartComponent, TranslatePipe],
  template: `
    <pm-card-dashboard
      [heading]="'common.unreviewed_stores' | translate"
      indicator="evaluation"
      [loading]="!dataStoreNotAvaliated()"
    >
      <pm-horizontal-bar-chart [legendInside]="true" [data]="bars()" />
    </pm-card-dashboard>
  `,
})
export class StoreNotAvaliatedCardComponent {
  readonly dataStoreNotAvaliated = input<IndicatorsSummary['evaluation']>();

  private readonly translate = inject(TranslateService);

  /**
   * Without data the chart gets an empty list. Otherwise the bar for on time comes first and the
   * late one second.
   */
  protected readonly bars = computed<readonly BarChartEntry[]>(() => {
    const shares = this.dataStoreNotAvaliated();
    if (!shares) return [];
    const { percentTaskDoneOntimeNotEvaluation: onTime, percentTaskDoneLateNotEvaluation: late } = shares;
    return [this.bar('common.sent_before_deadline', onTime), this.bar('common.sent_after_deadline', late)];
  });

  /**
   * Translates the label here, so the chart receives finished text and not a key. `Number` makes a
   * percentage that arrives as text, such as "62.5", the number 62.5.
   */
  private bar(label: string, percent: number): BarChartEntry {
    return { label: this.translate.instant(label), data: Number(percent), background: 'attention' };
  }
}
