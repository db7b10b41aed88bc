import { Component, computed, input } from '@angular/core';
import type { FilterId } from '@/interfaces/filter-id';
import { CoreFilterFrameComponent } from '../core/core-filter-frame/core-filter-frame.component';
import { checkedItems, rowsOf } from '../core/core-filter.modal';
import { FlatFilterModal } from '../core/flat-filter.modal';
import { SELECT_ALL_FEMININE, type Selectable, type SelectionRow } from '../core/selection';

interface CategoryRecord extends Selectable {
  readonly categoryName: string;
}

interface CategoriesResult {
  /** To narrow a report. */
  readonly items?: readonly CategoryRecord[];
  /** The id of the one category for a manual's space, or nothing when none was tapped. */
  readonly category?: FilterId | null;
}

/** Ticks categories of spaces: several to narrow a report, one for a new space of a manual. */
@Component({
  selector: 'modal-core-filter',
  imports: [CoreFilterFrameComponent],
  template: '<core-filter-frame [modal]="this" />',
})
export class CategoriesFilterModal extends FlatFilterModal<CategoryRecord, CategoriesResult> {
  readonly type = input.required<'manual' | 'filter'>();

  private categorySelected: FilterId | null = null;
  protected readonly label = 'categoryName';
  readonly texts = computed(() => ({
    title: 'common.categories',
    heading: this.headingFor('common.select_categories'),
    search: 'common.search_category',
    ...SELECT_ALL_FEMININE,
  }));
  override readonly hasSelectAll = computed(() => this.type() === 'filter' && !this.isEvolutionReport());

  protected override toggle(row: SelectionRow<CategoryRecord>): void {
    if (this.type() === 'filter') {
      super.toggle(row);
      return;
    }
    this.categorySelected = row.item.id;
    for (const other of rowsOf(this.groups())) other.checked.set(other === row);
  }

  /** Only what the search leaves. */
  protected result(): CategoriesResult {
    return this.type() === 'filter'
      ? { items: checkedItems(this.shown()) }
      : { category: this.categorySelected };
  }
}
