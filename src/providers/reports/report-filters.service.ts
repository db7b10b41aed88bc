import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type { FilterId } from '@/interfaces/filter-id';
import type { PagingMeta } from '@/interfaces/paging-meta';
import type { PhotoReportEvent, PhotoReportRequest } from '@/interfaces/reports/photo-report';
import type {
  ReportFilterGroup,
  ReportFilterStore,
  ReportFilterUser,
  ReportableManual,
  ReportOptions,
  ReportProfile,
  ReportableSpace,
  ReportSpaceCategory,
  ReportType,
} from '@/interfaces/reports/report-filters';

interface ReportManualsQuery {
  readonly name?: string;
  /** "YYYY-MM-DD" */
  readonly startDate: string;
  readonly endDate: string;
  /** Restricts the list to these manuals, unless it is empty. */
  readonly manualsId: readonly FilterId[];
  readonly page: number;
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

/** The lists from which the filters of reports and dashboards are filled, and the photo reports themselves. */
@Injectable({ providedIn: 'root' })
export class ReportFiltersService {
  private readonly http = inject(HttpService);

  getManuals(query: ReportManualsQuery): Promise<PagedResponse<ReportableManual>> {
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
    readonly manual: FilterId | readonly FilterId[];
    /** The id of their category. */
    readonly group: FilterId;
    readonly page: number;
    readonly size: number;
  }): Promise<{
    readonly data: readonly ReportableSpace[];
    readonly total: number;
    readonly last_page: number;
  }> {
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

  getTypes(): Promise<readonly ReportType[]> {
    return this.http.get('/report/types');
  }

  /** What a report of the type with this id can show beside the photos. */
  getCustom(query: { readonly type: FilterId }): Promise<ReportOptions> {
    return this.http.get('/report/custom', query);
  }

  /** The user hears by e-mail when the report is ready. */
  generateReport(request: PhotoReportRequest): Promise<unknown> {
    return this.http.post('/reports/photos', request);
  }

  /** The report behind an e-mailed link. */
  async getReportData(hash: string): Promise<PhotoReportEvent> {
    return this.http.get(path`/report/event/${hash}`);
  }

  /** What the user thinks of the photo reports, in 1 to 5 stars and in words. */
  saveFeedback(note: number, comment: string): Promise<unknown> {
    return this.http.post('/feedback/add', { note, comment });
  }
}
