import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { CallIcon } from '@/icons/icons/call.icon';
import { ChatIcon } from '@/icons/icons/chat.icon';
import { EmailIcon } from '@/icons/icons/email.icon';
import type { AnnouncementCardData } from '@/interfaces/announcements/announcement-card-data';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NavigationService } from '@/util/navigation/navigation.service';
import { mailAddress, phoneAddress } from '@/util/stores/contact-address';
import type { ResponsibleContact } from './responsible-contact';

/** Who answers for a store: by phone, by e-mail, or in the chat, where they receive the announcement. */
@Component({
  selector: 'modal-manager',
  imports: [AvatarComponent, CallIcon, ChatIcon, DialogFrame, EmailIcon, TranslatePipe],
  templateUrl: './manager.modal.html',
  styleUrl: './manager.modal.scss',
})
export class ManagerModal {
  private readonly navigation = inject(NavigationService);

  readonly manager = input.required<ResponsibleContact>();
  readonly announcement = input<AnnouncementCardData>();
  readonly dialog = inject<DialogRef<Record<string, never>>>(DialogRef);

  protected readonly phoneAddress = phoneAddress;
  protected readonly mailAddress = mailAddress;

  protected cancel(): void {
    void this.dialog.close({});
  }

  /** The dialog is still there when the user comes back. */
  protected shareAnnouncementOnChat(): void {
    void this.navigation.push('ModuleItemSendPage', {
      userId: this.manager().id,
      announcement: this.announcement(),
    });
  }
}
