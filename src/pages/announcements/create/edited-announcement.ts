import { computed, inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { AnnouncementsStatusEnum } from '@/Enums/announcements-status.enum';
import { EditedRecord } from '@/util/edited-record/edited-record';
import { Action } from '@/util/failure/action';
import { FailureService } from '@/util/failure/failure.service';
import { reasonOf } from '@/util/failure/reason-of';
import { NoticeService } from '@/util/notice/notice.service';

const { DRAFT, FINISHED, PUBLISHED } = AnnouncementsStatusEnum;

/** What all parts of the wizard share: which announcement this is, what may still change in it, and the wait for the server. */
export class EditedAnnouncement {
  private readonly failure = inject(FailureService);
  private readonly notice = inject(NoticeService);
  private readonly texts = inject(TranslateService);

  /** All that travels in the draft. */
  readonly record = new EditedRecord();
  /** A new announcement has neither until its creation has answered. */
  readonly announcementId = signal<number | null>(null);
  readonly announcementStatusCode = signal<string | null>(null);
  /** The page was opened on a stored announcement. */
  readonly isEditMode = signal(false);

  /** Published or finished: it keeps its recipients, and there is nothing to publish. */
  readonly isActive = computed(() => (this.announcementStatusCode() || DRAFT) !== DRAFT);
  readonly isPublished = computed(() => this.announcementStatusCode() === PUBLISHED);
  readonly isFinished = computed(() => this.announcementStatusCode() === FINISHED);

  readonly writing = new Action({
    coversScreen: true,
    onFailure: (error) => this.failure.report(error, () => this.tellFailure(error)),
  });
  /** What is still being sent while the page is free again, and what a publication waits for. False when it failed. */
  readonly underWay = new Set<Promise<boolean>>();

  follow(work: Promise<boolean>): Promise<boolean> {
    this.underWay.add(work);
    return work.finally(() => this.underWay.delete(work));
  }

  /** A refusal says what is wrong, as that the period is over. */
  private tellFailure(error: unknown): void {
    const reason = reasonOf(error, this.texts.instant('common.error_message'));
    this.notice.showFeedback(this.texts.instant('common.oops'), reason, 'error');
  }
}
