import { computed, inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { CONFIG } from '@/config/config';
import type { NotificationList } from '@/interfaces/notifications/user-notification';
import { SessionChecksService } from '@/util/account/session-checks.service';
import { Lifetime } from '@/util/lifetime/lifetime';
import { whileShown } from '@/util/lifetime/while-shown';
import { onReturn } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { greetingAt } from '@/util/dates/greeting';
import { nextPaint } from '@/util/wait/wait';
import { HomeNotifications } from '../home-notifications';
import { UnreadMessages } from '../unread-messages';
import { type Destinations, menuOf } from './bottom-menu';
import { DownloadNotices } from './download-notices';

/** Milliseconds for which a pull takes cards away. */
const REFRESH_TIME = 1000;

interface HomeOptions {
  readonly name: 'HomePage' | 'HomeStorePage';
  /** In the order in which they are asked for. */
  readonly summaries: readonly Readonly<Record<'reload' | 'renew', () => Promise<boolean>>>[];
  readonly menu: () => Destinations;
  /** Gets each first page of the notifications. */
  readonly onNotifications?: (notifications: NotificationList) => unknown;
}

/** What a home is loaded for. Only a visit covers the screen, and a return to the application leaves the rows in place. */
type Occasion = 'visit' | 'pull' | 'return';

/**
 * What the homes of head office and of a store do alike. Each visit checks the session and reads the permissions
 * again, and everything is loaded anew once they are there.
 */
export class ClassicHome {
  private readonly checks = inject(SessionChecksService);
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);
  private readonly lifetime = new Lifetime();
  private readonly chat = new UnreadMessages();

  private readonly stage = signal<'waiting' | 'loading' | 'loaded'>('waiting');
  private readonly isRefreshing = signal(false);
  private readonly underWay = signal(0);
  private occasion: Occasion = 'visit';

  readonly downloads: DownloadNotices;
  readonly greetingsMessage = signal(greetingAt());
  readonly messages = this.chat.total;
  readonly refreshing = this.isRefreshing.asReadonly();
  readonly dataLoading = computed(() => this.underWay() > 0);
  /** No card shows before the server has said what the user may see. */
  readonly hasPermissions = computed(() => this.stage() !== 'waiting');
  /** The server has not said it at the last visit or pull. */
  readonly hasFailed = signal(false);
  readonly notifications = new HomeNotifications((list) => {
    this.options.onNotifications?.(list);
    void this.downloads.announce(list);
  });
  readonly menuItemsOptions = computed(() =>
    this.stage() === 'loaded' ? menuOf(this.options.menu(), (key) => this.translate.instant(key)) : [],
  );

  constructor(private readonly options: HomeOptions) {
    this.downloads = new DownloadNotices(options.name);
    whileShown(() => {
      // A listing above the home reads the permissions too, and must not be covered by the home's cards.
      const stop = this.lifetime.on(
        CONFIG.EVENTS.RELOAD_PERMISSIONS,
        () => void this.whileBusy(this.loadData()),
      );
      void this.enter();
      return stop;
    });
    onReturn(() => this.enter('return'));
    this.lifetime.listen(window, 'online', () => this.hasFailed() && void this.enter('return'));

    const tracking = inject(UsageTrackingService);
    tracking.screen('Acessou a Home');
    this.lifetime.hold(() => tracking.startSurvey());
  }

  /** The cards fill whenever their answers come, so the pull does not wait for them. */
  refreshData(): void {
    this.occasion = 'pull';
    this.isRefreshing.set(true);
    this.lifetime.after(REFRESH_TIME, () => this.isRefreshing.set(false));
    void this.whileBusy(this.reloadPermissions());
  }

  /** False when the server has not answered. */
  private async enter(occasion: Occasion = 'visit'): Promise<boolean> {
    this.greetingsMessage.set(greetingAt());
    this.occasion = occasion;
    void this.checks.verify();
    await this.whileBusy(this.reloadPermissions());
    return !this.hasFailed();
  }

  /** Without an answer no card is loaded, but the chat has a server of its own. */
  private async reloadPermissions(): Promise<void> {
    const areRead = await this.checks.reloadPermissions();
    this.hasFailed.set(!areRead);
    if (!areRead) this.chat.countNotReadMessages();
  }

  private async loadData(): Promise<void> {
    if (!this.hasPermissions()) this.stage.set('loading');
    const loads = [
      this.notifications.hasNotifications(),
      ...this.options.summaries.map((summary) =>
        this.occasion === 'return' ? summary.renew() : summary.reload(),
      ),
    ];
    const loaded = this.lifetime.untilAllOrFailure(loads).then(() => this.stage.set('loaded'));
    await (this.occasion === 'visit' ? this.notice.whileLoading(() => loaded) : loaded);
    // Last, so that the cards do not wait for the chat's client.
    void nextPaint().then(() => this.chat.countNotReadMessages());
  }

  private async whileBusy(work: Promise<unknown>): Promise<void> {
    this.underWay.update((count) => count + 1);
    await work;
    this.underWay.update((count) => count - 1);
  }
}
