import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ChecklistStoreItem } from '@/interfaces/shipments/checklist-store-item';

/** The code and the quantity of an item line, under the name that it holds. */
@Component({
  selector: 'pm-item-facts',
  imports: [TranslatePipe],
  template: `
    <b><ng-content /></b>
    <span class="pm-muted">{{ 'common.ref_code' | translate }}: #{{ item().item.code }}</span>
    <span class="pm-muted">{{ 'common.quantity' | translate }}: ({{ item().quantity }})</span>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      overflow-wrap: anywhere;
    }
  `,
})
export class ItemFactsComponent {
  readonly item = input.required<ChecklistStoreItem>();
}
