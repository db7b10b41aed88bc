import type { Dayjs } from 'dayjs/esm';
import type { DateRange } from '@/util/dates/days';

/** The days that the results cover. A range without a name has an empty code. */
export interface ResultPeriod extends DateRange {
  readonly code: string;
}

const TITLES: Readonly<Record<string, string | undefined>> = {
  WEEK: 'home.last_week',
  FORTNIGHT: 'home.last_fortnight',
  MONTH: 'home.last_month',
  QUARTER: 'home.last_quarter',
  SEMESTER: 'home.last_semester',
  YEAR: 'home.last_year',
};

/** A key. */
export function periodTitle({ code }: ResultPeriod): string {
  return TITLES[code] ?? 'home.custom_period';
}

/** `of` stands before the year, and brings its own blank. */
export function formatDescriptionTitle({ code, from, to }: ResultPeriod, of: string): string {
  const monthOf = (day: Dayjs) => `${day.format('MMMM')} ${of}${day.year()}`;
  if (code === 'MONTH') return monthOf(to);
  return [from, to].map((day) => `${day.format('DD')} ${monthOf(day)}`).join(' - ');
}
