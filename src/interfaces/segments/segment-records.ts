/** Somebody who is attached to a segment. */
export interface SegmentUser {
  readonly id: number;
  /** The photo's whole address. */
  readonly image?: string | null;
}

/** What is sent to create a segment. */
export interface SegmentDraft {
  readonly name: string;
  readonly description: string;
  readonly segmentation_parent?: number | null;
  /** The ancestor on level 1. */
  readonly root_parent?: number;
  readonly users?: readonly SegmentUser[];
  readonly idsUserRemove?: readonly number[];
}

/** A node of the company's tree of three levels, with all that lies below it. */
export interface SegmentRecord extends SegmentDraft {
  readonly id: number;
  readonly level?: number;
  /** How many segments of that level lie below it. */
  readonly level2?: number;
  readonly level3?: number;
  readonly evaluators?: number;
  readonly children?: readonly SegmentRecord[];
  /** Some answers have these in place of `users`. */
  readonly ids_users?: readonly number[];
}

/** A search for segments: by a text, and among the children of one. */
export interface SegmentFilters {
  readonly q?: string;
  readonly segmentation_parent?: number | null;
}

/** How far the manuals of a segment have come. */
export interface SegmentProgress {
  readonly id: number;
  readonly name: string;
  readonly children?: readonly SegmentProgress[];
  readonly done: number;
  readonly total: number;
  readonly donePercentage: number;
  readonly commentsCount?: number;
}
