/*
 * Shows one of two fixed texts, picked by the type of the notice, and answers the opener through
 * the dialog's result. Downloading and the plain action button close with both flags set, while
 * cancelling closes with an empty object, so the opener can tell them apart. The download itself
 * is handed to the history service.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { DownloadNotice } from '@/interfaces/reports/download-notice';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { DownloadHistoryService } from '@/util/reports/download-history.service';

/**
 * Keyed by the notice's type, so a further type needs an entry here before infoPage can look it
 * up.
 */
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

  private readonly history = inject(DownloadHistoryService);

  protected readonly infoPage = computed(() => INFORMATIONS[this.data().type]);

  /** The file arrives after the dialog has closed. */
  protected downloadReport(): void {
    // Not awaited, so the dialog closes whether or not the download succeeds.
    void this.history.downloadReport(this.data(), { showLoading: false });
    this.clickButtonAction();
  }

  protected clickButtonAction(): void {
    void this.dialog.close({ confirm: true, actionButton: true });
  }

  protected cancel(): void {
    void this.dialog.close({});
  }
}
