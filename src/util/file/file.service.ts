import { inject, Injectable } from '@angular/core';
import { addressIn, deviceFiles } from '@/util/device/device-files';
import { openShareSheet } from '@/util/device/share-sheet';
import { HelpersService } from '@/util/helpers/helpers.service';
import type { NoticeIcon } from '@/util/notice/notice-options';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import { extensionOf, fetchedAddress, savedName } from './file-names';

/** What the file storage is asked with. */
const STORAGE_HEADERS = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Headers': 'Content-Type',
  'Content-Type': 'application/json',
};

interface ShareContent {
  readonly message?: string;
  readonly subject?: string;
  /** The local address of a downloaded file. */
  readonly file?: string;
  readonly url?: string;
}

/** The single steps of which `StoredFileService` and `ShareService` are made. It tells the user itself what failed. */
@Injectable({ providedIn: 'root' })
export class FileService {
  private readonly helpers = inject(HelpersService);
  private readonly notice = inject(NoticeService);
  private readonly platform = inject(PlatformService);

  /** The folder for downloads, or the one that the application works in; none outside the installed app. */
  async getPath(downloadPath = false): Promise<string | null> {
    const { isApp, isIos } = this.platform;
    if (!isApp) return null;
    // From Android 11 on, "Documents" is the one shared folder that the file plugin reaches.
    return deviceFiles.folder(downloadPath ? 'DOCUMENTS' : isIos ? 'LIBRARY' : 'EXTERNAL');
  }

  /** Saves a stored file on the phone, under a name of its own, and gives its local address. */
  async download(urlToDownload: string, newFileName: string, downloadPath = true): Promise<string> {
    const folder = await this.getPath(downloadPath);
    if (!folder) throw new Error('Only the installed app has a folder of its own');
    const name = savedName(
      `${newFileName}-${Date.now()}`,
      extensionOf(urlToDownload) ? urlToDownload : newFileName,
    );
    const address = addressIn(folder, name);
    await this.orTell(
      () => deviceFiles.download(urlToDownload, address),
      downloadPath ? 'common.unable_attach_file_name' : 'common.unable_attach_file',
      'info',
    );
    return address;
  }

  /** Shows a downloaded file in the application that the phone has for its type. */
  async open(url: string, showSuccess = true): Promise<void> {
    if (!this.helpers.getMIMEtype(url)) {
      this.notice.feedbackByKey('common.oops', 'common.unsupported_file_type', 'error');
      throw new Error(`No application opens ${url}`);
    }
    await this.orTell(() => deviceFiles.open(url), 'common.unable_open_file');
    if (showSuccess) this.notice.feedbackByKey('common.success', 'common.full_download', 'success');
  }

  /** Hands a text, a local file or a link to other applications. */
  share({ message: text, subject: title, file, url }: ShareContent): Promise<void> {
    return this.orTell(() => openShareSheet({ text, title, file, url }), 'common.unable_to_share_now');
  }

  /** Fetches a stored file for the browser's download (`saveAs`). It tells nothing; the session's token stays here. */
  async downloadWeb(address: string): Promise<Blob> {
    const answer = await fetch(fetchedAddress(address), { headers: STORAGE_HEADERS });
    if (!answer.ok) throw new Error(`The file storage answers ${answer.status}`);
    return answer.blob();
  }

  private async orTell<T>(work: () => Promise<T>, text: string, icon: NoticeIcon = 'error'): Promise<T> {
    try {
      return await work();
    } catch (error) {
      this.notice.feedbackByKey('common.oops', text, icon);
      throw error;
    }
  }
}
