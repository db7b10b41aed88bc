/*
 * Checks that server times are read and written as local time, with the seconds dropped.
 */
import { readDateTime, writeDateTime } from './local-date-time';

// West of Greenwich a day that is read or written in universal time becomes another.
beforeEach(() => vi.stubEnv('TZ', 'America/Sao_Paulo'));
// Gives the other tests their own zone back.
afterEach(() => vi.unstubAllEnvs());

it.each([
  ['2026-03-05 23:07:45', '2026-03-05 23:07:00'],
  ['2026-03-05 14:07:45.000000', '2026-03-05 14:07:00'],
  ['2026-03-05T00:30:00', '2026-03-05 00:30:00'],
  ['2026-03-05', '2026-03-05 00:00:00'],
])('reads %s as local time and writes it back as %s', (text, written) => {
  expect(writeDateTime(readDateTime(text))).toBe(written);
});

it('joins a day and a chosen time', () => {
  // The chosen time replaces the day's own 23:59.
  expect(writeDateTime('2026-03-05 23:59:00', '09:30')).toBe('2026-03-05 09:30:00');
});

it.each([null, undefined, '', 'soon'])('never takes %j for the present', (text) => {
  // dayjs reads undefined as now, so a missing date could otherwise pass for a real one.
  expect(readDateTime(text)).toBeNull();
});
