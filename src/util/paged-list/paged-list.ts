import { computed, inject, signal } from '@angular/core';
import { statusOf } from '@/http-service/server-error';
import { FailureService } from '@/util/failure/failure.service';

/** One answer of a list that the server sends page by page. */
export interface Page<Row> {
  readonly rows: readonly Row[];
  /** Count over all pages. */
  readonly total: number;
  readonly lastPage: number;
}

/**
 * A list that the server sends page by page, created while its component is, or later with the service at hand. The
 * page asked for next is the one after those that arrived, so a page that failed is asked for again; an answer to an
 * earlier search is dropped.
 */
export class PagedList<Row> {
  private readonly pages = signal<readonly Page<Row>[]>([]);
  /** The pages that the user has come to. Those beyond may have arrived too, for all rows to be chosen. */
  private readonly reached = signal(1);
  private readonly loading = signal(false);
  private readonly failed = signal(false);
  private search: { loading?: Promise<void> } = {};

  readonly rows = computed(() => this.pages().flatMap(({ rows }) => rows));
  /** What to draw: rows that nobody has come to cost nothing. */
  readonly shownRows = computed(() =>
    this.pages()
      .slice(0, this.reached())
      .flatMap(({ rows }) => rows),
  );
  /** Unknown until the first page is there. */
  readonly total = computed(() => this.pages().at(-1)?.total);
  readonly hasMore = computed(() => this.pages().length < (this.pages().at(-1)?.lastPage ?? 1));
  /** Further rows follow without being asked for. */
  readonly showsMore = computed(
    () =>
      this.reached() < this.pages().length || (!!this.pages().length && this.hasMore() && !this.hasFailed()),
  );
  readonly isLoading = this.loading.asReadonly();
  /** Until the page that failed has arrived after all. */
  readonly hasFailed = this.failed.asReadonly();

  constructor(
    private readonly load: (page: number) => Promise<Page<Row>>,
    private readonly failure = inject(FailureService),
  ) {}

  /** Empties the list and loads its first page. */
  restart(): Promise<void> {
    this.search = {};
    this.pages.set([]);
    this.reached.set(1);
    this.failed.set(false);
    return this.loadMore();
  }

  /** Shows the next page, as the user comes to the end of the rows. */
  async showMore(): Promise<void> {
    if (this.reached() >= this.pages().length) await this.loadMore();
    if (this.reached() < this.pages().length) this.reached.update((count) => count + 1);
  }

  /** Loads the next page, or waits for it when it is on its way. */
  async loadMore(): Promise<void> {
    const { search } = this;
    if (this.hasMore()) await (search.loading ??= this.loadPage(search));
  }

  /** Loads all that is missing, up to the first page that fails. Gives no rows when another search has begun. */
  async loadAll(): Promise<readonly Row[]> {
    const { search } = this;
    do await this.loadMore();
    while (search === this.search && this.hasMore() && !this.hasFailed());
    return search === this.search ? this.rows() : [];
  }

  private async loadPage(search: { loading?: Promise<void> }): Promise<void> {
    this.loading.set(true);
    try {
      const page = await this.load(this.pages().length + 1);
      if (search !== this.search) return;
      this.pages.update((pages) => [...pages, page]);
      this.failed.set(false);
    } catch (error) {
      if (search !== this.search) return;
      this.failed.set(true);
      if (statusOf(error) === 401) void this.failure.endSession();
    } finally {
      delete search.loading;
      if (search === this.search) this.loading.set(false);
    }
  }
}
