import type {
  DashGrouping,
  DashGroupRow,
  DashPerson,
  DashPersonRow,
  DashResponsibleRow,
  DashStoreRow,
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
  readonly name: string;
  /** What a search finds it by. */
  readonly words: readonly string[];
  readonly percent: number;
  readonly record: DashResponsibleRow;
}

type Subject =
  | Pick<DashGroupRow, 'group' | 'totalStore'>
  | Pick<DashPersonRow, 'user' | 'totalStore'>
  | Pick<DashStoreRow, 'store'>;

interface Count {
  readonly done: number;
  readonly total: number;
}

/** Counts all modules' tasks of the past year, as a store's home lists them. */
export function engagementBy(
  grouping: DashGrouping,
  stores: readonly Store[],
  network: Network,
  reader: StoredUser,
): Engagement[] {
  const [first, last] = [onDay(-365, '00:00'), onDay(0, '00:00')].map((day) => day.slice(0, 10));
  const counts = new Map(
    stores.map((store) => {
      const tasks = tasksOf(network, store, reader).filter((task) => isWithin(task, first, last));
      return [store, { done: tasks.filter(({ isDone }) => isDone).length, total: tasks.length }];
    }),
  );
  const countOf = (members: readonly Store[]) => members.flatMap((store) => counts.get(store) ?? []);

  switch (grouping) {
    case 'store':
      return stores.map((store) => {
        const { name, code, city } = store;
        const subject = { store: storeRecord(store) };
        return engagement(name, [name, code, city.name, city.state], countOf([store]), subject);
      });
    case 'group':
      return network.groups.flatMap(({ id, name, stores: members }) => {
        const own = countOf(members);
        const subject = { group: { id, groupName: name }, totalStore: own.length };
        return own.length ? engagement(name, [name], own, subject) : [];
      });
    default:
      return [...Map.groupBy(stores, (store) => store[ROLES[grouping]])].map(([user, members]) => {
        const subject = { user: personRecord(user), totalStore: members.length };
        return engagement(user.userName, [user.userName], countOf(members), subject);
      });
  }
}

/** The stores that somebody looks after; whoever looks after none sees all. */
export function storesInCare({ stores }: Network, user: StoredUser): readonly Store[] {
  const own = stores.filter(({ responsible, supervisor, commercial, viewer }) =>
    [responsible, supervisor, commercial, viewer].includes(user),
  );
  return own.length ? own : stores;
}

function engagement(
  name: string,
  words: readonly string[],
  counts: readonly Count[],
  subject: Subject,
): Engagement {
  const done = counts.reduce((sum, count) => sum + count.done, 0);
  const total = counts.reduce((sum, count) => sum + count.total, 0);
  const percent = shareOf(done, total);
  return {
    name,
    words,
    percent,
    record: { ...subject, engagement: done, totalTask: total, engagementPercent: percent },
  };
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
