import { computed, signal } from '@angular/core';
import type { SegmentRecord, SegmentUser } from './segment-records';

/** What the form dialog edits. */
export class SegmentTexts {
  readonly name = signal('');
  readonly description = signal('');
}

/** A stored segment. The tree's page and its dialogs hold the same object and see each other's changes. */
export class Segment extends SegmentTexts {
  readonly id: number;
  readonly evaluators: number;
  readonly children = signal<readonly Segment[]>([]);
  /** How many segments of that level lie below it. */
  readonly level2 = signal(0);
  readonly level3 = signal(0);
  /** Unknown where the server has told only their ids. */
  readonly users = signal<readonly SegmentUser[] | undefined>(undefined);
  readonly photos = computed(
    (): readonly SegmentUser[] => this.users() ?? this.record.ids_users?.map((id) => ({ id })) ?? [],
  );

  constructor(private readonly record: SegmentRecord) {
    super();
    this.id = record.id;
    this.evaluators = Number(record.evaluators ?? 0);
    this.name.set(record.name);
    this.description.set(record.description ?? '');
    this.children.set(record.children?.map((child) => new Segment(child)) ?? []);
    this.level2.set(Number(record.level2 ?? 0));
    this.level3.set(Number(record.level3 ?? 0));
    this.users.set(record.users);
  }

  /** All that lies below it, each after its own descendants. */
  descendants(): Segment[] {
    return this.children().flatMap((child) => [...child.descendants(), child]);
  }

  /** As the server has sent it, with what has changed since. */
  toRecord(): SegmentRecord {
    return {
      ...this.record,
      name: this.name(),
      description: this.description(),
      level2: this.level2(),
      level3: this.level3(),
      users: this.users(),
      children: this.children().map((child) => child.toRecord()),
    };
  }
}
