/*
 * Supplies a template with a notification, the session and the dialog reference; the class has no
 * logic of its own.
 */
import { Component, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { UserNotification } from '@/interfaces/notifications/user-notification';
import { SessionService } from '@/providers/session/session.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** Tells a store that a manual is finished, and offers its result to whoever may see it. */
@Component({
  selector: 'modal-finalized-manual',
  imports: [DialogFrame, IonIcon, TranslatePipe],
  templateUrl: './finalized-manual.modal.html',
  styleUrl: './finalized-manual.modal.scss',
})
export class FinalizedManualModal {
  /**
   * Optional, so whatever reads it has to cope with undefined.
   */
  readonly notification = input<UserNotification>();

  /**
   * An opener should act on confirm alone, since a result may come without it.
   */
  readonly dialog = inject<DialogRef<{ readonly confirm?: true }>>(DialogRef);
  protected readonly session = inject(SessionService);
}
