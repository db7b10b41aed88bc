import { inject, Injectable } from '@angular/core';
import { deviceCamera } from '@/util/device/device-camera';
import { asDataUrl } from '@/util/file/data-url';
import { PlatformService } from '@/util/platform/platform.service';
import { encodeAsJpeg, loadPicture, reducedSize } from './picture';

/** Percent. */
const CAMERA_QUALITY = 50;
const GALLERY_QUALITY = 80;
const MOST_PICTURES = 100;

/** Takes and chooses photos, given as JPEG data URLs. Each call rejects when the user leaves it without a photo. */
@Injectable({ providedIn: 'root' })
export class CameraService {
  private readonly platform = inject(PlatformService);

  /** A photo in the camera's own size. */
  async openCamera(): Promise<string> {
    const photo = await deviceCamera.take(CAMERA_QUALITY);
    if (this.platform.isApp) return asDataUrl(await (await fetch(photo)).blob());
    return encodeAsJpeg(await loadPicture(photo), undefined, CAMERA_QUALITY / 100);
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
