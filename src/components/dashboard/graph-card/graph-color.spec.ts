/*
 * Pins 51 and 76 as the first values of yellow and green, and a given colour's precedence over the
 * percentage.
 */
import { cardColor } from './graph-color';

describe("a graph card's colour", () => {
  it.each([
    [50.9, undefined, 'red'],
    [51, undefined, 'yellow'],
    [75.6, '', 'yellow'],
    [76, undefined, 'green'],
    [90, 'red', 'red'],
    [5, 'green', 'green'],
  ] as const)('at %d percent, given "%s", is %s', (percentage, color, expected) => {
    expect(cardColor({ percentage, color })).toBe(expected);
  });
});
