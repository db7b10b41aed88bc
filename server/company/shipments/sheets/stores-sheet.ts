import type { StoreRowError } from '../../../../src/interfaces/shipments/spreadsheets.ts';
import { orRefuse } from '../../../refusal.ts';
import type { Table } from '../../../spreadsheet.ts';
import type { Network } from '../../network.ts';
import type { Shipment } from '../shipment.ts';
import { OFF_MODEL, STORE_COLUMNS, storeRows, type UploadedSheet } from './store-rows.ts';

/** The shipment's stores; while it has none, all the company's, from which to strike out. */
export function storesSheet(shipment: Shipment, network: Network): Table {
  const { stores } = shipment.stores.length ? shipment : network;
  return { name: 'Lojas', columns: STORE_COLUMNS, rows: stores.map(({ code, name }) => [code, name]) };
}

/** The stores that the sheet names become the shipment's, unless it names none. Gives the rows that name none. */
export function importStores(sheet: UploadedSheet, shipment: Shipment, network: Network): StoreRowError[] {
  const rows = orRefuse(storeRows(sheet, STORE_COLUMNS, network.stores), OFF_MODEL.error, 406);
  const stores = rows.flatMap(({ store }) => store ?? []);
  if (stores.length) {
    const chosen = new Set(stores);
    const groups = shipment.groups.filter((group) => group.stores.some((store) => chosen.has(store)));
    shipment.chooseStores(groups, stores);
  }
  return rows
    .filter(({ store }) => !store)
    .map(({ index, cells: [code, store = ''], error }) => ({
      code: code || null,
      store,
      cell: `${index + 1}`,
      error,
    }));
}
