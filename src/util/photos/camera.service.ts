import { Injectable } from '@angular/core';
import { deviceCamera } from '@/util/device/device-camera';
import { asDataUrl } from '@/util/file/data-url';
import { encodeAsJpeg, loadPicture, reducedSize } from './picture';

/** Percent. */
export const CAMERA_QUALITY = 50;
const GALLERY_QUALITY = 80;
export const MOST_PICTURES = 100;

/**
 * The installed app's side of `PhotoChoiceService`. Photos come as JPEG data URLs; each call rejects when the user
 * leaves it without one.
 */
@Injectable({ providedIn: 'root' })
export class CameraService {
  /** A photo in the camera's own size. */
  async openCamera(): Promise<string> {
    const photo = await deviceCamera.take(CAMERA_QUALITY);
    return asDataUrl(await (await fetch(photo)).blob());
  }

  async openGallery(): Promise<string> {
    const [photo] = await deviceCamera.choose(GALLERY_QUALITY, 1);
    return reduced(photo);
  }

  /** Several pictures, a hundred at most unless `maxImage` says fewer. */
  async openGalleryMultiple(maxImage?: number | null): Promise<string[]> {
    const photos = await deviceCamera.choose(CAMERA_QUALITY, maxImage || MOST_PICTURES);
    const pictures: string[] = [];
    // One after the other: a phone has no room for all of them decoded.
    for (const photo of photos) pictures.push(await reduced(photo));
    return pictures;
  }
}

async function reduced(photo: string): Promise<string> {
  const picture = await loadPicture(photo);
  return encodeAsJpeg(picture, reducedSize(picture));
}
