/*
 * Answers the lists, counts and filter choices with which the stores of a shipment are followed.
 * The three list routes differ only in the test they give to listOf, which then applies the
 * filters of the query, sorts, cuts out a page and counts lines. The progress route counts over
 * all parts, without filters. The states and cities routes offer the values that filterOf later
 * compares with the stores' own, so both sides must keep using the same state codes and city
 * names.
 */
import type { ChecklistProgress, ChecklistState } from '../../../src/interfaces/shipments/checklist.ts';
import type { ItemCounters, ShipmentStoreList } from '../../../src/interfaces/shipments/checklist-store.ts';
import { is } from '../../body.ts';
import type { StoredUser } from '../../company/account/users.ts';
import { readable } from '../../company/dates.ts';
import { STAGES } from '../../company/shipments/statuses.ts';
import type { StorePart } from '../../company/shipments/store-part.ts';
import { count, countLines, countStores, isUnder } from '../../company/shipments/tallies.ts';
import { storesOf } from '../../company/stores/groups.ts';
import { STATE_NAMES } from '../../company/stores/places.ts';
import { matches, pageOf, type SortColumns, sortedBy } from '../../paging.ts';
import type { Caller, Router } from '../../router.ts';
import { findGroup } from '../stores/finders.ts';
import { findShipment, PAGE_SIZE } from './finders.ts';
import { partRecord } from './part-records.ts';
import { unreadComments } from './shipment-records.ts';

type ListCall = Caller & { readonly params: { readonly id: string }; readonly query: URLSearchParams };

const TRACKING = {
  needs: ['checklist_list_stores', 'checklist_delivery_list', 'checklist_delivery_create'],
} as const;

/** The stores of a shipment, as head office and the carrier follow them. */
export default function trackingEndpoints(router: Router): void {
  router.on('GET /checklists/:id/all', TRACKING, (call) =>
    listOf(call, (part) => hasStatus(part, call.query.get('status'))),
  );

  // The same test as for `delivered` in the progress below, so without filters this list is as
  // long as that count.
  router.on('GET /checklists/:id/delivered', TRACKING, (call) => listOf(call, (part) => part.hasArrivals));

  // A store with a problem is among them: the carrier may resend and deliver in one go.
  router.on('GET /checklists/:id/notDelivered', TRACKING, (call) =>
    listOf(call, (part) => part.awaitsDelivery || (!part.isSettled && !part.awaitsCheck)),
  );

  router.on('GET /checklists/:id/progress', TRACKING, (call): ChecklistProgress => {
    const { parts, settings } = findShipment(call);
    return {
      total: parts.length,
      delivered: count(parts, (part) => part.hasArrivals),
      ...countStores(parts),
      endDate: readable(settings.end),
    };
  });

  router.on('GET /checklists/:id/states', TRACKING, (call): { data: ChecklistState[] } => {
    const states = distinct(findShipment(call).stores.map(({ city }) => city.state));
    // A code that STATE_NAMES lacks stands as its own name, so the choice is still shown and can
    // be filtered by.
    return { data: states.map((uf) => ({ uf, nm_state: STATE_NAMES.get(uf) ?? uf })) };
  });

  router.on('GET /checklists/:id/cities', TRACKING, (call) => {
    const state = call.query.get('state');
    // No state, or an empty one, lets the cities of every state through. Cities of the same name
    // in two states then become one entry, as only names are returned.
    const stores = findShipment(call).stores.filter(({ city }) => !state || city.state === state);
    return { data: distinct(stores.map(({ city }) => city.name)) };
  });
}

function listOf(call: ListCall, belongs: (part: StorePart) => boolean): ShipmentStoreList {
  const { query, user } = call;
  const found = findShipment(call).parts.filter(belongs).filter(filterOf(call));
  const { data, meta } = pageOf(inOrder(found, query, user), query.get('page'), PAGE_SIZE);
  // Counts the lines of every store found, not just those on the page, so the counters stay the
  // same while somebody turns the pages.
  const counters = countLines(found.flatMap(({ lines }) => lines));
  // `total` must follow the spread: wholeOf replaces the total that the counters bring along.
  return {
    data: data.map((part) => partRecord(part, user)),
    meta,
    total: { ...counters, total: wholeOf(counters, query.get('status')) },
  };
}

