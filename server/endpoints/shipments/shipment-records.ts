/*
 * Builds what the application reads of a shipment, from the row in a list to the full detail for
 * the wizard, along with the pieces that other records share. `detailRecord` extends
 * `shipmentRecord`, which in turn spreads `settingsRecord`; the records of a store's part reuse
 * the settings, the items and the count of unread comments. Totals are derived from the parts and
 * lines at each call, so they follow the present state and the present time.
 */
import type {
  Checklist,
  ChecklistDetail,
  StoreQuantities,
} from '../../../src/interfaces/shipments/checklist.ts';
import type { ChecklistItem } from '../../../src/interfaces/shipments/checklist-item.ts';
import type { StoredUser } from '../../company/account/users.ts';
import { now } from '../../company/dates.ts';
import type { Item } from '../../company/shipments/item-library.ts';
import type { Line } from '../../company/shipments/line.ts';
import type { Quantities, Shipment } from '../../company/shipments/shipment.ts';
import { SHIPMENT_STATUSES } from '../../company/shipments/statuses.ts';
import { count, ratioReceived } from '../../company/shipments/tallies.ts';
import { groupRecord } from '../stores/group-records.ts';

export function shipmentRecord(shipment: Shipment, reader: StoredUser): Checklist {
  const { settings, parts, lines } = shipment;
  const { code, name, backColor } = SHIPMENT_STATUSES[shipment.status];
  const open = parts.filter(({ isSettled }) => !isSettled);
  // Taken once, so that all parts are measured against the same moment.
  const present = now();
  // Counted among the open parts only: a settled part is not overdue, however old its deadline.
  const overdue = count(open, ({ deadline }) => deadline < present);
  // With 10 parts, 4 settled and 2 of the other 6 past their deadline, `pending` is 4, `overdue` 2
  // and `finished` 4, which add up to the 10. `received` is counted apart and overlaps them.
  // `totalAmount` is a text, not a number: 1234.5 becomes "1,234.50".
  return {
    id: shipment.id,
    ...settingsRecord(shipment),
    publishDate: shipment.publishedAt,
    supplier: settings.carrier && { id: settings.carrier.id, name: settings.carrier.name },
    status: { code, name, back_color: backColor },
    totalStores: shipment.stores.length,
    totalItems: shipment.items.length,
    totalAmount: shipment.amount.toLocaleString('en', { minimumFractionDigits: 2, maximumFractionDigits: 2 }),
    unreadComments: unreadComments(lines, reader),
    total: {
      received: count(parts, ({ hasArrivals }) => hasArrivals),
      pending: open.length - overdue,
      overdue,
      finished: parts.length - open.length,
      deliveredRatio: ratioReceived(lines),
    },
    groups: shipment.groups.map(groupRecord),
  };
}

/** With all that the wizard needs. */
export function detailRecord(shipment: Shipment, reader: StoredUser): ChecklistDetail {
  const { stores, items, groups } = shipment;
  // Each store lists the ids of those chosen groups that contain it, so a store picked on its own
  // has an empty list. Membership is tested by identity, which works only while groups and
  // shipment hold the same store objects.
  return {
    ...shipmentRecord(shipment, reader),
    stores: stores.map((store) => ({
      store_id: store.id,
      store_code: store.code,
      store_name: store.name,
      address: store.address,
      state: store.city.state,
      city: store.city.name,
      groups: groups.filter((group) => group.stores.includes(store)).map(({ id }) => id),
    })),
    items: items.map(itemRecord),
    groups: groups.map(groupRecord),
  };
}

/** What a shipment and each part of it say alike. */
export function settingsRecord({
  settings,
}: Shipment): Pick<Checklist, 'name' | 'description' | 'startDate' | 'endDate'> {
  // The `endDate` here is the shipment's; the record of a part puts its own deadline over it.
  return {
    name: settings.name,
    description: settings.description,
    startDate: settings.start,
    endDate: settings.end,
  };
}

export function itemRecord({
  id,
  name,
  code,
  value,
  observation,
  photo,
  caption,
  details,
}: Item): ChecklistItem {
  // The item's `caption` goes out as `photo_observation`, the same name under which the library's
  // routes take it in.
  return { id, name, code, value, observation, photo, photo_observation: caption, details };
}

/** Every store with every item, zeros included; `changes` stand in place of what is stored. */
export function quantityRecords(
  shipment: Shipment,
  items = shipment.items,
  changes?: Quantities,
): StoreQuantities[] {
  // `??` lets a change to 0 stand: with 5 stored, a change to 0 shows 0, and a cell missing from
  // `changes` shows 5. Rows and cells follow the order of the shipment's stores and of `items`.
  return shipment.stores.map((store) => ({
    id: store.id,
    items: items.map((item) => ({
      id: item.id,
      quantity: changes?.get(store)?.get(item) ?? shipment.quantityOf(store, item),
    })),
  }));
}

/**
 * Gives 0 when there are no lines. It serves a whole shipment as well as one part, according to
 * the lines passed in.
 */
export function unreadComments(lines: readonly Line[], reader: StoredUser): number {
  return lines.reduce((sum, line) => sum + line.unreadBy(reader), 0);
}
