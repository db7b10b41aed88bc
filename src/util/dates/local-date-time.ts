import type { ConfigType, Dayjs } from 'dayjs/esm';
import { dayjs } from './dates';
import { queryDay } from './days';

/** The server's "2026-03-05 14:07:00", which has no zone, as a moment of the device's time; null for anything else. */
export function readDateTime(text: string | null | undefined): Dayjs | null {
  const moment = dayjs(text || null);
  return moment.isValid() ? moment : null;
}

/** As the server takes it: a day at the time "HH:mm", or at its own time. Seconds are always "00". */
export function writeDateTime(day: ConfigType, time = timeOf(day)): string {
  return `${queryDay(day)} ${time}:00`;
}

/** The present minute in that form. */
export function writeNow(): string {
  return writeDateTime(dayjs());
}

/** As the time picker takes and gives it: "14:07". */
export function timeOf(moment: ConfigType): string {
  return dayjs(moment).format('HH:mm');
}
