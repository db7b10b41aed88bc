import { Component } from '@angular/core';
import { PROBLEM } from './status-views';
import { StoresByStatus } from './stores-by-status/stores-by-status';
import { StoresStatusPage } from './stores-status.page';

/** The stores of a shipment that have reported a problem. */
@Component({
  selector: 'page-checklist-stores-status-problem',
  imports: [StoresByStatus],
  template: '<stores-by-status [view]="view" [list]="list" />',
})
export class ChecklistStoresStatusProblemPage extends StoresStatusPage {
  protected readonly view = PROBLEM;
}
