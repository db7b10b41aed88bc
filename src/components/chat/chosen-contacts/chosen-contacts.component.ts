import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { ChatProfileView, Selectable } from '@/interfaces/chat/chat-profile';
import { ContactDetailComponent } from '../contact-detail/contact-detail.component';
import { UserPhotoSelectChatComponent } from '../user-photo-select-chat/user-photo-select-chat.component';

/** The foot of a picker: who is chosen, and the way on. */
@Component({
  selector: 'footer[pm-chosen-contacts]',
  imports: [ContactDetailComponent, IonIcon, TranslatePipe, UserPhotoSelectChatComponent],
  templateUrl: './chosen-contacts.component.html',
  styleUrl: './chosen-contacts.component.scss',
  host: { class: 'pm-bottom-bar yields-to-keyboard' },
})
export class ChosenContactsComponent<Entry extends ChatProfileView & Selectable> {
  readonly chosen = input.required<readonly Entry[]>();
  /** The choice is being written. */
  readonly isBusy = input(false);
  readonly next = output();
  /** It is unticked already. */
  readonly removeUser = output<Entry>();
}
