import type { Company, CompanyModule } from '../../src/interfaces/account/user.ts';
import { type Announcement, writeAnnouncements } from './announcements.ts';
import { type Group, groupStores } from './groups.ts';
import { type Manual, writeManuals } from './manuals.ts';
import type { Notification } from './notifications.ts';
import { type Item, packShipments, type Shipment, stockItems } from './shipments.ts';
import { type Category, planSpaces } from './spaces.ts';
import { openStores, type Store } from './stores.ts';
import type { Supply } from './supply.ts';
import type { StoredUser } from './users.ts';

/** A company and all that belongs to it. */
export interface Network {
  readonly company: Company;
  readonly modules: readonly CompanyModule[];
  readonly people: StoredUser[];
  readonly stores: Store[];
  readonly groups: Group[];
  readonly categories: Category[];
  /** Newest first. */
  readonly manuals: Manual[];
  readonly announcements: Announcement[];
  /** The library from which shipments are packed. */
  readonly items: Item[];
  readonly shipments: Shipment[];
  /** Newest first, by the user's id; see `notificationsOf`. */
  readonly notifications: Map<number, Notification[]>;
}

export interface Size {
  readonly stores: number;
  readonly manuals: number;
}

const MODULES: readonly CompanyModule[] = [
  { code: 'manual' },
  { code: 'announcements' },
  { code: 'form' },
  { code: 'checklist' },
];

export function foundNetwork(
  company: Company,
  size: Size,
  users: readonly StoredUser[],
  supply: Supply,
): Network {
  const { people, stores } = openStores(company, size.stores, users, supply);
  const groups = groupStores(stores, supply);
  const categories = planSpaces(supply);
  const authors = people.filter(({ permissions }) => permissions.includes('create_manual'));
  const manuals = writeManuals(size.manuals, { authors, groups, categories }, supply);
  const announcements = writeAnnouncements({ authors, groups }, supply);
  const items = stockItems(supply);
  const carrier = people.find(({ isSupplier }) => isSupplier) ?? null;
  const shipments = packShipments({ carrier, groups, items }, supply);
  return {
    company,
    modules: MODULES,
    people,
    stores,
    groups,
    categories,
    manuals,
    announcements,
    items,
    shipments,
    notifications: new Map(),
  };
}
