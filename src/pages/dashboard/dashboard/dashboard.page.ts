/*
 * Shows one store's report as two slides, and loads a slide only when it is looked at. The set
 * `stale` steers this: the report's load callback marks both segments, `loadSegment` takes out the
 * visible one, and a failure puts it back while the page is shown. Changing the slide or choosing
 * a tab ends in the same method, so a slide that is already loaded is not requested again.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { DashTagsFilterComponent } from '@/components/dashboard/dash-tags-filter/dash-tags-filter.component';
import { ReportBarComponent } from '@/components/dashboard/report-bar/report-bar.component';
import { StoreIndicators } from '@/components/dashboard/store-indicators/store-indicators';
import { SlideDirective } from '@/components/slides/slide.directive';
import { SlidesComponent } from '@/components/slides/slides.component';
import { CustomTab } from '@/interfaces/custom-tab';
import type { ReportStore } from '@/interfaces/dashboard/report-store';
import { DashboardService } from '@/providers/dashboard/dashboard.service';
import { AlertService } from '@/util/alert/alert.service';
import { wantsRetry } from '@/util/dashboard/retry-question';
import { StoreReport } from '@/util/dashboard/store-report';
import { watchShown } from '@/util/lifetime/while-shown';
import { IndicatorsSlide } from './indicators-slide/indicators-slide';
import { ReportTasks } from './report-tasks';
import { TasksSlide } from './tasks-slide/tasks-slide';

/**
 * Each value is also the name of a field of the page, because `loadSegment` calls
 * `this[segment].load()`. Rename them together.
 */
type Segment = 'indicators' | 'tasks';

/**
 * The position is the index of the slide: 0 for the indicators, 1 for the tasks. The order has to
 * match that of the slides.
 */
const SEGMENTS: readonly CustomTab<Segment>[] = [
  new CustomTab('indicators', 'common.indicators_ranking'),
  new CustomTab('tasks', 'dashboard.tasks'),
];

/** One store's report: how it does with its manuals and announcements, and what it has to do. */
@Component({
  selector: 'page-dashboard',
  imports: [
    CustomTabComponent,
    DashTagsFilterComponent,
    IndicatorsSlide,
    IonContent,
    ReportBarComponent,
    SlideDirective,
    SlidesComponent,
    TasksSlide,
    TranslatePipe,
  ],
  templateUrl: './dashboard.page.html',
})
export class DashboardPage {
  /** The store that head office has chosen; a store's user reads the own report. */
  readonly storeResponsible = input<ReportStore | null>();

  private readonly dashboard = inject(DashboardService);
  private readonly alerts = inject(AlertService);
  private readonly isShown = watchShown();
  /** Those that have not been loaded since the page was entered or the filter changed. */
  private readonly stale = new Set<Segment>();

  /**
   * Null stands for the reader's own report. A chosen store is copied, with its user name as the
   * location.
   */
  private readonly userStore = computed(() => {
    const store = this.storeResponsible();
    return store ? { ...store, location: store.userName } : null;
  });
  protected readonly report = new StoreReport({
    store: this.userStore,
    screen: () => 'Acessou o relatório loja',
    load: (change) => this.load(change),
  });
  protected readonly indicators = new StoreIndicators(
    (type) => this.dashboard.getIndicators(type, this.report.user()),
    'common.rework',
  );
  /**
   * Reads `report` at once, so it has to come after it. `ReportTasks` calls `inject` itself and
   * must therefore be created while the page is being constructed.
   */
  protected readonly tasks = new ReportTasks(this.report.user);

  protected readonly segments = SEGMENTS;
  protected readonly slideIndex = signal(0);

  protected segmentChanged(index: number): void {
    this.slideIndex.set(index);
    void this.loadSegment();
  }

  protected selectTab(segment: Segment): void {
    this.segmentChanged(SEGMENTS.findIndex(({ value }) => value === segment));
  }

  private load({ isNewFilter }: { readonly isNewFilter: boolean }): Promise<void> {
    // Figures of another filter must not linger. On a mere new visit the old ones stay until the
    // answer arrives.
    if (isNewFilter) {
      this.indicators.clear();
      this.tasks.clear();
    }
    for (const { value } of SEGMENTS) this.stale.add(value);
    return this.loadSegment();
  }

  /** Loads what the user looks at, once until the next visit or change of the filter. */
  private async loadSegment(): Promise<void> {
    const segment = SEGMENTS[this.slideIndex()].value;
    // `delete` tells whether the segment was still due and takes it out before the first wait, so
    // a second call during the load does nothing.
    if (!this.stale.delete(segment)) return;
    if ((await this[segment].load()) || !this.isShown()) return;
    // Back in the set before the question, so that after a "no" the segment is tried again when
    // the user returns to its slide. After a "yes" the index is read anew, and the slide visible
    // by then is loaded.
    this.stale.add(segment);
    if (await wantsRetry(this.alerts)) await this.loadSegment();
  }
}
