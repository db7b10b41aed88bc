/** How many of a hundred count, as a whole number: 100 only when all of them do, and 0 of none. */
export function percentOf<T>(all: readonly T[], counts: (one: T) => boolean): number {
  return percent(all.filter(counts).length, all.length, 1);
}

/** The same of two counts, with one decimal. */
export function shareOf(count: number, total: number): number {
  return percent(count, total, 10);
}

/** In steps of which one percent has so many. */
function percent(count: number, total: number, steps: number): number {
  if (count === total) return total && 100;
  return Math.min(100 * steps - 1, Math.round((100 * steps * count) / total)) / steps;
}
