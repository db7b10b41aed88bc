import { Component, computed, input } from '@angular/core';
import type { Status } from '@/interfaces/status';
import { readableOn } from '@/theme/contrast';

/** A status in the colours that the server gives it. What the chip holds stands in place of the status's name. */
@Component({
  selector: 'pm-status-chip',
  template: '<ng-content>{{ status().name }}</ng-content>',
  host: { class: 'pm-chip', '[style.background-color]': 'status().backColor', '[style.color]': 'color()' },
})
export class StatusChipComponent {
  readonly status = input.required<Partial<Omit<Status, 'code'>>>();

  protected readonly color = computed(() => {
    const { backColor, textColor } = this.status();
    return backColor ? readableOn(backColor, textColor) : undefined;
  });
}
