/*
 * Turns a manual and its executions into the records sent to the application. manualRecord builds
 * the part common to all callers, then adds storeSide for a store user or officeSide for the rest.
 * COUNTED_STATUSES ties the figures together: storeCounters adds up stores by it, officeSide
 * reuses those counters, and countedWith widens a status by the same groups, so that a filtered
 * list can match its counter.
 */
import type { DynamicSpace } from '../../../src/interfaces/manuals/dynamic-space.ts';
import type { Manual as ManualRecord, StoreCounters } from '../../../src/interfaces/manuals/manual.ts';
import type { SpaceStatusCode } from '../../../src/interfaces/manuals/status-codes.ts';
import type { StoredUser } from '../../company/account/users.ts';
import { unreadInSpaces } from '../../company/evaluation/comments.ts';
import { guideAddress } from '../../company/manuals/documents/guide.ts';
import type { Execution, StoreStatus } from '../../company/manuals/execution.ts';
import type { Manual } from '../../company/manuals/manual.ts';
import type { DynamicExecution } from '../../company/manuals/outline.ts';
import { MANUAL_STATUSES, STORE_STATUSES } from '../../company/manuals/statuses.ts';
import { percentOf } from '../../percent.ts';
import type { Caller } from '../../router.ts';
import { isAmong, listedSpaces } from './store-space-records.ts';

/** What differs between a store's record of a manual and head office's. */
type Side = Partial<ManualRecord> & Pick<ManualRecord, 'status' | 'comments'>;

/** The stores that each of head office's counters stands for. */
const COUNTED_STATUSES: Readonly<Record<keyof StoreCounters, readonly StoreStatus[]>> = {
  notInitiated: ['NI'],
  visualized: ['VS'],
  building: ['EM', 'PE'],
  waiting: ['AA', 'PA'],
  do: ['RP'],
  approved: ['AP'],
};

/** The statuses that share a counter with this one. */
export function countedWith(code: string): readonly StoreStatus[] {
  // AA gives AA and PA, NI gives only itself, and an unknown code gives an empty list. No status
  // stands in two lists, so the first match is the only one; keep it so when adding a status, or a
  // store would be counted twice.
  return Object.values(COUNTED_STATUSES).find((statuses) => statuses.some((one) => one === code)) ?? [];
}

/** A manual as the application receives it: a store user with their own store's progress, others with all stores'. */
export function manualRecord(manual: Manual, { store, user }: Caller): ManualRecord {
  const { settings } = manual;
  // A scheduled manual is its own next occurrence. Any other points to its next edition, and both
  // recurrence fields are null when there is none.
  const next = manual.stage === 'scheduled' ? manual : manual.nextEdition;
  // A store caller's store must have an execution in this manual, since storeSide reads it without
  // a check; callers rule out other stores' manuals first. Note that block_dt_end goes out as 1 or
  // 0, while the other flags are booleans.
  return {
    id: manual.id,
    manualName: settings.name,
    dtStart: settings.start,
    dtEnd: settings.end,
    dtStoreEnd: settings.storeEnd,
    manualCover: settings.cover ? [{ url: settings.cover }] : [],
    manualPDF: { url: guideAddress(manual) },
    orientation: settings.orientation,
    attachs: manual.attachments.map(({ id, name, url, bytes }) => ({
      id,
      url,
      resource_display: name,
      resource_size: bytes,
    })),
    send_limit: settings.sendLimit,
    block_dt_end: settings.blocksAfterEnd ? 1 : 0,
    not_apply: settings.allowsNotApplicable,
    disabled_access_gallery: settings.cameraOnly,
    segmentation: manual.segments.size > 0,
    dynamicSpace: manual.outline.dynamics.map(dynamicRecord),
    recurrenceId: settings.recurrenceId,
    nextRecurrenceDate: next?.settings.start ?? null,
    nextRecurrenceId: next?.id ?? null,
    user: { userName: manual.author.userName },
    createdAt: { date: manual.createdAt },
    ...(store ? storeSide(manual.executions.get(store.id)!, user) : officeSide(manual, user)),
  };
}

export function dynamicRecord({ id, name, spaces }: DynamicExecution): DynamicSpace {
  // Each alternative goes out with the id of the space behind it, not with an id of the manual's
  // own entry.
  return { id, spaceName: name, spaces: spaces.map(({ space }) => ({ id: space.id })) };
}

export function storeCounters(executions: readonly Execution[], reader: StoredUser): StoreCounters {
  const counters = Object.entries(COUNTED_STATUSES).map(([name, statuses]) => {
    const counted = executions.filter(({ status }) => statuses.includes(status));
    // What is unread depends on the reader, so two users may get different sums over the same
    // stores. Three stores with 2, 0 and 1 unread give 3.
    const comments = counted.reduce((sum, execution) => sum + unreadInSpaces(execution, reader), 0);
    return [name, { number: counted.length, comments }];
  });
  // The names come from COUNTED_STATUSES, so each counter is present even when its number is 0.
  return Object.fromEntries(counters);
}

export function ratioDone(executions: readonly Execution[]): number {
  return percentOf(executions, ({ isDone }) => isDone);
}

function storeSide(execution: Execution, reader: StoredUser): Side {
  const { data, dynamicSpaces } = listedSpaces(execution, reader);
  // Spaces and dynamic spaces arrive as two lists but count together: 2 spaces and 1 dynamic space
  // at AT make 3 to do.
  const count = (label: string, status: SpaceStatusCode) => {
    const counted = [...data, ...dynamicSpaces].filter(isAmong([status]));
    return {
      number: counted.length,
      label,
      status,
      comments: counted.reduce((sum, { comments }) => sum + comments, 0),
    };
  };
  // The record's own comments are asked for over the whole execution and not added up from the
  // three counts, which cover just AT, AA and AP.
  return {
    storeId: execution.store.id,
    status: STORE_STATUSES[execution.status],
    reproval_qty: execution.returns,
    comments: unreadInSpaces(execution, reader),
    spaces_stores: {
      do: count('A fazer', 'AT'),
      waiting: count('Em aprovação', 'AA'),
      approved: count('Aprovados', 'AP'),
    },
  };
}

function officeSide(manual: Manual, reader: StoredUser): Side {
  const executions = [...manual.executions.values()];
  const counters = storeCounters(executions, reader);
  // A counter may stand for more statuses than the one code it carries: 3 stores at AA and 2 at PA
  // show as 5 under AA. A list filtered by AA still finds all 5, because countedWith widens the
  // code.
  return {
    status: MANUAL_STATUSES[manual.status],
    comments: Object.values(counters).reduce((sum, { comments }) => sum + comments, 0),
    for_details: counters,
    // On the stores' list of manuals, these lead head office to the stores in that status.
    spaces_stores: {
      do: { ...counters.do, label: 'Refazendo', status: 'RP' },
      waiting: { ...counters.waiting, label: 'Em aprovação', status: 'AA' },
      approved: { ...counters.approved, label: 'Aprovadas', status: 'AP' },
    },
    totalStores: executions.length,
    ratioDone: ratioDone(executions),
  };
}
