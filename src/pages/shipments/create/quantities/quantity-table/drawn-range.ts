import { computed, signal } from '@angular/core';

/** So many are drawn before the first that is seen. */
const LEAD = 3;

/** Which of the grid's rows, or of its columns, are drawn. */
export class DrawnRange {
  /** The head and the store's columns cover a part of the box, which leaves some to spare on either side. */
  private readonly size = computed(() => Math.ceil(this.fitting()) + 1);

  readonly firstSeen = signal(0);
  /** How many lie before those that are drawn, and how many after. */
  readonly before = computed(() =>
    Math.max(0, Math.min(this.firstSeen() - LEAD, this.count() - this.size())),
  );
  readonly after = computed(() => Math.max(0, this.count() - this.before() - this.size()));

  /** Of `count` in all, `fitting` would fill the whole box. */
  constructor(
    private readonly count: () => number,
    private readonly fitting: () => number,
  ) {}

  of<T>(all: readonly T[]): readonly T[] {
    return all.slice(this.before(), this.before() + this.size());
  }

  has(index: number): boolean {
    return index >= this.before() && index < this.before() + this.size();
  }

  include(index: number): void {
    if (!this.has(index)) this.firstSeen.set(index);
  }
}
