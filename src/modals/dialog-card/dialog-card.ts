import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CloseFilledIcon } from '@/icons/icons/close-circle-filled.icon';

/**
 * The card of the application's small dialogs: what it is about, a title, a text, the dialog's own content and
 * buttons, perhaps a link. An element marked `icon` goes above the title.
 */
@Component({
  selector: 'dialog-card',
  imports: [CloseFilledIcon, TranslatePipe],
  templateUrl: './dialog-card.html',
  styleUrl: './dialog-card.scss',
})
export class DialogCard {
  readonly title = input<string>();
  /** Markup. */
  readonly message = input<string>();
  readonly footerLink = input<string>();

  readonly onClose = output();
  readonly onLink = output();
}
