import type {
  NotificationContent,
  UserNotification,
} from '../../../src/interfaces/notifications/user-notification.ts';
import type { StoredUser } from '../account/users.ts';
import type { Network } from '../network.ts';
import { companyState } from '../state.ts';
import { NOTIFICATIONS } from './notification-texts.ts';

export interface Notification extends Omit<UserNotification, 'read' | 'date'> {
  read: boolean;
  readonly sentAt: Date;
}

/** What each user has been told since the server started, newest first. */
export const toldOf = companyState(() => new Map<StoredUser, Notification[]>());

/** Tells users what has happened. `content` names the records; the texts are the type's own unless it has others. */
export function notify(
  network: Network,
  users: Iterable<StoredUser>,
  type: string,
  content: Partial<NotificationContent>,
): void {
  const kind = NOTIFICATIONS.find((one) => one.type === type);
  const { title = kind?.title, body = kind?.body } = content;
  if (!title || !body) throw new Error(`A ${type} needs a title and a body`);
  const told = toldOf(network);
  const news = { type, content: { ...content, title, body }, read: false, sentAt: new Date() };
  for (const user of new Set(users)) {
    told.set(user, [{ id: network.world.nextId(), ...news }, ...(told.get(user) ?? [])]);
  }
}
