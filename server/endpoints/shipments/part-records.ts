/*
 * Turns a store's part of a shipment, and its deliveries, lines, steps and comments, into the
 * records that the application reads. The functions nest: a part's record includes that of its
 * last delivery, and a line's includes that of its last step. They only read the objects they are
 * given, and they write null where an optional value is missing.
 */
import type { ChecklistComment } from '../../../src/interfaces/shipments/checklist-comment.ts';
import type {
  BadgeStatus,
  ChecklistStore,
  LastDelivery,
} from '../../../src/interfaces/shipments/checklist-store.ts';
import type {
  ChecklistItemStatus,
  ChecklistStoreItem,
} from '../../../src/interfaces/shipments/checklist-store-item.ts';
import type { StoredUser } from '../../company/account/users.ts';
import type { Comment, Line, Step } from '../../company/shipments/line.ts';
import { LINE_STATUSES, PART_STATUSES, STAGES } from '../../company/shipments/statuses.ts';
import type { Delivery, StorePart } from '../../company/shipments/store-part.ts';
import { countLines } from '../../company/shipments/tallies.ts';
import { itemRecord, settingsRecord, unreadComments } from './shipment-records.ts';

/**
 * The reader is needed because the number of unread comments differs from user to user.
 */
export function partRecord(part: StorePart, reader: StoredUser): ChecklistStore {
  const { shipment, store, lines, lastDelivery } = part;
  const badge = STAGES[part.stage];
  // Order counts: `settingsRecord` brings the shipment's own `endDate`, and the part's deadline
  // below must come after the spread to replace it.
  return {
    id: part.id,
    ...settingsRecord(shipment),
    endDate: part.deadline,
    status: PART_STATUSES[partStatus(part)],
    storeName: store.name,
    storeCode: store.code,
    storeAddress: store.address,
    storeCity: store.city.name,
    storeState: store.city.state,
    storePhones: [store.phone],
    badgeStatus: badge.name as BadgeStatus,
    badgeColor: badge.backColor,
    unreadComments: unreadComments(lines, reader),
    lastDelivery: lastDelivery ? deliveryRecord(lastDelivery) : null,
    items: countLines(lines),
  };
}

/**
 * A part is finished once it is settled, and also when its whole shipment is finished, even if the
 * part itself never was. It returns the key, not the status record, because the list for a store
 * filters by that key.
 */
export function partStatus({ isSettled, shipment }: StorePart): keyof typeof PART_STATUSES {
  return isSettled || shipment.status === 'FZ' ? 'FZ' : 'PD';
}

/**
 * Whether a delivery succeeded is not stored as a flag: having a receiver is what makes it
 * confirmed. The application gets 1 or 0 for both flags.
 */
export function deliveryRecord({ id, date, receiver, verifiedAt }: Delivery): LastDelivery {
  return {
    id,
    confirmed: receiver ? 1 : 0,
    verified: verifiedAt ? 1 : 0,
    deliveryDate: date,
    nfeNumber: receiver?.invoice ?? null,
    receiverName: receiver?.name ?? null,
  };
}

/**
 * A shipment may have no carrier, and then `supplier` is an empty text instead of null.
 */
export function lineRecord(line: Line): ChecklistStoreItem {
  return {
    id: line.id,
    item: itemRecord(line.item),
    quantity: line.quantity,
    supplier: line.part.shipment.settings.carrier?.name ?? '',
    lastStatus: stepRecord(line, line.last),
    totalComments: line.comments.length,
  };
}

export function stepRecord(line: Line, step: Step): ChecklistItemStatus {
  // These defaults replace undefined only, so a step without the value is sent with null, or with
  // an empty list of photos.
  const { code, date, count, justification = null, photos = [], promisedDay = null } = step;
  // The deadline is asked for this very step, so older steps in a history get their own. A
  // promised day is shown only under the code RN. `??` keeps a count of 0 apart from a step that
  // counted nothing, which gives null.
  return {
    status: { code, name: LINE_STATUSES[code].name },
    date,
    endDate: line.deadline(step),
    deliveryDate: code === 'RN' ? promisedDay : null,
    receivedQuantity: count?.received ?? null,
    defectiveQuantity: count?.defective ?? null,
    justification,
    photos: photos.map((path) => ({ path })),
  };
}

export function commentRecord({ id, author, date, text, image }: Comment): ChecklistComment {
  // An image has no id of its own, so `media` borrows the comment's.
  return {
    comment: text,
    dateComment: date,
    media: image ? { id, image } : null,
    user: { id: author.id, userName: author.userName, photo: author.avatar },
    userId: author.id,
  };
}
