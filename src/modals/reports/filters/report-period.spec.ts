/*
 * Checks how ReportPeriod corrects the days it is given, with the clock held at 5 March 2026. A
 * table covers changes of one day, and two further tests cover the offered bounds and the return
 * to an earlier period.
 */
import { ReportPeriod } from './report-period';

type Days = readonly [start: string, end: string];

function periodOf([start, end]: Days): ReportPeriod {
  const period = new ReportPeriod();
  period.reset({ start, end });
  return period;
}

const daysOf = (period: ReportPeriod) => [period.start(), period.end()];

describe('ReportPeriod', () => {
  // The time has no zone and is therefore local. West of Greenwich a day taken from UTC could
  // already be 6 March, and the tests would fail.
  beforeEach(() => vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-05T23:30:00') }));
  afterEach(() => vi.useRealTimers());

  // A row holds the days before, the changed side, the chosen day and the days after. From
  // 2025-01-01, an end on 2026-01-01 is 365 days away and stays, while 2026-01-20 is 384 away and
  // is pulled back. A changed end is measured in whole months instead: 2026-01-20 is 12 and stays,
  // 2026-02-01 is 13 and does not.
  it.each<[Days, 'start' | 'end', string, Days]>([
    [['2025-03-05', '2026-03-05'], 'start', '2025-06-01', ['2025-06-01', '2026-03-05']],
    [['2025-06-01', '2025-08-01'], 'start', '2025-09-01', ['2025-09-01', '2026-09-01']],
    [['2025-06-01', '2026-01-01'], 'start', '2025-01-01', ['2025-01-01', '2026-01-01']],
    [['2025-06-01', '2026-01-20'], 'start', '2025-01-01', ['2025-01-01', '2026-01-01']],
    [['2025-06-01', ''], 'start', '2025-07-01', ['2025-07-01', '']],
    [['2025-01-01', '2025-06-01'], 'end', '2026-01-20', ['2025-01-01', '2026-01-20']],
    [['2025-01-01', '2025-06-01'], 'end', '2026-02-01', ['2025-01-01', '2026-01-01']],
    [['2025-06-01', '2025-08-01'], 'end', '2026-03-06', ['2025-06-01', '2026-03-05']],
  ])('of %o with the %s %s is %o', (days, changed, day, expected) => {
    const period = periodOf(days);
    if (changed === 'start') period.changeStart(day);
    else period.changeEnd(day);
    expect(daysOf(period)).toEqual(expected);
  });

  it('offers the year after the start that is in force, and everything after a reset', () => {
    const period = periodOf(['2025-06-01', '2025-08-01']);
    period.keep();
    // The year after a leap day ends on 28 February, as dayjs clamps to the month's last day.
    period.changeStart('2024-02-29');
    expect(period.endBounds()).toEqual({ earliest: '2024-02-29', latest: '2025-02-28' });
    period.restore();
    expect([daysOf(period), period.endBounds()]).toEqual([
      ['2025-06-01', '2025-08-01'],
      { earliest: '2025-06-01', latest: '2026-06-01' },
    ]);
    period.reset();
    expect([daysOf(period), period.endBounds()]).toEqual([['2025-03-05', '2026-03-05'], {}]);
  });

  it('has no days while no period with manuals was found, and begins with today', () => {
    const period = new ReportPeriod();
    // Nothing was kept before, so this replaces the initial twelve months with empty days.
    period.restore();
    expect([daysOf(period), period.isComplete()]).toEqual([['', ''], false]);
    period.begin();
    expect(daysOf(period)).toEqual(['2026-03-05', '2026-03-05']);
  });
});
