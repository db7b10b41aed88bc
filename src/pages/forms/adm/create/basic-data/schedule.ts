/*
 * Holds when a form is answered and opens the pickers for it. The signals are registered in the
 * record that BasicData passes in, so they are filled and sent together with the other basic data.
 * Hours may be typed freely, hence asTime stands between them and whatever needs a real time. On
 * an active form the start day can become locked, which openCalendar tests before it opens
 * anything.
 */
import { computed, inject, signal } from '@angular/core';
import { FormsEnum } from '@/Enums/forms.enum';
import type { FormBasicData, FormDetail } from '@/interfaces/forms/checklist-form';
import { TimepickerService } from '@/util/calendar/timepicker.service';
import { CalendarService } from '@/util/calendar/calendar.service';
import { dayjs } from '@/util/dates/dates';
import { queryDay } from '@/util/dates/days';
import { isStartAtHand } from '@/util/dates/durations';
import { timeOf } from '@/util/dates/local-date-time';
import type { EditedRecord } from '@/util/edited-record/edited-record';
import { NoticeService } from '@/util/notice/notice.service';
import type { EditedForm } from '../edited-form';

/** The hours can be typed, and the time picker reads only a time. */
export const asTime = (typed: string) => /^([01]\d|2[0-3]):[0-5]\d(?=$|:)/.exec(typed)?.[0];

/** From which day the stores answer, between which hours, and after how many days anew. */
export class Schedule {
  private readonly calendar = inject(CalendarService);
  private readonly notice = inject(NoticeService);
  private readonly timepicker = inject(TimepickerService);

  /** "YYYY-MM-DD" */
  readonly startDate = signal('');
  readonly startHour = signal('');
  readonly endHour = signal('');
  readonly daysRepetition = signal<FormBasicData['daysRepetition']>('');
  /** A day has been picked and not saved yet. */
  readonly editingStartDate = signal(false);

  readonly startDateDisplay = computed(
    () => this.startDate() && dayjs(this.startDate()).format('DD/MM/YYYY'),
  );
  /**
   * An hour counts once asTime can read it: '08:30:00' gives '08:30', while '8:30' gives undefined
   * and leaves the schedule incomplete. A repetition of '' or 0 is missing too.
   */
  readonly isComplete = computed(
    () => !!(this.startDate() && asTime(this.startHour()) && asTime(this.endHour()) && this.daysRepetition()),
  );

  constructor(
    private readonly form: EditedForm,
    private readonly record: EditedRecord,
  ) {
    record.add(this.startDate, this.startHour, this.endHour, this.daysRepetition);
  }

  fill({ startDate, startHour, endHour, daysRepetition }: FormDetail): void {
    // The stored date is brought into the form of the signal; a missing one becomes '', which
    // isComplete treats as absent.
    this.record.follow([this.startDate, startDate ? queryDay(startDate) : '']);
    this.record.follow([this.startHour, startHour ?? ''], [this.endHour, endHour ?? '']);
    this.record.follow([this.daysRepetition, daysRepetition]);
  }

  /**
   * Locks the day of an active form whose start is at hand, unless a newly picked day is still
   * unsaved. Without a readable start hour the day counts from 00:00.
   */
  disabledStartDate(): boolean {
    return (
      this.form.formStatusCode() === FormsEnum.ACTIVE &&
      !this.editingStartDate() &&
      isStartAtHand(`${this.startDate()} ${asTime(this.startHour()) ?? '00:00'}`)
    );
  }

  async openCalendar(): Promise<void> {
    if (this.disabledStartDate()) return this.disabledStartDateMsg();
    // Days before today are not meant to be chosen; closing the calendar without a day leaves
    // everything as it was.
    const day = await this.calendar.chooseDay({ earliest: dayjs() });
    if (!day) return;
    // Keeps the calendar available for another choice, even if the new day is itself at hand,
    // until BasicData.send clears the flag.
    this.editingStartDate.set(true);
    this.startDate.set(day);
  }

  async openStartHourPicker(): Promise<void> {
    const shown = asTime(this.startHour()) ?? timeOf(dayjs());
    const hour = await this.timepicker.show('Selecione a hora de início', shown, false);
    if (!hour) return;
    this.startHour.set(hour);
    // The end follows at once. Dismissing that second picker keeps the start hour just set.
    await this.openEndHourPicker();
  }

  async openEndHourPicker(): Promise<void> {
    const start = asTime(this.startHour());
    // Opens at the present end, else at the start, else at the current time. With no end and a
    // start of '08:00' it opens at '08:00'.
    const shown = asTime(this.endHour()) ?? start ?? timeOf(dayjs());
    // The start goes along as the last argument, and is undefined when it cannot be read as a
    // time.
    const hour = await this.timepicker.show('Selecione a hora de término', shown, true, start);
    if (hour) this.endHour.set(hour);
  }

  private disabledStartDateMsg(): void {
    const reason = 'O checklist já está ativo! Você não pode editar a data de início.';
    this.notice.showFeedback('Aviso', reason, 'warning');
  }
}
