/*
 * Inlines icon-notification.svg as static content, with no unread count or state.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'ion-notification',
  templateUrl: '../../../public/assets/svg/icon-notification.svg',
})
export class NotificationIcon {}
