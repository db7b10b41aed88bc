/*
 * Checks, on a surface of 400 by 600, how pictures are fitted, new texts placed and boxes brought
 * inside.
 */
import { broughtInside, fitArea, textPlace } from './drawing-geometry';

const SURFACE = { width: 400, height: 600 };

describe('the drawing area', () => {
  it.each([
    [4000, 3000, { left: 0, top: 150, width: 400, height: 300, multiplier: 10 }],
    [1000, 1000, { left: 0, top: 100, width: 400, height: 400, multiplier: 2.5 }],
    [1000, 3000, { left: 100, top: 0, width: 200, height: 600, multiplier: 5 }],
    [200, 100, { left: 0, top: 200, width: 400, height: 200, multiplier: 0.5 }],
  ])('of a picture of %i by %i', (width, height, area) => {
    expect(fitArea({ width, height }, SURFACE)).toEqual(area);
  });

  it('has a new text in the middle of the side that it fills, however the scale is rounded', () => {
    // The area's left must be exactly 0, as `textPlace` centres only then: (400 - 100) / 2 = 150.
    // A tiny rounding remainder would give about 20 instead.
    for (let width = 1000; width < 1100; width++) {
      expect(textPlace(fitArea({ width, height: 500 }, SURFACE), SURFACE, 22).left).toBe(150);
    }
    expect(textPlace(fitArea({ width: 1000, height: 3000 }, SURFACE), SURFACE, 22)).toEqual({
      left: 120,
      top: 289,
    });
  });
});

it.each([
  ['stays where it fits', [10, 20, 100, 50], [10, 20, 100, 50]],
  ['is moved in', [380, -20, 100, 50], [300, 0, 100, 50]],
  ['shrinks in proportion', [100, 590, 800, 100], [0, 550, 400, 50]],
])('a box %s', (_, [left, top, width, height], expected) => {
  // Compares by position, so `broughtInside` has to return its keys in this order. The last box is
  // scaled by 400 / 800 = 0.5, and its top becomes 600 - 50 = 550.
  expect(Object.values(broughtInside({ left, top, width, height }, SURFACE))).toEqual(expected);
});
