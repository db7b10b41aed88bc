/*
 * Lists all reasons of one kind for a store, page by page. The report restarts the list when it
 * has to load, and each page is fetched for the report's user and the given type. The heading is
 * computed from what has arrived so far, so it grows with the list.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { DashTagsFilterComponent } from '@/components/dashboard/dash-tags-filter/dash-tags-filter.component';
import { ReasonListComponent } from '@/components/dashboard/reason-list/reason-list.component';
import { ReportBarComponent } from '@/components/dashboard/report-bar/report-bar.component';
import { SectionHeaderComponent } from '@/components/section-header/section-header.component';
import type { DashReasonStatus } from '@/interfaces/dashboard/dash-reason';
import type { DashReasonItem } from '@/interfaces/dashboard/dash-reason-item';
import type { ReportStore } from '@/interfaces/dashboard/report-store';
import { DashboardService } from '@/providers/dashboard/dashboard.service';
import { formatReasonTitle, mapReason, REASON_TEXTS } from '@/util/dashboard/reasons';
import { MANUALS_ONLY } from '@/util/dashboard/report-filter';
import { StoreReport } from '@/util/dashboard/store-report';
import { type Page, readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';

/** Why a store's tasks were sent back, approved with reservation or left out: all reasons of one kind. */
@Component({
  selector: 'page-reprove-rework',
  imports: [
    DashTagsFilterComponent,
    IonContent,
    ReasonListComponent,
    ReportBarComponent,
    SectionHeaderComponent,
    TranslatePipe,
  ],
  templateUrl: './reprove-rework.page.html',
})
export class ReproveReworkPage {
  readonly type = input.required<DashReasonStatus>();
  /** The store that head office has chosen; a store's user reads the own report. */
  readonly userStore = input<ReportStore | null>();

  private readonly dashboard = inject(DashboardService);
  private readonly translate = inject(TranslateService);

  protected readonly report = new StoreReport({
    store: this.userStore,
    screen: () => 'Acessou a Reprovação/Retrabalho do Dash da Loja',
    // Runs only when the report loads, by which time reasons, declared below, has been set.
    load: () => this.reasons.restart(),
    hideManual: true,
  });
  protected readonly reasons = new PagedList((page) => this.loadPage(page), { covers: (page) => page === 1 });
  /**
   * Gives the number of rows loaded and the total: after the first page of 23 reasons these are 10
   * and 23. Before the first answer the total may still be undefined.
   */
  protected readonly tasksTitle = computed(() => {
    const title = this.translate.instant(REASON_TEXTS[this.type()].title) as string;
    return formatReasonTitle(title, this.reasons.rows().length, this.reasons.total());
  });
  protected readonly manualsOnly = MANUALS_ONLY;

  private async loadPage(page: number): Promise<Page<DashReasonItem>> {
    // Read once before the request, so the rows are mapped as the kind that was asked for, even if
    // the input changes while the answer is on its way.
    const type = this.type();
    // Asks for 10 rows a page; the quality page uses the same call for its short preview.
    const answer = await this.dashboard.getReasons(type, page, 10, this.report.user());
    return readPage(answer, (row) => mapReason(row, type));
  }
}
