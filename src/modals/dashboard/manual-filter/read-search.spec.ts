/*
 * Pins the edges of `readSearch`: zeros, one or three digits, mixed text and empty text all count
 * as names.
 */
import { readSearch } from './read-search';

it.each([
  ['12', { month: '12' }],
  ['2026', { year: '2026' }],
  ['00', { name: '00' }],
  ['123', { name: '123' }],
  ['5', { name: '5' }],
  ['Natal 2026', { name: 'Natal 2026' }],
  ['', { name: '' }],
])('"%s" is searched for as %o', (text, query) => {
  expect(readSearch(text)).toEqual(query);
});
