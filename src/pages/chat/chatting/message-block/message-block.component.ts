import { afterNextRender, Component, inject, input, output, signal } from '@angular/core';
import type { ChatMessageView } from '@/interfaces/chat/chat';
import { UsersService } from '@/providers/chat/users.service';
import { nextPaint } from '@/util/wait/wait';
import { MessageChatComponent, type SharedAnnouncement } from '../message-chat/message-chat.component';

/**
 * A run of bubbles. Angular passes over a block that has not changed, and the browser over one that is out of sight,
 * so that a new message costs no more in a long conversation than in a short one.
 */
@Component({
  selector: 'pm-message-block',
  imports: [MessageChatComponent],
  template: `
    @for (message of messages(); track message.key) {
      <pm-message-chat
        [class.held]="message === held()"
        [message]="message"
        [user]="message.fromUser"
        [send]="message.from === myId"
        (openMediaClick)="openMediaClick.emit($event)"
        (onHold)="onHold.emit($event)"
        (onReplyClick)="onReplyClick.emit($event)"
        (redirectAnnouncement)="redirectAnnouncement.emit($event)"
      />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;

      /* Room for a bubble's ring, which the block would cut. */
      margin-inline: calc(-1 * var(--pm-space-1));
      padding-inline: var(--pm-space-1);
      contain-intrinsic-height: auto 1200px;
    }

    /* Only once the browser remembers its true height: a jump across it must not miss. */
    :host(.measured) {
      content-visibility: auto;
    }
  `,
  host: { '[class.measured]': 'isMeasured()' },
})
export class MessageBlockComponent {
  readonly messages = input.required<readonly ChatMessageView[]>();
  /** The message whose action card is open. */
  readonly held = input<ChatMessageView | null>();

  readonly openMediaClick = output<ChatMessageView>();
  readonly onHold = output<ChatMessageView>();
  readonly onReplyClick = output<ChatMessageView>();
  readonly redirectAnnouncement = output<SharedAnnouncement>();

  protected readonly myId = inject(UsersService).me()?.id;
  protected readonly isMeasured = signal(false);

  constructor() {
    afterNextRender(() => void nextPaint().then(() => this.isMeasured.set(true)));
  }
}
