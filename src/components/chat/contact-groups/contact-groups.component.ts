import { booleanAttribute, Component, input, output } from '@angular/core';
import { AnnouncementEmptyListingComponent } from '@/components/announcements/announcement-empty-listing/announcement-empty-listing.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import type { ChatContactItem } from '@/interfaces/chat/chat-profile';
import type { ContactList } from '@/util/chat/contact-list';
import { ProfileChatComponent } from '../profile-chat/profile-chat.component';
import { ProfileSelectChatComponent } from '../profile-select-chat/profile-select-chat.component';

/** The contacts under their initials. Further ones come as the end comes into sight. */
@Component({
  selector: 'pm-contact-groups',
  imports: [
    AnnouncementEmptyListingComponent,
    ListStateComponent,
    ProfileChatComponent,
    ProfileSelectChatComponent,
  ],
  templateUrl: './contact-groups.component.html',
  host: { class: 'pm-stack' },
})
export class ContactGroupsComponent {
  readonly list = input.required<ContactList>();
  /** Each has a tick, which a press turns over. */
  readonly selectable = input(false, { transform: booleanAttribute });
  readonly onPress = output<ChatContactItem>();
}
