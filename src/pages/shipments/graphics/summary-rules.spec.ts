/*
 * Fixes the rules behind the summary tables by example: the role a user starts with, the pages
 * offered around the present one, and the totals of mixed rows.
 */
import { buildTotals, pagesAround, summaryRoleOf } from './summary-rules';

it.each([
  ['ADM', 'APROVADOR'],
  ['DIRETOR', 'COMERCIAL'],
  ['VISUALIZADOR', 'VISUALIZADOR'],
  ['SUPER ADM', 'SUPER ADM'],
] as const)('%s sees the summary by %s', (role, expected) => {
  expect(summaryRoleOf(role)).toBe(expected);
});

// Page 4 offers 4 - 2 = 2 up to 2 + 4 = 6. Page 11 of 12 starts at 9 and stops at 12, without
// filling up from the front.
it.each([
  [1, 12, [1, 2, 3, 4, 5]],
  [3, 12, [1, 2, 3, 4, 5]],
  [4, 12, [2, 3, 4, 5, 6]],
  [11, 12, [9, 10, 11, 12]],
  [12, 12, [10, 11, 12]],
  [3, 3, [1, 2, 3]],
])('page %i of %i offers %o', (page, lastPage, pages) => {
  expect(pagesAround(page, lastPage)).toEqual(pages);
});

it('adds texts as numbers and what is absent as 0, and does not weigh the percentages', () => {
  const reasons = ['RC', 'PB'].map((code) => ({ code, description: code }));
  // The mean is (50 + 100) / 2 = 75; weighed by the totals 18 and 2 it would be 55.
  const rows = [
    { total: '18', ratio: '50', RC: '9', estimated: 4 },
    { total: 2, ratio: 100, RC: 2, PB: null },
  ];
  expect(buildTotals(rows, reasons)).toEqual({
    total: 20,
    estimated: 4,
    ratio: 75,
    counts: { RC: 11, PB: 0 },
  });
  expect(buildTotals([], reasons).ratio).toBe(0);
});
