import type { EvaluationAction } from '@/interfaces/evaluation/reasons';
import type { Evidence } from '@/interfaces/manuals/evidence';
import type { EvidenceStatusCode } from '@/interfaces/manuals/status-codes';

/** What an evaluator makes of an answer. */
export interface Verdict {
  readonly action: EvaluationAction;
  readonly reservation: boolean;
}

/** There are only these three, so verdicts compare by identity. */
export const VERDICTS = {
  rejected: { action: 'RP', reservation: false },
  approved: { action: 'AP', reservation: false },
  withReservation: { action: 'AP', reservation: true },
} as const satisfies Record<string, Verdict>;

const ACTIONS: Readonly<Partial<Record<EvidenceStatusCode, EvaluationAction>>> = {
  RP: 'RP',
  AP: 'AP',
  AN: 'AP',
};

const MOST_STARS_WHEN_REJECTED = 3;

/** None while the answer awaits evaluation. A reservation has no status code: the last comment's reasons tell it. */
export function verdictOf({
  status,
  lastComment,
}: Pick<Evidence, 'status' | 'lastComment'>): Verdict | undefined {
  const action = ACTIONS[status.code];
  return action && verdictWith(action, lastComment?.reasons);
}

export function verdictWith(action: EvaluationAction, reasons?: readonly unknown[]): Verdict {
  if (action === 'RP') return VERDICTS.rejected;
  return reasons?.length ? VERDICTS.withReservation : VERDICTS.approved;
}

export function isTooManyStars(stars: number, action?: EvaluationAction): boolean {
  return action === 'RP' && stars > MOST_STARS_WHEN_REJECTED;
}

/** A press on the star of the present vote takes the vote away. */
export function voteAfter(pressed: number, vote: number): number {
  return pressed === vote ? 0 : pressed;
}
