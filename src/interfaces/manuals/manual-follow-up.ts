import type { Status } from '../status';
import type { StoreCounters } from './manual';
import type { ManualStoreStatusCode } from './status-codes';

/** One store in head office's lists of a manual. */
export interface ManualStoreRow {
  readonly id: number;
  readonly storeName: string;
  readonly status: Status<ManualStoreStatusCode>;
  /** When the status last changed and when the work was last returned, as they are shown. */
  readonly lastUpdate: string;
  readonly lastReproval: string | null;
  /** The store has still to choose in a dynamic execution. */
  readonly spaceNotSelected: boolean;
  readonly send_limit: number | string | null;
  readonly reproval_qty: number;
  /** `ddd` is the area code. */
  readonly phones?: { readonly data: readonly { readonly ddd: string | null; readonly phone: string }[] };
  /** Unread ones. */
  readonly comments: number;
  readonly managers: People;
  readonly supervisors: People;
}

interface People {
  readonly data: readonly { readonly fullName: string }[];
}

/** What the stores of a manual are gathered under. */
export type StoreGrouping = 'Group' | 'Commercial' | 'Supervisor';

/** How far the stores of a group, a supervisor or a commercial user are with a manual. */
export interface ManualProgressRow {
  readonly id: number;
  readonly name: string;
  readonly photo: string | null;
  /** Stores. */
  readonly total: number;
  /** Percent. */
  readonly ratio: number | string;
}

/** The counters of a manual for one group of stores. */
export interface ManualGroupCounters {
  readonly total_stores: number;
  readonly for_details: StoreCounters;
}
