/*
 * Checks that 9.9 percent of rework is green, 10 is red and none has no colour.
 */
import { manualCards } from './indicator-cards';

it.each([
  [{}, '0', undefined],
  [{ rework: 3, reworkPercent: 9.9 }, '3', 'green'],
  [{ rework: 4, reworkPercent: 10 }, '4', 'red'],
])('the rework of %j', (answer, fraction, color) => {
  expect(manualCards(answer, true, String, 'common.rework').manualRework).toMatchObject({ fraction, color });
});
