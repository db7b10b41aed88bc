/*
 * Picks the largest fitting unit for the time left and puts it into words.
 */
import type { TranslateService } from '@ngx-translate/core';
import type { Manual } from '@/interfaces/manuals/manual';
import { DAY, daysAndHours, HOUR, millisecondsUntil, MINUTE } from '@/util/dates/durations';

/**
 * Only `instant` is needed, so a test can pass a small object.
 */
type Texts = Pick<TranslateService, 'instant'>;

/** The time until a manual starts, or else until it ends, finer than the lists tell it; empty once it has ended. */
export function timeLeft(
  { dtStart, dtEnd }: Pick<Manual, 'dtStart' | 'dtEnd'>,
  texts: Texts,
  now = Date.now(),
): string {
  const start = millisecondsUntil(dtStart, now);
  if (start > 0) return `${texts.instant('common.starts_in')} ${untilStart(start, texts)} `;

  const end = millisecondsUntil(dtEnd, now);
  // The limits are exclusive: exactly 24 hours is still told in hours.
  if (end > DAY) return texts.instant('common.time_remaining', daysAndHours(end));
  // Rounded to the nearest hour, so 5 h 50 min reads 6.
  if (end > HOUR) return texts.instant('common.hours_remaining', { hours: Math.round(end / HOUR) });
  return end > 0 ? texts.instant('common.minutes_remaining', { minutes: Math.round(end / MINUTE) }) : '';
}

function untilStart(start: number, texts: Texts): string {
  if (start > DAY) {
    const { days, hours } = daysAndHours(start);
    return `${days}d e ${hours}h`;
  }
  // Rounded down, unlike the time until the end: 5 h 50 min reads 5h.
  if (start > HOUR) return `${Math.floor(start / HOUR)}h`;
  const minutes = Math.round(start / MINUTE);
  return `${minutes} ${texts.instant(minutes > 1 ? 'common.minutes' : 'common.minute')}`;
}
