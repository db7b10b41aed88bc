import { Component, computed, signal } from '@angular/core';
import type { CatalogueCategory } from '@/interfaces/forms/form-content';
import { CoreFilterFrameComponent } from '../core/core-filter-frame/core-filter-frame.component';
import { checkedItems, rowsOf } from '../core/core-filter.modal';
import { FlatFilterModal } from '../core/flat-filter.modal';
import type { SelectionRow } from '../core/selection';

/** Adds categories to a section of a form, or subcategories to a category. Those already there are locked. */
@Component({
  selector: 'modal-core-filter',
  imports: [CoreFilterFrameComponent],
  template: '<core-filter-frame [modal]="this" />',
})
export class FormCategoriesFilterModal extends FlatFilterModal<CatalogueCategory> {
  protected readonly label = 'name';
  readonly texts = signal({
    title: 'common.categories',
    heading: 'common.select_categories',
    search: 'common.search_category',
    selectAll: 'common.select_all_fem',
    unselectAll: 'common.deselect_all',
  });
  override readonly selectAllDisabled = computed(() => this.filterItems().length === this.items().length);

  override isDisabled({ item }: SelectionRow<CatalogueCategory>): boolean {
    return this.isGiven(item);
  }

  /** Only a single tap spares the locked ones. */
  override selectAll(): void {
    super.selectAll(rowsOf(this.shown()));
  }

  protected result() {
    return { items: checkedItems(this.groups()) };
  }
}
