import { computed, signal } from '@angular/core';

interface Extent {
  /** So many are drawn: more than the box can show at its largest. */
  readonly size: number;
  /** Of those, so many lie before the first that is seen. */
  readonly lead: number;
}

/** Which of the grid's rows, or of its columns, are drawn. */
export class DrawnRange {
  readonly firstSeen = signal(0);
  /** How many lie before those that are drawn, and how many after. */
  readonly before = computed(() =>
    Math.max(0, Math.min(this.firstSeen() - this.extent.lead, this.count() - this.extent.size)),
  );
  readonly after = computed(() => Math.max(0, this.count() - this.before() - this.extent.size));

  constructor(
    private readonly count: () => number,
    private readonly extent: Extent,
  ) {}

  of<T>(all: readonly T[]): readonly T[] {
    return all.slice(this.before(), this.before() + this.extent.size);
  }

  has(index: number): boolean {
    return index >= this.before() && index < this.before() + this.extent.size;
  }

  include(index: number): void {
    if (!this.has(index)) this.firstSeen.set(index);
  }
}
