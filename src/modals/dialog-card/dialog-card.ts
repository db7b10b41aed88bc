import { Component, input, output } from '@angular/core';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';

/**
 * The card of the small dialogs: a heading, a text, the dialog's own content and buttons, perhaps a link. It hands
 * `icon` and `footer` on to its frame.
 */
@Component({
  selector: 'dialog-card',
  imports: [DialogFrame],
  templateUrl: './dialog-card.html',
  styleUrl: './dialog-card.scss',
})
export class DialogCard {
  readonly heading = input<string>();
  /** Markup. */
  readonly message = input<string>();
  readonly footerLink = input<string>();

  readonly onClose = output();
  readonly onLink = output();
}
