import type { PagingMeta } from '../paging-meta';
import type { Status } from '../status';
import type { Numeric } from './numeric';

/** How the delivery to a store stands. The server's texts are compared as they are. */
export type BadgeStatus =
  'Em transporte' | 'Falta conferir' | 'Problema reportado' | 'Reenviado' | 'Entregue';

/** One store's part of a shipment. Its id is the `checklistStoreId` of paths and notifications. */
export interface ChecklistStore {
  readonly id: number;
  /** The shipment's name, and below its description (markup) and period. */
  readonly name: string;
  readonly description: string | null;
  readonly startDate: string;
  readonly endDate: string;
  readonly status: Status;
  readonly storeName: string;
  readonly storeCode: string | null;
  readonly storeAddress: string;
  readonly storeCity: string;
  readonly storeState: string;
  readonly storePhones?: readonly string[];
  readonly badgeStatus?: BadgeStatus | '' | null;
  readonly badgeColor: string;
  readonly unreadComments: number;
  readonly lastDelivery?: LastDelivery | null;
  readonly items: ItemCounters;
}

export interface LastDelivery {
  readonly id: number;
  /** 0 for an attempt that failed, which has neither invoice nor receiver. */
  readonly confirmed: 0 | 1;
  /** The store has checked it. */
  readonly verified: 0 | 1;
  readonly deliveryDate: string;
  readonly nfeNumber: string | null;
  readonly receiverName: string | null;
}

/** How many item lines there are in each state. */
export interface ItemCounters<Count = Numeric> {
  readonly total: Count;
  readonly received: Count;
  readonly pending: Count;
  readonly hasProblem: Count;
  readonly resent: Count;
  readonly firstSent: Count;
  readonly absent: Count;
  readonly defective: Count;
  readonly notReceived: Count;
}

export interface ChecklistStorePage {
  readonly data: readonly ChecklistStore[];
  readonly meta: PagingMeta;
}

/** One page of a store's shipments. */
export interface ChecklistStoreList extends ChecklistStorePage {
  /** Percent, over all pages. */
  readonly total: { readonly itemsReceivedRatio: Numeric };
}

/** One page of a shipment's stores. */
export interface ShipmentStoreList extends ChecklistStorePage {
  /** Over all pages; its `total` is the whole against which the others are drawn. */
  readonly total: ItemCounters;
}

/** Narrows the stores of a shipment. */
export interface StoresFilter {
  /** Looked for in a store's name and code, and in the invoice and the receiver. */
  readonly store?: string | null;
  readonly groups?: readonly number[] | null;
  readonly city?: string | null;
  readonly state?: string | null;
}
