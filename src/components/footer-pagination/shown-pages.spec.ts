/*
 * Checks shownPages row by row, each result joined into one line of text in which … stands for
 * null.
 */
import { shownPages } from './shown-pages';

it.each([
  [1, 2, '1 2'],
  [1, 3, '1 2 3'],
  [3, 3, '1 2 3'],
  [1, 4, '1 2 3 4'],
  [3, 4, '1 2 3 4'],
  [4, 4, '1 2 3 4'],
  [3, 5, '1 2 3 4 5'],
  [4, 5, '1 … 3 4 5'],
  [1, 10, '1 2 3 … 10'],
  [3, 10, '1 2 3 4 … 10'],
  [4, 10, '1 … 3 4 5 … 10'],
  [8, 10, '1 … 7 8 9 10'],
  [9, 10, '1 … 8 9 10'],
  [10, 10, '1 … 8 9 10'],
  // The list has become shorter since the page was chosen.
  [7, 4, '1 2 3 4'],
])('on page %i of %i shows %s', (current, last, shown) => {
  // Page 4 of 10 gives 1, null, 3, 4, 5, null, 10.
  const pages = shownPages(current, last);
  expect(pages.map((page) => page ?? '…').join(' ')).toBe(shown);
});
