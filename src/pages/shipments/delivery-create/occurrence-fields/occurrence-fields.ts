/*
 * Offers the reasons and shows the inputs for a delivery that was not made. The component keeps no
 * state of its own: reason, observation and photo live in the `OccurrenceDraft` that the parent
 * hands in, and the parent can read the result from the draft's `complete`.
 */
import { Component, input } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { UploadTileComponent } from '@/components/upload-tile/upload-tile.component';
import { SelectBoxDirective } from '@/directives/select-box.directive';
import { TextAreaAutoSizeDirective } from '@/directives/text-area-auto-size.directive';
import type { DeliveryReason } from '@/interfaces/shipments/checklist-delivery';
import type { OccurrenceDraft } from '../delivery-draft';

/** Why a delivery could not be made, in words and in a photo. */
@Component({
  selector: 'occurrence-fields',
  imports: [
    IonSelect,
    IonSelectOption,
    PhotoTileComponent,
    SelectBoxDirective,
    TextAreaAutoSizeDirective,
    TranslatePipe,
    UploadTileComponent,
  ],
  templateUrl: './occurrence-fields.html',
  styles: '.photo { --photo-ratio: 16 / 9; aspect-ratio: var(--photo-ratio); max-width: 480px }',
  host: { class: 'pm-stack' },
})
export class OccurrenceFields {
  readonly draft = input.required<OccurrenceDraft>();
  /**
   * The draft keeps the chosen reason as a bare number and takes 0, like null, for no choice.
   */
  readonly reasons = input.required<readonly DeliveryReason[]>();
}
