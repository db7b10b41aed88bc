/** How many of a hundred count, as a whole number: 100 only when all of them do, and 0 of none. */
export function percentOf<T>(all: readonly T[], counts: (one: T) => boolean): number {
  const counted = all.filter(counts).length;
  if (counted === all.length) return counted && 100;
  return Math.min(99, Math.round((100 * counted) / all.length));
}

/** The same of two counts, with one decimal. */
export function shareOf(count: number, total: number): number {
  return total ? Math.round((1000 * count) / total) / 10 : 0;
}
