import { inject, Injectable } from '@angular/core';
import { CONFIG } from '@/config/config';
import { photoAlbum } from '@/util/device/photo-album';
import { NoticeService } from '@/util/notice/notice.service';
import { encodeAsJpeg, loadPicture, reducedSize } from './picture';

/** Below this size a picture is sent as it is. */
const SMALL = { width: 850, height: 450 };

/** Makes photos small enough to send and saves them in the phone's gallery. */
@Injectable({ providedIn: 'root' })
export class PhotoLibraryService {
  private readonly notice = inject(NoticeService);

  /** Shrinks a picture, given as a data URL, for the way to the server; rejects what is no picture. */
  async reduceQuality(base64Str: string, quality = 0.8): Promise<string> {
    const picture = await loadPicture(base64Str);
    const { naturalWidth, naturalHeight } = picture;
    if (naturalWidth < SMALL.width && naturalHeight < SMALL.height) return base64Str;
    return encodeAsJpeg(picture, reducedSize(picture), quality);
  }

  /** Saves a stored photo in the application's album; `showNotice` is about success, a failure is always told. */
  async saveImage(urlToDownload: string, showNotice = true): Promise<void> {
    try {
      await photoAlbum.save(urlToDownload, CONFIG.APP!.PHOTO_LIBRARY_ALBUM_NAME);
    } catch (error) {
      this.notice.feedbackByKey('common.oops', 'common.unable_to_save_photo', 'error');
      throw error;
    }
    if (showNotice) this.notice.feedbackByKey('common.success', 'common.photo_saved', 'success');
  }
}
