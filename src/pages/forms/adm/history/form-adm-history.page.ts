import { Component, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';

/** The sheets of one store in the rounds of one form. */
@Component({
  selector: 'page-form-adm-history',
  imports: [IonContent, TranslatePipe],
  template: `<ion-content class="pm-page"
    ><h1>{{ 'common.page_not_built' | translate }}</h1></ion-content
  >`,
})
export class FormAdmHistoryPage {
  readonly form = input.required<ChecklistForm>();
  readonly storeId = input.required<number>();
}
