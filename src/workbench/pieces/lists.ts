/*
 * Renders two stores as selectable rows inside a scroll area, and two groups that open and close.
 * A row click puts its item into the chosen signal, which is passed to the radio of each row. A
 * group reports its wish to open, the template writes that into the group's own signal, and only
 * then is the loading placeholder rendered inside it.
 */
import { Component, signal } from '@angular/core';
import { FilterGroup, FilterItem } from '@/util/filters/filter-item';
import { GroupedListComponent } from '@/components/list/grouped-list/grouped-list.component';
import { ItemComponent } from '@/components/list/item/item.component';
import { ListComponent } from '@/components/list/list/list.component';
import { NavigableComponent } from '@/components/list/navigable/navigable.component';
import { RadioComponent } from '@/components/list/radio/radio.component';
import { LoadingComponent } from '@/components/loading/loading.component';
import { WebScrollbarComponent } from '@/components/web-scrollbar/web-scrollbar.component';

/**
 * The index serves as id, so the ids are 0 and 1. The items are created once for the module, and
 * the list and the first group share the same instances.
 */
const STORES = ['Loja Centro', 'Loja Shopping das Palmeiras, piso 2, corredor da praça'].map(
  (title, id) => new FilterItem({ id, title, otherData: null }),
);

/** The rows that the filter dialogs don't show. */
@Component({
  selector: 'workbench-lists',
  imports: [
    GroupedListComponent,
    ItemComponent,
    ListComponent,
    LoadingComponent,
    NavigableComponent,
    RadioComponent,
    WebScrollbarComponent,
  ],
  template: `
    <div class="area">
      <pm-web-scrollbar>
        <pm-list [listItems]="stores">
          <ng-template let-store>
            <pm-list-item [item]="store" [bordered]="true" (onClick)="chosen.set($event)">
              <span detail>Curitiba</span>
              <pm-list-item-radio indicator [item]="store" [selected]="chosen()" />
              <pm-list-item-navigable indicator [item]="store" />
            </pm-list-item>
          </ng-template>
        </pm-list>
      </pm-web-scrollbar>
    </div>
    @for (group of groups; track group) {
      <pm-grouped-list [group]="group" imageType="icon" (onOpen)="group.opened.set($event)">
        @if (group.opened()) {
          <pm-loading items />
        }
      </pm-grouped-list>
    }
  `,
  styles: `
    .area {
      height: 130px;
      overflow: hidden;
    }
  `,
})
export class Lists {
  protected readonly stores = STORES;
  /**
   * Null until a row is clicked, so no item is passed to the radios as selected at first.
   */
  protected readonly chosen = signal<FilterItem | null>(null);
  /**
   * Gives 'Segmento 1' with both stores and 'Segmento 2' with none, which covers the empty group.
   * Ids count from 0 while titles count from 1.
   */
  protected readonly groups = [STORES, []].map(
    (stores, id) =>
      new FilterGroup(
        { id, title: `Segmento ${id + 1}`, icon: 'filters/icon-group2', otherData: null },
        signal(stores),
      ),
  );
}
