import type { StoredUser } from '../../company/account/users.ts';
import type { Network } from '../../company/network.ts';
import { findById } from '../../refusal.ts';

/** Refuses with 404 an id that is nobody's in this company. */
export function findPeople({ people }: Network, ids: Iterable<number>): StoredUser[] {
  return [...ids].map((id) => findById(people, id, 'Usuário não encontrado'));
}
