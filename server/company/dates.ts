import dayjs from 'dayjs';
import 'dayjs/locale/pt-br.js';
import relativeTime from 'dayjs/plugin/relativeTime.js';
import type { Language } from '../../src/interfaces/account/user.ts';

dayjs.extend(relativeTime);

/** How the server writes a date with its time: local time, and earlier texts sort first. */
export const DATE_TIME = 'YYYY-MM-DD HH:mm:ss';

/** So many days from today, at a time of that day. */
export function onDay(days: number, time: string): string {
  const today = new Date();
  // As if in UTC, which alone is written without a locale's help.
  const day = new Date(Date.UTC(today.getFullYear(), today.getMonth(), today.getDate() + days));
  return `${day.toISOString().slice(0, 10)} ${time}:00`;
}

/** In milliseconds. Samples are told up to this moment, so that they are the same at whatever hour they are made. */
export function startOfToday(): number {
  return dayjs().startOf('day').valueOf();
}

export function dateTime(milliseconds: number): string {
  return dayjs(milliseconds).format(DATE_TIME);
}

export function now(): string {
  return dateTime(Date.now());
}

/** One of the server's dates as people read it: "05/03/2026 08:00". */
export function readable(time: string | number): string {
  return dayjs(time).format('DD/MM/YYYY HH:mm');
}

/** "há 2 horas" */
export function ago(date: Date, language: Language = 'pt-br'): string {
  return dayjs(date).locale(language).fromNow();
}

/** Whether something ran on a day of the period; a missing end is open. Days are "YYYY-MM-DD". */
export function isWithin(
  { start, end }: { readonly start: string; readonly end: string },
  first: string | null,
  last: string | null,
): boolean {
  return (!first || end.slice(0, 10) >= first) && (!last || start.slice(0, 10) <= last);
}
