import type { StoreQuantities } from './checklist';
import type { ChecklistItem } from './checklist-item';

/** A spreadsheet that the server has written. */
export interface GeneratedSheet {
  /** Its address. */
  readonly path: string;
}

export interface SheetUpload {
  /** The file as a data URL. */
  readonly resource: string;
}

/** Its texts may quote the uploaded sheet: escape them. */
export interface CellError {
  readonly cell: string;
  readonly error: string;
  /** The sheet does not follow the model. */
  readonly isStructural: boolean;
}

/** A row of the stores sheet that names no store. */
export interface StoreRowError {
  readonly code: string | null;
  readonly store: string;
  /** The row's number. */
  readonly cell: string;
  readonly error: string;
}

/** What the server has read of a sheet. */
export interface SpreadsheetImportResult<Problem = CellError> {
  readonly errors?: readonly Problem[];
  /** Of the quantities sheet only, as are the `stores`. They are saved by `updateQuantities`, not by the import. */
  readonly items?: readonly ChecklistItem[];
  readonly stores?: readonly StoreQuantities[];
}
