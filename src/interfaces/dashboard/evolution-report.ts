import type { FilterId } from '../filter-id';

export type EvolutionIndicator = 'done' | 'onTime' | 'quality';

/** The three of people have their lists from the same request. */
export type EvolutionPeople = 'supervisor' | 'commercial' | 'viewer';
export type EvolutionGrouping = 'store' | 'group' | 'category' | EvolutionPeople;

/** What an evolution report is of. */
export interface EvolutionFilter {
  readonly indicator: EvolutionIndicator;
  readonly grouping: EvolutionGrouping;
  /** Of the items to compare, one to three. */
  readonly ids: readonly FilterId[];
  /** The first and the last month: "2026-03". */
  readonly startDate: string;
  readonly endDate: string;
}

/** What the filter dialog closes with, and the report opens with. */
export interface EvolutionFilterSelection {
  readonly filters: EvolutionFilter;
  /** The months as they are read: "mar/26". */
  readonly startDateDisplay: string;
  readonly endDateDisplay: string;
  /** The names of the chosen items stand in the text of their grouping; the others are empty. */
  readonly storesSelected: string;
  readonly groupsSelected: string;
  readonly categoriesSelected: string;
  readonly responsiblesSelected: string;
  readonly comercialsSelected: string;
  readonly viewersSelected: string;
}

export interface EvolutionPoint {
  /** A month like "2026-03", or a day where the period is one month. */
  readonly date: string;
  /** Percent. */
  readonly ratio: number;
}

/** In the order of time. */
export interface EvolutionSeries {
  readonly name: string;
  readonly data: readonly EvolutionPoint[];
}

export interface EvolutionRankingItem extends EvolutionSeries {
  /** Of a person. */
  readonly photo?: string | null;
  /** The groups of a person, as one text. */
  readonly group?: string;
  /** Of a store or a group of stores. */
  readonly responsible?: string;
  readonly deleted: boolean;
}
