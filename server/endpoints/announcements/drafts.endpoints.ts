/*
 * Takes an announcement from draft through its text, recipients and attachments to publication or
 * deletion. The handlers find the announcement, check what the caller may do and read the body,
 * and leave the change itself to the authoring functions. Changes to text, recipients and
 * attachments go through one check of ownership, while publishing and deleting depend on
 * permissions of their own. Records are built without a store, as head office sees them.
 */
import { extname } from 'node:path';
import type { Permission } from '../../../src/interfaces/account/permission.ts';
import type { UploadedAttachment } from '../../../src/interfaces/announcements/announcement-draft.ts';
import { is, type Read } from '../../body.ts';
import type { Announcement, Attachment } from '../../company/announcements/announcements.ts';
import {
  address,
  attach,
  createAnnouncement,
  detach,
  publish,
  removeAnnouncement,
  rewrite,
} from '../../company/announcements/authoring.ts';
import { UPLOAD_TYPES } from '../../file-types.ts';
import { findById, Refusal } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';
import { MEGABYTE } from '../../uploads.ts';
import { findGroup } from '../stores/finders.ts';
import { storeRecord } from '../stores/group-records.ts';
import { announcementRecord } from './announcement-records.ts';
import { findAnnouncement } from './finders.ts';

const LARGEST_ATTACHMENT = 64 * MEGABYTE;

/**
 * The permissions for the routes that change a draft; `findToChange` then decides which
 * announcements the caller may touch.
 */
const needs: readonly Permission[] = ['add_announcement', 'edit_announcement'];
/**
 * A type that is not listed, such as an image, needs no further permission.
 */
const NEEDED_FOR: Partial<Record<Attachment['type'], Permission>> = {
  video: 'advenced_announcement_video',
  audio: 'advenced_announcement_audio',
};

/**
 * Used when a draft is created and again when its text is rewritten, so a rewrite has to send the
 * whole text and not just what changed.
 */
const DRAFT = {
  title: is.text,
  content: is.text,
  startDate: is.dateTime,
  endDate: is.endOfPeriod,
  resource: is.optional(is.text),
};
const RECIPIENTS = { stores: is.list(is.number), groups: is.list(is.number) };
const UPLOAD = { resource: is.text, resourceName: is.text, duration: is.optional(is.number) };

/** An announcement from its first draft to its publication or deletion. */
export default function draftEndpoints(router: Router): void {
  router.on('POST /announcements', { needs: 'add_announcement', body: DRAFT }, (call) => ({
    data: announcementRecord(createAnnouncement(call.network, call.user, draftOf(call, call.body)), null),
  }));

  // The wizard sends the text and the recipients to the same address, one after the other.
  router.on('PUT /announcements/:id', { needs, body: { title: is.optional(is.text) } }, (call) => {
    const { network, rawBody, body } = call;
    const announcement = findToChange(call, call.params.id);
    // The title tells the two kinds of request apart. Only then is the raw body read in full, with
    // the shape that belongs to that kind.
    if (body.title === null) {
      const { groups, stores } = is.record(RECIPIENTS)(rawBody, 'body');
      // Repeated ids count once. Groups and stores are all looked up before `address` is called,
      // so an unknown id leaves the recipients as they were.
      address(announcement, {
        groups: [...new Set(groups)].map((id) => findGroup(call, id)),
        stores: [...new Set(stores)].map((id) => findById(network.stores, id, 'Loja não encontrada')),
      });
    } else {
      rewrite(announcement, draftOf(call, is.record(DRAFT)(rawBody, 'body')));
    }
    return { data: announcementRecord(announcement, null) };
  });

  router.on('GET /announcements/:id/stores', { needs }, (call) => ({
    data: findAnnouncement(call, call.params.id).stores.map(storeRecord),
  }));

  router.on('POST /announcements/:id/attach', { needs, body: UPLOAD }, (call) => {
    const { world, user, body } = call;
    const announcement = findToChange(call, call.params.id);
    const name = body.resourceName;
    // Has to come before the type is known, since `typeOf` goes by the extension of the URL that
    // is returned here.
    const { url, bytes } = world.uploads.keep(body.resource, LARGEST_ATTACHMENT, name);
    const attachment = {
      id: world.nextId(),
      type: typeOf(url),
      name,
      url,
      bytes,
      duration: body.duration ?? 0,
    };
    // Checked before `attach`, so a refused medium does not become part of the announcement.
    const needed = NEEDED_FOR[attachment.type];
    if (needed && !user.permissions.includes(needed))
      throw new Refusal(403, 'Você não pode anexar este tipo de mídia');
    attach(announcement, attachment);
    return {
      data: {
        id: attachment.id,
        resourceDisplay: name,
        duration: attachment.duration,
      } satisfies UploadedAttachment,
    };
  });

  router.on('DELETE /announcements/:id/attach/:attachmentId', { needs }, (call) => {
    const announcement = findToChange(call, call.params.id);
    // Searches this announcement's attachments only; the id of another announcement's attachment
    // is not found.
    detach(
      announcement,
      findById(announcement.attachments, call.params.attachmentId, 'Anexo não encontrado'),
    );
    return { data: true };
  });

  router.on('PUT /announcements/:id/publish', { needs: 'publish_announcement' }, (call) => {
    // Does not ask who wrote the draft: the permission to publish holds for other people's drafts
    // as well.
    publish(call.network, findAnnouncement(call, call.params.id));
    return { data: true };
  });

  router.on('DELETE /announcements/:id', { needs: 'remove_announcement' }, (call) => {
    // As with publishing, neither authorship nor the state of the announcement is tested here.
    removeAnnouncement(call.network, findAnnouncement(call, call.params.id));
    return { data: true };
  });
}

/** Whoever may only add announcements goes on with their own drafts. */
function findToChange(caller: Caller, id: string): Announcement {
  const announcement = findAnnouncement(caller, id);
  // The author is compared as an object and not by id, so both sides must refer to the same stored
  // user. Once published, even an author's own announcement needs `edit_announcement`.
  const isOwnDraft = announcement.author === caller.user && announcement.publishedAt === null;
  if (isOwnDraft || caller.user.permissions.includes('edit_announcement')) return announcement;
  throw new Refusal(403, 'Você não pode editar este comunicado');
}

/**
 * Turns the body into the fields that creating and rewriting share. Without a new picture the
 * `cover` key is absent altogether, not null.
 */
function draftOf({ network }: Caller, { title, content, startDate, endDate, resource }: Read<typeof DRAFT>) {
  const cover = resource && network.world.uploads.keepPicture(resource).url;
  return { title: title.trim(), content, start: startDate, end: endDate, ...(cover && { cover }) };
}

function typeOf(url: string): Attachment['type'] {
  // The part before the slash decides: "video/mp4" gives "video", and "application/pdf" falls back
  // to "file". The extension must have an entry in `UPLOAD_TYPES`, or the split fails.
  const [family] = UPLOAD_TYPES[extname(url)].split('/');
  return family === 'video' || family === 'audio' || family === 'image' ? family : 'file';
}
