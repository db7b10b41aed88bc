import { inject, Injectable } from '@angular/core';
import type { FilterId } from '@/components/filters/filter-item';
import { type ApiResponse, HttpService, type PagingMeta } from '@/http-service/http.service';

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

export interface ReportManualsQuery {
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

/** The lists from which the filters of reports and dashboards are filled. */
@Injectable({ providedIn: 'root' })
export class ReportFiltersService {
  private readonly http = inject(HttpService);

  getManuals(
    query: ReportManualsQuery,
  ): Promise<ApiResponse<readonly ReportManual[]> & { readonly meta: PagingMeta }> {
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
}
