/*
 * Checks which values leave a chart with nothing to draw, and how a figure is written for finite
 * numbers and for the rest.
 */
import { type ChartSpec, figure, isEmpty } from './chart-spec';

it.each<[ChartSpec['kind'], (number | null)[], boolean]>([
  ['doughnut', [0, 0], true],
  ['bars', [], true],
  ['bars', [0, 1], false],
  ['columns', [NaN, null, 0], true],
  ['lines', [0, 0], false],
  ['areas', [null, NaN], true],
])('%s of %o has nothing to draw: %s', (kind, values, expected) => {
  // Labels stay empty in each case, since only the kind and the values decide.
  expect(isEmpty({ kind, labels: [], series: [{ name: '', values }] })).toBe(expected);
});

it('writes a figure in the language, and nothing for what is no number', () => {
  const written = [87.5, 0, NaN, Infinity, null].map((value) => figure(value, { unit: '%' }, 'pt-br'));
  expect(written).toEqual(['87,5%', '0%', '', '', '']);
});
