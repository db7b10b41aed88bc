/*
 * Puts the second step on screen while keeping almost no state itself: the choice of recipients
 * and the rejected rows live in the `Stores` of the injected wizard.
 */
import { Component, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FoldCardComponent } from '@/components/fold-card/fold-card.component';
import { RecipientsComponent } from '@/components/stores/recipients/recipients.component';
import { StoreFilterBarComponent } from '@/components/stores/store-filter-bar/store-filter-bar.component';
import { TableComponent } from '@/components/table/table.component';
import { SheetButtons } from '../sheet-buttons';
import { ShipmentWizard } from '../shipment-wizard';

/** The second step: the common choice of recipients, with a spreadsheet's import and what it has rejected. */
@Component({
  selector: 'shipment-stores-step',
  imports: [
    FoldCardComponent,
    RecipientsComponent,
    SheetButtons,
    StoreFilterBarComponent,
    TableComponent,
    TranslatePipe,
  ],
  templateUrl: './stores-step.html',
  styleUrl: './stores-step.scss',
})
export class StoresStep {
  /**
   * The same instance that the wizard saves when this step is left, so what is chosen here needs
   * no handing over.
   */
  protected readonly stores = inject(ShipmentWizard).stores;
  /**
   * Belongs to this component alone, so a newly created step begins with true again.
   */
  protected readonly errorShow = signal(true);
}
