import { inject, Injectable } from '@angular/core';
import { TypeNotificationEnum } from '@/interfaces/modal-notification';
import { AlertService } from '@/util/alert/alert.service';

type Notice = readonly [title: string, message: string];

/** Rows save side by side, so what went wrong with them is shown in turn, and the same not twice in a row. */
@Injectable()
export class LibraryNotices {
  private readonly alerts = inject(AlertService);
  private readonly unread = new Set<Notice>();
  private last: Promise<unknown> = Promise.resolve();

  /** An alert is shown, or waits for its turn. */
  get isAlerting(): boolean {
    return this.unread.size > 0;
  }

  alert(notice: Notice): void {
    if (this.unread.has(notice)) return;
    this.unread.add(notice);
    const [title, message] = notice;
    // A save may end after the page has.
    this.last = this.last
      .then(() => this.alerts.notify({ type: TypeNotificationEnum.ALERT, title, message, stays: true }))
      .finally(() => this.unread.delete(notice));
  }
}
