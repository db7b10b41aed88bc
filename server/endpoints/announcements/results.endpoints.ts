/*
 * Serves head office the reading results of an announcement: counts by state, rankings by group,
 * supervisor or commercial, a list of stores, a report by state, the options of the filters and a
 * spreadsheet. The results are worked out from the announcement that `findForOffice` returns for
 * the caller and the id, and from its readers. The two paged listings narrow the readers with
 * `keptReaders`, then search, sort and cut the page, in that order, so that a page is taken from
 * what the filters have left.
 */
import dayjs from 'dayjs';
import type { Permission } from '../../../src/interfaces/account/permission.ts';
import type {
  AnnouncementFilterOptions,
  AnnouncementGroup,
  AnnouncementReportEntry,
  AnnouncementSpreadsheet,
  Grouping,
} from '../../../src/interfaces/announcements/announcement-results.ts';
import { is, type Read } from '../../body.ts';
import type { Announcement } from '../../company/announcements/announcements.ts';
import { resultsSpreadsheet } from '../../company/announcements/results-spreadsheet.ts';
import {
  averageMinutes,
  countIn,
  groupReaders,
  percentIn,
  type Reader,
  type ReaderGroup,
  readersOf,
  READING_CODES,
} from '../../company/announcements/results.ts';
import { storesOf } from '../../company/stores/groups.ts';
import { percentOf } from '../../percent.ts';
import { matches, pageOf, type SortColumns, sortedBy } from '../../paging.ts';
import { Refusal } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';
import { findGroup } from '../stores/finders.ts';
import { findForOffice } from './finders.ts';
import { byStatus, groupingRecord, reportStoreRecord, storeResultRecord } from './result-records.ts';

/**
 * Rows on a page of both listings; a request chooses the page but not its size.
 */
const PAGE_SIZE = 10;

const needs: readonly Permission[] = ['list_announcements', 'view_announcement'];
/**
 * Ranking by a grouping asks for a permission of its own, on top of `needs`. Since the record
 * spans all of `Grouping`, a new grouping does not compile until it has one here.
 */
const NEEDED_FOR: Readonly<Record<Grouping, Permission>> = {
  group: 'view_announcement_results_group',
  vm: 'view_announcement_results_supervisor',
  commercial: 'view_announcement_results_commercial',
};

/**
 * The id lists reach the handlers as sets, whose `size` tells whether a filter was set at all.
 * `status` may be undefined instead, which `keptReaders` has to allow for.
 */
const QUERY = {
  id: is.number,
  status: is.optional(is.list(is.oneOf(...READING_CODES))),
  groups: is.ids,
  responsibles: is.ids,
  vms: is.ids,
  commercials: is.ids,
  search: is.optional(is.text),
  sort: is.optional(is.text),
  page: is.optional(is.number),
};
/**
 * Both spellings of the commercial grouping are let in; the handler makes them one before it looks
 * up the permission.
 */
const GROUPED_QUERY = { ...QUERY, grouping: is.optional(is.oneOf('group', 'vm', 'commercial', 'comercial')) };

/**
 * The keys are the names that `sort` can carry. `quantity` and `status` order alike, by the share
 * of a row's readers in state LD.
 */
const GROUP_COLUMNS: SortColumns<ReaderGroup> = {
  name: ({ name }) => name,
  ontimeReadingTime: ({ readers }) => averageMinutes(readers),
  total: ({ readers }) => readers.length,
  nvTotal: ({ readers }) => countIn(readers, 'NV'),
  abTotal: ({ readers }) => countIn(readers, 'AB'),
  ldTotal: ({ readers }) => countIn(readers, 'LD'),
  quantity: ({ readers }) => percentIn(readers, 'LD'),
  status: ({ readers }) => percentIn(readers, 'LD'),
};

/**
 * `status` and `lido` order by the place of a state in `READING_CODES`, not by its letters, so a
 * change of order there changes this listing too.
 */
const STORE_COLUMNS: SortColumns<Reader> = {
  name: ({ store }) => store.name,
  user: ({ store }) => store.responsible.userName,
  status: ({ status }) => READING_CODES.indexOf(status),
  lido: ({ status }) => READING_CODES.indexOf(status),
  dateStatus: ({ changedAt }) => changedAt,
  readingTime: ({ minutes }) => minutes,
};

