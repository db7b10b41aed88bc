/*
 * Registers the dashboard's routes for the summary, the reasons, the spaces, the ranking and the
 * spreadsheet export. Handlers pass the call and a question to answerTo, take figures from its
 * answer and leave the shaping to a helper such as summaryRecord or reasonShares. The ranking goes
 * a step further: it takes the question from that answer and computes figures anew over a wider
 * set of stores. Nothing is kept between calls.
 */
import type { IndicatorsSummary } from '../../../src/interfaces/dashboard/indicators-summary.ts';
import type { RankingAnswer } from '../../../src/interfaces/dashboard/ranking.ts';
import type { ReasonShareAnswer } from '../../../src/interfaces/dashboard/reason-share.ts';
import type { SpaceQualityRow } from '../../../src/interfaces/dashboard/space-quality.ts';
import { is } from '../../body.ts';
import { standingsBy } from '../../company/dashboard/profiles.ts';
import { figuresOf, manualsFor, storesFor } from '../../company/dashboard/question.ts';
import { matches, pageOf, sortedBy } from '../../paging.ts';
import type { Router } from '../../router.ts';
import { writeSpreadsheet } from '../../spreadsheet.ts';
import { answerTo, ASKED, FILTERS, questionOf } from './asked-figures.ts';
import { indicatorSheets } from './indicator-sheets.ts';
import { rankingAverages, rankingColumns, rankingRow } from './ranking-rows.ts';
import { reasonShares } from './reason-shares.ts';
import { categoryRows, spaceRows } from './space-rows.ts';
import { summaryRecord } from './summary-record.ts';

const needs = 'view_dashboard';

/** How the stores do with their manuals. A store learns of itself alone, but sees where it stands among the others. */
export default function indicatorsEndpoints(router: Router): void {
  router.on('POST /indicatorsStores/resume', { needs, body: ASKED }, (call): { data: IndicatorsSummary } => {
    // The summary alone needs `latest` beside the figures; the other handlers here leave it out.
    const { figures, latest } = answerTo(call, call.body);
    return { data: summaryRecord(figures, latest) };
  });

  // The kind of reason is checked with the body, so reasonShares can use it as a key without a
  // fallback. Without a size the answer lists all reasons.
  router.on(
    'POST /indicatorsStores/reason',
    { needs, body: { ...ASKED, type: is.oneOf('AP', 'RP', 'NA'), size: is.optional(is.number) } },
    (call): ReasonShareAnswer =>
      reasonShares(answerTo(call, call.body).figures.tasks, call.body.type, call.body.size),
  );

  // The flag picks the function before it is called. Both take the same figures, so a missing flag
  // simply means rows by space.
  router.on(
    'POST /indicatorsStores/spaces',
    { needs, body: { ...ASKED, category: is.optional(is.flag) } },
    (call): SpaceQualityRow[] =>
      (call.body.category ? categoryRows : spaceRows)(answerTo(call, call.body).figures),
  );

  router.on(
    'POST /indicatorsStores/ranking',
    {
      needs,
      body: {
        ...ASKED,
        page: is.optional(is.number),
        search: is.optional(is.text),
        sort: is.optional(is.text),
      },
    },
    (call): RankingAnswer => {
      // A caller with a store is ranked among stores whatever profile the body names. Others get
      // the profile they ask for, or 'store' when they name none.
      const { network, store, body } = call;
      const profile = (!store && body.profile) || 'store';
      // storesFor is given null in place of the caller's store, and a store's own filters are
      // replaced by an empty object. With the caller's store passed here, the ranking would lose
      // the others it is compared with.
      const figures = figuresOf(
        manualsFor(network, store, answerTo(call, body).question),
        body,
        storesFor(network, null, store ? {} : body),
      );
      // The search comes before the paging, so `meta` describes the matches. The averages in `acc`
      // are taken from the figures and change neither with the search nor with the page.
      const found = standingsBy(profile, figures, network, body.groups).filter(({ name }) =>
        matches(body.search, name),
      );
      // Sorting must precede paging, or each page would be ordered only within itself. Without a
      // wish the order is '-quality'.
      const { data, meta } = pageOf(
        sortedBy(found, rankingColumns(profile), body.sort ?? '-quality'),
        body.page,
      );
      return {
        data: data.map((standing) => rankingRow(standing, profile, store)),
        acc: rankingAverages(figures, profile),
        meta,
      };
    },
  );

  // The older ranking report has a name of its own for it.
  for (const name of ['exportXlsxNew', 'exportXlsx']) {
    // Both names share one handler, so a change to the export reaches the two paths alike.
    router.on(
      `POST /indicatorsStores/${name}`,
      { needs: 'generate_sheet_report', body: FILTERS },
      async (call): Promise<{ path: string }> => {
        // The filters are nested in this body, so questionOf turns them into the flat question
        // first. The groups for the standings are then read from the question that answerTo gives
        // back.
        const { figures, question } = answerTo(call, questionOf(call.body));
        const profile = call.body.filters.filterType ?? 'store';
        const standings = standingsBy(profile, figures, call.network, question.groups);
        const sheets = indicatorSheets(figures, standings, profile);
        return { path: call.world.uploads.store(await writeSpreadsheet(sheets), '.xlsx').path };
      },
    );
  }
}
