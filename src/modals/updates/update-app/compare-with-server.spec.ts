/*
 * Checks the verdicts for an installed 2.999.0; 2.99.90 counts as the same because both read
 * 29990.
 */
import { compareWithServer } from './compare-with-server';

it.each([
  ['2.999.0', 'same'],
  ['3.0.0', 'older'],
  ['2.1000.0', 'older'],
  ['2.999.1', 'older'],
  ['1.1000.0', 'older'],
  ['2.5.0', null],
  ['2.99.90', 'same'],
  ['', null],
])('2.999.0 against %s: %s', (current, result) => {
  expect(compareWithServer('2.999.0', current)).toBe(result);
});
