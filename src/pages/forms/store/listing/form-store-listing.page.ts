import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';

/** The forms that a store is to answer. */
@Component({
  selector: 'page-form-store-listing',
  imports: [IonContent, TranslatePipe],
  template: `<ion-content class="pm-page"
    ><h1>{{ 'common.page_not_built' | translate }}</h1></ion-content
  >`,
})
export class FormStoreListingPage {}
