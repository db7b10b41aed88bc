/*
 * Checks the two pure rules for the stores' deadline: which hours a day offers, and how a chosen
 * deadline is capped at the manual's end.
 */
import { storeHourBounds, withStoreDeadline } from './period-rules';

const NOW = '2026-03-05 14:07:00';

describe('the deadline of the stores', () => {
  it.each([
    ['2026-03-05 09:00:00', '2026-03-10', { from: '0', to: '18:00' }],
    ['2026-03-10 09:00:00', '2026-03-10', { from: '09:00', to: '18:00' }],
    ['2026-03-01 09:00:00', '2026-03-05', { from: '09:00' }],
    ['2026-03-07 09:00:00', '2026-03-07', {}],
  ])('bounds the deadline of a manual from %s on %s', (dtStart, day, bounds) => {
    const dtEnd = '2026-03-10 18:00:00';
    expect(storeHourBounds({ dtStart, dtEnd, dtStoreEnd: dtEnd }, day, NOW)).toEqual(bounds);
  });

  it.each([
    ['2026-03-09', '23:00', '2026-03-09 23:00:00'],
    ['2026-03-10', '18:01', '2026-03-10 18:00:00'],
    ['2026-03-12', '08:00', '2026-03-10 18:00:00'],
  ])('keeps a deadline of %s at %s from passing the end', (day, hour, deadline) => {
    // The end is 18:00 on the 10th. 23:00 on the 9th stays, though its hour is later, because
    // whole date-times are compared.
    const period = { dtStart: NOW, dtEnd: '2026-03-10 18:00:00' };
    expect(withStoreDeadline(period, day, hour).dtStoreEnd).toBe(deadline);
  });
});
