import { inject } from '@angular/core';
import type { NotificationList, UserNotification } from '@/interfaces/notifications/user-notification';
import { NavigationService } from '@/util/navigation/navigation.service';

/** Tells a store that a manual is finished, at each reading of the notifications until that one has been read. */
export class FinishedManualNews {
  private readonly navigation = inject(NavigationService);
  private isOpen = false;

  async announce({ endManual, data }: NotificationList): Promise<void> {
    const notification = endManual && data.find(({ type }) => type === 'ManualEndNotification');
    if (notification && !notification.read) await this.showFinalizedManualModal(notification);
  }

  async showFinalizedManualModal(notification?: UserNotification): Promise<void> {
    // The notifications may be read again while the card is open.
    if (this.isOpen) return;
    this.isOpen = true;
    const manual = await this.navigation.openDialog('FinalizedManualModal', { notification });
    this.isOpen = false;
    if (manual?.confirm) await this.navigation.push('ManualResultRankingPage');
  }
}
