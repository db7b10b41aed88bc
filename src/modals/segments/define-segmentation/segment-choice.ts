import { signal } from '@angular/core';
import type { SegmentRecord } from '@/interfaces/segments/segment-records';
import type { SegmentSelection } from '@/interfaces/segments/segment-selection';
import { FilterGroup } from '@/util/filters/filter-item';

/** A segment in the picker. Choosing it chooses all below it, and it is chosen while one of its children is. */
export class SegmentChoice extends FilterGroup<SegmentChoice, SegmentRecord> {
  constructor(
    record: SegmentRecord,
    preselected: readonly number[],
    private readonly parent?: SegmentChoice,
  ) {
    const children = signal<readonly SegmentChoice[]>([]);
    super({ id: record.id, title: record.name, otherData: record }, children);
    children.set(record.children?.map((child) => new SegmentChoice(child, preselected, this)) ?? []);
    this.selected.set(preselected.includes(record.id));
  }

  get level(): number {
    return (this.parent?.level ?? 0) + 1;
  }

  /** Itself and all below it. */
  subtree(): SegmentChoice[] {
    return [this, ...this.members().flatMap((child) => child.subtree())];
  }

  select(isChosen = !this.selected()): void {
    for (const node of this.subtree()) node.selected.set(isChosen);
    for (let above = this.parent; above; above = above.parent) above.selected.set(above.count().selected > 0);
  }
}

/** A chosen segment counts only under a chosen parent. */
export function getIdsSelected(tree: readonly SegmentChoice[]): SegmentSelection['segmentations'] {
  const chosen = (nodes: readonly SegmentChoice[]) => nodes.filter((node) => node.selected());
  const below = (nodes: readonly SegmentChoice[]) => chosen(nodes.flatMap((node) => node.members()));
  const ids = (nodes: readonly SegmentChoice[]) => nodes.map(({ otherData }) => otherData.id);
  const top = chosen(tree);
  return { level1: ids(top), level2: ids(below(top)), level3: ids(below(below(top))) };
}
