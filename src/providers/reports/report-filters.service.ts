import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import type { FilterId } from '@/interfaces/filter-id';
import type { PagingMeta } from '@/interfaces/paging-meta';

/** A manual as the reports offer it. */
export interface ReportManual {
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

interface ReportManualsQuery {
  readonly name?: string;
  /** "YYYY-MM-DD" */
  readonly startDate: string;
  readonly endDate: string;
  /** Restricts the list to these manuals, unless it is empty. */
  readonly manualsId: readonly number[];
  readonly page: number;
}

/** A category of spaces, with the number of those that the chosen manuals use. */
export interface ReportSpaceCategory {
  readonly categoryId: FilterId;
  readonly nm_category: string;
  readonly totalSpace: number;
}

export interface ReportSpace {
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

interface ReportUser {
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

/** What all lists of stores are narrowed to. */
export interface ReportStoresScope {
  /** The ids of the manuals that the stores received; empty for all stores. */
  readonly manual: readonly FilterId[];
  /** Date and time with offset. */
  readonly start?: string;
  readonly end?: string;
}

interface ReportStoresQuery extends ReportStoresScope {
  readonly search?: string;
  /** Restricts the list to the stores of this group, unless it is empty. */
  readonly group?: FilterId;
  /** The same for those of one person. */
  readonly user?: FilterId;
  readonly page: number;
  readonly size?: number;
}

interface ReportStoreGroupsQuery extends ReportStoresScope {
  readonly search?: string;
  /** The id of the report profile, twice. */
  readonly profile: FilterId;
  readonly role: FilterId;
  readonly page: number;
}

type PagedResponse<T> = ApiResponse<readonly T[]> & { readonly meta: PagingMeta };

/** The lists from which the filters of reports and dashboards are filled. */
@Injectable({ providedIn: 'root' })
export class ReportFiltersService {
  private readonly http = inject(HttpService);

  getManuals(query: ReportManualsQuery): Promise<PagedResponse<ReportManual>> {
    return this.http.get('/report/manuals', query);
  }

  getSpaceCategories(query: {
    readonly search?: string;
    /** The ids of the manuals whose spaces are listed. */
    readonly manual: readonly FilterId[];
    readonly page: number;
  }): Promise<{
    readonly data: readonly ReportSpaceCategory[];
    readonly total: number;
    readonly last_page: number;
  }> {
    return this.http.get('/report/category/space', query);
  }

  getSpaces(query: {
    readonly manual: readonly FilterId[];
    /** The id of their category. */
    readonly group: FilterId;
    readonly page: number;
    readonly size: number;
  }): Promise<{ readonly data: readonly ReportSpace[]; readonly total: number }> {
    return this.http.post('/reports/filter/space', query);
  }

  getProfile(): Promise<readonly ReportProfile[]> {
    return this.http.get('/report/profiles');
  }

  getStores(query: ReportStoresQuery): Promise<PagedResponse<ReportFilterStore>> {
    return this.http.post('/reports/filter/store', query);
  }

  /** All groups at once. */
  getGroups(
    query: ReportStoreGroupsQuery,
  ): Promise<{ readonly data: readonly ReportFilterGroup[]; readonly totalGroup: number }> {
    return this.http.post('/reports/filter/group', query);
  }

  /** The people of the role for which the report profile stands. */
  getUsers(query: ReportStoreGroupsQuery): Promise<PagedResponse<ReportFilterUser>> {
    return this.http.post('/reports/filter/users/role', query);
  }
}
