/*
 * Places the store filter above the quantity table, both fed from the wizard. The empty notice
 * needs a filter in force as well as no rows, so a grid that is empty without a filter does not
 * look like a search without results. In a large window `min-height: 0` lets the step shrink below
 * its content, without which the table could not scroll by itself.
 */
import { Component, inject } from '@angular/core';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { StoreFilterBarComponent } from '@/components/stores/store-filter-bar/store-filter-bar.component';
import { ShipmentWizard } from '../shipment-wizard';
import { QuantityTable } from './quantity-table/quantity-table';

/** The third step. It is drawn only while it is shown, and keeps nothing itself. */
@Component({
  selector: 'shipment-quantities-step',
  imports: [ListStateComponent, QuantityTable, StoreFilterBarComponent],
  template: `
    @let grid = wizard.quantities.grid;
    <pm-store-filter-bar
      [filter]="grid.filter"
      [stores]="wizard.stores.places()"
      [groups]="wizard.stores.groupList()"
      [offersNone]="false"
    />
    @if (grid.filter.isInForce() && !grid.storesItems().length) {
      <pm-list-state state="empty" />
    }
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
  protected readonly wizard = inject(ShipmentWizard);
}
