/*
 * Joins the parts of an open conversation: Conversation reads and receives the messages, a draft
 * kept per chat path holds what is being written, and MessageSending sends it. The page itself
 * looks after scrolling, navigation and the held message. New messages and an opened footer card
 * both lead to a delayed scroll to the end, since their elements must be drawn first. Entering
 * reads the conversation, and leaving marks it as read.
 */
import { Component, computed, effect, ElementRef, inject, input, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import {
  CardActionMessageChatComponent,
  type MessageAction,
} from '@/components/chat/card-action-message-chat/card-action-message-chat.component';
import { CardFooterChatComponent } from '@/components/chat/card-footer-chat/card-footer-chat.component';
import { ChatAlertComponent } from '@/components/chat/chat-alert/chat-alert.component';
import { ProfileHeaderChatComponent } from '@/components/chat/profile-header-chat/profile-header-chat.component';
import { ComposerComponent } from '@/components/conversation/composer/composer.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { RolesEnum } from '@/Enums/roles.enum';
import { AttachChatIcon } from '@/icons/icons/attach-chat.icon';
import { CameraChatIcon } from '@/icons/icons/camera-chat.icon';
import type { ChatMessageView } from '@/interfaces/chat/chat';
import { SessionService } from '@/providers/session/session.service';
import { profileOf } from '@/util/chat/chat-utils';
import { EndScroll } from '@/util/chat/end-scroll';
import { MessageSending } from '@/util/chat/message-sending';
import { Lifetime } from '@/util/lifetime/lifetime';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { Conversation } from './conversation';
import { MessageBlockComponent } from './message-block/message-block.component';
import type { SharedAnnouncement } from './message-chat/message-chat.component';
import { MessageDraftsService } from './message-draft';
import { OlderMessagesComponent } from './older-messages/older-messages.component';

// In milliseconds.
const UNTIL_MESSAGES_ARE_DRAWN = 200;
const UNTIL_CARD_IS_DRAWN = 50;
const JUMP_DURATION = 200;
/** Pixels that stay above a message to which the page has jumped. */
const JUMP_MARGIN = 30;

/** One conversation, private or group. Its content is scrolled from the end: the offset is 0 there, and negative above. */
@Component({
  selector: 'page-chatting',
  imports: [
    AttachChatIcon,
    CameraChatIcon,
    CardActionMessageChatComponent,
    CardFooterChatComponent,
    ChatAlertComponent,
    ComposerComponent,
    IonContent,
    ListStateComponent,
    MessageBlockComponent,
    OlderMessagesComponent,
    ProfileHeaderChatComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './chatting.page.html',
  styleUrl: './chatting.page.scss',
  host: { class: 'pm-narrow-page' },
})
export class ChattingPage {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly drafts = inject(MessageDraftsService);
  private readonly navigation = inject(NavigationService);
  private readonly session = inject(SessionService);
  private readonly lifetime = new Lifetime();
  /**
   * Required, so reading it before the view exists throws. It is read only in methods that run
   * after that.
   */
  private readonly content = viewChild.required(IonContent);

  readonly chatPath = input.required<string>();

  protected readonly endScroll = new EndScroll((duration) => this.contentScrollToBottom(duration));
  /**
   * The input itself is passed and not its value, because a required input cannot be read yet
   * while the fields are set up. The callback waits before scrolling, or it would stop at the end
   * as it was without the new bubbles.
   */
  protected readonly conversation = new Conversation(this.chatPath, () =>
    this.endScroll.after(UNTIL_MESSAGES_ARE_DRAWN),
  );
  /**
   * Follows the path, so another conversation gets its own draft.
   */
  protected readonly draft = computed(() => this.drafts.of(this.chatPath()));
  protected readonly sending = new MessageSending({ coversScreen: true });
  /** The held message, whose action card is open. */
  protected readonly selectMessage = signal<ChatMessageView | null>(null);
  protected readonly showErrorAnnouncementPermission = signal(false);

  protected readonly profile = computed(() => {
    // Undefined until the conversation has been read, and the profile is then undefined as well.
    const chatData = this.conversation.chatData();
    return chatData && profileOf(chatData);
  });
  /**
   * An arrow function in a field, so that it can be handed on as a value and still find this page.
   * It resolves to false when the page of messages could not be read.
   */
  protected readonly loadOlder = () => this.conversation.getChatsPaginated();

  constructor() {
    usePhoneFrame({ statusBar: 'blue' });
    onBackButton(() => this.goBack());
    effect(() => {
      // Reading the card inside the effect makes it run again when the card changes. A card takes
      // room at the bottom, so the end of the messages has to be brought back into view.
      if (this.draft().footerCardInfo()) this.endScroll.after(UNTIL_CARD_IS_DRAWN);
    });
  }

  ionViewWillEnter(): void {
    // Runs on each entry. The data of the chat are read anew, while Conversation reads the newest
    // messages only until that has succeeded once.
    void this.conversation.getChat();
  }

  ionViewWillLeave(): void {
    // Done on leaving, so that messages received while the page was open count as read too.
    this.conversation.markAsRead();
  }

  protected goBack(): void {
    void this.navigation.setRoot('ChatListPage');
  }

  protected goToProfile(): void {
    const profile = this.profile();
    // Before the conversation is known there is no telling whether it is a group, so nothing
    // opens.
    if (profile)
      void this.navigation.push('ProfileChatPage', { chatPath: this.chatPath(), group: profile.isGroup });
  }

  protected openPhoto(message: ChatMessageView): void {
    if (message.attach) void this.navigation.push('FullscreenImageChatPage', { message });
  }

  protected redirectToAnnouncement(announcement: SharedAnnouncement): void {
    // Set in both cases, so that an announcement that may be opened also takes away the alert of
    // an earlier one.
    this.showErrorAnnouncementPermission.set(!announcement.hasPermission);
    if (!announcement.hasPermission) return;
    const isAdm = this.session.user()?.roleParent === RolesEnum.ADM;
    void this.navigation.push('AnnouncementListingStoreDetailPage', {
      announcement,
      page: 'chatting',
      isAdm,
    });
  }

  protected async goToReply({ key }: ChatMessageView): Promise<void> {
    // The message may be older than what has been read. With 20 messages loaded and the wanted one
    // 50th from the end, two more pages of 20 are read. If a page fails or the message is not
    // there, the page does not jump.
    if (!(await this.conversation.readBackTo(key))) return;
    // Gives the blocks just read time to be drawn, as the bubble is looked up in the DOM below.
    if (!(await this.lifetime.wait(UNTIL_MESSAGES_ARE_DRAWN))) return;
    const area = await this.content().getScrollElement();
    // The same conversation may be open beneath this page too.
    const bubble = this.host.getElementsByClassName(`chat-${key}`).item(0);
    if (!bubble) return;
    // Both tops are measured from the window, so their difference is how far the bubble lies below
    // the top of the scroll area, and negative when it lies above.
    const distance = bubble.getBoundingClientRect().top - area.getBoundingClientRect().top;
    // With an offset of -900 and a bubble 400 pixels above the area, the target is -900 - 400 - 30
    // = -1330, which leaves the bubble 30 pixels below the top edge.
    await this.content().scrollToPoint(0, area.scrollTop + distance - JUMP_MARGIN, JUMP_DURATION);
  }

  protected actionCardMessage(action: MessageAction): void {
    // Read before it is cleared: clearing closes the card, but the action still needs the message.
    const message = this.selectMessage();
    this.selectMessage.set(null);
    if (!message) return;
    if (action === 'reply') this.draft().answer(message);
    else void this.navigation.push('SelectContactPage', { message, originPath: this.chatPath() });
  }

  protected addMedia(): void {
    this.endScroll.after(0);
    void this.draft().takePhoto();
  }

  protected sendComment(): void {
    // Taken once, so that the text, the content and the clearing belong to one draft even if the
    // path changes while sending.
    const draft = this.draft();
    void draft.sending.run(() =>
      this.sending.send(
        draft.commentText(),
        async () => ({ chat: await this.conversation.requireChat(), content: await draft.toContent() }),
        () => draft.clear(),
      ),
    );
  }

  private async contentScrollToBottom(duration: number): Promise<void> {
    const { scrollTop } = await this.content().getScrollElement();
    // The end is at offset 0 and all else is negative, so at 0 there is nothing to scroll.
    if (scrollTop < 0) await this.content().scrollToPoint(0, 0, duration);
  }
}
