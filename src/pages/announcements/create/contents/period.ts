import { inject, signal } from '@angular/core';
import type { ShownPeriod } from '@/components/period-fields/period-fields.component';
import type { Announcement } from '@/interfaces/announcements/announcement';
import { type ChosenPeriod, PeriodDialogs } from '@/util/calendar/period-dialogs';
import { dayjs } from '@/util/dates/dates';
import { isStartAtHand } from '@/util/dates/durations';
import { timeOf, writeDateTime, writeNow } from '@/util/dates/local-date-time';
import { NoticeService } from '@/util/notice/notice.service';
import type { EditedAnnouncement } from '../edited-announcement';

const DISPLAY = 'DD/MM/YY, HH:mm';

/** When the announcement starts and ends. */
export class Period implements ShownPeriod {
  private readonly notice = inject(NoticeService);
  private readonly dialogs = new PeriodDialogs();
  private startHour = timeOf(dayjs());
  private endHour = this.startHour;

  /** As they are sent: the days alone when the last choice was left before its end hour. */
  readonly startDate = signal('');
  readonly endDate = signal('');
  /** Of the last choice that was gone through to its end. */
  readonly startDateDisplay = signal('');
  readonly endDateDisplay = signal('');

  constructor(private readonly edited: EditedAnnouncement) {}

  fill({ dtStart, dtEnd }: Announcement): void {
    this.startHour = timeOf(dtStart);
    this.endHour = timeOf(dtEnd);
    this.setStartAndEndDate(dtStart, dtEnd);
  }

  disabledStartDate(): boolean {
    return this.edited.isPublished() && isStartAtHand(this.startDate());
  }

  disabledStartDateMsg(): void {
    this.notice.feedbackByKey('common.warning', 'common.announcement_end_date_warning');
  }

  openCalendar(): Promise<void> {
    return this.disabledStartDate() ? this.openEndCalendar() : this.openFullCalendar();
  }

  /** A stored announcement that has begun may keep its first day. */
  private async openFullCalendar(): Promise<void> {
    const { startHour, endHour } = this;
    const selected = this.edited.isEditMode() ? { from: this.startDate(), to: this.endDate() } : null;
    const earliest = selected && isStartAtHand(selected.from) ? selected.from : writeNow();
    const chosen = await this.dialogs.askPeriod({ selected, earliest, startHour, endHour });
    if (!chosen) return;
    this.startDate.set(chosen.startDay);
    this.startHour = chosen.startHour ?? startHour;
    this.takeEnd(chosen);
  }

  private async openEndCalendar(): Promise<void> {
    const [start, now] = [writeDateTime(this.startDate(), this.startHour), writeNow()];
    const earliest = start > now ? start : now;
    const chosen = await this.dialogs.askEnd({ start, end: this.endDate(), earliest, endHour: this.endHour });
    if (chosen) this.takeEnd(chosen);
  }

  private takeEnd({ startDay, endDay, endHour }: ChosenPeriod): void {
    if (!endHour) return this.endDate.set(endDay);
    this.endHour = endHour;
    this.setStartAndEndDate(startDay, endDay);
  }

  private setStartAndEndDate(startDay: string, endDay: string): void {
    this.startDate.set(writeDateTime(startDay, this.startHour));
    this.endDate.set(writeDateTime(endDay, this.endHour));
    this.startDateDisplay.set(dayjs(this.startDate()).format(DISPLAY));
    this.endDateDisplay.set(dayjs(this.endDate()).format(DISPLAY));
  }
}
