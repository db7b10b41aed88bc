/*
 * Table-driven check of sendLimitWarning: each row gives a limit, a count of returns, a status and
 * the expected key or undefined.
 */
import { sendLimitWarning } from './send-limit-warning';

// The text '1' fails the strict comparison with 1, so 1 - 0 = 1 gives the last-attempt key.
it.each([
  [null, 5, 'RP', undefined],
  ['0', 5, 'RP', undefined],
  [1, undefined, 'RP', undefined],
  [3, 0, 'EM', undefined],
  [1, 0, 'EM', 'store.one_submission_attempt'],
  ['1', 0, 'EM', 'store.last_submission_attempt'],
  [2, 1, 'PA', 'store.last_submission_attempt'],
  [2, 2, 'RP', 'store.max_submission_reached'],
  [2, 3, 'RP', 'store.max_submission_reached'],
  [2, 2, 'AA', undefined],
  [2, 2, 'AP', undefined],
] as const)(
  'a limit of %j after %s returns, in status %s: %s',
  (send_limit, reproval_qty, status, warning) => {
    expect(sendLimitWarning({ send_limit, reproval_qty }, status)).toBe(warning);
  },
);
