/*
 * Checks how a line derives its starting quantity from what was received and damaged, and how it
 * judges and counts on from typed text.
 */
import type { ChecklistStoreItem } from '@/interfaces/shipments/checklist-store-item';
import { ResentItem } from './resent-item';

function ofTen(receivedQuantity: number, defectiveQuantity: number): ResentItem {
  // Holds just the fields the constructor reads, hence the cast. With 6 received and 1 damaged, 10
  // - 6 + 1 gives 5.
  const record = { quantity: 10, lastStatus: { receivedQuantity, defectiveQuantity } };
  return new ResentItem(record as ChecklistStoreItem);
}

describe('ResentItem', () => {
  it.each([
    { received: 6, defective: 1, begins: 5, isValid: true },
    { received: 0, defective: 0, begins: 10, isValid: true },
    { received: 10, defective: 0, begins: 0, isValid: false },
  ])(
    'begins at $begins with $received received and $defective damaged',
    ({ received, defective, begins, isValid }) => {
      const item = ofTen(received, defective);
      expect([item.sendQuantity(), item.isValid()]).toEqual([begins, isValid]);
    },
  );

  // The limit is 10 - 6 + 0 = 4, so 5 is one too many. Empty text counts as 0 and is too few.
  it.each([
    { typed: '4', isTooFew: false, isTooMany: false },
    { typed: '5', isTooFew: false, isTooMany: true },
    { typed: '0', isTooFew: true, isTooMany: false },
    { typed: '', isTooFew: true, isTooMany: false },
  ])('judges "$typed" where four are missing', ({ typed, ...verdict }) => {
    const item = ofTen(6, 0);
    item.text.set(typed);
    expect({ isTooFew: item.isTooFew(), isTooMany: item.isTooMany() }).toEqual(verdict);
  });

  it('counts on from an emptied field', () => {
    const item = ofTen(6, 0);
    item.text.set('');
    item.add(1);
    item.add(1);
    expect(item.text()).toBe('2');
  });
});
