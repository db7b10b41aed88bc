import { computed, DestroyRef, inject, Injector, signal } from '@angular/core';
import { failureHandler, type LoadOptions, renewWithPage } from '@/util/latest-load/load-options';
import type { Reading } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import type { Page } from './page';

interface PagedListOptions<Row, Answer> extends LoadOptions {
  /** Which pages come behind the loading notice; none unless this says so. */
  readonly covers?: (page: number) => boolean;
  /** Called after each load whose rows are there, whoever has asked for them, while the page is. */
  readonly onLoaded?: () => void;
  /** Reads a page for `renew`, where the other way tells the user something. */
  readonly readQuietly?: (page: number) => Promise<Page<Row, Answer>>;
}

interface HeldPage<Row, Answer> extends Page<Row, Answer> {
  /** Under which it was asked for. */
  readonly number: number;
  /** How many rows it came with. */
  readonly size: number;
}

/** One question to the server, with all its pages. Its answers count while it is the list's newest. */
interface Search {
  loading?: Promise<void>;
  /** The user has come to the page that is on its way. */
  isAwaited?: boolean;
  /** The server's pages no longer begin where the rows held end, so a row may come a second time. */
  overlaps?: boolean;
}

type Id = number | string;

/**
 * A list that the server sends page by page, created while its component is. It grows (`showMore`) or holds one
 * numbered page at a time (`showPage`). A page that failed is asked for again; an answer to an earlier search is
 * dropped. No load rejects. It is read anew for whoever comes back to its page after a while.
 */
export class PagedList<Row, Answer = unknown> implements Reading {
  private readonly pages = signal<readonly HeldPage<Row, Answer>[]>([]);
  private readonly last = computed(() => this.pages().at(-1));
  /** The pages that the user has come to. Those beyond may have arrived too, for all rows to be chosen. */
  private readonly reached = signal(1);
  /** The numbered page that is on its way, or that has failed. */
  private readonly wanted = signal<number | null>(null);
  /** How many rows were removed since the last answer. */
  private readonly removed = signal(0);
  private readonly loading = signal(false);
  private readonly failed = signal(false);
  private readonly onLoaded: () => void;
  private readonly onFailure: (error: unknown) => Promise<void>;
  private readonly load: (page: number) => Promise<Page<Row, Answer>>;
  private readonly readQuietly: (page: number) => Promise<Page<Row, Answer>>;
  private readonly mayRenew: () => boolean;
  private readonly injector: Injector;
  private search: Search = {};

  readonly rows = computed(() => this.pages().flatMap(({ rows }) => rows));
  /** What to draw: rows that nobody has come to cost nothing. */
  readonly shownRows = computed(() =>
    this.pages()
      .slice(0, this.reached())
      .flatMap(({ rows }) => rows),
  );
  /** Unknown until the first page is there. */
  readonly total = computed(() => {
    const total = this.last()?.total;
    return total === undefined ? total : total - this.removed();
  });
  /** The newest answer, for what it holds beside the rows. */
  readonly answer = computed(() => this.last()?.answer);
  /** The number of the newest page, or of the numbered one that is on its way. */
  readonly page = computed(() => (this.loading() ? this.wanted() : null) ?? this.last()?.number ?? 1);
  readonly lastPage = computed(() => this.last()?.lastPage ?? 1);
  /** The place of the first row among those of all pages, counted from 1. */
  readonly from = computed(() => {
    const { number = 1, perPage = 0 } = this.pages().at(0) ?? {};
    return (number - 1) * perPage + 1;
  });
  readonly hasMore = computed(() => {
    const last = this.last();
    if (!last) return true;
    const { number, currentPage = number, lastPage, size } = last;
    if (lastPage === undefined) return size > 0 && this.rows().length < (this.total() ?? 0);
    return currentPage < lastPage && number <= lastPage;
  });
  /** Further rows can be shown. */
  readonly showsMore = computed(
    () => this.reached() < this.pages().length || (!!this.last() && this.hasMore() && !this.hasFailed()),
  );
  /** The server has answered, and has nothing to list. */
  readonly isEmpty = computed(() => !!this.last() && !this.rows().length && !this.hasMore());
  readonly isLoading = this.loading.asReadonly();
  /** Until the page that failed has arrived after all. */
  readonly hasFailed = this.failed.asReadonly();
  /** Of the oldest page; none where somebody else has loaded the rows. */
  askedAt?: number | undefined;

