import { LowerCasePipe } from '@angular/common';
import { Component, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { DEPLOYMENT } from '@/config/config';
import type { ManualAttachment } from '@/interfaces/manuals/manual-attachment';
import { openOutside } from '@/util/device/browser';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { FileService } from '@/util/file/file.service';
import { saveAs } from '@/util/file/save-as';
import { HelpersService } from '@/util/helpers/helpers.service';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { PlatformService } from '@/util/platform/platform.service';

/** The files that belong to a manual, to be saved or shared. */
@Component({
  selector: 'modal-attachments',
  imports: [DialogFrame, IonIcon, LowerCasePipe, TranslatePipe],
  templateUrl: './attachments.modal.html',
  styleUrl: './attachments.modal.scss',
})
export class AttachmentsModal {
  private readonly files = inject(FileService);
  private readonly notice = inject(NoticeService);
  private readonly sheet = inject(OptionSheetService);
  private readonly translate = inject(TranslateService);
  private readonly isApp = inject(PlatformService).isApp;

  readonly attachs = input<readonly ManualAttachment[]>([]);
  readonly dialog = inject<DialogRef>(DialogRef);
  protected readonly helpers = inject(HelpersService);

  protected downloadAndViewAttachment(attachment: ManualAttachment): Promise<void> {
    return this.isApp ? this.useLocally(attachment, (file) => this.files.open(file)) : this.save(attachment);
  }

  protected shareAttachment(attachment: ManualAttachment): Promise<void> {
    return this.isApp
      ? this.useLocally(attachment, (file) => this.files.share({ file }))
      : this.chooseWhereToShare(attachment);
  }

  /** A phone keeps the file; what fails is told on the way. */
  private async useLocally(
    { id, url }: ManualAttachment,
    use: (file: string) => Promise<void>,
  ): Promise<void> {
    await this.notice
      .whileLoading(async () => use(await this.files.download(url, String(id))))
      .catch(() => undefined);
  }

  private async save({ id, url }: ManualAttachment): Promise<void> {
    const request = this.files.downloadWeb(url);
    // Shows that the press counted; a large file does not hold the user up.
    void this.notice.showLoading().dismiss();
    try {
      saveAs(await request, `${id}.${this.helpers.getExtension(url)}`);
    } catch {
      this.notice.showError();
    }
  }

  private async chooseWhereToShare({ url }: ManualAttachment): Promise<void> {
    const { whatsapp, facebook, twitter } = DEPLOYMENT.shareHosts;
    const via = this.translate.instant('common.share_via');
    const address = escapeQueryValue(url);
    const button = (name: string, icon: string, link: string) => ({
      text: `${via} ${name}`,
      icon,
      handler: () => openOutside(link + address),
    });
    await this.sheet.choose([
      button('E-mail', 'mail-outline', 'mailto:?subject=&body='),
      button('via Whatsapp', 'logo-whatsapp', `${whatsapp}/send?text=`),
      button('Facebook', 'logo-facebook', `${facebook}/sharer/sharer.php?u=`),
      button('Twitter', 'logo-twitter', `${twitter}/intent/tweet?url=`),
    ]);
  }
}

/** Leaves an ordinary address as it is and keeps every other from ending the value or adding another. */
function escapeQueryValue(address: string): string {
  return address.replace(/[&#%+\s"']/g, (sign) => `%${sign.charCodeAt(0).toString(16).padStart(2, '0')}`);
}
