/*
 * Offers users as one flat list and returns the ticked ones; the given type changes the wording
 * alone, not the rows or the result.
 */
import { Component, computed, input } from '@angular/core';
import { CoreFilterFrameComponent } from '../core/core-filter-frame/core-filter-frame.component';
import { checkedItems } from '../core/core-filter.modal';
import { FlatFilterModal } from '../core/flat-filter.modal';
import { SELECT_ALL, type Selectable } from '../core/selection';

interface UserRecord extends Selectable {
  readonly full_name: string;
}

/** Ticks users of one profile. */
@Component({
  selector: 'modal-core-filter',
  imports: [CoreFilterFrameComponent],
  template: '<core-filter-frame [modal]="this" />',
})
export class UsersFilterModal extends FlatFilterModal<UserRecord> {
  readonly type = input.required<'reviewers' | 'commercials' | 'viewers'>();

  protected readonly label = 'full_name';
  /**
   * Builds the translation keys from the type: 'viewers' gives common.viewers,
   * common.select_viewers and common.search_viewers. A further type needs its own three keys.
   */
  readonly texts = computed(() => ({
    title: `common.${this.type()}`,
    heading: this.headingFor(`common.select_${this.type()}`),
    search: `common.search_${this.type()}`,
    ...SELECT_ALL,
  }));

  protected result() {
    return { items: checkedItems(this.groups()) };
  }
}
