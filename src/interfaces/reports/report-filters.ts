import type { FilterId } from '../filter-id';

/** A manual as the reports offer it. */
export interface ReportableManual {
  readonly id: number;
  readonly name: string;
  readonly photo: string | null;
  readonly start: string;
  readonly end: string;
  /** The stores' deadline. */
  readonly endStore: string;
  /** Some of its photos are judged; without them there is nothing to report. */
  readonly evaluation: boolean;
}

/** A category of spaces, with the number of those that the chosen manuals use. */
export interface ReportSpaceCategory {
  readonly categoryId: FilterId;
  readonly nm_category: string;
  readonly totalSpace: number;
}

export interface ReportableSpace {
  readonly id: FilterId;
  readonly nm_space: string;
}

/** Whose stores a report covers. */
export interface ReportProfile {
  readonly id: FilterId;
  readonly title: string;
  /** The name of a drawing among the filters' icons. */
  readonly icon: string;
  /** The stores are chosen by group or by the people who look after them, not one by one. */
  readonly group: boolean;
}

export interface ReportUser {
  readonly id: FilterId;
  readonly userName: string;
  readonly photo: { readonly url: string } | null;
}

export interface ReportFilterStore {
  readonly id: FilterId;
  readonly name: string;
  /** Who works there and answers for it. */
  readonly user: ReportUser | null;
}

export interface ReportFilterGroup {
  readonly id: FilterId;
  readonly nm_group: string;
  readonly totalStore: number;
}

/** Somebody at head office who looks after stores. */
export interface ReportFilterUser {
  readonly user: ReportUser;
  readonly totalStore: number;
}

/** How a photo report is ordered. */
export interface ReportType {
  readonly id: FilterId;
  readonly title: string;
  readonly icon: string;
  readonly info: string;
}

/** Something that a photo report can show beside the photos. */
export interface ReportOption {
  readonly id: FilterId;
  readonly title: string;
  /** The description is markup. */
  readonly otherData: { readonly description: string; readonly image?: string };
}

export interface ReportOptionSection {
  readonly title: string;
  readonly options: readonly ReportOption[];
}

/** By keys whose order is that of the sections. */
export type ReportOptions = Readonly<Record<string, ReportOptionSection>>;
