/*
 * Sends one message into a private chat and then opens that chat. sendItem takes the text and the
 * announcement as they are at the press and passes MessageSending two steps: one finds the
 * conversation for the sender it is given, the other runs with the chat's path once the message is
 * out. canSend joins the state of the sending with what there is to send.
 */
import { Component, computed, inject, input, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { AnnouncementCardComponent } from '@/components/announcements/announcement-card/announcement-card.component';
import { ChatAlertComponent } from '@/components/chat/chat-alert/chat-alert.component';
import { ComposerComponent } from '@/components/conversation/composer/composer.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import type { AnnouncementCardData } from '@/interfaces/announcements/announcement-card-data';
import { ChatsService } from '@/providers/chat/chats.service';
import { EndScroll } from '@/util/chat/end-scroll';
import { type MessageContent, MessageSending } from '@/util/chat/message-sending';
import { Lifetime } from '@/util/lifetime/lifetime';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';

/** Sends an announcement, or only a text, into the private conversation with somebody. */
@Component({
  selector: 'page-module-item-send',
  imports: [AnnouncementCardComponent, ChatAlertComponent, ComposerComponent, IonContent, TitleBarComponent],
  templateUrl: './module-item-send.page.html',
  styles: `
    pm-chat-alert {
      inset: auto 0 var(--pm-space-2);
    }
  `,
  host: { class: 'pm-narrow-page' },
})
export class ModuleItemSendPage {
  private readonly chatsService = inject(ChatsService);
  private readonly navigation = inject(NavigationService);
  private readonly lifetime = new Lifetime();
  private readonly content = viewChild.required(IonContent);

  readonly userId = input.required<number | string>();
  readonly announcement = input<AnnouncementCardData | null>();

  protected readonly page = inject(PageRef);
  protected readonly commentText = signal('');
  protected readonly sending = new MessageSending();
  /**
   * The view query has no result while the fields are set up. The function puts off reading it
   * until something scrolls.
   */
  protected readonly endScroll = new EndScroll((duration) => this.content().scrollToBottom(duration));
  /**
   * An announcement may go with an empty comment. Without one, the text needs more than blanks, so
   * '  ' is not enough.
   */
  protected readonly canSend = computed(
    () => !this.sending.running() && !!(this.announcement() || this.commentText().trim()),
  );

  constructor() {
    usePhoneFrame({ statusBar: 'blue' });
  }

  protected async sendItem(): Promise<void> {
    // Text and id are read before the first await, so what is typed later does not slip into this
    // message. An id of 5 gives type 'announcement' with documentId 5; without an announcement the
    // id is undefined and the type 'text'.
    const documentId = this.announcement()?.id;
    const body = this.commentText();
    const content: MessageContent = {
      body,
      type: documentId ? 'announcement' : 'text',
      documentId,
    };
    await this.sending.send(
      body,
      async ({ id, companyPath }) => ({
        chat: await this.chatsService.goToChatPrivate(companyPath, id, String(this.userId())),
        content,
      }),
      async (chatPath) => {
        // Cleared here and not at the press, so that a refused message keeps its text for another
        // attempt.
        this.commentText.set('');
        // The sending can end after the user has left. The message is out then, but the
        // conversation must not open over another page.
        if (!this.lifetime.hasEnded) await this.navigation.push('ChattingPage', { chatPath });
      },
    );
  }
}
