import { computed, signal, type WritableSignal } from '@angular/core';
import type { SegmentRecord, SegmentUser } from '@/interfaces/segments/segment-records';
import { EditedRecord } from '@/util/edited-record/edited-record';
import { following } from '@/util/edited-record/following';

/** What the form dialog edits. */
export class SegmentTexts {
  readonly name = signal('');
  readonly description = signal('');
}

/** A stored segment. The tree's page and its dialogs hold the same object and see each other's changes. */
export class Segment extends SegmentTexts {
  readonly id: number;
  readonly children = signal<readonly Segment[]>([]);
  /** How many segments of that level lie below it. */
  readonly level2 = signal(0);
  readonly level3 = signal(0);
  /** Unknown where the server has told only their ids. */
  readonly users = signal<readonly SegmentUser[] | undefined>(undefined);
  readonly photos = computed(
    (): readonly SegmentUser[] => this.users() ?? this.stored().ids_users?.map((id) => ({ id })) ?? [],
  );
  readonly evaluators = computed(() => Number(this.stored().evaluators ?? 0));
  readonly texts = new EditedRecord(this.name, this.description);
  private readonly stored: WritableSignal<SegmentRecord>;

  constructor(record: SegmentRecord) {
    super();
    this.id = record.id;
    this.stored = signal(record);
    this.follow(record);
  }

  /** Takes over what the server has by now of it and of all below it. Texts that were changed here stay. */
  follow(record: SegmentRecord): void {
    this.stored.set(record);
    this.texts.follow([this.name, record.name]);
    this.texts.follow([this.description, record.description ?? '']);
    this.users.set(record.users);
    this.level2.set(Number(record.level2 ?? 0));
    this.level3.set(Number(record.level3 ?? 0));
    this.children.update((known) => following(known, record.children ?? [], (child) => new Segment(child)));
  }

  /** It and all that lies below it, each after its own descendants. */
  subtree(): Segment[] {
    return [...this.children().flatMap((child) => child.subtree()), this];
  }

  /** As the server has it, with the texts as they are here. */
  toRecord(): SegmentRecord {
    return { ...this.stored(), name: this.name(), description: this.description() };
  }
}
