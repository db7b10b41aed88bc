import dayjs from 'dayjs';
import type { NotificationContent } from '../../../src/interfaces/notifications/user-notification.ts';
import type { StoredUser } from '../account/users.ts';
import { announcementsOf, announcementStatus } from '../announcements/announcements.ts';
import type { Execution } from '../manuals/execution.ts';
import { manualsOf } from '../manuals/manuals.ts';
import { type Network, storeOf } from '../network.ts';
import { logisticsOf } from '../shipments/logistics.ts';
import { commentSubject } from '../shipments/news.ts';
import { companyState } from '../state.ts';
import type { Store } from '../stores/stores.ts';
import { type Audience, type Kind, NOTIFICATIONS } from './notification-texts.ts';
import { type Notification, toldOf } from './notifications.ts';

/** So many of the newest are unread. */
const UNREAD = 7;
/** Open a card of their own on the home as long as they are unread: the sample ones have been seen. */
const SEEN_ON_THE_HOME = ['EvidenceInTopNotification', 'ManualEndNotification'];

/** A user's samples count their ids from so many times the user's. */
const SAMPLE_IDS = 1_000_000;

const writtenOf = companyState(() => new Map<StoredUser, Notification[]>());

/** What somebody was told before the server started, newest first: every kind that concerns them, twice. */
export function sampleNotifications(network: Network, user: StoredUser): Notification[] {
  const known = writtenOf(network).get(user);
  if (known) return known;
  const own = storeOf(network, user);
  const audience: Audience = own ? 'store' : user.isSupplier ? 'carrier' : 'office';
  const kinds = NOTIFICATIONS.filter(
    ({ audience: audiences, needs }) =>
      audiences.includes(audience) && (!needs || user.permissions.includes(needs)),
  );
  const written = [0, 1].flatMap((round) => {
    // Head office hears of stores that receive everything.
    const store = own ?? network.stores[round * 11];
    return kinds.flatMap((kind) => {
      const subject = subjectOf(kind, round, store, user, network);
      return subject
        ? [{ type: kind.type, content: { title: kind.title, body: kind.body, ...subject } }]
        : [];
    });
  });
  // They lie before all that the user has been told since, also when the list is first opened hours later.
  const firstNews = toldOf(network).get(user)?.at(-1)?.sentAt;
  const notifications = written.map(({ type, content }, index) => ({
    id: user.id * SAMPLE_IDS + index,
    type,
    content,
    read: index >= UNREAD || SEEN_ON_THE_HOME.includes(type),
    sentAt: dayjs(firstNews)
      .subtract(index * 7 + 1, 'hour')
      .toDate(),
  }));
  writtenOf(network).set(user, notifications);
  return notifications;
}

/** The records that a notification names; null when there are none of the kind for this store. */
function subjectOf(
  { subject, status }: Kind,
  round: number,
  store: Store,
  reader: StoredUser,
  network: Network,
): Partial<NotificationContent> | null {
  if (subject === 'nothing') return {};

  if (subject === 'announcement' || subject === 'past announcement') {
    const isPast = subject === 'past announcement';
    const announcement = announcementsOf(network).filter(
      (one) => one.isSample && one.readings.has(store.id) && (announcementStatus(one) === 'FZ') === isPast,
    )[round];
    return announcement && { announcement_id: announcement.id, announcement_name: announcement.title };
  }

  if (subject === 'delivery' || subject === 'item comment') {
    const parts = logisticsOf(network)
      .shipments.filter(
        ({ isSample, settings }) => isSample && (!reader.isSupplier || settings.carrier?.user === reader),
      )
      .flatMap((shipment) => shipment.partOf(store) ?? []);
    if (subject === 'delivery') {
      const part = parts.filter(({ lastDelivery }) => lastDelivery?.receiver)[round];
      return part && { checklist_store_id: part.id };
    }
    const line = parts.flatMap(({ lines }) => lines.find(({ comments }) => comments.length) ?? [])[round];
    return line && commentSubject(line);
  }

  const executions = manualsOf(network)
    .publishedFor(store)
    .map(({ executions }) => executions.get(store.id)!)
    .filter(({ isSample }) => isSample)
    .slice(1 + round * 3);
  if (subject === 'task comment' || subject === 'photo comment') {
    return firstThread(executions, subject === 'photo comment');
  }
  const execution = executions.find((one) => !status || one.status === status) ?? executions[0];
  if (!execution) return null;
  const named = nameOf(execution);
  if (subject === 'manual') return named;
  // Here the application expects the store under this name.
  if (subject === 'top ten') return { ...named, user_id: store.id };
  return { ...named, store_id: store.id };
}

/** The first comments on a photo, or on a task itself. */
function firstThread(
  executions: readonly Execution[],
  isPhoto: boolean,
): Partial<NotificationContent> | null {
  for (const execution of executions) {
    const { store, work } = execution;
    for (const space of work.spaces) {
      for (const task of space.tasks) {
        const place = { ...nameOf(execution), store_id: store.id, storeSpace_id: work.idOf(space) };
        const photo = work.answersTo(task).find(({ comments }) => comments.length);
        if (isPhoto && photo) return { ...place, evidence_id: photo.id };
        if (!isPhoto && work.comments.get(task)) return { ...place, resource_id: task.id };
      }
    }
  }
  return null;
}

function nameOf({ manual }: Execution): Partial<NotificationContent> {
  return { manual_id: manual.id, manual_name: manual.settings.name };
}
