import type { ManualDraft } from '@/interfaces/manuals/manual-draft';
import { queryDay } from '@/util/dates/days';
import { timeOf, writeDateTime } from '@/util/dates/local-date-time';

// Days are "YYYY-MM-DD", hours "HH:mm", moments both and ":00": all of them compare as texts.

export type PeriodDates = Pick<ManualDraft, 'dtStart' | 'dtEnd' | 'dtStoreEnd'>;

/** The hours that may be chosen; any, where there is no lower bound. */
export interface HourBounds {
  readonly from?: string;
  readonly to?: string;
}

export function startHourBounds(startDay: string, now: string): HourBounds {
  return startDay === queryDay(now) ? { from: timeOf(now) } : {};
}

/** On its day the end lies neither before the start nor in the past. */
export function endHourBounds(dtStart: string, endDay: string, now: string): HourBounds {
  const bounds = [dtStart, now].filter((moment) => queryDay(moment) === endDay).map(timeOf);
  return bounds.length ? { from: bounds.sort().at(-1) } : {};
}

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
  return { dtStart, dtEnd, dtStoreEnd: deadline < dtEnd ? deadline : dtEnd };
}
