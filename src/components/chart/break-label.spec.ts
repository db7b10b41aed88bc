/*
 * Pins how `breakLabel` trims blanks, joins words up to the width, shortens long ones and stops at
 * three lines.
 */
import { breakLabel } from './break-label';

it.each([
  ['', ['']],
  ['Mesa baixa', ['Mesa baixa']],
  [' Falta de  produto ', ['Falta de', 'produto']],
  ['Desorganização geral', ['Desorgani…', 'geral']],
  ['Falta de produto no estoque da loja nova', ['Falta de', 'produto no', 'estoque d…']],
])('breaks "%s" into lines of ten signs', (label, lines) => {
  expect(breakLabel(label, 10)).toEqual(lines);
});
