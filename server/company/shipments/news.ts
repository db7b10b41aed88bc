import type { NotificationContent } from '../../../src/interfaces/notifications/user-notification.ts';
import type { StoredUser } from '../account/users.ts';
import type { Network } from '../network.ts';
import { notify } from '../notifications/notifications.ts';
import type { Line } from './line.ts';
import type { StorePart } from './store-part.ts';

export function tellDelivery(network: Network, { id, store }: StorePart): void {
  notify(network, [store.responsible], 'NewDeliveryNotification', { checklist_store_id: id });
}

/** Tells the store, the carrier, the shipment's author and whoever has written in the thread. */
export function tellComment(network: Network, line: Line, writer: StoredUser): void {
  const { store, shipment } = line.part;
  const concerned = [
    store.responsible,
    shipment.author,
    shipment.settings.carrier?.user ?? writer,
    ...line.comments.map(({ author }) => author),
  ];
  const others = concerned.filter((user) => user !== writer);
  notify(network, others, 'NewChecklistCommentNotification', commentSubject(line));
}

/** What a notification needs to open the thread of a line. */
export function commentSubject({ id, part }: Line): Partial<NotificationContent> {
  return { checklist_id: part.shipment.id, checklist_store_id: part.id, item_id: id };
}
