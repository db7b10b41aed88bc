import { Component, computed, inject, input } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { UserNotification } from '@/interfaces/notifications/user-notification';
import { UserService } from '@/providers/account/user.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { onRepeatedBackButton } from '@/util/navigation/back-button';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { PlatformService } from '@/util/platform/platform.service';
import { InfoModalTop10Component } from './info-modal-top10/info-modal-top10.component';
import { topTenMessage } from './top-ten-message';

interface Top10Result {
  readonly close: true;
  /** The store wants to see the gallery of this notification's manual. */
  readonly notification?: UserNotification;
}

/** Congratulates a store whose photos have entered a manual's top ten. */
@Component({
  selector: 'modal-top10-five-stars',
  imports: [DialogFrame, InfoModalTop10Component],
  template: `
    <pm-dialog form="sheet" class="headless" [class]="isWeb ? classNotification() : ''" (onClose)="cancel()">
      <pm-infos-modal-top10 [isWeb]="isWeb" [message]="message()" (onClickBtn)="clickButton()" />
    </pm-dialog>
  `,
  styleUrl: './top10-five-stars.modal.scss',
})
export class Top10FiveStarsModal {
  readonly notification = input.required<UserNotification>();

  readonly dialog = inject<DialogRef<Top10Result>>(DialogRef);
  private readonly translate = inject(TranslateService);
  private readonly users = inject(UserService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  private readonly body = computed(() => this.notification().content.body ?? '');
  protected readonly message = computed(
    () => this.translate.instant('common.execution_in_top_10') + topTenMessage(this.body()),
  );
  /** The text on a single photo counts its likes, and is the longer one. */
  protected readonly classNotification = computed(() =>
    this.body().includes(this.translate.instant('common.likes')) ? 'one-execution' : 'many-executions',
  );

  constructor() {
    // Left this way the notification stays unread, and the card comes again.
    onRepeatedBackButton(() => void this.dialog.close());
  }

  protected cancel(): void {
    this.closeAsRead({ close: true });
  }

  protected clickButton(): void {
    this.closeAsRead({ close: true, notification: this.notification() });
  }

  private closeAsRead(result: Top10Result): void {
    this.users.readNotification(this.notification().id).catch(() => undefined);
    void this.dialog.close(result);
  }
}
