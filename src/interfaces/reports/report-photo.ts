import type { FilterId } from '../filter-id';

export interface ReportSpace {
  readonly id: FilterId;
  readonly spaceName: string;
}

/** A photo with which a store has answered, as the evidence report shows it. */
export interface ReportPhoto {
  readonly id: number;
  readonly src: string;
  readonly urlThumb: string;
  /** The size in pixels. */
  readonly w: number;
  readonly h: number;
  /** The caption; markup. */
  readonly title?: string | null;
  /** "AP" approved, "RP" rejected, "AA" not yet judged. */
  readonly status: string;
  /** It has five stars. */
  readonly isStar: boolean;
  /** The name of the store. */
  readonly store: string;
  /** The empty text where nobody has said anything. */
  readonly lastComment: '' | { readonly dateComment: string };
  /** Whether the user has marked it as a favourite. */
  readonly liked: boolean;
}
