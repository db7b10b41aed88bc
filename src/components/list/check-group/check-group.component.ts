/*
 * Derives two exclusive classes from the item's selection and count; an unselected item gets
 * neither.
 */
import { Component, computed, input } from '@angular/core';
import type { FilterItem } from '@/util/filters/filter-item';

/** The mark of a set that may be chosen in part. */
@Component({
  selector: 'pm-list-item-check-group',
  template: '',
  host: {
    class: 'pm-checkbox',
    '[class.checked]': 'item().selected() && isWhole()',
    '[class.mixed]': 'item().selected() && !isWhole()',
  },
})
export class CheckGroupComponent {
  readonly item = input.required<FilterItem>();

  /**
   * An item without a count is whole; 2 of 5 gives the mixed mark, 5 of 5 the checked one.
   */
  protected readonly isWhole = computed(() => {
    const count = this.item().count();
    return !count || count.selected === count.total;
  });
}
