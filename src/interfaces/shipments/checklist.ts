import type { PagingMeta } from '../paging-meta';
import type { Status } from '../status';
import type { StoreGroup } from '../stores/store-group';

/** What head office and a store both know of a shipment. */
interface Shipment {
  readonly id: number;
  readonly name: string;
  /** Markup. */
  readonly description: string;
  readonly startDate: string;
  readonly endDate: string;
  readonly unreadComments: number;
}

/** A shipment of campaign materials to many stores. */
export interface Checklist extends Shipment {
  /** Null in a draft. */
  readonly publishDate: string | null;
  /** The carrier. */
  readonly supplier: { readonly id: number; readonly name: string } | null;
  readonly status: { readonly code: string; readonly name: string; readonly back_color: string };
  readonly totalStores: number;
  readonly totalItems: number;
  /** "1,234.50" */
  readonly totalAmount: string;
  readonly total: {
    /** Counts stores. */
    readonly received: number;
    /** Percent of the items. */
    readonly deliveredRatio?: number | string;
  };
  readonly stores: readonly {
    readonly store_id: number;
    readonly store_code: string;
    readonly store_name: string;
    readonly address: string;
    readonly state: string;
    readonly city: string;
    readonly groups: readonly number[];
  }[];
  readonly items: readonly {
    readonly id: number;
    readonly name: string;
    readonly code: string;
    readonly value: number;
    readonly observation: string;
    readonly photo: string;
    readonly photo_observation: string;
  }[];
  readonly groups: readonly StoreGroup[];
}

/** One store's part of a shipment. */
export interface ChecklistStore extends Shipment {
  readonly status: Status;
  readonly storeName: string;
  readonly storeCode: string;
  readonly storeAddress: string;
  readonly storeCity: string;
  readonly storeState: string;
  readonly storePhones: readonly string[];
  /** How the delivery stands, as it is shown. */
  readonly badgeStatus: string;
  readonly badgeColor: string;
  readonly lastDelivery: {
    readonly id: number;
    readonly confirmed: 0 | 1;
    /** The store has checked it. */
    readonly verified: 0 | 1;
    readonly deliveryDate: string;
    readonly nfeNumber: string;
    readonly receiverName: string;
  } | null;
  /** How many items there are in each state. */
  readonly items: Readonly<
    Record<
      | 'total'
      | 'received'
      | 'pending'
      | 'hasProblem'
      | 'resent'
      | 'firstSent'
      | 'absent'
      | 'defective'
      | 'notReceived',
      number
    >
  >;
}

/** The active shipments, with figures over all of them. */
export interface ChecklistsSummary {
  readonly data: readonly Checklist[];
  readonly total: { readonly total: number; readonly itemsDeliveredRatio: number | string };
}

/** One page of a store's shipments. */
export interface ChecklistStoreList {
  readonly data: readonly ChecklistStore[];
  readonly meta: PagingMeta;
  /** Percent, over all pages. */
  readonly total: { readonly itemsReceivedRatio: number | string };
}
