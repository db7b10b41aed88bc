import type { PagingMeta } from '../paging-meta';
import type { StoreGroup } from '../stores/store-group';
import type { ChecklistItem } from './checklist-item';
import type { Numeric } from './numeric';

/** A carrier. */
export interface Supplier {
  readonly id: number;
  readonly name: string;
}

/** A shipment of campaign materials to many stores, as the lists give it. */
export interface Checklist {
  readonly id: number;
  readonly name: string;
  /** Markup. */
  readonly description: string | null;
  readonly startDate: string;
  /** The deadline of the deliveries. */
  readonly endDate: string;
  /** Null in a draft. */
  readonly publishDate: string | null;
  readonly supplier: Supplier | null;
  readonly status: { readonly code: string; readonly name: string; readonly back_color?: string };
  readonly totalStores: number;
  readonly totalItems: number;
  /** "1,234.50" */
  readonly totalAmount: string;
  readonly unreadComments: number;
  /** Each list brings the counters that it shows. All but the ratio count stores. */
  readonly total: {
    /** In head office's list. */
    readonly received?: Numeric;
    /** These three in the carrier's list. */
    readonly pending?: Numeric;
    readonly overdue?: Numeric;
    readonly finished?: Numeric;
    /** On the home: percent of the items. */
    readonly deliveredRatio?: Numeric;
  };
  readonly groups?: readonly StoreGroup[];
}

/** A shipment with all that the wizard needs. */
export interface ChecklistDetail extends Checklist {
  readonly stores: readonly ShipmentStoreEntry[];
  readonly items: readonly ChecklistItem[];
  readonly groups: readonly StoreGroup[];
}

export interface ShipmentStoreEntry {
  /** The company's store, not its part of the shipment. */
  readonly store_id: number;
  readonly store_code: string | null;
  readonly store_name: string;
  readonly address: string;
  readonly state: string;
  readonly city: string;
  /** Those of the shipment's groups that hold it. */
  readonly groups: readonly number[];
}

/** What the wizard's first step saves. Its dates are local, and bare days where no time was chosen. */
export interface ChecklistDescription {
  readonly name: string;
  readonly startDate: string;
  readonly endDate: string;
  readonly description: string | null;
  readonly supplierId: number | null;
}

/** The ids of the chosen groups and of the company's stores that are switched on. */
export interface ChecklistRecipients {
  readonly groups: readonly number[];
  readonly stores: readonly number[];
}

/** How many of each library item go to one of the company's stores. */
export interface StoreQuantities {
  readonly id: number;
  readonly items: readonly { readonly id: number; readonly quantity: Numeric }[];
}

export interface ChecklistQuantities {
  readonly stores: readonly StoreQuantities[];
}

export interface ChecklistList {
  readonly data: readonly Checklist[];
  readonly meta: PagingMeta;
}

/** The active shipments, with figures over all of them. */
export interface ChecklistsSummary {
  readonly data: readonly Checklist[];
  readonly total: { readonly total: number; readonly itemsDeliveredRatio: Numeric };
}

/** How many shipments there are of a status. */
export interface ChecklistStatusTotal {
  readonly status: string;
  readonly total: Numeric;
}

/** A state in which a shipment has stores. */
export interface ChecklistState {
  readonly uf: string;
  readonly nm_state: string;
}

/** Counts a shipment's stores. */
export interface ChecklistProgress {
  readonly total: Numeric;
  /** Those that have had a delivery, whatever came of it. */
  readonly delivered: Numeric;
  readonly transport: Numeric;
  readonly received: Numeric;
  readonly problem: Numeric;
  /** The day as it is shown, a blank, and the time. */
  readonly endDate?: string;
}
