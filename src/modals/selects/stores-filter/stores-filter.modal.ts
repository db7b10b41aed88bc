/*
 * Offers stores as one flat list and closes with the ticked ones; the base class does the work
 * from the label and the texts set here.
 */
import { Component, computed } from '@angular/core';
import { CoreFilterFrameComponent } from '../core/core-filter-frame/core-filter-frame.component';
import { checkedItems } from '../core/core-filter.modal';
import { FlatFilterModal } from '../core/flat-filter.modal';
import { SELECT_ALL_FEMININE, type Selectable } from '../core/selection';

interface StoreRecord extends Selectable {
  readonly nm_store: string;
}

/** Ticks stores. */
@Component({
  selector: 'modal-core-filter',
  imports: [CoreFilterFrameComponent],
  template: '<core-filter-frame [modal]="this" />',
})
export class StoresFilterModal extends FlatFilterModal<StoreRecord> {
  /**
   * Has to be the name of the field that a row shows.
   */
  protected readonly label = 'nm_store';
  readonly texts = computed(() => ({
    title: 'common.stores',
    heading: this.headingFor('common.select_stores'),
    search: 'common.search_store',
    ...SELECT_ALL_FEMININE,
  }));

  protected result() {
    // Reads groups() rather than shown(), so the result isn't cut down to a search.
    return { items: checkedItems(this.groups()) };
  }
}
