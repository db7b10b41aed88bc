import { Component, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import type { ChecklistForm, FormStoreStatus } from '@/interfaces/forms/checklist-form';

/** The stores that have answered a form, or those that have not. */
@Component({
  selector: 'page-answer-status',
  imports: [IonContent, TranslatePipe],
  template: `<ion-content class="pm-page"
    ><h1>{{ 'common.page_not_built' | translate }}</h1></ion-content
  >`,
})
export class AnswerStatusPage {
  readonly form = input.required<ChecklistForm>();
  readonly stores = input.required<readonly FormStoreStatus[]>();
  /** The heading above them. */
  readonly status = input.required<string>();
}
