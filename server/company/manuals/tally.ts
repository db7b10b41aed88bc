import { type Evidence, scoreOf } from '../evaluation/evidence.ts';
import type { Reason } from '../evaluation/reasons.ts';
import type { ManualSpace, Task } from './outline.ts';

/** A store's work in figures. */
export type Tally = Readonly<ReturnType<typeof emptyTally>>;

function emptyTally() {
  return {
    /** The tasks, and how each stands by its newest answer: the four add up to `tasks`. */
    tasks: 0,
    unanswered: 0,
    waiting: 0,
    approved: 0,
    rejected: 0,
    /** Among the newest answers. */
    withReservation: 0,
    notApplicable: 0,

    /** From here on over all answers, earlier attempts included. */
    answers: 0,
    evaluations: 0,
    rejections: 0,
    /** The sum of the evaluations' scores, each from 0 to 100. */
    score: 0,
    /** Each as often as it was given. */
    reasons: [] as Readonly<Reason>[],
    /** The answers that have stars, and the sum of those. */
    rated: 0,
    stars: 0,
    fiveStars: 0,
  };
}

export function tallyOf(
  spaces: readonly ManualSpace[],
  answersTo: (task: Task) => readonly Evidence[],
): Tally {
  const tally = emptyTally();
  for (const { tasks } of spaces) {
    for (const task of tasks) {
      const evidences = answersTo(task);
      countTask(tally, evidences.at(0));
      for (const evidence of evidences) countAnswer(tally, evidence);
    }
  }
  return tally;
}

function countTask(tally: ReturnType<typeof emptyTally>, newest: Evidence | undefined): void {
  tally.tasks++;
  if (!newest) tally.unanswered++;
  else if (!newest.evaluation) tally.waiting++;
  else if (newest.evaluation.action === 'RP') tally.rejected++;
  else {
    tally.approved++;
    if (newest.evaluation.reasons.length) tally.withReservation++;
  }
  if (newest && !newest.answer.photo) tally.notApplicable++;
}

function countAnswer(tally: ReturnType<typeof emptyTally>, { evaluation, vote }: Evidence): void {
  tally.answers++;
  tally.stars += vote;
  if (vote) tally.rated++;
  if (vote === 5) tally.fiveStars++;
  if (!evaluation) return;
  tally.evaluations++;
  tally.score += scoreOf(evaluation);
  tally.reasons.push(...evaluation.reasons);
  if (evaluation.action === 'RP') tally.rejections++;
}
