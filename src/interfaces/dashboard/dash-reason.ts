import type { PagingMeta } from '@/interfaces/paging-meta';

/** Sent back, approved with reservation, or not applicable to the store. */
export type DashReasonStatus = 'rp' | 'ap' | 'notApply';

/** A task that was judged for a reason. */
export interface DashReasonDetail {
  readonly manual: {
    readonly id: number;
    readonly manualName: string;
    readonly manualCover: readonly { readonly url: string }[];
    readonly dtStart: string;
    readonly dtEnd: string;
    readonly dtStoreEnd: string;
  };
  readonly comment: {
    /** "AP" is an approval, anything else a rejection. */
    readonly action: string;
    readonly userName: string;
    readonly roleParentDesc: string | null;
    /** Markup. */
    readonly comment: string;
    readonly dateComment: string;
    readonly avatar: string | null;
  };
  readonly media: {
    /** "image" is a photo. */
    readonly mediaType: string;
    readonly image: string | null;
  };
  readonly space: { readonly spaceName: string };
  /** Minutes. */
  readonly timeEvaluation: number | null;
  readonly nRework: number;
}

export interface DashReasonRow {
  /** Its place in the whole list. */
  readonly id: number;
  readonly name: string;
  /** How many tasks carry it, of the `total` that carry any of its kind. */
  readonly totalSpaces: number;
  readonly total: number;
  readonly percent: number;
  /** One for each of the tasks. */
  readonly details: readonly DashReasonDetail[];
}

export interface DashReasonAnswer {
  readonly data: readonly DashReasonRow[];
  readonly meta: PagingMeta;
}
