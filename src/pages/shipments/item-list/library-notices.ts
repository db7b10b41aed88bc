import { inject, Injectable } from '@angular/core';
import { TypeNotificationEnum } from '@/interfaces/modal-notification';
import { AlertService } from '@/util/alert/alert.service';

type Notice = readonly [title: string, message: string];

/** Rows save side by side, so what they have to tell is shown in turn, and the same not twice in a row. */
@Injectable()
export class LibraryNotices {
  private readonly alerts = inject(AlertService);
  private readonly unread = new Map<Notice, TypeNotificationEnum>();
  private last: Promise<unknown> = Promise.resolve();

  /** An alert is shown, or waits for its turn. */
  get isAlerting(): boolean {
    return [...this.unread.values()].includes(TypeNotificationEnum.ALERT);
  }

  alert(notice: Notice): void {
    this.show(notice, TypeNotificationEnum.ALERT);
  }

  success(notice: Notice): void {
    this.show(notice, TypeNotificationEnum.SUCCESS);
  }

  async untilRead(): Promise<void> {
    await this.last;
  }

  private show(notice: Notice, type: TypeNotificationEnum): void {
    if (this.unread.has(notice)) return;
    this.unread.set(notice, type);
    const [title, message] = notice;
    // A save may end after the page has.
    this.last = this.last
      .then(() => this.alerts.notify({ type, title, message, stays: true }))
      .finally(() => this.unread.delete(notice));
  }
}
