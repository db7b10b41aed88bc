/*
 * Records that a store has opened, confirmed or played an announcement. Each route finds the
 * announcement first, then the store's own reading of it, and passes that reading to the function
 * that changes it. A store can therefore act only on its own reading, and only for an announcement
 * it has received.
 */
import { is } from '../../body.ts';
import { type Announcement, announcementsOf } from '../../company/announcements/announcements.ts';
import { confirm, open, play, type Reading } from '../../company/announcements/reading.ts';
import { findById, orRefuse, Refusal } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';
import { metricRecord } from './announcement-records.ts';
import { findAnnouncement } from './finders.ts';

/** Seconds: a position is written as a time of day. */
const LONGEST_MEDIUM = 24 * 60 * 60;

/** A player that does not know the length yet tells none. */
const PROGRESS = { currentTime: is.number, duration: is.optional(is.number) };

/** What a store does with an announcement that it has received. It may still do so after the end. */
export default function readingEndpoints(router: Router): void {
  router.on('PUT /announcementStores/:id/:storeId/open', (call) => {
    open(ownReading(call, findAnnouncement(call, call.params.id), call.params.storeId));
    return { data: true };
  });

  router.on('PUT /announcementStores/:id/:storeId/read', (call) => {
    const announcement = findAnnouncement(call, call.params.id);
    // The attachments go along with the reading because it holds only what was played, not what
    // there is to play.
    confirm(ownReading(call, announcement, call.params.storeId), announcement.attachments);
    return { data: true };
  });

  router.on('POST /announcements/:attachId/store/:storeId/metric', { body: PROGRESS }, (call) => {
    const { network, params, body } = call;
    // The limit itself is excluded: 86400 seconds would be written as "00:00:00", the same as the
    // start.
    if (body.currentTime < 0 || body.currentTime >= LONGEST_MEDIUM)
      throw new Refusal(400, 'Valor inválido: currentTime');
    // The path names the attachment but not its announcement, so the attachments of all
    // announcements are put in one list, each beside the announcement that is needed to find the
    // reading.
    const attached = announcementsOf(network).flatMap((announcement) =>
      announcement.attachments.map((attachment) => ({ id: attachment.id, attachment, announcement })),
    );
    const { attachment, announcement } = findById(attached, params.attachId, 'Anexo não encontrado');
    // Comes before `play`, so that a request for another store's reading is refused before any
    // progress is recorded.
    const reading = ownReading(call, announcement, params.storeId);
    return { data: metricRecord(play(reading, attachment, body.currentTime, body.duration)) };
  });
}

function ownReading({ store }: Caller, { readings }: Announcement, storeId: string): Reading {
  // Also refuses callers without a store, whose undefined id differs from every number, and a path
  // whose store id is not a number.
  if (store?.id !== Number(storeId)) throw new Refusal(403, 'Só a própria loja lê um comunicado');
  // A store that did not receive the announcement gets the same message as for one that does not
  // exist.
  return orRefuse(readings.get(store.id), 'Comunicado não encontrado');
}
