import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import type { DashManualMonth } from '@/interfaces/dashboard/dash-manual';
import type { FilterId } from '@/interfaces/filter-id';
import type { PagingMeta } from '@/interfaces/paging-meta';
import { DashboardUtils, type ManualMonthGroup } from '@/util/dashboard/dashboard-utils';

interface DashManualsQuery {
  readonly name?: string;
  /** Two digits. */
  readonly month?: string;
  readonly year?: string;
  /** "YYYY-MM-DD" */
  readonly startDate?: string;
  readonly endDate?: string;
  readonly page: number;
}

/** What the dashboards show, and the lists from which their filters are filled. */
@Injectable({ providedIn: 'root' })
export class DashboardService {
  private readonly http = inject(HttpService);

  /** The manuals by month, in the order in which to show them. */
  getManualFilter({
    name,
    month,
    year,
    startDate,
    endDate,
    page,
  }: DashManualsQuery): Promise<
    ApiResponse<Readonly<Record<string, DashManualMonth>>> & { readonly meta: PagingMeta }
  > {
    return this.http.get('/dash/manuals', {
      name: name || null,
      month: month || null,
      year: year || null,
      startDate: startDate || null,
      endDate: endDate || null,
      page,
    });
  }

  /**
   * One page of manuals for a list that shows them by month. Those of a month in `listManuals`, the pages before,
   * join it; the answer holds the months that are new.
   */
  async getListManualFilterDashboardRanking({
    listManuals,
    selectedOptions,
    ...query
  }: DashManualsQuery & {
    readonly listManuals: readonly ManualMonthGroup[];
    readonly selectedOptions: readonly FilterId[];
  }): Promise<{ readonly data: readonly ManualMonthGroup[]; readonly meta: PagingMeta }> {
    const { data, meta } = await this.getManualFilter(query);
    return { data: DashboardUtils.updateListManuals(data, listManuals, selectedOptions), meta };
  }
}
