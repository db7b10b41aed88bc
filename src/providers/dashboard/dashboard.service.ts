import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type { User } from '@/interfaces/account/user';
import type { DashCategory, DashCategoryPage } from '@/interfaces/dashboard/dash-category';
import type { DashEvolution } from '@/interfaces/dashboard/dash-evolution';
import type { DashIndicators, DashIndicatorsType } from '@/interfaces/dashboard/dash-indicators';
import type { DashManualMonth } from '@/interfaces/dashboard/dash-manual';
import type { DashReasonAnswer, DashReasonStatus } from '@/interfaces/dashboard/dash-reason';
import type {
  DashGrouping,
  DashResponsibleAnswer,
  DashStoresOrder,
} from '@/interfaces/dashboard/dash-responsible';
import type { DashTaskAnswer, DashTaskStatus } from '@/interfaces/dashboard/dash-task';
import type { FilterId } from '@/interfaces/filter-id';
import type { PagingMeta } from '@/interfaces/paging-meta';
import { DashboardUtils, type ManualMonthGroup } from '@/util/dashboard/dashboard-utils';
import { type DateRange, periodUntilToday, queryDay } from '@/util/dates/days';
import type { FilterItem } from '@/util/filters/filter-item';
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

/** Tells, once a page has come, the ids of what is chosen. */
type ChosenIds = () => readonly FilterId[] | Promise<readonly FilterId[]>;

interface CategoriesQuery {
  readonly page: number;
  readonly selectedOptions: ChosenIds;
}

interface DashStoresQuery {
  /** The one who is signed in. */
  readonly user: Pick<User, 'id'>;
  readonly sort: DashStoresOrder;
  readonly filter?: string | null;
  readonly page: number;
  /** Not for the stores of one card, whose id stands under its own grouping. */
  readonly type?: DashGrouping;
  readonly group?: number;
  readonly comercial?: number;
  readonly vm?: number;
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

  /** Like all that name no period, under the store report's filter. */
  getListTasks(
    statuses: readonly DashTaskStatus[],
    page = 1,
    size = 10,
    user?: number,
  ): Promise<DashTaskAnswer> {
    return this.getFiltered('/dash/store', { status: statuses.join(), size, page, user });
  }

  getIndicators(type: DashIndicatorsType, user?: number): Promise<DashIndicators> {
    return this.getFiltered(path`/dash/indicators/${type}`, { user });
  }

  getReasons(status: DashReasonStatus, page = 1, size = 10, user?: number): Promise<DashReasonAnswer> {
    return this.getFiltered(path`/dash/reasons/${status}`, { size, page, user });
  }

  getQualityEvolution(page = 1, size = 10, user?: number): Promise<DashEvolution> {
    return this.getFiltered('/dash/evolution', { size, page, user });
  }

  /** For a period of the caller's own, whatever that filter says. */
  getResults(type: DashIndicatorsType, range?: DateRange, user?: number): Promise<DashIndicators> {
    return this.http.get(path`/dash/indicators/${type}`, { ...(range && daysOf(range)), user });
  }

  /** The stores of a head office's user, by group, person or store; or those of one card of such a listing. */
  getListStores({ user, filter, ...query }: DashStoresQuery): Promise<DashResponsibleAnswer> {
    return this.http.get('/dash/responsible', { ...query, user: user.id, filter: filter || null });
  }

  /** The modules of the user's company, by the names that the server shows. */
  getTypeFilter(): Promise<readonly string[]> {
    return this.http.get('/dash/indicators/modules');
  }

  /** One page of categories for a picker. */
  async getCategoriesFilter({ page, selectedOptions }: CategoriesQuery): Promise<{
    readonly data: readonly FilterItem<DashCategory>[];
    readonly meta: PagingMeta;
  }> {
    const { data, ...meta } = await this.getCategoryFilter(page);
    return { data: DashboardUtils.formatListCategory(data, await selectedOptions()), meta };
  }

  /** With so few categories there is no point in a filter. */
  async hideCategoryFilter(): Promise<boolean> {
    const { data } = await this.getCategoryFilter(1);
    return data.length <= 2;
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
  async getListManualFilter({
    listManuals,
    selectedOptions,
    ...query
  }: DashManualsQuery & {
    readonly listManuals: readonly ManualMonthGroup[];
    readonly selectedOptions: ChosenIds;
  }): Promise<{ readonly data: readonly ManualMonthGroup[]; readonly meta: PagingMeta }> {
    const { data, meta } = await this.getManualFilter(query);
    return { data: DashboardUtils.updateListManuals(data, listManuals, await selectedOptions()), meta };
  }

  private getCategoryFilter(page: number): Promise<DashCategoryPage> {
    return this.http.get('/dash/categories', { page });
  }

  private async getFiltered<Answer>(address: string, params: object): Promise<Answer> {
    return this.http.get(address, { ...(await this.filters.mapSearchParams()), ...params });
  }
}

function daysOf({ from, to }: DateRange): Readonly<Record<'start' | 'end', string>> {
  return { start: queryDay(from), end: queryDay(to) };
}
