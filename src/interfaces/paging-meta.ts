/** Where a page stands in its list. Pages and rows count from 1. */
export interface PagingMeta {
  /** Count of the rows over all pages. */
  readonly total: number;
  readonly per_page: number;
  readonly current_page: number;
  readonly last_page: number;
  /** The places of the page's first and last row; a page without rows has none. */
  readonly from: number | null;
  readonly to: number | null;
}

/** What some lists send in place of `PagingMeta`, as `pagination` of their `meta`. */
export interface Pagination extends Pick<PagingMeta, 'total' | 'per_page' | 'current_page'> {
  readonly total_pages: number;
}
