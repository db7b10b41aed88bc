/*
 * Keeps start, end and store deadline together in one signal, from which the displayed texts are
 * computed. Calendar and hour dialogs feed it: a new period replaces all three dates, while the
 * deadline dialog changes only the third. Both a stored manual and a new period are passed on to
 * Recurrence, whose models depend on the dates. The signal is registered with the manual's record,
 * which also decides in fill whether stored dates are taken over.
 */
import { computed, inject, signal } from '@angular/core';
import type { ShownPeriod } from '@/components/period-fields/period-fields.component';
import type { Manual } from '@/interfaces/manuals/manual';
import { CalendarService } from '@/util/calendar/calendar.service';
import { type ChosenPeriod, PeriodDialogs } from '@/util/calendar/period-dialogs';
import { dayjs } from '@/util/dates/dates';
import { queryDay } from '@/util/dates/days';
import { isStartAtHand } from '@/util/dates/durations';
import { timeOf, writeDateTime, writeNow } from '@/util/dates/local-date-time';
import { NoticeService } from '@/util/notice/notice.service';
import type { EditedManual } from '../../edited-manual';
import type { Recurrence } from '../recurrence/recurrence';
import { type PeriodDates, storeHourBounds, withStoreDeadline } from './period-rules';

const DATE_FORMAT = 'DD/MM/YYYY';
const STORE_DATE_FORMAT = 'DD/MM/YY';

/** When the manual starts and ends, and the earlier deadline that the stores may be given. */
export class Period implements ShownPeriod {
  private readonly calendar = inject(CalendarService);
  private readonly notice = inject(NoticeService);
  private readonly dialogs = new PeriodDialogs();

  private readonly storeDateFormat = signal(DATE_FORMAT);
  private readonly chosen = signal<PeriodDates | null>(null);
  /** Where each time dialog begins until there is a period. */
  private readonly firstHour = timeOf(dayjs());

  /** Always whole: a choice that is left midway changes nothing. */
  readonly dates = this.chosen.asReadonly();
  readonly showEndDateStoreInput = signal(false);

  readonly startDateDisplay = computed(() => this.display('dtStart', DATE_FORMAT));
  readonly endDateDisplay = computed(() => this.display('dtEnd', DATE_FORMAT));
  readonly endDateStoreDisplay = computed(() => this.display('dtStoreEnd', this.storeDateFormat()));

  constructor(
    private readonly manual: EditedManual,
    private readonly recurrence: Recurrence,
  ) {
    manual.record.add(this.chosen);
  }

  fill({ dtStart, dtEnd, dtStoreEnd }: Manual): void {
    const period = { dtStart: writeDateTime(dtStart), dtEnd: writeDateTime(dtEnd) };
    // Writes the stored dates in the form used here and applies the cap, so the rule that the
    // deadline never passes the end holds for loaded manuals too.
    const stored = withStoreDeadline(period, queryDay(dtStoreEnd), timeOf(dtStoreEnd));
    // When the record does not take the stored dates over, the format, the switch and the
    // recurrence must stay with the dates that are still shown.
    if (!this.manual.record.follow([this.chosen, stored])) return;
    this.storeDateFormat.set(STORE_DATE_FORMAT);
    // Compares the values as they came: a deadline equal to the end means that the stores have
    // none of their own.
    this.showEndDateStoreInput.set(dtEnd !== dtStoreEnd);
    this.recurrence.refresh(stored);
  }

  disabledStartDate(): boolean {
    const { manualStatusCode, isEditRecurrence } = this.manual;
    return manualStatusCode() === 'AT' && !isEditRecurrence() && isStartAtHand(this.dates()?.dtStart ?? '');
  }

  /** Too long ago to be published. */
  startsTooEarly(): boolean {
    // The difference is cut to whole hours, so a start 59 minutes ago gives 0 and still passes,
    // while 60 minutes ago gives -1. Without dates, dayjs takes the present moment, and the answer
    // is false.
    return dayjs(this.dates()?.dtStart).diff(dayjs(), 'hours') < 0;
  }

