import { Component, inject } from '@angular/core';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** The place of the terms of a delivery. They have no wording yet, so nothing leads here. */
@Component({
  selector: 'modal-delivery-terms',
  imports: [DialogFrame],
  template: `
    <pm-dialog exit="back" heading="Termos de Entrega" (onClose)="goBack()">
      <p class="pm-label">{{ title }}</p>
    </pm-dialog>
  `,
})
export class DeliveryTermsModal {
  readonly dialog = inject(DialogRef);

  protected readonly title = 'ÚLTIMA ATUALIZAÇÃO: 00/00/0000';

  protected goBack(): void {
    void this.dialog.close();
  }
}
