/*
 * Checks the wording of the remaining time on both sides of its limits, against a fixed clock.
 */
import { dayjs } from '@/util/dates/dates';
import { DAY, HOUR, MINUTE } from '@/util/dates/durations';
import { timeLeft } from './time-left';

/**
 * Months count from zero, so this is noon on 10 June, local time.
 */
const NOW = new Date(2026, 5, 10, 12).getTime();

const fromNow = (offset: number) => dayjs(NOW + offset).format('YYYY-MM-DD HH:mm:ss');
/**
 * Joins key and values with slashes, which makes the passed numbers visible in the result.
 */
const texts = { instant: (key: string | string[], values = {}) => [key, ...Object.values(values)].join('/') };

// Durations of 5 h 50 min appear twice: 5 before the start, 6 before the end.
it.each([
  [40 * DAY + 5 * HOUR, 50 * DAY, 'common.starts_in 40d e 5h '],
  [DAY, 50 * DAY, 'common.starts_in 24h '],
  [5 * HOUR + 50 * MINUTE, DAY, 'common.starts_in 5h '],
  [HOUR, DAY, 'common.starts_in 60 common.minutes '],
  [MINUTE, DAY, 'common.starts_in 1 common.minute '],
  [0, 2 * DAY + 14 * HOUR, 'common.time_remaining/2/14'],
  [-DAY, 5 * HOUR + 50 * MINUTE, 'common.hours_remaining/6'],
  [-DAY, 40 * MINUTE, 'common.minutes_remaining/40'],
  [-DAY, 0, ''],
])('a manual from %d ms to %d ms reads "%s"', (start, end, text) => {
  expect(timeLeft({ dtStart: fromNow(start), dtEnd: fromNow(end) }, texts, NOW)).toBe(text);
});
