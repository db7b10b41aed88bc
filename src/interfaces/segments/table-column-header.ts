/** A column of a `pm-table-segment`. */
export interface TableColumnHeader {
  /** The label, as markup. */
  readonly html: string;
  readonly sortable: boolean;
  /** The sort key. */
  readonly value: string;
  /** One of `pm-table`'s, which the column's cells carry too. */
  readonly class?: string;
  /** A drawing in place of the label. */
  readonly icon?: string;
}
