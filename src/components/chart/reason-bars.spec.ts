/*
 * Checks how a bar's label is broken into lines, through the `labelLines` of the record that is
 * built.
 */
import { reasonBars } from './reason-bars';

const LONG = 'Produto entregue com avaria na embalagem externa';

// A following line keeps the blank it was broken at, which counts towards its length. Blanks
// before the length break nothing.
it.each([
  [LONG, { lineLength: 20 }, ['Produto entregue com', ' avaria na embalagem', ' externa']],
  [LONG, { lineLength: 30, mostLines: 2 }, ['Produto entregue com avaria na', ' embalagem externa']],
  [LONG, { lineLength: 10, mostLines: 2 }, ['Produto entregue', ' com avaria na embalagem externa']],
  ['Produto entregue com', { lineLength: 20 }, ['Produto entregue com']],
  ['Doca indisponibilizadissimamente', { lineLength: 20 }, ['Doca indisponibilizadissimamente']],
])('breaks "%s" by %o', (reason, look, lines) => {
  expect(reasonBars([], look).labelLines?.(reason)).toEqual(lines);
});
