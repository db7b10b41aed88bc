/*
 * Shows one entry as a labelled checkbox whose state lives in the entry's own `selected` signal,
 * not in the component. A change of the checkbox flips that signal first and emits afterwards, so
 * a listener that reads the entry finds it already changed.
 */
import { Component, input, output } from '@angular/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import type { ChatProfileView, Selectable } from '@/interfaces/chat/chat-profile';
import { ContactDetailComponent } from '../contact-detail/contact-detail.component';

/** A person or a conversation in a picker, as one of `pm-rows`. A press turns its `selected` over. */
@Component({
  selector: 'pm-profile-select-chat',
  imports: [AvatarComponent, ContactDetailComponent],
  template: `
    <label>
      <pm-avatar [src]="user().photo" />
      <span class="texts">
        <b class="pm-ellipsis">{{ user().userName }}</b>
        <pm-contact-detail [type]="user().type" [text]="user().description" />
      </span>
      <input type="checkbox" [attr.value]="user().id" [checked]="user().selected()" (change)="selectUser()" />
    </label>
  `,
  styleUrl: './profile-select-chat.component.scss',
})
export class ProfileSelectChatComponent {
  readonly user = input.required<ChatProfileView & Selectable>();
  readonly checkChange = output<boolean>();

  protected selectUser(): void {
    const { selected } = this.user();
    // Reads the signal, not the checkbox: from false it sets true, and true is emitted.
    selected.set(!selected());
    this.checkChange.emit(selected());
  }
}
