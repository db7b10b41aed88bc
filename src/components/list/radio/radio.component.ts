import { Component, computed, input } from '@angular/core';
import type { FilterItem } from '@/util/filters/filter-item';
import { sameId } from '@/interfaces/filter-id';

/** The mark of a row in a list of which one is chosen. */
@Component({
  selector: 'pm-list-item-radio',
  template: '',
  host: { class: 'pm-radio', '[class.checked]': 'isChosen()' },
})
export class RadioComponent {
  readonly item = input.required<FilterItem>();
  /** The chosen item of the list. */
  readonly selected = input<FilterItem | null>();

  protected readonly isChosen = computed(() => sameId(this.selected()?.id, this.item().id));
}
