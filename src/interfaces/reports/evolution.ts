import type { FilterId } from '../filter-id';
import type { PagingMeta } from '../paging-meta';

/** The part of the tasks that was done, that was done before the deadline, or how well it was judged. */
export type EvolutionIndicator = 'done' | 'onTime' | 'quality';

export type EvolutionGrouping = 'store' | 'group' | 'supervisor' | 'commercial' | 'viewer' | 'category';

/** What an evolution report is of. */
export interface EvolutionFilter {
  readonly indicator: EvolutionIndicator;
  readonly grouping: EvolutionGrouping;
  /** Of the items to compare, one to three. */
  readonly ids: readonly FilterId[];
  /** The first and the last month, "2026-03". */
  readonly startDate: string;
  readonly endDate: string;
}

/** What the filter dialog closes with, the report opens with, and the dialog takes back to change it. */
export interface EvolutionFilterSelection {
  readonly filters: EvolutionFilter;
  /** As they are read: "mar/26". */
  readonly startDateDisplay: string;
  readonly endDateDisplay: string;
  /** The names of the chosen items, in the text of their grouping; the others are empty. */
  readonly storesSelected: string;
  readonly groupsSelected: string;
  readonly categoriesSelected: string;
  readonly responsiblesSelected: string;
  readonly comercialsSelected: string;
  readonly viewersSelected: string;
}

export interface EvolutionPoint {
  /** The first day of a month, or a day where the report is of a single month: "2026-03-01". */
  readonly date: string;
  /** From 0 to 100. */
  readonly ratio: number;
}

/** One of the compared items. */
export interface EvolutionSeries {
  readonly name: string;
  /** In the order of time. */
  readonly data: readonly EvolutionPoint[];
}

export interface EvolutionRankingItem extends EvolutionSeries {
  /** Of a person: their picture, and their groups as one text. */
  readonly photo?: string | null;
  readonly group?: string | null;
  /** Who answers for a store or a group. */
  readonly responsible?: string | null;
  readonly deleted?: boolean;
}

export interface EvolutionRankingPage {
  readonly data: readonly EvolutionRankingItem[];
  readonly meta: Pick<PagingMeta, 'total'>;
}

/** What can be compared, in the lists of the filter dialog. */
export interface EvolutionStore {
  readonly id: number;
  readonly nm_store: string;
}

export interface EvolutionGroup {
  readonly id: number;
  readonly nm_group: string;
}

export interface EvolutionUser {
  readonly id: number;
  readonly full_name: string;
}

export interface EvolutionCategory {
  readonly id: number;
  readonly categoryName: string;
}
