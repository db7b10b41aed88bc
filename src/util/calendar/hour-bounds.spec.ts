/*
 * Checks the lower bounds of a period's hours against a fixed present moment, handed in as text so
 * that no clock needs faking.
 */
import { endHourBounds, startHourBounds } from './hour-bounds';

const NOW = '2026-03-05 14:07:00';

describe('the hours of a period', () => {
  it('bounds a start only today', () => {
    expect(startHourBounds('2026-03-05', NOW)).toEqual({ from: '14:07' });
    expect(startHourBounds('2026-03-06', NOW)).toEqual({});
  });

  // The later of start and present wins when both fall on the end's day: 16:00 beats 14:07, but
  // 09:00 does not.
  it.each([
    ['2026-03-05 16:00:00', '2026-03-05', { from: '16:00' }],
    ['2026-03-05 09:00:00', '2026-03-05', { from: '14:07' }],
    ['2026-03-01 16:00:00', '2026-03-05', { from: '14:07' }],
    ['2026-03-09 09:00:00', '2026-03-09', { from: '09:00' }],
    ['2026-03-05 16:00:00', '2026-03-06', {}],
  ])('bounds the end of a period from %s on %s', (start, endDay, bounds) => {
    expect(endHourBounds(start, endDay, NOW)).toEqual(bounds);
  });
});
