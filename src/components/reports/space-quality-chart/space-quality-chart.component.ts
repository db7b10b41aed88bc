/*
 * Turns the figures of the spaces into the `ChartSpec` of a percentage bar chart. Each name is
 * normalized and cut to its first words, and the chart then gets `wordsOf` again to break that
 * label into lines.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { type ChartSpec, heightOfBars } from '@/components/chart/chart-spec';
import { ChartComponent } from '@/components/chart/chart.component';
import type { SpaceChart } from '@/interfaces/dashboard/ranking-report';
import { NormalizeNamePipe } from '@/pipes/normalize-name.pipe';

/** Of a space's name; each has a line of its own. */
const SHOWN_WORDS = 3;

/** What has become of the tasks of each space, in the colours that the server gives. */
@Component({
  selector: 'pm-space-quality-chart',
  imports: [ChartComponent, TranslatePipe],
  providers: [NormalizeNamePipe],
  template: `<pm-chart [label]="'common.quality_index_space' | translate" [chart]="chart()" />`,
})
export class SpaceQualityChartComponent {
  readonly data = input.required<SpaceChart>();

  /**
   * A pipe can be injected like a service only where it is provided, hence the component's
   * `providers`.
   */
  private readonly names = inject(NormalizeNamePipe);

  protected readonly chart = computed<ChartSpec>(() => {
    const { labels, datasets } = this.data();
    // Labels and values match by position, so a name that normalizes to nothing becomes an empty
    // label and is not dropped.
    return {
      kind: 'bars',
      labels: labels.map((name) => wordsOf(this.names.transform(name) ?? '').join(' ')),
      labelLines: wordsOf,
      series: datasets.map(({ label, data, backgroundColor }) => ({
        name: label,
        values: data,
        color: backgroundColor,
      })),
      axis: { unit: '%', max: 100, step: 25 },
      legend: 'names',
      valuesOnBars: true,
      height: heightOfBars(labels.length),
    };
  });
}

/**
 * 'A B C D' gives ['A', 'B', 'C'], a shorter name keeps all its words, and '' gives one empty
 * word.
 */
function wordsOf(name: string): string[] {
  return name.split(' ').slice(0, SHOWN_WORDS);
}
