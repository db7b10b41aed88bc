import { isDeepStrictEqual } from 'node:util';
import dayjs from 'dayjs';
import type { CellError } from '../../../../src/interfaces/shipments/spreadsheets.ts';
import type { Cell, Table } from '../../../spreadsheet.ts';
import { DATE_TIME, now, readable } from '../../dates.ts';
import type { Shipment } from '../shipment.ts';
import { STAGES } from '../statuses.ts';
import type { Delivery, Receiver, StorePart } from '../store-part.ts';
import {
  cellError,
  OFF_MODEL,
  STORE_COLUMNS,
  type StoreRow,
  storeRows,
  type UploadedSheet,
} from './store-rows.ts';

const COLUMNS: Table['columns'] = [
  ...STORE_COLUMNS,
  { title: 'Situação', width: 22 },
  { title: 'Nota fiscal' },
  { title: 'Data da entrega', width: 18 },
  { title: 'Recebido por', width: 30 },
  { title: 'Documento', width: 16 },
  { title: 'Telefone', width: 16 },
];

/** From this column on a row tells of a delivery. */
const INVOICE = 3;
const DATE = 4;
const RECEIVER = 5;

/** The row of a store that waits for the carrier is left to be filled in; any other has its last delivery. */
export function deliveriesSheet({ parts }: Shipment): Table {
  return {
    name: 'Entregas',
    columns: COLUMNS,
    rows: parts.map((part) => [
      part.store.code,
      part.store.name,
      STAGES[part.stage].name,
      ...deliveryCells(part),
    ]),
  };
}

function deliveryCells({ awaitsDelivery, arrivals }: StorePart): Cell[] {
  const last = arrivals.at(-1);
  if (awaitsDelivery || !last) return [];
  const [invoice, ...person] = receiverCells(last);
  return [invoice, readable(last.date), ...person];
}

function receiverCells({ receiver }: Delivery): string[] {
  const { invoice = '', name = '', document = '', phone = '' } = receiver ?? {};
  return [invoice, name, document, phone].map((text) => text.trim());
}

interface SheetDelivery {
  readonly part: StorePart;
  readonly receiver: Receiver;
  readonly date: string;
}

/** Registers the deliveries that are new in the sheet: all of them, or none where a cell is wrong. */
export function importDeliveries(
  sheet: UploadedSheet,
  shipment: Shipment,
): { errors: CellError[]; delivered: StorePart[] } {
  const rows = storeRows(sheet, COLUMNS, shipment.stores);
  if (!rows) return { errors: [OFF_MODEL], delivered: [] };
  const read = rows.flatMap((row) => readRow(row, shipment));
  const errors = read.filter((one) => 'error' in one);
  const deliveries = errors.length ? [] : read.filter((one) => 'part' in one);
  for (const { part, receiver, date } of deliveries) part.deliver({ receiver }, date);
  return { errors, delivered: deliveries.map(({ part }) => part) };
}

/** Nothing for a row that is not filled in, or that tells what is known already. */
function readRow(
  { index, cells, store, error }: StoreRow,
  shipment: Shipment,
): (SheetDelivery | CellError)[] {
  if (!cells.slice(INVOICE).some(Boolean)) return [];
  const part = store && shipment.partOf(store);
  if (!part) return [cellError(index, 0, error || 'Esta loja não recebe itens')];

  const [invoice, written, name, document = '', phone = ''] = cells.slice(INVOICE);
  const date = readDate(written);
  // A sheet knows no seconds, and a day without its hour reads as midnight.
  const told = date.replace(/( 00:00)?:00$/, '');
  const isTold = (one: Delivery) =>
    one.date.startsWith(told) && isDeepStrictEqual(receiverCells(one), [invoice, name, document, phone]);
  if (date && part.arrivals.some(isTold)) return [];
  if (!part.awaitsDelivery) return [cellError(index, INVOICE, 'Não há itens a entregar nesta loja')];

  const { resentAt } = part;
  const errors = [
    ...(invoice ? [] : [cellError(index, INVOICE, 'Falta a nota fiscal')]),
    ...(date && date <= now()
      ? []
      : [cellError(index, DATE, 'Informe uma data até hoje, como 31/01/2026 14:30')]),
    ...(date && told < resentAt.slice(0, told.length)
      ? [cellError(index, DATE, `Os itens só foram reenviados em ${readable(resentAt)}`)]
      : []),
    ...(name ? [] : [cellError(index, RECEIVER, 'Falta o nome de quem recebeu')]),
  ];
  return errors.length ? errors : [{ part, receiver: { invoice, name, document, phone }, date }];
}

/** A date cell, or a text such as "31/01/2026 14:30" with or without its time; empty for anything else. */
function readDate(written = ''): string {
  const [, day, month, year, time = '00:00'] =
    /^(\d\d)\/(\d\d)\/(\d{4})(?: (\d\d:\d\d))?$/.exec(written) ?? [];
  const date = day ? `${year}-${month}-${day} ${time}:00` : written;
  return dayjs(date).isValid() && dayjs(date).format(DATE_TIME) === date ? date : '';
}
