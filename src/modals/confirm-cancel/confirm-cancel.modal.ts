/*
 * Holds the required config for the template and the dialog reference through which an
 * `AlertModalResult` is given back. It has no logic of its own: the question and its answers are
 * laid out in the template.
 */
import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { AlertModalConfig, AlertModalResult } from '@/interfaces/alert-modal-config';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { AlertCard } from '../alert-card/alert-card';

/** Asks before something is done. Opened through `AlertService`. */
@Component({
  selector: 'modal-confirm-cancel',
  imports: [AlertCard, PMIcon, TranslatePipe],
  templateUrl: './confirm-cancel.modal.html',
})
export class ConfirmCancelModal {
  readonly config = input.required<AlertModalConfig>();
  readonly dialog = inject<DialogRef<AlertModalResult>>(DialogRef);
}
