import { Component, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import type { FormStatus } from '@/Enums/forms.enum';

/** Head office's forms by status. */
@Component({
  selector: 'page-form-adm-listing',
  imports: [IonContent, TranslatePipe],
  template: `<ion-content class="pm-page"
    ><h1>{{ 'common.page_not_built' | translate }}</h1></ion-content
  >`,
})
export class FormAdmListingPage {
  /** Given by an opener to which the page goes back; without it, back leads home. */
  readonly page = input<string>();
  /** Not read: the page opens on the active forms. */
  readonly status = input<FormStatus>();
}
