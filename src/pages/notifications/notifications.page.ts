import { Component, computed, effect, inject, type OnInit } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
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
  private readonly showsAll = computed(() => {
    const { length } = this.list.rows();
    return length > 0 && length >= (this.list.total() ?? Infinity);
  });
  /** What covers the screen at the moment. */
  private cover: Promise<unknown> = Promise.resolve();

  constructor() {
    onBackButton(() => this.goBack());
    effect(() => {
      if (this.showsAll())
        void this.cover.then(() =>
          this.notice.feedbackByKey('common.warning', 'common.displaying_all', 'info'),
        );
    });
  }

  ngOnInit(): void {
    this.coverWhile(this.list.restart());
  }

  ionViewDidEnter(): void {
    this.tracking.screen('Acessou as notificações');
  }

  protected goBack(): void {
    void this.destinations.goBackToHomePage();
  }

  protected readonly refresh = (): Promise<void> => this.list.restart();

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

  private coverWhile(load: Promise<unknown>): void {
    this.cover = this.notice.whileLoading(async () => {
      await Promise.allSettled([load]);
      // Nothing keeps the sign-in waiting when the session has ended.
      if (this.session.user()) await wait(SETTLING);
    });
  }

  private async loadPage(page: number): Promise<Page<ListedNotification>> {
    const answer = this.users.getNotifications(page);
    if (this.isWeb && page > 1) this.coverWhile(answer);
    const { data, total } = await answer;
    const isLast = !data.length || this.list.rows().length + data.length >= total;
    // At the end of a single page a phone asks once more: something may have come in since.
    const isEnd = isLast && (this.isWeb || page > 1);
    return {
      rows: data.map((notification) => new ListedNotification(notification)),
      total,
      lastPage: isEnd ? page : page + 1,
    };
  }
}
