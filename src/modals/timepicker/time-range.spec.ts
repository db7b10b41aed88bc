/*
 * Checks which hours and minutes a time range offers, and how typed values are brought into it.
 * The tables cover open and closed ends, starts between two quarters, and hours at either edge.
 * Later cases show that picking an hour changes what a typed minute may be.
 */
import { TimeRange } from './time-range';

// The end's minute is left out, so 17:30 offers 00 and 15 in hour 17. A start of 09:20 is rounded
// up to 30 in hour 09 and has no effect in hour 10.
it.each([
  // start, end, picked hour, hours offered, minutes offered
  [undefined, undefined, '07', '00 to 23', '00 15 30 45'],
  ['09:20', '', '09', '09 to 23', '30 45'],
  ['09:20', '', '10', '09 to 23', '00 15 30 45'],
  ['14:45', '', '14', '14 to 23', '45'],
  ['0', '17:30', '00', '00 to 17', '00 15 30 45'],
  ['0', '17:30', '17', '00 to 17', '00 15'],
  ['0', '17:00', '17', '00 to 17', '00'],
  ['0', '17:59', '17', '00 to 17', '00 15 30 45'],
  ['14:10', '14:50', '14', '14 to 14', '15 30 45'],
  // A start whose hour has no quarter left offers itself.
  ['14:50', '', '14', '14 to 23', '50'],
  ['14:10', '14:12', '14', '14 to 14', '10'],
])('from %s to "%s", hour %s: offers hours %s, minutes %s', (start, end, hour, hours, minutes) => {
  const range = new TimeRange(start, end);
  expect(`${range.hours[0]} to ${range.hours.at(-1)}`).toBe(hours);
  expect(range.pickHour(hour).join(' ')).toBe(minutes);
});

// An hour outside the range moves to the nearer edge: 30 becomes 23 without an end and 17 with an
// end at 17:30.
it.each([
  ['30', '09:00', '', '23'],
  ['30', '09:00', '17:30', '17'],
  ['5', '00:00', '', '05'],
  ['2', '09:00', '', '09'],
])('hour %s typed from %s to "%s" becomes %s', (typed, start, end, hour) => {
  expect(new TimeRange(start, end).typeHour(typed)).toBe(hour);
});

// Unlike the grid, typing allows the end's own minute: 45 in hour 17 becomes 30.
it.each([
  // typed minute, its hour, whether that hour was picked from the grid, result
  ['75', '15', false, '59'],
  ['7', '15', false, '07'],
  ['10', '15', false, '10'],
  ['10', '14', false, '20'],
  ['10', '14', true, '30'],
  ['45', '17', false, '30'],
])(
  'minute %s typed in hour %s from 14:20 to 17:30 (picked: %s) becomes %s',
  (typed, hour, picked, minute) => {
    const range = new TimeRange('14:20', '17:30');
    // Picking hour 14 raises the lowest typed minute from 20 to 30, the first one its grid offers.
    if (picked) range.pickHour(hour);
    expect(range.typeMinute(hour, typed)).toBe(minute);
  },
);

it('a minute that was there before the hour moves only as far as the range asks', () => {
  const range = new TimeRange('14:20', '17:30');
  // Even after this pick, 05 becomes 20 and not 30, because a kept minute is measured against the
  // real start.
  range.pickHour('14');
  expect(['05', '20', '25'].map((minute) => range.keepMinute('14', minute))).toEqual(['20', '20', '25']);
});
