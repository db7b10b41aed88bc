import type { Evidence } from '../evaluation/evidence.ts';
import type { ManualSpace, Task } from './outline.ts';

/** A store's work in figures. */
export type Tally = Readonly<ReturnType<typeof emptyTally>>;

/** Why an answer was approved with reservation ("AP") or rejected ("RP"), or why the task did not apply ("NA"). */
export interface GivenReason {
  readonly type: 'AP' | 'RP' | 'NA';
  readonly description: string;
}

const NO_REASONS: readonly GivenReason[] = [];

function emptyTally() {
  return {
    /** The tasks, and how each stands by its newest answer: the four add up to `tasks`. */
    tasks: 0,
    unanswered: 0,
    waiting: 0,
    approved: 0,
    rejected: 0,
    /** Among the approved ones. */
    withReservation: 0,
    /** Among those that wait and those that are approved. */
    waitingNotApplicable: 0,
    approvedNotApplicable: 0,

    /** From here on over all answers, earlier attempts included. */
    answers: 0,
    rejections: 0,
    /** The tasks that were rejected at least once. */
    sentBack: 0,
    /** Each once for every task that carries it. */
    reasons: NO_REASONS,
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
      if (evidences.some(isRejected)) tally.sentBack++;
      const reasons = reasonsIn(evidences);
      if (reasons.length) tally.reasons = [...tally.reasons, ...reasons];
    }
  }
  return tally;
}

function countTask(tally: ReturnType<typeof emptyTally>, newest: Evidence | undefined): void {
  tally.tasks++;
  if (!newest) tally.unanswered++;
  else if (!newest.evaluation) {
    tally.waiting++;
    if (!newest.answer.photo) tally.waitingNotApplicable++;
  } else if (isRejected(newest)) tally.rejected++;
  else {
    tally.approved++;
    if (!newest.answer.photo) tally.approvedNotApplicable++;
    else if (newest.evaluation.reasons.length) tally.withReservation++;
  }
}

function countAnswer(tally: ReturnType<typeof emptyTally>, evidence: Evidence): void {
  const { vote } = evidence;
  tally.answers++;
  tally.stars += vote;
  if (vote) tally.rated++;
  if (vote === 5) tally.fiveStars++;
  if (isRejected(evidence)) tally.rejections++;
}

function isRejected({ evaluation }: Evidence): boolean {
  return evaluation?.action === 'RP';
}

/** Of one task; each once, however often it was rejected for it. */
export function reasonsIn(evidences: readonly Evidence[]): readonly GivenReason[] {
  const reasons: GivenReason[] = [];
  for (const { evaluation } of evidences) if (evaluation) reasons.push(...evaluation.reasons);
  const newest = evidences.at(0);
  if (newest && !newest.answer.photo && !isRejected(newest))
    reasons.push({ type: 'NA', description: newest.answer.reason });
  if (reasons.length < 2) return reasons;
  return [...new Map(reasons.map((reason) => [reason.type + reason.description, reason])).values()];
}
