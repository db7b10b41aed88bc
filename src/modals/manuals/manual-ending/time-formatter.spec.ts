/*
 * Checks the formatter for deadlines ahead, past and whole days away.
 */
import { timeFormatter } from './time-formatter';

describe('timeFormatter', () => {
  afterEach(() => vi.useRealTimers());

  it.each([
    ['2026-03-11 14:30:59', '2h 30m '],
    ['2026-03-10 10:30:00', '-1h -30m '],
    ['2026-03-10 11:30:00', '0h -30m '],
    ['2026-03-12 12:00:00', '0h 0m '],
  ])('at noon on the 10th, %s is "%s" away', (deadline, left) => {
    // Months count from 0 here, so 2 is March.
    vi.setSystemTime(new Date(2026, 2, 10, 12));
    expect(timeFormatter(deadline)).toBe(left);
  });
});
