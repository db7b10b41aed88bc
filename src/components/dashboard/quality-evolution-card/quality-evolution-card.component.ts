/*
 * Draws quality over time as an area chart, with a button that names the current period. The
 * dataset's categories become the series and its dates the time axis. The component changes
 * neither period nor series itself: it reports the button and the removal of a series to the
 * parent, which supplies new inputs.
 */
import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ChartSpec } from '@/components/chart/chart-spec';
import { ChartComponent } from '@/components/chart/chart.component';
import { DownIcon } from '@/icons/icons/down.icon';
import type { DashEvolution } from '@/interfaces/dashboard/dash-evolution';
import { dayjs } from '@/util/dates/dates';
import { formatDay } from '@/util/dates/days';

/**
 * `Partial` makes a lookup possibly undefined, so the compiler accounts for periods that are not
 * listed.
 */
const PERIODS: Partial<Record<string, string>> = {
  WEEK: 'common.weekly',
  MONTH: 'common.monthly',
  SEMESTER: 'common.semiannual',
  YEAR: 'common.yearly',
};

/** The curve of a store's quality. The legend takes each series out again but the first. */
@Component({
  selector: 'pm-quality-evolution-card-component',
  imports: [ChartComponent, DownIcon, TranslatePipe],
  template: `
    <div class="pm-row">
      <h2 class="grows">{{ 'common.evolution' | translate }}</h2>
      <button type="button" class="pm-button link" (click)="onClickPeriod.emit(true)">
        {{ periodName() | translate }} <icon-down aria-hidden="true" />
      </button>
    </div>
    <pm-chart [label]="'common.quality' | translate" [chart]="chart()" (onRemove)="onClickCategory.emit()" />
  `,
  styles: `
    button {
      margin: calc(-1 * var(--pm-space-3)) calc(-1 * var(--pm-space-3)) calc(-1 * var(--pm-space-3)) 0;
    }

    icon-down {
      --icon-width: 10px;
    }
  `,
  host: { class: 'pm-card pm-stack' },
})
export class DashQualityEvolutionCardComponent {
  readonly dataset = input.required<DashEvolution['dataset']>();
  /** "WEEK" and its like. */
  readonly period = input<string>();
  readonly onClickPeriod = output<true>();
  /**
   * Carries no value, so the parent learns that a series was removed but not which one.
   */
  readonly onClickCategory = output();

  /**
   * A missing or unlisted period falls back to the text for a custom one.
   */
  protected readonly periodName = computed(() => PERIODS[this.period() ?? ''] ?? 'common.custom');
  /**
   * Negative values are raised to 0, so -5 is drawn as 0, while null stays null and is not turned
   * into a zero. The first series cannot be removed, and the legend appears from two series on.
   */
  protected readonly chart = computed<ChartSpec>(() => {
    const { categories, dates } = this.dataset();
    return {
      kind: 'areas',
      labels: dates.map(formatDay),
      times: dates.map((date) => dayjs(date).valueOf()),
      hideLabels: true,
      series: categories.map(({ name, data }, at) => ({
        name,
        values: data.map((value) => value && Math.max(0, value)),
        removable: at > 0,
      })),
      axis: { unit: '%', max: 100, step: 25 },
      legend: categories.length > 1 ? 'names' : undefined,
      height: 230,
    };
  });
}
