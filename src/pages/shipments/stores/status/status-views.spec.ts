/*
 * Checks which counters a store's card shows, in which order and with which values, for counts
 * given as numbers or as text.
 */
import type { ItemCounters } from '@/interfaces/shipments/checklist-store';
import { cardCounters, DELIVERED, PROBLEM, RECEIVED } from './status-views';

const NONE: ItemCounters = {
  total: 10,
  received: 0,
  pending: 0,
  hasProblem: 0,
  resent: 0,
  firstSent: 0,
  absent: 0,
  defective: 0,
  notReceived: 0,
};

// The first case leaves 10 - 0 - 3 - 4 = 3 on carriage. In the third, 10 - 2 - 0 - 9 gives -1,
// which is dropped like the pending 0, while RECEIVED keeps its 0.
it.each([
  [DELIVERED, { received: 4, pending: 3 }, 'onCarriage 3, pending 3, received 4'],
  [
    DELIVERED,
    { total: '10', received: '4', pending: '3', hasProblem: '1' },
    'onCarriage 2, pending 3, hasProblem 1, received 4',
  ],
  [DELIVERED, { received: 9, hasProblem: 2 }, 'hasProblem 2, received 9'],
  [RECEIVED, {}, 'received 0'],
  [PROBLEM, { absent: '2', notReceived: 1 }, 'absent 2, defective 0, notReceived 1'],
])('counts the items of card %#', (view, items, shown) => {
  const counters = cardCounters(view, { ...NONE, ...items });
  expect(counters.map(({ of, value }) => `${of} ${value}`).join(', ')).toBe(shown);
});
