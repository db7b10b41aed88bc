import { inject } from '@angular/core';
import type { NotificationList, UserNotification } from '@/interfaces/notifications/user-notification';
import { NavigationService } from '@/util/navigation/navigation.service';

/** Tells a store that a manual is finished, at each reading of the notifications until that one has been read. */
export class FinishedManualNews {
  private readonly navigation = inject(NavigationService);
  private card?: Promise<void>;

  async announce({ endManual, data }: NotificationList): Promise<void> {
    const notification = endManual && data.find(({ type }) => type === 'ManualEndNotification');
    if (notification && !notification.read) await this.showFinalizedManualModal(notification);
  }

  /** The notifications may be read again while the card is open: then there is no second one. */
  showFinalizedManualModal(notification?: UserNotification): Promise<void> {
    return (this.card ??= this.show(notification).finally(() => (this.card = undefined)));
  }

  private async show(notification?: UserNotification): Promise<void> {
    const manual = await this.navigation.openDialog('FinalizedManualModal', { notification });
    if (manual?.confirm) await this.navigation.push('ManualResultRankingPage');
  }
}
