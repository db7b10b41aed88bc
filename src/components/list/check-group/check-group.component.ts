import { Component, computed, input } from '@angular/core';
import type { FilterItem } from '@/util/filters/filter-item';
import { PMIcon } from '@/icons/pm-icon/pm-icon';

/** The mark of a set that may be chosen in part. */
@Component({
  selector: 'pm-list-item-check-group',
  imports: [PMIcon],
  template: `
    @if (!item().selected()) {
      <pm-icon src="Iconly/Light/24/unselected-checkbox" />
    } @else if (isWhole()) {
      <pm-icon src="Iconly/Light/24/selected-checkbox" />
    } @else {
      <pm-icon src="Iconly/Light/24/mini-trace-checkbox" />
    }
  `,
})
export class CheckGroupComponent {
  readonly item = input.required<FilterItem>();

  protected readonly isWhole = computed(() => {
    const count = this.item().count();
    return !count || count.selected === count.total;
  });
}
