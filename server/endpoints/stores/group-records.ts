/*
 * Turns groups and stores into the records that clients receive, with flags as 1 or 0 and the city
 * flattened into two texts.
 */
import type { CompanyStore, StoreGroup, StoreGroupLink } from '../../../src/interfaces/stores/store-group.ts';
import type { Network } from '../../company/network.ts';
import type { Group } from '../../company/stores/groups.ts';
import type { Store } from '../../company/stores/stores.ts';

export function groupRecord({ id, name, isAll, isCustom, stores }: Group): StoreGroup {
  return {
    id,
    groupName: name,
    all_stores: isAll ? 1 : 0,
    custom_selection: isCustom ? 1 : 0,
    total_stores: stores.length,
  };
}

export function storeRecord({ id, name, code, city }: Store): CompanyStore {
  return { id, nm_store: name, code, state: city.state, city: city.name };
}

/** Every group of each of these stores. */
export function linkRecords({ groups }: Network, stores: readonly Store[]): StoreGroupLink[] {
  const asked = new Set(stores);
  // Walks all groups of the network, so a store's links also name groups nobody asked for: store 7
  // in groups 3 and 5 gives two links. The Set makes repeated stores harmless.
  return groups.flatMap((group) =>
    group.stores.filter((store) => asked.has(store)).map(({ id }) => ({ store_id: id, group_id: group.id })),
  );
}
