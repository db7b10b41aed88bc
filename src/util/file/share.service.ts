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

const TEXTS = {
  copy: 'common.copy_text',
  share: 'common.share_text',
  shareVia: 'common.share_via',
  cancel: 'common.cancel',
  copiedTitle: 'common.success',
  copied: 'common.text_copied',
  notCopiedTitle: 'common.oops',
  notCopied: 'common.copy_error',
};

/** For a screen with words of its own: keys, or texts that no table has. */
export type ShareTexts = Readonly<typeof TEXTS>;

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
  async shareFile(
    address: string,
    name: number | string,
    { privately = false, texts = TEXTS } = {},
  ): Promise<void> {
    if (this.isApp) await this.storedFiles.useLocally(address, name, (file) => this.files.share({ file }));
    else await this.offerLinks(address, texts, { privately });
  }

  /** Lets the user copy a text or share it. */
  async offerText(text: string, texts = TEXTS): Promise<void> {
    await this.sheets.choose(
      [
        { text: texts.copy, icon: 'copy-outline', handler: () => this.copyText(text, texts) },
        { text: texts.share, icon: 'share-social-outline', handler: () => this.shareText(text, texts) },
      ],
      { cancel: texts.cancel },
    );
  }

  async copyText(text: string, texts = TEXTS): Promise<void> {
    try {
      await writeToClipboard(text);
      this.notice.feedbackByKey(texts.copiedTitle, texts.copied, 'success');
    } catch {
      this.notice.feedbackByKey(texts.notCopiedTitle, texts.notCopied, 'error');
    }
  }

  private async shareText(message: string, texts: ShareTexts): Promise<void> {
    if (this.isApp)
      await this.notice.whileLoading(() => this.files.share({ message })).catch(() => undefined);
    else await this.offerLinks(message, texts);
  }

  private async offerLinks(value: string, texts: ShareTexts, { privately = false } = {}): Promise<void> {
    const via = this.translate.instant(texts.shareVia);
    await this.sheets.choose(
      LINKS.map(({ name, icon, link, isPublic }) => ({
        text: { plain: `${via} ${name}` },
        icon,
        when: !(privately && isPublic),
        handler: () => openOutside(link + encodeURIComponent(value)),
      })),
      { cancel: texts.cancel },
    );
  }
}
