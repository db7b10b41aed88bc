/*
 * Shows the five-star photos of a manual as a top ten, as strips by space or as one space in full,
 * and takes and lists the reactions to them. The three views first look up the manual and then let
 * `rowWriter` produce rows of the same shape from whatever photos they chose. Reactions are asked
 * for by photo id alone, so `findStarPhoto` works its way back from the photo to its manual.
 * Likes, views and the top ten come from the one `galleryOf` the caller's network.
 */
import type {
  GalleryReaction,
  ServerGalleryRow,
  ServerMedia,
} from '../../../src/interfaces/gallery/server-media.ts';
import { is } from '../../body.ts';
import type { StoredUser } from '../../company/account/users.ts';
import { dateTime } from '../../company/dates.ts';
import { galleryOf, type StarPhoto, starPhotosBySpace, starPhotosIn } from '../../company/gallery/gallery.ts';
import type { Manual } from '../../company/manuals/manual.ts';
import { manualsOf } from '../../company/manuals/manuals.ts';
import type { ManualSpace } from '../../company/manuals/outline.ts';
import { matches, pageOf } from '../../paging.ts';
import { orRefuse } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';
import { findPublishedManual } from '../manuals/finders.ts';

const SPACES_PER_PAGE = 4;
const PHOTOS_PER_STRIP = 10;
const NO_PHOTO = 'Foto não encontrada';

/** The five-star photos of a manual. All who have the manual see those of all its stores. */
export default function galleryEndpoints(router: Router): void {
  const needs = ['view-five-stars', 'five-stars'] as const;

  // A row for each photo keeps their order across the spaces.
  router.on('GET /views/top/likes/:id', { needs }, (call) => {
    const manual = findPublishedManual(call, call.params.id);
    const row = rowWriter(call, manual);
    return {
      data: galleryOf(call.network)
        .topTen(manual)
        .map((photo) => row(photo.space, [photo], 1)),
    };
  });

  router.on('GET /views/spaces/like/:id', { needs }, (call) => {
    const manual = findPublishedManual(call, call.params.id);
    const row = rowWriter(call, manual);
    const { data, meta } = pageOf(starPhotosBySpace(manual), call.query.get('page'), SPACES_PER_PAGE);
    // The strip is cut, the total is not: a space with 14 photos sends 10 of them and
    // `totalBySpace` 14. The paging above counts spaces, four to a page.
    return {
      data: data.map(({ space, photos }) => row(space, photos.slice(0, PHOTOS_PER_STRIP), photos.length)),
      meta,
    };
  });

  router.on('GET /views/spaces/medias/:id/:spaceId', { needs }, (call) => {
    const { params, query } = call;
    const manual = findPublishedManual(call, params.id);
    const space = manual.outline.findSpace(params.spaceId);
    // A space without star photos may have no row; it then answers with an empty list.
    const photos = starPhotosBySpace(manual).find((row) => row.space === space)?.photos ?? [];
    // The search looks at the store's name, its responsible user and its city, not at the photo
    // itself.
    const found = photos.filter(({ evidence: { execution } }) => {
      const { name, responsible, city } = execution.store;
      return matches(query.get('search'), name, responsible.userName, city.name);
    });
    const { data, meta } = pageOf(found, query.get('page'), query.get('size') ?? PHOTOS_PER_STRIP);
    // The total is that of the whole space, while `meta` describes the search result. If 3 of 14
    // photos match, `totalBySpace` stays 14 and the pages are made from 3.
    return { data: [rowWriter(call, manual)(space, data, photos.length)], meta };
  });

  router.on('POST /views/add/:id', { needs, body: { likes: is.flag } }, (call) => {
    galleryOf(call.network).react(findStarPhoto(call, call.params.id), call.user, call.body.likes);
    return { data: true };
  });

  // These pages are asked for from 0, and the paging stands in the answer itself.
  router.on('GET /views/reaction/:id', { needs }, (call) => {
    const { network, params, query } = call;
    // With `view=like` only likes remain; any other value, or none, lists every reaction,
    // including those without a like.
    const reactions = galleryOf(network)
      .reactionsTo(findStarPhoto(call, params.id))
      .filter(({ likes }) => likes || query.get('view') !== 'like');
    // Page 0 becomes 1 for `pageOf`. A missing page gives `Number(null)`, which is 0, and so the
    // first page too.
    const { data, meta } = pageOf(reactions, Number(query.get('page')) + 1);
    const records = data.map(({ user, at, likes }): GalleryReaction => ({
      user: personRecord(user),
      create_at: { date: dateTime(at) },
      like: Number(likes),
    }));
    return { data: records, ...meta };
  });
}

function findStarPhoto(caller: Caller, id: string): StarPhoto {
  const execution = orRefuse(manualsOf(caller.network).executionWith(Number(id)), NO_PHOTO);
  // The result is not used: the call is here to refuse a photo whose manual the caller cannot
  // find.
  findPublishedManual(caller, execution.manual.id);
  // The execution may hold other photos, so the id must also belong to one of its star photos.
  return orRefuse(
    starPhotosIn(execution).find(({ evidence }) => evidence.id === Number(id)),
    NO_PHOTO,
  );
}

/** Writes rows of one manual's gallery as the caller sees them. */
function rowWriter({ network, user }: Caller, manual: Manual) {
  const gallery = galleryOf(network);
  // Worked out once for each writer, so a handler makes one writer and uses it for all its rows.
  const top = new Set(gallery.topTen(manual).map(({ evidence }) => evidence.id));

  const mediaRecord = (photo: StarPhoto): ServerMedia => {
    const { evidence, picture } = photo;
    const { store } = evidence.execution;
    const reactions = gallery.reactionsTo(photo);
    // `undefined` means that the caller has not reacted yet. A reaction with `likes` false makes
    // `myStoreView` true and `myStoreLike` 0: the photo was seen but not liked. `views` counts
    // both sorts of reaction.
    const own = reactions.find((reaction) => reaction.user === user);
    // A square picture counts as landscape, since only a greater height makes it portrait.
    return {
      id: evidence.id,
      image: picture.url,
      user: personRecord(store.responsible),
      myStoreLike: own?.likes ? 1 : 0,
      myStoreView: own !== undefined,
      views: reactions.length,
      like: gallery.likesOf(photo),
      orientation: picture.height > picture.width ? 'portrait' : 'landscape',
      mediaSize: null,
      mediaType: null,
      w: picture.width,
      h: picture.height,
      metadata: null,
      top10: top.has(evidence.id),
      storeId: store.id,
      address: store.name,
    };
  };

  // `id` is the number of the space in the manual and `spaceId` its real id; the route for a
  // single space takes the latter.
  return (
    { number, space }: ManualSpace,
    photos: readonly StarPhoto[],
    totalBySpace: number,
  ): ServerGalleryRow => ({
    id: number,
    spaceId: space.id,
    space: space.name,
    totalBySpace,
    medias: photos.map(mediaRecord),
  });
}

function personRecord({ id, userName, avatar }: StoredUser): ServerMedia['user'] {
  // The whole avatar goes out here, not just its address as in the records of the forms.
  return { id, userName, photo: avatar ?? null };
}
