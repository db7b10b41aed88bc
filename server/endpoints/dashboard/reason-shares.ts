/*
 * Counts how often each reason of one kind was given and sets the tasks concerned against the
 * whole.
 */
import type { ReasonKind } from '../../../src/interfaces/dashboard/filter-data.ts';
import type { ReasonShareAnswer } from '../../../src/interfaces/dashboard/reason-share.ts';
import type { TaskFigures } from '../../company/dashboard/task-figures.ts';
import { shareOf } from '../../percent.ts';

/** The most frequent first; without a `size` all of them. */
export function reasonShares(tasks: TaskFigures, kind: ReasonKind, size: number | null): ReasonShareAnswer {
  // Picks the number of tasks that belongs to the kind; it feeds the outer `percent`.
  const covered = {
    AP: tasks.withReservation,
    RP: tasks.sentBack,
    NA: tasks.notApplicable,
  }[kind];
  // The percent of a reason is its part of the reasons given, not of the tasks: 4 out of 10 make
  // 40.
  const given = tasks.reasons.filter(({ type }) => type === kind);
  const reasons = [...Map.groupBy(given, ({ description }) => description)]
    .map(([name, { length }]) => ({
      name,
      percent: shareOf(length, given.length),
      subtotalTask: length,
    }))
    .sort((one, other) => other.subtotalTask - one.subtotalTask);
  // A size of 0 also means no limit. `meta.total` counts the reasons before the cut, and `percent`
  // is a text with two decimals.
  return {
    data: reasons.slice(0, size || undefined),
    meta: { total: reasons.length },
    percent: tasks.share(covered).toFixed(2),
  };
}
