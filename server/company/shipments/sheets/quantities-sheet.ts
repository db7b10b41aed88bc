import type { CellError } from '../../../../src/interfaces/shipments/spreadsheets.ts';
import type { Table } from '../../../spreadsheet.ts';
import type { Store } from '../../stores/stores.ts';
import { hasName, type Item, type ItemLibrary } from '../item-library.ts';
import { isCount } from '../line.ts';
import { MOST_UNITS, type Quantities, type Shipment } from '../shipment.ts';
import { cellError, OFF_MODEL, STORE_COLUMNS, storeRows, type UploadedSheet } from './store-rows.ts';

/** A column for each item, headed by its name. */
export function quantitiesSheet(shipment: Shipment): Table {
  const { stores, items } = shipment;
  return {
    name: 'Quantidades',
    columns: [...STORE_COLUMNS, ...items.map(({ name }) => ({ title: name }))],
    rows: stores.map((store) => [
      store.code,
      store.name,
      ...items.map((item) => shipment.quantityOf(store, item)),
    ]),
  };
}

export interface QuantitiesRead {
  readonly errors: readonly CellError[];
  /** The shipment's items and those that the sheet adds. Absent, as the `quantities`, for a sheet off the model. */
  readonly items?: readonly Item[];
  /** Only the cells that could be read; an empty one is 0. */
  readonly quantities?: Quantities;
}

/** Changes nothing: head office looks at the quantities before it saves them. */
export function readQuantities(
  sheet: UploadedSheet,
  shipment: Shipment,
  library: ItemLibrary,
): QuantitiesRead {
  const rows = storeRows(sheet, STORE_COLUMNS, shipment.stores);
  if (!sheet || !rows || !sheet[0].slice(STORE_COLUMNS.length).some(Boolean)) return { errors: [OFF_MODEL] };
  const errors: CellError[] = [];

  const columns = new Map<Item, number>();
  for (const [column, name] of sheet[0].entries()) {
    if (column < STORE_COLUMNS.length || !name) continue;
    const item = shipment.items.find((one) => hasName(one, name)) ?? library.named(name);
    if (item && !columns.has(item)) columns.set(item, column);
    else errors.push(cellError(0, column, `Item "${name}" ${item ? 'repetido' : 'não encontrado'}`));
  }

  const quantities = new Map<Store, Map<Item, number>>();
  for (const { index, cells, store, error } of rows) {
    if (!store) {
      errors.push(cellError(index, 0, error));
      continue;
    }
    const row = new Map<Item, number>();
    for (const [item, column] of columns) {
      const units = Number(cells[column] ?? '');
      if (isCount(units, MOST_UNITS)) row.set(item, units);
      else errors.push(cellError(index, column, `"${cells[column]}" não é uma quantidade`));
    }
    quantities.set(store, row);
  }
  return { errors, items: [...new Set([...shipment.items, ...columns.keys()])], quantities };
}
