import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContactSheetComponent } from '@/components/stores/contact-sheet/contact-sheet.component';
import { ChatIcon } from '@/icons/icons/chat.icon';
import type { AnnouncementCardData } from '@/interfaces/announcements/announcement-card-data';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NavigationService } from '@/util/navigation/navigation.service';
import type { ResponsibleContact } from './responsible-contact';

/** Who answers for a store: by phone, by e-mail, or in the chat, where they receive the announcement. */
@Component({
  selector: 'modal-manager',
  imports: [ChatIcon, ContactSheetComponent, TranslatePipe],
  templateUrl: './manager.modal.html',
})
export class ManagerModal {
  private readonly navigation = inject(NavigationService);

  readonly manager = input.required<ResponsibleContact>();
  readonly announcement = input<AnnouncementCardData>();
  readonly dialog = inject<DialogRef<Record<string, never>>>(DialogRef);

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
