import { Component, input } from '@angular/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import type { ChatContact } from '@/interfaces/chat/chat-contact';
import type { ChatProfileView } from '@/interfaces/chat/chat-profile';
import { ContactDetailComponent } from '../contact-detail/contact-detail.component';

/** A person or a group in a title bar, whose colour it takes. */
@Component({
  selector: 'pm-profile-header-chat',
  imports: [AvatarComponent, ContactDetailComponent],
  template: `
    <pm-avatar [src]="user()?.photo" [isGroup]="user()?.isGroup" />
    <span class="texts">
      <b class="pm-ellipsis">{{ user()?.userName ?? user()?.name }}</b>
      @if (media()) {
        <pm-contact-detail [text]="sendDate()" />
      } @else {
        <pm-contact-detail [type]="user()?.type" [text]="user()?.description" />
      }
    </span>
  `,
  styleUrl: './profile-header-chat.component.scss',
})
export class ProfileHeaderChatComponent {
  readonly user = input<ChatProfileView & Pick<ChatContact, 'name'>>();
  readonly sendDate = input<string>();
  /** Above a photo or a video: `sendDate` stands in place of the description. */
  readonly media = input(false);
}
