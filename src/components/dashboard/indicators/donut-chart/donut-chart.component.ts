import { Component, computed, inject, input } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { ChartColor, ChartSpec } from '@/components/chart/chart-spec';
import { ChartComponent } from '@/components/chart/chart.component';

export interface DonutSlice {
  /** A key of the texts. */
  readonly label: string;
  /** From 0 to 100; the server may write it as a text. */
  readonly share: number | string;
  /** How many there are, which the legend then says in place of the share. */
  readonly count?: number;
  readonly color: ChartColor;
}

/** Shares as a ring, beside a legend with the figure of each. */
@Component({
  selector: 'pm-donut-chart',
  imports: [ChartComponent],
  template: '<pm-chart [label]="label()" [chart]="chart()" />',
})
export class DonutChartComponent {
  readonly data = input.required<readonly DonutSlice[]>();
  /** What is shared out. */
  readonly label = input.required<string>();

  private readonly translate = inject(TranslateService);

  protected readonly chart = computed<ChartSpec>(() => {
    const slices = this.data();
    return {
      kind: 'doughnut',
      legend: 'values',
      height: 120,
      axis: { unit: '%' },
      labels: slices.map(({ label }) => this.translate.instant(label)),
      series: [
        {
          name: this.label(),
          values: slices.map(({ share }) => Number(share)),
          figures: slices.map(({ count }) => (count === undefined ? count : `${count}`.padStart(2, '0'))),
          color: slices.map(({ color }) => color),
        },
      ],
    };
  });
}
