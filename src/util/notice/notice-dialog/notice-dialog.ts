import { Component, ElementRef, inject, input, viewChild } from '@angular/core';
import type { Tone } from '@/theme/tone';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { Lifetime } from '@/util/lifetime/lifetime';
import { DialogRef } from '@/util/navigation/dialog-ref';
import type { ConfirmationButton, ConfirmationInput, NoticeAnswer, NoticeIcon } from '../notice-options';

/** What stands in the circle. */
const SIGNS: Readonly<Record<NoticeIcon, { readonly tone: Tone; readonly path: string }>> = {
  info: { tone: 'primary', path: 'M12 11v6M12 7v.01' },
  success: { tone: 'success', path: 'm7 12.5 3.5 3.5 6.5-7.5' },
  warning: { tone: 'warning', path: 'M12 7v6M12 17v.01' },
  error: { tone: 'danger', path: 'm8 8 8 8m0-8-8 8' },
};

/** The dialog of every notice and question. */
@Component({
  selector: 'pm-notice-dialog',
  imports: [DialogFrame],
  templateUrl: './notice-dialog.html',
  styleUrl: './notice-dialog.scss',
})
export class NoticeDialog {
  readonly title = input.required<string>();
  readonly subTitle = input<string>();
  /** Markup. */
  readonly message = input('');
  /** A long message reads from the left, and a large one gets a wider dialog too. */
  readonly length = input<'short' | 'long' | 'large'>('short');
  readonly icon = input<NoticeIcon | null>(null);
  readonly inputs = input<readonly ConfirmationInput[]>([]);
  readonly buttons = input<readonly ConfirmationButton[]>([]);
  /** Asked at a press of a button; the dialog stays open when it says no. */
  readonly accepts = input<(answer: NoticeAnswer) => boolean>();
  /** Milliseconds after which the notice closes by itself. */
  readonly duration = input<number>();

  readonly dialog = inject<DialogRef<NoticeAnswer>>(DialogRef);

  protected readonly signs = SIGNS;
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly lifetime = new Lifetime();
  private isAnswered = false;
  private readonly form = viewChild<ElementRef<HTMLFormElement>>('form');

  ionViewDidEnter(): void {
    this.form()?.nativeElement.querySelector('input')?.focus();
    const duration = this.duration();
    if (duration) this.lifetime.after(duration, () => void this.dialog.close());
  }

  protected answer(button: ConfirmationButton): void {
    if (this.isAnswered) return;
    const form = this.form()?.nativeElement;
    const data = form ? (Object.fromEntries(new FormData(form)) as Record<string, string>) : {};
    this.isAnswered = this.accepts()?.({ button, data }) ?? true;
    if (this.isAnswered) void this.dialog.close({ button, data });
  }

  /** Enter in a field presses the main button. */
  protected submit(event: Event): void {
    event.preventDefault();
    const main = this.buttons().at(-1);
    if (main) this.answer(main);
  }

  protected cancel(): void {
    const cancel = this.buttons().find(({ role }) => role === 'cancel');
    if (cancel) this.answer(cancel);
    else if (this.host.closest('ion-modal')?.backdropDismiss) void this.dialog.close();
  }
}
