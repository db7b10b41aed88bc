/*
 * Shows the texts of a notification and tells the opener how the user left it. A confirmation
 * hands back the data that came with the notification, while closing reports nothing but the
 * close.
 */
import { Component, inject, input } from '@angular/core';
import { BigTooltipIcon } from '@/icons/icons/big-tooltip.icon';
import { CloseBtnIcon } from '@/icons/icons/close-btn.icon';
import type { NotificationTexts } from '@/interfaces/modal-notification';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { DialogCard } from '../dialog-card/dialog-card';

interface Information extends NotificationTexts {
  /**
   * Never read here, only returned on confirmation, so an opener can recognise its own request.
   */
  readonly data?: unknown;
}

/**
 * Openers tell the two outcomes apart by which key is present.
 */
type InformationResult = { readonly confirm: true; readonly data: unknown } | { readonly close: true };

/** Explains something, for example what the figures of a report mean. */
@Component({
  selector: 'modal-information',
  imports: [BigTooltipIcon, CloseBtnIcon, DialogCard],
  templateUrl: './information.modal.html',
})
export class InformationModal {
  readonly notification = input.required<Information>();
  readonly dialog = inject<DialogRef<InformationResult>>(DialogRef);

  protected confirmAndClose(): void {
    void this.dialog.close({ confirm: true, data: this.notification().data });
  }

  protected closeModal(): void {
    void this.dialog.close({ close: true });
  }
}
