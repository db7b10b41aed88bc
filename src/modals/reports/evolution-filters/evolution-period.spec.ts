/*
 * Checks how a period corrects itself when one of its months changes, and which end months it
 * offers. The table covers changes to an existing period; the second test follows a new one from
 * its first start.
 */
import { EvolutionPeriod } from './evolution-period';

type Months = readonly [start: string, end: string];

/**
 * The period takes a function, just as the modal gives it an input signal.
 */
const periodOf = ([startDate, endDate]: Months) => new EvolutionPeriod(() => ({ startDate, endDate }));

describe('EvolutionPeriod', () => {
  // Start and end lie at most six months apart. A start of 2026-01 before an end of 2026-08 would
  // make seven, so the end moves to the start. An end too far off is capped: from 2026-01, 2026-09
  // becomes 2026-07.
  it.each<[Months, 'start' | 'end', string, Months, boolean]>([
    [['2026-02', '2026-08'], 'start', '2026-03', ['2026-03', '2026-08'], true],
    [['2026-02', '2026-08'], 'start', '2026-02', ['2026-02', '2026-08'], false],
    [['2026-02', '2026-08'], 'start', '2026-01', ['2026-01', '2026-01'], true],
    [['2026-02', '2026-08'], 'start', '2026-09', ['2026-09', '2026-09'], true],
    [['2025-11', '2025-12'], 'end', '2026-05', ['2025-11', '2026-05'], true],
    [['2026-01', '2026-02'], 'end', '2026-09', ['2026-01', '2026-07'], true],
    [['2026-01', '2026-02'], 'end', '2025-03', ['2026-01', '2026-07'], true],
    [['2026-01', '2026-02'], 'end', '2025-11', ['2026-01', '2025-11'], true],
    [['2026-01', '2026-07'], 'end', '2026-12', ['2026-01', '2026-07'], false],
  ])('of %o with the %s %s is %o', (months, changed, month, expected, isOther) => {
    const period = periodOf(months);
    // The result tells whether the period differs from before, so an end capped to the month it
    // already had gives false.
    expect(changed === 'start' ? period.changeStart(month) : period.changeEnd(month)).toBe(isOther);
    expect([period.start(), period.end()]).toEqual(expected);
  });

  it('offers the months after a start that the user has chosen, not after one that was there', () => {
    // Late on a month's last day, when UTC may already be in September, the local month must
    // count.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-08-31T23:30:00') });
    const period = new EvolutionPeriod(() => undefined);
    period.begin();
    expect([period.start(), period.endBounds()]).toEqual(['2026-08', {}]);
    // Choosing the month already filled in still counts as the user's choice and brings the
    // bounds.
    period.changeStart('2026-08');
    expect(period.endBounds()).toEqual({ earliest: '2026-08', latest: '2027-02' });
    vi.useRealTimers();
  });
});
