/*
 * Loads one conversation by its path and presents the partner or, for a group, its members. Each
 * entry of the page reloads a single record into `profile`, and the chat, the member list and the
 * admin's own group are all computed from it, so they change together. The handlers pass the
 * loaded chat on to the pages that edit the group, or open a private conversation with one member.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { CardProfileMemberChatComponent } from '@/components/chat/card-profile-member-chat/card-profile-member-chat.component';
import { ContactDetailComponent } from '@/components/chat/contact-detail/contact-detail.component';
import { FabComponent } from '@/components/fab/fab.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { EditMembersChatIcon } from '@/icons/icons/edit-members-chat.icon';
import type { ChatInfo } from '@/interfaces/chat/chat';
import type { ChatContact } from '@/interfaces/chat/chat-contact';
import { ChatsService } from '@/providers/chat/chats.service';
import { UsersService } from '@/providers/chat/users.service';
import { ChatOpening } from '@/util/chat/chat-opening';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { PlatformService } from '@/util/platform/platform.service';

interface GroupProfile {
  readonly chat: ChatInfo;
  readonly members: readonly ChatContact[];
}

/** Who is on the other side of a conversation: the partner, or a group with its members. */
@Component({
  selector: 'page-profile-chat',
  imports: [
    AvatarComponent,
    CardProfileMemberChatComponent,
    ContactDetailComponent,
    EditMembersChatIcon,
    FabComponent,
    IonContent,
    ListStateComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './profile-chat.page.html',
  styleUrl: './profile-chat.page.scss',
  host: { class: 'pm-narrow-page' },
})
export class ProfileChatPage {
  private readonly chatsService = inject(ChatsService);
  private readonly navigation = inject(NavigationService);
  private readonly opening = new ChatOpening();

  readonly chatPath = input.required<string>();
  readonly group = input(false);

  protected readonly page = inject(PageRef);
  protected readonly isWeb = inject(PlatformService).isWeb;
  /**
   * Read once, when the page is created. Without a signed-in user it is undefined, and entering
   * the page then loads nothing.
   */
  protected readonly myId = inject(UsersService).me()?.id;
  /**
   * The loader is a closure because `chatPath` is a required input, which Angular refuses to hand
   * out while the fields are still being initialised.
   */
  protected readonly profile = new LatestLoad(() => this.getChat());
  protected readonly chatData = computed(() => this.profile.value()?.chat);
  protected readonly members = computed(() => this.profile.value()?.members ?? []);
  /** The group, where the user is its admin. */
  protected readonly ownGroup = computed(() => {
    const chat = this.chatData();
    return this.group() && chat?.adminId === this.myId ? chat : undefined;
  });

  constructor() {
    usePhoneFrame({ statusBar: 'blue' });
  }

  ionViewWillEnter(): void {
    // Ionic calls this on each entry, also on the return from a page pushed on top, so changes
    // made while editing the group are picked up here.
    if (this.myId) void this.profile.reload();
  }

  protected editGroupForm({ path }: ChatInfo): void {
    void this.navigation.push('FormGroupChatPage', { chatPath: path });
  }

  protected editMemberChat(chat: ChatInfo): void {
    // The user is left out because SelectMemberPage puts the id back in front when it saves: for
    // user a, members a, b, c go over as b, c and are saved as a, b, c.
    void this.navigation.push('SelectMemberPage', {
      chat,
      members: chat.members.filter((id) => id !== this.myId),
    });
  }

  protected goToChat(memberId: string): void {
    void this.opening.openPrivate(memberId);
  }

  /** The members are those whom the server knows, the admin first. */
  private async getChat(): Promise<GroupProfile | null> {
    const chat = await this.chatsService.getChatInfo(this.chatPath(), this.myId ?? '');
    if (!chat) return null;
    // A private conversation asks for an empty list of ids, since only a group shows members.
    const { data } = await this.chatsService.findUsersByIds(this.group() ? chat.members : []);
    // The admin ranks 0 and everybody else 1. The sort is stable and works on a copy, so b, admin,
    // c becomes admin, b, c, with the others in the order of the answer.
    const rank = ({ id }: ChatContact) => (id === chat.adminId ? 0 : 1);
    return { chat, members: data.toSorted((one, other) => rank(one) - rank(other)) };
  }
}
