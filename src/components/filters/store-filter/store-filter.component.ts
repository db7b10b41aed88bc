/*
 * Lists stores page by page and writes the choice straight into the report profile passed in. Rows
 * hold no choice themselves: each asks the profile whether it has the store. Choosing all first
 * loads the remaining pages as bulk work.
 */
import { Component } from '@angular/core';
import { CheckComponent } from '@/components/list/check/check.component';
import { ItemComponent } from '@/components/list/item/item.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { type Page, readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { type StoreItem, StoresList } from '../stores-list';
import { StoresHeadComponent } from '../stores-head/stores-head.component';

/** Lists the stores of the chain, of which any number is chosen for a report profile. */
@Component({
  selector: 'pm-store-filter',
  imports: [CheckComponent, ItemComponent, ListStateComponent, PMIcon, StoresHeadComponent],
  templateUrl: './store-filter.component.html',
  styleUrl: '../filter-list.scss',
})
export class StoreFilterComponent extends StoresList {
  protected readonly list = new PagedList((page) => this.loadStores(page));

  protected toggle(store: StoreItem): void {
    this.selected().choose([store], !store.selected());
  }

  /** Also those that have not arrived yet. */
  protected selectAll(): Promise<void> {
    // Set before the load and read again after it. If it is turned off meanwhile, the stores still
    // arrive but are not chosen.
    this.wantsAll = true;
    return this.bulkWork.run(async () => {
      const stores = await this.list.loadAll();
      if (this.wantsAll) this.selected().choose(stores, true);
    });
  }

  protected override unselectListed(): void {
    this.selected().choose(this.list.rows(), false);
  }

  private async loadStores(page: number): Promise<Page<StoreItem>> {
    // Taken before the wait, so the rows keep asking the profile they were loaded for. Ids are
    // looked up as text: store 12 is found under '12'.
    const profile = this.selected();
    const answer = await this.reports.getStores({
      search: this.searchedText(),
      ...this.scope(),
      page,
    });
    return readPage(answer, (store) =>
      this.toItem(store, () => profile.storesIn(null).has(String(store.id))),
    );
  }
}
