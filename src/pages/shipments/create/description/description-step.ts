/*
 * Draws the fields of the first step and binds them to the description that the wizard holds.
 */
import { Component, inject } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { TranslatePipe } from '@ngx-translate/core';
import { PeriodFieldsComponent } from '@/components/period-fields/period-fields.component';
import { TextEditorComponent } from '@/components/text-editor/text-editor.component';
import { SelectBoxDirective } from '@/directives/select-box.directive';
import { NormalizeNamePipe } from '@/pipes/normalize-name.pipe';
import { ShipmentWizard } from '../shipment-wizard';

/** The first step: name, carrier, period and description. */
@Component({
  selector: 'shipment-description-step',
  imports: [
    IonSelect,
    IonSelectOption,
    NormalizeNamePipe,
    PeriodFieldsComponent,
    SelectBoxDirective,
    TextEditorComponent,
    TranslatePipe,
  ],
  templateUrl: './description-step.html',
  host: { class: 'pm-stack' },
})
export class DescriptionStep {
  /**
   * This is the wizard's own object and not a copy. Saving therefore reads the very signals that
   * the fields write to, and what was typed does not depend on this component staying on the
   * screen.
   */
  protected readonly fields = inject(ShipmentWizard).description;
  protected readonly longestName = 50;
}
