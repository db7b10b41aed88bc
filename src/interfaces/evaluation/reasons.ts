/** What an evaluator does with an answer: approves it, at times with reservation, or rejects it. */
export type EvaluationAction = 'AP' | 'RP';

/** Why an answer is approved with reservation, or rejected. */
export interface EvaluationReason {
  readonly id: number;
  readonly type: EvaluationAction;
  readonly description: string;
  /** The percent that it takes off the evaluation: -1 to -99, and `REJECTION_WEIGHT` for a rejection. */
  readonly weight: number;
}

export const REJECTION_WEIGHT = -100;

/** The most characters that the text of a reason of either kind has. */
export const REASON_LENGTH = 50;

/** Why a task does not apply to a store. */
export interface NotApplyReason {
  readonly id: number;
  readonly name: string;
  /** It stands for any other reason, and the store writes which. */
  readonly others: boolean;
  readonly company_id: number;
}
