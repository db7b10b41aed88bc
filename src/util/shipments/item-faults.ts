import type { ChecklistStoreItem } from '@/interfaces/shipments/checklist-store-item';

/** What the store has found wrong with an item line, in units. */
export interface ItemFaults {
  readonly isUnreceived: boolean;
  /** Of a line of which something has come. */
  readonly missing: number;
  readonly defective: number;
}

/** A line that the store has not counted has none. */
export function itemFaults({ quantity, lastStatus }: ChecklistStoreItem): ItemFaults {
  const { receivedQuantity: received, defectiveQuantity } = lastStatus;
  return {
    isUnreceived: received === 0 && quantity > 0,
    missing: received ? quantity - received : 0,
    defective: defectiveQuantity ?? 0,
  };
}
