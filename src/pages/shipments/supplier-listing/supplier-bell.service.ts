import { inject, Injectable, signal } from '@angular/core';
import { UserService } from '@/providers/account/user.service';
import { SessionService } from '@/providers/session/session.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { unreadOf } from '@/util/notifications/unread-of';

/**
 * The count on a carrier's bell, which is asked for when the notification centre closes. It outlives the listing,
 * since the way back from there makes a new one.
 */
@Injectable({ providedIn: 'root' })
export class SupplierBellService {
  private readonly navigation = inject(NavigationService);
  private readonly session = inject(SessionService);
  private readonly users = inject(UserService);

  private readonly counted = signal<{ readonly unread: number; isSameSession(): boolean } | null>(null);

  notifications(): number | undefined {
    const counted = this.counted();
    return counted?.isSameSession() ? counted.unread : undefined;
  }

  readonly goToNotificationsPage = async (): Promise<void> => {
    const isSameSession = this.session.watch();
    await this.navigation.pushAndWait('NotificationsPage');
    if (isSameSession()) await this.hasNotifications(isSameSession);
  };

  /** A failure leaves the count as it was. */
  private async hasNotifications(isSameSession: () => boolean): Promise<void> {
    const list = await this.users.getNotifications().catch(() => null);
    if (list) this.counted.set({ unread: unreadOf(list), isSameSession });
  }
}
