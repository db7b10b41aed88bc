import { endHourBounds, startHourBounds, storeHourBounds, withStoreDeadline } from './period-rules';

const NOW = '2026-03-05 14:07:00';

describe('the hours of a period', () => {
  it('bounds a start only today', () => {
    expect(startHourBounds('2026-03-05', NOW)).toEqual({ from: '14:07' });
    expect(startHourBounds('2026-03-06', NOW)).toEqual({});
  });

  it.each([
    ['2026-03-05 16:00:00', '2026-03-05', { from: '16:00' }],
    ['2026-03-05 09:00:00', '2026-03-05', { from: '14:07' }],
    ['2026-03-01 16:00:00', '2026-03-05', { from: '14:07' }],
    ['2026-03-09 09:00:00', '2026-03-09', { from: '09:00' }],
    ['2026-03-05 16:00:00', '2026-03-06', {}],
  ])('bounds the end of a manual from %s on %s', (dtStart, endDay, bounds) => {
    expect(endHourBounds(dtStart, endDay, NOW)).toEqual(bounds);
  });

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
    const period = { dtStart: NOW, dtEnd: '2026-03-10 18:00:00' };
    expect(withStoreDeadline(period, day, hour).dtStoreEnd).toBe(deadline);
  });
});
