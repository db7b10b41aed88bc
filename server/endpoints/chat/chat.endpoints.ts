/*
 * Lists the people of the caller's company as chat contacts and stores the media that are attached
 * to messages. Both contact routes go through `contactsOf`, which turns suppliers away, and differ
 * in whom they want: one searches and pages those who are active, the other looks up given ids. An
 * attachment comes as a data URL, whose media type decides how it is kept and under which key its
 * address is returned.
 */
import type { StoredAttach } from '../../../src/interfaces/chat/attach-upload.ts';
import type { ServerChatContact } from '../../../src/interfaces/chat/chat-contact.ts';
import { is } from '../../body.ts';
import type { StoredUser } from '../../company/account/users.ts';
import { matches, pageOf, sortedBy } from '../../paging.ts';
import { Refusal } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import { MEGABYTE } from '../../uploads.ts';
import type { World } from '../../world.ts';

/**
 * The limit for video and audio alike; pictures go through `keepPicture`, which is not given it.
 */
const LARGEST_FILM = 64 * MEGABYTE;
const needs = 'view-chat';

/** What the chat has on the server: people and media. The conversations are in the realtime database. */
export default function chatEndpoints(router: Router): void {
  router.on('GET /chat/contacts', { needs }, ({ world, user, query }) => {
    // The search looks at the name and at the store, or at the role for somebody who is
    // responsible for no store.
    const found = contactsOf(world, user, ({ active, isSupplier }) => active && !isSupplier).filter(
      ({ name, role, store }) => matches(query.get('filter'), name ?? '', store ?? role),
    );
    return pageOf(sortedBy(found, { name: ({ name }) => name }), query.get('page'), query.get('size'));
  });

  // Somebody who has been switched off still has their name on what they wrote.
  router.on('POST /chat/contacts', { needs, body: { ids: is.ids } }, ({ world, user, query, body }) =>
    pageOf(
      contactsOf(world, user, ({ id }) => body.ids.has(id)),
      1,
      query.get('size'),
    ),
  );

  router.on(
    'POST /chat/attach',
    { needs, body: { resource: is.text } },
    ({ world, body }): { data: StoredAttach } => {
      // Without a match the empty array leaves `kind` undefined, so that any other type ends in
      // the refusal.
      const [, kind] = /^data:(image|video|audio)\//.exec(body.resource) ?? [];
      if (!kind) throw new Refusal(400, 'Este tipo de arquivo não é aceito');
      const { uploads } = world;
      const { url } =
        kind === 'image' ? uploads.keepPicture(body.resource) : uploads.keep(body.resource, LARGEST_FILM);
      // Only audio is returned as `url`; a film shares the key `image` with pictures.
      return { data: kind === 'audio' ? { url } : { image: url } };
    },
  );
}

/** Of the caller's own company, under which their conversations lie, whichever sub-company they have chosen. */
function contactsOf(
  { networks }: World,
  caller: StoredUser,
  isWanted: (person: StoredUser) => boolean,
): ServerChatContact[] {
  if (caller.isSupplier) throw new Refusal(403, 'Uma transportadora não participa do chat');
  const { people, stores } = networks.find(({ company }) => company === caller.company)!;
  // Keyed by the person object itself. For somebody responsible for several stores the last one in
  // the list gives the name.
  const storeNames = new Map(stores.map(({ responsible, name }) => [responsible, name]));
  return people.filter(isWanted).map((person) => ({
    id: person.id,
    name: person.userName,
    photo: person.avatar?.url ?? null,
    role: person.roleParent,
    store: storeNames.get(person) ?? null,
  }));
}
