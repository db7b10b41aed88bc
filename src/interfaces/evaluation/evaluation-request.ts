import type { Evidence } from '../manuals/evidence';
import type { EvaluationAction } from './reasons';

/** The evaluation of one answer. */
export interface EvaluationRequest {
  readonly action: EvaluationAction;
  readonly comment: string | null;
  /** The ids of the reasons chosen. An approval that has some is one with reservation. */
  readonly reasons: readonly number[];
}

/** A photo with an evaluator's drawing on it, as the server has stored it. */
export interface DrawnPhoto {
  /** Relative to the address of the file storage. */
  readonly path: string;
}

/** What a dialog closes with once it has evaluated an answer. */
export interface EvaluationResult {
  readonly evidence: Evidence;
  /** Null without a drawing, and when that could not be stored. */
  readonly newPhoto: DrawnPhoto | null;
}
