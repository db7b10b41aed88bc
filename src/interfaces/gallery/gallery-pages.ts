import type { GalleryMedia } from './gallery-media';

/** A manual as the five-star gallery heads its page with it. */
export interface GalleryManual {
  readonly id: number;
  readonly image: string | undefined;
  readonly title: string;
  readonly type: 'MANUAL';
  readonly dtStart: string;
  /** For a store, its own deadline. */
  readonly dtEnd: string;
}

/** What the five-star gallery page opens with: one space's photos, or the top ten. */
export interface GalleryPageData {
  readonly manualData: GalleryManual;
  readonly top10: boolean;
  readonly spaceName: string;
  readonly spaceId: number | null;
  /** The photos on all pages. */
  readonly totalData: number;
  readonly listPhotos: readonly GalleryMedia[];
}

/** A tap on a photo of a strip. */
export interface GalleryTap {
  readonly index: number;
  readonly top10: boolean;
  readonly photo: GalleryMedia;
}

/** What the details page and the slides open with. */
export interface GalleryDetailsData {
  readonly index: number;
  readonly pageTitle: string;
  /** Where further photos come from; the top ten have no more. */
  readonly dataRequestMedia: {
    readonly totalData: number;
    readonly manualId: number | null;
    readonly spaceId: number | null;
    /** What the photos were searched for; `totalData` then counts those found. */
    readonly search?: string | null;
  };
  readonly evidences: readonly GalleryMedia[];
}
