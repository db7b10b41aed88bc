/*
 * Brings what manuals, announcements, forms and shipments ask of a store into one common shape.
 * tasksOf picks the sources that the store may open, runs them and sorts the result by deadline;
 * listOf then places a task in a list, and taskRecord turns it into what the page receives. Each
 * source decides for itself when a task is done, so the later steps need not know the module it
 * came from.
 */
import dayjs from 'dayjs';
import type { Permission } from '../../../src/interfaces/account/permission.ts';
import type { DashTask, DashTaskStatus } from '../../../src/interfaces/dashboard/dash-task.ts';
import type { StoredUser } from '../../company/account/users.ts';
import { announcementsOf } from '../../company/announcements/announcements.ts';
import { READING_STATUSES } from '../../company/announcements/statuses.ts';
import { now } from '../../company/dates.ts';
import { unreadInSpaces } from '../../company/evaluation/comments.ts';
import { currentRound, currentSheet } from '../../company/forms/form.ts';
import { formsShownTo } from '../../company/forms/forms.ts';
import { manualsOf } from '../../company/manuals/manuals.ts';
import { MANUAL_STATUSES, STORE_STATUSES } from '../../company/manuals/statuses.ts';
import type { Network } from '../../company/network.ts';
import { logisticsOf } from '../../company/shipments/logistics.ts';
import { PART_STATUSES } from '../../company/shipments/statuses.ts';
import type { Store } from '../../company/stores/stores.ts';
import { partStatus } from '../shipments/part-records.ts';

/** What one module has asked of a store. */
export interface StoreTask extends Pick<DashTask, 'id' | 'type' | 'name'> {
  readonly photo?: string | null;
  readonly start: string;
  /** The store's deadline. */
  readonly end: string;
  /**
   * For display only: listOf goes by `isDone`, `isMissed` and `end`, and never reads this.
   */
  readonly status: { readonly code: string; readonly name: string };
  readonly isDone: boolean;
  /** It can no longer be done. */
  readonly isMissed?: boolean;
  /** Those that the reader has not seen. */
  readonly comments?: number;
}

/**
 * The reader matters only for counting unread comments, so a source without them may leave that
 * parameter out.
 */
type Source = (network: Network, store: Store, reader: StoredUser) => StoreTask[];

/** By the permission that the store needs to open them. */
const SOURCES: readonly (readonly [Permission, Source])[] = [
  ['list_manuals', manualTasks],
  ['list_announcements', announcementTasks],
  ['form_answer', formTasks],
  ['checklist_list', shipmentTasks],
];

/** Of all modules, the earliest deadline first. */
export function tasksOf(network: Network, store: Store, reader: StoredUser): StoreTask[] {
  // The permissions are those of the store's responsible user, not of the reader, so head office
  // sees the tasks that the store itself can open. Deadlines are compared as text, which matches
  // the order in time only while they are written year first with padded numbers: `2024-05-02
  // 18:00:00` comes before `2024-05-10 08:00:00`.
  return SOURCES.filter(([permission]) => store.responsible.permissions.includes(permission))
    .flatMap(([, source]) => source(network, store, reader))
    .sort((one, other) => one.end.localeCompare(other.end));
}

/**
 * Being finished is tested before the deadline, so a task done long ago is `close` and not `late`.
 * A deadline equal to the present moment is still `open`, since the comparison is strict.
 */
export function listOf({ isDone, isMissed, end }: StoreTask): DashTaskStatus {
  if (isDone || isMissed) return 'close';
  return end < now() ? 'late' : 'open';
}

/**
 * The defaults cover sources that set no photo or comments: a shipment goes out with `photo: null`
 * and `comment: 0`.
 */
export function taskRecord({ id, type, name, photo = null, end, status, comments = 0 }: StoreTask): DashTask {
  return {
    id,
    type,
    name,
    photo,
    endstore: end,
    store_status_code: status.code,
    store_status_name: status.name,
    comment: comments,
  };
}

function manualTasks(network: Network, store: Store, reader: StoredUser): StoreTask[] {
  return manualsOf(network)
    .publishedFor(store)
    .map(({ id, settings, executions, isBlocked }) => {
      // Relies on publishedFor giving only manuals that hold an execution for this store. Without
      // one, the next line would throw.
      const execution = executions.get(store.id)!;
      // Blocking a manual closes it as missed only for a store that had not finished. A store that
      // had keeps the status of its own execution.
      const isMissed = isBlocked && !execution.isDone;
      return {
        id,
        type: 'MANUAL',
        name: settings.name,
        photo: settings.cover,
        start: settings.start,
        end: settings.storeEnd,
        status: isMissed ? MANUAL_STATUSES.FZ : STORE_STATUSES[execution.status],
        isDone: execution.isDone,
        isMissed,
        comments: unreadInSpaces(execution, reader),
      };
    });
}

function announcementTasks(network: Network, store: Store): StoreTask[] {
  return announcementsOf(network).flatMap(({ id, title, cover, start, end, readings }) => {
    // An announcement without a reading for this store yields an empty list, which flatMap drops.
    const reading = readings.get(store.id);
    if (!reading) return [];
    const status = READING_STATUSES[reading.status];
    return {
      id,
      type: 'ANNOUNCEMENT',
      name: title,
      photo: cover,
      start,
      end,
      status,
      isDone: status.code === 'LD',
    };
  });
}

/** Of each form, the round that is running. */
function formTasks(network: Network, store: Store): StoreTask[] {
  return formsShownTo(network, store).map((form) => {
    const firstDay = currentRound(form);
    // The first day counts as part of the round, hence the minus one: with 7 days from 2024-03-04,
    // six are added and the round ends on 2024-03-10. With 1 day it starts and ends on the same
    // date.
    const lastDay = dayjs(firstDay).add(form.daysRepetition - 1, 'days');
    // A sheet that exists but has no `answeredAt` is still to be answered, just like no sheet at
    // all.
    const isDone = Boolean(currentSheet(form, store)?.answeredAt);
    return {
      id: form.id,
      type: 'SHIPPING',
      name: form.name,
      photo: form.photo,
      start: `${firstDay} ${form.startHour}:00`,
      end: `${lastDay.format('YYYY-MM-DD')} ${form.endHour}:00`,
      status: isDone ? { code: 'FZ', name: 'Respondido' } : { code: 'PE', name: 'A responder' },
      isDone,
    };
  });
}

function shipmentTasks(network: Network, store: Store): StoreTask[] {
  return logisticsOf(network).shipments.flatMap((shipment) => {
    const part = shipment.partOf(store);
    if (!part) return [];
    const { name, start } = shipment.settings;
    const status = PART_STATUSES[partStatus(part)];
    // The id and the deadline belong to the store's own part, while the name and the start are
    // shared by the whole shipment.
    return {
      id: part.id,
      type: 'CHECKLIST',
      name,
      start,
      end: part.deadline,
      status,
      isDone: status.code === 'FZ',
    };
  });
}
