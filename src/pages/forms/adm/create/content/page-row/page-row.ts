/*
 * Gives its template the outline of the surrounding wizard and the signal that locks the row while
 * the form is active and can be answered; it holds no state itself.
 */
import { Component, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { SectionStepsComponent } from '@/components/forms/section-steps/section-steps.component';
import { FormWizard } from '../../form-wizard';

/** Adds a page, turns to another and deletes the one shown. */
@Component({
  selector: 'wizard-page-row',
  imports: [IonIcon, SectionStepsComponent],
  templateUrl: './page-row.html',
  styleUrl: './page-row.scss',
})
export class PageRow {
  protected readonly outline = inject(FormWizard).outline;
  protected readonly isLocked = inject(FormWizard).form.isActive;
}
