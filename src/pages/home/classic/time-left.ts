/*
 * Turns the start and the end of a manual or a shipment into a short text. A start still ahead
 * wins; after it the end counts, and a shipment whose end has passed gives an empty text. The two
 * kinds share the wording in days and hours but round what remains differently.
 */
import type { TranslateService } from '@ngx-translate/core';
import type { Checklist } from '@/interfaces/shipments/checklist';
import { DAY, daysAndHours, HOUR, millisecondsUntil, MINUTE } from '@/util/dates/durations';
import { ManualUtils } from '@/util/manuals/manual-utils';

type Texts = Pick<TranslateService, 'instant'>;

/** The time until a manual starts, or else until its deadline. Once that has passed, it tells who is late. */
export function manualTimeLeft(
  manual: Parameters<typeof ManualUtils.isLate>[0],
  texts: Texts,
  now = Date.now(),
): { readonly timeLeft: string; readonly isFuture: boolean } {
  const start = millisecondsUntil(manual.dtStart, now);
  if (start > 0) {
    // Exactly an hour still reads 60min, while 90 minutes read 2h, since these hours are rounded.
    const span = start > HOUR ? inDaysOrHours(start, texts) : `${Math.round(start / MINUTE)}min `;
    return { timeLeft: `${texts.instant('common.starts_in')} ${span}`, isFuture: true };
  }
  const left = millisecondsUntil(ManualUtils.deadlineOf(manual), now);
  const timeLeft = ManualUtils.isLate(manual) ? texts.instant('home.late_masc') : remaining(left, texts);
  return { timeLeft, isFuture: false };
}

/** The same for a shipment, which is never counted in minutes. */
export function shipmentTimeLeft(
  { startDate, endDate }: Pick<Checklist, 'startDate' | 'endDate'>,
  texts: Texts,
  now = Date.now(),
): string {
  const start = millisecondsUntil(startDate, now);
  const end = millisecondsUntil(endDate, now);
  if (start > 0) return `${texts.instant('common.starts_in')} ${inDaysOrHours(start, texts)}`;
  return end > 0 ? `${texts.instant('common.remaining')} ${inDaysOrHours(end, texts)}` : '';
}

function remaining(end: number, texts: Texts): string {
  if (end > DAY) return texts.instant('common.time_remaining', daysAndHours(end));
  // Cut, not rounded, so that 5 h 50 min do not promise a sixth hour.
  if (end > HOUR) return texts.instant('common.hours_remaining', { hours: Math.floor(end / HOUR) });
  // 40 seconds round up to 1 minute, but less than 30 round down to 0.
  return end > 0 ? texts.instant('common.minutes_remaining', { minutes: Math.round(end / MINUTE) }) : '';
}

function inDaysOrHours(duration: number, texts: Texts): string {
  // A full day still reads 24h. Both forms end in a space, which stays in the text that callers
  // get.
  if (duration <= DAY) return `${Math.round(duration / HOUR)}h `;
  const { days, hours } = daysAndHours(duration);
  return `${days}d ${texts.instant('common.and')} ${hours}h `;
}
