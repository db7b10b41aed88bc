import { extname } from 'node:path';
import type { Network } from '../network.ts';
import type { Order } from './generated-file.ts';
import type { StorePhoto } from './store-photos.ts';

/** An archive with a folder for each manual, and in it the photos under the names of their spaces and stores. */
export function photoArchive({ world }: Network, photos: readonly StorePhoto[]): Order {
  return {
    type: 'download_photos',
    format: 'zip',
    covers: countPhotos(photos),
    write: async () => {
      // Loaded here, or every start of the server would pay for it.
      const { zipSync } = await import('fflate');
      const files: Record<string, Uint8Array> = {};
      for (const photo of photos) files[nameOf(photo)] = await world.uploads.read(photo.picture.url);
      // Pictures do not get smaller.
      return Buffer.from(zipSync(files, { level: 0 }));
    },
  };
}

export function countPhotos(photos: readonly StorePhoto[]): Order['covers'] {
  const executions = photos.map(({ evidence }) => evidence.execution);
  return {
    manuals: new Set(executions.map(({ manual }) => manual)).size,
    stores: new Set(executions.map(({ store }) => store)).size,
    photos: photos.length,
    stars: photos.reduce((sum, { evidence }) => sum + evidence.vote, 0),
  };
}

/** The answer's id tells two photos of a store in one space apart. */
function nameOf({ evidence, picture, space }: StorePhoto): string {
  const { manual, store } = evidence.execution;
  const file = `${space.space.name} - ${store.name} - ${evidence.id}${extname(picture.url)}`;
  return [manual.settings.name, file].map((part) => part.replace(/[\\/:*?"<>|]/g, ' ').trim()).join('/');
}
