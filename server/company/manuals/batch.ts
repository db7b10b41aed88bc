/** Photos that were chosen together arrive within so many milliseconds of each other. */
const LONGEST_PAUSE = 3000;

/**
 * The photos that were last chosen together for one list. They arrive in any order, each with its place in the choice
 * but without a name for the choice: a place that is taken, or a pause, begins another.
 */
export class Batch {
  /** By the entry's id. */
  private readonly places = new Map<number, number>();
  private lastArrival = 0;

  /** The list with the entry at its end, but before those of its choice that have overtaken it. */
  add<T extends { readonly id: number }>(list: readonly T[], entry: T, place: number | null): T[] {
    if (place === null) return [...list, entry];
    const isTaken = [...this.places.values()].includes(place);
    if (isTaken || Date.now() - this.lastArrival > LONGEST_PAUSE) this.places.clear();
    this.lastArrival = Date.now();
    this.places.set(entry.id, place);
    const overtaker = list.findIndex(({ id }) => (this.places.get(id) ?? -1) > place);
    return list.toSpliced(overtaker < 0 ? list.length : overtaker, 0, entry);
  }
}
