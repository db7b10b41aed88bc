import { Component, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Checklist } from '@/interfaces/shipments/checklist';
import type { ChecklistStore } from '@/interfaces/shipments/checklist-store';
import type { CancelResult } from '@/interfaces/shipments/dialog-results';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** Asks why an item is not to be sent to a store. Its opener does the cancelling. */
@Component({
  selector: 'modal-checklists-supplier-item-cancel',
  imports: [DialogFrame, TranslatePipe],
  templateUrl: './checklist-supplie-item-cancel.modal.html',
})
export class ChecklistSupplieItemCancelModal {
  /** The one on the opener's screen; nothing of it is shown. */
  readonly checklist = input<Checklist | ChecklistStore>();
  readonly dialog = inject<DialogRef<CancelResult>>(DialogRef);

  protected readonly justification = signal('');

  protected closeModal(): void {
    void this.dialog.close({});
  }

  protected confirm(): void {
    const justification = this.justification();
    void this.dialog.close(justification.trim() ? { justification } : {});
  }
}
