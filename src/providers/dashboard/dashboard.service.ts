import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type { DashIndicators, DashIndicatorsType } from '@/interfaces/dashboard/dash-indicators';
import type { DashManualMonth } from '@/interfaces/dashboard/dash-manual';
import type { DashTaskAnswer, DashTaskStatus } from '@/interfaces/dashboard/dash-task';
import type { FilterId } from '@/interfaces/filter-id';
import type { PagingMeta } from '@/interfaces/paging-meta';
import { DashboardUtils, type ManualMonthGroup } from '@/util/dashboard/dashboard-utils';
import { type DateRange, periodUntilToday, queryDay } from '@/util/dates/days';
import { DashboardFiltersService } from './dashboard-filters.service';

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
  private readonly filters = inject(DashboardFiltersService);

  /** A store's tasks of the last year. `user` is the store's responsible, where head office asks. */
  getListTasksHome(
    statuses: readonly DashTaskStatus[],
    page = 1,
    size = 10,
    user?: number,
  ): Promise<DashTaskAnswer> {
    const days = daysOf(periodUntilToday('YEAR'));
    return this.http.get('/dash/store', { ...days, status: statuses.join(), size, page, user });
  }

  /** Under the store report's filter. */
  async getIndicators(type: DashIndicatorsType, user?: number): Promise<DashIndicators> {
    return this.http.get(path`/dash/indicators/${type}`, { ...(await this.filters.mapSearchParams()), user });
  }

  /** For a period of the caller's own, whatever that filter says. */
  getResults(type: DashIndicatorsType, range?: DateRange, user?: number): Promise<DashIndicators> {
    return this.http.get(path`/dash/indicators/${type}`, { ...(range && daysOf(range)), user });
  }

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

function daysOf({ from, to }: DateRange): Readonly<Record<'start' | 'end', string>> {
  return { start: queryDay(from), end: queryDay(to) };
}
