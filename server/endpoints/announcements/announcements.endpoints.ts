import type { AnnouncementList } from '../../../src/interfaces/announcements/announcement.ts';
import { announcementsOf, announcementStatus } from '../../company/announcements/announcements.ts';
import { pageOf } from '../../paging.ts';
import { findById, orRefuse } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';
import { announcementRecord, coversOf, ratioRead } from './announcement-records.ts';

const PAGE_SIZE = 10;

export default function announcementEndpoints(router: Router): void {
  router.on('GET /announcements', { needs: 'list_announcements' }, (call) =>
    announcementList(call, call.query.get('status'), call.query.get('page')),
  );

  router.on('GET /announcementStores', { needs: 'list_announcements' }, (call) => {
    orRefuse(call.store, 'Só uma loja lê comunicados', 403);
    return announcementList(call, call.query.get('annStatus'), call.query.get('page'));
  });

  router.on('GET /announcements/:id/view', ({ network, store, params }) => {
    const announcement = findById(announcementsOf(network), params.id, 'Comunicado não encontrado');
    const hasPermission = !store || announcement.readings.has(store.id);
    const covers = coversOf(announcement);
    // The chat shows a shared announcement's cover to everybody and opens it for its readers only.
    if (!hasPermission) return { data: null, hasPermission, covers };
    return { data: announcementRecord(announcement, store), hasPermission, covers };
  });
}

/** The newest first; for a store those that were sent to it. */
function announcementList(
  { network, store }: Caller,
  status: string | null,
  page: string | null,
): AnnouncementList {
  const found = announcementsOf(network)
    .filter((one) => announcementStatus(one) === (status ?? 'PB') && (!store || one.readings.has(store.id)))
    .sort((one, other) => other.start.localeCompare(one.start));
  const { data, meta } = pageOf(found, page, PAGE_SIZE);
  return {
    data: data.map((announcement) => announcementRecord(announcement, store)),
    meta,
    read: ratioRead(
      found.flatMap(({ readings }) => (store ? readings.get(store.id)! : [...readings.values()])),
    ),
  };
}