  constructor(
    read: (page: number) => Promise<Page<Row, Answer>>,
    options: PagedListOptions<Row, Answer> = {},
  ) {
    const { covers, onLoaded, onFailure, readQuietly = read, renews, injector = inject(Injector) } = options;
    const notice = covers && injector.get(NoticeService);
    this.load = (page) => (notice && covers(page) ? notice.whileLoading(() => read(page)) : read(page));
    this.onFailure = failureHandler({ onFailure, injector });
    this.readQuietly = readQuietly;
    this.mayRenew = renews || (() => true);
    this.injector = injector;
    const owner = injector.get(DestroyRef);
    this.onLoaded = () => owner.destroyed || onLoaded?.();
    renewWithPage(this, { renews, injector });
  }

  /** Empties the list and loads its first page. */
  restart(): Promise<void> {
    this.clear();
    return this.loadMore();
  }

  /** Forgets the rows and the page that is on its way. */
  clear(): void {
    this.beginSearch();
    this.hold([]);
  }

  /** Begins with the first rows of the list, which somebody else has loaded, in pages of whatever size. */
  startWith(rows: readonly Row[], { total, perPage }: { total: number; perPage: number }): void {
    const number = Math.floor(rows.length / perPage);
    const lastPage = rows.length < total ? Math.ceil(total / perPage) : number;
    this.beginSearch().overlaps = true;
    this.hold([{ rows, total, lastPage, number, size: perPage }]);
  }

  /** Puts one page in place of the rows, which stay until it has come. Beyond the last page, that is the last. */
  showPage(number: number): Promise<void> {
    const search = this.beginSearch();
    this.wanted.set(number);
    return this.run(search, async () => {
      let page = await this.ask(number);
      if (search === this.search && page.lastPage && page.lastPage < number) {
        page = await this.ask(page.lastPage);
      }
      if (search !== this.search) return;
      this.hold([page]);
      this.wanted.set(null);
    });
  }

  /**
   * Reads anew, and without a word, as many pages as are there, and puts them in place of the rows at once. False where
   * that fails, or the user has ticked a row or begun another search meanwhile: then the list stays as it is.
   */
  async renew(): Promise<boolean> {
    const { search, askedAt } = this;
    this.askedAt = Date.now();
    await search.loading;
    const held = this.pages();
    const next = new PagedList(this.readQuietly, { renews: false, injector: this.injector });
    await next.showPage(held.at(0)?.number ?? 1);
    while (next.pages().length < held.length && next.hasMore() && !next.hasFailed()) await next.loadMore();
    if (search !== this.search) return false;
    if (next.hasFailed() || !this.mayRenew()) {
      this.askedAt = askedAt;
      return false;
    }
    // The user has gone on meanwhile, maybe by pages that still hold what is no more.
    if (search.loading || held !== this.pages()) {
      this.askedAt = askedAt;
      return this.renew();
    }
    // The search stays the same, so that a later renewal that is still under way counts too.
    delete search.overlaps;
    this.wanted.set(null);
    this.failed.set(false);
    const reached = this.reached();
    this.hold(next.pages());
    this.reached.set(Math.min(reached, next.pages().length));
    return true;
  }

  /** Shows the next page below the rows, as the user comes to their end. */
  async showMore(): Promise<void> {
    if (this.reached() < this.pages().length) return this.reached.update((count) => count + 1);
    this.search.isAwaited = true;
    await this.loadMore();
  }

