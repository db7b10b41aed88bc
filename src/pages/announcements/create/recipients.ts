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
  async saveStoresAction(announcementId: number): Promise<void> {
    const { choice, edited } = this;
    if (!choice.isUnsent()) return;
    // Once a colleague has published it, a store that is missing here would lose its answers.
    if (edited.isActive()) void choice.reload();
    else await choice.send((outcome) => this.announcements.save(announcementId, outcome));
  }

  private getGroupsStoresInAnnouncement(): Promise<SavedRecipients> | null {
    const { announcementId, isActive, isEditMode } = this.edited;
    const id = announcementId();
    return id !== null && (isEditMode() || isActive()) ? this.read(id) : null;
  }

  private async read(announcementId: number): Promise<SavedRecipients> {
    const stores = recordOf(await this.announcements.getStoresFromAnnouncement(announcementId));
    const groups = recordOf(await this.announcements.getGroupsFromAnnouncement(announcementId));
    return { stores, groups };
  }
}
