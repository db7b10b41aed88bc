/*
 * Joins the DELIVERED view and the inherited list in one template, and adds the store total that
 * the caller passes along.
 */
import { Component, input } from '@angular/core';
import { DELIVERED } from './status-views';
import { StoresByStatus } from './stores-by-status/stores-by-status';
import { StoresStatusPage } from './stores-status.page';

/** The stores of a shipment that have had a delivery. */
@Component({
  selector: 'page-checklist-stores-status-delivered',
  imports: [StoresByStatus],
  template: '<stores-by-status [view]="view" [list]="list" [totalStores]="totalStores()" />',
})
export class ChecklistStoresStatusDeliveredPage extends StoresStatusPage {
  /**
   * Required because DELIVERED has no summary counters, so its summary needs the total.
   */
  readonly totalStores = input.required<number>();

  protected readonly view = DELIVERED;
}
