import { Component } from '@angular/core';
import { PENDING } from './status-views';
import { StoresByStatus } from './stores-by-status/stores-by-status';
import { StoresStatusPage } from './stores-status.page';

/** The stores of a shipment that have yet to check a delivery. */
@Component({
  selector: 'page-checklist-stores-status-pending',
  imports: [StoresByStatus],
  template: '<stores-by-status [view]="view" [list]="list" />',
})
export class ChecklistStoresStatusPendingPage extends StoresStatusPage {
  protected readonly view = PENDING;
}
