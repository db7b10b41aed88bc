import type { Dayjs } from 'dayjs/esm';
import { DAY, HOUR, MINUTE } from '@/util/dates/durations';

/** Within a day of its deadline a task tells the time that is left, or by which it is late; otherwise the deadline. */
export function timeLimit(deadline: Dayjs, isLate: boolean, now: number): { icon: string; text: string } {
  const duration = (isLate ? -1 : 1) * (deadline.valueOf() - now);
  if (duration > DAY)
    return { icon: 'Iconly/Light/16/Basic-Calendar', text: deadline.format('DD MMM | HH:mm') };
  return {
    icon: 'Iconly/Light/18/Time-stopwatch',
    text: `${Math.trunc((duration % DAY) / HOUR)}h ${Math.trunc((duration % HOUR) / MINUTE)}m `,
  };
}
