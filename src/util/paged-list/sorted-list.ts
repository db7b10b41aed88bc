import { computed, inject, linkedSignal } from '@angular/core';
import { NoticeService } from '@/util/notice/notice.service';
import { compareItems, readSort, type Sortable } from '@/util/sort/sort';
import type { PagedList } from './paged-list';

/**
 * A ranking that the server sends in an order of its own, and that the page puts in others. A row's place counts among
 * all rows, so every other order waits for them.
 */
export class SortedList<Column extends string, Row extends Sortable<Column>, Answer = unknown> {
  private readonly notice = inject(NoticeService);

  /** As `readSort` reads it. */
  readonly sort = linkedSignal(() => this.ownSort);
  readonly rows = computed(() => {
    const { column, order } = readSort(this.list.hasMore() ? this.ownSort : this.sort());
    const sorted = this.list.rows().toSorted(compareItems(column as Column, order));
    return sorted.slice(0, this.list.shownRows().length);
  });

  constructor(
    readonly list: PagedList<Row, Answer>,
    private readonly ownSort: string,
  ) {}

  restart(): Promise<void> {
    this.sort.set(this.ownSort);
    return this.list.restart();
  }

  async sortBy(sort: string): Promise<void> {
    this.sort.set(sort);
    if (sort === this.ownSort || !this.list.hasMore()) return;
    await this.notice.whileLoading(() => this.list.loadAll());
    // A page has failed.
    if (this.list.hasMore()) this.sort.set(this.ownSort);
  }
}
