/*
 * Checks the unit, the singular or plural key and the direction of a deadline's text against a
 * fixed moment.
 */
import { dayjs } from '@/util/dates/dates';
import { DAY, HOUR, MINUTE } from '@/util/dates/durations';
import { deadlineText } from './deadline-text';

const NOW = dayjs('2026-03-10T12:00:00');
/**
 * Returns key and values as one string, so each case checks both.
 */
const texts = { instant: (key: string, values: object) => `${key} ${JSON.stringify(values)}` };

// Parts of a unit are dropped: a minute short of a day gives 23 hours. NaN reaches no unit, hence
// "-".
it.each([
  [25 * HOUR, 'common.day_remaining {"days":1}'],
  [2 * DAY, 'common.days_remaining {"days":2}'],
  [DAY - MINUTE, 'common.hours_remaining_not_abbr {"hours":23}'],
  [MINUTE, 'dashboard.minute_remaining {"minutes":1}'],
  [MINUTE - 1000, '-'],
  [-30 * MINUTE, 'dashboard.delayed_minutes {"minutes":30}'],
  [-HOUR, 'dashboard.delayed_hour {"hours":1}'],
  [-25 * HOUR, 'dashboard.delayed_day {"days":1}'],
  [NaN, '-'],
])('a deadline %d ms away reads "%s"', (distance, expected) => {
  expect(deadlineText(NOW.add(distance, 'ms'), texts, NOW.valueOf())).toBe(expected);
});
