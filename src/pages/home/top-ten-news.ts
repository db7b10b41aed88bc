import { inject } from '@angular/core';
import type { NotificationList } from '@/interfaces/notifications/user-notification';
import { whileShown } from '@/util/lifetime/while-shown';
import { ManualOpenerService } from '@/util/manuals/manual-opener.service';
import { NavigationService } from '@/util/navigation/navigation.service';

/** Congratulates a store whose photo is among the ten best liked, once in each visit of its home. */
export class TopTenNews {
  private readonly navigation = inject(NavigationService);
  private readonly manuals = inject(ManualOpenerService);
  private showModal = false;

  constructor() {
    whileShown(() => {
      this.showModal = false;
      return () => undefined;
    });
  }

  async announce({ top10, data }: NotificationList): Promise<void> {
    const notification = top10 && data.find(({ type }) => type === 'EvidenceInTopNotification');
    if (!notification || notification.read || this.showModal) return;
    this.showModal = true;
    const answer = await this.navigation.openDialog('Top10FiveStarsModal', { notification });
    const id = answer?.notification?.content.manual_id;
    if (id) await this.manuals.goToManualsPage({ id }, null, 'gallery');
  }
}
