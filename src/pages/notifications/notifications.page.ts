/*
 * Shows the user's notifications page by page and lets each be opened or just marked read.
 * `loadPage` wraps each server record in a `ListedNotification`, whose `read` signal is then
 * changed in place, so a row updates without a reload. Opening is left to `NotificationOpener`,
 * which marks the row through that same signal; `markRead` does it without leaving the list.
 */
import { Component, computed, inject, type OnInit } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { RefresherComponent } from '@/components/refresher/refresher.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { UserService } from '@/providers/account/user.service';
import { onBackButton } from '@/util/navigation/back-button';
import { Action } from '@/util/failure/action';
import { FailureService } from '@/util/failure/failure.service';
import { NoticeService } from '@/util/notice/notice.service';
import type { Page } from '@/util/paged-list/page';
import { SettlingList } from '@/util/paged-list/settling-list';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { ListedNotification } from './listed-notification';
import { NotificationItem } from './notification-item/notification-item';
import { NotificationOpener } from './notification-opener.service';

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
  private readonly destinations = inject(DestinationsService);
  private readonly failure = inject(FailureService);
  private readonly notice = inject(NoticeService);
  private readonly tracking = inject(UsageTrackingService);

  /**
   * Lives as long as the page, so every opening goes through this one object.
   */
  private readonly opening = new Action();
  protected readonly opener = inject(NotificationOpener);
  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly notifications = new SettlingList((page) => this.loadPage(page), {
    endNotice: 'common.displaying_all',
    shortListEnds: 'at-once',
    // The list says so itself.
    onFailure: (error) => this.failure.report(error, () => undefined),
  });
  /** A notification that arrives meanwhile moves the others on, and the next page begins with one that is there. */
  protected readonly rows = computed(() => {
    // Keyed by id, a repeated notification keeps its first position but takes its latest object.
    // Pages with the ids 9, 8, 7 and then 7, 6 show as 9, 8, 7, 6, where 7 is the object from the
    // second page.
    const rows = this.notifications.list.rows();
    return [...new Map(rows.map((row) => [row.record.id, row])).values()];
  });

  constructor() {
    onBackButton(() => this.goBack());
  }

  ngOnInit(): void {
    // Runs once for each page instance. Coming back from an opened notification only triggers
    // `ionViewWillEnter`, so the rows loaded so far and their read marks remain.
    void this.notifications.restart();
  }

  ionViewWillEnter(): void {
    this.tracking.screen('Acessou as notificações');
  }

  protected goBack(): void {
    void this.destinations.goBackToHomePage();
  }

  protected readonly refresh = (): Promise<void> => this.notifications.restart({ isPulled: true });

  protected open(notification: ListedNotification): void {
    // The whole `open` is passed as a function, so `Action` decides when it starts.
    void this.opening.run(() => this.opener.open(notification));
  }

  /**
   * Here marking is all the user asked for, so a failure is shown, unlike in the opener, where it
   * passes silently.
   */
  protected async markRead({ record, read }: ListedNotification): Promise<void> {
    try {
      await this.notice.whileLoading(() => this.users.readNotification(record.id));
      // Reached only when the server has accepted it; after a failure the row stays unread.
      read.set(true);
    } catch {
      this.notice.showError();
    }
  }

  private async loadPage(page: number): Promise<Page<ListedNotification>> {
    const { data, total } = await this.users.getNotifications(page);
    // Each load creates new wrappers whose `read` starts from the server's record. A refresh thus
    // replaces local marks with what the server reports.
    return { rows: data.map((notification) => new ListedNotification(notification)), total };
  }
}
