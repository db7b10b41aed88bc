import { Component, type ElementRef, inject, input, viewChild } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import {
  alertCircleOutline,
  checkmarkCircleOutline,
  informationCircleOutline,
  warningOutline,
} from 'ionicons/icons';
import { DialogRef } from '@/util/navigation/dialog-ref';
import type { ConfirmationButton, ConfirmationInput } from '../notice-options';
import type { NoticeIcon } from '../notice.service';

/** The pressed button and the texts of the fields by their names. */
export interface NoticeAnswer {
  readonly button: ConfirmationButton;
  readonly data: Readonly<Record<string, string>>;
}

const ICONS: Readonly<Record<NoticeIcon, string>> = {
  info: 'information-circle-outline',
  success: 'checkmark-circle-outline',
  warning: 'warning-outline',
  error: 'alert-circle-outline',
};

/** The dialog in which the desktop shows every notice and question, and a phone some of them. */
@Component({
  selector: 'pm-notice-dialog',
  imports: [IonIcon],
  templateUrl: './notice-dialog.html',
  styleUrl: './notice-dialog.scss',
})
export class NoticeDialog {
  readonly title = input.required<string>();
  /** Markup. */
  readonly message = input('');
  readonly icon = input<NoticeIcon | null>(null);
  readonly inputs = input<readonly ConfirmationInput[]>([]);
  readonly buttons = input<readonly ConfirmationButton[]>([]);
  /** Milliseconds after which the notice closes by itself. */
  readonly duration = input<number>();

  readonly dialog = inject<DialogRef<NoticeAnswer>>(DialogRef);

  protected readonly icons = ICONS;
  private readonly form = viewChild<ElementRef<HTMLFormElement>>('form');

  constructor() {
    addIcons({ alertCircleOutline, checkmarkCircleOutline, informationCircleOutline, warningOutline });
  }

  ionViewDidEnter(): void {
    this.form()?.nativeElement.querySelector('input')?.focus();
    const duration = this.duration();
    if (duration) setTimeout(() => void this.dialog.close(), duration);
  }

  protected answer(button: ConfirmationButton): void {
    const form = this.form()?.nativeElement;
    const data = form ? (Object.fromEntries(new FormData(form)) as Record<string, string>) : {};
    void this.dialog.close({ button, data });
  }
}
