import type { Manual } from './manuals.ts';
import type { Network } from './network.ts';
import type { Store } from './stores.ts';
import type { StoredUser } from './users.ts';

/** The store for which somebody works; null for head office. */
export function storeOf({ stores }: Network, user: StoredUser): Store | null {
  return stores.find(({ responsible }) => responsible === user) ?? null;
}

/** The published manuals that concern somebody: a store sees its own, head office all. */
export function manualsFor(network: Network, user: StoredUser): Manual[] {
  const store = storeOf(network, user);
  return network.manuals.filter(({ published, stores }) => published && (!store || stores.includes(store)));
}
