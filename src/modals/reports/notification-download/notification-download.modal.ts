import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { DownloadNotice } from '@/interfaces/reports/download-notice';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { storedAddress } from '@/util/file/file-names';
import { FileService } from '@/util/file/file.service';
import { StoredFileService } from '@/util/file/stored-file.service';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';

const INFORMATIONS = {
  download: {
    icon: 'Iconly/Light/80/IconCircleDownload',
    title: 'history_download.report_done',
    description: 'history_download.report_done_info',
  },
  history: {
    icon: 'Iconly/Light/80/IconCircleCalendar',
    title: 'history_download.run_still_time',
    description: 'history_download.run_still_time_info',
  },
} as const;

/** Tells a phone's user that a report is ready, or that there is still time to download it. */
@Component({
  selector: 'modal-notification-download',
  imports: [DialogFrame, PMIcon, TranslatePipe],
  templateUrl: './notification-download.modal.html',
  styleUrl: './notification-download.modal.scss',
})
export class NotificationDownloadModal {
  readonly data = input.required<DownloadNotice>();
  readonly dialog = inject<DialogRef<{ readonly confirm?: true; readonly actionButton?: true }>>(DialogRef);

  private readonly files = inject(FileService);
  private readonly storedFiles = inject(StoredFileService);
  private readonly notice = inject(NoticeService);
  private readonly platform = inject(PlatformService);

  protected readonly infoPage = computed(() => INFORMATIONS[this.data().type]);

  /** The file arrives after the dialog has closed, and the file services tell themselves what failed. */
  protected downloadReport(): void {
    this.bringFile().catch(() => undefined);
    this.clickButtonAction();
  }

  protected clickButtonAction(): void {
    void this.dialog.close({ confirm: true, actionButton: true });
  }

  protected cancel(): void {
    void this.dialog.close({});
  }

  private async bringFile(): Promise<void> {
    const { type, id, path } = this.data();
    const address = storedAddress(path);
    const name = `${type}_${id}`;
    if (!address) this.notice.showError();
    else if (this.platform.isApp) await this.files.open(await this.files.download(address, name));
    else await this.storedFiles.saveInBrowser(address, name);
  }
}
