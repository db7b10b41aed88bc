import { computed, inject, linkedSignal, signal } from '@angular/core';
import type { DashTaskAnswer } from '@/interfaces/dashboard/dash-task';
import type { HomeTask } from '@/interfaces/home/home-task';
import { DashboardService } from '@/providers/dashboard/dashboard.service';
import { mapTasks } from '@/util/dashboard/map-tasks';
import { FailureService } from '@/util/failure/failure.service';
import { NoticeService } from '@/util/notice/notice.service';
import type { Page } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { PlatformService } from '@/util/platform/platform.service';
import { PausedSearch } from '@/util/search/paused-search';
import { normalizeString } from '@/util/texts/normalize-string';

type Status = HomeTask['status'];
/** The server's totals. */
type Quantities = Readonly<Record<Status, number>>;

const CARDS = [
  { id: 'OPEN', icon: 'Iconly/Light/20/circle-minus', description: 'home.to_do', class: 'open' },
  { id: 'LATE', icon: 'Iconly/Light/20/clock', description: 'home.late_fem', class: 'late' },
] as const;

/** In the order in which each page lists them; `name` is the server's. */
const LISTS = [
  { status: 'LATE', name: 'late', statusIcon: 'Iconly/Light/10/Clock', statusLabel: 'home.late_masc' },
  { status: 'OPEN', name: 'open', statusIcon: 'Iconly/Light/10/Subtract', statusLabel: 'home.to_do' },
] as const;

/** What a store has still to do in all modules, with its two filters and its search. */
export class HomeTasks {
  private readonly dashboard = inject(DashboardService);
  private readonly notice = inject(NoticeService);
  private readonly failure = inject(FailureService);
  private readonly isWeb = inject(PlatformService).isWeb;
  private readonly active = signal<Readonly<Record<Status, boolean>>>({ OPEN: false, LATE: false });

  readonly list = new PagedList((page) => this.loadPage(page), {
    // Those that a button asks for.
    covers: (page) => page > 1 && this.isWeb && !this.search.text(),
    onFailure: (error) => this.failure.report(error),
  });
  /** The server takes no name, so the search goes through its pages. */
  readonly search = new PausedSearch();
  readonly rows = computed(() => {
    const wanted = normalizeString(this.search.text().trim());
    return this.list.rows().filter(({ title }) => normalizeString(title).includes(wanted));
  });

  /** An answer for one status leaves the other's count as it was. */
  private readonly quantities = linkedSignal<Partial<Quantities> | undefined, Quantities>({
    source: this.list.answer,
    computation: (answered, before) => ({ OPEN: 0, LATE: 0, ...before?.value, ...answered }),
  });
  readonly quantityTasks = computed(() => this.quantities().LATE + this.quantities().OPEN);
  readonly hasTasks = computed(() => this.quantityTasks() > 0);
  readonly filterCards = computed(() =>
    CARDS.map((card) => ({
      ...card,
      title: 'dashboard.tasks',
      quantity: this.quantities()[card.id],
      active: this.active()[card.id],
    })),
  );

  /** `onFirstPage` runs whenever the list has begun anew and the screen is free again. */
  constructor(private readonly onFirstPage: () => unknown) {}

  /** From the first page, behind the loading notice, which also waits for what is loaded `beside` it. */
  async loadTasks(beside?: Promise<unknown>): Promise<void> {
    this.search.settle();
    await this.notice.whileLoading(() => Promise.all([this.list.restart(), beside]));
    if (this.list.answer()) this.onFirstPage();
  }

  selectFilter({ id }: { readonly id: Status }): Promise<void> {
    this.active.update((active) => ({ ...active, [id]: !active[id] }));
    return this.loadTasks();
  }

  private async loadPage(page: number): Promise<Page<HomeTask, Partial<Quantities>>> {
    const chosen = this.filterCards().flatMap((card) => (card.active ? card.class : []));
    const answer = await this.dashboard.getListTasksHome(chosen.length ? chosen : ['late', 'open'], page);
    return readTasks(answer, chosen);
  }
}

/** One page of each status that was asked for, as one page of the list. */
function readTasks(answer: DashTaskAnswer, chosen: readonly string[]): Page<HomeTask, Partial<Quantities>> {
  const pages = LISTS.flatMap((list) => {
    const page = 'data' in answer ? chosen.includes(list.name) && answer : answer[list.name];
    return page ? { list, ...page } : [];
  });
  return {
    rows: pages.flatMap(({ list: { status, statusIcon, statusLabel }, data }) =>
      data.map((task) => ({ ...mapTasks(task, status), statusIcon, statusLabel })),
    ),
    lastPage: Math.max(1, ...pages.map(({ last_page }) => last_page)),
    answer: Object.fromEntries(pages.map(({ list, total }) => [list.status, total])),
  };
}
