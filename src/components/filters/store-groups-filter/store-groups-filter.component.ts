/*
 * Lists either groups or people, as the profile decides, each as a StoreGroup with its own paged
 * list of stores. The choice stands in the profile, which groups and stores ask and change.
 * Choosing whole groups runs as bulk work, as their stores may have to load first. Groups that the
 * profile marks as restored load their stores as soon as their row is made.
 */
import { Component, computed, inject, Injector } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CheckComponent } from '@/components/list/check/check.component';
import { GroupComponent } from '@/components/list/group/group.component';
import { ItemComponent } from '@/components/list/item/item.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { CountedPipe } from '@/pipes/counted.pipe';
import { type Page, readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { chooseWhole } from '@/util/filters/paged-group';
import { type StoreItem, StoresList } from '../stores-list';
import { StoresHeadComponent } from '../stores-head/stores-head.component';
import { StoreGroup, type StoreGroupFields } from './store-group';

/** Lists the groups of stores, or the people who look after stores, that a report profile is narrowed to. */
@Component({
  selector: 'pm-store-groups-filter',
  imports: [
    CheckComponent,
    CountedPipe,
    GroupComponent,
    ItemComponent,
    ListStateComponent,
    PMIcon,
    StoresHeadComponent,
    TranslatePipe,
  ],
  templateUrl: './store-groups-filter.component.html',
  styleUrl: '../filter-list.scss',
})
export class StoreGroupsFilterComponent extends StoresList {
  private readonly injector = inject(Injector);

  protected readonly list = new PagedList((page) => this.loadGroups(page));
  protected readonly listsGroups = computed(() => this.selected().listsGroups);

  protected toggle(group: StoreGroup): void {
    // Giving up a group takes effect at once, whereas choosing it may wait for its stores.
    if (group.selected()) group.unchoose();
    else void this.bulkWork.run(() => chooseWhole([group]));
  }

  /** Also the groups that have not arrived yet. */
  protected selectAll(): Promise<void> {
    this.wantsAll = true;
    return this.bulkWork.run(async () => {
      const groups = await this.list.loadAll();
      // Asked again after the load, since the wish may have been withdrawn while the groups were
      // arriving.
      if (this.wantsAll) await chooseWhole(groups);
    });
  }

  protected override unselectListed(): void {
    for (const group of this.list.rows()) group.unchoose();
  }

  private async loadGroups(page: number): Promise<Page<StoreGroup>> {
    const { id } = this.selected();
    const query = { search: this.searchedText(), ...this.scope(), profile: id, role: id, page };
    // Groups come in a single answer, so their last page is 1. People come in pages, which
    // readPage() takes from the answer.
    if (this.listsGroups()) {
      const { data, totalGroup } = await this.reports.getGroups(query);
      const rows = data.map((group) =>
        this.toGroup({ id: group.id, title: group.nm_group, icon: 'filters/icon-group2', otherData: group }),
      );
      return { rows, total: totalGroup, lastPage: 1 };
    }
    const answer = await this.reports.getUsers(query);
    return readPage(answer, (record) => {
      const { id, userName, photo } = record.user;
      return this.toGroup({ id, title: userName, image: photo?.url, otherData: record });
    });
  }

  private toGroup(fields: StoreGroupFields): StoreGroup {
    // The load names the group declared on the next line, so it may only run after that. Rows are
    // made after a wait, hence the injector passed on by hand.
    const stores = new PagedList((page) => this.loadStores(group, page), { injector: this.injector });
    const group: StoreGroup = new StoreGroup(fields, stores, this.selected());
    // Not awaited, so the row appears while its stores are still loading.
    if (this.selected().isRestored(group.id)) void this.bulkWork.run(() => this.restore(group));
    return group;
  }

  private async restore({ id, list }: StoreGroup): Promise<void> {
    await list.loadAll();
    // Ends only when no page is left. If some are still to come, the profile goes on treating the
    // group as being restored.
    if (!list.hasMore()) this.selected().endRestoring(id);
  }

  private async loadStores(group: StoreGroup, page: number): Promise<Page<StoreItem>> {
    const answer = await this.reports.getStores({
      ...this.scope(),
      group: this.listsGroups() ? group.id : '',
      user: this.listsGroups() ? '' : group.id,
      page,
      size: 30,
    });
    // Each store asks its group, so a row follows later changes to the profile without being made
    // again.
    const stores = readPage(answer, (store) => this.toItem(store, () => group.holds(store.id)));
    // Comes before the return, so the profile has the stores of this page before the list gets
    // them. This happens for each page, also while a group is being restored.
    this.selected().place(group.id, stores.rows);
    return stores;
  }
}
