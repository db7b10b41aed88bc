import { Component, input } from '@angular/core';
import type { FilterItem } from '@/util/filters/filter-item';
import { RightIcon } from '@/icons/icons/right.icon';

/** The mark of a row that leads to a further list. */
@Component({
  selector: 'pm-list-item-navigable',
  imports: [RightIcon],
  template: '<icon-right aria-hidden="true" />',
  styles: ':host { --icon-color: var(--pm-text-muted) }',
})
export class NavigableComponent {
  /** All marks are placed alike; this one looks the same for every row. */
  readonly item = input<FilterItem>();
  readonly selected = input<FilterItem | null>();
}
