import { inject, type Signal, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { ChatInfo, ChatMessage, ChatUser } from '@/interfaces/chat/chat';
import { ChatsService } from '@/providers/chat/chats.service';
import { UsersService } from '@/providers/chat/users.service';
import { Action } from '@/util/failure/action';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NoticeService } from '@/util/notice/notice.service';
import { newSendDate } from './chat-utils';

/** What the user says, without who and when. */
export type MessageContent = Pick<ChatMessage, 'body' | 'type' | 'attach' | 'replyTo' | 'documentId'>;

/** Finds the conversation, and uploads what the message needs. */
type Preparation = (sender: ChatUser) => Promise<{ chat: ChatInfo; content: MessageContent }>;

/** How a page sends the user's messages, one at a time. */
export class MessageSending {
  private readonly chatsService = inject(ChatsService);
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);
  private readonly user = inject(UsersService).me();
  private readonly lifetime = new Lifetime();
  private readonly action: Action;
  /** Of the message that is on its way. */
  private text = '';

  /** After any failure, a refused session included, until the user closes the notice. */
  readonly showErrorMessage = signal(false);
  readonly running: Signal<boolean>;

  constructor({ coversScreen = false } = {}) {
    this.action = new Action({ coversScreen, onFailure: () => this.tellFailure() });
    this.running = this.action.running;
  }

  /**
   * `text` is what the user has written. `onSent` runs once the message is written, or waits for the line and goes out
   * by itself.
   */
  async send(text: string, prepare: Preparation, onSent: (chatPath: string) => unknown): Promise<void> {
    await this.action.run(async () => {
      this.text = text;
      const { user } = this;
      if (!user) throw new Error('A user without a company has no chat');
      const sendDate = newSendDate();
      const { chat, content } = await prepare(user);
      const message = { ...content, from: user.id, fromName: user.userName, sendDate };
      const path = await this.chatsService.sendMessage(chat.messagesPath, message, () => this.tellLoss(text));
      this.showErrorMessage.set(false);
      if (!path) this.notice.showToast(this.translate.instant('chat.sent_when_online'), 5000, 'middle');
      await onSent(chat.path);
    });
  }

  /** The page's own notice goes with the page. */
  private tellFailure(): void {
    if (this.lifetime.hasEnded) this.tellLoss(this.text);
    else this.showErrorMessage.set(true);
  }

  /** With the text, where it is nowhere else any more. */
  private tellLoss(text: string): void {
    const notSent: string = this.translate.instant('chat.not_sent');
    this.notice.showMessage(this.translate.instant('common.oops'), text ? `${notSent} "${text}"` : notSent);
  }
}
