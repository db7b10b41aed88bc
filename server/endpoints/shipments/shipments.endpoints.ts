/*
 * Lists shipments for head office and carriers, and parts for a store, with the totals shown
 * beside them. Each request starts from what the caller may see, is narrowed by the query, sorted
 * and then cut to a page, and only the rows of that page are turned into records. `listOf` does
 * the last steps for the two lists of shipments. Several routes first refuse the kinds of user
 * they are not meant for, since the permission is the same for all.
 */
import type {
  ChecklistList,
  ChecklistsSummary,
  ChecklistStatusTotal,
} from '../../../src/interfaces/shipments/checklist.ts';
import type { ChecklistStoreList } from '../../../src/interfaces/shipments/checklist-store.ts';
import { isWithin } from '../../company/dates.ts';
import { logisticsOf } from '../../company/shipments/logistics.ts';
import type { Shipment } from '../../company/shipments/shipment.ts';
import { count, ratioReceived } from '../../company/shipments/tallies.ts';
import { matches, pageOf, type SortColumns, sortedBy } from '../../paging.ts';
import { Refusal } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';
import { findShipment, PAGE_SIZE, partsOf, shipmentsOf } from './finders.ts';
import { partRecord, partStatus } from './part-records.ts';
import { detailRecord, shipmentRecord } from './shipment-records.ts';

const LISTING = { needs: 'checklist_list' } as const;

/**
 * The keys are the names that `sort` may use; a minus in front, as in "-endDate", reverses the
 * order.
 */
const COLUMNS: SortColumns<Shipment> = {
  name: ({ settings }) => settings.name,
  supplier: ({ settings }) => settings.carrier?.name,
  totalStores: ({ stores }) => stores.length,
  totalAmount: ({ amount }) => amount,
  publishDate: ({ publishedAt }) => publishedAt,
  endDate: ({ settings }) => settings.end,
  // The share of parts where something has arrived: 3 of 4 gives 0.75. Without parts the divisor
  // is 1, so the result is 0 and not NaN, which cannot be put in order.
  received: ({ parts }) => count(parts, ({ hasArrivals }) => hasArrivals) / (parts.length || 1),
};

/** The lists of shipments: the application calls one a checklist. */
export default function shipmentEndpoints(router: Router): void {
  router.on('GET /checklists', LISTING, (call) => {
    const { query } = call;
    // A missing or empty parameter gives 0 and a text that is no number gives NaN. Both are falsy,
    // so neither filters by carrier.
    const carrierId = Number(query.get('supplier_id'));
    // `search` is tried on the shipment's name and on the names of its stores, so a shipment can
    // be found through a store it goes to. `listOf` narrows the result further by status and name.
    const found = shipmentsOf(call).filter(
      ({ settings, stores }) =>
        (!carrierId || settings.carrier?.id === carrierId) &&
        isWithin(settings, query.get('start_date'), query.get('end_date')) &&
        matches(query.get('search'), settings.name, ...stores.map(({ name }) => name)),
    );
    // `||` makes an empty `sort` fall back as a missing one does: the latest end comes first.
    return listOf(found, query.get('sort') || '-endDate', call);
  });

  router.on('GET /checklists/supplier/list', LISTING, (call) => {
    if (!call.user.isSupplier) throw new Refusal(403, 'Só uma transportadora tem envios a entregar');
    // For a carrier `shipmentsOf` already holds only its own published shipments, so no further
    // filter is needed here.
    return listOf(shipmentsOf(call), byUrgency(call.query), call);
  });

  router.on('GET /checklists/statusTotal', LISTING, (call): { data: ChecklistStatusTotal[] } => {
    const all = shipmentsOf(call).map(({ status }) => status);
    // The answer keeps the order and number of the codes asked for, separated by commas. A code
    // that no shipment has gets a total of 0, and without the parameter the list is empty.
    const asked = call.query.get('status')?.split(',') ?? [];
    return { data: asked.map((status) => ({ status, total: count(all, (one) => one === status) })) };
  });

  router.on('GET /checklists/home', LISTING, (call): ChecklistsSummary => {
    if (call.user.isSupplier) throw new Refusal(403, 'Só a matriz acompanha todos os envios');
    // A store gets past the check above but is refused by `shipmentsOf`. Filtering after sorting
    // keeps the order, so the active shipments that end soonest come first.
    const active = sortedBy(shipmentsOf(call), COLUMNS, 'endDate').filter(({ status }) => status === 'AT');
    // Only the first page of active shipments is listed, while both totals take in all of them.
    return {
      data: active.slice(0, PAGE_SIZE).map((shipment) => shipmentRecord(shipment, call.user)),
      total: {
        total: active.length,
        itemsDeliveredRatio: ratioReceived(active.flatMap(({ lines }) => lines)),
      },
    };
  });

  router.on('GET /checklists/byStore', LISTING, (call): ChecklistStoreList => {
    const { query, user, store } = call;
    if (!store) throw new Refusal(403, 'Só uma loja recebe envios');
    const status = query.get('status');
    // Sorted by the part's own deadline, which can differ from the end of the shipment.
    // `byUrgency` asks for `endDate` in one direction or the other, so this single column is
    // enough.
    const found = sortedBy(partsOf(call), { endDate: ({ deadline }) => deadline }, byUrgency(query)).filter(
      (part) =>
        (!status || partStatus(part) === status) && matches(query.get('name'), part.shipment.settings.name),
    );
    const { data, meta } = pageOf(found, query.get('page'), PAGE_SIZE);
    // Taken from all parts found, not from the page, so it stays the same while the user turns
    // pages.
    const itemsReceivedRatio = ratioReceived(found.flatMap(({ lines }) => lines));
    return { data: data.map((part) => partRecord(part, user)), meta, total: { itemsReceivedRatio } };
  });

  router.on('GET /checklists/:id', LISTING, (call) => ({
    data: detailRecord(findShipment(call), call.user),
  }));

  // A carrier learns nothing of its rivals.
  router.on('GET /suppliers/company', LISTING, ({ network, user }) => ({
    data: logisticsOf(network)
      .carriers.filter((carrier) => !user.isSupplier || carrier.user === user)
      .map(({ id, name }) => ({ id, name })),
  }));
}

/** The page that the query asks for, of those with its status and name. */
function listOf(
  shipments: readonly Shipment[],
  sort: string,
  { query, user }: Caller & { query: URLSearchParams },
): ChecklistList {
  // The status is compared as an exact code, and without one every shipment passes.
  const status = query.get('status');
  const found = shipments.filter(
    (one) => (!status || one.status === status) && matches(query.get('name'), one.settings.name),
  );
  // Sorting has to come before paging; the other way round, each page would be put in order only
  // within itself.
  const { data, meta } = pageOf(sortedBy(found, COLUMNS, sort), query.get('page'), PAGE_SIZE);
  return { data: data.map((shipment) => shipmentRecord(shipment, user)), meta };
}

/** The nearest deadline first; of what is finished, the latest. */
function byUrgency(query: URLSearchParams): string {
  // Any status other than FZ, or none, puts the earliest date first.
  return query.get('status') === 'FZ' ? '-endDate' : 'endDate';
}
