/*
 * Holds the loads behind the ranking report, for its figures, its charts and the paged ranking,
 * which all read the filters when they ask. Single loads are built by read and started in two
 * groups, by getIndicators and getCharts; the ranking belongs to neither group and has to be
 * started on its own. Failures of all of them end in fail. The fields use inject, so an instance
 * can only be made in an injection context.
 */
import { inject } from '@angular/core';
import type { FilterData } from '@/interfaces/dashboard/filter-data';
import type {
  RankingReportAnswer,
  RankingReportFigures,
  RankingReportRow,
} from '@/interfaces/dashboard/ranking-report';
import { IndicatorsStoresService } from '@/providers/dashboard/indicators-stores.service';
import { FailureService } from '@/util/failure/failure.service';
import { tellAndLeave } from '@/util/failure/tell-and-leave';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { SortedList } from '@/util/paged-list/sorted-list';
import { PlatformService } from '@/util/platform/platform.service';

/** All that the page shows. The first load to fail closes it. */
export class RankingReport {
  private readonly failure = inject(FailureService);
  private readonly service = inject(IndicatorsStoresService);
  private readonly isWeb = inject(PlatformService).isWeb;
  private readonly leave = tellAndLeave();

  readonly manualsOnTime = this.read((filters) => this.service.getManualsOnTime(filters));
  readonly quality = this.read((filters) => this.service.getQuality(filters));
  readonly rework = this.read((filters) => this.service.getRework(filters));
  /**
   * The same request serves stores and supervisors. The filterType goes into a copy, so the shared
   * filters stay unchanged.
   */
  readonly averageTimeStore = this.read((filters) =>
    this.service.getAverageTime({ ...filters, filterType: 'store' }),
  );
  readonly averageTimeSupervisor = this.read((filters) =>
    this.service.getAverageTime({ ...filters, filterType: 'supervisor' }),
  );

  readonly resume = this.read((filters) => this.service.getResumeChart(filters));
  readonly storeProgress = this.read((filters) => this.service.getstoreProgressChart(filters));
  /**
   * getCharts walks over the values, so a reason added here is loaded with the rest. Approval and
   * rejection come wrapped in an answer, of which only data is kept.
   */
  readonly reasons = {
    notApply: this.read((filters) => this.service.getNotApplyReasonsChart(filters)),
    approval: this.read(async (filters) => (await this.service.getApprovalReasonsChart(filters)).data),
    rejection: this.read(async (filters) => (await this.service.getRejectionReasonsChart(filters)).data),
  };
  /** A phone shows them in a dialog, which loads them itself. */
  readonly spaces = this.read(async (filters) => (await this.service.getChart(filters)).data);

  readonly ranking = new SortedList<keyof RankingReportFigures, RankingReportRow, RankingReportAnswer>(
    new PagedList(async (page) => readPage(await this.service.getRanking(this.filters(), page)), {
      // Not built by read, so the list needs its own way to fail.
      onFailure: (error) => this.fail(error),
    }),
    '-done',
  );

  /**
   * Takes a function instead of a value, so that each load sees the filters of the moment. The
   * fields only keep it for later and do not call it while the object is being built.
   */
  constructor(readonly filters: () => FilterData) {}

  /** Once for each page. */
  getIndicators(): void {
    const { manualsOnTime, quality, rework, averageTimeStore, averageTimeSupervisor } = this;
    // All five start together and none waits for another, so one that fails does not hold back the
    // rest.
    for (const load of [manualsOnTime, quality, rework, averageTimeStore, averageTimeSupervisor]) {
      void load.reload();
    }
  }

  /** Each time the user comes to them. */
  getCharts(): void {
    const charts = [this.resume, this.storeProgress, ...Object.values(this.reasons)];
    // The spaces join only on the web, so a phone is spared a request for what it does not show
    // here.
    for (const load of this.isWeb ? [...charts, this.spaces] : charts) void load.reload();
  }

  /**
   * The filters are read on each run, so changed filters take effect with the next reload, without
   * a new load object.
   */
  private read<Answer>(ask: (filters: FilterData) => Promise<Answer>): LatestLoad<Answer> {
    return new LatestLoad(() => ask(this.filters()), { onFailure: (error) => this.fail(error) });
  }

  private fail(error: unknown): void {
    // Leaving is handed over as a step for the failure service to run. The loads share one leave
    // function, made once with the object, so several failures at the same time all go through the
    // same one.
    void this.failure.report(error, () => this.leave(error));
  }
}
