/*
 * Loads the notifications of a home, derives the unread ones from the last list and hands a fresh
 * list to `announce`. `inject` runs in the fields, so the object must be made in an injection
 * context, such as a field of a page.
 */
import { computed, inject } from '@angular/core';
import type { NotificationList } from '@/interfaces/notifications/user-notification';
import { UserService } from '@/providers/account/user.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { watchShown } from '@/util/lifetime/while-shown';
import { NavigationService } from '@/util/navigation/navigation.service';
import { unreadOf } from '@/util/notifications/unread-of';
import { reportsAs } from './reports-as';

/** The bell of a home. */
export class HomeNotifications {
  private readonly users = inject(UserService);
  private readonly navigation = inject(NavigationService);
  private readonly isShown = watchShown();
  private readonly list = new LatestLoad(() => this.users.getNotifications(), {
    onFailure: reportsAs('common.manual_load_error'),
  });

  readonly unread = computed(() => {
    const list = this.list.value();
    return list && unreadOf(list);
  });

  /** `announce` gets each first page of the notifications that comes while the home is shown. */
  constructor(private readonly announce: (notifications: NotificationList) => unknown) {}

  /** False when they could not be read. */
  async hasNotifications(): Promise<boolean> {
    const list = (await this.list.reload()) && this.list.value();
    // Leaving the home during the reload is no failure: the list is not announced, and the result
    // tells only whether the reading failed.
    if (!list || !this.isShown()) return !this.list.hasFailed();
    // Not awaited, so the result may come while what `announce` began is still going on.
    this.announce(list);
    return true;
  }

  /**
   * An arrow field, so `this` holds when it is passed on as a handler.
   */
  readonly goToNotificationsPage = async (): Promise<void> => {
    if (await this.navigation.pushAndWait('NotificationsPage')) await this.hasNotifications();
  };
}
