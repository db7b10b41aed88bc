import type { StoredUser } from '../account/users.ts';
import type { Store } from './stores.ts';

type Caretaker = (store: Store) => StoredUser;

/** Who of a role looks after a store. The other roles have no stores of their own. */
export const CARETAKERS = {
  APROVADOR: ({ supervisor }) => supervisor,
  COMERCIAL: ({ commercial }) => commercial,
  VISUALIZADOR: ({ viewer }) => viewer,
  EXECUTOR: ({ responsible }) => responsible,
} as const satisfies Partial<Record<StoredUser['roleParent'], Caretaker>>;

/** The stores that somebody looks after; whoever looks after none, a director for one, sees all. */
export function storesInCare(stores: readonly Store[], user: StoredUser): readonly Store[] {
  const own = stores.filter((store) =>
    Object.values(CARETAKERS).some((caretaker) => caretaker(store) === user),
  );
  return own.length ? own : stores;
}
