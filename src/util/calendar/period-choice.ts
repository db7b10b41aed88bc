import { computed, signal } from '@angular/core';
import { dayjs } from '@/util/dates/dates';
import { timeOf, writeDateTime, writeNow } from '@/util/dates/local-date-time';
import type { EditedRecord } from '@/util/edited-record/edited-record';
import { type ChosenPeriod, type OfferedDays, PeriodDialogs } from './period-dialogs';

/** How the fields write a day alone, and a day with its hour. */
interface Formats {
  readonly day: string;
  readonly dayAndHour: string;
}

/** A wizard's start and end, whose days hold also when no hours are chosen. The fields show what is sent. */
export abstract class PeriodChoice {
  private startHour = timeOf(dayjs());
  private endHour = this.startHour;

  /** The days alone when the last choice was left before its end hour. */
  readonly startDate = signal('');
  readonly endDate = signal('');
  readonly startDateDisplay = computed(() => this.display(this.startDate()));
  readonly endDateDisplay = computed(() => this.display(this.endDate()));

  constructor(
    private readonly formats: Formats,
    private readonly dialogs = new PeriodDialogs(),
  ) {}

  abstract disabledStartDate(): boolean;

  openCalendar(): Promise<void> {
    return this.disabledStartDate() ? this.openEndCalendar() : this.openFullCalendar();
  }

  /** Takes over the server's period, unless another was chosen here. */
  follow(record: EditedRecord, start: string, end: string): void {
    if (record.follow([this.startDate, start], [this.endDate, end])) this.setStartAndEndDate(start, end);
  }

  protected offeredDays(): OfferedDays {
    return { selected: null, earliest: writeNow() };
  }

  private async openFullCalendar(): Promise<void> {
    const { startHour, endHour } = this;
    const chosen = await this.dialogs.askPeriod({ ...this.offeredDays(), startHour, endHour });
    if (!chosen) return;
    this.startDate.set(chosen.startDay);
    this.startHour = chosen.startHour ?? startHour;
    this.takeEnd(chosen);
  }

  private async openEndCalendar(): Promise<void> {
    const start = writeDateTime(this.startDate(), this.startHour);
    const chosen = await this.dialogs.askEnd({ start, end: this.endDate(), endHour: this.endHour });
    if (chosen) this.takeEnd(chosen);
  }

  private takeEnd({ startDay, endDay, endHour }: ChosenPeriod): void {
    if (!endHour) return this.endDate.set(endDay);
    this.setStartAndEndDate(writeDateTime(startDay, this.startHour), writeDateTime(endDay, endHour));
  }

  private setStartAndEndDate(start: string, end: string): void {
    this.startDate.set(start);
    this.endDate.set(end);
    this.startHour = timeOf(start);
    this.endHour = timeOf(end);
  }

  private display(date: string): string {
    return date && dayjs(date).format(date.includes(':') ? this.formats.dayAndHour : this.formats.day);
  }
}
