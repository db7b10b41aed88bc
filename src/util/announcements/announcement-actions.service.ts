/*
 * Builds the option-sheet entries that edit or delete an announcement, and carries them out.
 * Editing opens a page; deleting goes from the typed confirmation to the server call and the
 * success notice, and `onDeleted` runs last, after a success. The ids in `deleting` are shared by
 * all callers of this one instance, so a second request for the same announcement is dropped while
 * the first is pending.
 */
import { inject, Injectable } from '@angular/core';
import type { Announcement } from '@/interfaces/announcements/announcement';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
import { SessionService } from '@/providers/session/session.service';
import { FailureService } from '@/util/failure/failure.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import type { SheetOption } from '@/util/notice/option-sheet.service';
import { QuestionService } from '@/util/notice/question.service';
import { wait } from '@/util/wait/wait';

/** Milliseconds until the failure of a deletion is told. */
const FAILURE_PAUSE = 1000;

/** What head office can do with a whole announcement, as entries of an option sheet. */
@Injectable({ providedIn: 'root' })
export class AnnouncementActionsService {
  private readonly failure = inject(FailureService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly question = inject(QuestionService);
  private readonly service = inject(AnnouncementsAdmService);
  private readonly session = inject(SessionService);

  /** The ids of those whose deletion the server has not answered yet. Their cards are still there. */
  private readonly deleting = new Set<number>();

  editOption(announcement: Announcement): SheetOption {
    return {
      text: 'common.edit_announcement',
      icon: 'pencil-outline',
      when: this.session.hasPermission('edit_announcement'),
      handler: () => this.goToAnnouncementEdit(announcement),
    };
  }

  deleteOption(announcement: Announcement, onDeleted: () => unknown): SheetOption {
    return {
      text: 'common.delete_announcement',
      icon: 'trash-outline',
      destructive: true,
      when: this.session.hasPermission('remove_announcement'),
      handler: async () => (await this.confirmDeleteAnnouncement(announcement)) && onDeleted(),
    };
  }

  async goToAnnouncementEdit(announcementEdit: Announcement): Promise<void> {
    // `when` was read as the entry was built, so the permission is looked at again at the press.
    if (!this.session.hasPermission('edit_announcement')) return;
    await this.navigation.push('AnnouncementsCreatePage', { announcementEdit });
  }

  /** Asks for the typed word; true when the announcement is gone. */
  private async confirmDeleteAnnouncement({ id }: Announcement): Promise<boolean> {
    const isSure = await this.question.confirmByTyping({
      title: 'common.delete_announcement_confirm',
      word: 'common.delete_announcement',
      notDeleted: 'common.announcement_not_deleted',
    });
    return isSure && this.deleteAnnouncement(id);
  }

  private async deleteAnnouncement(id: number): Promise<boolean> {
    // The card stays until the answer, so its deletion can be confirmed twice. The second gets
    // false without a notice, and its `onDeleted` does not run.
    if (this.deleting.has(id)) return false;
    this.deleting.add(id);
    try {
      await this.service.delete(id);
    } catch (error) {
      await wait(FAILURE_PAUSE);
      await this.failure.report(error);
      return false;
    } finally {
      // Runs after the pause and the report too, so a failed id stays blocked for at least those
      // 1000 ms and can then be tried again.
      this.deleting.delete(id);
    }
    // Outside the `try`, so trouble with the notice is not reported as a failed deletion.
    this.notice.showSuccess('common.announcement_delete_success');
    return true;
  }
}
