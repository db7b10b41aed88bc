import { Component } from '@angular/core';
import { ON_CARRIAGE } from './status-views';
import { StoresByStatus } from './stores-by-status/stores-by-status';
import { StoresStatusPage } from './stores-status.page';

/** The stores of a shipment that have items on their way. */
@Component({
  selector: 'page-checklist-stores-status-on-carriage',
  imports: [StoresByStatus],
  template: '<stores-by-status [view]="view" [list]="list" />',
})
export class ChecklistStoresStatusOnCarriagePage extends StoresStatusPage {
  protected readonly view = ON_CARRIAGE;
}