function hasStatus(part: StorePart, status: string | null): boolean {
  if (status === 'PD') return part.awaitsCheck;
  if (status === 'RN') return part.lines.some(({ code }) => code === 'RN');
  // Without a status every part belongs; with an unknown one, such as "XX", none does, and the
  // list is empty rather than refused.
  return status === 'ET' || status === 'RC' || status === 'PB' ? isUnder(status, part) : !status;
}

function filterOf(call: ListCall): (part: StorePart) => boolean {
  const [search, state, city, group] = ['store', 'state', 'city', 'group'].map((name) =>
    call.query.get(name),
  );
  // Looked up once, before any store is tested, so an unknown group id ends the request instead of
  // just matching nothing.
  const groups = [...is.ids(group, 'group')].map((id) => findGroup(call, id));
  const members = new Set(storesOf(groups));
  // Asks whether groups were named, not whether they have members: a chosen group without stores
  // must give an empty list, not all stores. Membership goes by the identity of the store objects.
  // The empty texts stand in for a missing receiver because matches normalizes each text and would
  // fail on undefined.
  return ({ store, lastDelivery }) =>
    (!state || store.city.state === state) &&
    (!city || store.city.name === city) &&
    (!groups.length || members.has(store)) &&
    matches(
      search,
      store.name,
      store.code,
      lastDelivery?.receiver?.invoice ?? '',
      lastDelivery?.receiver?.name ?? '',
    );
}

/** By the columns of the query, the first deciding; ties go by the stores' codes. */
function inOrder(parts: readonly StorePart[], query: URLSearchParams, reader: StoredUser): StorePart[] {
  // The keys are the names a client may send in `orders`; sortedBy refuses others. A column may
  // give undefined, as the delivery columns do without a receiver, and such stores come last in
  // both directions.
  const columns: SortColumns<StorePart> = {
    storeCode: ({ store }) => store.code,
    storeName: ({ store }) => store.name,
    nfeNumber: ({ lastDelivery }) => lastDelivery?.receiver?.invoice,
    deliveryDate: ({ lastDelivery }) => lastDelivery?.receiver && lastDelivery.date,
    estimated: ({ deadline }) => deadline,
    receiverName: ({ lastDelivery }) => lastDelivery?.receiver?.name,
    status: ({ stage }) => STAGES[stage].name,
    unreadComments: ({ lines }) => unreadComments(lines, reader),
  };
  // Directions pair with columns by position, and a missing one means ascending:
  // `orders=status,storeName` with `ordersValue=desc` gives "-status" and "storeName".
  const directions = query.get('ordersValue')?.split(',') ?? [];
  const sorts = (query.get('orders')?.split(',') ?? []).map((name, at) =>
    directions[at] === 'desc' ? `-${name}` : name,
  );
  // Works from the least important column to the first, relying on the sort being stable. For
  // "-status" and "storeName" the parts are put in order of code, then name, then status
  // descending, so stores of equal status keep their order by name.
  return sorts.reduceRight(
    (sorted, sort) => sortedBy(sorted, columns, sort),
    sortedBy(parts, columns, 'storeCode'),
  );
}

/** The list of a status draws only some counters as a bar, which they must fill. */
function wholeOf(counters: ItemCounters<number>, status: string | null): number {
  // With 2 absent, 1 defective and 3 not received, the whole is 6, even if the counters' own total
  // is 40.
  if (status === 'PB') return counters.absent + counters.defective + counters.notReceived;
  return status === 'ET' || status === 'PD' ? counters.firstSent + counters.resent : counters.total;
}

function distinct(names: readonly string[]): string[] {
  // The spread makes a new array, so sorting in place touches nothing shared: "SP", "BA", "SP"
  // becomes "BA", "SP".
  return [...new Set(names)].sort((one, other) => one.localeCompare(other));
}
