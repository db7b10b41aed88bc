/*
 * Runs timeLimit against a fixed clock, on both sides of the deadline and of the one-day border
 * between time left and date.
 */
import { dayjs } from '@/util/dates/dates';
import { timeLimit } from './time-limit';

describe("a task's time limit", () => {
  // Passed in as the present, so the expected texts don't depend on the day of the run.
  const now = dayjs('2026-03-20 15:00:00');

  it.each([
    [30, false, '0h 30m ', 'stopwatch'],
    [24 * 60, false, '0h 0m ', 'stopwatch'],
    [24 * 60 + 1, false, '21 mar | 15:01', 'Calendar'],
    [-5, false, '0h -5m ', 'stopwatch'],
    [-190, true, '3h 10m ', 'stopwatch'],
    [-48 * 60, true, '18 mar | 15:00', 'Calendar'],
  ])('%d minutes ahead, late: %s, reads "%s"', (minutes, isLate, text, icon) => {
    expect(timeLimit(now.add(minutes, 'minutes'), isLate, now.valueOf())).toEqual({
      text,
      icon: expect.stringContaining(icon),
    });
  });
});
