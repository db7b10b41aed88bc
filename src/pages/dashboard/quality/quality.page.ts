/*
 * Shows how a store's quality has changed, with a bar for each category, and the leading reasons
 * of three kinds. The report holds the filter and calls loadData, which loads the evolution and
 * the reasons side by side. Everything shown is computed from these loads, and choosing a category
 * only adds its curve without a new request. From a kind of reason the user goes on to the page
 * with all of them.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { type BarGraphData, BarGraphComponent } from '@/components/dashboard/bar-graph/bar-graph.component';
import { barLabel } from '@/components/dashboard/bar-graph/bar-label';
import { DashTagsFilterComponent } from '@/components/dashboard/dash-tags-filter/dash-tags-filter.component';
import { DashQualityEvolutionCardComponent } from '@/components/dashboard/quality-evolution-card/quality-evolution-card.component';
import { ReasonListComponent } from '@/components/dashboard/reason-list/reason-list.component';
import { ReportBarComponent } from '@/components/dashboard/report-bar/report-bar.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { SectionHeaderComponent } from '@/components/section-header/section-header.component';
import type { DashReasonStatus } from '@/interfaces/dashboard/dash-reason';
import type { ReportStore } from '@/interfaces/dashboard/report-store';
import { DashboardService } from '@/providers/dashboard/dashboard.service';
import { formatReasonTitle, mapReason, REASON_TEXTS } from '@/util/dashboard/reasons';
import { MANUALS_ONLY } from '@/util/dashboard/report-filter';
import { ReportPeriodService } from '@/util/dashboard/report-period.service';
import { StoreReport } from '@/util/dashboard/store-report';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { readPage } from '@/util/paged-list/page';

/** How many reasons of each kind are shown. */
const SHOWN = 2;

/** How a store's quality has developed, by category, and the reasons that weigh most. */
@Component({
  selector: 'page-quality',
  imports: [
    BarGraphComponent,
    DashQualityEvolutionCardComponent,
    DashTagsFilterComponent,
    IonContent,
    ListStateComponent,
    ReasonListComponent,
    ReportBarComponent,
    SectionHeaderComponent,
    TranslatePipe,
  ],
  templateUrl: './quality.page.html',
  styleUrl: './quality.page.scss',
})
export class QualityPage {
  /** The store that head office has chosen; a store's user reads the own report. */
  readonly userStore = input<ReportStore | null>();

  private readonly dashboard = inject(DashboardService);
  private readonly lifetime = new Lifetime();
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly period = inject(ReportPeriodService);
  private readonly translate = inject(TranslateService);

  protected readonly report = new StoreReport({
    store: this.userStore,
    screen: () => 'Acessou a Qualidade do Dash da Loja',
    // The arrow function puts off the reading of evolution and kinds, which are declared below and
    // do not exist yet at this point.
    load: (change) => this.loadData(change),
    hideManual: true,
  });
  protected readonly kinds = (['rp', 'ap', 'notApply'] as const).map((type) => this.reasonsOf(type));
  protected readonly evolution = new LatestLoad(() =>
    this.dashboard.getQualityEvolution(1, 10, this.report.user()),
  );
  /** The name of the category whose curve stands beside that of all. */
  protected readonly categorySelected = linkedSignal<unknown, string | null>({
    source: this.evolution.value,
    // The choice outlives a reload that brings a new evolution, and is cleared when there is no
    // evolution. Because source reads this.evolution at once, this field must stay below it.
    computation: (evolution, before) => (evolution ? (before?.value ?? null) : null),
  });
  /**
   * The overall entry is left out, as it is no category to choose and its curve is shown anyway.
   */
  protected readonly categories = computed(() =>
    (this.evolution.value()?.data ?? [])
      .filter(({ name }) => !this.isOverall(name))
      .map(({ name, quality, comparison }) => {
        // The loose comparison with null covers undefined as well, while a comparison of 0 still
        // counts as progress.
        const bar: BarGraphData = {
          description: barLabel(name),
          percentage: quality,
          progress: comparison != null,
          activateAnimations: true,
        };
        return { name, bar };
      }),
  );
  /**
   * The overall curve comes first and the chosen category, if there is one, second. Either is
   * given an empty curve when the dataset lacks it, so a choice that a new period no longer
   * contains keeps its name and place: with "Window" chosen and missing, the second entry is
   * "Window" with no data.
   */
  protected readonly evolutionData = computed(() => {
    const dataset = this.evolution.value()?.dataset;
    if (!dataset) return null;
    const chosen = this.categorySelected();
    const overall = dataset.categories.find(({ name }) => this.isOverall(name));
    const category = dataset.categories.find(({ name }) => name === chosen);
    return {
      dates: dataset.dates,
      categories: [
        overall ?? { name: this.translate.instant('common.all') as string, data: [] },
        ...(chosen === null ? [] : [category ?? { name: chosen, data: [] }]),
      ],
    };
  });
  protected readonly manualsOnly = MANUALS_ONLY;

  protected async openPeriod(): Promise<void> {
    // The report is loaded again only if the dialog ended with a choice.
    if (await this.period.choose()) await this.report.updateFilters();
  }

  protected goToReproveRework(type: DashReasonStatus): void {
    void this.navigation.push('ReproveReworkPage', { userStore: this.userStore(), type });
  }

  /** On a mere return the page keeps its place while what it shows is renewed. */
  private async loadData({ isNewFilter }: { readonly isNewFilter: boolean }): Promise<void> {
    // A new filter restarts the loads, as the old figures no longer fit, while a return merely
    // reloads them. The map starts all of them before the first is awaited, so they run at the
    // same time.
    const loads = [this.evolution, ...this.kinds.map(({ load }) => load)].map((load) =>
      isNewFilter ? load.restart() : load.reload(),
    );
    await this.notice.whileLoading(() => this.lifetime.untilAllOrFailure(loads));
  }

  /**
   * Makes the load of one kind together with its heading. It runs while the fields are being set
   * up, but the request and the title read report and translate only later, when they are called.
   */
  private reasonsOf(type: DashReasonStatus) {
    const load = new LatestLoad(async () => {
      const answer = await this.dashboard.getReasons(type, 1, SHOWN, this.report.user());
      return readPage(answer, (row) => mapReason(row, type));
    });
    const title = computed(() => {
      const total = load.value()?.total ?? 0;
      const name = this.translate.instant(REASON_TEXTS[type].title) as string;
      // With 7 reasons the title is given 2 shown of 7, with a single one 1 of 1, and before the
      // first answer 0 of 0.
      return formatReasonTitle(name, Math.min(SHOWN, total), total);
    });
    return { type, load, title };
  }

  /** All categories together. */
  private isOverall(name: string): boolean {
    return ['TODOS', (this.translate.instant('common.all') as string).toUpperCase()].includes(
      name.toUpperCase(),
    );
  }
}
