import { UPLOAD_TYPES } from '../../server/file-types.ts';
import { type Cell, readSpreadsheet, writeSpreadsheet } from '../../server/spreadsheet.ts';
import type { SentFile } from './files.ts';

/** The rows of the spreadsheet at an address, its head first, every cell as text. */
export async function fetchSheet(address: string): Promise<string[][]> {
  const buffer = Buffer.from(await (await fetch(address)).arrayBuffer());
  const rows = await readSpreadsheet(asDataUrl({ mimeType: UPLOAD_TYPES['.xlsx'], buffer }));
  if (!rows) throw new Error(`${address} is no spreadsheet`);
  return rows;
}

/** A spreadsheet of these rows, its head first, for `chooseFiles`. */
export async function sheetFile([head, ...rows]: readonly (readonly Cell[])[]): Promise<SentFile> {
  const columns = head.map((title) => ({ title: String(title) }));
  const buffer = await writeSpreadsheet([{ name: 'Planilha', columns, rows }]);
  return { name: 'planilha.xlsx', mimeType: UPLOAD_TYPES['.xlsx'], buffer };
}

/** Begins as every file of the old binary format does. */
export const OLD_SHEET: SentFile = {
  name: 'planilha.xls',
  mimeType: UPLOAD_TYPES['.xls'],
  buffer: Buffer.concat([Buffer.from('d0cf11e0a1b11ae1', 'hex'), Buffer.alloc(504)]),
};

export function asDataUrl({ mimeType, buffer }: Omit<SentFile, 'name'>): string {
  return `data:${mimeType};base64,${buffer.toString('base64')}`;
}
