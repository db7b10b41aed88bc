import type { PagingMeta } from '../paging-meta';
import type { AnnouncementStoreStatus } from './announcement';
import type { AttachmentMetric } from './announcement-attachment';

/** A list, or a record whose values are its entries. `Object.values` reads both in the right order. */
export type KeyedList<Entry> = readonly Entry[] | Readonly<Record<string, Entry>>;

/** Results are added up by store group, by supervisor ("vm") or by commercial user. */
export type Grouping = 'group' | 'vm' | 'commercial';

/** The lists of the results page. */
export type ResultsTab = Grouping | 'store';

/** Which results of an announcement are wanted. A list that is empty or left out keeps all. */
export interface ResultsQuery {
  /** The announcement's. */
  readonly id: number;
  /** Empty for a user who may see none. */
  readonly grouping?: Grouping | 'comercial' | '';
  readonly status?: readonly AnnouncementStoreStatus[];
  readonly groups?: readonly number[];
  /** The supervisors. A question for grouped results calls them `vms`. */
  readonly responsibles?: readonly number[];
  readonly vms?: readonly number[];
  readonly commercials?: readonly number[];
  readonly search?: string | null;
  /** A column's name, after "-" when descending. */
  readonly sort?: string | null;
  readonly page?: number;
}

export interface ResultsPage<Row> {
  readonly data: KeyedList<Row>;
  readonly meta: PagingMeta;
}

/** How many stores are in one state. */
export interface ReadingShare {
  readonly code: AnnouncementStoreStatus;
  readonly quantity: number;
  readonly percentage: number;
}

/** The first entry of each list counts. */
export type ReadingStatusSummary<Share = ReadingShare> = Readonly<
  Record<AnnouncementStoreStatus, readonly Share[]>
>;

/** The stores of one group, supervisor or commercial user, added up. */
export interface GroupingResult {
  readonly id: number;
  readonly name: string;
  readonly total: number;
  readonly status: ReadingStatusSummary<Pick<ReadingShare, 'code' | 'quantity'>>;
  readonly nvTotal: number;
  readonly abTotal: number;
  readonly ldTotal: number;
  readonly ldPercent: number;
  /** The average, in words. */
  readonly readingTimeText: string | null;
  /** These four of a person only. */
  readonly photo?: string | null;
  readonly role?: string;
  readonly email?: string | null;
  readonly phone?: string | null;
}

export interface StoreResult {
  readonly id: number;
  readonly name: string;
  readonly address: string;
  readonly statusCode: AnnouncementStoreStatus;
  /** The state in words, and since when. */
  readonly status: string;
  readonly dateStatus: string | null;
  readonly readingTimeText: string | null;
  /** `type_media` is the attachment's type, in any letter case. */
  readonly metrics: readonly (AttachmentMetric & { readonly type_media: string })[];
  /** Who answers for the store. */
  readonly userFull: {
    readonly id: number;
    readonly userName: string;
    readonly photo: { readonly url: string } | null;
    readonly roleParentDesc: string;
  };
  readonly email: string;
  readonly phones?: readonly string[] | null;
}

export interface AnnouncementReportEntry {
  readonly stores: KeyedList<AnnouncementReportStore>;
}

export interface AnnouncementReportStore extends Pick<StoreResult, 'id' | 'name' | 'status' | 'phones'> {
  readonly code: AnnouncementStoreStatus;
  /** The name of whoever answers for the store. */
  readonly user: string;
}

/** A row of the grouped results as the reading report takes it. */
export interface ReportedGroup extends Pick<GroupingResult, 'id' | 'name' | 'photo'> {
  readonly qtdStores: number;
  /** A list of one for each state. */
  readonly status: readonly (readonly (Pick<ReadingShare, 'code' | 'quantity'> & {
    readonly percent: number;
  })[])[];
}

/** A group to which an announcement goes. */
export interface AnnouncementGroup {
  readonly id: number;
  readonly nm_group: string;
}

export interface AnnouncementFilterOptions {
  readonly groups: KeyedList<{ readonly id: number; readonly groupName: string }>;
  readonly vms: KeyedList<{ readonly id: number; readonly userName: string }>;
  readonly commercials: KeyedList<{ readonly id: number; readonly userName: string }>;
}

/** What the filter dialog of the results closes with. */
export interface AnnouncementResultsFilter extends Required<
  Pick<ResultsQuery, 'status' | 'groups' | 'responsibles' | 'commercials'>
> {
  readonly grouping: Grouping | '';
}

export interface AnnouncementSpreadsheet {
  /** A whole address. */
  readonly url: string;
  readonly fileName: string;
}
