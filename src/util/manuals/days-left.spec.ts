/*
 * Checks the wording of a deadline together with the pipe that writes its days: 12 hours ahead
 * already counts as one day, 11 hours either way as today.
 */
import { SubtractDatePipe } from '@/pipes/subtract-date.pipe';
import { getDiffDays } from './days-left';

describe('getDiffDays', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  it.each([
    [36, 'common.days_remaining'],
    [12, 'common.day_remaining'],
    [11, 'store.ends_today'],
    [-11, 'store.ends_today'],
    [-13, 'common.completed_part'],
    [NaN, null],
  ])('words a deadline %d hours ahead as %s', (hours, key) => {
    expect(getDiffDays(new SubtractDatePipe().transform(Date.now() + hours * 3_600_000))).toBe(key);
  });
});
