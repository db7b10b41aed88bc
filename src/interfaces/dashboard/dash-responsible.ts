interface Photo {
  readonly url: string;
}

/** Whom to ask about a store. */
export interface DashPerson {
  readonly id: number;
  readonly userName: string;
  readonly photo: Photo | null;
  readonly roleParent?: string | null;
  readonly roleParentDesc: string | null;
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

/** How much of their tasks some stores have done: those of a group or a person, or one store. */
export interface DashResponsibleRow {
  /** How many tasks are done. */
  readonly engagement: number | string;
  readonly totalTask: number;
  readonly engagementPercent: number;
  /** Of a group or a person. */
  readonly totalStore?: number | string;
  readonly group?: { readonly id: number; readonly groupName: string };
  readonly user?: DashPerson;
  readonly store?: DashStore;
}

export interface DashResponsibleAnswer {
  readonly data: readonly DashResponsibleRow[];
  readonly meta: { readonly total: number };
}
