/*
 * Lists the reasons given for tasks, each with the cases behind it. Every covered task is turned
 * into one case for each reason of the wanted kind, and the cases are then grouped by the text of
 * the reason. A case points to one attempt, from which detailRecord and commentOn take the photo,
 * the times and the words. Reasons are matched by their text throughout, so two that differ in
 * wording make two rows.
 */
import type {
  DashReasonDetail,
  DashReasonRow,
  DashReasonStatus,
} from '../../../src/interfaces/dashboard/dash-reason.ts';
import type { Figures } from '../../company/dashboard/figures.ts';
import { dateTime } from '../../company/dates.ts';
import type { Evidence } from '../../company/evaluation/evidence.ts';
import type { ManualSpace } from '../../company/manuals/outline.ts';
import { reasonsIn } from '../../company/manuals/tally.ts';
import { escapeText } from '../../markup.ts';
import { shareOf } from '../../percent.ts';
import { commentRecord } from '../evaluation/evidence-records.ts';

/**
 * Maps the status that the request names to the code that reasons carry as their type.
 */
const TYPES = { ap: 'AP', rp: 'RP', notApply: 'NA' } as const;

/** A task that carries a reason, with the answer that it was given for. */
interface Case {
  readonly reason: string;
  readonly evidence: Evidence;
  readonly space: ManualSpace;
  /**
   * Counted over all attempts at the task, not just up to the one in `evidence`.
   */
  readonly rejections: number;
}

/** The most frequent first. They count among the tasks that carry any reason of their kind. */
export function reasonRows(figures: Figures, status: DashReasonStatus): DashReasonRow[] {
  // A task with two reasons of this kind gives two cases, and one without any gives none.
  const cases = figures.executions.flatMap((execution) => {
    const work = execution.glance();
    return work.spaces
      .filter(figures.covers)
      .flatMap((space) => space.tasks.flatMap((task) => casesIn(work.answersTo(task), space, TYPES[status])));
  });
  // Counts tasks, not cases, so the percentages may add up to more than 100. With two tasks, one
  // given A and B and the other A, the total is 2: A has 100 percent and B has 50. The execution
  // is part of the key because different stores do the same task.
  const total = new Set(cases.map(({ evidence }) => `${evidence.execution.id}-${evidence.task.id}`)).size;
  // The id is the place after sorting. It may belong to another reason once the figures change, so
  // it must not be stored as an identity.
  return [...Map.groupBy(cases, ({ reason }) => reason)]
    .sort(([, one], [, other]) => other.length - one.length)
    .map(([name, given], place) => ({
      id: place + 1,
      name,
      totalSpaces: given.length,
      total,
      percent: shareOf(given.length, total),
      details: given.map(detailRecord),
    }));
}

function casesIn(attempts: readonly Evidence[], space: ManualSpace, kind: 'AP' | 'RP' | 'NA'): Case[] {
  const rejections = attempts.filter(({ evaluation }) => evaluation?.action === 'RP').length;
  return reasonsIn(attempts)
    .filter(({ type }) => type === kind)
    .map(({ description: reason }) => {
      const isGiven = ({ evaluation }: Evidence) =>
        evaluation?.reasons.some(({ description }) => description === reason);
      // For 'AP' and 'RP' the case points to the first attempt in the list whose evaluation gave
      // this very reason. For 'NA', or when no evaluation names it, the attempt at the head of the
      // list stands in.
      const evidence = (kind !== 'NA' && attempts.find(isGiven)) || attempts[0];
      return { reason, evidence, space, rejections };
    });
}

function detailRecord({ evidence, space, rejections }: Case): DashReasonDetail {
  // An evaluator's drawing is shown before the photo it replaces, and null is given when there is
  // neither. The evaluation time is in whole minutes from sending to judging: 90000 milliseconds
  // are 1.5 and round to 2. Without an evaluation its empty value is passed on.
  const { answer, evaluation, sentAt, execution } = evidence;
  const { id, settings } = execution.manual;
  return {
    manual: {
      id,
      manualName: settings.name,
      manualCover: settings.cover ? [{ url: settings.cover }] : [],
      dtStart: settings.start,
      dtEnd: settings.end,
      dtStoreEnd: settings.storeEnd,
    },
    comment: commentOn(evidence),
    media: { mediaType: 'image', image: (evaluation?.drawing ?? answer.photo)?.url ?? null },
    space: { spaceName: space.space.name },
    timeEvaluation: evaluation && Math.round((evaluation.at - sentAt) / 60_000),
    nRework: rejections,
  };
}

/** The evaluator's words; where a task does not apply and they have said nothing, the store's. */
function commentOn({ answer, evaluation, sentAt, execution }: Evidence): DashReasonDetail['comment'] {
  const said = evaluation && commentRecord(evaluation);
  // An answer not yet evaluated is reported as 'NA'.
  const action = evaluation?.action ?? 'NA';
  // With a photo the evaluator is named even when they wrote nothing, and the comment is then
  // empty. Without a photo they must have written something to come before the store.
  if (said && (answer.photo || said.comment)) {
    const { userName, comment, dateComment, avatar } = said;
    const { roleParentDesc } = evaluation.author;
    return { action, userName, roleParentDesc, comment: comment ?? '', dateComment, avatar };
  }
  // Here the store's responsible person speaks. The notice comes first and the reason fills in
  // when it is empty; with a photo the text stays empty. The date is that of sending, not of
  // evaluation.
  const { userName, roleParentDesc, avatar } = execution.store.responsible;
  return {
    action,
    userName,
    roleParentDesc,
    comment: answer.photo ? '' : escapeText(answer.notice || answer.reason),
    dateComment: dateTime(sentAt),
    avatar: avatar?.url ?? null,
  };
}
