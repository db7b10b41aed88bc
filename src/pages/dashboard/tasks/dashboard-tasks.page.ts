/*
 * Shows the tasks of one store that share a status, with the status and the texts coming in as
 * inputs. The report is given the chosen store and restarts the list through its load callback;
 * the list then asks loadPage for its pages, and loadPage takes the user from the report. The
 * total that the list holds also goes into the heading. Report and list refer to each other, so
 * they do it inside arrow functions that run only when called.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { DashTagsFilterComponent } from '@/components/dashboard/dash-tags-filter/dash-tags-filter.component';
import { DashTaskCardComponent } from '@/components/dashboard/dash-task-card/dash-task-card.component';
import { NoTasksCardComponent } from '@/components/dashboard/no-tasks-card/no-tasks-card.component';
import { ReportBarComponent } from '@/components/dashboard/report-bar/report-bar.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { SectionHeaderComponent } from '@/components/section-header/section-header.component';
import type { DashTaskStatus } from '@/interfaces/dashboard/dash-task';
import type { DashTaskItem } from '@/interfaces/dashboard/dash-task-item';
import type { ReportStore } from '@/interfaces/dashboard/report-store';
import { DashboardService } from '@/providers/dashboard/dashboard.service';
import { mapTasks } from '@/util/dashboard/map-tasks';
import { StoreReport } from '@/util/dashboard/store-report';
import { taskPage } from '@/util/dashboard/task-page';
import { tellAndLeave } from '@/util/failure/tell-and-leave';
import type { Page } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';

/** All tasks of a store that are late, open or finished. */
@Component({
  selector: 'page-dashboard-tasks',
  imports: [
    DashTagsFilterComponent,
    DashTaskCardComponent,
    IonContent,
    ListStateComponent,
    NoTasksCardComponent,
    ReportBarComponent,
    SectionHeaderComponent,
    TranslatePipe,
  ],
  templateUrl: './dashboard-tasks.page.html',
})
export class DashboardTasksPage {
  readonly pageTitle = input.required<string>();
  /** Above the list, with the number of tasks in place of "${total}". */
  readonly tasksTitle = input.required<string>();
  readonly noTasksMessage = input.required<string>();
  readonly tasksStatus = input.required<DashTaskItem['status']>();
  /** The store that head office has chosen. */
  readonly userStore = input<ReportStore | null>();

  private readonly dashboard = inject(DashboardService);

  protected readonly report = new StoreReport({
    store: this.userStore,
    screen: () => `Acessou as ${this.pageTitle()} do Dash da Loja`,
    // The list is the next field and does not exist while the report is being built, so it may be
    // touched only inside this callback.
    load: () => this.tasks.restart(),
  });
  protected readonly tasks = new PagedList((page) => this.loadPage(page), {
    covers: () => true,
    onFailure: tellAndLeave(),
  });
  /**
   * Empty until a total is known. A total of 0 is known, so "Late (${total})" becomes "Late (0)"
   * and not an empty heading. The placeholder stands in single quotes and is plain text, of which
   * the first occurrence is replaced.
   */
  protected readonly listTitle = computed(() => {
    const total = this.tasks.total();
    return total === undefined ? '' : this.tasksTitle().replace('${total}', `${total}`);
  });

  private async loadPage(page: number): Promise<Page<DashTaskItem>> {
    const status = this.tasksStatus();
    // The lower-case name goes into the request and picks the page out of the answer, while the
    // rows are mapped with the status as it came in. The cast is not checked: a new status needs
    // its lower-case form in DashTaskStatus.
    const name = status.toLowerCase() as DashTaskStatus;
    const answer = await this.dashboard.getListTasks([name], page, 10, this.report.user());
    const { data, total, last_page } = taskPage(answer, name);
    return { rows: data.map((task) => mapTasks(task, status)), total, lastPage: last_page };
  }
}
