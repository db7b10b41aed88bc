/*
 * Shows a store's tasks within its report and leads from each kind of task to the page that lists
 * them. The report and the tasks come in as inputs that hold signals themselves, so what is
 * computed from them follows each load. Counts are turned into figures for display, and goToTasks
 * hands the next page finished, translated texts along with the status and the chosen store.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { DashTaskCardComponent } from '@/components/dashboard/dash-task-card/dash-task-card.component';
import { NoTasksCardComponent } from '@/components/dashboard/no-tasks-card/no-tasks-card.component';
import { TasksStatusComponent } from '@/components/dashboard/tasks-status/tasks-status.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { SectionHeaderComponent } from '@/components/section-header/section-header.component';
import type { DashTaskItem } from '@/interfaces/dashboard/dash-task-item';
import type { StoreReport } from '@/util/dashboard/store-report';
import { NavigationService } from '@/util/navigation/navigation.service';
import type { ReportTasks } from '../report-tasks';

/**
 * Taken from the item's own type, so a status added there fails to compile in TASKS_PAGES until it
 * has its texts.
 */
type TaskStatus = DashTaskItem['status'];

/** The texts of the page with all tasks of a status, which puts their number in place of "${total}". */
const TASKS_PAGES = {
  LATE: {
    title: 'dashboard.late_tasks_titlecase',
    total: 'dashboard.total_overdue_tasks',
    none: 'dashboard.have_no_overdue_assinments_congratulations',
  },
  OPEN: {
    title: 'dashboard.open_tasks_titlecase',
    total: 'dashboard.total_open_tasks',
    none: 'dashboard.no_open_tasks_congratulations',
  },
  CLOSE: {
    title: 'dashboard.complete_tasks_titlecase',
    total: 'dashboard.total_completed_tasks',
    none: 'dashboard.no_finished_tasks',
  },
} satisfies Record<TaskStatus, object>;

/** What the store has to do: how much of it, and the first tasks of each kind. */
@Component({
  selector: 'tasks-slide',
  imports: [
    DashTaskCardComponent,
    ListStateComponent,
    NoTasksCardComponent,
    SectionHeaderComponent,
    TasksStatusComponent,
    TranslatePipe,
  ],
  templateUrl: './tasks-slide.html',
  host: { class: 'pm-stack' },
})
export class TasksSlide {
  readonly report = input.required<StoreReport>();
  readonly tasks = input.required<ReportTasks>();

  private readonly navigation = inject(NavigationService);
  private readonly translate = inject(TranslateService);

  /**
   * A report has a store here only when one was chosen for it; otherwise the report is the user's
   * own.
   */
  protected readonly isAdm = computed(() => !!this.report().store());
  /**
   * Before the lists are there the result is empty. In each list count is the key of a text and
   * total is the number.
   */
  protected readonly tasksCount = computed(() =>
    (this.tasks().lists() ?? []).map(({ status, count, total }) => ({
      type: status,
      title: this.translate.instant(count),
      value: total,
    })),
  );

  protected goToTasks(status: TaskStatus): void {
    const { title, total, none } = TASKS_PAGES[status];
    const totalText: string = this.translate.instant(total);
    void this.navigation.push('DashboardTasksPage', {
      tasksStatus: status,
      userStore: this.report().store() ?? null,
      pageTitle: this.translate.instant(title),
      // The text for the open tasks has the place of the number in it.
      tasksTitle: status === 'OPEN' ? totalText : `${totalText} (\${total})`,
      noTasksMessage: this.translate.instant(none),
    });
  }
}
