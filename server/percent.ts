/** How many of a hundred count, as a whole number; 0 of none. */
export function percentOf<T>(all: readonly T[], counts: (one: T) => boolean): number {
  return all.length ? Math.round((100 * all.filter(counts).length) / all.length) : 0;
}
