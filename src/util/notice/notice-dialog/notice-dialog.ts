import { Component, type ElementRef, inject, input, viewChild } from '@angular/core';
import { DialogRef } from '@/util/navigation/dialog-ref';
import type { ConfirmationButton, ConfirmationInput } from '../notice-options';
import type { NoticeIcon } from '../notice.service';

/** The pressed button and the texts of the fields by their names. */
export interface NoticeAnswer {
  readonly button: ConfirmationButton;
  readonly data: Readonly<Record<string, string>>;
}

/** What stands in the circle. */
const SIGNS: Readonly<Record<NoticeIcon, string>> = {
  info: 'M12 11v6M12 7v.01',
  success: 'm7.5 12.5 3 3 6-6.5',
  warning: 'M12 7v6M12 17v.01',
  error: 'm8.5 8.5 7 7m0-7-7 7',
};

/** The dialog in which the desktop shows every notice and question, and a phone some of them. */
@Component({
  selector: 'pm-notice-dialog',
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

  protected readonly signs = SIGNS;
  private readonly form = viewChild<ElementRef<HTMLFormElement>>('form');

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
