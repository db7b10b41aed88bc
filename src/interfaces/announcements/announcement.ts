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
  /** For a store user only: the store, and whether it has opened and confirmed the announcement. */
  readonly store_id?: number;
  readonly open?: boolean;
  readonly read?: boolean;
}
