/*
 * Serves the wizard that plans a shipment: its description, stores, items and quantities, and then
 * publishing or removing it. Handlers turn the ids in the body into the objects they stand for and
 * pass those to the shipment, which makes the change. Because the lookups are finished before the
 * change is asked for, an unknown id refuses the request as a whole. Reaching a shipment goes
 * through `findShipment`, so the caller's view applies besides the permission.
 */
import { is, type Read } from '../../body.ts';
import type { Network } from '../../company/network.ts';
import { logisticsOf } from '../../company/shipments/logistics.ts';
import type { Settings } from '../../company/shipments/shipment.ts';
import { findById } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import { findGroup } from '../stores/finders.ts';
import { AUTHORING, findShipment } from './finders.ts';
import { detailRecord, itemRecord, quantityRecords } from './shipment-records.ts';

/**
 * Used for both creating and changing, so a change has to send the name and both dates again.
 */
const DESCRIPTION = {
  name: is.text,
  startDate: is.dateTime,
  endDate: is.endOfPeriod,
  description: is.optional(is.text),
  supplierId: is.optional(is.number),
};

/**
 * One row of the table of quantities: a store's id with a cell for each item.
 */
const STORE_QUANTITIES = is.record({
  id: is.number,
  items: is.list(is.record({ id: is.number, quantity: is.optional(is.number) })),
});

/** What the wizard reads and saves of a shipment. */
export default function planningEndpoints(router: Router): void {
  // `settingsOf` runs before `create`, so an unknown carrier leaves no half-made shipment behind.
  router.on(
    'POST /checklists',
    { needs: 'checklist_create', body: DESCRIPTION },
    ({ network, user, body }) => ({
      data: detailRecord(logisticsOf(network).create(settingsOf(body, network), user), user),
    }),
  );

  router.on('PUT /checklists/:id', { needs: AUTHORING, body: DESCRIPTION }, (call) => {
    const shipment = findShipment(call);
    // The settings are replaced as a whole: a description left out becomes empty and is not kept
    // from before.
    shipment.revise(settingsOf(call.body, call.network));
    return { data: detailRecord(shipment, call.user) };
  });

  router.on('DELETE /checklists/:id', { needs: 'checklist_remove' }, (call) => {
    logisticsOf(call.network).remove(findShipment(call));
    return { data: true };
  });

  router.on(
    'PUT /checklists/:id/stores',
    { needs: AUTHORING, body: { groups: is.ids, stores: is.ids } },
    (call) => {
      const { network, body } = call;
      // Groups are found through the caller, while single stores are looked up among all those of
      // the network. Both lists are complete before `chooseStores` is called.
      findShipment(call).chooseStores(
        [...body.groups].map((id) => findGroup(call, id)),
        [...body.stores].map((id) => findById(network.stores, id, 'Loja não encontrada')),
      );
      return { data: true };
    },
  );

  router.on('GET /checklists/:id/items', { needs: 'checklist_list' }, (call) => ({
    data: findShipment(call).items.map(itemRecord),
  }));

  router.on('PUT /checklists/:id/items', { needs: AUTHORING, body: { items: is.ids } }, (call) => {
    const shipment = findShipment(call);
    const { library } = logisticsOf(call.network);
    // The list sent is the full choice of items, not an addition to it. The answer is read back
    // from the shipment, so it shows what was in fact stored.
    shipment.chooseItems([...call.body.items].map((id) => library.find(id)));
    return { data: shipment.items.map(itemRecord) };
  });

  router.on('GET /checklists/:id/quantities', { needs: 'checklist_list' }, (call) => ({
    data: { stores: quantityRecords(findShipment(call)) },
  }));

  router.on(
    'PUT /checklists/:id/quantities',
    { needs: AUTHORING, body: { stores: is.list(STORE_QUANTITIES) } },
    (call) => {
      const { network, body } = call;
      const { library } = logisticsOf(network);
      // Builds a map from store to a map from item to quantity, keyed by the objects themselves. A
      // store sent with the cells {id: 7, quantity: 3} and {id: 8} gets 3 of item 7 and 0 of item
      // 8. When a store or an item is repeated, its last entry counts.
      const rows = body.stores.map(({ id, items }) => {
        const row = new Map(items.map((cell) => [library.find(cell.id), cell.quantity ?? 0]));
        return [findById(network.stores, id, 'Loja não encontrada'), row] as const;
      });
      // The shipment is looked up only here, after every store and item in the rows has been
      // found.
      findShipment(call).setQuantities(new Map(rows));
      return { data: true };
    },
  );

  router.on('PUT /checklists/:id/publish', { needs: AUTHORING }, (call) => {
    findShipment(call).publish();
    return { data: true };
  });
}

/**
 * Shared by creating and changing, so that both read a description alike and refuse the same
 * carriers.
 */
function settingsOf(body: Read<typeof DESCRIPTION>, network: Network): Settings {
  const { name, description, startDate, endDate, supplierId } = body;
  const { carriers } = logisticsOf(network);
  // Only null stands for a shipment without a carrier. The test is not for a falsy value, so an id
  // of 0 is looked up like any other.
  const carrier = supplierId === null ? null : findById(carriers, supplierId, 'Transportador não encontrado');
  return { name, description: description ?? '', start: startDate, end: endDate, carrier };
}
