/*
 * Lets head office read and maintain the items that shipments are made of, together with the
 * pictures attached to them as details. Handlers first ask `libraryOf` for the library, which
 * turns away stores and carriers before anything is uploaded or changed. Creating and changing an
 * item share one body, `ITEM`, and one conversion, `factsOf`, which fills the gaps and settles
 * which photo stays. Pictures go through `uploads.keepPicture`, and the library keeps their URLs.
 */
import type { Permission } from '../../../src/interfaces/account/permission.ts';
import { is, type Read } from '../../body.ts';
import { hasName, type ItemFacts } from '../../company/shipments/item-library.ts';
import { logisticsOf } from '../../company/shipments/logistics.ts';
import { Refusal } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';
import type { Uploads } from '../../uploads.ts';
import { itemRecord } from './shipment-records.ts';

/**
 * Serves both creating and changing. A change replaces all the facts: an optional field left out
 * goes back to its default in `factsOf`, except the photo, which stays.
 */
const ITEM = {
  name: is.text,
  code: is.optional(is.text),
  value: is.optional(is.number),
  observation: is.optional(is.text),
  photo_observation: is.optional(is.text),
  resource: is.optional(is.text),
};

const CAPTION = { observation: is.optional(is.text) };

/** Whoever creates an item goes on filling it in by changing it. */
const EDITING: readonly Permission[] = ['item_create', 'item_edit'];

/** The company's library of items. */
export default function libraryEndpoints(router: Router): void {
  router.on('GET /checklists/items', { needs: 'checklist_list' }, (call) => {
    // `null` means that the query has no `name` at all, and then nothing is filtered out by name.
    const name = call.query.get('name');
    return {
      data: libraryOf(call)
        .all.filter((item) => name === null || hasName(item, name))
        .map(itemRecord),
    };
  });

  router.on('GET /checklists/items/:id', { needs: 'checklist_list' }, (call) => ({
    data: itemRecord(libraryOf(call).find(call.params.id)),
  }));

  router.on('POST /checklists/items', { needs: 'item_create', body: ITEM }, (call) => ({
    data: itemRecord(libraryOf(call).add(factsOf(call.body, null, call.world.uploads))),
  }));

  router.on('PUT /checklists/items/:id', { needs: EDITING, body: ITEM }, (call) => {
    // The item has to be found first, since its present photo is needed to decide whether
    // `resource` is a new one.
    const item = libraryOf(call).find(call.params.id);
    libraryOf(call).revise(item, factsOf(call.body, item.photo, call.world.uploads));
    return { data: itemRecord(item) };
  });

  router.on('DELETE /checklists/items/:id', { needs: 'item_delete' }, (call) => {
    // The item is only marked, not taken out here, so objects that refer to it still hold it.
    libraryOf(call).find(call.params.id).isRemoved = true;
    return { data: true };
  });

  // Adds one more picture to an item. Here `resource` is required, unlike in `ITEM`, because a
  // detail without a picture would have nothing to show.
  router.on(
    'PUT /checklists/items/:id/details',
    { needs: EDITING, body: { ...CAPTION, resource: is.text } },
    (call) => {
      const item = libraryOf(call).find(call.params.id);
      const { url } = call.world.uploads.keepPicture(call.body.resource);
      return { data: libraryOf(call).addDetail(item, url, call.body.observation ?? '') };
    },
  );

  router.on('PUT /checklists/details/:id', { needs: EDITING, body: CAPTION }, (call) => {
    // The path holds only the detail's id, so the library searches for it across items. The
    // caption is then changed in place, and leaving it out clears it.
    const { detail } = libraryOf(call).findDetail(call.params.id);
    detail.observation = call.body.observation ?? '';
    return { data: detail };
  });

  router.on('DELETE /checklists/details/:id', { needs: EDITING }, (call) => {
    const { item, detail } = libraryOf(call).findDetail(call.params.id);
    // The detail is dropped by identity and a new array is assigned, so an array taken from
    // `item.details` earlier does not change under its holder.
    item.details = item.details.filter((one) => one !== detail);
    return { data: true };
  });
}

/**
 * The permissions on the routes do not tell head office from the others, so this check does. Get
 * the library through here in new handlers too, and before any upload.
 */
function libraryOf({ network, store, user }: Caller) {
  if (store || user.isSupplier) throw new Refusal(403, 'A biblioteca de itens é da matriz');
  return logisticsOf(network).library;
}

/** The `stored` photo stays unless a new one comes; the application may also send back its address. */
function factsOf(body: Read<typeof ITEM>, stored: string | null, uploads: Uploads): ItemFacts {
  // With a stored photo "p1", a `resource` of "p1", an empty one or none at all keeps "p1". Any
  // other text is handed to `keepPicture`, and the URL that comes back takes its place. For a new
  // item `stored` is null, so without a picture the photo stays null.
  const { name, code, value, observation, photo_observation, resource } = body;
  return {
    name,
    code: code ?? '',
    value: value ?? 0,
    observation: observation ?? '',
    caption: photo_observation ?? '',
    photo: resource && resource !== stored ? uploads.keepPicture(resource).url : stored,
  };
}
