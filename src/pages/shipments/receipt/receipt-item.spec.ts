/*
 * Checks when a line that was sent again counts as delivered, by comparing its resend time with
 * that of the waiting delivery.
 */
import type { LastDelivery } from '@/interfaces/shipments/checklist-store';
import type { ChecklistStoreItem } from '@/interfaces/shipments/checklist-store-item';
import { ReceiptItem } from './receipt-item';

// A delivery at 00:00 is compared by day, so a resend at 09:10 that day has still come with it;
// any other time is compared by minute.
it.each([
  { delivered: '2026-03-05 14:30:00', resent: '2026-03-05 09:10:20', isThere: true },
  { delivered: '2026-03-05 14:30:00', resent: '2026-03-05 16:00:00', isThere: false },
  { delivered: '2026-03-05 00:00:00', resent: '2026-03-05 09:10:20', isThere: true },
  { delivered: '2026-03-05 00:00:00', resent: '2026-03-06 09:10:20', isThere: false },
])('what was resent at $resent has come at $delivered: $isThere', ({ delivered, resent, isThere }) => {
  const record = { lastStatus: { status: { code: 'RN' }, date: resent } };
  const item = new ReceiptItem(record as ChecklistStoreItem, {
    uncheckedDelivery: () => ({ deliveryDate: delivered }) as LastDelivery,
    mayAnswer: () => true,
  });
  // An unanswered line is either open or on its way, so both sides are checked.
  expect([item.canEdit(), item.isOnCarriage()]).toEqual([isThere, !isThere]);
});
