import { Component, computed, input } from '@angular/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import type { UserChat } from '@/interfaces/chat/chat';
import type { ChatProfileView } from '@/interfaces/chat/chat-profile';
import { CountedPipe } from '@/pipes/counted.pipe';
import { ContactDetailComponent } from '../contact-detail/contact-detail.component';

/** A person or a group in a list, with the last message where there is one. */
@Component({
  selector: 'pm-profile-chat',
  imports: [AvatarComponent, ContactDetailComponent, CountedPipe],
  templateUrl: './profile-chat.component.html',
  styleUrl: './profile-chat.component.scss',
  host: { '[class.disabled]': 'disabled()' },
})
export class ProfileChatComponent {
  readonly user = input.required<ChatProfileView>();
  readonly message = input<string>();
  readonly disabled = input(false);
  /** Who wrote the `message`. */
  readonly userSend = input<UserChat['lastUserToSend']>();
  /** Who is signed in. */
  readonly userSession = input<{ readonly id: string } | null>();

  protected readonly prefix = computed(() => {
    const sender = this.userSend();
    if (!sender?.id) return '';
    return `${sender.id === this.userSession()?.id ? 'Você' : sender.name}: `;
  });
}
