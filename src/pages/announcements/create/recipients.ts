import { inject } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import { AnnouncementsCreateService } from '@/providers/announcements/announcements-create.service';
import { NoticeService } from '@/util/notice/notice.service';
import { RecipientChoice } from '@/util/stores/recipient-choice';
import type { SavedRecipients } from '@/util/stores/recipient-options';
import type { EditedAnnouncement } from './edited-announcement';

/** The groups and stores that receive the announcement. They reach the server with each save of a draft. */
export class Recipients {
  private readonly announcements = inject(AnnouncementsCreateService);
  private readonly notice = inject(NoticeService);

  readonly choice = new RecipientChoice({
    saved: () => this.getGroupsStoresInAnnouncement(),
    onGroupFailure: () => this.notice.showError(),
    // The next entry into the step asks again.
    onLoadFailure: () => undefined,
  });

  constructor(private readonly edited: EditedAnnouncement) {}

  /** Sends a choice that the server does not have. */
  saveStoresAction(announcementId: number): Promise<void> {
    return this.choice.save((outcome) => this.announcements.save(announcementId, outcome));
  }

  private async getGroupsStoresInAnnouncement(): Promise<SavedRecipients | null> {
    const id = this.edited.announcementId();
    if (id === null) return null;
    const [stores, groups] = await Promise.all([
      this.announcements.getStoresFromAnnouncement(id).then(recordOf),
      this.announcements.getGroupsFromAnnouncement(id).then(recordOf),
    ]);
    return { stores, groups, stage: this.edited.isActive() ? 'locked' : 'draft' };
  }
}
