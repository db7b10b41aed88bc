import { readDateTime } from './local-date-time';

// In milliseconds. A day is always 24 hours here.
export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** Milliseconds until a time of the server's: negative once it has passed, and NaN for a text that is no time. */
export function millisecondsUntil(dateTime: string, now: number): number {
  return (readDateTime(dateTime)?.valueOf() ?? NaN) - now;
}

/** The whole days of a duration, and the whole hours that are left over. */
export function daysAndHours(duration: number): { readonly days: number; readonly hours: number } {
  return { days: Math.floor(duration / DAY), hours: Math.floor((duration % DAY) / HOUR) };
}

/** Of a position in a medium, written like "00:01:30". */
export function secondsOf(position?: string | null): number {
  return (position ?? '0').split(':').reduce((seconds, part) => seconds * 60 + Number(part), 0);
}

/** What is published keeps its start from an hour before it. */
export function isStartAtHand(start: string, now = Date.now()): boolean {
  return millisecondsUntil(start, now) < HOUR;
}
