/*
 * Turns each question about store figures into one HTTP call below "/indicatorsStores" and returns
 * its promise untouched, so a failure reaches the caller as it is. The body has two shapes: the
 * dashboard and evolution calls send their parameters bare, while the others wrap them in a
 * `filters` field. The lists to choose from for the evolution report are read by GET. The two
 * exports alone pass their filters through forExport first. The class keeps no state between
 * calls, so they may come in any order.
 */
import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import type { DashCategory } from '@/interfaces/dashboard/dash-category';
import type {
  EvolutionFilter,
  EvolutionPeople,
  EvolutionPoint,
  EvolutionRankingItem,
  EvolutionSeries,
} from '@/interfaces/dashboard/evolution-report';
import type { DashParameters, FilterData } from '@/interfaces/dashboard/filter-data';
import type { IndicatorsSummary } from '@/interfaces/dashboard/indicators-summary';
import type { RankingAnswer } from '@/interfaces/dashboard/ranking';
import type {
  AverageAnswerTime,
  DoneRatio,
  RankingReportAnswer,
  ReasonCount,
  SpaceChart,
  StoreProgress,
} from '@/interfaces/dashboard/ranking-report';
import type { ReasonShareAnswer } from '@/interfaces/dashboard/reason-share';
import type { ListedGroup, ListedStore, ListedUser } from '@/interfaces/reports/report-lists';
import type { SpaceQualityRow } from '@/interfaces/dashboard/space-quality';

/** A spreadsheet below the address of the stored files. Without a path the server is still at it. */
interface StoredSheet {
  readonly path?: string | null;
}

/** How a company's stores do with their manuals: for the dashboard, the older ranking report and the evolution report. */
@Injectable({ providedIn: 'root' })
export class IndicatorsStoresService {
  private readonly http = inject(HttpService);

  /**
   * The parameters are the body itself, as in the next three methods; wrapping them in `filters`
   * would change what the server receives.
   */
  getSummaryDashboard(filters: DashParameters): Promise<ApiResponse<IndicatorsSummary>> {
    return this.http.post('/indicatorsStores/resume', filters);
  }

  getReasonDashboard(filters: DashParameters): Promise<ReasonShareAnswer> {
    return this.http.post('/indicatorsStores/reason', filters);
  }

  getsSpacesDashboard(filters: DashParameters): Promise<readonly SpaceQualityRow[]> {
    return this.http.post('/indicatorsStores/spaces', filters);
  }

  getRankingDashboard(filters: DashParameters): Promise<RankingAnswer> {
    return this.http.post('/indicatorsStores/ranking', filters);
  }

  /**
   * The argument is evaluated before the post starts, so changes that the caller makes to its
   * record after this call do not reach the request.
   */
  exportXlsxNew(filters: FilterData): Promise<StoredSheet> {
    return this.http.post('/indicatorsStores/exportXlsxNew', { filters: forExport(filters) });
  }

  /**
   * The ratio may come as a number or as text, so a caller has to convert it before calculating;
   * the same goes for the rework and quality figures below.
   */
  getManualsOnTime(filters: FilterData): Promise<{ readonly ratio: number | string }> {
    return this.http.post('/indicatorsStores/getManualsOnTime', { filters });
  }

  getRework(filters: FilterData): Promise<{ readonly reworkMedia: number | string }> {
    return this.http.post('/indicatorsStores/getRework', { filters });
  }

  getQuality(filters: FilterData): Promise<{ readonly ratioApproved: number | string }> {
    return this.http.post('/indicatorsStores/getQuality', { filters });
  }

  /** How long those of the profile "store" or "supervisor" take to answer. */
  getAverageTime(filters: FilterData): Promise<AverageAnswerTime> {
    return this.http.post('/indicatorsStores/getAverageTime', { filters });
  }

  getstoreProgressChart(filters: FilterData): Promise<StoreProgress> {
    return this.http.post('/indicatorsStores/getStoreProgress', { filters });
  }

  /**
   * The answer is the bare list, whereas the approval and rejection reasons below come inside an
   * ApiResponse, so callers cannot treat the three alike.
   */
  getNotApplyReasonsChart(filters: FilterData): Promise<readonly ReasonCount[]> {
    return this.http.post('/indicatorsStores/getNotApplyReasons', { filters });
  }

