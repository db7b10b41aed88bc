import { inject, Injectable } from '@angular/core';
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

/** The lists from which the filters of reports and dashboards are filled. */
@Injectable({ providedIn: 'root' })
export class ReportFiltersService {
  private readonly http = inject(HttpService);

  getManuals(
    query: ReportManualsQuery,
  ): Promise<ApiResponse<readonly ReportManual[]> & { readonly meta: PagingMeta }> {
    return this.http.get('/report/manuals', query);
  }
}