  /** Asks again for the page that has failed. A list that grows then shows one page more. */
  async retry(): Promise<void> {
    const wanted = this.wanted();
    if (wanted) return this.showPage(wanted);
    if (this.reached() < this.pages().length) {
      await this.loadMore();
      if (this.hasFailed()) return;
    }
    await this.showMore();
  }

  /** Loads the next page, or waits for it when it is on its way. */
  async loadMore(): Promise<void> {
    const { search } = this;
    if (this.hasMore()) await (search.loading ?? this.run(search, () => this.appendNext(search)));
  }

  /** Loads all that is missing, up to the first page that fails. Gives no rows when another search has begun. */
  async loadAll(): Promise<readonly Row[]> {
    const { search } = this;
    do await this.loadMore();
    while (search === this.search && this.hasMore() && !this.hasFailed());
    return search === this.search ? this.rows() : [];
  }

  /** Puts what `change` makes of the row with that `id` in its place. */
  change(id: Id, change: (row: Row) => Row): void {
    this.changeRows((rows) => rows.map((row) => (idOf(row) === id ? change(row) : row)));
  }

  /** Takes out the row with that `id`, which the server has deleted. The pages that follow skip no row for it. */
  remove(id: Id): void {
    if (!this.rows().some((row) => idOf(row) === id)) return;
    this.changeRows((rows) => rows.filter((row) => idOf(row) !== id));
    this.removed.update((count) => count + 1);
    this.search.overlaps = true;
  }

  private beginSearch(): Search {
    this.askedAt = undefined;
    this.wanted.set(null);
    this.loading.set(false);
    this.failed.set(false);
    return (this.search = {});
  }

  private hold(pages: readonly HeldPage<Row, Answer>[]): void {
    this.pages.set(pages);
    this.reached.set(1);
    this.removed.set(0);
  }

  private changeRows(change: (rows: readonly Row[]) => readonly Row[]): void {
    this.pages.update((pages) => pages.map((page) => ({ ...page, rows: change(page.rows) })));
  }

  private run(search: Search, load: () => Promise<void>): Promise<void> {
    const settle = (hasFailed: boolean) => {
      delete search.loading;
      if (search !== this.search) return;
      // Not later: `onLoaded` may ask for the page after it.
      if (search.isAwaited) this.reached.set(this.pages().length || 1);
      delete search.isAwaited;
      this.failed.set(hasFailed);
      this.loading.set(false);
    };
    this.loading.set(true);
    return (search.loading = load().then(
      () => {
        settle(false);
        if (search === this.search) this.onLoaded();
      },
      async (error: unknown) => {
        settle(true);
        if (search === this.search) await this.onFailure(error);
      },
    ));
  }

  private async ask(number: number): Promise<HeldPage<Row, Answer>> {
    this.askedAt ??= Date.now();
    const page = await this.load(number);
    return { ...page, number, size: page.rows.length };
  }

  /** Each removed row has moved the server's pages up by one row, so the last pages held are asked for once more. */
  private async appendNext(search: Search): Promise<void> {
    const goal = (this.last()?.number ?? 0) + 1;
    do {
      const { number = 0, size = 0 } = this.last() ?? {};
      const removed = this.removed();
      const page = await this.ask(Math.max(1, number + 1 - Math.ceil(removed / (size || 1))));
      if (search !== this.search) return;
      // A page that crossed a removal may have been cut before it or after it.
      if (removed === this.removed()) this.append(page);
    } while ((this.last()?.number ?? 0) < goal && this.hasMore());
  }

  private append(page: HeldPage<Row, Answer>): void {
    const isRepeated = page.currentPage !== undefined && page.currentPage === this.last()?.currentPage;
    let rows = isRepeated ? [] : page.rows;
    if (this.search.overlaps) {
      const held = new Set(this.rows().map(idOf));
      rows = page.rows.filter((row) => !held.has(idOf(row)));
    }
    this.pages.update((pages) => [...pages, { ...page, rows }]);
    this.removed.set(0);
  }
}

function idOf(row: unknown): Id | undefined {
  return (row as { readonly id?: Id }).id;
}
