/*
 * Shows one chosen entry as a button. A press sets the entry's own `selected` to false and then
 * emits the entry, so whatever else reads that signal follows without handling the event.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { CloseFilledIcon } from '@/icons/icons/close-circle-filled.icon';
import type { ChatProfileView, Selectable } from '@/interfaces/chat/chat-profile';

/**
 * `image` stands in when `photo` is missing or an empty string.
 */
type Chosen = Selectable & Pick<ChatProfileView, 'userName' | 'photo'> & { readonly image?: string };

/** A chosen person or conversation below a picker. A press takes it out of the choice. */
@Component({
  selector: 'pm-user-photo-selected-chat',
  imports: [AvatarComponent, CloseFilledIcon, TranslatePipe],
  template: `
    <button
      type="button"
      [title]="user().userName ?? ''"
      [attr.aria-label]="('common.remove' | translate) + ' ' + (user().userName ?? '')"
      (click)="remove()"
    >
      <pm-avatar [src]="user().photo || user().image" />
      <icon-close-circle-filled />
    </button>
  `,
  styleUrl: './user-photo-select-chat.component.scss',
})
export class UserPhotoSelectChatComponent<User extends Chosen> {
  readonly user = input.required<User>();
  /**
   * Emits the very object given as `user`, so a host can find it by identity.
   */
  readonly removeUser = output<User>();

  protected remove(): void {
    this.user().selected.set(false);
    this.removeUser.emit(this.user());
  }
}
