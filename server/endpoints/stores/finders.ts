/*
 * Finds a group by id in the caller's network, or refuses in Portuguese.
 */
import type { Group } from '../../company/stores/groups.ts';
import { findById } from '../../refusal.ts';
import type { Caller } from '../../router.ts';

export function findGroup({ network }: Caller, id: number | string): Group {
  return findById(network.groups, id, 'Grupo não encontrado');
}
