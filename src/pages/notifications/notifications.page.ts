import { Component, computed, inject, type OnInit } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { IonInfiniteScrollContent } from '@ionic/angular/ion-infinite-scroll-content';
import { TranslatePipe } from '@ngx-translate/core';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { RefresherComponent } from '@/components/refresher/refresher.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { SessionService } from '@/providers/session/session.service';
import { UserService } from '@/providers/account/user.service';
import { onBackButton } from '@/util/navigation/back-button';
import { Action } from '@/util/failure/action';
import { NoticeService } from '@/util/notice/notice.service';
import type { Page } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { wait } from '@/util/wait/wait';
import { ListedNotification } from './listed-notification';
import { NotificationItem } from './notification-item/notification-item';
import { NotificationOpener } from './notification-opener.service';

/** What covers the screen stays this long (milliseconds) after the answer. */
const SETTLING = 1000;

/** All that the server has told the user, and the way to what each notification is about. */
@Component({
  selector: 'page-notifications',
  imports: [
    IonContent,
    IonInfiniteScroll,
    IonInfiniteScrollContent,
    ListStateComponent,
    NotificationItem,
    PMIcon,
    RefresherComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './notifications.page.html',
  styleUrl: './notifications.page.scss',
})
export class NotificationsPage implements OnInit {
  private readonly users = inject(UserService);
  private readonly session = inject(SessionService);
  private readonly destinations = inject(DestinationsService);
  private readonly notice = inject(NoticeService);
  private readonly tracking = inject(UsageTrackingService);

  private readonly opening = new Action();
  protected readonly opener = inject(NotificationOpener);
  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly list = new PagedList((page) => this.loadPage(page));
  protected readonly showsAll = computed(() => this.list.rows().length >= (this.list.total() ?? Infinity));
  /** The end of these rows was told. A scroll that runs on, or a page from before a refresh, comes to it again. */
  private toldOf?: readonly ListedNotification[];

  constructor() {
    onBackButton(() => this.goBack());
  }

  ngOnInit(): void {
    void this.start();
  }

  ionViewDidEnter(): void {
    this.tracking.screen('Acessou as notificações');
  }

  protected goBack(): void {
    void this.destinations.goBackToHomePage();
  }

  protected start(): Promise<void> {
    return this.loadCovered(() => this.list.restart());
  }

  protected viewMore(): Promise<void> {
    return this.loadCovered(() => this.list.loadMore());
  }

  protected async refresh(): Promise<void> {
    await this.list.restart();
    this.tellWhenAllShown();
  }

  protected async showMore(end: IonInfiniteScroll): Promise<void> {
    await this.list.loadMore();
    await end.complete();
    this.tellWhenAllShown();
  }

  protected open(notification: ListedNotification): void {
    void this.opening.run(() => this.opener.open(notification));
  }

  protected async markRead({ record, read }: ListedNotification): Promise<void> {
    try {
      await this.notice.whileLoading(() => this.users.readNotification(record.id));
      read.set(true);
    } catch {
      this.notice.showError();
    }
  }

  private async loadCovered(load: () => Promise<void>): Promise<void> {
    await this.notice.whileLoading(async () => {
      await load();
      // Nothing keeps the sign-in waiting when the session has ended.
      if (this.session.user()) await wait(SETTLING);
    });
    this.tellWhenAllShown();
  }

  private async loadPage(page: number): Promise<Page<ListedNotification>> {
    const { data, total } = await this.users.getNotifications(page);
    const isLast = !data.length || this.list.rows().length + data.length >= total;
    // At the end of a single page a phone asks once more: something may have come in since.
    const isEnd = isLast && (this.isWeb || page > 1);
    return {
      rows: data.map((notification) => new ListedNotification(notification)),
      total,
      lastPage: isEnd ? page : page + 1,
    };
  }

  private tellWhenAllShown(): void {
    const rows = this.list.rows();
    if (!rows.length || rows === this.toldOf || this.list.hasFailed() || !this.showsAll()) return;
    this.toldOf = rows;
    this.notice.feedbackByKey('common.warning', 'common.displaying_all', 'info');
  }
}
