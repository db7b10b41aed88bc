/*
 * Runs sendLimitText through a table of roles, statuses and limits. The `say` passed in returns
 * the part of a key after its dot, so the expected texts show keys and not translated wording.
 */
import { sendLimitText } from './card-facts';

it.each([
  [true, 'RP', 1, '1 of 1 trial'],
  [true, 'RP', '1', '1 of 1 trials'],
  [true, 'AA', 2, '2 of 2 trials'],
  [true, 'AP', 2, null],
  [true, 'RP', '0', null],
  [false, 'AT', 1, 'store_has 1 sending_attempt'],
  [false, 'AT', '1', 'store_has 1 sending_attempts'],
  [false, 'FZ', 0, 'unlimited_attempts'],
  [false, 'AT', '', 'unlimited_attempts'],
  [false, 'AT', null, 'unlimited_attempts'],
])('words the limit (store: %s) in the status %s for %j as %s', (isStore, code, send_limit, text) => {
  const manual = { send_limit, reproval_qty: 1, status: { code } };
  expect(sendLimitText(manual, isStore, (key) => key.split('.')[1])).toBe(text);
});
