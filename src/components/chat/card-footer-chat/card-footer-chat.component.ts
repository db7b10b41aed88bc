/*
 * Shows an excerpt of what the composer is about to send or answer, with a button to drop it. The
 * info passes unchanged from the parent to the excerpt, and no state is kept here.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CloseFilledIcon } from '@/icons/icons/close-circle-filled.icon';
import type { ChatFooterCardInfo } from '@/interfaces/chat/chat-footer-card-info';
import { MessageExcerptComponent } from '../message-excerpt/message-excerpt.component';

/** Above the composer: the file that is about to be sent, or the message that is being answered. */
@Component({
  selector: 'pm-card-footer-chat',
  imports: [CloseFilledIcon, MessageExcerptComponent, TranslatePipe],
  template: `
    <pm-message-excerpt class="grows" [info]="info()" />
    <button
      type="button"
      class="pm-icon-button"
      [attr.aria-label]="'common.remove' | translate"
      (click)="close.emit()"
    >
      <icon-close-circle-filled />
    </button>
  `,
  styleUrl: './card-footer-chat.component.scss',
  host: { class: 'pm-row' },
})
export class CardFooterChatComponent {
  readonly info = input.required<ChatFooterCardInfo>();
  /**
   * A press only tells the parent. The card stays until the parent takes it away.
   */
  readonly close = output();
}
