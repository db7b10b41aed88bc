import { Component, inject, input } from '@angular/core';
import { BigTooltipIcon } from '@/icons/icons/big-tooltip.icon';
import { CloseBtnIcon } from '@/icons/icons/close-btn.icon';
import type { NotificationTexts } from '@/interfaces/modal-notification';
import { onBackButton } from '@/util/navigation/back-button';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NotificationCard } from '../notification-card/notification-card';

interface Information extends NotificationTexts {
  readonly data?: unknown;
}

type InformationResult = { readonly confirm: true; readonly data: unknown } | { readonly close: true };

/** Explains something, for example what the figures of a report mean. */
@Component({
  selector: 'modal-information',
  imports: [BigTooltipIcon, CloseBtnIcon, NotificationCard],
  templateUrl: './information.modal.html',
  host: { class: 'card-dialog notification-dialog' },
})
export class InformationModal {
  readonly notification = input.required<Information>();
  readonly dialog = inject<DialogRef<InformationResult>>(DialogRef);

  constructor() {
    onBackButton(() => this.closeModal());
  }

  protected confirmAndClose(): void {
    void this.dialog.close({ confirm: true, data: this.notification().data });
  }

  protected closeModal(): void {
    void this.dialog.close({ close: true });
  }
}
