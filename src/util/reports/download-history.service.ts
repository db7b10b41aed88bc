/*
 * Lists the files that the server has generated, asks for one again, picks the notification to
 * announce and brings a finished file to the user's device. What a file's status allows is decided
 * by `DownloadHistoryUtil`, and the check after a regeneration reads the same list that the
 * history shows. A download runs in order: the path becomes an address, archives are refused on
 * iOS, then the app saves through `FileService` and a browser through `StoredFileService`. No
 * state is kept between calls.
 */
import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { HttpService } from '@/http-service/http.service';
import type { NotificationList, UserNotification } from '@/interfaces/notifications/user-notification';
import type { GeneratedFile } from '@/interfaces/reports/download-notice';
import type { HistoryFilters, ReportDataPage } from '@/interfaces/reports/report-data';
import { AlertService } from '@/util/alert/alert.service';
import { SingleWrite } from '@/util/failure/single-write';
import { storedAddress } from '@/util/file/file-names';
import { FileService } from '@/util/file/file.service';
import { StoredFileService } from '@/util/file/stored-file.service';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import { DownloadHistoryUtil } from './download-history-util';

/** A notification worth announcing: its file is ready, or will soon be removed. */
export interface DownloadNews {
  readonly type: 'ready' | 'stillTime';
  readonly notification: UserNotification;
}

/** The files that the server generates for a user in the background. */
@Injectable({ providedIn: 'root' })
export class DownloadHistoryService {
  private readonly http = inject(HttpService);
  private readonly files = inject(FileService);
  private readonly storedFiles = inject(StoredFileService);
  private readonly notice = inject(NoticeService);
  private readonly alerts = inject(AlertService);
  private readonly platform = inject(PlatformService);
  private readonly translate = inject(TranslateService);

  getHistoryDownload(filters: HistoryFilters, page: number): Promise<ReportDataPage> {
    // `page` is spread last, so it would win over a page among the filters.
    return this.http.get('/history/downloads', { ...filters, page });
  }

  /** Generates a file again that has expired or failed. Gives what to tell the user. */
  async regenerateReport(id: string): Promise<string> {
    // This text is what the user reads unless an answer to the post replaces it, so it also serves
    // when `send` resolves without one.
    let message: string = this.translate.instant('photos_report.generating_report');
    const generate = async () => {
      ({ message } = await this.http.post<{ message: string }>('/history/generateHistoryLink', { id }));
    };
    // Tells from the history whether the file is being generated after all: its action is then
    // "wait_generating" or "download". Just page 1 is searched, so a file further down counts as
    // not generated.
    const isGenerated = async () => {
      const { data } = await this.getHistoryDownload({ sort: '-created_at' }, 1);
      return data.some((file) => file.id === id && DownloadHistoryUtil.getActionType(file) !== 'regenerate');
    };
    await new SingleWrite().send(generate, isGenerated);
    return message;
  }

  /** One at most, and a file that is ready before one that expires. */
  showHistoryDownloadNotification({ data }: Pick<NotificationList, 'data'>): DownloadNews | null {
    const unread = data.filter(({ type, read }) => type === 'HistoryNotification' && !read);
    // A match anywhere in the lowercased status is enough, so "SUCCESS" is found by "success". A
    // notification without content or status is passed over.
    const find = (status: string) =>
      unread.find(({ content }) => content?.status?.toLowerCase().includes(status));
    const ready = find('success');
    const notification = ready ?? find('pre-expired');
    return notification ? { type: ready ? 'ready' : 'stillTime', notification } : null;
  }

  /** An iPhone has no use for an archive. */
  isRefused(path: string): boolean {
    return this.platform.isIos && isArchive(path);
  }

  /** Never rejects: it tells the user itself what came of it. */
  async downloadReport({ id, type, path }: GeneratedFile, { showLoading = true } = {}): Promise<void> {
    // Without an address there is nothing to fetch, so the error notice ends the call here.
    const address = storedAddress(path);
    if (!address) return this.notice.showError();
    const name = `${type}_${id}`;
    const { isApp } = this.platform;
    // This comes before any transfer, so a refused archive costs no data and shows no loading.
    if (this.isRefused(address)) {
      return this.notice.showFeedback(
        'error',
        this.translate.instant('history_download.download_disabled_zip'),
      );
    }
    const save = () =>
      isApp ? this.saveOnPhone(address, name) : this.storedFiles.saveInBrowser(address, name);
    // In a browser nothing more is said here after saving; the dialog about the folder belongs to
    // the app.
    const isSaved = await (showLoading ? this.notice.whileLoading(save) : save());
    if (isSaved && isApp) await this.showAlertSuccess();
  }

  private async saveOnPhone(address: string, name: string): Promise<boolean> {
    try {
      const file = await this.files.download(address, name);
      // An archive is stored without being opened. A failure to open another file gives false as a
      // failed download does, and the success dialog is left out.
      if (!isArchive(address)) await this.files.open(file, false);
      return true;
    } catch {
      // The file service has told what failed.
      return false;
    }
  }

  private showAlertSuccess(): Promise<unknown> {
    return this.alerts.showAlertModal({
      headerIcon: 'Iconly/Light/80/approved-icon',
      title: this.translate.instant('common.full_download'),
      message: this.translate.instant('history_download.download_folder'),
    });
  }
}

function isArchive(address: string): boolean {
  // The whole address is searched, not just its end, so "photos.zip?v=1" counts as well.
  return address.includes('.zip');
}
