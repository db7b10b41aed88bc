import { Component, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';

/** How far the stores of one form have answered it. */
@Component({
  selector: 'page-form-adm-details',
  imports: [IonContent, TranslatePipe],
  template: `<ion-content class="pm-page"
    ><h1>{{ 'common.page_not_built' | translate }}</h1></ion-content
  >`,
})
export class FormAdmDetailsPage {
  readonly form = input.required<ChecklistForm>();
}
