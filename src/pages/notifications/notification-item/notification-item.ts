import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { ListedNotification } from '../listed-notification';

/** One row of the list. Under a finger an unread one slides aside and shows how to mark it read. */
@Component({
  selector: 'notification-item',
  imports: [IonIcon, TranslatePipe],
  templateUrl: './notification-item.html',
  styleUrl: './notification-item.scss',
  host: { '[class.unread]': '!notification().read()' },
})
export class NotificationItem {
  readonly notification = input.required<ListedNotification>();
  readonly leadsOn = input.required<boolean>();
  readonly onOpen = output();
  readonly onRead = output();
}
