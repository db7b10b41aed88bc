import type {
  ManualGroupCounters,
  ManualProgressRow,
} from '../../../src/interfaces/manuals/manual-follow-up.ts';
import type { StoredUser } from '../../company/account/users.ts';
import type { Execution } from '../../company/manuals/execution.ts';
import { STORE_STATUSES } from '../../company/manuals/statuses.ts';
import { matches, pageOf } from '../../paging.ts';
import { percentOf } from '../../percent.ts';
import { findById } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';
import { findManual } from './finders.ts';
import { countedWith, isDone, storeCounters } from './manual-record.ts';
import { storeRow } from './store-row.ts';

const FOLLOWS = { needs: 'list_manual_stores' } as const;

/** Those who look after stores, each with what counts as their progress: a supervisor's is to have evaluated. */
const PEOPLE = [
  { by: 'Commercial', role: 'commercial', counts: isDone },
  {
    by: 'Supervisor',
    role: 'supervisor',
    counts: ({ status }: Execution) => status === 'AP' || status === 'RP',
  },
] as const;

/** How far the stores of a manual are: by group, by who looks after them, and one by one. */
export default function followUpEndpoints(router: Router): void {
  for (const list of ['listStoreStatus', 'listStoreStatusAll']) {
    router.on(`GET /manuals/:id/${list}`, FOLLOWS, (call) =>
      storeList(executionsOf(call, call.params.id), call),
    );
  }

  router.on('GET /manuals/:id/byGroup', FOLLOWS, (call) => {
    const rows = call.network.groups.map(({ id, name }) =>
      progressRow({ id, name, photo: null }, executionsInGroup(call, call.params.id, id), isDone),
    );
    return { data: rows.filter(({ total }) => total) };
  });

  router.on('GET /manuals/:id/storesByGroup/:groupId', FOLLOWS, (call) =>
    storeList(executionsInGroup(call, call.params.id, call.params.groupId), call),
  );

  router.on('GET /manuals/:id/dataByGroup/:groupId', FOLLOWS, (call): { data: ManualGroupCounters } => {
    const executions = executionsInGroup(call, call.params.id, call.params.groupId);
    return { data: { total_stores: executions.length, for_details: storeCounters(executions, call.user) } };
  });

  for (const { by, role, counts } of PEOPLE) {
    router.on(`GET /manuals/:id/by${by}`, FOLLOWS, (call) => {
      const shares = Map.groupBy(executionsOf(call, call.params.id), ({ store }) => store[role]);
      const rows = [...shares].map(([{ id, userName, avatar }, executions]) =>
        progressRow({ id, name: userName, photo: avatar?.url ?? null }, executions, counts),
      );
      return { data: rows.sort((one, other) => one.name.localeCompare(other.name)) };
    });

    router.on(`GET /manuals/:id/storesBy${by}/:userId`, FOLLOWS, (call) => {
      const person = findById(call.network.people, call.params.userId, 'Usuário não encontrado');
      const executions = executionsOf(call, call.params.id).filter(({ store }) => store[role] === person);
      return storeList(executions, call);
    });
  }
}

function executionsOf(caller: Caller, manualId: string): Execution[] {
  return [...findManual(caller, manualId).executions.values()];
}

function executionsInGroup(caller: Caller, manualId: string, groupId: number | string): Execution[] {
  const { executions } = findManual(caller, manualId);
  const { stores } = findById(caller.network.groups, groupId, 'Grupo não encontrado');
  return stores.flatMap(({ id }) => executions.get(id) ?? []);
}

function progressRow(
  who: Pick<ManualProgressRow, 'id' | 'name' | 'photo'>,
  executions: readonly Execution[],
  counts: (execution: Execution) => boolean,
): ManualProgressRow {
  return { ...who, total: executions.length, ratio: percentOf(executions, counts) };
}

/** By name. A `status` stands for all that its counter counts; the older list calls its search `store`. */
function storeList(
  executions: readonly Execution[],
  { query, user }: { query: URLSearchParams; user: StoredUser },
) {
  const wanted = query.get('status')?.split(',').filter(Boolean) ?? [];
  const statuses = wanted.flatMap(countedWith);
  const found = executions
    .filter(({ status }) => !wanted.length || statuses.includes(status))
    .filter(({ store, status }) => matches(query.get('search'), store.name, STORE_STATUSES[status].name))
    .filter(({ store }) => matches(query.get('store'), store.name))
    .sort((one, other) => one.store.name.localeCompare(other.store.name));
  const { data, meta } = pageOf(found, query.get('page'));
  const { total, per_page, current_page, last_page } = meta;
  return {
    data: data.map((execution) => storeRow(execution, user)),
    meta: { pagination: { total, per_page, current_page, total_pages: last_page } },
  };
}
