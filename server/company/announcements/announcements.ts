import type { AnnouncementStatusCode } from '../../../src/interfaces/announcements/announcement.ts';
import type { StoredUser } from '../account/users.ts';
import { now } from '../dates.ts';
import { companyState } from '../state.ts';
import type { Group } from '../stores/groups.ts';
import type { Store } from '../stores/stores.ts';
import type { Reading } from './reading.ts';
import { sampleAnnouncements } from './sample-announcements.ts';

/** What the author writes. */
export interface Wording {
  title: string;
  /** Markup. */
  content: string;
  start: string;
  end: string;
}

export interface Announcement extends Wording {
  readonly id: number;
  /** It was there before the server started. */
  readonly isSample: boolean;
  readonly author: StoredUser;
  /** Milliseconds; null for a draft. */
  publishedAt: number | null;
  cover: string | null;
  groups: readonly Group[];
  stores: readonly Store[];
  attachments: readonly Attachment[];
  /** How each store reads it, by the store's id; a draft has none. */
  readonly readings: Map<number, Reading>;
}

export interface Attachment {
  readonly id: number;
  readonly type: 'video' | 'audio' | 'file' | 'image';
  readonly name: string;
  readonly url: string;
  readonly bytes: number;
  /** Seconds; 0 for a file, and where the sender did not tell. */
  readonly duration: number;
}

/** In the order in which they were written. */
export const announcementsOf = companyState(sampleAnnouncements);

export function announcementStatus({ publishedAt, end }: Announcement): AnnouncementStatusCode {
  if (publishedAt === null) return 'RS';
  return end < now() ? 'FZ' : 'PB';
}
