import { asDataUrl } from '@/util/file/data-url';
import { encodeAsJpeg, loadPicture } from '@/util/photos/picture';

/** Stands for the photo of an item that has none, and is stored as that of a new one. */
export const EMPTY_IMAGE = 'assets/imgs/empty-image-item.png';

/** As a data URL, the form in which the server takes photos. */
export async function emptyImage(): Promise<string> {
  return asDataUrl(await (await fetch(EMPTY_IMAGE)).blob());
}

/** By what it shows: each stored photo has an address of its own. */
export async function isEmptyImage(address: string): Promise<boolean> {
  const [photo, empty] = await Promise.all([address, EMPTY_IMAGE].map(loadPicture));
  return photo.naturalWidth === empty.naturalWidth && encodeAsJpeg(photo) === encodeAsJpeg(empty);
}
