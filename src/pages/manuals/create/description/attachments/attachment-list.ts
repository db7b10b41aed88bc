/*
 * Hands its template the attachments object of the injected ManualWizard, so the list keeps no
 * state of its own and shows the same files that the rest of the wizard works with.
 */
import { Component, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { ManualWizard } from '../../manual-wizard';

@Component({
  selector: 'wizard-attachment-list',
  imports: [IonIcon, TranslatePipe],
  templateUrl: './attachment-list.html',
  styles: `
    .pm-icon-button {
      color: var(--pm-danger-text);
    }

    li > span {
      font-size: var(--pm-text-sm);
    }
  `,
  host: { class: 'pm-stack tight' },
})
export class AttachmentList {
  protected readonly files = inject(ManualWizard).attachments;
}