  disabledStartDateMsg(): void {
    this.notice.feedbackByKey('common.warning', 'common.manual_active_warning');
  }

  openCalendar(): Promise<void> {
    const dates = this.dates();
    // A start that can no longer change leaves only the end to be chosen.
    return dates && this.disabledStartDate() ? this.openEndCalendar(dates) : this.openFullCalendar(dates);
  }

  /** The user's switch. Without a deadline of their own the stores have the manual's end. */
  showEndDateStore(isOn: boolean): void {
    const dates = this.dates();
    if (!dates) return this.notice.feedbackByKey('common.warning', 'common.select_date_first');
    this.showEndDateStoreInput.set(isOn);
    // Switching on leaves the dates alone, as the deadline equals the end until another is chosen.
    // Switching off has to write the end back, or the former deadline would remain in the draft.
    if (!isOn) this.chosen.set({ ...dates, dtStoreEnd: dates.dtEnd });
  }

  /** The day holds at once, with the former hour, also when no other is chosen. */
  async openCalendarStoreDate(): Promise<void> {
    const dates = this.dates();
    const day = dates && (await this.calendar.chooseDay({ earliest: dates.dtStart, latest: dates.dtEnd }));
    // Covers both cases: no period yet, and a calendar closed without a day.
    if (!day) return;
    const setEndDateStore = (hour: string) => this.chosen.set(withStoreDeadline(dates, day, hour));
    this.storeDateFormat.set(STORE_DATE_FORMAT);
    // With a deadline on the 10th at 18:00, choosing the 9th sets the 9th at 18:00 before any hour
    // is asked for.
    setEndDateStore(this.hourOf('dtStoreEnd'));
    const bounds = storeHourBounds(dates, day, writeNow());
    // Reads the hour again, because the cap may have changed it. If the manual ends on the 10th at
    // 09:00 and the deadline was the 8th at 18:00, choosing the 10th gives 09:00, and the dialog
    // begins there.
    const hour = await this.dialogs.askHour('end', this.hourOf('dtStoreEnd'), bounds);
    if (hour) setEndDateStore(hour);
  }

  private async openFullCalendar(dates: PeriodDates | null): Promise<void> {
    // A period already chosen is preselected only in edit mode; otherwise the calendar opens
    // without a selection, though the hours still begin at the current ones.
    const chosen = await this.dialogs.askPeriod({
      selected: dates && this.manual.isEditMode() ? { from: dates.dtStart, to: dates.dtEnd } : null,
      earliest: writeNow(),
      startHour: this.hourOf('dtStart'),
      endHour: this.hourOf('dtEnd'),
    });
    if (chosen) this.take(chosen);
  }

  private async openEndCalendar({ dtStart: start, dtEnd: end }: PeriodDates): Promise<void> {
    const chosen = await this.dialogs.askEnd({ start, end, endHour: timeOf(end) });
    if (chosen) this.take(chosen);
  }

  /** The stores' own deadline ends with the former period. */
  private take({ startDay, endDay, startHour, endHour }: ChosenPeriod): void {
    // A period without both hours is dropped whole, so no half-chosen dates reach the signal.
    if (!startHour || !endHour) return;
    const [dtStart, dtEnd] = [writeDateTime(startDay, startHour), writeDateTime(endDay, endHour)];
    const dates = { dtStart, dtEnd, dtStoreEnd: dtEnd };
    // Must run before the new dates are set: hourOf reads the former period here, and afterwards
    // it would find the new end itself.
    this.storeDateFormat.set(endHour === this.hourOf('dtStoreEnd') ? DATE_FORMAT : STORE_DATE_FORMAT);
    this.chosen.set(dates);
    this.showEndDateStoreInput.set(false);
    // A model that was chosen for one period is never kept for another.
    this.recurrence.toggle(false);
    this.recurrence.refresh(dates);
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
