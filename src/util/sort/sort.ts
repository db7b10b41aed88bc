export type SortOrder = 'asc' | 'desc';

/** A sort is a text, as the server takes it: the column's name, after "-" when descending; empty for none. */
export function readSort(sort: string): { readonly column: string; readonly order: SortOrder } {
  return sort.startsWith('-') ? { column: sort.slice(1), order: 'desc' } : { column: sort, order: 'asc' };
}

export function writeSort(column: string, order: SortOrder): string {
  return order === 'desc' ? `-${column}` : column;
}

export type Sortable<Name extends string> = Readonly<Partial<Record<Name, string | number | null>>>;

/**
 * Compares records by a member as it is: texts by their character codes, so capitals first and accents last.
 * Null counts as 0, and a missing member ties with all.
 */
export function compareItemsString<Name extends string>(propertyName: Name, order: SortOrder = 'asc') {
  const valueOf = (item: Sortable<Name>) => (item[propertyName] === null ? 0 : (item[propertyName] ?? NaN));
  return (first: Sortable<Name>, second: Sortable<Name>) => compare(valueOf(first), valueOf(second), order);
}

/** The same by a member read as a number; what does not read as one ties with all. */
export function compareItemsNumber<Name extends string>(propertyName: Name, order: SortOrder = 'asc') {
  return (first: Sortable<Name>, second: Sortable<Name>) =>
    compare(Number(first[propertyName]), Number(second[propertyName]), order);
}

/** The same by a member of either kind: what reads as a number by its value, any other text as it is. */
export function compareItems<Name extends string>(propertyName: Name, order: SortOrder = 'asc') {
  const valueOf = (item: Sortable<Name>) => {
    const value = item[propertyName] ?? NaN;
    return String(value).trim() && Number.isFinite(Number(value)) ? Number(value) : value;
  };
  return (first: Sortable<Name>, second: Sortable<Name>) => compare(valueOf(first), valueOf(second), order);
}

function compare(first: string | number, second: string | number, order: SortOrder): number {
  const [a, b] = order === 'asc' ? [first, second] : [second, first];
  return Number(a > b) - Number(a < b);
}
