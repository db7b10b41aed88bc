/*
 * Serves the notification list and marks single notifications as read, by id or by hash. Each
 * request joins what the user has been told with the sample notifications, then pages or searches
 * the joined list. The totals and flags are taken from the whole list, not from the page.
 */
import type { NotificationList } from '../../../src/interfaces/notifications/user-notification.ts';
import { ago } from '../../company/dates.ts';
import { type Notification, toldOf } from '../../company/notifications/notifications.ts';
import { sampleNotifications } from '../../company/notifications/sample-notifications.ts';
import { pageOf } from '../../paging.ts';
import { findById } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';

export default function notificationEndpoints(router: Router): void {
  router.on('POST /notifications/list', (call): NotificationList => {
    const all = notificationsOf(call);
    const hasNew = (wanted: string) => all.some(({ type, read }) => type === wanted && !read);
    const page = pageOf(all, call.query.get('page'), 15).data;
    return {
      data: page.map(({ sentAt, ...notification }) => ({
        ...notification,
        date: ago(sentAt, call.user.language),
      })),
      total: all.length,
      totalRead: all.filter(({ read }) => read).length,
      top10: hasNew('EvidenceInTopNotification'),
      endManual: hasNew('ManualEndNotification'),
    };
  });

  // Both ways of marking end in the same lookup by id: the hash "aviso-12" is cut down to "12"
  // first.
  router.on('PUT /notifications/:id/read', (call) => markRead(call, call.params.id));

  // A push notification names it as "aviso-" and its id.
  router.on('PUT /notifications/:hash/readByHash', (call) =>
    markRead(call, call.params.hash.replace('aviso-', '')),
  );
}

/** Newest first. */
function notificationsOf({ network, user }: Caller): Notification[] {
  // A user who has been told nothing has no entry in the map, hence the empty list. The array is
  // new on each call, but it holds the very objects it was given.
  return [...(toldOf(network).get(user) ?? []), ...sampleNotifications(network, user)];
}

function markRead(caller: Caller, id: string): { data: true } {
  // The mark is set on the notification itself, not on a copy made for the answer.
  findById(notificationsOf(caller), id, 'Notificação não encontrada').read = true;
  return { data: true };
}
