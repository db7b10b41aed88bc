import { Component, input } from '@angular/core';
import type { FilterItem } from '@/util/filters/filter-item';
import { PMIcon } from '@/icons/pm-icon/pm-icon';

/** The mark of a row in a list of which any number is chosen. */
@Component({
  selector: 'pm-list-item-check',
  imports: [PMIcon],
  template: `
    @if (item().selected()) {
      <pm-icon [src]="icons()?.selected ?? 'icon-checkbox-checked'" />
    } @else {
      <pm-icon [src]="icons()?.unselected ?? 'icon-checkbox'" />
    }
  `,
})
export class CheckComponent {
  readonly item = input.required<FilterItem>();
  readonly icons = input<{ readonly selected: string; readonly unselected: string }>();
}
