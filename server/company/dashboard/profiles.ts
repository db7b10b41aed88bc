import type { FilterProfile } from '../../../src/interfaces/dashboard/filter-data.ts';
import type { StoredUser } from '../account/users.ts';
import type { Network } from '../network.ts';
import type { Store } from '../stores/stores.ts';
import { Figures } from './figures.ts';

/** A store, a person or a group of stores with the figures of its stores. */
export interface Standing {
  readonly id: number;
  readonly name: string;
  /** The person; of a store, its responsible. */
  readonly user: StoredUser | null;
  readonly store: Store | null;
  readonly figures: Figures;
}

const ROLES = { supervisor: 'supervisor', comercial: 'commercial', viewer: 'viewer' } as const;

/**
 * Everybody of a profile whose stores have a part in the figures. A store of several groups counts in each, or in those
 * alone that were `asked` for.
 */
export function standingsBy(
  profile: FilterProfile,
  figures: Figures,
  { groups }: Network,
  asked?: ReadonlySet<number>,
): Standing[] {
  const byStore = figures.by(({ store }) => store);
  if (profile === 'store') {
    return [...byStore].map(([store, own]) => {
      return { id: store.id, name: store.name, user: store.responsible, store, figures: own };
    });
  }
  if (profile === 'group') {
    return groups.flatMap(({ id, name, stores }) => {
      if (asked?.size && !asked.has(id)) return [];
      const own = stores.flatMap((store) => byStore.get(store) ?? []);
      return own.length ? { id, name, user: null, store: null, figures: Figures.together(own) } : [];
    });
  }
  const role = ROLES[profile];
  return [...figures.by(({ store }) => store[role])].map(([user, own]) => {
    return { id: user.id, name: user.userName, user, store: null, figures: own };
  });
}
