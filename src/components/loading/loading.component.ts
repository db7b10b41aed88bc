import { Component } from '@angular/core';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { TranslatePipe } from '@ngx-translate/core';

/** Stands in an open group until its members arrive. */
@Component({
  selector: 'pm-loading',
  imports: [IonSpinner, TranslatePipe],
  template: `
    <ion-spinner name="circles" aria-hidden="true" />
    {{ 'photos_report.loading' | translate }}
  `,
  styleUrl: './loading.component.scss',
  host: { role: 'status' },
})
export class LoadingComponent {}
