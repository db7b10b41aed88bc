/*
 * Picks a download notification out of each list a home loads and tells the user about it, one
 * notice at a time. The path runs from announce to either a dialog or a delayed banner, and both
 * may lead on to the download history. Two pieces of state prevent repeats: a flag while a notice
 * is under way, and the ids already marked as read. The lifetime ends the waiting when the home
 * goes.
 */
import { inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { NotificationList, UserNotification } from '@/interfaces/notifications/user-notification';
import type { DownloadNotice } from '@/interfaces/reports/download-notice';
import { UserService } from '@/providers/account/user.service';
import { AlertService } from '@/util/alert/alert.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';
import { DownloadHistoryService, type DownloadNews } from '@/util/reports/download-history.service';
import { Lifetime } from '@/util/lifetime/lifetime';
import { watchShown } from '@/util/lifetime/while-shown';

/** Milliseconds. */
const BANNER_DELAY = 3000;
/**
 * Counted from the moment the banner appears, so one left alone closes about 14 seconds after the
 * announcement: 3 of delay and 11 on show.
 */
const BANNER_TIME = 11_000;

const BANNERS = {
  ready: {
    title: 'history_download.report_done',
    message: 'history_download.report_done_info',
    icon: 'Iconly/Light/40/IconCircleDownload',
  },
  stillTime: {
    title: 'history_download.run_still_time',
    message: 'history_download.run_still_time_info',
    icon: 'Iconly/Light/40/IconCircleCalendar',
  },
} as const;

/** Tells of a generated report: the desktop in a banner, a phone in a dialog. */
export class DownloadNotices {
  private readonly history = inject(DownloadHistoryService);
  private readonly users = inject(UserService);
  private readonly alerts = inject(AlertService);
  private readonly navigation = inject(NavigationService);
  private readonly translate = inject(TranslateService);
  private readonly isWeb = inject(PlatformService).isWeb;
  private readonly lifetime = new Lifetime();
  private readonly isShown = watchShown();
  /** A home may load again while a notice is on its way, or before the server knows that it was read. */
  private isTelling = false;
  private readonly acknowledged = new Set<number>();

  constructor(private readonly origin: 'HomePage' | 'HomeStorePage') {}

  /**
   * Returns without a notice if the list holds no news, if another notice is still open, or if
   * this one was marked as read here. News skipped because of an open notice is not queued; it can
   * come up again with a later list.
   */
  async announce(notifications: NotificationList): Promise<void> {
    const news = this.history.showHistoryDownloadNotification(notifications);
    if (!news || this.isTelling || this.acknowledged.has(news.notification.id)) return;
    this.isTelling = true;
    await (this.isWeb ? this.showBanner(news) : this.showDialog(news));
    this.isTelling = false;
  }

  goToDownloadHistoryPage(): Promise<void> {
    return this.navigation.push('DownloadHistoryPage', { origin: this.origin });
  }

  private async showDialog({ type, notification }: DownloadNews): Promise<void> {
    const { content } = notification;
    const data: DownloadNotice =
      type === 'ready'
        ? { type: 'download', path: content.url, id: content.history_download_id, otherData: content }
        : { type: 'history', otherData: content };
    const answer = await this.navigation.openDialog('NotificationDownloadModal', { data });
    // Whoever has gone on before the dialog could open has not read it, and is told on the return.
    if (this.lifetime.hasEnded || (!answer && !this.isShown())) return;
    // Closing the dialog without an answer while the home is on screen counts as reading it too.
    this.markRead(notification);
    if (answer?.actionButton) await this.goToDownloadHistoryPage();
  }

  /** One that closes by itself, or with the home, leaves the notification unread. */
  private async showBanner(news: DownloadNews): Promise<void> {
    if (!(await this.lifetime.wait(BANNER_DELAY))) return;
    const { title, message, icon } = BANNERS[news.type];
    // Settles on whichever comes first: the time running out, a click or a close. Later calls of
    // `answered` have no effect, as a promise resolves only once.
    await new Promise<void>((answered) => {
      void this.lifetime.wait(BANNER_TIME).then(() => answered());
      this.alerts.showAlerts({
        title: this.translate.instant(title),
        message: this.translate.instant(message).replace('<br>', ''),
        icon,
        bottom: true,
        onClick: () => {
          this.follow(news);
          answered();
        },
        onClose: () => {
          this.markRead(news.notification);
          answered();
        },
      });
    });
    // Reached after each of the three outcomes, so a banner whose time ran out is taken down here.
    this.alerts.closeAlerts();
  }

  /**
   * Neither the navigation nor the download is awaited, so the notification is marked as read
   * whatever becomes of them.
   */
  private follow({ type, notification }: DownloadNews): void {
    const { history_download_id: id, notification_type, url: path } = notification.content;
    void this.goToDownloadHistoryPage();
    if (type === 'ready') void this.history.downloadReport({ id, type: notification_type, path });
    this.markRead(notification);
  }

  /**
   * The id is noted before the server answers, so that a reload in between does not tell the same
   * news twice. If the request fails it is taken out again, and a later list may announce it anew.
   */
  private markRead({ id }: UserNotification): void {
    this.acknowledged.add(id);
    this.users.readNotification(id).catch(() => this.acknowledged.delete(id));
  }
}
