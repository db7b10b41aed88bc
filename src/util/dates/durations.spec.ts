/*
 * Checks the limit of one hour: 59 minutes ahead counts, exactly 60 does not.
 */
import { isStartAtHand } from './durations';

describe('the start of what is published', () => {
  it.each([
    ['2026-03-01 18:00', true],
    ['2026-03-05 14:59', true],
    ['2026-03-05 15:00', false],
    ['2026-03-08 14:20:00', false],
    ['', false],
  ])('at %s is at hand on the 5th at 14:00: %s', (start, isAtHand) => {
    // Months count from 0, so 2 is March.
    expect(isStartAtHand(start, new Date(2026, 2, 5, 14).getTime())).toBe(isAtHand);
  });
});
