/*
 * Checks that slashed patterns name the month in English only, and that others stay as they are.
 */
import { dayjs } from './dates';

// The locale is global, and each case leaves it at English.
afterEach(() => dayjs.locale('pt-br'));

it.each([
  ['DD/MM/YYYY HH:mm', '05/12/2026 14:07', '05 Dec 2026 14:07'],
  ['DD/MM/YY, HH:mm', '05/12/26, 14:07', '05 Dec 2026, 14:07'],
  ['DD/MM - HH:mm', '05/12 - 14:07', '05 Dec - 14:07'],
  ['MM/YYYY', '12/2026', 'Dec 2026'],
  ['MMM/YY', 'dez/26', 'Dec 2026'],
  ['YYYY-MM-DD HH:mm', '2026-12-05 14:07', '2026-12-05 14:07'],
])('writes a day by %s as %s, and in English as %s', (pattern, portuguese, english) => {
  const day = dayjs('2026-12-05 14:07:00');
  expect(day.format(pattern)).toBe(portuguese);
  dayjs.locale('en');
  // An instance keeps the locale it was created with, hence a new one.
  expect(dayjs(day.valueOf()).format(pattern)).toBe(english);
});
