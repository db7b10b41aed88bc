/*
 * Checks that `isOutdated` compares parts as numbers (10 is above 9) and answers false when the
 * minimum is incomplete or unreadable.
 */
import { isOutdated } from './version';

it.each([
  ['2.9.9', '2.10.0', true],
  ['2.999.0', '2.999.0', false],
  ['3.0.0', '2.999.9', false],
  ['2.1.0', '2.1.1', true],
  ['2.1.0', '2', false],
  ['2.1.0', 'soon', false],
])('%s against %s', (version, minimum, outdated) => {
  expect(isOutdated(version, minimum)).toBe(outdated);
});
