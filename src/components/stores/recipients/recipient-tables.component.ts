/*
 * Keeps a local, writable copy of the chosen groups' sections, to which it adds what is folded and
 * what is sorted. Folding and sorting replace entries of that copy and leave the sections of
 * `choice` as they are. A new set of sections, or a cleared filter, discards the copy and builds
 * it afresh.
 */
import { Component, computed, input, linkedSignal, model } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { FoldCardComponent } from '@/components/fold-card/fold-card.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { SortHeaderComponent } from '@/components/table/sort-header.component';
import { TableComponent } from '@/components/table/table.component';
import { GraduallyPipe } from '@/pipes/gradually.pipe';
import { compareItemsString, readSort, type SortOrder } from '@/util/sort/sort';
import type { RecipientChoice } from '@/util/stores/recipient-choice';
import type { StoreSection } from '@/util/stores/store-sections';

type Column = 'code' | 'nm_store' | 'state' | 'city';

interface Table extends StoreSection {
  /** It is expanded. */
  readonly show: boolean;
  /** Empty in all but the table that was sorted last. */
  readonly sort: string;
}

/** The stores of each chosen group as a table that can be sorted and folded, with a switch in each row. */
@Component({
  selector: 'pm-recipient-tables',
  imports: [
    CommonEmptyListingComponent,
    FoldCardComponent,
    GraduallyPipe,
    ListStateComponent,
    SortHeaderComponent,
    TableComponent,
    TranslatePipe,
  ],
  templateUrl: './recipient-tables.component.html',
  styleUrl: './recipient-tables.component.scss',
  host: { class: 'pm-stack' },
})
export class RecipientTablesComponent {
  readonly choice = input.required<RecipientChoice>();
  readonly locked = input.required<boolean>();
  readonly orderBy = model.required<SortOrder>();

  /** A change of groups or of the filter unfolds all tables and sorts them by name again. */
  protected readonly tables = linkedSignal({
    // The computation ignores `cleared`. It is read here so that clearing the filter rebuilds the
    // tables even when the sections stay the same.
    source: () => ({
      sections: this.choice().groupStoresList(),
      cleared: this.choice().filter.timesCleared(),
    }),
    computation: ({ sections }): readonly Table[] =>
      sections.map((section) => ({ ...section, show: true, sort: '' })),
  });
  /**
   * Turns over the last sort's direction, whichever table that was in: after "asc" it gives
   * "desc". A rebuild of the tables does not reset it, as `orderBy` belongs to the page too.
   */
  protected readonly nextOrder = computed(() => (this.orderBy() === 'asc' ? 'desc' : 'asc'));

  /**
   * Only the table with this id gets a new object; the others keep their identity, rows and sort.
   */
  protected showGroupList(groupId: number): void {
    this.tables.update((tables) =>
      tables.map((table) => (table.id === groupId ? { ...table, show: !table.show } : table)),
    );
  }

  /**
   * `sort` holds both column and direction, which `readSort` takes apart. The cast is unchecked,
   * so the column has to be one of those in `Column`.
   */
  protected sortBy(groupId: number, sort: string): void {
    const { column, order } = readSort(sort);
    const compare = compareItemsString(column as Column, order);
    this.orderBy.set(order);
    // The rows are copied first because `sort` works in place and would reorder the array shared
    // with `choice`. The other tables lose only their sort mark: rows sorted earlier stay in that
    // order.
    this.tables.update((tables) =>
      tables.map((table) =>
        table.id === groupId
          ? { ...table, sort, stores: [...table.stores].sort(compare) }
          : { ...table, sort: '' },
      ),
    );
  }
}
