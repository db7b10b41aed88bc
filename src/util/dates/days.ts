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

/** How far the periods that end today reach back. */
const LENGTHS = {
  TODAY: [0, 'days'],
  WEEK: [7, 'days'],
  FORTNIGHT: [15, 'days'],
  MONTH: [1, 'month'],
  QUARTER: [3, 'months'],
  SEMESTER: [6, 'months'],
  YEAR: [12, 'months'],
} as const;

/** A period that ends today, as the device and the server know it. */
export type PeriodCode = keyof typeof LENGTHS;

export function periodUntilToday(code: PeriodCode): DateRange {
  const to = dayjs().startOf('day');
  const [count, unit] = LENGTHS[code];
  return { from: to.subtract(count, unit), to };
}

/** What a period dialog begins with. It is a day or two off the period "MONTH". */
export function last30Days(): DateRange {
  const to = dayjs().startOf('day');
  return { from: to.subtract(30, 'days'), to };
}

/** The period that consists of these days, as a user would call it; empty when it has no name. */
export function periodOf({ from, to }: DateRange): PeriodCode | '' {
  const isSame = (code: PeriodCode): boolean => {
    const period = periodUntilToday(code);
    return from.isSame(period.from, 'day') && to.isSame(period.to, 'day');
  };
  return (['WEEK', 'MONTH', 'SEMESTER', 'YEAR'] as const).find(isSame) ?? '';
}
