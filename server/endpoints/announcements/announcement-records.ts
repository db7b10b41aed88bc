import type { Announcement as AnnouncementRecord } from '../../../src/interfaces/announcements/announcement.ts';
import type { AttachmentMetric } from '../../../src/interfaces/announcements/announcement-attachment.ts';
import {
  type Announcement,
  announcementStatus,
  type Reading,
} from '../../company/announcements/announcements.ts';
import { ANNOUNCEMENT_STATUSES, READING_STATUSES } from '../../company/announcements/statuses.ts';
import type { Store } from '../../company/stores/stores.ts';
import { percentOf } from '../../percent.ts';

/** An announcement as the application receives it; a store user's carries how far their store has read. */
export function announcementRecord(announcement: Announcement, store: Store | null): AnnouncementRecord {
  const reading = store && announcement.readings.get(store.id);
  const { author } = announcement;
  return {
    id: announcement.id,
    title: announcement.title,
    content: announcement.content,
    dtStart: announcement.start,
    dtEnd: announcement.end,
    status: reading
      ? READING_STATUSES[reading.status]
      : ANNOUNCEMENT_STATUSES[announcementStatus(announcement)],
    covers: coversOf(announcement),
    readingTime: Math.max(1, Math.round(announcement.content.length / 200)),
    attachments: announcement.attachments.map(({ id, type, name, url, size, duration }) => ({
      id,
      attachment_id: id,
      type,
      url,
      resource: url,
      resource_display: name,
      resource_size: size,
      duration,
      ...(reading && { metric: metricOf(reading, id, duration) }),
    })),
    user: {
      id: author.id,
      userName: author.userName,
      photo: author.avatar,
      roleParentDesc: author.roleParentDesc,
      location: 'São Paulo',
    },
    ...(reading
      ? { store_id: store.id, open: reading.status !== 'NV', read: reading.status === 'LD' }
      : { read: ratioRead([...announcement.readings.values()]) }),
  };
}

export function ratioRead(readings: readonly Reading[]): number {
  return percentOf(readings, ({ status }) => status === 'LD');
}

/** How much of an attachment a store has played; a file counts as one second long. */
function metricOf({ played }: Reading, attachmentId: number, duration: number): AttachmentMetric {
  const seconds = played.get(attachmentId) ?? 0;
  return {
    visualized: seconds > 0,
    progress: Math.min(100, Math.round((100 * seconds) / Math.max(1, duration))),
    time_progress: new Date(seconds * 1000).toISOString().slice(11, 19),
  };
}

export function coversOf({ cover }: Announcement): { url: string }[] {
  return cover ? [{ url: cover }] : [];
}
