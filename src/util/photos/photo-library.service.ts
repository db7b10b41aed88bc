import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { CONFIG } from '@/config/config';
import { dayjs } from '@/util/dates/dates';
import { addressIn, deviceFiles } from '@/util/device/device-files';
import { deviceSystem } from '@/util/device/device-system';
import { photoAlbum } from '@/util/device/photo-album';
import { safeFileName } from '@/util/file/save-as';
import { HelpersService } from '@/util/helpers/helpers.service';
import { type NoticeIcon, NoticeService } from '@/util/notice/notice.service';
import { encodeAsJpeg, loadPicture, reducedSize } from './picture';

/** Below this size a picture is sent as it is. */
const SMALL = { width: 850, height: 450 };

/** From this Android version on pictures are saved as files in the album's folder. */
const FILES_ONLY = 11;

/** Makes photos small enough to send and saves them in the phone's gallery. */
@Injectable({ providedIn: 'root' })
export class PhotoLibraryService {
  private readonly helpers = inject(HelpersService);
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);

  /** Shrinks a picture, given as a data URL, for the way to the server; rejects what is no picture. */
  async reduceQuality(base64Str: string, quality = 0.8): Promise<string> {
    const picture = await loadPicture(base64Str);
    const { naturalWidth, naturalHeight } = picture;
    if (naturalWidth < SMALL.width && naturalHeight < SMALL.height) return base64Str;
    return encodeAsJpeg(picture, reducedSize(picture), quality);
  }

  /** Saves a stored photo in the application's album; `showNotice` is about success, a failure is always told. */
  async saveImage(urlToDownload: string, showNotice = true): Promise<void> {
    if ((await deviceSystem.androidVersion()) >= FILES_ONLY) await this.saveImageFile(urlToDownload);
    else await this.saveImageLibrary(urlToDownload);
    if (showNotice) this.tell('common.success', 'common.photo_saved', 'success');
  }

  private async saveImageLibrary(url: string): Promise<void> {
    try {
      await photoAlbum.save(url, CONFIG.APP!.PHOTO_LIBRARY_ALBUM_NAME);
    } catch (error) {
      this.tell('common.oops', 'common.unable_to_save_photo', 'error');
      throw error;
    }
  }

  private async saveImageFile(url: string): Promise<void> {
    // Tells the support staff how far the photo came.
    let code = '04';
    try {
      const name = `${dayjs().format('YYYY-MM-DD-HH-mm-ssSSS')}.${this.helpers.getExtension(url)}`;
      const album = `Pictures/${safeFileName(CONFIG.APP!.PHOTO_LIBRARY_ALBUM_NAME)}`;
      const folder = await deviceFiles.folder('EXTERNAL_STORAGE', album);
      code = '01';
      await deviceFiles.download(url, addressIn(folder, name));
    } catch (error) {
      this.tell('common.warning', 'common.unable_to_save_photo', 'error', `(Cod.:${code}) `);
      throw error;
    }
  }

  private tell(title: string, text: string, icon: NoticeIcon, code = ''): void {
    this.notice.showFeedback(this.translate.instant(title), code + this.translate.instant(text), icon);
  }
}
