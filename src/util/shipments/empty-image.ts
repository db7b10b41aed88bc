import { asDataUrl } from '@/util/file/data-url';
import { fetchedAddress } from '@/util/file/file-names';
import { encodeAsJpeg, loadPicture } from '@/util/photos/picture';

/** Stands for the photo of an item that has none, and is stored as that of a new one. */
export const EMPTY_IMAGE = 'assets/imgs/empty-image-item.png';

/** As a data URL, the form in which the server takes photos. */
export async function emptyImage(): Promise<string> {
  return asDataUrl(await (await fetch(EMPTY_IMAGE)).blob());
}

/** By what it shows: each stored photo has an address of its own. Only one of the same `width` is fetched for that. */
export async function isEmptyImage(address: string, width: number): Promise<boolean> {
  const empty = await loadPicture(EMPTY_IMAGE);
  if (width !== empty.naturalWidth) return false;
  return encodeAsJpeg(await loadPicture(fetchedAddress(address))) === encodeAsJpeg(empty);
}