/** How an announcement is being read, for head office. */
export default function resultEndpoints(router: Router): void {
  router.on('POST /announcements/status', { needs: 'view_announcement', body: { id: is.number } }, (call) => {
    const readers = readersOf(findForOffice(call, call.body.id));
    // For LD the two numbers count different things: with 10 readers, 4 of them LD and 3 on time,
    // the quantity is 4 and the percentage 30. For the other states both count the same readers.
    return {
      data: byStatus((code) => ({
        code,
        quantity: countIn(readers, code),
        // The page calls them "read on time".
        percentage: code === 'LD' ? percentOf(readers, ({ isOnTime }) => isOnTime) : percentIn(readers, code),
      })),
    };
  });

  router.on('POST /announcements/statusByGroup', { needs, body: GROUPED_QUERY }, (call) => {
    const { body } = call;
    const announcement = findForOffice(call, body.id);
    // Has to come before the check of permissions, as `NEEDED_FOR` knows only the spelling
    // `commercial`.
    const grouping = body.grouping === 'comercial' ? 'commercial' : body.grouping;
    // Without a grouping there is nothing to check, and the answer is an empty page rather than a
    // refusal.
    if (grouping && !call.user.permissions.includes(NEEDED_FOR[grouping])) {
      throw new Refusal(403, 'Você não pode ver estes resultados');
    }
    // A store kept for a chosen group may belong to others as well, so the rows of those are
    // dropped by id afterwards. The search looks at the name of a row and at the stores in it, and
    // keeps or drops a row as a whole: one store that matches brings in its group with the counts
    // of all its kept readers.
    const rows = (grouping ? groupReaders(announcement, keptReaders(call, announcement, body), grouping) : [])
      .filter(({ id }) => grouping !== 'group' || admits(body.groups, id))
      .filter(({ name, readers }) => matches(body.search, name, ...readers.flatMap(searchedTexts)));
    const { data, meta } = pageOf(sortedBy(rows, GROUP_COLUMNS, body.sort), body.page, PAGE_SIZE);
    return { data: data.map(groupingRecord), meta };
  });

  router.on('POST /announcements/report/stores', { needs, body: QUERY }, (call) => {
    const { body } = call;
    const announcement = findForOffice(call, body.id);
    // Here the search decides on each reader by itself, unlike in the listing by group.
    const rows = keptReaders(call, announcement, body).filter((reader) =>
      matches(body.search, ...searchedTexts(reader)),
    );
    const { data, meta } = pageOf(sortedBy(rows, STORE_COLUMNS, body.sort), body.page, PAGE_SIZE);
    return { data: data.map((reader) => storeResultRecord(announcement, reader)), meta };
  });

  // An entry for each state, since whoever reads the report wants to call those that lag.
  router.on('POST /announcements/report', { needs, body: QUERY }, (call) => {
    const readers = sortedBy(keptReaders(call, findForOffice(call, call.body.id), call.body), STORE_COLUMNS);
    // An entry does not carry its code, so its place is what tells the state. A state without
    // stores must therefore keep its empty list.
    const data = READING_CODES.map((code): AnnouncementReportEntry => ({
      stores: readers.filter(({ status }) => status === code).map(reportStoreRecord),
    }));
    return { data };
  });

  router.on('GET /announcements/:id/groups', { needs: [...needs, 'edit_announcement'] }, (call) => {
    const { groups } = findForOffice(call, call.params.id);
    return { data: groups.map(({ id, name }): AnnouncementGroup => ({ id, nm_group: name })) };
  });

  // The options come from the announcement's own readers, with no filter applied, so that a choice
  // in one filter does not shorten the others.
  router.on('GET /announcements/:id/filters', { needs }, (call) => {
    const announcement = findForOffice(call, call.params.id);
    const readers = readersOf(announcement);
    const rows = (grouping: Grouping) =>
      sortedBy(groupReaders(announcement, readers, grouping), GROUP_COLUMNS);
    const people = (grouping: Grouping) => rows(grouping).map(({ id, name }) => ({ id, userName: name }));
    const data: AnnouncementFilterOptions = {
      groups: rows('group').map(({ id, name }) => ({ id, groupName: name })),
      vms: people('vm'),
      commercials: people('commercial'),
    };
    return { data };
  });

  router.on(
    'GET /announcements/announcementReport/:id',
    { needs },
    async (call): Promise<AnnouncementSpreadsheet> => {
      const announcement = findForOffice(call, call.params.id);
      // The sheet is built afresh for each call and put among the uploads; the answer carries only
      // its address and the name to save it under.
      const { url } = call.world.uploads.store(await resultsSpreadsheet(announcement), '.xlsx');
      return { url, fileName: `comunicado-${announcement.id}-${dayjs().format('YYYY-MM-DD')}.xlsx` };
    },
  );
}

/**
 * A reader stays only if each filter admits it, while the entries within one filter are
 * alternatives: two states and one supervisor keep that supervisor's stores in either state.
 */
function keptReaders(caller: Caller, announcement: Announcement, query: Read<typeof QUERY>): Reader[] {
  // A missing `status` makes an empty set, which `admits` takes as no filter.
  const states = new Set(query.status);
  const members = new Set(storesOf([...query.groups].map((id) => findGroup(caller, id))));
  // Two names for one filter: both lists hold supervisors, and a store passes if its own is in
  // either.
  const supervisors = new Set([...query.responsibles, ...query.vms]);
  // For groups the size of the query counts, not that of `members`. Chosen groups without any
  // store must leave no reader, but `admits` would take the empty `members` for a filter that was
  // not set.
  return readersOf(announcement).filter(
    ({ store, status }) =>
      admits(states, status) &&
      (!query.groups.size || members.has(store)) &&
      admits(supervisors, store.supervisor.id) &&
      admits(query.commercials, store.commercial.id),
  );
}

/** By which a search finds a store, and so the group or the person that it is counted under. */
function searchedTexts({ store }: Reader): string[] {
  return [store.name, store.code, store.responsible.userName];
}

/** A filter without entries keeps all. */
function admits<Value>(filter: ReadonlySet<Value>, value: Value): boolean {
  return !filter.size || filter.has(value);
}
