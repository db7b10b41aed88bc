import type { PagingMeta } from '@/interfaces/paging-meta';

/** A category of spaces, as the filters offer it. */
export interface DashCategory {
  readonly id: number;
  readonly categoryName: string;
}

export interface DashCategoryPage extends PagingMeta {
  readonly data: readonly DashCategory[];
}
