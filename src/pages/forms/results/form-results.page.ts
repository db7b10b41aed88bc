import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';

/** The hosted dashboard of the forms' results. */
@Component({
  selector: 'page-form-results',
  imports: [IonContent, TranslatePipe],
  template: `<ion-content class="pm-page"
    ><h1>{{ 'common.page_not_built' | translate }}</h1></ion-content
  >`,
})
export class FormResultsPage {}
