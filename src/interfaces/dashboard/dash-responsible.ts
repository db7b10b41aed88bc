interface Photo {
  readonly url: string;
}

/** Whom to ask about a store. */
export interface DashPerson {
  readonly id: number;
  readonly userName: string;
  readonly photo: Photo | null;
  readonly roleParent?: string | null;
  readonly roleParentDesc: string;
  readonly email: string | null;
  readonly phone: string | null;
}

export interface DashStore {
  readonly id: number;
  readonly storeName: string;
  readonly address: string | null;
  readonly responsible: DashPerson;
}

/** By whom the listing of stores is grouped; "vm" are those who judge their photos. */
export type DashGrouping = 'group' | 'comercial' | 'vm' | 'store';

/** The engagement from the highest on, or the name from A on. */
export type DashStoresOrder = '-engagement' | 'name';

/** A group, somebody who looks after stores, or one store. */
export type DashSubject =
  | {
      readonly group: { readonly id: number; readonly groupName: string };
      readonly totalStore: number | string;
    }
  | { readonly user: DashPerson; readonly totalStore: number | string }
  | { readonly store: DashStore };

/** How much of their tasks its stores have done. */
export type DashResponsibleRow = DashSubject & {
  /** How many tasks are done. */
  readonly engagement: number | string;
  readonly totalTask: number;
  readonly engagementPercent: number;
};

export interface DashResponsibleAnswer {
  readonly data: readonly DashResponsibleRow[];
  readonly meta: { readonly total: number };
}
