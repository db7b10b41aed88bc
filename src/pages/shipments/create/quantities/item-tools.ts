/*
 * Offers the buttons that bring items into the quantity grid and passes each click on to the
 * wizard, which does the work. It has to be drawn inside a component that provides
 * `ShipmentWizard`.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SheetButtons } from '../sheet-buttons';
import { ShipmentWizard } from '../shipment-wizard';

/** The ways in which items come into the grid: from a spreadsheet, newly made, or from the library. */
@Component({
  selector: 'shipment-item-tools',
  imports: [SheetButtons, TranslatePipe],
  template: `
    <shipment-sheet-buttons
      [heading]="'common.import_items' | translate"
      (choose)="wizard.quantities.import()"
      (download)="wizard.quantities.export()"
    />
    <div class="pm-row">
      <button type="button" class="pm-button small grows" (click)="addItem('add')">
        {{ 'common.add' | translate }}
      </button>
      <button type="button" class="pm-button quiet small grows" (click)="addItem('lib')">
        {{ 'common.library' | translate }}
      </button>
    </div>
  `,
  host: { class: 'pm-stack tight' },
})
export class ItemTools {
  protected readonly wizard = inject(ShipmentWizard);

  protected addItem(type: 'add' | 'lib'): void {
    // Adding goes through `press`, whereas import and export are called directly from the
    // template. The type only tells `addItem` which of the two buttons was used.
    this.wizard.press(() => this.wizard.quantities.addItem(type));
  }
}
