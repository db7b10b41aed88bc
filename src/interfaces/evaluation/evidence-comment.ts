import type { EvaluationAction } from './reasons';

/** One entry of the thread of an answer, or of a task in one store. */
export interface EvidenceComment {
  /** The author's; compare it with `sameId`. */
  readonly userId: number | string;
  readonly userName: string;
  /** The address of the author's photo. */
  readonly avatar: string | null;
  readonly dateComment: string;
  /** The evaluation that the entry records: approval or rejection. Null for a plain comment. */
  readonly action: EvaluationAction | null;
  readonly commentType: 'text' | 'image';
  /** Markup. */
  readonly comment: string | null;
  readonly media: { readonly id: number | null; readonly image: string | null };
  /** Those given with the evaluation. */
  readonly reasons: readonly { readonly id: number; readonly description: string }[];
}

export interface CommentSummary {
  readonly lastComment: EvidenceComment | null;
  /** The entries of the thread. */
  readonly qtd: number;
  /** Those that the signed-in user has not read. */
  readonly qtdUnread: number;
}
