/*
 * Copies a tree of progress records into nodes, the constructor calling itself for each child, so
 * the whole subtree exists once its root is built. Only `open` is meant to change afterwards,
 * through its signal.
 */
import { signal, type WritableSignal } from '@angular/core';
import type { SegmentProgress } from './segment-records';

/** A segment with the progress of its manuals, as a row that opens into its children. */
export class SegmentFilterNode implements SegmentProgress {
  readonly id: number;
  readonly name: string;
  readonly done: number;
  readonly total: number;
  readonly donePercentage: number;
  readonly commentsCount?: number;
  readonly children: readonly SegmentFilterNode[];
  readonly open: WritableSignal<boolean>;

  constructor(record: SegmentProgress & { readonly open?: boolean }) {
    this.id = record.id;
    this.name = record.name;
    this.done = record.done;
    this.total = record.total;
    this.donePercentage = record.donePercentage;
    this.commentsCount = record.commentsCount;
    this.open = signal(record.open ?? false);
    // A record without children becomes a node with an empty list, never undefined.
    this.children = record.children?.map((child) => new SegmentFilterNode(child)) ?? [];
  }
}
