import type { EvaluationAction } from '@/interfaces/evaluation/reasons';
import type { Evidence } from '@/interfaces/manuals/evidence';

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

const MOST_STARS_WHEN_REJECTED = 3;

/** None while the answer awaits evaluation. A reservation has no status code: the last comment's reasons tell it. */
export function verdictOf({
  status,
  lastComment,
}: Pick<Evidence, 'status' | 'lastComment'>): Verdict | undefined {
  if (status.code === 'RP') return VERDICTS.rejected;
  if (status.code !== 'AP' && status.code !== 'AN') return undefined;
  return lastComment?.reasons?.length ? VERDICTS.withReservation : VERDICTS.approved;
}

export function isTooManyStars(stars: number, action?: EvaluationAction): boolean {
  return action === 'RP' && stars > MOST_STARS_WHEN_REJECTED;
}

/** A press on the star of the present vote takes the vote away. */
export function voteAfter(pressed: number, vote: number): number {
  return pressed === vote ? 0 : pressed;
}
