import type { PagingMeta } from '../paging-meta';
import type { Status } from '../status';
import type { AnnouncementAttachment } from './announcement-attachment';

/** What head office tells its stores. */
export interface Announcement {
  readonly id: number;
  readonly title: string;
  /** Markup. */
  readonly content: string;
  readonly dtStart: string;
  readonly dtEnd: string;
  /** Of the announcement, or for a store user of the store's reading. */
  readonly status: Status;
  readonly covers: readonly { readonly url: string }[];
  /** Minutes. */
  readonly readingTime: number;
  readonly attachments: readonly AnnouncementAttachment[];
  /** The author. */
  readonly user: {
    readonly id: number;
    readonly userName: string;
    readonly photo: { readonly url: string } | null;
    readonly roleParentDesc: string;
    readonly location: string;
  };
  /** For a store user only: the store, and whether it has opened the announcement. */
  readonly store_id?: number;
  readonly open?: boolean;
  /** For a store user whether it has confirmed the reading, for head office the percent of stores that have. */
  readonly read?: boolean | number | string;
}

/** "RS" draft, "PB" published, "FZ" finished. */
export type AnnouncementStatusCode = 'RS' | 'PB' | 'FZ';

/** One page of announcements. */
export interface AnnouncementList {
  readonly data: readonly Announcement[];
  readonly meta: PagingMeta;
  /** Percent, over all pages. */
  readonly read: number | string;
}
