/*
 * Supplies the template of form controls with the list of tones and one editable text.
 */
import { Component, signal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { DateFieldComponent } from '@/components/date-field/date-field.component';
import { UploadTileComponent } from '@/components/upload-tile/upload-tile.component';
import { TONES } from '@/theme/tone';

/** Buttons, chips and all that a form is made of. */
@Component({
  selector: 'workbench-controls',
  imports: [DateFieldComponent, IonIcon, UploadTileComponent],
  templateUrl: './controls.sample.html',
  host: { class: 'pm-grid' },
})
export class ControlsSample {
  /**
   * Templates see members of the class only, so the imported constant is passed on as a field.
   */
  protected readonly tones = TONES;
  protected readonly name = signal('Vitrine de verão');
}
