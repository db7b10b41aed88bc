import type { PagingMeta } from '../src/interfaces/paging-meta.ts';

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

/** Whether one of the texts holds what somebody typed, whatever the case and the accents; nothing typed fits all. */
export function matches(search: unknown, ...texts: string[]): boolean {
  const wanted = plain(String(search ?? '').trim());
  return texts.some((text) => plain(text).includes(wanted));
}

function plain(text: string): string {
  return text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
}
