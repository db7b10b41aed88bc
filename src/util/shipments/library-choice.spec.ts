/*
 * Checks the order and the marks of `offeredItems`, with one letter for each item and a plus
 * before the checked ones.
 */
import type { ChecklistItem } from '@/interfaces/shipments/checklist-item';
import { offeredItems } from './library-choice';

/**
 * The character code serves as id, so D is item 68 in both lists and counts as the same one.
 */
const itemsNamed = (names: string) =>
  [...names].map((name) => ({ id: name.charCodeAt(0), name }) as ChecklistItem);

describe('offeredItems', () => {
  it.each([
    ['puts the items of the shipment on top', 'DB', 'CDAB', '+B +D A C'],
    ['sorts capitals before small letters', '', 'aBb', 'B a b'],
    ['keeps what has left the library', 'DB', 'ACD', '+B +D A C'],
  ])('%s', (_, held, library, expected) => {
    const offered = offeredItems(itemsNamed(held), itemsNamed(library));
    expect(offered.map(({ item, checked }) => (checked ? '+' : '') + item.name).join(' ')).toBe(expected);
  });
});
