/*
 * Turns announcements, their attachments and their authors into the records that the application
 * receives. The main function builds the part common to all callers and then adds either one
 * store's own reading or figures over all readers. The smaller functions for covers, profiles and
 * metrics are shared with the routes and with the records of results.
 */
import type { Announcement as AnnouncementRecord } from '../../../src/interfaces/announcements/announcement.ts';
import type {
  AnnouncementAttachment,
  AttachmentMetric,
} from '../../../src/interfaces/announcements/announcement-attachment.ts';
import type { StoreResult } from '../../../src/interfaces/announcements/announcement-results.ts';
import type { StoredUser } from '../../company/account/users.ts';
import {
  type Announcement,
  announcementStatus,
  type Attachment,
} from '../../company/announcements/announcements.ts';
import type { Playing } from '../../company/announcements/reading.ts';
import { averageMinutes, percentIn, readersOf, timeInWords } from '../../company/announcements/results.ts';
import { ANNOUNCEMENT_STATUSES, READING_STATUSES } from '../../company/announcements/statuses.ts';
import type { Store } from '../../company/stores/stores.ts';
import { MEGABYTE } from '../../uploads.ts';

const LETTERS_A_MINUTE = 1000;

/** An announcement as the application receives it; a store user's carries how far their store has read. */
export function announcementRecord(announcement: Announcement, store: Store | null): AnnouncementRecord {
  // Stays empty when head office asks, and the attachments then get no metric either.
  const reading = store && announcement.readings.get(store.id);
  const record = {
    id: announcement.id,
    title: announcement.title,
    content: announcement.content,
    dtStart: announcement.start,
    dtEnd: announcement.end,
    covers: coversOf(announcement),
    readingTime: minutesToRead(announcement),
    attachments: announcement.attachments.map((one) => attachmentRecord(one, reading?.played.get(one.id))),
    user: { ...profileRecord(announcement.author), location: announcement.author.company.nm_company },
  };
  // `read` differs by caller: true or false for a store, a percentage for head office. A store
  // without a reading would fall through to the figures of head office, so callers pass a store
  // only with an announcement it has received.
  if (reading) {
    const { status } = reading;
    return {
      ...record,
      status: READING_STATUSES[status],
      store_id: store.id,
      open: status !== 'NV',
      read: status === 'LD',
    };
  }
  const readers = readersOf(announcement);
  return {
    ...record,
    status: ANNOUNCEMENT_STATUSES[announcementStatus(announcement)],
    read: percentIn(readers, 'LD'),
    averageReadingTime: timeInWords(averageMinutes(readers)) ?? 0,
  };
}

export function coversOf({ cover }: Announcement): { url: string }[] {
  return cover ? [{ url: cover }] : [];
}

export function profileRecord({ id, userName, avatar, roleParentDesc }: StoredUser): StoreResult['userFull'] {
  return { id, userName, photo: avatar, roleParentDesc };
}

/**
 * Writes the position, in seconds, as hours, minutes and seconds: 3725 becomes "01:02:05". It is
 * cut out of a UTC time of day, so a position of 24 hours or more would start again at "00:00:00".
 * Having a `Playing` at all counts as having seen the attachment.
 */
export function metricRecord({ position, progress }: Playing): AttachmentMetric {
  return { visualized: true, progress, time_progress: new Date(position * 1000).toISOString().slice(11, 19) };
}

function attachmentRecord(
  { id, type, name, url, bytes, duration }: Attachment,
  playing?: Playing,
): AnnouncementAttachment {
  // The size is in megabytes, rounded up to two decimals, so that even one byte shows as 0.01 and
  // not as 0. The metric is null for an attachment that has not been played.
  return {
    id,
    attachment_id: id,
    type,
    url,
    resource: url,
    resource_display: name,
    resource_size: Math.ceil((100 * bytes) / MEGABYTE) / 100,
    duration,
    metric: playing ? metricRecord(playing) : null,
  };
}

/** For the text, and for what plays. */
function minutesToRead({ content, attachments }: Announcement): number {
  // Tags are taken out first, so that formatting does not lengthen the reading time.
  const letters = content.replace(/<[^<>]*>/g, '').length;
  // The sum starts with the minutes for the text and is rounded up once at the end: 1200 letters
  // and a video of 90 seconds give 1.2 + 1.5 = 2.7, hence 3. An empty announcement still counts as
  // 1 minute.
  return Math.max(
    1,
    Math.ceil(attachments.reduce((sum, { duration }) => sum + duration / 60, letters / LETTERS_A_MINUTE)),
  );
}
