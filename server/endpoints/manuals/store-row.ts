/*
 * Turns a store's execution of a manual into the flat row of head office's lists, combining the
 * execution's state, the store's contacts and the comments that the given reader has not read.
 */
import dayjs from 'dayjs';
import type { ManualStoreRow } from '../../../src/interfaces/manuals/manual-follow-up.ts';
import type { StoredUser } from '../../company/account/users.ts';
import { unreadInSpaces } from '../../company/evaluation/comments.ts';
import type { Execution } from '../../company/manuals/execution.ts';
import { STORE_STATUSES } from '../../company/manuals/statuses.ts';

/** One store in head office's lists of a manual. */
export function storeRow(execution: Execution, reader: StoredUser): ManualStoreRow {
  const { store, manual, status, changedAt, returnedAt, returns } = execution;
  // "(11) 5555-0100" gives the ddd 11 and the phone 5555-0100. When the pattern does not match,
  // the empty array lets the defaults apply: an empty ddd and the phone as it is stored.
  const [, ddd = '', phone = store.phone] = /^\((\d+)\) (.+)$/.exec(store.phone) ?? [];
  return {
    id: store.id,
    storeName: store.name,
    status: STORE_STATUSES[status],
    lastUpdate: shownTime(changedAt),
    lastReproval: returnedAt === null ? null : shownTime(returnedAt),
    spaceNotSelected: execution.glance().choices.some(({ chosen }) => !chosen),
    send_limit: manual.settings.sendLimit,
    reproval_qty: returns,
    phones: { data: [{ ddd, phone }] },
    comments: unreadInSpaces(execution, reader),
    managers: { data: [{ fullName: store.responsible.userName }] },
    supervisors: { data: [{ fullName: store.supervisor.userName }] },
  };
}

/**
 * Uses the server's local time zone and leaves out the year: 5 March at 9:07 reads "05/03 09:07".
 */
function shownTime(time: number): string {
  return dayjs(time).format('DD/MM HH:mm');
}
