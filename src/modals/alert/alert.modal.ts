/*
 * Passes its required config, together with the folder of alert templates, to an `alert-card`. It
 * adds no text or logic, and shares its dialog reference publicly so that others can close it.
 */
import { Component, inject, input } from '@angular/core';
import type { AlertModalConfig, AlertModalResult } from '@/interfaces/alert-modal-config';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { AlertCard } from '../alert-card/alert-card';

/** Tells something at length, with one button. Opened through `AlertService`. */
@Component({
  selector: 'modal-alert',
  imports: [AlertCard],
  template: `<alert-card [config]="config()" templates="assets/templates/alerts/" />`,
})
export class AlertModal {
  readonly config = input.required<AlertModalConfig>();
  readonly dialog = inject<DialogRef<AlertModalResult>>(DialogRef);
}
