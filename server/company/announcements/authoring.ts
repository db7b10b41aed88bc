/*
 * Takes an announcement from draft to publication, and changes or removes it. A draft is created
 * and added to the company's list, then gets its recipients and attachments, and publishing opens
 * a reading for each of its stores. From then on the recipients are fixed, while the wording can
 * still be rewritten. Rules are checked before an announcement is touched, so a Refusal leaves it
 * as it was.
 */
import { Refusal } from '../../refusal.ts';
import type { StoredUser } from '../account/users.ts';
import { now } from '../dates.ts';
import type { Network } from '../network.ts';
import { notify } from '../notifications/notifications.ts';
import { type Announcement, announcementsOf, type Attachment, type Wording } from './announcements.ts';
import { unopened } from './reading.ts';

const MOST_ATTACHMENTS = 3;

/** Without a cover the announcement keeps the one that it has. */
type Draft = Wording & { readonly cover?: string };

export function createAnnouncement(network: Network, author: StoredUser, draft: Draft): Announcement {
  // `checked` throws before the push below, so a refused draft never enters the list, though its
  // id has been drawn by then.
  const announcement: Announcement = {
    id: network.world.nextId(),
    isSample: false,
    author,
    publishedAt: null,
    cover: null,
    groups: [],
    stores: [],
    attachments: [],
    readings: new Map(),
    ...checked(draft),
  };
  announcementsOf(network).push(announcement);
  return announcement;
}

/**
 * Leaves readings and `publishedAt` alone. As announcementStatus compares `end` with the present,
 * a later end turns a finished announcement back into a published one.
 */
export function rewrite(announcement: Announcement, draft: Draft): void {
  Object.assign(announcement, checked(draft));
}

export function address(
  announcement: Announcement,
  recipients: Pick<Announcement, 'groups' | 'stores'>,
): void {
  // Readings are created per store at publication, and readersOf counts on finding one for every
  // store. Changing the stores afterwards would break that.
  if (announcement.publishedAt !== null) {
    throw new Refusal(406, 'As lojas de um comunicado publicado não podem ser alteradas');
  }
  // Copies whatever properties the object carries, so callers should pass one with just these two.
  Object.assign(announcement, recipients);
}

/** A second one of a kind is taken: the wizard removes the one that it replaces once the new one has arrived. */
export function attach(announcement: Announcement, attachment: Attachment): void {
  // Checked before adding: with two attachments a third is taken, with three the next is refused.
  if (announcement.attachments.length >= MOST_ATTACHMENTS) {
    throw new Refusal(406, `Um comunicado tem no máximo ${MOST_ATTACHMENTS} anexos`);
  }
  announcement.attachments = [...announcement.attachments, attachment];
}

export function detach(announcement: Announcement, attachment: Attachment): void {
  // Compares by identity, so an equal copy removes nothing. Progress already stored under its id
  // stays in the readings, but `confirm` asks only about the attachments that are left.
  announcement.attachments = announcement.attachments.filter((one) => one !== attachment);
}

export function publish(network: Network, announcement: Announcement): void {
  const { id, title, stores, readings } = announcement;
  if (announcement.publishedAt !== null) throw new Refusal(406, 'Este comunicado já foi publicado');
  if (!stores.length) throw new Refusal(406, 'Escolha ao menos uma loja');
  if (announcement.end < now()) throw new Refusal(406, 'O período deste comunicado já terminou');
  announcement.publishedAt = Date.now();
  // Every store needs an object of its own, because `open` and `confirm` change the reading in
  // place.
  for (const store of stores) readings.set(store.id, unopened());
  const readers = stores.map(({ responsible }) => responsible);
  notify(network, readers, 'NewAnnouncementNotification', { announcement_id: id, announcement_name: title });
}

export function removeAnnouncement(network: Network, announcement: Announcement): void {
  const all = announcementsOf(network);
  all.splice(all.indexOf(announcement), 1);
}

function checked(draft: Draft): Draft {
  if (!draft.title || !draft.content.trim()) throw new Refusal(406, 'Preencha o assunto e a mensagem');
  // Dates are compared as text, which works as long as both have the same format with the largest
  // unit first. An end equal to the start passes.
  if (draft.end < draft.start) throw new Refusal(406, 'O término não pode ser anterior ao início');
  return draft;
}
