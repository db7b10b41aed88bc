/*
 * Serves the lists of announcements, the counts by status and the view of a single announcement. A
 * request is narrowed down by status and by the caller's store, then sorted, cut into pages and
 * turned into records. The same narrowing feeds the totals, so that these agree with the lists.
 * Routes meant for stores alone pass the caller through a check that refuses everybody else.
 */
import type {
  AnnouncementList,
  AnnouncementView,
  StatusTotal,
} from '../../../src/interfaces/announcements/announcement.ts';
import { is } from '../../body.ts';
import {
  type Announcement,
  announcementsOf,
  announcementStatus,
} from '../../company/announcements/announcements.ts';
import type { Reading } from '../../company/announcements/reading.ts';
import { countIn, percentIn } from '../../company/announcements/results.ts';
import { pageOf } from '../../paging.ts';
import { orRefuse } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';
import { announcementRecord, coversOf } from './announcement-records.ts';
import { findAnnouncement } from './finders.ts';
import { byStatus } from './result-records.ts';

const PAGE_SIZE = 10;
const needs = 'list_announcements';
const readStatus = is.oneOf('RS', 'PB', 'FZ');

/** The lists and their counts. A store user gets what was sent to their store. */
export default function announcementEndpoints(router: Router): void {
  router.on('GET /announcements', { needs }, (call) =>
    announcementList(call, call.query.get('status'), call.query.get('page')),
  );

  router.on('GET /announcementStores', { needs }, (call) =>
    announcementList(asStore(call), call.query.get('annStatus'), call.query.get('page')),
  );

  router.on('GET /announcements/totals', { needs }, (call) => {
    // Several statuses come in one text, separated by commas: "RS,PB" gives two totals, in that
    // order.
    const codes = is.text(call.query.get('status'), 'status').split(',');
    const data = codes.map((code): StatusTotal => {
      const status = readStatus(code, 'status');
      return { status, total: listedFor(call, status).length };
    });
    return { data };
  });

  router.on('GET /announcements/status/store', { needs }, (call) => {
    // Takes in announcements of every status; those that the store has not received have no
    // reading and drop out.
    const readings = readingsFor(asStore(call), announcementsOf(call.network));
    return { data: byStatus((code) => ({ quantity: countIn(readings, code) })) };
  });

  router.on('GET /announcementStores/count', { needs }, (call) => {
    const readings = readingsFor(asStore(call), listedFor(call, 'PB'));
    // What the store has still to confirm: 5 published announcements, 2 of them with 'LD', give 3.
    // Those merely opened are counted too.
    return { data: readings.length - countIn(readings, 'LD') };
  });

  router.on('GET /announcements/:id/view', (call): AnnouncementView => {
    const { user, store, params } = call;
    const announcement = findAnnouncement(call, params.id);
    // A store may view what it has a reading for, whatever its user's permissions. Head office
    // needs one of the two permissions, which are tested here and not in `needs` because others
    // still get an answer with the cover.
    const hasPermission = store
      ? announcement.readings.has(store.id)
      : user.permissions.some((name) => name === 'list_announcements' || name === 'view_announcement');
    // The chat shows a published announcement's cover to everybody and opens it for its readers only.
    const data = hasPermission ? { ...announcementRecord(announcement, store), hasPermission } : null;
    // The cover of a draft is withheld from those who may not read it.
    const showsCover = hasPermission || announcement.publishedAt !== null;
    return { data, hasPermission, covers: showsCover ? coversOf(announcement) : [] };
  });
}

/** The newest first. */
function announcementList(caller: Caller, status: string | null, page: string | null): AnnouncementList {
  // Reversing before the sort decides the order of equal start dates: the sort is stable, so the
  // one that stands later in the network's list comes first. The list is a fresh one from the
  // filter, and reversing it leaves the network's own order alone.
  const found = listedFor(caller, status ?? 'PB')
    .reverse()
    .sort((one, other) => other.start.localeCompare(one.start));
  const { data, meta } = pageOf(found, page, PAGE_SIZE);
  // `read` covers everything that was found, so it is the same on every page.
  return {
    data: data.map((announcement) => announcementRecord(announcement, caller.store)),
    meta,
    read: percentIn(readingsFor(caller, found), 'LD'),
  };
}

/**
 * With a store, having a reading is what counts as having received the announcement. A status that
 * no announcement has gives an empty list.
 */
function listedFor({ network, store }: Caller, status: string): Announcement[] {
  return announcementsOf(network).filter(
    (one) => announcementStatus(one) === status && (!store || one.readings.has(store.id)),
  );
}

/** A store's own, or for head office those of all stores. */
function readingsFor({ store }: Caller, announcements: readonly Announcement[]): Reading[] {
  // The empty list makes `flatMap` skip an announcement that the store has not received.
  return announcements.flatMap(({ readings }) =>
    store ? (readings.get(store.id) ?? []) : [...readings.values()],
  );
}

/**
 * Throws for a caller without a store and otherwise hands the same caller back, so that it can
 * stand in the place of an argument.
 */
function asStore(caller: Caller): Caller {
  orRefuse(caller.store, 'Só uma loja lê comunicados', 403);
  return caller;
}
