import { computed, type Signal, signal, type WritableSignal } from '@angular/core';
import type { CompanyStore, GroupStores, StoreGroup } from '@/interfaces/stores/store-group';
import { compareItemsString } from '@/util/sort/sort';

// Where a store stands when several chosen groups hold it. It stands in one section only; sections and their stores
// are sorted by name, and the stores that no chosen group lists come last.

export interface ListedStore extends CompanyStore {
  /** Every group that holds it, chosen or not. */
  readonly groupIds: readonly number[];
  /** It is a recipient. */
  readonly checked: WritableSignal<boolean>;
}

/** A chosen group with the stores that stand under it, which may be none; or the stores that no such group lists. */
export interface StoreSection extends StoreGroup {
  readonly stores: readonly ListedStore[];
  readonly totalStoresChecked: Signal<number>;
}

export type Sections = readonly StoreSection[];

/** Stands for the id of a group in the section of the stores that no chosen group lists. */
const NO_GROUP = 0;

const byName = compareItemsString('groupName');

/** A group's stores as they come into the list: all marked. */
export function listedStores({ ByGroup, StoreXGroups }: GroupStores): ListedStore[] {
  const groupIds = new Map(ByGroup.map(({ id }): [number, number[]] => [id, []]));
  for (const link of StoreXGroups) groupIds.get(link.store_id)?.push(link.group_id);
  return ByGroup.map((store) => ({
    ...store,
    groupIds: groupIds.get(store.id) ?? [],
    checked: signal(true),
  }));
}

/**
 * Adds a group. A store that is listed already stays where it is, unless its section `givesUp` stores: then it moves.
 * Either way it keeps its mark, and is known from now on by all groups that either record names.
 */
export function withGroup(
  sections: Sections,
  group: StoreGroup,
  stores: readonly ListedStore[],
  givesUp: (group: StoreGroup) => boolean = isCatchAll,
): Sections {
  const listed = new Map(storesIn(sections).map((store) => [store.id, store]));
  const read = new Map(stores.map((store) => [store.id, joined(store, listed.get(store.id))]));
  const others = sections.map((other) => {
    const staying = givesUp(other) ? other.stores.filter(({ id }) => !read.has(id)) : other.stores;
    return section(
      other,
      staying.map((store) => read.get(store.id) ?? store),
    );
  });
  for (const { id } of storesIn(others)) read.delete(id);
  return [...others, section(group, [...read.values()])].sort(
    (a, b) => Number(a.id === NO_GROUP) - Number(b.id === NO_GROUP) || byName(a, b),
  );
}

/** Takes a group out. Each of its stores moves, with its mark, to the first section whose group holds it, or leaves. */
export function withoutGroup(sections: Sections, groupId: number): Sections {
  const others = sections.filter(({ id }) => id !== groupId);
  const orphans = sections.find(({ id }) => id === groupId)?.stores ?? [];
  const heirOf = (store: ListedStore) => others.find(({ id }) => store.groupIds.includes(id));
  return others.map((other) =>
    section(other, [...other.stores, ...orphans.filter((store) => heirOf(store) === other)]),
  );
}

/** Adds those of the `recipients` that no group lists yet, until a group that holds them is chosen. */
export function withOthers(
  sections: Sections,
  groupName: string,
  recipients: readonly ListedStore[],
): Sections {
  const listed = new Set(storesIn(sections).map(({ id }) => id));
  const others = recipients.filter(({ id }) => !listed.has(id));
  if (!others.length) return sections;
  const group: StoreGroup = { id: NO_GROUP, groupName, total_stores: 0, all_stores: 0, custom_selection: 1 };
  const groups = sections.filter(({ id }) => id !== NO_GROUP);
  const present = sections.find(({ id }) => id === NO_GROUP)?.stores ?? [];
  return withGroup(groups, group, [...present, ...others]);
}

export function storesIn(sections: Sections): ListedStore[] {
  return sections.flatMap(({ stores }) => stores);
}

/** The group of all stores and those for picking by hand say little about a store, so any other group goes first. */
function isCatchAll({ all_stores, custom_selection }: StoreGroup): boolean {
  return all_stores === 1 || custom_selection === 1;
}

/** What a shipment tells of its stores names only its own groups. */
function joined(store: ListedStore, former?: ListedStore): ListedStore {
  if (!former) return store;
  const groupIds = [...new Set([...store.groupIds, ...former.groupIds])];
  return { ...store, groupIds, checked: former.checked };
}

function section(group: StoreGroup, stores: ListedStore[]): StoreSection {
  return {
    ...group,
    total_stores: group.id === NO_GROUP ? stores.length : group.total_stores,
    stores: stores.sort(compareItemsString('nm_store')),
    totalStoresChecked: computed(() => stores.filter((store) => store.checked()).length),
  };
}
