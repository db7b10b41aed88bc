import { Component, inject } from '@angular/core';
import { StoreFilterBarComponent } from '@/components/stores/store-filter-bar/store-filter-bar.component';
import { ShipmentWizard } from '../shipment-wizard';
import { QuantityTable } from './quantity-table/quantity-table';

/** The third step. It is drawn only while it is shown, and keeps nothing itself. */
@Component({
  selector: 'shipment-quantities-step',
  imports: [QuantityTable, StoreFilterBarComponent],
  template: `
    <pm-store-filter-bar
      [filter]="stores.choice.filter"
      [stores]="stores.places()"
      [groups]="stores.groupList()"
      [offersNone]="false"
    />
    <shipment-quantity-table />
  `,
  styles: `
    /* Where the window has room for it, the grid alone scrolls and the page does not. */
    @media (width >= 900px) and (height >= 700px) {
      :host {
        flex: 0 1 auto;
        min-height: 0;
      }
    }
  `,
  host: { class: 'pm-stack' },
})
export class QuantitiesStep {
  protected readonly stores = inject(ShipmentWizard).stores;
}
