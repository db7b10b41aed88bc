/*
 * Turns the rows of the engagement report into cards with the same figures, so that one list can
 * hold groups, people and stores. toCard tells the rows apart by the property they have, and
 * storesCount then tells a store's card from the others.
 */
import type { DashPerson, DashResponsibleRow, DashStore } from '@/interfaces/dashboard/dash-responsible';
import type { ReportStore } from '@/interfaces/dashboard/report-store';

/** How much of their tasks some stores have done. */
interface Engagement {
  readonly id: number;
  readonly fraction: number;
  readonly total: number;
  /** From 0 to 100. */
  readonly percentage: number;
}

/** The stores of a group. */
export interface GroupCard extends Engagement {
  readonly title: string;
  readonly storesCount: number;
}

/** The stores that somebody looks after. */
export interface PersonCard extends Engagement {
  readonly user: DashPerson;
  readonly storesCount: number;
}

export interface StoreCard extends Engagement {
  readonly user: ReportStore;
  /**
   * Must stay undefined, as the listing page takes a card without a count for a store.
   */
  readonly storesCount?: undefined;
}

export type EngagementCard = GroupCard | PersonCard | StoreCard;

export function toCard(row: DashResponsibleRow): EngagementCard {
  const figures = {
    fraction: Number(row.engagement),
    total: row.totalTask,
    percentage: row.engagementPercent,
  };
  if ('store' in row) return { ...figures, id: row.store.id, user: toReportStore(row.store) };
  // A missing or unreadable number becomes 0, so a group or person still has a count and isn't
  // taken for a store.
  const storesCount = Number(row.totalStore) || 0;
  if ('group' in row) {
    const { id, groupName: title } = row.group;
    return { ...figures, id, title, storesCount };
  }
  const { user } = row;
  // An empty roleParent gives way to roleParentDesc too, not just a missing one.
  const roleParentDesc = user.roleParent || user.roleParentDesc;
  return { ...figures, id: user.id, user: { ...user, roleParentDesc }, storesCount };
}

/**
 * The id is that of the responsible person, while the card around it has the store's id. Without
 * an address, address shows the store's name and location stays as it came.
 */
function toReportStore({ storeName, address, responsible }: DashStore): ReportStore {
  return {
    id: responsible.id,
    userName: storeName,
    photo: responsible.photo,
    location: address,
    address: address || storeName,
    responsible,
  };
}
