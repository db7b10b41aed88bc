import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { TextEditorComponent } from '@/components/text-editor/text-editor.component';
import { ManualWizard } from '../manual-wizard';
import { AttachmentList } from './attachments/attachment-list';
import { CoverBox } from './cover/cover-box';
import { PeriodFields } from './period/period-fields';
import { RecurrenceField } from './recurrence/recurrence-field';
import { AdvancedSettings } from './settings/advanced-settings';

/** The first step: what the manual is, when it holds, and by which rules. */
@Component({
  selector: 'wizard-description-step',
  imports: [
    AdvancedSettings,
    AttachmentList,
    CoverBox,
    PeriodFields,
    RecurrenceField,
    TextEditorComponent,
    TranslatePipe,
  ],
  templateUrl: './description-step.html',
  styleUrl: './description-step.scss',
  host: { class: 'pm-stack' },
})
export class DescriptionStep {
  protected readonly general = inject(ManualWizard).general;
}
