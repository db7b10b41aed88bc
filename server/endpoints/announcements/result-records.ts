/*
 * Builds the records that show who has read an announcement, for groups of readers and for single
 * stores. Group records count readers by status and average their time; store records describe one
 * reader, with contact details from the store and its responsible user. Both kinds rely on the
 * shared calculations for results, and the profile and metrics have the same form as in an
 * announcement's own record.
 */
import dayjs from 'dayjs';
import type { AnnouncementStoreStatus } from '../../../src/interfaces/announcements/announcement.ts';
import type {
  AnnouncementReportStore,
  GroupingResult,
  ReadingStatusSummary,
  StoreResult,
} from '../../../src/interfaces/announcements/announcement-results.ts';
import type { Announcement } from '../../company/announcements/announcements.ts';
import {
  averageMinutes,
  countIn,
  percentIn,
  type Reader,
  type ReaderGroup,
  timeInWords,
} from '../../company/announcements/results.ts';
import { READING_STATUSES } from '../../company/announcements/statuses.ts';
import { metricRecord, profileRecord } from './announcement-records.ts';

/**
 * Calls `share` once for each status and wraps every result in a list of one, the form in which
 * the summary is sent. Callers choose what a share holds, such as a quantity alone or with its
 * code.
 */
export function byStatus<Share>(
  share: (code: AnnouncementStoreStatus) => Share,
): ReadingStatusSummary<Share> {
  return { NV: [share('NV')], AB: [share('AB')], LD: [share('LD')] };
}

/**
 * The three counts appear twice, under `status` and as separate totals, both from the same
 * readers. Photo, role, email and phone are present only when the group stands for a person.
 */
export function groupingRecord({ id, name, person, readers }: ReaderGroup): GroupingResult {
  return {
    id,
    name,
    total: readers.length,
    status: byStatus((code) => ({ code, quantity: countIn(readers, code) })),
    nvTotal: countIn(readers, 'NV'),
    abTotal: countIn(readers, 'AB'),
    ldTotal: countIn(readers, 'LD'),
    ldPercent: percentIn(readers, 'LD'),
    readingTimeText: timeInWords(averageMinutes(readers)),
    ...(person && {
      photo: person.avatar?.url ?? null,
      role: person.roleParentDesc,
      email: person.email,
      phone: person.phone,
    }),
  };
}

export function storeResultRecord({ attachments }: Announcement, reader: Reader): StoreResult {
  const { store, status, changedAt, minutes, played } = reader;
  return {
    id: store.id,
    name: store.name,
    address: store.address,
    statusCode: status,
    status: READING_STATUSES[status].name,
    dateStatus: changedAt ? dayjs(changedAt).format('DD/MM/YY HH:mm') : null,
    readingTimeText: timeInWords(minutes) ?? '-',
    metrics: attachments.flatMap(({ id, type }) => {
      // Attachments that were not played are left out, so the metrics can be fewer than the
      // attachments and must be told apart by their contents, not by position.
      const playing = played.get(id);
      return playing ? [{ type_media: type, ...metricRecord(playing) }] : [];
    }),
    userFull: profileRecord(store.responsible),
    email: store.responsible.email,
    phones: [store.phone],
  };
}

/**
 * A shorter record than that of the results: it carries the name of the responsible user but no
 * times or metrics.
 */
export function reportStoreRecord({ store, status }: Reader): AnnouncementReportStore {
  return {
    id: store.id,
    name: store.name,
    user: store.responsible.userName,
    code: status,
    status: READING_STATUSES[status].name,
    phones: [store.phone],
  };
}
