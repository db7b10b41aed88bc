import { dayjs } from '@/util/dates/dates';
import { readDateTime, timeOf } from '@/util/dates/local-date-time';

/** Today's reactions by their time of day, earlier ones by how long ago they are. */
export function formatSendDate(date: string | null | undefined, now = dayjs()): string {
  const sent = readDateTime(date);
  if (!sent) return '';
  return sent.isSame(now, 'day') ? timeOf(sent) : sent.from(now, true);
}
