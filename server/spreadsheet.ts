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
