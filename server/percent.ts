/** How many of a hundred count, as a whole number; 0 of none. */
export function percentOf<T>(all: readonly T[], counts: (one: T) => boolean): number {
  return all.length ? Math.round((100 * all.filter(counts).length) / all.length) : 0;
}

/** The same of two counts, with one decimal. */
export function shareOf(count: number, total: number): number {
  return total ? Math.round((1000 * count) / total) / 10 : 0;
}
