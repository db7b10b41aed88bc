/*
 * Binds the template of the wizard's first step to its child components and keeps no state of its
 * own: what the template shows or changes goes through the two injected objects.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PeriodFieldsComponent } from '@/components/period-fields/period-fields.component';
import { CoverBoxComponent } from '@/components/photos/cover-box/cover-box.component';
import { TextEditorComponent } from '@/components/text-editor/text-editor.component';
import { SessionService } from '@/providers/session/session.service';
import { AnnouncementWizard } from '../announcement-wizard';
import { AttachmentCard } from './attachments/attachment-card';

/** The first step: what the announcement says, when it holds, and what comes with it. */
@Component({
  selector: 'announcement-contents-step',
  imports: [AttachmentCard, CoverBoxComponent, PeriodFieldsComponent, TextEditorComponent, TranslatePipe],
  templateUrl: './contents-step.html',
  styles: '.attachments { --half: 260px; gap: var(--pm-space-3) var(--pm-space-4) }',
  host: { class: 'pm-stack' },
})
export class ContentsStep {
  protected readonly session = inject(SessionService);
  /**
   * Injected rather than created here, so the step works on the instance its injector supplies. It
   * is protected because the template needs access, which private would deny.
   */
  protected readonly wizard = inject(AnnouncementWizard);
}
