/*
 * Measures engagement: how many of their tasks stores have done, by store, by group or by the
 * person who looks after them. The tasks are gathered once for each store, and the figures of
 * every grouping are summed from that one map. Each result pairs the record to be sent with the
 * name and words by which the caller of `engagementBy` sorts and searches.
 */
import type {
  DashGrouping,
  DashPerson,
  DashResponsibleRow,
} from '../../../src/interfaces/dashboard/dash-responsible.ts';
import type { StoredUser } from '../../company/account/users.ts';
import { isWithin, onDay } from '../../company/dates.ts';
import type { Network } from '../../company/network.ts';
import type { Store } from '../../company/stores/stores.ts';
import { shareOf } from '../../percent.ts';
import { tasksOf } from './store-tasks.ts';

/** Who is meant by a listing by person. */
export const ROLES = { comercial: 'commercial', vm: 'supervisor' } as const;

/** A group, a person or a store, by how much of their tasks its stores have done. */
export interface Engagement {
  /**
   * Kept apart from the record, where the name lies under a different key for each grouping.
   */
  readonly name: string;
  /** What a search finds it by. */
  readonly words: readonly string[];
  readonly record: DashResponsibleRow;
}

/** Counts all modules' tasks of the past year, as a store's home lists them. */
export function engagementBy(
  grouping: DashGrouping,
  stores: readonly Store[],
  network: Network,
  reader: StoredUser,
): Engagement[] {
  // Cut to the first ten characters, the day without the time, as the bounds for `isWithin`.
  const [first, last] = [onDay(-365, '00:00'), onDay(0, '00:00')].map((day) => day.slice(0, 10));
  // A store can be in several groups, and its tasks need working out only once. The keys also tell
  // which stores count at all.
  const tasks = new Map(
    stores.map((store) => [
      store,
      tasksOf(network, store, reader).filter((task) => isWithin(task, first, last)),
    ]),
  );
  // Tasks are pooled, not percentages averaged: stores with 1 of 2 and 1 of 8 done make 2 of 10,
  // or 20%, where the mean of 50% and 12.5% would be 31.25%.
  const figuresOf = (members: readonly Store[]) => {
    const all = members.flatMap((store) => tasks.get(store) ?? []);
    const done = all.filter(({ isDone }) => isDone).length;
    return { engagement: done, totalTask: all.length, engagementPercent: shareOf(done, all.length) };
  };

  switch (grouping) {
    case 'store':
      return stores.map((store) => {
        const { name, code, city } = store;
        const record = { ...figuresOf([store]), store: storeRecord(store) };
        return { name, words: [name, code, city.name, city.state], record };
      });
    case 'group':
      // Only a group's stores among those asked for are counted, in `totalStore` too. A group with
      // none of them gives an empty array, which `flatMap` drops.
      return network.groups.flatMap(({ id, name, stores: members }) => {
        const own = members.filter((store) => tasks.has(store));
        const record = { ...figuresOf(own), totalStore: own.length, group: { id, groupName: name } };
        return own.length ? { name, words: [name], record } : [];
      });
    default:
      // Left are `comercial` and `vm`. Starting from the stores, it lists only people who have at
      // least one of them.
      return [...Map.groupBy(stores, (store) => store[ROLES[grouping]])].map(([user, own]) => {
        const record = { ...figuresOf(own), totalStore: own.length, user: personRecord(user) };
        return { name: user.userName, words: [user.userName], record };
      });
  }
}

function storeRecord({ id, name, address, city, phone, responsible }: Store) {
  return {
    id,
    storeName: name,
    address: `${address}, ${city.name} - ${city.state}`,
    responsible: { ...personRecord(responsible), phone },
  };
}

function personRecord(user: StoredUser): DashPerson {
  const { id, userName, avatar, roleParent, roleParentDesc, email, phone } = user;
  return { id, userName, photo: avatar, roleParent, roleParentDesc, email, phone };
}
