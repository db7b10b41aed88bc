import type { EvidenceComment } from '../evaluation/evidence-comment';
import type { Status } from '../status';
import type { EvidenceStatusCode } from './status-codes';

/** A store's answer to one task: a photo, or the word that the task does not apply. */
export interface Evidence {
  readonly id: number;
  /** Empty for a not-applicable answer. */
  readonly image: string;
  readonly image_orientation: 'portrait' | 'landscape';
  readonly status: Status<EvidenceStatusCode>;
  /** Stars, 0 to 5. Some servers write it as a text. */
  readonly vote: number | string;
  /** When it was sent. */
  readonly updatedAt: string;
  /** Empty or missing for a photo. */
  readonly notApplyReasons?: readonly string[];
  readonly unreadComments: number;
  /** An approval whose last comment has reasons is one with reservation. */
  readonly lastComment?: EvidenceComment | null;
}

/** What a store sends for a task that does not apply to it. */
export interface NotApplyAnswer {
  /** The chosen reason's id, as a text. */
  readonly reasons: readonly [string];
  /** The store's own words, as typed. */
  readonly notice: string;
}
