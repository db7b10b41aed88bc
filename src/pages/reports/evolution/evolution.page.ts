/*
 * Shows one filter in three ways: a general line, a comparison and a sortable ranking. The filter
 * lives in selection, which starts from the inputs and is replaced by the answer of the filter
 * dialog; filterData derives from it, and each load reads it when it asks. So selection has to be
 * set before load is called. When the general answer is empty, load tells the user and opens the
 * dialog again, whose answer leads back into load.
 */
import { Component, computed, inject, input, linkedSignal, type OnInit } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ChartCardComponent } from '@/components/chart-card/chart-card.component';
import { ChartComponent } from '@/components/chart/chart.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { recordOf } from '@/http-service/record-of';
import type { EvolutionFilter, EvolutionIndicator } from '@/interfaces/dashboard/evolution-report';
import { IndicatorsStoresService } from '@/providers/dashboard/indicators-stores.service';
import { dayjs } from '@/util/dates/dates';
import { Action } from '@/util/failure/action';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { watchShown } from '@/util/lifetime/while-shown';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { SortedList } from '@/util/paged-list/sorted-list';
import { GROUPING_NAMES, monthText } from '@/util/reports/evolution-texts';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { evolutionChart } from './evolution-chart';
import { type RankingColumn, type RankingRow, rankingRow } from './ranking-row';
import { RankingTable } from './ranking-table/ranking-table';

const INDICATOR_NAMES: Readonly<Record<EvolutionIndicator, string>> = {
  done: 'common.execution',
  onTime: 'common.execution_deadline',
  quality: 'common.quality',
};

/** How an indicator has moved over some months: of the whole company, of up to three items, and of each in a ranking. */
@Component({
  selector: 'page-evolution',
  imports: [
    ChartCardComponent,
    ChartComponent,
    IonContent,
    IonIcon,
    RankingTable,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './evolution.page.html',
})
export class EvolutionPage implements OnInit {
  readonly filters = input.required<EvolutionFilter>();
  readonly startDateDisplay = input.required<string>();
  readonly endDateDisplay = input.required<string>();
  readonly storesSelected = input('');
  readonly groupsSelected = input('');
  readonly categoriesSelected = input('');
  readonly responsiblesSelected = input('');
  readonly comercialsSelected = input('');
  readonly viewersSelected = input('');

  private readonly service = inject(IndicatorsStoresService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly translate = inject(TranslateService);
  private readonly isShown = watchShown();
  private readonly choosing = new Action();

  /**
   * Writable, so that the filter dialog can put in the two dates of its answer. A change of either
   * input sets it back to the inputs.
   */
  protected readonly months = linkedSignal(() => [this.startDateDisplay(), this.endDateDisplay()]);
  /** With this the filter dialog opens again. */
  private readonly selection = linkedSignal(() => ({
    filters: this.filters(),
    storesSelected: this.storesSelected(),
    groupsSelected: this.groupsSelected(),
    categoriesSelected: this.categoriesSelected(),
    responsiblesSelected: this.responsiblesSelected(),
    comercialsSelected: this.comercialsSelected(),
    viewersSelected: this.viewersSelected(),
  }));
  protected readonly filterData = computed(() => this.selection().filters);
  protected readonly indicatorName = computed(() => INDICATOR_NAMES[this.filterData().indicator]);
  protected readonly groupingName = computed(() => GROUPING_NAMES[this.filterData().grouping]);

  /**
   * The function reads filterData when it runs, not when the field is made, so a restart after a
   * new selection asks with the new filter.
   */
  protected readonly general = new LatestLoad(async () =>
    recordOf(await this.service.getEvolutionReportGeneral(this.filterData())),
  );
  protected readonly comparison = new LatestLoad(async () =>
    recordOf(await this.service.getEvolutionReportComparison(this.filterData())),
  );
  /**
   * Each item passes through rankingRow, because the table also sorts by figures derived from the
   * ratios: 40, 50 and 60 give a first month of 40, an average of 50, a last month of 60 and an
   * evolution of 20.
   */
  protected readonly ranking = new SortedList<RankingColumn, RankingRow>(
    new PagedList(async (page) =>
      readPage(await this.service.getEvolutionReportRanking(this.filterData(), page), rankingRow),
    ),
    '-evolution',
  );
  /**
   * Only an answer without entries counts as no data. Before there is an answer the length is
   * undefined, which is not 0, so this stays false while loading.
   */
  protected readonly noData = computed(() => this.general.value()?.length === 0);

  /**
   * The general answer is a bare list of points, so it is wrapped as the one series of the chart.
   * Without a value the chart is undefined too.
   */
  protected readonly generalChart = computed(() => {
    const data = this.general.value();
    const name = this.translate.instant('common.overall_average');
    return data && evolutionChart([{ name, data }], this.dateText());
  });
  protected readonly comparisonChart = computed(() => {
    const series = this.comparison.value();
    return series && evolutionChart(series, this.dateText(), 'trends');
  });
  /**
   * Gives a function, not a text. If start and end are equal the points are labelled as days,
   * 2026-03-05 as 05/03/26, and otherwise by monthText. The charts above may use it although it is
   * declared after them, since a computed runs only when it is read.
   */
  private readonly dateText = computed(() => {
    const { startDate, endDate } = this.filterData();
    return startDate === endDate ? (day: string) => dayjs(day).format('DD/MM/YY') : monthText;
  });

  constructor() {
    onBackButton(() => this.goBack());
  }

  /**
   * The earliest place for the first load: required inputs cannot be read in the constructor.
   * Coming back to the page does not load again, as ionViewWillEnter only tracks.
   */
  ngOnInit(): void {
    void this.load();
  }

  ionViewWillEnter(): void {
    this.tracking.screen('Acessou o Relatório de evolução');
  }

  protected openFiltersModal(): void {
    void this.choosing.run(async () => {
      const result = await this.navigation.openDialog('EvolutionFiltersModal', this.selection());
      // A dialog left without a result changes nothing and loads nothing.
      if (!result) return;
      // The two display dates belong to months; what remains has the shape of selection and can
      // open the dialog the next time. Both are set before load, which reads the new filter at
      // once.
      const { startDateDisplay, endDateDisplay, ...selection } = result;
      this.months.set([startDateDisplay, endDateDisplay]);
      this.selection.set(selection);
      void this.load();
    });
  }

  protected goBack(): void {
    void this.navigation.setRoot('HomePage');
  }

  private async load(): Promise<void> {
    // These two run beside the general load and are not awaited: only the general answer decides
    // whether the user is asked for other filters.
    void this.comparison.restart();
    void this.ranking.restart();
    // The order matters: noData tells something about this load only after restart has ended well.
    // If the user has left the page meanwhile, no notice appears over another one.
    if (!(await this.general.restart()) || !this.noData() || !this.isShown()) return;
    const text = (key: string) => this.translate.instant(key);
    await this.notice.awaitFeedback(text('common.warning'), text('common.no_data'), 'info');
    // Asked again, because the user may have left the page while the notice was waiting for an
    // answer.
    if (this.isShown()) this.openFiltersModal();
  }
}
