export type SortOrder = 'asc' | 'desc';

/** A sort is a text, as the server takes it: the column's name, after "-" when descending; empty for none. */
export function readSort(sort: string): { readonly column: string; readonly order: SortOrder } {
  return sort.startsWith('-') ? { column: sort.slice(1), order: 'desc' } : { column: sort, order: 'asc' };
}

export function writeSort(column: string, order: SortOrder): string {
  return order === 'desc' ? `-${column}` : column;
}

/** Compares records by a member as it is: texts by their character codes, so capitals first and accents last. */
export function compareItemsString<Name extends string>(propertyName: Name, order: SortOrder = 'asc') {
  type Item = Readonly<Record<Name, string | number | null>>;
  return (first: Item, second: Item): number => {
    const [a, b] = [first[propertyName] ?? 0, second[propertyName] ?? 0];
    return (Number(a > b) - Number(a < b)) * (order === 'asc' ? 1 : -1);
  };
}
