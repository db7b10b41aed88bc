import type { Numeric } from './numeric';

/** A message on one item line, by the store, the carrier or head office. */
export interface ChecklistComment {
  /** Plain text; none beside a photo. */
  readonly comment: string | null;
  readonly dateComment: string;
  readonly media: { readonly id: number; readonly image: string } | null;
  readonly user: {
    readonly id: Numeric;
    readonly userName: string;
    readonly photo: { readonly url: string } | null;
  };
  readonly userId: Numeric;
}
