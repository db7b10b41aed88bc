import { type Announcement, announcementsOf } from '../../server/company/announcements/announcements.ts';
import type { LocalServer } from '../../server/server.ts';

/** Of the company of "admin" and "loja". `sample-announcements.ts` tells which title shows which state. */
export function sampleAnnouncement({ world }: LocalServer, titleBegins: string): Announcement {
  const found = announcementsOf(world.networks[0]).find(({ title }) => title.startsWith(titleBegins));
  if (!found) throw new Error(`No announcement's title begins with "${titleBegins}"`);
  return found;
}
