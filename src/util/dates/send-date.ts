import { dayjs } from './dates';
import { readDateTime, timeOf } from './local-date-time';

/** When something was sent: its time if that was today, else how long ago it was. */
export function formatSendDate(date: string | null | undefined, now = dayjs()): string {
  const sent = readDateTime(date);
  if (!sent) return '';
  return sent.isSame(now, 'day') ? timeOf(sent) : sent.from(now, true);
}
