import { computed, inject, type Signal } from '@angular/core';
import { DashboardService } from '@/providers/dashboard/dashboard.service';
import { mapTasks } from '@/util/dashboard/map-tasks';
import { taskPage } from '@/util/dashboard/task-page';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { NoticeService } from '@/util/notice/notice.service';

/** How many tasks of each list the report shows. */
const SHOWN = 2;

/** In the order in which the report lists them. The titles are keys. */
const LISTS = [
  {
    status: 'LATE',
    name: 'late',
    count: 'dashboard.late',
    title: 'dashboard.late_tasks',
    emptyText: 'dashboard.no_late_assignments',
  },
  {
    status: 'OPEN',
    name: 'open',
    count: 'dashboard.open',
    title: 'dashboard.open_tasks',
    emptyText: 'dashboard.no_open_tasks',
  },
  {
    status: 'CLOSE',
    name: 'close',
    count: 'dashboard.finished',
    title: 'dashboard.complete_tasks',
    // To have finished nothing is no good news.
    emptyText: null,
  },
] as const;

/** The first tasks that a store has late, open and finished, and how many there are of each. */
export class ReportTasks {
  private readonly dashboard = inject(DashboardService);
  private readonly notice = inject(NoticeService);

  readonly answer = new LatestLoad(() =>
    this.dashboard.getListTasks(
      LISTS.map(({ name }) => name),
      1,
      SHOWN,
      this.user(),
    ),
  );
  readonly lists = computed(() => {
    const answer = this.answer.value();
    return (
      answer &&
      LISTS.map((list) => {
        const { data, to, total } = taskPage(answer, list.name);
        return {
          ...list,
          total,
          shown: total ? `(${to}/${total})` : '',
          tasks: data.map((task) => mapTasks(task, list.status)),
        };
      })
    );
  });

  constructor(private readonly user: Signal<number | undefined>) {}

  /** False for a failure that the user does not know of yet. */
  async load(): Promise<boolean> {
    await this.notice.whileLoading(() => this.answer.reload());
    return !this.answer.hasFailed();
  }

  clear(): void {
    this.answer.clear();
  }
}
