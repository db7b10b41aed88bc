import { Component, computed, effect, inject, input, linkedSignal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ChosenContactsComponent } from '@/components/chat/chosen-contacts/chosen-contacts.component';
import { ContactGroupsComponent } from '@/components/chat/contact-groups/contact-groups.component';
import { ContactSearchComponent } from '@/components/chat/contact-search/contact-search.component';
import { ContactTitleBarComponent } from '@/components/chat/contact-title-bar/contact-title-bar.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import type { ChatInfo, NewChat } from '@/interfaces/chat/chat';
import type { ChatContactItem } from '@/interfaces/chat/chat-profile';
import { ChatsService } from '@/providers/chat/chats.service';
import { ContactService } from '@/providers/chat/contact.service';
import { ChatOpening } from '@/util/chat/chat-opening';
import { ContactList } from '@/util/chat/contact-list';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime } from '@/util/lifetime/lifetime';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';

/** Chooses the members of a group, and creates or saves it. The user is not listed, and always its first member. */
@Component({
  selector: 'page-select-member',
  imports: [
    ChosenContactsComponent,
    ContactGroupsComponent,
    ContactSearchComponent,
    ContactTitleBarComponent,
    IonContent,
    ListStateComponent,
  ],
  templateUrl: './select-member.page.html',
  host: { class: 'pm-narrow-page' },
})
export class SelectMemberPage {
  private readonly chatsService = inject(ChatsService);
  private readonly contactService = inject(ContactService);
  private readonly lifetime = new Lifetime();

  /** The group that is to be created, or the one that is edited. */
  readonly chat = input.required<ChatInfo | NewChat>();
  readonly isCreate = input(false);
  /** Of the group that is edited, without the user. */
  readonly members = input<readonly string[]>([]);

  /** In the order of choosing. It outlasts the rows, which each search makes anew. */
  protected readonly selectedList = linkedSignal(() => this.present.value() ?? []);
  private readonly selectedIds = computed(() => this.selectedList().map(({ id }) => id));
  protected readonly contactList = new ContactList(this.selectedIds);
  protected readonly present = new LatestLoad(() => this.findMembers(), { renews: false });
  protected readonly opening = new ChatOpening();

  constructor() {
    usePhoneFrame({ statusBar: 'blue' });
    // Somebody's row follows their photo at the foot, also where it was on its way when that was removed.
    effect(() => {
      const ids = new Set(this.selectedIds());
      for (const { id, selected } of this.contactList.contacts()) selected.set(ids.has(id));
    });
  }

  ionViewWillEnter(): void {
    void this.load();
  }

  protected onCheckChangeUser(contact: ChatContactItem): void {
    if (contact.selected()) this.selectedList.update((chosen) => [...chosen, contact]);
    else this.removendoUser(contact);
  }

  protected removendoUser({ id }: ChatContactItem): void {
    this.selectedList.update((chosen) => chosen.filter((other) => other.id !== id));
  }

  protected next(): void {
    void this.opening.open(async ({ id, companyPath }) => {
      const chat = this.chat();
      const members = [id, ...this.selectedIds()];
      if (this.isCreate() || !('path' in chat))
        return this.chatsService.createNewChat(companyPath, { ...chat, members });
      await this.chatsService.setMembers(chat.path, members);
      return chat;
    });
  }

  /** Without the present members there is no list, not even by a search: a choice in it would drop them. */
  protected async load(): Promise<void> {
    if ((await this.present.ensure()) && !this.lifetime.hasEnded) await this.contactList.getUserList();
  }

  private async findMembers(): Promise<readonly ChatContactItem[]> {
    const { data } = await this.chatsService.findUsersByIds(this.members());
    return data.map((member) => this.contactService.formatterUser(member, { selected: true }));
  }
}
