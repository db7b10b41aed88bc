/*
 * Forwards one message to the conversations and contacts that the user ticks. On entry, two short
 * lists of conversations and the contact list load side by side, each filling in when its own
 * answer arrives. The tick is a signal on each row, and the computed choice gathers the ticked
 * ones from all lists. Sending keeps the page open where nobody was reached, closes it after
 * several targets, and after a single one moves on to that conversation.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ChosenContactsComponent } from '@/components/chat/chosen-contacts/chosen-contacts.component';
import { ContactGroupsComponent } from '@/components/chat/contact-groups/contact-groups.component';
import { ContactSearchComponent } from '@/components/chat/contact-search/contact-search.component';
import { ContactTitleBarComponent } from '@/components/chat/contact-title-bar/contact-title-bar.component';
import { ProfileSelectChatComponent } from '@/components/chat/profile-select-chat/profile-select-chat.component';
import type { ChatMessageView, ChatSummary, ChatUser } from '@/interfaces/chat/chat';
import type { ChatProfileView, Selectable } from '@/interfaces/chat/chat-profile';
import { ChatsService } from '@/providers/chat/chats.service';
import { UsersService } from '@/providers/chat/users.service';
import { profileOf } from '@/util/chat/chat-utils';
import { ContactList } from '@/util/chat/contact-list';
import { Action } from '@/util/failure/action';
import { Lifetime } from '@/util/lifetime/lifetime';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';

/**
 * A conversation as it is shown, with its own tick and the `messagesPath` that goes along to the
 * forwarding.
 */
type ChatRow = ChatProfileView & Selectable & Pick<ChatSummary, 'messagesPath'>;

/** How many frequent conversations are offered, and how many recent ones. */
const OFFERED = 2;

/** Where a message is forwarded to. Each ticked row gets a copy, also where two lead to the same conversation. */
@Component({
  selector: 'page-select-contact',
  imports: [
    ChosenContactsComponent,
    ContactGroupsComponent,
    ContactSearchComponent,
    ContactTitleBarComponent,
    IonContent,
    ProfileSelectChatComponent,
  ],
  templateUrl: './select-contact.page.html',
  styles: `
    h2 {
      font-size: var(--pm-text-md);
    }
  `,
  host: { class: 'pm-narrow-page' },
})
export class SelectContactPage {
  private readonly chatsService = inject(ChatsService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly page = inject(PageRef);
  private readonly user = inject(UsersService).me();
  private readonly lifetime = new Lifetime();

  readonly message = input.required<ChatMessageView>();
  readonly originPath = input<string>();

  private readonly frequentList = signal<readonly ChatRow[]>([]);
  private readonly recentList = signal<readonly ChatRow[]>([]);
  /**
   * Holds the signals and not their values, so this array stays the same when the rows arrive
   * later.
   */
  protected readonly sections = [
    { heading: 'Contatos frequentes', rows: this.frequentList },
    { heading: 'Conversas recentes', rows: this.recentList },
  ];
  protected readonly contactList = new ContactList();
  protected readonly forwarding = new Action();

  /**
   * Depends on both lists and on the tick of each row in them, so it is worked out anew after a
   * tick as well as after a load.
   */
  private readonly chosenChats = computed(() => ticked([...this.frequentList(), ...this.recentList()]));
  protected readonly selectedList = computed(() => [...this.chosenChats(), ...this.contactList.ticked()]);

  constructor() {
    usePhoneFrame({ statusBar: 'blue' });
  }

  ionViewWillEnter(): void {
    if (!this.user) return;
    const { companyId, id } = this.user;
    // The requests do not wait for each other, and a failed one is only logged and leaves its list
    // as it was. A new entry replaces the rows with fresh, unticked ones, so an earlier choice
    // among the conversations is gone then.
    this.chatsService
      .getMyMostFrequentChats(companyId, id, OFFERED)
      .then((chats) => this.frequentList.set(rowsOf(chats)), console.debug);
    this.chatsService
      .getMyMostRecentChats(companyId, id, OFFERED)
      .then((chats) => this.recentList.set(rowsOf(chats)), console.debug);
    void this.contactList.getUserList();
  }

  protected next(): void {
    // Without a signed-in user the callback sends nothing.
    void this.forwarding.run(() => this.user && this.forward(this.user));
  }

  private async forward({ companyId, id }: ChatUser): Promise<void> {
    const targets = await this.chatsService.forwardMessage(
      this.chosenChats(),
      this.contactList.ticked(),
      this.message(),
      companyId,
      id,
      () => this.notice.showError(),
    );
    // The first entry that holds a path; the empty ones are targets without a copy. For undefined,
    // 'p2' this gives 'p2'.
    const messagesPath = targets.find(Boolean);
    // The choice stays for another try where it has reached nobody.
    if (!messagesPath) return;
    // Counts the failed targets too: of two, with one reached, the page still closes, as there is
    // no single conversation to go to.
    if (targets.length > 1) return this.page.close();
    // The copy is on its way by now, so the picker is left even where its conversation cannot be looked up.
    const found = await this.chatsService.getChatByMessagePath(companyId, messagesPath).catch(() => null);
    // The user may have left during the lookup. Without this check they would be pulled into the
    // conversation from wherever they are by then.
    if (found && !this.lifetime.hasEnded)
      await this.navigation.setRoot('ChattingPage', { chatPath: found[0].path });
    else await this.page.close();
  }
}

/**
 * A missing answer gives no rows. Each call makes new `selected` signals, so a conversation in
 * both lists has two independent ticks. The `id` stands after the spread and therefore wins over
 * one from the profile.
 */
function rowsOf(chats: readonly ChatSummary[] | null): ChatRow[] {
  return (chats ?? []).map((chat) => ({
    ...profileOf(chat),
    id: chat.friendId,
    messagesPath: chat.messagesPath,
    selected: signal(false),
  }));
}

/**
 * Called within a computed, it reads the signal of every row and so makes each tick a dependency.
 * The order of the rows is kept.
 */
function ticked<Row extends Selectable>(rows: readonly Row[]): Row[] {
  return rows.filter(({ selected }) => selected());
}
