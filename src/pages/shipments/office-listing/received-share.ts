import type { Checklist } from '@/interfaces/shipments/checklist';

/** How many percent of its stores have received a shipment, unrounded; 0 for one without stores. */
export function receivedShare({ total, totalStores }: Checklist): number {
  return Number(totalStores) ? (100 * Number(total.received ?? 0)) / totalStores : 0;
}
