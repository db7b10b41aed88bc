/*
 * Shows the fields of the wizard's basic data and keeps no state of its own, so edits land
 * directly in the object that the wizard saves.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CoverBoxComponent } from '@/components/photos/cover-box/cover-box.component';
import { TextEditorComponent } from '@/components/text-editor/text-editor.component';
import { FormWizard } from '../form-wizard';
import { ScheduleFields } from './schedule-fields';

/** The first step: what the form is, and when it is answered. */
@Component({
  selector: 'wizard-basic-data-step',
  imports: [CoverBoxComponent, ScheduleFields, TextEditorComponent, TranslatePipe],
  templateUrl: './basic-data-step.html',
  host: { class: 'pm-stack' },
})
export class BasicDataStep {
  /**
   * Taken once, at creation; the wizard must not replace this object later.
   */
  protected readonly data = inject(FormWizard).basicData;
}
