/*
 * Checks the emojis at their limits, joined in the order late, open, finished.
 */
import { emojiFor } from './tasks-status.component';

it.each([
  [0, 0, 0, '🎉🎉⚠️'],
  [1, 3, 4, '✋🏻✋🏻⚠️'],
  [1, 3, 5, '✋🏻✋🏻✅'],
  [2, 4, 0, '😞😞⚠️'],
])('%d late, %d open and %d finished tasks are judged %s', (late, open, close, expected) => {
  const counts = [
    { type: 'LATE', value: late },
    { type: 'OPEN', value: open },
    { type: 'CLOSE', value: close },
  ] as const;
  // With 1 + 3 left to do, 4 finished tasks still warn, while 5 do not.
  expect(counts.map((count) => emojiFor(count, late + open)).join('')).toBe(expected);
});
