import { Component, computed, input } from '@angular/core';
import type { ChecklistItemStatus } from '@/interfaces/shipments/checklist-store-item';
import { itemTone } from '@/util/shipments/item-tone';

/** The chip of an item line's status. */
@Component({
  selector: 'pm-item-status',
  template: '{{ text() || status().name }}',
  host: { class: 'pm-chip', '[attr.data-tone]': 'tone()' },
})
export class ItemStatusComponent {
  readonly status = input.required<ChecklistItemStatus['status']>();
  /** Stands in place of the server's name: a line that waits for its check may still be on its way. */
  readonly text = input('');

  protected readonly tone = computed(() => itemTone(this.status().code));
}
