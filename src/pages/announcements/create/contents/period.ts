/*
 * Ties a general choice of two dates to the announcement being edited. The dates live in the base
 * class and are registered with the shared record, while the announcement's state decides whether
 * the start is locked and from which day a new choice may begin.
 */
import { inject } from '@angular/core';
import type { ShownPeriod } from '@/components/period-fields/period-fields.component';
import type { Announcement } from '@/interfaces/announcements/announcement';
import { PeriodChoice } from '@/util/calendar/period-choice';
import type { OfferedDays } from '@/util/calendar/period-dialogs';
import { isStartAtHand } from '@/util/dates/durations';
import { writeDateTime, writeNow } from '@/util/dates/local-date-time';
import { NoticeService } from '@/util/notice/notice.service';
import type { EditedAnnouncement } from '../edited-announcement';

/** When the announcement starts and ends. */
export class Period extends PeriodChoice implements ShownPeriod {
  private readonly notice = inject(NoticeService);

  constructor(private readonly edited: EditedAnnouncement) {
    super({ day: 'DD/MM/YY', dayAndHour: 'DD/MM/YY, HH:mm' });
    // Both dates belong to the base class, so they can be registered only once super has run.
    edited.record.add(this.startDate, this.endDate);
  }

  fill({ dtStart, dtEnd }: Announcement): void {
    this.follow(this.edited.record, writeDateTime(dtStart), writeDateTime(dtEnd));
  }

  disabledStartDate(): boolean {
    return this.edited.isPublished() && isStartAtHand(this.startDate());
  }

  disabledStartDateMsg(): void {
    this.notice.feedbackByKey('common.warning', 'common.announcement_end_date_warning');
  }

  /** A stored announcement that has begun may keep its first day. */
  protected override offeredDays(): OfferedDays {
    if (!this.edited.isEditMode()) return super.offeredDays();
    const [from, to] = [this.startDate(), this.endDate()];
    // A start at hand is itself the lower limit, since a limit of now could shut out the very day
    // already selected. Any other start is limited by the present moment.
    return { selected: { from, to }, earliest: isStartAtHand(from) ? from : writeNow() };
  }
}
