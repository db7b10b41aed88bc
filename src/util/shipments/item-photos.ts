import type { ChecklistItem } from '@/interfaces/shipments/checklist-item';
import type { ChecklistItemStatus } from '@/interfaces/shipments/checklist-store-item';
import { escapeMarkup } from '@/util/markup/clean-markup';
import type { GalleryImage } from '@/util/photos/gallery-image';

/** An item's main photo and then its details, for the viewer. */
export function itemPhotos({ photo, photo_observation, details }: ChecklistItem): GalleryImage[] {
  return [
    ...(photo ? [captioned(photo, photo_observation)] : []),
    ...(details ?? []).map(({ path, observation }) => captioned(path, observation)),
  ];
}

/** What the store sent with its answer, for the viewer. */
export function statusPhotos({ photos }: Pick<ChecklistItemStatus, 'photos'>, caption = ''): GalleryImage[] {
  return photos.map(({ path }) => captioned(path, caption));
}

/** The viewer reads a caption as markup, while these are typed as plain text. */
function captioned(src: string, caption: string | null): GalleryImage {
  return { src, title: escapeMarkup(caption ?? '') };
}
