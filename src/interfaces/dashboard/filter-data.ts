import type { Dayjs } from 'dayjs/esm';
import type { FilterId } from '@/interfaces/filter-id';

/** "5S" are photos with five stars, "FV" favourites, which no filter offers. */
export type PhotoStatus = 'AP' | 'RP' | 'AA' | '5S' | 'FV';

/** By whom figures are narrowed and ranked: stores, reviewers, commercials, viewers or groups of stores. */
export type FilterProfile = 'store' | 'supervisor' | 'comercial' | 'viewer' | 'group';

/** What an indicator, a ranking or a spreadsheet covers. An empty list restricts nothing. */
export interface FilterData {
  /** The profile by which the data is narrowed and the ranking grouped. */
  readonly filterType: '' | FilterProfile;
  readonly manuals: readonly FilterId[];
  readonly groups: readonly FilterId[];
  readonly stores: readonly FilterId[];
  readonly spaces: readonly FilterId[];
  readonly categories: readonly FilterId[];
  readonly responsibles: readonly FilterId[];
  readonly comercials: readonly FilterId[];
  readonly viewers: readonly FilterId[];
  /** The dashboard holds the start of a day, the reports a text like "2026-03-01". */
  readonly startDate: Dayjs | string | null;
  readonly endDate: Dayjs | string | null;
  readonly photosStatus: PhotoStatus | readonly PhotoStatus[];
  readonly indicators: readonly string[];
  /** The dates count only once the user has set a period. */
  readonly dateChanged: boolean;
  readonly donePercent?: boolean;
}

/** The lists that count only together with a profile. */
export type ProfileLists = Pick<
  FilterData,
  'groups' | 'stores' | 'spaces' | 'responsibles' | 'comercials' | 'viewers'
>;

/** The body with which the dashboard asks for figures: of a `FilterData` only what is set. */
export interface DashParameters extends Partial<ProfileLists> {
  readonly manuals?: readonly FilterId[];
  readonly start?: FilterData['startDate'];
  readonly end?: FilterData['endDate'];
  readonly profile?: FilterProfile;
  readonly page?: number;
  readonly search?: string;
  /** A column, with "-" before it for descending. */
  readonly sort?: string;
  /** For reasons alone: of which kind, and how many. */
  readonly type?: ReasonKind;
  readonly size?: number;
  /** For spaces alone: by category. */
  readonly category?: true;
}

/** Why a task was approved with reservation, sent back, or does not apply to a store. */
export type ReasonKind = 'AP' | 'RP' | 'NA';
