import { Component, input } from '@angular/core';
import type { FilterItem } from '@/util/filters/filter-item';
import { PMIcon } from '@/icons/pm-icon/pm-icon';

/** The mark of a row in a list of which any number is chosen. */
@Component({
  selector: 'pm-list-item-check',
  imports: [PMIcon],
  template: `
    @if (icons(); as icons) {
      <pm-icon [src]="item().selected() ? icons.selected : icons.unselected" />
    } @else {
      <span class="pm-checkbox" [class.checked]="item().selected()"></span>
    }
  `,
})
export class CheckComponent {
  readonly item = input.required<FilterItem>();
  /** Drawings in place of the checkbox. */
  readonly icons = input<{ readonly selected: string; readonly unselected: string }>();
}
