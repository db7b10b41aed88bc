import { inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { queryDay } from '@/util/dates/days';
import { timeOf, writeDateTime, writeNow } from '@/util/dates/local-date-time';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NoticeService } from '@/util/notice/notice.service';
import { CalendarService } from './calendar.service';
import { endHourBounds, type HourBounds, startHourBounds } from './hour-bounds';
import { TimepickerService } from './timepicker.service';

/** The pause that sets the end's time dialog apart from the start's, which looks the same (milliseconds). */
const BEFORE_END_HOUR = 1000;

/** As far as the user went: a time dialog that is closed gives no hour, and ends the choice. */
export interface ChosenPeriod {
  readonly startDay: string;
  readonly endDay: string;
  readonly startHour: string | null;
  readonly endHour: string | null;
}

export interface OfferedDays {
  readonly selected: { readonly from: string; readonly to: string } | null;
  readonly earliest: string;
}

interface PeriodQuestion extends OfferedDays {
  /** Where each time dialog begins. */
  readonly startHour: string;
  readonly endHour: string;
}

interface EndQuestion extends Pick<PeriodQuestion, 'endHour'> {
  readonly start: string;
  readonly end: string;
}

/**
 * The row of dialogs in which a wizard's period is chosen: the days, then each hour. Created while its page is.
 * Nothing is answered when the calendar is closed.
 */
export class PeriodDialogs {
  private readonly calendar = inject(CalendarService);
  private readonly notice = inject(NoticeService);
  private readonly timepicker = inject(TimepickerService);
  private readonly translate = inject(TranslateService);
  private readonly lifetime = new Lifetime();

  /** `labels` head the time dialogs: keys, or texts of the page's own. */
  constructor(
    private readonly labels = { start: 'common.select_start_time', end: 'common.select_end_time' },
  ) {}

  async askPeriod({ selected, earliest, ...shown }: PeriodQuestion): Promise<ChosenPeriod | undefined> {
    const days = await this.calendar.chooseRange({ selected, earliest });
    if (!days) return undefined;
    const { from: startDay, to: endDay } = days;
    const startHour = await this.askHour('start', shown.startHour, startHourBounds(startDay, writeNow()));
    const endHour =
      startHour && (await this.askEndHour(writeDateTime(startDay, startHour), endDay, shown.endHour));
    return { startDay, endDay, startHour, endHour };
  }

  /** For a period whose start stays. A day that has passed would end it for good. */
  async askEnd({ start, end, ...shown }: EndQuestion): Promise<ChosenPeriod | undefined> {
    const now = writeNow();
    const endDay = await this.calendar.chooseDay({ selected: end, earliest: start > now ? start : now });
    if (!endDay) return undefined;
    const endHour = await this.askEndHour(start, endDay, shown.endHour);
    return { startDay: queryDay(start), endDay, startHour: timeOf(start), endHour };
  }

  askHour(of: 'start' | 'end', shown: string, { from, to }: HourBounds): Promise<string | null> {
    return this.timepicker.show(this.translate.instant(this.labels[of]), shown, !!from, from, to);
  }

  private async askEndHour(start: string, endDay: string, shown: string): Promise<string | null> {
    if (!(await this.notice.whileLoading(() => this.lifetime.wait(BEFORE_END_HOUR)))) return null;
    return this.askHour('end', shown, endHourBounds(start, endDay, writeNow()));
  }
}
