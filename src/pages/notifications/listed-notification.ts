import { signal, type WritableSignal } from '@angular/core';
import type { UserNotification } from '@/interfaces/notifications/user-notification';

/** A notification in the list, which follows when it becomes read. */
export class ListedNotification {
  readonly read: WritableSignal<boolean>;

  constructor(readonly record: UserNotification) {
    this.read = signal(record.read);
  }
}
