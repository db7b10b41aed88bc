/** What a record is worth in a sortable column; none counts as the least. */
export type Column<T> = (record: T) => string | number | null | undefined;

const TEXTS = new Intl.Collator('pt-BR', { numeric: true });

/** A copy of a list in the order of `sort`: a column's name, after "-" when descending. An unknown one changes nothing. */
export function sortedBy<T>(
  list: readonly T[],
  sort: string | null,
  columns: Record<string, Column<T>>,
): T[] {
  const name = sort?.replace(/^-/, '') ?? '';
  if (!Object.hasOwn(columns, name)) return [...list];
  const direction = name === sort ? 1 : -1;
  return list
    .map((record) => ({ record, value: columns[name](record) ?? '' }))
    .sort((one, other) => direction * compare(one.value, other.value))
    .map(({ record }) => record);
}

function compare(one: string | number, other: string | number): number {
  if (typeof one === 'number' && typeof other === 'number') return one - other;
  return TEXTS.compare(String(one), String(other));
}
