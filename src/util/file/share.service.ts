import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { DEPLOYMENT } from '@/config/config';
import { openOutside } from '@/util/device/browser';
import { writeToClipboard } from '@/util/device/clipboard';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { PlatformService } from '@/util/platform/platform.service';
import { FileService } from './file.service';
import { StoredFileService } from './stored-file.service';

const { whatsapp, facebook, twitter } = DEPLOYMENT.shareHosts;

/** Where a browser's user can share; the value follows the link. */
const LINKS = [
  { name: 'E-mail', icon: 'mail-outline', link: 'mailto:?subject=&body=', isPublic: false },
  { name: 'Whatsapp', icon: 'logo-whatsapp', link: `${whatsapp}/send?text=`, isPublic: false },
  { name: 'Facebook', icon: 'logo-facebook', link: `${facebook}/sharer/sharer.php?u=`, isPublic: true },
  { name: 'Twitter', icon: 'logo-twitter', link: `${twitter}/intent/tweet?url=`, isPublic: true },
];

/** Hands files and texts on: the installed app to the phone's share sheet, a browser to a link. It tells what failed. */
@Injectable({ providedIn: 'root' })
export class ShareService {
  private readonly files = inject(FileService);
  private readonly storedFiles = inject(StoredFileService);
  private readonly notice = inject(NoticeService);
  private readonly sheets = inject(OptionSheetService);
  private readonly translate = inject(TranslateService);
  private readonly isApp = inject(PlatformService).isApp;

  /** The app shares the stored file itself under `name`, a browser its address; `privately` by e-mail or message only. */
  async shareFile(address: string, name: number | string, { privately = false } = {}): Promise<void> {
    if (this.isApp) await this.storedFiles.useLocally(address, name, (file) => this.files.share({ file }));
    else await this.offerLinks(address, privately);
  }

  /** Lets the user copy a text or share it. */
  async offerText(text: string): Promise<void> {
    await this.sheets.choose([
      { text: 'common.copy_text', icon: 'copy-outline', handler: () => this.copyText(text) },
      { text: 'common.share_text', icon: 'share-social-outline', handler: () => this.shareText(text) },
    ]);
  }

  async copyText(text: string): Promise<void> {
    try {
      await writeToClipboard(text);
      this.notice.feedbackByKey('common.success', 'common.text_copied', 'success');
    } catch {
      this.notice.feedbackByKey('common.oops', 'common.copy_error', 'error');
    }
  }

  private async shareText(message: string): Promise<void> {
    if (this.isApp)
      await this.notice.whileLoading(() => this.files.share({ message })).catch(() => undefined);
    else await this.offerLinks(message, false);
  }

  private async offerLinks(value: string, privately: boolean): Promise<void> {
    const via = this.translate.instant('common.share_via');
    await this.sheets.choose(
      LINKS.map(({ name, icon, link, isPublic }) => ({
        text: { plain: `${via} ${name}` },
        icon,
        when: !(privately && isPublic),
        handler: () => openOutside(link + encodeURIComponent(value)),
      })),
    );
  }
}
