/*
 * Derives the number of unread notifications from the two totals of a list.
 */
import type { NotificationList } from '@/interfaces/notifications/user-notification';

/** Over all pages. */
export function unreadOf({ total, totalRead }: NotificationList): number {
  // A total of 12 with 5 read gives 7.
  return total - totalRead;
}
