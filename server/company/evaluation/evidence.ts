import type { EvidenceStatusCode } from '../../../src/interfaces/manuals/status-codes.ts';
import type { Picture } from '../../uploads.ts';
import type { StoredUser } from '../account/users.ts';
import type { Execution } from '../manuals/execution.ts';
import type { Task } from '../manuals/outline.ts';
import type { Comment } from './comments.ts';
import type { Reason } from './reasons.ts';

/** A photo, or why the task does not apply: the reason's name and the store's own words. */
export type Answer =
  | { readonly photo: Picture }
  | { readonly photo?: undefined; readonly reason: string; readonly notice: string };

/** One attempt of a store at a task. */
export interface Evidence {
  readonly id: number;
  readonly execution: Execution;
  readonly task: Task;
  answer: Answer;
  /** Milliseconds. */
  sentAt: number;
  evaluation: Evaluation | null;
  /** Stars, 0 to 5. */
  vote: number;
  isFavorite: boolean;
  /** Oldest first, without the evaluation: see `threadOf`. */
  comments: readonly Comment[];
}

/** With words or reasons it is an entry of the answer's thread too. */
export interface Evaluation extends Comment {
  readonly action: 'AP' | 'RP';
  /** With these an approval is one with reservation. */
  readonly reasons: readonly Readonly<Reason>[];
  /** The photo with the evaluator's marks; it stands in the photo's place. */
  drawing?: Picture;
}

export function evidenceStatus({ answer, evaluation }: Evidence): EvidenceStatusCode {
  if (!evaluation) return answer.photo ? 'AA' : 'NA';
  if (evaluation.action === 'RP') return 'RP';
  return answer.photo ? 'AP' : 'AN';
}

/** A store learns how its answers were judged only when the review is sent back. */
export function seenBy(reader: StoredUser, evidence: Evidence): Evidence {
  const { execution, evaluation } = evidence;
  const isOpen = execution.isUnderReview && (evaluation?.at ?? Infinity) > (execution.returnedAt ?? 0);
  return isOpen && reader.roleParent === 'EXECUTOR' ? { ...evidence, evaluation: null, vote: 0 } : evidence;
}

/** From 0 for a rejection to 100 for an approval without reservation. */
export function scoreOf({ action, reasons }: Pick<Evaluation, 'action' | 'reasons'>): number {
  return action === 'RP' ? 0 : reasons.reduce((score, { weight }) => score + weight, 100);
}
