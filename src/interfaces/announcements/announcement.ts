import type { MediaTypeEnum } from '../../Enums/media-type.enum';
import type { TagInfoIconEnum } from '../../Enums/tag-info-icon.enum';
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
  /** Of the announcement, or for a store user of the store's reading. Its colours come under either name. */
  readonly status: Status & { readonly color?: string; readonly colorText?: string | null };
  readonly covers: readonly { readonly url: string }[];
  /** Minutes. */
  readonly readingTime: number;
  /** For head office: how long the stores took to read it, in words; 0 while none has. */
  readonly averageReadingTime?: string | number;
  readonly attachments: readonly AnnouncementAttachment[];
  /** The author. */
  readonly user: {
    readonly id: number;
    readonly userName: string;
    readonly photo: { readonly url: string } | null;
    readonly roleParentDesc: string;
    readonly location: string;
  };
  /** Of one that was asked for by itself: whether the user may open it. */
  readonly hasPermission?: boolean;
  /** For a store user only: the store, and whether it has opened the announcement. */
  readonly store_id?: number;
  readonly open?: boolean;
  /** For a store user whether it has confirmed the reading, for head office the percent of stores that have. */
  readonly read?: boolean | number | string;
}

/** An announcement as one page hands it to the next: with what the opener has worked out for its own card. */
export interface ShownAnnouncement extends Announcement {
  /** The address of the cover. */
  readonly image?: string | null;
  readonly timeLeft?: string;
  readonly tagsInfo?: readonly TagInfo[];
  readonly medias?: readonly AnnouncementMedia[];
}

/** A kind of media that an announcement carries, yellow when the store has seen a part of it and green for all. */
export interface AnnouncementMedia {
  readonly type: MediaTypeEnum;
  readonly color?: 'yellow' | 'green';
}

/** A short piece of information on a card. */
export interface TagInfo {
  readonly icon: TagInfoIconEnum;
  readonly text: string;
  readonly color?: 'default' | 'red' | 'green';
}

/** "RS" draft, "PB" published, "FZ" finished. */
export type AnnouncementStatusCode = 'RS' | 'PB' | 'FZ';

/** How far one store is with one announcement: "NV" not opened, "AB" opened, "LD" read. */
export type AnnouncementStoreStatus = 'NV' | 'AB' | 'LD';

/** How many of the user's announcements have a status. */
export interface StatusTotal {
  readonly status: AnnouncementStatusCode;
  readonly total: number;
}

/** One announcement for whoever asks. Somebody who may not open it learns only its covers. */
export interface AnnouncementView extends Pick<Announcement, 'covers'> {
  readonly data: Announcement | null;
  readonly hasPermission: boolean;
}

/** One page of announcements. */
export interface AnnouncementList {
  readonly data: readonly Announcement[];
  readonly meta: PagingMeta;
  /** Percent, over all pages. */
  readonly read: number | string;
}
