import { Component, computed, inject, input, output } from '@angular/core';
import type { NotificationTexts } from '@/interfaces/modal-notification';
import { PlatformService } from '@/util/platform/platform.service';
import { DialogCard } from '../dialog-card/dialog-card';

/**
 * The card of a small dialog and its place: on the web of the height that the opener wants, on a phone as high
 * as its content, both in the middle.
 */
@Component({
  selector: 'notification-card',
  imports: [DialogCard],
  templateUrl: './notification-card.html',
  styleUrl: './notification-card.scss',
  host: { '[class.web]': 'isWeb' },
})
export class NotificationCard {
  readonly notification = input.required<NotificationTexts>();
  readonly onClose = output();
  readonly onLink = output();

  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly height = computed(() => (this.isWeb ? this.notification().heightWeb || 432 : null));
}
