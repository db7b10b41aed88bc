/*
 * Lists groups of stores without headings and returns the ticked ones, while searching, ticking
 * and the limit for a comparison are inherited.
 */
import { Component, computed } from '@angular/core';
import { CoreFilterFrameComponent } from '../core/core-filter-frame/core-filter-frame.component';
import { checkedItems } from '../core/core-filter.modal';
import { FlatFilterModal } from '../core/flat-filter.modal';
import { SELECT_ALL, type Selectable } from '../core/selection';

interface GroupRecord extends Selectable {
  readonly nm_group: string;
}

/** Ticks groups of stores. */
@Component({
  selector: 'modal-core-filter',
  imports: [CoreFilterFrameComponent],
  template: '<core-filter-frame [modal]="this" />',
})
export class GroupsFilterModal extends FlatFilterModal<GroupRecord> {
  protected readonly label = 'nm_group';
  readonly texts = computed(() => ({
    title: 'common.groups',
    heading: this.headingFor('common.select_groups'),
    search: 'common.search_group',
    ...SELECT_ALL,
  }));

  protected result() {
    // Reads the whole list and not `shown()`, so a ticked group that the search hides is returned
    // too, in the order of the list.
    return { items: checkedItems(this.groups()) };
  }
}