  /**
   * Shares its route with the rejection reasons; only the last segment, AP here and RP there,
   * tells them apart.
   */
  getApprovalReasonsChart(filters: FilterData): Promise<ApiResponse<readonly ReasonCount[]>> {
    return this.http.post('/indicatorsStores/getEvaluationReasons/AP', { filters });
  }

  getRejectionReasonsChart(filters: FilterData): Promise<ApiResponse<readonly ReasonCount[]>> {
    return this.http.post('/indicatorsStores/getEvaluationReasons/RP', { filters });
  }

  getResumeChart(filters: FilterData): Promise<DoneRatio> {
    return this.http.post('/indicatorsStores/getDoneRatio', { filters });
  }

  /** The quality of each space. */
  getChart(filters: FilterData): Promise<ApiResponse<SpaceChart>> {
    return this.http.post('/indicatorsStores/getChart', { filters });
  }

  /**
   * The search text goes into the body, as null when none is given, while the page travels apart
   * from it as the third argument. Page has no default here, unlike in the evolution ranking.
   */
  getRanking(
    filters: FilterData,
    page: number,
    textSearch: string | null = null,
  ): Promise<RankingReportAnswer> {
    return this.http.post('/indicatorsStores/getRanking', { filters, search: textSearch }, { page });
  }

  exportXlsx(filters: FilterData): Promise<StoredSheet> {
    return this.http.post('/indicatorsStores/exportXlsx', { filters: forExport(filters) });
  }

  /**
   * Takes an EvolutionFilter, not the FilterData of the methods above, and sends it unwrapped; the
   * comparison and the ranking below take the same record.
   */
  getEvolutionReportGeneral(filters: EvolutionFilter): Promise<ApiResponse<readonly EvolutionPoint[]>> {
    return this.http.post('/indicatorsStores/evolution', filters);
  }

  /** One series for each chosen item. */
  getEvolutionReportComparison(filters: EvolutionFilter): Promise<ApiResponse<readonly EvolutionSeries[]>> {
    return this.http.post('/indicatorsStores/evolution/comparison', filters);
  }

  /**
   * The answer's total stands in `meta` beside one page of items, so a caller that wants more has
   * to ask again with the next page number.
   */
  getEvolutionReportRanking(
    filters: EvolutionFilter,
    page = 1,
  ): Promise<{ readonly data: readonly EvolutionRankingItem[]; readonly meta: { readonly total: number } }> {
    return this.http.post('/indicatorsStores/evolution/ranking', filters, { page });
  }

  /** What can be compared between two months like "2026-03". */
  getStoreEvolutionFilter(startDate: string, endDate: string): Promise<ApiResponse<readonly ListedStore[]>> {
    return this.http.get('/indicatorsStores/evolution/filters/store', { startDate, endDate });
  }

  getGroupEvolutionFilter(startDate: string, endDate: string): Promise<ApiResponse<readonly ListedGroup[]>> {
    return this.http.get('/indicatorsStores/evolution/filters/group', { startDate, endDate });
  }

  /**
   * Unlike the other three lists this one needs a grouping, which says what kind of people to list
   * and goes along with the two months.
   */
  getUserEvolutionFilter(
    startDate: string,
    endDate: string,
    grouping: EvolutionPeople,
  ): Promise<ApiResponse<readonly ListedUser[]>> {
    return this.http.get('/indicatorsStores/evolution/filters/user', { startDate, endDate, grouping });
  }

  getCategoryEvolutionFilter(
    startDate: string,
    endDate: string,
  ): Promise<ApiResponse<readonly DashCategory[]>> {
    return this.http.get('/indicatorsStores/evolution/filters/category', { startDate, endDate });
  }
}

/** A copy of its own, because the caller's record goes on with all its lists, and may gain a manual meanwhile. */
function forExport(filters: FilterData): FilterData {
  // The round trip through JSON copies nested lists too; a spread alone would still share
  // `manuals` with the caller. It also drops undefined fields and turns a Date into its ISO text,
  // as sending the body as JSON would.
  const copy: FilterData = JSON.parse(JSON.stringify(filters));
  // Only the list that fits the grouping is kept. With responsibles [2] and stores [1], "store"
  // and "comercial" send [] and [1], and "supervisor" sends [2] and [].
  switch (copy.filterType) {
    case 'store':
    case 'comercial':
      return { ...copy, responsibles: [] };
    case 'supervisor':
      return { ...copy, stores: [] };
    // Other groupings, "group" among them, keep both lists: the same record sends [2] and [1].
    default:
      return copy;
  }
}
