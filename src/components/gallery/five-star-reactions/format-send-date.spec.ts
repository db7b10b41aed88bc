/*
 * Checks formatSendDate against a fixed now of 09:00, so the expected texts don't depend on the
 * day of the run.
 */
import { dayjs } from '@/util/dates/dates';
import { formatSendDate } from './format-send-date';

// A reaction 10 hours old gets the elapsed time because it fell on the day before.
it.each([
  ['2026-03-05 00:07:00', '00:07'],
  ['2026-03-04 23:00:00', '10 horas'],
  ['2026-02-05 09:00:00', '1 mês'],
  ['', ''],
  [undefined, ''],
])('writes a reaction of %s as "%s"', (date, text) => {
  expect(formatSendDate(date, dayjs('2026-03-05 09:00:00'))).toBe(text);
});
