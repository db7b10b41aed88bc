/*
 * Answers the request to view one announcement, with its cover and whether the caller may read it.
 * The caller's store decides both the permission and the shape of the record: a user without a
 * store may read every announcement, a store user those sent to their store. The store's reading
 * then supplies the status and the progress for each attachment.
 */
import { storeOf } from '../company/access.ts';
import { type Announcement, announcementStatus, type Reading } from '../company/announcements.ts';
import type { Network } from '../company/network.ts';
import { ANNOUNCEMENT_STATUSES, READING_STATUSES } from '../company/statuses.ts';
import type { StoredUser } from '../company/users.ts';
import { orRefuse, type Router } from '../router.ts';

export function announcementEndpoints(router: Router): void {
  router.on('GET /announcements/:id/view', ({ network, user, params }) => {
    const announcement = findAnnouncement(network, params['id']);
    const store = storeOf(network, user);
    const hasPermission = !store || announcement.stores.includes(store);
    const covers = coversOf(announcement);
    // The chat shows a shared announcement's cover to everybody and opens it for its readers only.
    if (!hasPermission) return { data: null, hasPermission, covers };
    // The record may be built only after the permission check, because for a store user it relies
    // on a reading of their store.
    return { data: announcementRecord(announcement, network, user), hasPermission, covers };
  });
}

function findAnnouncement({ announcements }: Network, announcementId: string): Announcement {
  // The id from the path is text; one that is not a number becomes NaN and matches no
  // announcement.
  const announcement = announcements.find(({ id }) => id === Number(announcementId));
  return orRefuse(announcement, 'Comunicado não encontrado');
}

/** An announcement as the application receives it; a store user's carries how far their store has read. */
function announcementRecord(announcement: Announcement, network: Network, user: StoredUser): object {
  const store = storeOf(network, user);
  // Falsy for a user without a store, in which case the status is that of the announcement itself
  // and the attachments carry no metric.
  const reading = store && announcement.readings.get(store.id);
  const { author } = announcement;
  // `readingTime` counts 200 characters of content a minute and is at least 1: 500 characters give
  // 2.5, rounded to 3. Each store in `stores` needs an entry in `readings`, as `open` and `read`
  // are taken from it without a test.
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
    ...(store && {
      store_id: store.id,
      open: reading!.status !== 'NV',
      read: reading!.status === 'LD',
    }),
  };
}

/** How much of an attachment a store has played; a file counts as one second long. */
function metricOf({ played }: Reading, attachmentId: number, duration: number): object {
  // An attachment that the store has not played has no entry and counts as 0 seconds.
  const seconds = played.get(attachmentId) ?? 0;
  // 30 seconds of a 90-second video give a progress of 33 and the time "00:00:30". The lower limit
  // of 1 avoids a division by zero, and the upper limit keeps progress at 100 when more seconds
  // were counted than the medium lasts.
  return {
    visualized: seconds > 0,
    progress: Math.min(100, Math.round((100 * seconds) / Math.max(1, duration))),
    time_progress: new Date(seconds * 1000).toISOString().slice(11, 19),
  };
}

/**
 * A list with one cover, or an empty one when the announcement has none.
 */
function coversOf({ cover }: Announcement): { url: string }[] {
  return cover ? [{ url: cover }] : [];
}
