import { Component, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';

/** The wizard in which head office writes a form. */
@Component({
  selector: 'page-form-create',
  imports: [IonContent, TranslatePipe],
  template: `<ion-content class="pm-page"
    ><h1>{{ 'common.page_not_built' | translate }}</h1></ion-content
  >`,
})
export class FormCreatePage {
  /** The form to edit; a new one without it. */
  readonly form = input<ChecklistForm>();
}
