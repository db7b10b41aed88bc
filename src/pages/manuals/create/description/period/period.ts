import { computed, inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { Manual } from '@/interfaces/manuals/manual';
import { TimepickerService } from '@/modals/timepicker/timepicker.service';
import { SessionService } from '@/providers/session/session.service';
import { CalendarService } from '@/util/calendar/calendar.service';
import { dayjs } from '@/util/dates/dates';
import { queryDay } from '@/util/dates/days';
import { isStartAtHand } from '@/util/dates/durations';
import { timeOf, writeDateTime } from '@/util/dates/local-date-time';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NoticeService } from '@/util/notice/notice.service';
import type { EditedManual } from '../../edited-manual';
import {
  endHourBounds,
  type HourBounds,
  type PeriodDates,
  startHourBounds,
  storeHourBounds,
  withStoreDeadline,
} from './period-rules';

/** The pause that sets the end's time dialog apart from the start's, which looks the same (milliseconds). */
const BEFORE_END_HOUR = 1000;
const STORE_DATE_FORMAT = 'DD/MM/YY';

const now = () => writeDateTime(dayjs());

/** When the manual starts and ends, and the earlier deadline that the stores may be given. */
export class Period {
  private readonly calendar = inject(CalendarService);
  private readonly notice = inject(NoticeService);
  private readonly timepicker = inject(TimepickerService);
  private readonly translate = inject(TranslateService);
  private readonly lifetime = new Lifetime();

  private readonly dateFormat = inject(SessionService).language() === 'en' ? 'YYYY/MM/DD' : 'DD/MM/YYYY';
  private readonly storeDateFormat = signal(this.dateFormat);
  private readonly chosen = signal<PeriodDates | null>(null);
  /** Where each time dialog begins until there is a period. */
  private readonly firstHour = timeOf(now());

  /** Always whole: a choice that is left midway changes nothing. */
  readonly dates = this.chosen.asReadonly();
  readonly showEndDateStoreInput = signal(false);

  readonly startDateDisplay = computed(() => this.display('dtStart', this.dateFormat));
  readonly endDateDisplay = computed(() => this.display('dtEnd', this.dateFormat));
  readonly endDateStoreDisplay = computed(() => this.display('dtStoreEnd', this.storeDateFormat()));

  constructor(
    private readonly manual: EditedManual,
    private readonly changed: (dates: PeriodDates) => void,
  ) {}

  fill({ dtStart, dtEnd, dtStoreEnd }: Manual): void {
    const [start, end] = [writeDateTime(dtStart), writeDateTime(dtEnd)];
    this.setStartAndEndDate(start, end, queryDay(dtStoreEnd), timeOf(dtStoreEnd));
    this.showEndDateStoreInput.set(dtEnd !== dtStoreEnd);
  }

  disabledStartDate(): boolean {
    const { manualStatusCode, isEditRecurrence } = this.manual;
    return manualStatusCode() === 'AT' && !isEditRecurrence() && isStartAtHand(this.dates()?.dtStart ?? '');
  }

  /** Too long ago to be published. */
  startsTooEarly(): boolean {
    return dayjs(this.dates()?.dtStart).diff(dayjs(), 'hours') < 0;
  }

  disabledStartDateMsg(): void {
    this.notice.feedbackByKey('common.warning', 'common.manual_active_warning');
  }

  openCalendar(): Promise<void> {
    const dates = this.dates();
    return dates && this.disabledStartDate() ? this.openEndCalendar(dates) : this.openFullCalendar(dates);
  }

  /** The user's switch. Without a deadline of their own the stores have the manual's end. */
  showEndDateStore(isOn: boolean): void {
    const dates = this.dates();
    if (!dates) return this.notice.feedbackByKey('common.warning', 'common.select_date_first');
    this.showEndDateStoreInput.set(isOn);
    if (!isOn) this.chosen.set({ ...dates, dtStoreEnd: dates.dtEnd });
  }

  /** The day holds at once, with the former hour, also when no other is chosen. */
  async openCalendarStoreDate(): Promise<void> {
    const dates = this.dates();
    const day = dates && (await this.calendar.chooseDay({ earliest: dates.dtStart, latest: dates.dtEnd }));
    if (!day) return;
    const setEndDateStore = (hour: string) => this.chosen.set(withStoreDeadline(dates, day, hour));
    this.storeDateFormat.set(STORE_DATE_FORMAT);
    setEndDateStore(this.hourOf('dtStoreEnd'));
    const hour = await this.askHour('dtStoreEnd', storeHourBounds(dates, day, now()));
    if (hour) setEndDateStore(hour);
  }

  private async openFullCalendar(dates: PeriodDates | null): Promise<void> {
    const selected = dates && this.manual.isEditMode() ? { from: dates.dtStart, to: dates.dtEnd } : null;
    const days = await this.calendar.chooseRange({ selected, earliest: now() });
    const hour = days && (await this.askHour('dtStart', startHourBounds(days.from, now())));
    if (hour) await this.openEndHourPicker(writeDateTime(days.from, hour), days.to);
  }

  private async openEndCalendar({ dtStart, dtEnd, dtStoreEnd }: PeriodDates): Promise<void> {
    const day = await this.calendar.chooseDay({ selected: dtEnd, earliest: dtStart });
    if (day) await this.openEndHourPicker(dtStart, day, dtStoreEnd === dtEnd ? day : queryDay(dtStoreEnd));
  }

  private async openEndHourPicker(dtStart: string, endDay: string, storeDay = endDay): Promise<void> {
    if (!(await this.manual.whileLoading(() => this.lifetime.wait(BEFORE_END_HOUR)))) return;
    const hour = await this.askHour('dtEnd', endHourBounds(dtStart, endDay, now()));
    if (!hour) return;
    this.setStartAndEndDate(dtStart, writeDateTime(endDay, hour), storeDay, hour);
    this.showEndDateStoreInput.set(false);
  }

  private setStartAndEndDate(dtStart: string, dtEnd: string, storeDay: string, storeHour: string): void {
    const dates = withStoreDeadline({ dtStart, dtEnd }, storeDay, storeHour);
    this.storeDateFormat.set(storeHour === this.hourOf('dtStoreEnd') ? this.dateFormat : STORE_DATE_FORMAT);
    this.chosen.set(dates);
    this.changed(dates);
  }

  private askHour(of: keyof PeriodDates, { from, to }: HourBounds): Promise<string | null> {
    const label = this.translate.instant(
      of === 'dtStart' ? 'common.select_start_time' : 'common.select_end_time',
    );
    return this.timepicker.show(label, this.hourOf(of), !!from, from, to);
  }

  private hourOf(date: keyof PeriodDates): string {
    const dates = this.dates();
    return dates ? timeOf(dates[date]) : this.firstHour;
  }

  private display(date: keyof PeriodDates, dayFormat: string): string {
    const dates = this.dates();
    return dates ? dayjs(dates[date]).format(`${dayFormat}, HH:mm`) : '';
  }
}
