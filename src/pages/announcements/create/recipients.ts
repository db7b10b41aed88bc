import { inject } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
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

  readonly choice = new RecipientChoice({
    saved: () => this.getGroupsStoresInAnnouncement(),
    onGroupFailure: () => this.notice.showError(),
    // The next entry into the step asks again.
    onLoadFailure: () => undefined,
  });

  constructor(private readonly edited: EditedAnnouncement) {}

  /** Sends a choice that the server does not have. False when that failed, which is told. */
  saveStoresAction(announcementId: number): Promise<boolean> {
    this.lastSave = this.lastSave.then(() => this.send(announcementId));
    return this.lastSave;
  }

  private async send(announcementId: number): Promise<boolean> {
    if (!this.choice.isUnsent()) return true;
    try {
      await this.choice.send((outcome) => this.announcements.save(announcementId, outcome));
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
