/*
 * Checks what PeriodFilter makes of a kept choice, and that its result can be kept and taken up
 * again.
 */
import { dayjs } from './dates';
import { PeriodFilter, type SelectedPeriod } from './period-filter';

/**
 * One day as text and one as a Date, since a kept period may hold either.
 */
const OLD_DAYS = { start: dayjs('2026-01-05').format(), end: dayjs('2026-01-20').toDate() };

describe('PeriodFilter', () => {
  // The application was opened the evening before.
  beforeEach(() => vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-09T22:00:00') }));
  // Without this the frozen clock would stay in place for later tests.
  afterEach(() => vi.useRealTimers());

  it.each<[string, ConstructorParameters<typeof PeriodFilter>[0], string, string, string]>([
    ['nothing', null, 'WEEK', '2026-03-03', '2026-03-10'],
    ['an empty list', [], 'WEEK', '2026-03-03', '2026-03-10'],
    [
      'the days of an old month',
      [{ value: 'MONTH', options: OLD_DAYS }],
      'MONTH',
      '2026-02-10',
      '2026-03-10',
    ],
    ['a period without an option', [{ value: 'QUARTER' }], 'WEEK', '2026-03-03', '2026-03-10'],
    ['chosen days', [{ value: 'CUSTOM', options: OLD_DAYS }], 'CUSTOM', '2026-01-05', '2026-01-20'],
  ])('takes up %s', (_, kept, value, start, end) => {
    const filter = new PeriodFilter(kept);
    // Midnight passes after the filter was created. Periods that end today must follow, so the
    // week ends on the 10th, not the 9th; chosen days stay put.
    vi.setSystemTime(new Date('2026-03-10T08:00:00'));
    const [chosen] = filter.getSelectedOptionsValues();
    expect(chosen.value).toBe(value);
    expect(days(chosen)).toEqual([start, end]);
    // The round trip: what the filter gives out must lead a new filter to the same days.
    expect(days(new PeriodFilter([chosen]).getSelectedOptionsValues()[0])).toEqual([start, end]);
  });
});

function days({ options: { start, end } }: SelectedPeriod): string[] {
  return [start, end].map((day) => dayjs(day).format('YYYY-MM-DD'));
}
