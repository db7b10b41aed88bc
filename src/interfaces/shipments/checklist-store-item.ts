import type { PagingMeta } from '../paging-meta';
import type { ChecklistItem } from './checklist-item';
import type { Numeric } from './numeric';

/** One item line of a store's part. Its id, not the library item's, is the `itemId` of paths and notifications. */
export interface ChecklistStoreItem {
  readonly id: number;
  readonly item: ChecklistItem;
  /** The units that the store is to get. */
  readonly quantity: number;
  /** The carrier's name. */
  readonly supplier: string;
  readonly lastStatus: ChecklistItemStatus;
  readonly totalComments: number;
}

/** One step of a line's history. */
export interface ChecklistItemStatus {
  readonly status: { readonly code: string; readonly name: string };
  readonly date: string;
  /** The deadline of the delivery. */
  readonly endDate: string;
  /** The day for which a resend is scheduled. */
  readonly deliveryDate: string | null;
  /** Null, as the next, where the store has counted nothing; 0 says that nothing came. */
  readonly receivedQuantity: number | null;
  readonly defectiveQuantity: number | null;
  readonly justification: string | null;
  /** The store's photos, by their addresses. */
  readonly photos: readonly { readonly path: string }[];
}

export interface ChecklistStoreItemList {
  readonly data: readonly ChecklistStoreItem[];
  readonly meta: PagingMeta;
  /** Counts all lines of the part, whatever the filter. */
  readonly total: Readonly<Record<'received' | 'absent' | 'defective', Numeric>>;
}

/** The store's answer for one line. */
export interface ItemReceipt {
  readonly status: 'RC' | 'PB';
  readonly received: number;
  readonly defective: number;
  readonly justification: string;
  /** As data URLs. */
  readonly photos: readonly { readonly resource: string }[] | null;
}

export interface ResendRequest {
  /** `item_id` is the line's. */
  readonly quantities: readonly { readonly item_id: number; readonly quantity: number }[];
  /** "YYYY-MM-DD" */
  readonly delivery_date: string;
}
