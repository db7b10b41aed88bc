import { inject, Injectable } from '@angular/core';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import { wait } from '@/util/wait/wait';
import { savedName, storedAddress } from './file-names';
import { FileService } from './file.service';
import { saveAs } from './save-as';

/** The address of a stored file, or its path in the file storage, as the server has given it. */
type Path = string | null | undefined;

/** How long a press that saves a file may cover the screen, in milliseconds. */
const LONGEST_COVER = 1000;

interface BrowserOptions {
  /** False for a caller with words of its own. */
  readonly showError?: boolean;
}

/**
 * Brings a stored file to the user on each platform. `name` needs no extension. Every call tells the user itself what
 * failed, and gives whether the file has arrived.
 */
@Injectable({ providedIn: 'root' })
export class StoredFileService {
  private readonly files = inject(FileService);
  private readonly notice = inject(NoticeService);
  private readonly platform = inject(PlatformService);

  /** A guide, an attachment: the installed app saves and shows it, a browser saves it. */
  async open(path: Path, name: number | string, { showSuccess = true } = {}): Promise<boolean> {
    const address = this.check(path);
    if (!address) return false;
    if (this.platform.isApp)
      return this.useLocally(address, name, (file) => this.files.open(file, showSuccess));
    const saved = this.saveInBrowser(address, name);
    // Shows that the press counted; a large file does not hold the user up.
    void this.notice.whileLoading(() => Promise.race([saved, wait(LONGEST_COVER)]));
    return saved;
  }

  /** The same for an export: the user has seen the server write it. */
  async openGenerated(path: Path, name: number | string, options?: BrowserOptions): Promise<boolean> {
    if (this.platform.isApp) return this.open(path, name);
    const address = this.check(path);
    return address !== null && this.saveInBrowser(address, name, options);
  }

  /** Without a loading notice. */
  async saveInBrowser(
    address: string,
    name: number | string,
    { showError = true }: BrowserOptions = {},
  ): Promise<boolean> {
    try {
      await saveAs(await this.files.downloadWeb(address), savedName(name, address));
      return true;
    } catch {
      if (showError) this.notice.showError();
      return false;
    }
  }

  /** In the installed app: saves the file and hands its local address to `use`. */
  useLocally(address: string, name: number | string, use: (file: string) => Promise<void>): Promise<boolean> {
    return this.notice
      .whileLoading(async () => use(await this.files.download(address, String(name))))
      .then(
        () => true,
        () => false,
      );
  }

  private check(path: Path): string | null {
    const address = storedAddress(path);
    if (!address) this.notice.feedbackByKey('common.oops', 'common.unable_open_file', 'error');
    return address;
  }
}
