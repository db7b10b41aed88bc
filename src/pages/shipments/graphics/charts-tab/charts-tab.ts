/*
 * Derives what the charts and cards show from the loads in `ShipmentFigures`, which the parent
 * owns and fills. `chartOf` pairs a load with a computed chart, so a chart is redrawn when its own
 * load has a new value, and the template can still ask the load itself how it stands. The tab
 * starts no request on entry; it reads what is there and opens the dialog with further reasons.
 */
import { TitleCasePipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ChartCardComponent } from '@/components/chart-card/chart-card.component';
import { type ChartSpec, isEmpty } from '@/components/chart/chart-spec';
import { ChartComponent } from '@/components/chart/chart.component';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import { CustomTab } from '@/interfaces/custom-tab';
import { FigurePipe } from '@/pipes/figure.pipe';
import type { LatestLoad } from '@/util/latest-load/latest-load';
import { NavigationService } from '@/util/navigation/navigation.service';
import * as specs from '../chart-specs';
import type { ShipmentFigures } from '../shipment-figures';

/** Five charts and three cards of figures, each of which waits for its own answer only. */
@Component({
  selector: 'charts-tab',
  imports: [
    ChartCardComponent,
    ChartComponent,
    CustomTabComponent,
    FigurePipe,
    ProgressBarComponent,
    TitleCasePipe,
    TranslatePipe,
  ],
  templateUrl: './charts-tab.html',
  styleUrl: './charts-tab.scss',
})
export class ChartsTab {
  readonly figures = input.required<ShipmentFigures>();

  private readonly navigation = inject(NavigationService);

  protected readonly sides = [
    new CustomTab<specs.ReasonsSide>('store', 'common.stores'),
    new CustomTab<specs.ReasonsSide>('supplier', 'common.supplier'),
  ];

  /**
   * The load is passed as a function because `figures` is a required input: reading it while the
   * fields are being set up would throw.
   */
  private readonly storeChart = chartOf(() => this.figures().byStore, specs.storeChart);
  private readonly scheduleChart = chartOf(() => this.figures().bySchedule, specs.scheduleChart);
  private readonly solvedProblemsChart = chartOf(
    () => this.figures().bySolvedProblems,
    specs.solvedProblemsChart,
  );
  private readonly problemsChart = chartOf(() => this.figures().byProblems, specs.problemsChart);
  /**
   * The side is read inside the computed chart, so the colours follow a change of side as well as
   * new reasons.
   */
  protected readonly reasons = chartOf(
    () => this.figures().byReasons,
    (reasons) => specs.reasonsChart(reasons, this.figures().reasonsChartType()),
  );

  /** `whenEmpty` takes the place of a chart without figures, and of its legend. */
  protected readonly plainCharts = [
    { name: 'status', title: 'common.delivery_status', ...this.storeChart, whenEmpty: null },
    { name: 'schedule', title: 'common.deliveries_made', ...this.scheduleChart, whenEmpty: null },
    {
      name: 'problems',
      title: 'common.problems_solved',
      ...this.solvedProblemsChart,
      whenEmpty: 'common.no_data_only',
    },
    {
      name: 'problems',
      title: 'common.unresolved_problems',
      ...this.problemsChart,
      whenEmpty: 'common.no_pending',
    },
  ];
  /**
   * A template reaches members of its class only, so the imported function needs a field.
   */
  protected readonly isEmpty = isEmpty;

  /**
   * Before an answer the ratio is undefined, which `Number` turns into NaN and `||` into 0. A text
   * such as "87.5" becomes 87.5.
   */
  protected readonly deliveriesOnTimeRatio = computed(
    () => Number(this.figures().deliveriesOnTime.value()?.ratio) || 0,
  );

  /**
   * Groups the average times by who has to answer. The keys are translation keys, and their order
   * here is the order of the groups.
   */
  protected readonly responseTimes = computed(() => {
    const { averageTimeStore, averageTimeSupplierMessages, averageTimeSupplierProblems } = this.figures();
    const sides = {
      'common.store': [{ text: 'common.store_conference', load: averageTimeStore }],
      'common.supplier': [
        { text: 'common.messages', load: averageTimeSupplierMessages },
        { text: 'common.problems_reported', load: averageTimeSupplierProblems },
      ],
    };
    // `loads` repeats the loads of `times` without their texts, for use where a group is looked at
    // as a whole.
    return Object.entries(sides).map(([who, times]) => ({
      who,
      times,
      loads: times.map(({ load }) => load),
    }));
  });

  protected goToMoreReasons(): void {
    const reasons = this.figures().byReasons.value();
    // The dialog gets the full list, where the chart stops after three reasons. Until there is an
    // answer nothing opens.
    if (reasons) void this.navigation.openDialog('MoreReasonsChecklistSupplierModal', { reasons });
  }
}

/**
 * Returns the load unread along with its chart, so that both can be spread into an entry of
 * `plainCharts` before the input is bound.
 */
function chartOf<Value>(load: () => LatestLoad<Value>, draw: (value: Value) => ChartSpec) {
  const chart = computed(() => {
    // Only undefined counts as not answered. An empty list or zero counts are drawn, and `isEmpty`
    // is there to tell such a chart apart.
    const value = load().value();
    return value === undefined ? null : draw(value);
  });
  return { load, chart };
}
