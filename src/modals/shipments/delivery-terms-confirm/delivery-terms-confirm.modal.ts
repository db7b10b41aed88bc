/*
 * Shows a delivery and closes with one of two results, so that the opener can tell a confirmation
 * from a plain exit by the field that is set.
 */
import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CheckIcon } from '@/icons/icons/check.icon';
import { DeliveryIcon } from '@/icons/icons/delivery.icon';
import type { ChecklistStore } from '@/interfaces/shipments/checklist-store';
import type { TermsResult } from '@/interfaces/shipments/dialog-results';
import { dayjs } from '@/util/dates/dates';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** On the carrier's phone, the person who takes a delivery confirms that it has come. */
@Component({
  selector: 'modal-delivery-terms-confirm',
  imports: [CheckIcon, DeliveryIcon, DialogFrame, TranslatePipe],
  templateUrl: './delivery-terms-confirm.modal.html',
})
export class DeliveryTermsConfirmModal {
  readonly data = input.required<ChecklistStore>();
  readonly dialog = inject<DialogRef<TermsResult>>(DialogRef);

  /**
   * Taken once, when the dialog is created, so it stands still however long the dialog is open.
   * The format has 24 hours and leading zeros, as in 09:05 or 17:30.
   */
  protected readonly timeNow = dayjs().format('HH:mm');

  protected confirmAndClose(): void {
    void this.dialog.close({ confirm: true });
  }

  protected closeModal(): void {
    void this.dialog.close({ close: true });
  }
}
