import type { ConfigType, Dayjs } from 'dayjs/esm';
import { dayjs } from './dates';

/** Two days and those between them. */
export interface DateRange {
  readonly from: Dayjs;
  readonly to: Dayjs;
}

/** As users read it: "05 mar 2026". */
export function formatDay(day: ConfigType): string {
  return dayjs(day).format('DD MMM YYYY');
}

/** As queries carry it: "2026-03-05". */
export function queryDay(day: ConfigType): string {
  return dayjs(day).format('YYYY-MM-DD');
}

/** The last 12 months. */
export function lastYear(): DateRange {
  const to = dayjs().startOf('day');
  return { from: to.subtract(12, 'months'), to };
}
