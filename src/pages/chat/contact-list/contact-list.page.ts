/*
 * Lists the contacts with whom a chat can be started and opens a private one with the contact that
 * is chosen. The list is fetched whenever the page is entered, while the frame and the choice
 * whether groups may be created are settled once, at construction. Opening a chat needs the
 * contact's id and the company path that the page was given.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ContactGroupsComponent } from '@/components/chat/contact-groups/contact-groups.component';
import { ContactSearchComponent } from '@/components/chat/contact-search/contact-search.component';
import { ContactTitleBarComponent } from '@/components/chat/contact-title-bar/contact-title-bar.component';
import { NewGroupChatIcon } from '@/icons/icons/new-group-chat.icon';
import type { ChatContactItem } from '@/interfaces/chat/chat-profile';
import { SessionService } from '@/providers/session/session.service';
import { ChatOpening } from '@/util/chat/chat-opening';
import { ContactList } from '@/util/chat/contact-list';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { NavigationService } from '@/util/navigation/navigation.service';

/** With whom a new conversation can be begun. */
@Component({
  selector: 'page-contact-list',
  imports: [
    ContactGroupsComponent,
    ContactSearchComponent,
    ContactTitleBarComponent,
    IonContent,
    NewGroupChatIcon,
  ],
  templateUrl: './contact-list.page.html',
  host: { class: 'pm-narrow-page' },
})
export class ContactListPage {
  private readonly navigation = inject(NavigationService);
  private readonly opening = new ChatOpening();

  readonly companyPath = input.required<string>();
  readonly myPath = input<string>();

  protected readonly contactList = new ContactList();
  /**
   * Without a user the comparison is with undefined, so the button shows. It is hidden for the one
   * role 'LOJA', and a later change of user is not followed.
   */
  protected readonly showBtnNewGroup = inject(SessionService).user()?.roleParentDesc !== 'LOJA';

  constructor() {
    usePhoneFrame({ statusBar: 'blue' });
  }

  /**
   * Ionic calls this also on the return from a page that was pushed on top, where the constructor
   * does not run again.
   */
  ionViewWillEnter(): void {
    void this.contactList.getUserList();
  }

  protected chatting({ id }: ChatContactItem): void {
    // The path is read at the press. A required input has no value yet while the class is
    // constructed.
    void this.opening.openPrivate(id, this.companyPath());
  }

  protected createNewGroup(): void {
    void this.navigation.push('FormGroupChatPage');
  }
}
