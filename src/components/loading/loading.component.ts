/*
 * Shows a hidden-from-readers spinner beside a text inside a `status` region, which screen readers
 * announce.
 */
import { Component, input } from '@angular/core';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { TranslatePipe } from '@ngx-translate/core';

/** Stands in place of what is on its way. */
@Component({
  selector: 'pm-loading',
  imports: [IonSpinner, TranslatePipe],
  template: `
    <ion-spinner name="circles" aria-hidden="true" />
    {{ text() ?? ('photos_report.loading' | translate) }}
  `,
  styleUrl: './loading.component.scss',
  host: { role: 'status' },
})
export class LoadingComponent {
  /**
   * Falls back to the translated default only while undefined; an empty string shows no words.
   */
  readonly text = input<string>();
}
