import { Component, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';

/** One store's answer sheet of one form. */
@Component({
  selector: 'page-form-store-details',
  imports: [IonContent, TranslatePipe],
  template: `<ion-content class="pm-page"
    ><h1>{{ 'common.page_not_built' | translate }}</h1></ion-content
  >`,
})
export class FormStoreDetailsPage {
  readonly form = input.required<Pick<ChecklistForm, 'id' | 'name'>>();
  readonly storeId = input<number>();
  readonly history = input<number>();
}
