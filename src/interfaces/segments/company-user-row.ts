import type { Pagination, PagingMeta } from '../paging-meta';

export interface SegmentName {
  readonly id: number;
  readonly name: string;
}

/** A single one may come without its list. */
export type SegmentNames = SegmentName | readonly SegmentName[] | null;

export interface CompanyUserRow {
  readonly id: number;
  readonly fullName: string;
  /** Read with `photoOf`. */
  readonly avatar?: string | null;
  readonly role: string;
  readonly email?: string;
  readonly phone?: string;
  /** "0" for somebody who is switched off. */
  readonly status?: string;
  readonly groups?: number;
  readonly stores?: number;
  readonly segmentations_level1?: SegmentNames;
  readonly segmentations_level2?: SegmentNames;
  readonly segmentations_level3?: SegmentNames;
}

export interface CompanyUserList {
  readonly data: readonly CompanyUserRow[];
  readonly meta: PagingMeta | { readonly pagination: Pagination };
}
