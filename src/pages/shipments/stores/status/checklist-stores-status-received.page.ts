/*
 * Joins the RECEIVED view and the inherited list in one template, and adds the store total that
 * has to come from outside.
 */
import { Component, input } from '@angular/core';
import { RECEIVED } from './status-views';
import { StoresByStatus } from './stores-by-status/stores-by-status';
import { StoresStatusPage } from './stores-status.page';

/** The stores of a shipment that have received their items. */
@Component({
  selector: 'page-checklist-stores-status-received',
  imports: [StoresByStatus],
  template: '<stores-by-status [view]="view" [list]="list" [totalStores]="totalStores()" />',
})
export class ChecklistStoresStatusReceivedPage extends StoresStatusPage {
  /**
   * RECEIVED has no summary counters, so its summary sets the listed stores against this number.
   */
  readonly totalStores = input.required<number>();

  protected readonly view = RECEIVED;
}
