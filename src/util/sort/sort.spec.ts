/*
 * Runs each of the three comparators on two records with one member, ascending and descending, so
 * a tie such as null against a word must be one both ways.
 */
import { compareItems, compareItemsNumber, compareItemsString } from './sort';

it.each([
  [compareItemsString, '10', '9', -1],
  [compareItemsString, 'Zíper', 'adesivo', -1],
  [compareItemsString, null, '3', -1],
  [compareItemsString, null, 'adesivo', 0],
  [compareItemsString, undefined, 3, 0],
  [compareItemsNumber, '10', '9', 1],
  [compareItemsNumber, ' 12.50 ', 12.5, 0],
  [compareItemsNumber, null, 0.5, -1],
  [compareItemsNumber, '12,50', 3, 0],
  [compareItemsNumber, undefined, 3, 0],
  [compareItems, '10', '9', 1],
  [compareItems, 'Zíper', 'adesivo', -1],
  [compareItems, '', 'adesivo', -1],
  [compareItems, 'adesivo', 9, 0],
  [compareItems, null, 'adesivo', 0],
])('%o of %o and %o is %d, and the opposite when descending', (comparator, first, second, expected) => {
  const records = [{ value: first }, { value: second }] as const;
  expect(comparator('value')(...records)).toBe(expected);
  // `toBe` tells -0 from 0, and `-expected` would turn a tie into -0, while 0 - 0 stays 0.
  expect(comparator('value', 'desc')(...records)).toBe(0 - expected);
});
