/*
 * Serves a table from made-up stores as if a server answered page by page. The tab and sort
 * signals feed a computed list, answer cuts one page out of it, and readPage turns that into what
 * PagedList takes. The constructor asks for the start of the list.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { SortHeaderComponent } from '@/components/table/sort-header.component';
import { TableComponent } from '@/components/table/table.component';
import { CustomTab } from '@/interfaces/custom-tab';
import { readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { PlatformService } from '@/util/platform/platform.service';
import { readSort } from '@/util/sort/sort';

const CITIES = ['Curitiba', 'Manaus', 'Recife', 'Salvador', 'Santos'];
const PER_PAGE = 20;
/**
 * The factors scatter the columns, so sorting by one visibly reorders the others: the second store
 * has done 7 and quality 87. Because 7 and 45 share no factor, done takes each value from 0 to 44
 * once.
 */
const STORES = Array.from({ length: 45 }, (_, index) => ({
  id: index + 1,
  name: `Loja ${index + 101}`,
  city: CITIES[index % CITIES.length],
  done: (index * 7) % 45,
  quality: 100 - ((index * 13) % 60),
}));

/** Tabs above a sorted table: numbered pages on the desktop, a growing list on a phone. */
@Component({
  selector: 'workbench-table',
  imports: [CustomTabComponent, ListStateComponent, SortHeaderComponent, TableComponent],
  templateUrl: './table.sample.html',
  styles: 'custom-tabs { margin-bottom: var(--pm-space-4) }',
})
export class TableSample {
  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly tabs = [
    new CustomTab('AT', 'ativas', STORES.length),
    new CustomTab('FZ', 'fechadas', '0'),
  ];
  protected readonly tab = signal('AT');
  protected readonly sort = signal('name');
  /**
   * The callback reaches "sorted", a field set after this one, so it must not run before the
   * constructor body.
   */
  protected readonly stores = new PagedList(async (page) => readPage(this.answer(page)));

  private readonly sorted = computed(() => {
    const { column, order } = readSort(this.sort());
    const text = (store: object) => String(Reflect.get(store, column));
    // Copied because sort and reverse work in place and would otherwise reorder STORES itself.
    const stores = this.tab() === 'AT' ? [...STORES] : [];
    // Values are compared as text, and numeric puts 9 before 10.
    stores.sort((one, other) => text(one).localeCompare(text(other), 'pt', { numeric: true }));
    return order === 'asc' ? stores : stores.reverse();
  });

  constructor() {
    void this.stores.restart();
  }

  /**
   * Pages count from 1: page 3 is slice(40, 60) and holds the last 5 of 45 stores. An empty tab
   * gives a total and a last page of 0.
   */
  private answer(page: number) {
    const total = this.sorted().length;
    return {
      data: this.sorted().slice((page - 1) * PER_PAGE, page * PER_PAGE),
      meta: { total, per_page: PER_PAGE, last_page: Math.ceil(total / PER_PAGE) },
    };
  }
}
