import { Injectable } from '@angular/core';
import { encodeAsJpeg, loadPicture } from './picture';

@Injectable({ providedIn: 'root' })
export class PNGConverterService {
  /** The picture as a JPEG data URL of the same size, white where it was transparent. */
  async convert(pngUri: string): Promise<string> {
    return encodeAsJpeg(await loadPicture(pngUri));
  }
}
