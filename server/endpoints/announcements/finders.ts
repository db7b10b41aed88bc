import { type Announcement, announcementsOf } from '../../company/announcements/announcements.ts';
import { findById, Refusal } from '../../refusal.ts';
import type { Caller } from '../../router.ts';

export function findAnnouncement({ network }: Caller, id: number | string): Announcement {
  return findById(announcementsOf(network), id, 'Comunicado não encontrado');
}

/** For what only head office may know: a store holds some of the same permissions. */
export function findForOffice(caller: Caller, id: number | string): Announcement {
  if (caller.store) throw new Refusal(403, 'Você não tem permissão para isto');
  return findAnnouncement(caller, id);
}
