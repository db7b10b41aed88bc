import { Injectable } from '@angular/core';
import { TypeNotificationEnum } from '@/interfaces/modal-notification';
import { AlertsInTurn } from '@/util/alert/alerts-in-turn';

/** What went wrong with the rows, which save side by side. */
@Injectable()
export class LibraryNotices extends AlertsInTurn {
  alert([title, message]: readonly [title: string, message: string]): void {
    // A save may end after the page has.
    this.notify({ type: TypeNotificationEnum.ALERT, title, message, stays: true });
  }
}
