import { computed, signal } from '@angular/core';
import { dayjs } from '@/util/dates/dates';
import { queryDay } from '@/util/dates/days';

const MOST_MONTHS = 12;
const MOST_DAYS = 365;

interface Days {
  /** Like "2026-03-05"; the empty text when there is none. */
  readonly start: string;
  readonly end: string;
}

const NO_DAYS: Days = { start: '', end: '' };

/** The days of a report. Where a period has no manuals, it goes back to the last one that had some. */
export class ReportPeriod {
  private readonly days = signal(lastYear());
  private fruitful = NO_DAYS;

  readonly start = computed(() => this.days().start);
  readonly end = computed(() => this.days().end);
  /** What is offered for the end: everything, until the user has chosen a start. */
  readonly endBounds = signal<{ readonly earliest?: string; readonly latest?: string }>({});
  readonly isComplete = computed(() => !!this.start() && !!this.end());

  /** The last twelve months, unless other days are given. */
  reset(days: Days = lastYear()): void {
    this.days.set(days);
    this.endBounds.set({});
  }

  /** Whoever opens the choice of a day has today, also when they leave it without one. */
  begin(): void {
    const today = queryDay(dayjs());
    this.days.update(({ start, end }) => ({ start: start || today, end: end || today }));
  }

  changeStart(start: string): void {
    const latest = yearAfter(start);
    const { end } = this.days();
    const isTooFar = end && (end < start || dayjs(end).diff(start, 'days') > MOST_DAYS);
    this.days.set({ start, end: isTooFar ? latest : end });
    this.endBounds.set({ earliest: start, latest });
  }

  changeEnd(chosen: string): void {
    const { start } = this.days();
    const today = queryDay(dayjs());
    const end = chosen > today ? today : chosen;
    const isTooFar = Math.abs(dayjs(end).diff(start, 'months')) > MOST_MONTHS;
    this.days.set({ start, end: isTooFar ? yearAfter(start) : end });
  }

  keep(): void {
    this.fruitful = this.days();
  }

  restore(): void {
    const { start } = this.fruitful;
    this.days.set(this.fruitful);
    this.endBounds.set(start ? { earliest: start, latest: yearAfter(start) } : {});
  }
}

function yearAfter(day: string): string {
  return queryDay(dayjs(day).add(MOST_MONTHS, 'months'));
}

function lastYear(): Days {
  const today = dayjs();
  return { start: queryDay(today.subtract(MOST_MONTHS, 'months')), end: queryDay(today) };
}
