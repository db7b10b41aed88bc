import type { PagingMeta } from '../src/interfaces/paging-meta.ts';
import { orRefuse } from './refusal.ts';

/** What a list can be sorted by, under the names of its columns. */
export type SortColumns<T> = Readonly<Record<string, (entry: T) => string | number | null | undefined>>;

/** One page of a list. `page` and `size` are taken as they come, text or number; without them page 1 of 20. */
export function pageOf<T>(
  list: readonly T[],
  page: unknown,
  size: unknown = 20,
): { data: readonly T[]; meta: PagingMeta } {
  const current = Math.max(1, Number(page) || 1);
  const perPage = Math.max(1, Number(size) || 20);
  const start = (current - 1) * perPage;
  const data = list.slice(start, start + perPage);
  return {
    data,
    meta: {
      total: list.length,
      per_page: perPage,
      current_page: current,
      last_page: Math.max(1, Math.ceil(list.length / perPage)),
      from: data.length ? start + 1 : 0,
      to: start + data.length,
    },
  };
}

/**
 * A list in the order that the application names: a column, after "-" when descending; the first column without one.
 * Entries without a value stand last either way.
 */
export function sortedBy<T>(list: readonly T[], columns: SortColumns<T>, sort: string | null = null): T[] {
  const named = Object.entries(columns).find(([name]) => !sort || name === sort.replace(/^-/, ''));
  const [, valueOf] = orRefuse(named, 'Ordem desconhecida', 400);
  const direction = sort?.startsWith('-') ? -1 : 1;
  const { compare } = new Intl.Collator('pt-BR', { numeric: true });
  const valued = list.map((entry) => ({ entry, value: valueOf(entry) ?? null }));
  valued.sort(({ value: one }, { value: other }) => {
    if (one === null || other === null) return Number(one === null) - Number(other === null);
    return direction * (typeof one === 'number' ? one - Number(other) : compare(one, String(other)));
  });
  return valued.map(({ entry }) => entry);
}

/** Whether one of the texts holds what somebody typed, whatever the case and the accents; nothing typed fits all. */
export function matches(search: unknown, ...texts: string[]): boolean {
  const wanted = plain(String(search ?? '').trim());
  return texts.some((text) => plain(text).includes(wanted));
}

function plain(text: string): string {
  return text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
}
