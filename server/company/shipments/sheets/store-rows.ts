import type { CellError } from '../../../../src/interfaces/shipments/spreadsheets.ts';
import { cellName, type Table } from '../../../spreadsheet.ts';
import type { Store } from '../../stores/stores.ts';

/** Every sheet of a shipment has a row for each store, and begins with these columns. */
export const STORE_COLUMNS: Table['columns'] = [
  { title: 'Código da loja' },
  { title: 'Nome da loja', width: 44 },
];

export const OFF_MODEL: CellError = { cell: 'A1', error: 'Arquivo fora do modelo', isStructural: true };

/** What `readSpreadsheet` gives. */
export type UploadedSheet = readonly (readonly string[])[] | null;

export interface StoreRow {
  /** Counts from 0, the head included. */
  readonly index: number;
  readonly cells: readonly string[];
  /** The store that the row's code names, or else what is wrong with the code. */
  readonly store: Store | null;
  readonly error: string;
}

/**
 * The rows below the head that hold something. Null where the head does not begin with these `columns`, or where nothing
 * follows it although there are `stores`.
 */
export function storeRows(
  sheet: UploadedSheet,
  columns: Table['columns'],
  stores: readonly Store[],
): StoreRow[] | null {
  if (
    !sheet ||
    columns.some(({ title }, column) => sheet[0]?.[column]?.toLowerCase() !== title.toLowerCase())
  )
    return null;
  const byCode = new Map(stores.map((store) => [plainCode(store.code), store]));
  const seen = new Set<Store>();
  const rows = sheet.flatMap((cells, index): StoreRow[] => {
    if (index === 0 || !cells.some(Boolean)) return [];
    const store = byCode.get(plainCode(cells[0]));
    const wrong = (error: string) => [{ index, cells, store: null, error }];
    if (!store) return wrong(cells[0] ? `Loja ${cells[0]} não encontrada` : 'Falta o código da loja');
    if (seen.has(store)) return wrong(`Loja ${cells[0]} repetida`);
    seen.add(store);
    return [{ index, cells, store, error: '' }];
  });
  return rows.length || !stores.length ? rows : null;
}

export function cellError(row: number, column: number, error: string): CellError {
  return { cell: cellName(row, column), error, isStructural: false };
}

/** A spreadsheet program makes 7 of a typed "0007". */
function plainCode(code: string): string {
  return code.replace(/^0+(?=.)/, '');
}
