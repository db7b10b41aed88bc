/*
 * Handles one store's work on one manual: reading its status, marking it as seen, sending it off
 * and back to the store, listing its spaces and choosing among the alternatives of a dynamic
 * space. Each handler first gets the execution through findExecution, or from a space's id through
 * findStoreSpace, and both refuse a store user the work of another store. The changes are made by
 * see, send, sendToStore and choose on that same execution.
 */
import type { ManualStoreSpaces } from '../../../src/interfaces/manuals/manual-store-space.ts';
import { is } from '../../body.ts';
import { sendToStore } from '../../company/evaluation/evaluating.ts';
import { choose, see, send } from '../../company/manuals/answering.ts';
import { SPACE_STATUSES, STORE_STATUSES } from '../../company/manuals/statuses.ts';
import { Refusal } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import { findExecution, findStoreSpace } from './finders.ts';
import { manualRecord } from './manual-record.ts';
import { isAmong, listedSpaces, resourceRecords, storeSpaceRecord } from './store-space-records.ts';

/** One store in one manual: its status, spaces and tasks, and how the work goes back and forth. */
export default function executionEndpoints(router: Router): void {
  router.on('GET /manuals/:id/:storeId/status', { needs: 'list_manuals' }, (call) => ({
    data: STORE_STATUSES[findExecution(call, call.params.id, call.params.storeId).status],
  }));

  router.on('PUT /manuals/:id/:storeId/visualize', { needs: 'execute_manual' }, (call) => {
    const execution = findExecution(call, call.params.id, call.params.storeId);
    see(execution);
    return { data: manualRecord(execution.manual, call) };
  });

  router.on('PUT /manuals/:id/:storeId/send', { needs: 'execute_manual' }, (call) => {
    send(findExecution(call, call.params.id, call.params.storeId));
    return { data: true };
  });

  router.on('PUT /manuals/:id/:storeId/sendToStore', { needs: 'evaluate_manual' }, (call) => {
    sendToStore(findExecution(call, call.params.id, call.params.storeId));
    return { data: true };
  });

  router.on('GET /storespaces/:id/:storeId/list', { needs: 'list_manuals' }, (call): ManualStoreSpaces => {
    const { params, query, store, user } = call;
    const execution = findExecution(call, params.id, params.storeId);
    // Head office's pages pass on the status of whatever list they came from, and want every space.
    const codes = store
      ? (query.get('status') ?? '').split(',').filter((code) => code in SPACE_STATUSES)
      : [];
    // No usable code means no filter. A missing status splits into one empty text, which is
    // dropped like any code that SPACE_STATUSES lacks, and the empty list then gives way to all
    // known statuses.
    const isWanted = isAmong(codes.length ? codes : Object.keys(SPACE_STATUSES));
    const { data, dynamicSpaces } = listedSpaces(execution, user);
    if (query.get('active') !== '1')
      return { data: data.filter(isWanted), dynamicSpaces: dynamicSpaces.filter(isWanted) };

    // The pages that step through the tasks have the chosen alternatives among the spaces, and fail without a space.
    const executed = execution.work.spaces.map((space) => storeSpaceRecord(execution, space, user));
    // If no executed space has a wanted status, the whole list goes out instead of an empty one:
    // with one space at AT and one at AA, asking for AP returns both. The dynamic spaces go out
    // unfiltered here.
    return { data: executed.some(isWanted) ? executed.filter(isWanted) : executed, dynamicSpaces };
  });

  router.on('GET /storespaces/:id/resources', { needs: 'list_manuals' }, (call) => {
    const { execution, space } = findStoreSpace(call, call.params.id);
    return { data: resourceRecords(execution, space, call.user) };
  });

  router.on('GET /storespaces/:id/status', { needs: 'list_manuals' }, (call) => {
    const { execution, space } = findStoreSpace(call, call.params.id);
    // A space's status depends on who asks, so the user is passed along.
    return { data: SPACE_STATUSES[execution.work.statusOf(space, call.user)] };
  });

  router.on(
    'PUT /dynamicspaces/:id/change',
    { needs: 'execute_manual', body: { manualStoreSpaceId: is.number } },
    (call) => {
      // The body names the alternative to choose, the path the dynamic space it belongs to.
      const { execution, space } = findStoreSpace(call, call.body.manualStoreSpaceId);
      const dynamic = execution.manual.outline.dynamicOf(space);
      // The path's id is compared with the one that this store's work gives the dynamic space. A
      // space outside any dynamic space, or under another than the path names, is refused before
      // choose changes anything.
      if (!dynamic || execution.work.idOf(dynamic) !== Number(call.params.id)) {
        throw new Refusal(404, 'Execução dinâmica não encontrada');
      }
      choose(execution, space);
      return { data: storeSpaceRecord(execution, space, call.user) };
    },
  );
}
