/*
 * Lists the manuals a caller may see and reads a single one. Both lists run through manualList,
 * which filters, sorts and pages; the home list differs by passing in the order from byUrgency.
 * Each manual that goes out is shaped by manualRecord, which fits it to a store user or to head
 * office.
 */
import type { ManualList } from '../../../src/interfaces/manuals/manual.ts';
import { now } from '../../company/dates.ts';
import type { Manual } from '../../company/manuals/manual.ts';
import { manualsOf } from '../../company/manuals/manuals.ts';
import { belongsTo } from '../../company/segments/segments.ts';
import { matches, pageOf } from '../../paging.ts';
import { Refusal } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';
import { manualRecord, ratioDone } from './manual-record.ts';

const PAGE_SIZE = 10;

export default function manualEndpoints(router: Router): void {
  router.on('GET /manuals', { needs: 'list_manuals' }, (call) => manualList(call, call.query));

  router.on('GET /manuals/home', { needs: ['list_manuals', 'execute_manual'] }, (call) =>
    manualList(call, call.query, byUrgency(call)),
  );

  router.on('GET /manuals/:id/get', { needs: 'list_manuals' }, (call) => {
    const { network, store, params } = call;
    const manual = manualsOf(network).find(params.id);
    // Rules out other stores' manuals before manualRecord looks up this store's execution.
    if (store && !manual.settings.stores.includes(store))
      throw new Refusal(404, 'Este manual não é da sua loja');
    // A store learns of a manual when it is published.
    return { data: store && manual.stage !== 'published' ? null : manualRecord(manual, call) };
  });
}

type Order = (one: Manual, other: Manual) => number;

/** What is due first leads, but after all others come those that have not begun or ask nothing of the store. */
function byUrgency({ store }: Caller): Order {
  const today = now();
  // Gives 1 to what can wait and 0 to the rest. The store's execution is read without a check, so
  // a store's list must hold only manuals that went to that store.
  const canWait = ({ settings, executions }: Manual) =>
    Number(settings.start > today || (store !== null && executions.get(store.id)!.isDone));
  const deadline = ({ settings }: Manual) => (store ? settings.storeEnd : settings.end);
  // Only a tie falls through to the deadline: a manual that is under way comes before one that has
  // not begun, even if the latter ends sooner.
  return (one, other) => canWait(one) - canWait(other) || deadline(one).localeCompare(deadline(other));
}

function manualList(caller: Caller, query: URLSearchParams, order?: Order): ManualList {
  const manuals = manualsOf(caller.network);
  const status = query.get('status') ?? 'AT';
  // A missing parameter becomes 0 and text that is no number NaN; both switch the segment filter
  // off.
  const segment = Number(query.get('segmentationId'));
  // Only head office asking for RS searches all manuals. The filter makes a new array, so the
  // sorts below leave the source in its order.
  const found = (status === 'RS' && !caller.store ? manuals.all : manuals.publishedFor(caller.store)).filter(
    (manual) =>
      manual.status === status &&
      matches(query.get('name'), manual.settings.name) &&
      (!segment || belongsTo(manual, segment)),
  );
  if (order) found.sort(order);
  const recurs = ({ settings }: Manual) => Number(settings.recurrenceId !== null);
  // Sorting is stable, so recurring manuals move to the front while both parts keep the order they
  // had.
  if (query.get('recurrence') === 'true') found.sort((a, b) => recurs(b) - recurs(a));

  const { data, meta } = pageOf(found, query.get('page'), PAGE_SIZE);
  // The totals cover all manuals found, not just the page. A store with three of them counts once
  // among the active stores but three times in the ratio.
  const executions = found
    .flatMap((manual) => [...manual.executions.values()])
    .filter(({ store }) => !caller.store || store === caller.store);
  return {
    data: data.map((manual) => manualRecord(manual, caller)),
    meta,
    total: {
      totalActiveStores: new Set(executions.map(({ store }) => store)).size,
      ratioDoneTotal: ratioDone(executions),
    },
  };
}
