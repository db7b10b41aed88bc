/*
 * Lists the user's notifications by page and marks single ones as read. Both start from
 * notificationsOf, and marking sets a field on the object found there, so a later list shows it
 * only if it is given the same object again.
 */
import { ago } from '../company/dates.ts';
import { type Notification, notificationsOf } from '../company/notifications.ts';
import { pageOf } from '../paging.ts';
import { type Call, orRefuse, type Router } from '../router.ts';

export function notificationEndpoints(router: Router): void {
  router.on('POST /notifications/list', ({ network, user, world, query }) => {
    const all = notificationsOf(network, user, world);
    // Looks through all notifications and not just the page, so the two flags are the same on
    // whichever page is asked for.
    const hasNew = (wanted: string) => all.some(({ type, read }) => type === wanted && !read);
    const page = pageOf(all, query.get('page'), 15).data;
    return {
      data: page.map(({ hash: _hash, sentAt, ...notification }) => ({
        ...notification,
        date: ago(sentAt, user.language),
      })),
      total: all.length,
      totalRead: all.filter(({ read }) => read).length,
      top10: hasNew('EvidenceInTopNotification'),
      endManual: hasNew('ManualEndNotification'),
    };
  });

  // The path holds text, hence the conversion. Text that is no number becomes NaN, which equals no
  // id, so the request is refused as not found.
  router.on('PUT /notifications/:id/read', (call) =>
    markRead(call, ({ id }) => id === Number(call.params['id'])),
  );

  router.on('PUT /notifications/:hash/readByHash', (call) =>
    markRead(call, ({ hash }) => hash === call.params['hash']),
  );
}

function markRead({ network, user, world }: Call, isMeant: (notification: Notification) => boolean): object {
  const notification = notificationsOf(network, user, world).find(isMeant);
  orRefuse(notification, 'Notificação não encontrada').read = true;
  return { data: true };
}
