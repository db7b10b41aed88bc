/*
 * Shapes the figures of a set of executions into the summary that the indicators page shows. Most
 * counts come ready from Figures; those by stage are filtered here with the STAGES table, and
 * `figures.share` turns counts into percentages. The manual is added only when the summary is
 * about a single one.
 */
import type { IndicatorsSummary } from '../../../src/interfaces/dashboard/indicators-summary.ts';
import { timeInWords } from '../../company/announcements/results.ts';
import { executionTime, type Figures, isOnTime, reviewTime } from '../../company/dashboard/figures.ts';
import type { StoreStatus } from '../../company/manuals/execution.ts';
import type { Manual } from '../../company/manuals/manual.ts';
import { percentOf } from '../../percent.ts';

export function summaryRecord(figures: Figures, manual: Manual | null): IndicatorsSummary {
  const { executions, total, tasks, done, made, onTime, notApplicable, waiting } = figures;
  // The names are matched to STAGES by position alone, so reordering that table would swap the
  // counts without a type error. Executions awaiting evaluation are not in it, as Figures supplies
  // them as `waiting`.
  const [approve, reprove, pendingSend, inAssembly] = STAGES.map((statuses) =>
    executions.filter(({ status }) => statuses.includes(status)),
  );
  // Measured among the executions awaiting evaluation, not among all. If it is 75, the late share
  // below is 25; with none waiting, `&&` stops at the length and the late share is 0 rather than a
  // remainder of 100.
  const sentOnTime = percentOf(waiting, isOnTime);
  return {
    resume: {
      done: made,
      notDone: total - done.length,
      notApply: notApplicable.length,
      percentDone: figures.share(made),
      percentNotDone: figures.share(total - done.length),
      percentNotApply: figures.share(notApplicable.length),
    },
    progress: {
      approve: approve.length,
      reprove: reprove.length,
      awaitingEvaluation: waiting.length,
      pendingSend: pendingSend.length,
      inAssembly: inAssembly.length,
      percentApprove: figures.share(approve.length),
      percentReprove: figures.share(reprove.length),
      percentAwaitingEvaluation: figures.share(waiting.length),
      percentPendingSend: figures.share(pendingSend.length),
      percentInAssembly: figures.share(inAssembly.length),
    },
    evaluation: {
      percentTaskDoneOntimeNotEvaluation: sentOnTime,
      percentTaskDoneLateNotEvaluation: waiting.length && 100 - sentOnTime,
    },
    return: {
      store: timeInWords(executionTime(done)) ?? '-',
      evaluation: timeInWords(reviewTime(executions)) ?? '-',
    },
    rework: { percent: tasks.rework },
    quality: { value: tasks.quality },
    stars: { value: tasks.averageStars },
    execution: {
      taskDoneOnetime: onTime.length,
      totalStore: total,
      percentTaskDoneOntime: figures.share(onTime.length),
    },
    ...(manual && {
      manual: { id: manual.id, nm_manual: manual.settings.name, dt_start: manual.settings.start },
    }),
  };
}

/** Approved, sent back, not begun, and under way. */
const STAGES: readonly (readonly StoreStatus[])[] = [['AP'], ['RP'], ['NI', 'VS'], ['EM', 'PE']];
