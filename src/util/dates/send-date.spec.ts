/*
 * Checks the three outcomes: a time for today, a rounded distance for earlier days, nothing
 * without a date.
 */
import { dayjs } from './dates';
import { formatSendDate } from './send-date';

it.each([
  ['2026-03-05 00:07:00', '00:07'],
  ['2026-03-04 23:00:00', '10 horas'],
  ['2026-02-05 09:00:00', '1 mês'],
  ['', ''],
  [undefined, ''],
])('writes what was sent at %s as "%s"', (date, text) => {
  expect(formatSendDate(date, dayjs('2026-03-05 09:00:00'))).toBe(text);
});
