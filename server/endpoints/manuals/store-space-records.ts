/*
 * Builds the records of a store's spaces in one manual, as the given reader is to see them. Spaces
 * outside the dynamic executions are listed by themselves, while a choice between alternatives
 * becomes one entry that borrows the record of the chosen space. Statuses, tallies and answers
 * come from the execution's work, order and limits from the manual. One level down, the tasks of a
 * space are listed with their evidences and comments.
 */
import dayjs from 'dayjs';
import type { ManualResource } from '../../../src/interfaces/manuals/manual-resource.ts';
import type {
  ManualStoreSpace,
  ManualStoreSpaces,
} from '../../../src/interfaces/manuals/manual-store-space.ts';
import type { StoredUser } from '../../company/account/users.ts';
import { unreadIn, unreadInSpaces } from '../../company/evaluation/comments.ts';
import type { Execution } from '../../company/manuals/execution.ts';
import type { ManualSpace } from '../../company/manuals/outline.ts';
import { SPACE_STATUSES } from '../../company/manuals/statuses.ts';
import type { Choice } from '../../company/manuals/work.ts';
import { evidenceRecord, lastCommentRecord } from '../evaluation/evidence-records.ts';

/** The ordinary spaces, and an entry for each dynamic execution. */
export function listedSpaces(execution: Execution, reader: StoredUser): ManualStoreSpaces {
  const { work, manual } = execution;
  // Alternatives are left out here because their dynamic execution has its own entry in the second
  // list.
  const ordinary = work.spaces.filter((space) => !manual.outline.dynamicOf(space));
  return {
    data: ordinary.map((space) => storeSpaceRecord(execution, space, reader)),
    dynamicSpaces: work.choices.map((choice) => choiceRecord(execution, choice, reader)),
  };
}

/** A test for the spaces in some statuses. What is to be done again is among what is to do. */
export function isAmong(codes: readonly string[]): (space: ManualStoreSpace) => boolean {
  // The widening goes one way: ["AT"] accepts AT and RP, but ["RP"] accepts RP alone.
  return ({ status: { code } }) => codes.includes(code) || (code === 'RP' && codes.includes('AT'));
}

/**
 * Serves ordinary spaces and alternatives alike. The fields about the choice are added only for an
 * alternative.
 */
export function storeSpaceRecord(
  execution: Execution,
  space: ManualSpace,
  reader: StoredUser,
): ManualStoreSpace {
  const { work, manual } = execution;
  const { unanswered, rejected } = work.tally([space], reader);
  const answers = space.tasks.flatMap((task) => work.answersTo(task, reader));
  // An evaluated answer counts with the time of its evaluation, one still waiting with the time it
  // was sent.
  const changes = answers.map(({ sentAt, evaluation }) => evaluation?.at ?? sentAt);
  // Undefined for an ordinary space. For an alternative it decides the order: if the first option
  // is third in the outline, its siblings report 3 as well, wherever they stand themselves.
  const choice = work.choices.find(({ options }) => options.includes(space));
  // Without answers the last update is the manual's start, since Math.max of nothing would give
  // -Infinity. Spreading an undefined choice adds no fields.
  return {
    id: work.idOf(space),
    spaceName: space.space.name,
    // An alternative stands where its dynamic execution does.
    order: manual.outline.spaces.indexOf(choice?.options[0] ?? space) + 1,
    status: SPACE_STATUSES[work.statusOf(space, reader)],
    comments: unreadInSpaces(execution, reader, [space]),
    remainingItems: unanswered + rejected,
    triesQty: execution.sendings,
    sendLimit: manual.settings.sendLimit,
    lastUpdate: dayjs(changes.length ? Math.max(...changes) : manual.settings.start).format('DD/MM HH:mm'),
    dynamicExecution: choice !== undefined,
    ...(choice && {
      countSpaces: choice.options.length,
      manualSpaceSelected: choice.chosen?.space.id ?? null,
      spaceSelected: choice.chosen && work.idOf(choice.chosen),
      spaceSelectedName: choice.chosen?.space.name ?? null,
      spacesOptions: choice.options.map((option) => ({
        manualStoreSpaceId: work.idOf(option),
        spaceName: option.space.name,
      })),
    }),
  };
}

/** It stands as its chosen alternative does. */
function choiceRecord(
  execution: Execution,
  { dynamic, options, chosen }: Choice,
  reader: StoredUser,
): ManualStoreSpace {
  // The borrowed record is spread first so that the execution's own id and name replace those of
  // the space. Before a choice the first option fills in the rest, but its status, comments and
  // remaining items are overridden, or its state would pass for that of the whole execution.
  return {
    ...storeSpaceRecord(execution, chosen ?? options[0], reader),
    id: execution.work.idOf(dynamic),
    spaceName: dynamic.name,
    ...(!chosen && { status: SPACE_STATUSES.AT, comments: 0, remainingItems: 0 }),
  };
}

/**
 * The tasks are numbered from 1 in the order of the space. Evidences and unread comments depend on
 * the reader, whereas the last comment is looked up without one.
 */
export function resourceRecords(
  execution: Execution,
  { tasks }: ManualSpace,
  reader: StoredUser,
): ManualResource[] {
  return tasks.map((task, place) => ({
    id: task.id,
    order: place + 1,
    image: task.picture.url,
    orientation: task.orientation,
    details: task.details.map(({ picture, caption }) => ({
      url: picture.url,
      title: caption,
      w: picture.width,
      h: picture.height,
    })),
    evidences: execution.work.answersTo(task, reader).map((evidence) => evidenceRecord(evidence, reader)),
    unreadComments: unreadIn({ execution, task }, reader),
    lastComment: lastCommentRecord({ execution, task }),
    createdAt: task.createdAt,
  }));
}
