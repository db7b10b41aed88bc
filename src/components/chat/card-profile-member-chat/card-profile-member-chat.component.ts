import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { ChatIcon } from '@/icons/icons/chat.icon';
import type { ChatContact } from '@/interfaces/chat/chat-contact';
import type { ChatProfileView } from '@/interfaces/chat/chat-profile';
import { ContactDetailComponent } from '../contact-detail/contact-detail.component';

/** A member of a group, as one of `pm-rows`, with the way into a private conversation. */
@Component({
  selector: 'pm-card-profile-member-chat',
  imports: [AvatarComponent, ChatIcon, ContactDetailComponent, TranslatePipe],
  templateUrl: './card-profile-member-chat.component.html',
  styleUrl: './card-profile-member-chat.component.scss',
  host: { '[class.adm]': 'isAdm()' },
})
export class CardProfileMemberChatComponent {
  readonly user = input.required<ChatContact>();
  readonly isAdm = input(false);
  /** Without it the chat button is disabled. */
  readonly showChat = input(false);
  /** The member's id. */
  readonly onClick = output<string>();

  protected readonly userFormatter = computed((): ChatProfileView => {
    const { store, role } = this.user();
    return store ? { type: 'location', description: store } : { type: 'office', description: role };
  });

  protected clickChat(): void {
    this.onClick.emit(this.user().id);
  }
}
