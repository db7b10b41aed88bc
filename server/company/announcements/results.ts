import dayjs from 'dayjs';
import type { AnnouncementStoreStatus } from '../../../src/interfaces/announcements/announcement.ts';
import type { Grouping } from '../../../src/interfaces/announcements/announcement-results.ts';
import { percentOf } from '../../percent.ts';
import type { StoredUser } from '../account/users.ts';
import type { Store } from '../stores/stores.ts';
import type { Announcement } from './announcements.ts';
import type { Reading } from './reading.ts';

/** In the order in which a store goes through them. */
export const READING_CODES = ['NV', 'AB', 'LD'] as const;

/** One store that has received an announcement. */
export interface Reader extends Readonly<Reading> {
  readonly store: Store;
  /** Minutes from when the store could read it until it confirmed; null before that. */
  readonly minutes: number | null;
  /** It has confirmed before the announcement ended. */
  readonly isOnTime: boolean;
}

/** The readers of one group, supervisor or commercial user. */
export interface ReaderGroup {
  readonly id: number;
  readonly name: string;
  readonly person?: StoredUser;
  readonly readers: readonly Reader[];
}

export function readersOf({ stores, readings, start, end, publishedAt }: Announcement): Reader[] {
  if (publishedAt === null) return [];
  const since = Math.max(dayjs(start).valueOf(), publishedAt);
  return stores.map((store) => {
    const reading = readings.get(store.id)!;
    const { status, changedAt } = reading;
    const minutes =
      status === 'LD' && changedAt ? Math.max(1, Math.round((changedAt - since) / 60_000)) : null;
    return { ...reading, store, minutes, isOnTime: status === 'LD' && !dayjs(changedAt).isAfter(end) };
  });
}

/** A store of several of the announcement's groups counts in each. Nobody is listed without a reader. */
export function groupReaders(
  { groups }: Announcement,
  readers: readonly Reader[],
  grouping: Grouping,
): ReaderGroup[] {
  if (grouping !== 'group') {
    const byPerson = Map.groupBy(readers, ({ store }) =>
      grouping === 'vm' ? store.supervisor : store.commercial,
    );
    return [...byPerson].map(([person, own]) => ({
      id: person.id,
      name: person.userName,
      person,
      readers: own,
    }));
  }
  return groups.flatMap(({ id, name, stores }) => {
    const members = new Set(stores);
    const own = readers.filter(({ store }) => members.has(store));
    return own.length ? [{ id, name, readers: own }] : [];
  });
}

export function countIn(readings: readonly Reading[], code: AnnouncementStoreStatus): number {
  return readings.filter(({ status }) => status === code).length;
}

export function percentIn(readings: readonly Reading[], code: AnnouncementStoreStatus): number {
  return percentOf(readings, ({ status }) => status === code);
}

/** Of those who have read it; null while nobody has. */
export function averageMinutes(readers: readonly Reader[]): number | null {
  const times = readers.flatMap(({ minutes }) => minutes ?? []);
  return times.length ? Math.round(times.reduce((sum, minutes) => sum + minutes) / times.length) : null;
}

/** In its two largest units: "12min", "3h 5min", "2d 4h". */
export function timeInWords(minutes: number | null): string | null {
  if (minutes === null) return null;
  const [days, hours] = [Math.floor(minutes / 1440), Math.floor(minutes / 60) % 24];
  if (days) return `${days}d ${hours}h`;
  return hours ? `${hours}h ${minutes % 60}min` : `${minutes}min`;
}
