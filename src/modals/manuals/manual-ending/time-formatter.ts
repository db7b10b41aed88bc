import { dayjs } from '@/util/dates/dates';

/** Hours and minutes until a deadline, without whole days; both negative once it has passed. */
export function timeFormatter(dataEnd: string): string {
  const minutes = dayjs(dataEnd).diff(dayjs(), 'minutes');
  return `${Math.trunc(minutes / 60) % 24}h ${minutes % 60}m `;
}
