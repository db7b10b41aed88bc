/*
 * Turns the ways out of an alert into results on one injected DialogRef, and hands events from the
 * dynamic template to the handler in the config.
 */
import { Component, inject, input } from '@angular/core';
import { DynamicTemplate } from '@/components/dynamic-template/dynamic-template';
import type { TemplateEvent } from '@/components/dynamic-template/render-template';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { AlertModalConfig, AlertModalResult } from '@/interfaces/alert-modal-config';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { DialogCard } from '../dialog-card/dialog-card';

/** What the alert and the confirm-or-cancel dialog share. A button placed inside it stands before the action's. */
@Component({
  selector: 'alert-card',
  imports: [DialogCard, DynamicTemplate, PMIcon],
  templateUrl: './alert-card.html',
  styleUrl: './alert-card.scss',
})
export class AlertCard {
  readonly config = input.required<AlertModalConfig>();
  /** The folder of the dialog's template files. */
  readonly templates = input.required<string>();

  private readonly dialog = inject<DialogRef<AlertModalResult>>(DialogRef);

  /**
   * Closes without a value, which is what sets a dismissal apart from the confirm and navigate
   * results.
   */
  protected closeModal(): void {
    void this.dialog.close();
  }

  protected confirmAndClose(): void {
    void this.dialog.close({ confirm: true });
  }

  protected onClickLink(): void {
    void this.dialog.close({ navigate: true });
  }

  /**
   * Passes on only type and data and does not close the dialog itself; when the config has no
   * handler, the event is dropped.
   */
  protected handlerTemplate({ type, data }: TemplateEvent): void {
    this.config().handler?.({ type, data });
  }
}
