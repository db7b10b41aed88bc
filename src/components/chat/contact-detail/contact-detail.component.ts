import { Component, input } from '@angular/core';
import { GroupChatIcon } from '@/icons/icons/group-chat.icon';
import { LocationIcon } from '@/icons/icons/location.icon';
import { OfficeChatIcon } from '@/icons/icons/office-chat.icon';
import type { ChatProfileView } from '@/interfaces/chat/chat-profile';

/** The line below a name: the sign of a store, of head office or of a group, and a text. Both take `--detail-color`. */
@Component({
  selector: 'pm-contact-detail',
  imports: [GroupChatIcon, LocationIcon, OfficeChatIcon],
  template: `
    @switch (type()) {
      @case ('location') {
        <icon-location aria-hidden="true" />
      }
      @case ('office') {
        <icon-office-chat aria-hidden="true" />
      }
      @case ('group') {
        <icon-group-chat aria-hidden="true" />
      }
    }
    <span class="pm-ellipsis">{{ text() }}</span>
  `,
  styleUrl: './contact-detail.component.scss',
  host: { '[hidden]': '!type() && !text()' },
})
export class ContactDetailComponent {
  readonly type = input<ChatProfileView['type']>();
  readonly text = input<string | null>();
}
