/** Here "CHECKLIST" is a shipment and "SHIPPING" a form. */
export type DashTaskType = 'MANUAL' | 'ANNOUNCEMENT' | 'CHECKLIST' | 'SHIPPING';

/** The lists of a store's tasks, as a request names them. */
export type DashTaskStatus = 'late' | 'open' | 'close';

/** Something that a store has to do, in whichever module. */
export interface DashTask {
  /** Of the manual, the announcement, the form or the store's part of the shipment. */
  readonly id: number;
  readonly photo: string | null;
  readonly name: string;
  readonly type: DashTaskType;
  /** The store's deadline. */
  readonly endstore: string;
  readonly store_status_code: string;
  readonly store_status_name: string;
  /** How many comments it has. */
  readonly comment: number | null;
}

export interface DashTaskPage {
  readonly data: readonly DashTask[];
  readonly total: number;
  /** The place of its last task among those of all pages, counted from 1. */
  readonly to: number | null;
  readonly current_page: number;
  readonly last_page: number;
}

/** Asked for one status the server answers with its page, asked for several with a page under each. */
export type DashTaskAnswer = DashTaskPage | Readonly<Partial<Record<DashTaskStatus, DashTaskPage>>>;
