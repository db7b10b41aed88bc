/*
 * Shows how the stores of a manual progress, as rows of totals and ratios, as counters or as paged
 * lists of stores. Each route gathers executions, for the whole manual, for a group or for the
 * stores in one person's care, and hands them to progressRow, progressByPerson, storeCounters or
 * storeList. What counts as progress is passed in as a function: the rows by group and by
 * commercial count isDone, those by supervisor count isEvaluated.
 */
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
import { countedWith, storeCounters } from './manual-record.ts';
import { storeRow } from './store-row.ts';
import { findGroup } from '../stores/finders.ts';

const FOLLOWS = { needs: 'list_manual_stores' } as const;

type Role = 'commercial' | 'supervisor';

/** How far the stores of a manual are: by group, by who looks after them, and one by one. */
export default function followUpEndpoints(router: Router): void {
  router.on('GET /manuals/:id/listStoreStatus', FOLLOWS, (call) =>
    storeList(executionsOf(call, call.params.id), call),
  );

  router.on('GET /manuals/:id/listStoreStatusAll', FOLLOWS, (call) =>
    storeList(executionsOf(call, call.params.id), call),
  );

  router.on('GET /manuals/:id/byGroup', FOLLOWS, (call) => {
    const rows = call.network.groups.map(({ id, name }) =>
      progressRow(
        { id, name, photo: null },
        executionsInGroup(call, call.params.id, id),
        ({ isDone }) => isDone,
      ),
    );
    // A group with no store in this manual has a total of 0 and is left out.
    return { data: rows.filter(({ total }) => total) };
  });

  router.on('GET /manuals/:id/storesByGroup/:groupId', FOLLOWS, (call) =>
    storeList(executionsInGroup(call, call.params.id, call.params.groupId), call),
  );

  router.on('GET /manuals/:id/dataByGroup/:groupId', FOLLOWS, (call): { data: ManualGroupCounters } => {
    const executions = executionsInGroup(call, call.params.id, call.params.groupId);
    return { data: { total_stores: executions.length, for_details: storeCounters(executions, call.user) } };
  });

  router.on('GET /manuals/:id/byCommercial', FOLLOWS, (call) => ({
    data: progressByPerson(executionsOf(call, call.params.id), 'commercial', ({ isDone }) => isDone),
  }));

  router.on('GET /manuals/:id/storesByCommercial/:userId', FOLLOWS, (call) =>
    storeList(executionsInCare(call, call.params, 'commercial'), call),
  );

  router.on('GET /manuals/:id/bySupervisor', FOLLOWS, (call) => ({
    data: progressByPerson(executionsOf(call, call.params.id), 'supervisor', isEvaluated),
  }));

  router.on('GET /manuals/:id/storesBySupervisor/:userId', FOLLOWS, (call) =>
    storeList(executionsInCare(call, call.params, 'supervisor'), call),
  );
}

function isEvaluated({ status }: Execution): boolean {
  // Either outcome counts: with one store at AP, one at RP and two at AA, the supervisor's ratio
  // is taken from 2 of 4.
  return status === 'AP' || status === 'RP';
}

function executionsOf(caller: Caller, manualId: string): Execution[] {
  return [...findManual(caller, manualId).executions.values()];
}

function executionsInGroup(caller: Caller, manualId: string, groupId: number | string): Execution[] {
  const { executions } = findManual(caller, manualId);
  const { stores } = findGroup(caller, groupId);
  // Starts from the group's stores and looks each up by id. A store without an execution in this
  // manual yields an empty list, which flatMap drops.
  return stores.flatMap(({ id }) => executions.get(id) ?? []);
}

/** Of the stores that somebody looks after. */
function executionsInCare(
  caller: Caller,
  { id, userId }: { id: string; userId: string },
  role: Role,
): Execution[] {
  // An unknown user is refused, while a known one who looks after no store of this manual gets an
  // empty list.
  const person = findById(caller.network.people, userId, 'Usuário não encontrado');
  // People are compared as objects, so the person must come from the same network as the stores.
  return executionsOf(caller, id).filter(({ store }) => store[role] === person);
}

function progressByPerson(
  executions: readonly Execution[],
  role: Role,
  counts: (execution: Execution) => boolean,
): ManualProgressRow[] {
  // The person object is the key. Rows arise from the executions, so only people with at least one
  // store in the manual appear and no total is 0.
  return [...Map.groupBy(executions, ({ store }) => store[role])]
    .map(([{ id, userName, avatar }, theirs]) =>
      progressRow({ id, name: userName, photo: avatar?.url ?? null }, theirs, counts),
    )
    .sort((one, other) => one.name.localeCompare(other.name));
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
  // Each code widens to those that share its counter: EM becomes EM and PE, as the building
  // counter adds up both. A code in no counter widens to nothing.
  const statuses = wanted.flatMap(countedWith);
  // The test is on wanted and not on statuses, so that an unknown status finds no store instead of
  // all of them. Both searches may apply at once. The sort works on the new array that filter
  // made, which leaves the caller's list in its order.
  const found = executions
    .filter(({ status }) => !wanted.length || statuses.includes(status))
    .filter(({ store, status }) => matches(query.get('search'), store.name, STORE_STATUSES[status].name))
    .filter(({ store }) => matches(query.get('store'), store.name))
    .sort((one, other) => one.store.name.localeCompare(other.store.name));
  // Paging comes after filtering and sorting, so the total counts all matches and not just one
  // page. The answer renames last_page to total_pages.
  const { data, meta } = pageOf(found, query.get('page'));
  const { total, per_page, current_page, last_page } = meta;
  return {
    data: data.map((execution) => storeRow(execution, user)),
    meta: { pagination: { total, per_page, current_page, total_pages: last_page } },
  };
}
