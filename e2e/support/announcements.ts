import { type Announcement, announcementsOf } from '../../server/company/announcements/announcements.ts';
import type { LocalServer } from '../../server/server.ts';
import type { App } from './test.ts';

/** Of the company of "admin" and "loja". `sample-announcements.ts` tells which title shows which state. */
export function sampleAnnouncement({ world }: LocalServer, titleBegins: string): Announcement {
  const found = announcementsOf(world.networks[0]).find(({ title }) => title.startsWith(titleBegins));
  if (!found) throw new Error(`No announcement's title begins with "${titleBegins}"`);
  return found;
}

/** Signs the administrator in and goes through the listing to the results of an announcement of the active tab. */
export async function openResults(app: App, title: string): Promise<void> {
  await app.open('admin');
  await app.goTo('AnnouncementsListingAdmPage');
  await app.top
    .locator('card-listing', { hasText: title })
    .getByRole('button', { name: 'Mais opções' })
    .click();
  await app.sheet.choose('Métricas do comunicado');
}
