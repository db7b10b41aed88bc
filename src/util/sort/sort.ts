export type SortOrder = 'asc' | 'desc';

/** A sort is a text, as the server takes it: the column's name, after "-" when descending; empty for none. */
export function readSort(sort: string): { readonly column: string; readonly order: SortOrder } {
  return sort.startsWith('-') ? { column: sort.slice(1), order: 'desc' } : { column: sort, order: 'asc' };
}

export function writeSort(column: string, order: SortOrder): string {
  return order === 'desc' ? `-${column}` : column;
}
