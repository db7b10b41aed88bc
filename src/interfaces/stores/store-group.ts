/** A group of the company's stores. */
export interface StoreGroup {
  readonly id: number;
  readonly groupName: string;
  readonly total_stores: number;
  /** It holds every store of the company. */
  readonly all_stores: 0 | 1;
  /** It is meant for picking stores one by one. */
  readonly custom_selection: 0 | 1;
}

export interface CompanyStore {
  readonly id: number;
  readonly nm_store: string;
  readonly code: string | null;
  readonly state: string;
  readonly city: string;
}

/** One membership of a store in a group. */
export interface StoreGroupLink {
  readonly store_id: number;
  readonly group_id: number;
}

/** The stores of one group, with every membership of each. */
export interface GroupStores {
  readonly ByGroup: readonly CompanyStore[];
  readonly StoreXGroups: readonly StoreGroupLink[];
}

/** The stores of several groups, with one list of memberships for all. */
export interface StoresOfGroups {
  readonly groups: readonly { readonly id: number; readonly ByGroup: readonly CompanyStore[] }[];
  readonly storeXGroups: readonly StoreGroupLink[];
}
