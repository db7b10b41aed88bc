/*
 * Checks the wording of the time left for manuals, shipments and announcements, and the greeting,
 * against a clock fixed at NOW. The first three tables give start and end as offsets in
 * milliseconds, which `at` turns into date strings. `texts` takes the place of the translations,
 * so a row shows which key was chosen and with which numbers.
 */
import { AnnouncementUtils } from '@/util/announcements/announcement-utils';
import { dayjs } from '@/util/dates/dates';
import { DAY, HOUR, MINUTE } from '@/util/dates/durations';
import { greetingAt } from '@/util/dates/greeting';
import { manualTimeLeft, shipmentTimeLeft } from './time-left';

const NOW = new Date(2026, 5, 10, 12).getTime();
const PAST = -90 * DAY;
const FAR = 90 * DAY;

/**
 * The string carries neither zone nor milliseconds. NOW is a whole second of local time and the
 * offsets are whole seconds too, so nothing is cut off.
 */
const at = (offset: number) => dayjs(NOW + offset).format('YYYY-MM-DD HH:mm:ss');
/** Shows the key without its section, and the values that it was given. */
const texts = {
  instant: (key: string | string[], values: object = {}) =>
    [String(key).replace('common.', ''), ...Object.entries(values).map((value) => value.join('='))].join(':'),
};

// A start still ahead decides alone, so FAR serves as the end there. Some rows sit on the limits:
// exactly a day reads 24h, and exactly an hour left reads 60 minutes.
it.each([
  [45 * DAY + 3 * HOUR, FAR, 'starts_in 45d and 3h ', true],
  [DAY, FAR, 'starts_in 24h ', true],
  [90 * MINUTE, FAR, 'starts_in 2h ', true],
  [25 * MINUTE, FAR, 'starts_in 25min ', true],
  [0, 2 * DAY + 14 * HOUR, 'time_remaining:days=2:hours=14', false],
  [PAST, 5 * HOUR + 50 * MINUTE, 'hours_remaining:hours=5', false],
  [PAST, HOUR, 'minutes_remaining:minutes=60', false],
  [PAST, 40_000, 'minutes_remaining:minutes=1', false],
  [PAST, 0, '', false],
])('a manual that starts in %d ms and ends in %d reads "%s"', (start, end, timeLeft, isFuture) => {
  expect(manualTimeLeft({ dtStart: at(start), dtEnd: at(end) }, texts, NOW)).toEqual({ timeLeft, isFuture });
});

// Hours are rounded here, unlike a manual's remaining ones: 5 h 30 min read 6h, and 20 minutes
// read 0h.
it.each([
  [2 * DAY + 23 * HOUR, FAR, 'starts_in 2d and 23h '],
  [20 * MINUTE, FAR, 'starts_in 0h '],
  [PAST, 2 * DAY + 12 * HOUR, 'remaining 2d and 12h '],
  [PAST, 5 * HOUR + 30 * MINUTE, 'remaining 6h '],
  [PAST, -MINUTE, ''],
])('a shipment that starts in %d ms and ends in %d reads "%s"', (start, end, timeLeft) => {
  expect(shipmentTimeLeft({ startDate: at(start), endDate: at(end) }, texts, NOW)).toBe(timeLeft);
});

it.each([
  ['NV', 39 * DAY + 13 * HOUR, FAR, 'starts_in 40 days', 'default'],
  ['LD', 10 * MINUTE, FAR, 'starts_in 0 hours', 'green'],
  ['NV', PAST, DAY + 10 * HOUR, 'day_remaining:days=1', 'default'],
  ['NV', PAST, DAY + 14 * HOUR, 'days_remaining:days=2', 'default'],
  ['NV', PAST, 150 * MINUTE, 'hours_remaining_not_abbr:hours=2', 'default'],
  ['PB', PAST, 150 * MINUTE, 'hours_remaining_not_abbr:hours=2', 'red'],
  ['AB', PAST, 45 * MINUTE, 'minutes_remaining:minutes=45', 'red'],
  ['NV', PAST, 30_000, '', 'red'],
  ['NV', PAST, -HOUR, 'hour_delay:hours=1', 'red'],
  ['NV', PAST, -DAY, '', 'red'],
  ['NV', PAST, -2.5 * DAY, 'days_delay:days=2', 'red'],
  ['LD', PAST, -3 * DAY, 'days_finished:days=3', 'default'],
  ['office', PAST, -3 * DAY, 'days_finished:days=3', 'default'],
])(
  'an announcement ("%s") that starts in %d ms and ends in %d reads "%s"',
  (code, start, end, timeLeft, color) => {
    const announcement = { dtStart: at(start), dtEnd: at(end), status: { code } };
    // The code `office` doubles as the switch to a reader who is not a store.
    const options = { isStore: code !== 'office', now: NOW };
    expect(AnnouncementUtils.getTimeLeft(announcement, texts, options)).toEqual({ timeLeft, color });
  },
);

it('greets by the hour', () => {
  expect([0, 11, 12, 19, 20].map(greetingAt).map((key) => key.split('_')[1])).toEqual([
    'morning',
    'morning',
    'afternoon',
    'afternoon',
    'evening',
  ]);
});
