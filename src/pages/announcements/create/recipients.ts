import { inject } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import type { AnnouncementRecipients } from '@/interfaces/announcements/announcement-draft';
import { AnnouncementsCreateService } from '@/providers/announcements/announcements-create.service';
import { NoticeService } from '@/util/notice/notice.service';
import { RecipientChoice } from '@/util/stores/recipient-choice';
import type { SavedRecipients } from '@/util/stores/recipient-options';
import type { EditedAnnouncement } from './edited-announcement';

/** The groups and stores that receive the announcement. They reach the server after each save of a draft. */
export class Recipients {
  private readonly announcements = inject(AnnouncementsCreateService);
  private readonly notice = inject(NoticeService);
  /** The saves go one after the other, so that the newest choice is the last to arrive. */
  private lastSave = Promise.resolve(true);
  /** The last choice that the server has taken. */
  private stored?: AnnouncementRecipients;

  readonly choice = new RecipientChoice({
    saved: () => this.getGroupsStoresInAnnouncement(),
    onGroupFailure: () => this.notice.showError(),
    // The next entry into the step asks again.
    onLoadFailure: () => undefined,
  });

  constructor(private readonly edited: EditedAnnouncement) {}

  /** False when it failed, which is told. Stored recipients that have not been read yet are left alone. */
  saveStoresAction(announcementId: number): Promise<boolean> {
    if (this.choice.isLoaded()) this.lastSave = this.lastSave.then(() => this.send(announcementId));
    return this.lastSave;
  }

  /** After a save that failed or was refused, the server has other stores than the page shows. */
  async saveIfUnsent(announcementId: number): Promise<boolean> {
    return this.stored === this.choice.ids() || this.saveStoresAction(announcementId);
  }

  private async send(announcementId: number): Promise<boolean> {
    const chosen = this.choice.ids();
    try {
      await this.announcements.save(announcementId, chosen);
      this.stored = chosen;
      return true;
    } catch {
      this.notice.showError();
      return false;
    }
  }

  private getGroupsStoresInAnnouncement(): Promise<SavedRecipients> | null {
    const id = this.edited.announcementId();
    return id !== null && this.edited.isEditMode() ? this.read(id) : null;
  }

  private async read(announcementId: number): Promise<SavedRecipients> {
    const stores = recordOf(await this.announcements.getStoresFromAnnouncement(announcementId));
    const groups = recordOf(await this.announcements.getGroupsFromAnnouncement(announcementId));
    return { stores, groups };
  }
}
