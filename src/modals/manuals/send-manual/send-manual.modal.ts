/*
 * Ends in one of two answers, `sendManual` true or false, given by closing the dialog with it; no
 * manual is sent from here. Only the positive answer is tracked.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { RolesEnum } from '@/Enums/roles.enum';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { onBackButton } from '@/util/navigation/back-button';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';

/** Congratulates a store or an evaluator on the end of their work, and asks whether to send it. The opener sends. */
@Component({
  selector: 'modal-send-manual',
  imports: [DialogFrame, IonIcon, TranslatePipe],
  templateUrl: './send-manual.modal.html',
  styleUrl: './send-manual.modal.scss',
})
export class SendManualModal {
  readonly roleParent = input<RolesEnum | null>();

  readonly dialog = inject<DialogRef<{ readonly sendManual: boolean }>>(DialogRef);
  private readonly tracking = inject(UsageTrackingService);

  /**
   * False for null, for no role yet and for every role but `RolesEnum.LOJA`.
   */
  protected readonly isStore = computed(() => this.roleParent() === RolesEnum.LOJA);

  constructor() {
    // The handler does nothing on purpose: going back gives no answer, so the dialog is left to
    // `send` and `closeModal`.
    onBackButton(() => undefined);
  }

  protected send(): void {
    // Tracked before the close, and with this text whatever `roleParent` is.
    this.tracking.action('Loja enviou manual');
    void this.dialog.close({ sendManual: true });
  }

  protected closeModal(): void {
    void this.dialog.close({ sendManual: false });
  }
}
