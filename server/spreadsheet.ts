import { Refusal } from './refusal.ts';

export type Cell = string | number | null;

/** One tab of a spreadsheet: a head that stays in sight, and a row for each record. */
export interface Table {
  /** At most 31 characters, none of them a slash, a colon or a square bracket. */
  readonly name: string;
  /** `width` is in characters. */
  readonly columns: readonly { readonly title: string; readonly width?: number }[];
  readonly rows: readonly (readonly Cell[])[];
}

/** The content of an .xlsx file. A text stays a text, also when it reads like a formula. */
export async function writeSpreadsheet(tables: readonly Table[]): Promise<Buffer> {
  // Loaded here, or every start of the server would pay for it.
  const { default: write } = await import('write-excel-file/node');
  return write(
    tables.map(({ name, columns, rows }) => ({
      sheet: name,
      stickyRowsCount: 1,
      columns: columns.map(({ title, width = Math.max(12, title.length + 2) }) => ({ width })),
      data: [
        columns.map(({ title }) => ({ value: title, fontWeight: 'bold' as const })),
        ...rows.map((row) => [...row]),
      ],
    })),
  ).toBuffer();
}

/**
 * The first sheet of an uploaded ".xlsx" file, each cell as trimmed text and a date as "2026-03-05 14:07:00".
 * Null for any other file, the old binary ".xls" among them.
 */
export async function readSpreadsheet(dataUrl: string): Promise<string[][] | null> {
  const [head] = /^data:[^,]*;base64,/.exec(dataUrl.slice(0, 200)) ?? [];
  if (!head) throw new Refusal(400, 'Este tipo de arquivo não é aceito');
  const { readSheet } = await import('read-excel-file/node');
  const rows = await readSheet(Buffer.from(dataUrl.slice(head.length), 'base64')).catch(() => null);
  return rows && rows.map((row) => row.map(textOf));
}

/** "C7" for the row 6 and the column 2: both count from 0 here. */
export function cellName(row: number, column: number): string {
  return `${columnName(column)}${row + 1}`;
}

function columnName(column: number): string {
  const letter = String.fromCharCode(65 + (column % 26));
  return column < 26 ? letter : columnName(Math.floor(column / 26) - 1) + letter;
}

function textOf(cell: unknown): string {
  if (!(cell instanceof Date)) return String(cell ?? '').trim();
  // A sheet's dates have no zone: the library gives them as if in UTC, and a few milliseconds off.
  return new Date(Math.round(cell.getTime() / 1000) * 1000).toISOString().slice(0, 19).replace('T', ' ');
}
