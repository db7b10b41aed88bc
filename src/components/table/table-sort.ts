/** What a sortable column head follows and tells: its `pm-table`, unless the head row has rules of its own. */
export abstract class TableSort {
  /** As `readSort` reads it. */
  abstract readonly sort: () => string;

  abstract sortBy(column: string): void;
}
