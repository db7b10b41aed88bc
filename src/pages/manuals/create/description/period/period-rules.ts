/*
 * Pure rules for the stores' deadline, free of signals and services: one bounds the hours offered
 * for a day, the other builds the resulting dates.
 */
import type { ManualDraft } from '@/interfaces/manuals/manual-draft';
import type { HourBounds } from '@/util/calendar/hour-bounds';
import { queryDay } from '@/util/dates/days';
import { timeOf, writeDateTime } from '@/util/dates/local-date-time';

export type PeriodDates = Pick<ManualDraft, 'dtStart' | 'dtEnd' | 'dtStoreEnd'>;

export function storeHourBounds({ dtStart, dtEnd }: PeriodDates, storeDay: string, now: string): HourBounds {
  if (storeDay === queryDay(dtEnd)) {
    return { from: storeDay === queryDay(dtStart) ? timeOf(dtStart) : '0', to: timeOf(dtEnd) };
  }
  return storeDay === queryDay(now) ? { from: timeOf(dtStart) } : {};
}

/** The stores' deadline never passes the end. */
export function withStoreDeadline(
  { dtStart, dtEnd }: Omit<PeriodDates, 'dtStoreEnd'>,
  day: string,
  hour: string,
): PeriodDates {
  const deadline = writeDateTime(day, hour);
  // Comparing as text works because the year comes first and each part has a fixed width:
  // "2026-03-10 18:01:00" is greater than "2026-03-10 18:00:00", so the end is taken.
  return { dtStart, dtEnd, dtStoreEnd: deadline < dtEnd ? deadline : dtEnd };
}
