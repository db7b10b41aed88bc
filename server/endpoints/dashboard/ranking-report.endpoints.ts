/*
 * Serves the older report, where a page asks for each figure or chart by a request of its own.
 * Each handler turns the nested filters into a question, has answerTo compute the figures and
 * picks out or reshapes one part of them. Since no handler hands its figures to another, a page
 * that shows several charts has them computed once for each request. The ranking at the end is the
 * one that also searches, sorts and pages.
 */
import type {
  AverageAnswerTime,
  DoneRatio,
  RankingReportAnswer,
  ReasonCount,
  SpaceChart,
  StoreProgress,
} from '../../../src/interfaces/dashboard/ranking-report.ts';
import { is } from '../../body.ts';
import { executionTime, reviewTime } from '../../company/dashboard/figures.ts';
import { standingsBy } from '../../company/dashboard/profiles.ts';
import { matches, pageOf, sortedBy } from '../../paging.ts';
import type { Router } from '../../router.ts';
import { answerTo, FILTERS, questionOf } from './asked-figures.ts';
import { rankingColumns } from './ranking-rows.ts';
import {
  daysAndHours,
  reasonCounts,
  reportFigures,
  reportRow,
  spaceChart,
  storeProgress,
} from './ranking-report.ts';
import { summaryRecord } from './summary-record.ts';

/**
 * Shared by the routes below, so a change here touches all of them. The ranking spreads it and
 * replaces the body with a wider one.
 */
const demands = { needs: 'view_dashboard', body: FILTERS } as const;

/** The older report of indicators and ranking, one figure or chart at a time. */
export default function rankingReportEndpoints(router: Router): void {
  router.on('POST /indicatorsStores/getManualsOnTime', demands, (call): { ratio: number } => {
    // answerTo takes the flat question, not the nested filters of the body, hence questionOf in
    // each handler.
    const { figures } = answerTo(call, questionOf(call.body));
    return { ratio: figures.share(figures.onTime.length) };
  });

  router.on('POST /indicatorsStores/getQuality', demands, (call): { ratioApproved: number } => ({
    ratioApproved: answerTo(call, questionOf(call.body)).figures.tasks.quality,
  }));

  router.on('POST /indicatorsStores/getRework', demands, (call): { reworkMedia: number } => ({
    reworkMedia: answerTo(call, questionOf(call.body)).figures.tasks.averageRework,
  }));

  // Supervisors are measured by the time their reviews take, over all executions in the figures.
  // Any other profile, or none, is measured by execution time over the done ones. Either way
  // minutes are split into days and hours.
  router.on('POST /indicatorsStores/getAverageTime', demands, (call): AverageAnswerTime => {
    const { figures } = answerTo(call, questionOf(call.body));
    const isOfReviewers = call.body.filters.filterType === 'supervisor';
    return daysAndHours(isOfReviewers ? reviewTime(figures.executions) : executionTime(figures.done));
  });

  router.on('POST /indicatorsStores/getDoneRatio', demands, (call): DoneRatio => {
    // Just three shares of `resume` are read, so null stands where the newer summary passes its
    // latest entry.
    const { resume } = summaryRecord(answerTo(call, questionOf(call.body)).figures, null);
    return {
      doneRatio: resume.percentDone,
      notDoneRatio: resume.percentNotDone,
      notApplyRatio: resume.percentNotApply,
    };
  });

  router.on('POST /indicatorsStores/getStoreProgress', demands, (call): StoreProgress =>
    storeProgress(answerTo(call, questionOf(call.body)).figures),
  );

  // Reasons for not applying have a route of their own, because the one below accepts 'AP' and
  // 'RP' alone.
  router.on('POST /indicatorsStores/getNotApplyReasons', demands, (call): ReasonCount[] =>
    reasonCounts(answerTo(call, questionOf(call.body)).figures, 'NA'),
  );

  // The type stands in the path, which the body's checks do not cover. The checker made by
  // is.oneOf is therefore called by hand, with the name of the parameter as its second argument.
  router.on(
    'POST /indicatorsStores/getEvaluationReasons/:type',
    demands,
    (call): { data: ReasonCount[] } => ({
      data: reasonCounts(
        answerTo(call, questionOf(call.body)).figures,
        is.oneOf('AP', 'RP')(call.params.type, 'type'),
      ),
    }),
  );

  // The labels of the chart are written here on the server, so the language of the user goes along
  // with the figures.
  router.on('POST /indicatorsStores/getChart', demands, (call): { data: SpaceChart } => ({
    data: spaceChart(answerTo(call, questionOf(call.body)).figures, call.user.language),
  }));

  // The search stands beside `filters` in the body, not inside it.
  router.on(
    'POST /indicatorsStores/getRanking',
    { ...demands, body: { ...FILTERS, search: is.optional(is.text) } },
    (call): RankingReportAnswer => {
      // The same profile must go to the standings, the sort columns, the rows and the totals,
      // since it decides whether tasks or executions are counted.
      const profile = call.body.filters.filterType ?? 'store';
      const { figures, question } = answerTo(call, questionOf(call.body));
      // Names are matched before sorting and paging, so a search looks through the whole ranking
      // and not just the page on view.
      const standings = standingsBy(profile, figures, call.network, question.groups).filter(({ name }) =>
        matches(call.body.search, name),
      );
      // The order is fixed to '-done', and the page comes from the query string, unlike the newer
      // ranking, which reads both from the body.
      const { data, meta } = pageOf(
        sortedBy(standings, rankingColumns(profile), '-done'),
        call.query.get('page'),
      );
      // `acc` is computed from the whole figures, so it stays the same while the reader pages or
      // searches.
      return {
        data: data.map((standing) => reportRow(standing, profile, call)),
        acc: reportFigures(figures, profile),
        meta,
      };
    },
  );
}
