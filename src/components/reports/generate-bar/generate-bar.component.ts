import { Component, input, output } from '@angular/core';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { PhotoReportForm } from '@/util/reports/photo-report-form';

/** The foot of a photo report's form, whose button sends it. What is placed in it stands before the button. */
@Component({
  selector: 'footer[generate-bar]',
  imports: [IonSpinner, PMIcon, TranslatePipe],
  template: `
    <ng-content />
    <button type="button" class="pm-button" [disabled]="!form().isValid()" (click)="generate.emit()">
      @if (form().generatingReport()) {
        <ion-spinner name="circles" aria-hidden="true" />
        {{ 'photos_report.loading' | translate }}
      } @else {
        <pm-icon src="Iconly/Light/Chart" />
        {{ 'photos_report.generate_report' | translate }}
      }
    </button>
  `,
  host: { class: 'pm-bottom-bar' },
})
export class GenerateBarComponent {
  readonly form = input.required<PhotoReportForm>();
  readonly generate = output();
}
