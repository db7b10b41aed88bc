/*
 * Checks the title key and the written range of a period, for named codes and for a range without
 * a name.
 */
import { dayjs } from '@/util/dates/dates';
import { formatDescriptionTitle, periodTitle } from './results';

describe("a store's results", () => {
  // One range serves all rows, so the code alone makes the MONTH row drop the first day.
  const days = { from: dayjs('2025-12-05'), to: dayjs('2026-03-20') };

  it.each([
    ['MONTH', 'home.last_month', 'março de 2026'],
    ['QUARTER', 'home.last_quarter', '05 dezembro de 2025 - 20 março de 2026'],
    ['', 'home.custom_period', '05 dezembro de 2025 - 20 março de 2026'],
  ])('name the period "%s"', (code, title, description) => {
    expect(periodTitle({ code, ...days })).toBe(title);
    expect(formatDescriptionTitle({ code, ...days }, 'de ')).toBe(description);
  });
});
