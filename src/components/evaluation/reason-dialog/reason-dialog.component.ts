import { Component, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CheckSquareIcon } from '@/icons/icons/check-square.icon';
import { CloseSquareIcon } from '@/icons/icons/close-square.icon';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { PlatformService } from '@/util/platform/platform.service';

/** The frame and the buttons of a dialog that adds or changes a reason of either kind. What it holds are the fields. */
@Component({
  selector: 'pm-reason-dialog',
  imports: [CheckSquareIcon, CloseSquareIcon, DialogFrame, IonIcon, TranslatePipe],
  templateUrl: './reason-dialog.component.html',
  styles: `
    :host {
      display: contents;
    }

    pm-dialog {
      --dialog-width: 478px;
      --dialog-heading-case: uppercase;
    }
  `,
})
export class ReasonDialogComponent {
  readonly heading = input.required<string>();
  /** The reason is one for rejecting. */
  readonly rejects = input(false);
  /** The reason is in its catalogue already. A phone deletes it here, the desktop in the list. */
  readonly isStored = input.required<boolean>();
  readonly isValid = input.required<boolean>();
  readonly onSave = output();
  readonly onDelete = output();
  readonly onClose = output();

  protected readonly isWeb = inject(PlatformService).isWeb;

  protected save(submit: Event): void {
    submit.preventDefault();
    this.onSave.emit();
  }
}
