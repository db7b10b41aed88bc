/*
 * Builds a long list of groups and stores and keeps their ticks in signals. A tap on a group
 * passes its new state down to its stores, a tap on a store passes its state up to the group, and
 * the header does the same as a tap for all groups. The total in the header is computed from the
 * counts of the groups and so follows without being set. The stores of a group are rendered only
 * while it is open.
 */
import { Component, computed, signal } from '@angular/core';
import { FilterGroup, FilterItem } from '@/components/filters/filter-item';
import { CheckComponent } from '@/components/list/check/check.component';
import { CheckGroupComponent } from '@/components/list/check-group/check-group.component';
import { GroupComponent } from '@/components/list/group/group.component';
import { ItemComponent } from '@/components/list/item/item.component';
import { ListHeaderComponent } from '@/components/list/list-header/list-header.component';

/** 500 stores in 40 groups: the rows of a list with sets, and how fast they follow a tap. */
@Component({
  selector: 'workbench-store-groups',
  imports: [CheckComponent, CheckGroupComponent, GroupComponent, ItemComponent, ListHeaderComponent],
  template: `
    <pm-list-header
      [selectedCount]="chosen()"
      [totalItems]="500"
      [showUnselectAll]="true"
      (onSelectAll)="chooseAll(true)"
      (onUnselectAll)="chooseAll(false)"
    />
    @for (group of groups; track group) {
      <pm-list-group
        [group]="group"
        [selected]="group.selected()"
        (onClick)="choose(group, !group.selected())"
        (onOpen)="group.opened.set($event)"
      >
        <span detail>{{ group.count().selected }}/{{ group.count().total }} stores</span>
        <pm-list-item-check-group indicator [item]="group" />
        @if (group.opened()) {
          <div items>
            @for (store of group.members(); track store) {
              <pm-list-item [item]="store" [selected]="store.selected()" (onClick)="toggle(group, store)">
                <pm-list-item-check indicator [item]="store" />
              </pm-list-item>
            }
          </div>
        }
      </pm-list-group>
    }
  `,
})
export class StoreGroups {
  /**
   * Made once for the instance. The rows are tracked by object identity, so replacing the objects
   * would build the rows anew.
   */
  protected readonly groups = Array.from({ length: 40 }, (_, index) => sampleGroup(index));
  protected readonly chosen = computed(() =>
    this.groups.reduce((sum, group) => sum + group.count().selected, 0),
  );

  /**
   * The template passes the opposite of the group's state. As a group counts as selected from its
   * first store on, a tap on one with 3 of 12 chosen clears it.
   */
  protected choose(group: FilterGroup, selected: boolean): void {
    group.selected.set(selected);
    for (const store of group.members()) store.selected.set(selected);
  }

  /**
   * Goes through `choose`, so that groups and stores cannot drift apart.
   */
  protected chooseAll(selected: boolean): void {
    for (const group of this.groups) this.choose(group, selected);
  }

  protected toggle(group: FilterGroup, store: FilterItem): void {
    store.selected.update((selected) => !selected);
    // Has to come after the store's update, because the count must include it. One chosen store is
    // enough to mark the group; taking away the last one brings the count to 0 and unmarks it.
    group.selected.set(group.count().selected > 0);
  }
}

function sampleGroup(index: number): FilterGroup {
  // 20 groups of 12 and 20 of 13 make 240 + 260 = 500, the number that the template states as the
  // total. Change them together.
  const size = index < 20 ? 12 : 13;
  // Ids leave room for 100 stores a group, so they stay unique among stores: the sixth store of
  // the fourth group has the id 305 and the title "Loja 4.6".
  const stores = Array.from(
    { length: size },
    (_, store) =>
      new FilterItem({ id: index * 100 + store, title: `Loja ${index + 1}.${store + 1}`, otherData: null }),
  );
  // The stores go in as a signal, which the group hands out again through `members()`.
  return new FilterGroup({ id: index, title: `Região ${index + 1}`, otherData: null }, signal(stores));
}
