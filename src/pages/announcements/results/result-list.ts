import { inject, signal } from '@angular/core';
import type { HeaderColumn } from '@/components/announcements/announcement-header-web-card/header-column';
import type { ResultsPage, ResultsQuery } from '@/interfaces/announcements/announcement-results';
import { tellAndLeave } from '@/util/failure/tell-and-leave';
import { readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { PlatformService } from '@/util/platform/platform.service';

type Question = Omit<ResultsQuery, 'id'>;
type Filter = Omit<Question, 'search' | 'sort' | 'page'>;

/** One list of results with the search, the sort and the filter in force, which its further pages keep. */
export class ResultList<Row> {
  private readonly isWeb = inject(PlatformService).isWeb;

  private readonly text = signal<string | null>(null);
  private readonly column = signal<HeaderColumn | null>(null);
  private filter: Filter = {};

  readonly searched = this.text.asReadonly();
  readonly selectedColumn = this.column.asReadonly();
  readonly pages = new PagedList<Row>((page) => this.ask(page), {
    covers: () => true,
    onFailure: tellAndLeave(),
  });

  constructor(private readonly read: (question: Question) => Promise<ResultsPage<Row>>) {}

  /** A table keeps its rows until the first page has come; a phone's cards go, which brings it back to their top. */
  load({ search = this.searched(), column = this.selectedColumn(), filter = this.filter } = {}): void {
    this.text.set(search);
    this.column.set(column);
    this.filter = filter;
    void (this.isWeb ? this.pages.showPage(1) : this.pages.restart());
  }

  clear(): void {
    this.text.set(null);
    this.column.set(null);
    this.filter = {};
    this.pages.clear();
  }

  private async ask(page: number) {
    const sort = this.selectedColumn()?.sort() ?? null;
    const { data, meta } = await this.read({ ...this.filter, search: this.searched(), sort, page });
    return readPage({ data: Object.values(data), meta });
  }
}
