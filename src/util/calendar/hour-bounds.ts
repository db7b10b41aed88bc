import { queryDay } from '@/util/dates/days';
import { timeOf } from '@/util/dates/local-date-time';

// Days are "YYYY-MM-DD", hours "HH:mm", moments both and ":00": all of them compare as texts.

/** The hours that may be chosen; any, where there is no lower bound. */
export interface HourBounds {
  readonly from?: string;
  readonly to?: string;
}

export function startHourBounds(startDay: string, now: string): HourBounds {
  return startDay === queryDay(now) ? { from: timeOf(now) } : {};
}

/** On its day the end lies neither before the start nor in the past. */
export function endHourBounds(start: string, endDay: string, now: string): HourBounds {
  const bounds = [start, now].filter((moment) => queryDay(moment) === endDay).map(timeOf);
  return bounds.length ? { from: bounds.sort().at(-1) } : {};
}
