/*
 * Composes the first step out of child components and gives its own template the wizard's general
 * data and cover. The attachment, period and recurrence children declare no inputs: each injects
 * the same ManualWizard and reads its part there. A change in one of them thus reaches the others
 * through the wizard's signals and not through this component, which holds no state itself.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CoverBoxComponent } from '@/components/photos/cover-box/cover-box.component';
import { TextEditorComponent } from '@/components/text-editor/text-editor.component';
import { PlatformService } from '@/util/platform/platform.service';
import { ManualWizard } from '../manual-wizard';
import { AttachmentList } from './attachments/attachment-list';
import { PeriodFields } from './period/period-fields';
import { RecurrenceField } from './recurrence/recurrence-field';
import { AdvancedSettings } from './settings/advanced-settings';

/** The first step: what the manual is, when it holds, and by which rules. */
@Component({
  selector: 'wizard-description-step',
  imports: [
    AdvancedSettings,
    AttachmentList,
    CoverBoxComponent,
    PeriodFields,
    RecurrenceField,
    TextEditorComponent,
    TranslatePipe,
  ],
  templateUrl: './description-step.html',
  host: { class: 'pm-stack' },
})
export class DescriptionStep {
  protected readonly general = inject(ManualWizard).general;
  protected readonly cover = inject(ManualWizard).cover;
  protected readonly isWeb = inject(PlatformService).isWeb;
}
