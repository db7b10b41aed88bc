/*
 * Checks the first day of each period and which periods get their name back.
 */
import { type PeriodCode, periodOf, periodUntilToday, queryDay } from './days';

describe('periods that end today', () => {
  // The last day of a long month, late in the evening: six months back there is no 31 February, so
  // SEMESTER begins on the 28th.
  beforeEach(() => vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-08-31T23:30:00') }));
  afterEach(() => vi.useRealTimers());

  it.each<[PeriodCode, string, string]>([
    ['TODAY', '2026-08-31', ''],
    ['WEEK', '2026-08-24', 'WEEK'],
    ['FORTNIGHT', '2026-08-16', ''],
    ['MONTH', '2026-07-31', 'MONTH'],
    ['QUARTER', '2026-05-31', ''],
    ['SEMESTER', '2026-02-28', 'SEMESTER'],
    ['YEAR', '2025-08-31', 'YEAR'],
  ])('%s begins on %s and is recognised as "%s"', (code, first, recognised) => {
    const period = periodUntilToday(code);
    expect([period.from, period.to].map(queryDay)).toEqual([first, '2026-08-31']);
    expect(periodOf(period)).toBe(recognised);
    // The right length is not enough: a period that ended yesterday has no name.
    expect(periodOf({ ...period, to: period.to.subtract(1, 'day') })).toBe('');
  });
});
