import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { StoreFilterBarComponent } from '@/components/stores/store-filter-bar/store-filter-bar.component';
import { ShipmentWizard } from '../shipment-wizard';
import { QuantityTable } from './quantity-table/quantity-table';

/** The third step. It is drawn only while it is shown, and keeps nothing itself. */
@Component({
  selector: 'shipment-quantities-step',
  imports: [QuantityTable, StoreFilterBarComponent, TranslatePipe],
  template: `
    @let grid = wizard.quantities.grid;
    <pm-store-filter-bar
      [filter]="grid.filter"
      [stores]="wizard.stores.places()"
      [groups]="wizard.stores.groupList()"
      [offersNone]="false"
    />
    @if (grid.filter.isInForce() && !grid.storesItems().length) {
      <p class="pm-muted" role="status">{{ 'common.no_item_found' | translate }}</p>
    }
    <shipment-quantity-table />
  `,
  styles: `
    p {
      margin: 0;
    }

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
  protected readonly wizard = inject(ShipmentWizard);
}
