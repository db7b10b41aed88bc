import type { Status } from '../status';
import type { DynamicSpace } from './dynamic-space';
import type { ManualAttachment } from './manual-attachment';
import type { ManualStatusCode, ManualStoreStatusCode, SpaceStatusCode } from './status-codes';

/** A manual of visual merchandising; a store receives it with its own part filled in. */
export interface Manual {
  readonly id: number;
  readonly manualName: string;
  /** Of the manual, or for a store user of the store in this manual. */
  readonly status: Status<ManualStatusCode | ManualStoreStatusCode>;
  readonly dtStart: string;
  readonly dtEnd: string;
  /** The stores' deadline: `dtEnd`, unless the author has set an earlier one. */
  readonly dtStoreEnd: string;
  /** The first is the cover. */
  readonly manualCover: readonly { readonly url: string }[];
  /** The assembly guide. */
  readonly manualPDF: { readonly url: string } | null;
  /** The general instructions; markup. */
  readonly orientation: string | null;
  readonly attachs: readonly ManualAttachment[];
  /** How often a store may send its execution; read it with `ManualUtils.sendLimitOf`. */
  readonly send_limit: number | string | null;
  /** The number 1 ends all work on the manual with `dtEnd`; read it with `ManualUtils.isBlocked`. */
  readonly block_dt_end: 0 | 1;
  readonly not_apply: boolean;
  /** Stores must take their photos with the camera. */
  readonly disabled_access_gallery: boolean;
  /** It carries segment tags. */
  readonly segmentation: boolean;
  readonly dynamicSpace: readonly DynamicSpace[];
  /** The chosen `RecurrenceModel`. */
  readonly recurrenceId: number | null;
  readonly nextRecurrenceDate: string | null;
  /** The manual that exists already for the next repetition. */
  readonly nextRecurrenceId: number | null;
  /** The author. */
  readonly user: { readonly userName: string };
  readonly createdAt: { readonly date: string };
  /** Unread ones. */
  readonly comments: number;

  /** For a store user: whose execution this is. */
  readonly storeId?: number;
  /** For a store user: how often the execution has been returned. */
  readonly reproval_qty?: number;
  readonly spaces_stores?: SpaceCounters;

  /** For head office. */
  readonly for_details?: StoreCounters;
  readonly totalStores?: number;
  /** Percent. */
  readonly ratioDone?: number | string;

  /** The application's own: see `ManualUtils.mapPeriodManual`. */
  readonly timeLeft?: string;
  readonly isFuture?: boolean;
  /** The application's own: see `ManualUtils.simpleOrientation`. */
  readonly simpleOrientation?: string;
}

/** How many of a store's spaces are to do, await approval and are approved. */
export type SpaceCounters = Readonly<Record<'do' | 'waiting' | 'approved', SpaceCounter>>;

export interface SpaceCounter extends Counter {
  readonly label: string;
  /** What it counts, and therefore the filter of the list that it opens. */
  readonly status: SpaceStatusCode | readonly SpaceStatusCode[];
}

/** A counter on a manual's card: of a store's spaces, or for head office of the stores. */
export interface CardCounter extends Omit<SpaceCounter, 'status'> {
  readonly status: SpaceCounter['status'] | ManualStoreStatusCode;
}

/** How many stores are "NI", "VS", "EM", "AA", "RP" (`do`) and "AP". */
export type StoreCounters = Readonly<
  Record<'notInitiated' | 'visualized' | 'building' | 'waiting' | 'do' | 'approved', Counter>
>;

export interface Counter {
  readonly number: number;
  /** Unread ones in what is counted. */
  readonly comments: number;
}

/** One page of manuals, with figures over all pages. */
export interface ManualList {
  readonly data: readonly Manual[];
  readonly meta: { readonly total: number };
  readonly total?: {
    /** The stores that take part in the manuals. */
    readonly totalActiveStores: number;
    /** Percent. */
    readonly ratioDoneTotal: number | string;
  };
}
