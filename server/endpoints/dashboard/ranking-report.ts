/*
 * Turns figures into the shapes that the older report expects: progress shares, reason counts, a
 * chart of spaces and ranking rows. Much of it renames or trims what summaryRecord, reasonShares
 * and spaceRows have worked out, so a change in those shows here as well. reportFigures gives the
 * numbers of one set of figures and serves both a single standing and the totals. Times arrive in
 * minutes and pass through daysAndHours before they are shown.
 */
import type { Language } from '../../../src/interfaces/account/user.ts';
import type {
  AverageAnswerTime,
  RankingReportFigures,
  RankingReportRow,
  ReasonCount,
  SpaceChart,
  StoreProgress,
} from '../../../src/interfaces/dashboard/ranking-report.ts';
import type { FilterProfile, ReasonKind } from '../../../src/interfaces/dashboard/filter-data.ts';
import { executionTime, type Figures, isOnTime } from '../../company/dashboard/figures.ts';
import type { Standing } from '../../company/dashboard/profiles.ts';
import { shareOf } from '../../percent.ts';
import type { Caller } from '../../router.ts';
import { countsOf } from './ranking-rows.ts';
import { reasonShares } from './reason-shares.ts';
import { spaceRows } from './space-rows.ts';
import { summaryRecord } from './summary-record.ts';

export function storeProgress(figures: Figures): StoreProgress {
  // The null takes the place of the latest entry, which has no part in the progress read here.
  const { progress } = summaryRecord(figures, null);
  return {
    aprovedRatio: progress.percentApprove,
    reprovedRatio: progress.percentReprove,
    notAvaliatedRatio: progress.percentAwaitingEvaluation,
    notInitiatedRatio: progress.percentPendingSend,
    doingRatio: progress.percentInAssembly,
    notAvaliatedOnTime: waitingOf(figures, true),
    notAvaliatedOffTime: waitingOf(figures, false),
  };
}

/** Whole days, and the hours left over. */
export function daysAndHours(minutes: number | null): AverageAnswerTime {
  // Both parts are null together, so that no measured time stays distinct from zero days and zero
  // hours.
  if (minutes === null) return { dias: null, horas: null };
  // A day has 1440 minutes. For 3000 minutes that makes 2 days; 50 full hours leave 2 after whole
  // days are taken out. Odd minutes are dropped, not rounded.
  return { dias: Math.floor(minutes / 1440), horas: Math.floor(minutes / 60) % 24 };
}

/** The most frequent first. */
export function reasonCounts({ tasks }: Figures, kind: ReasonKind): ReasonCount[] {
  // A null size asks for the whole list, and the order of reasonShares is kept.
  return reasonShares(tasks, kind, null).data.map(({ name, subtotalTask: count }) => ({ name, count }));
}

/** What has become of the tasks of each space. The rest has not been done yet. */
export function spaceChart(figures: Figures, language: Language = 'pt-br'): SpaceChart {
  // The alternatives of a dynamic execution carry exec_dynamic and are left out, because their
  // tasks already count in the row of the dynamic itself. The labels and the four data lists are
  // mapped from this one list, so that a position means the same space in each.
  const rows = spaceRows(figures).filter((row) => row.exec_dynamic === undefined);
  const inEnglish = language === 'en';
  return {
    labels: rows.map(({ name }) => name),
    datasets: [
      {
        label: inEnglish ? 'Approved' : 'Aprovadas',
        data: rows.map(({ qualityNumber }) => qualityNumber),
        backgroundColor: '#24c87f',
      },
      {
        label: inEnglish ? 'Rejected' : 'Reprovadas',
        data: rows.map(({ reproved }) => reproved),
        backgroundColor: '#f53d3d',
      },
      {
        label: inEnglish ? 'Not applicable' : 'Não se aplica',
        data: rows.map(({ notApply }) => notApply),
        backgroundColor: '#939dab',
      },
      {
        label: inEnglish ? 'Not evaluated' : 'Não avaliadas',
        data: rows.map(({ awaitingEvaluation }) => awaitingEvaluation),
        backgroundColor: '#ff820f',
      },
    ],
  };
}

/**
 * A standing with a store is the reader's own when the stores are the same object; one without a
 * store is compared by its user. Comparing stores in both cases would let two nulls match.
 */
export function reportRow(
  { name, user, store, figures }: Standing,
  profile: FilterProfile,
  reader: Caller,
): RankingReportRow {
  return {
    ...reportFigures(figures, profile),
    name,
    photo: user?.avatar?.url ?? null,
    myStore: store ? store === reader.store : user === reader.user,
  };
}

export function reportFigures(figures: Figures, profile: FilterProfile): RankingReportFigures {
  // Whether tasks or executions are counted depends on the profile. The other figures below are
  // read in the same way for any profile.
  const { done, total } = countsOf(figures, profile);
  const time = daysAndHours(executionTime(figures.done));
  // Grouping by store and counting the groups counts a store once, however many executions it has.
  return {
    quantityStores: figures.by(({ store }) => store).size,
    done: shareOf(done, total),
    onTime: figures.share(figures.onTime.length),
    quality: figures.tasks.quality,
    rework: figures.tasks.averageRework,
    // The application sorts it as a text.
    storeExecutionTime: time.dias === null ? '-' : `${twoDigits(time.dias)}d ${twoDigits(time.horas)}h`,
    notEvaluatedOnTime: waitingOf(figures, true),
    notEvaluatedOffTime: waitingOf(figures, false),
  };
}

/** How many stores were on time, or late, with what awaits its evaluation. */
function waitingOf({ waiting }: Figures, onTime: boolean): number {
  // What is counted are executions, so a store with two of them waiting counts twice. The two
  // calls, with true and false, split the waiting ones without overlap.
  return waiting.filter((execution) => isOnTime(execution) === onTime).length;
}

function twoDigits(value: number | string | null): string {
  // The leading zero makes the order of texts agree with that of the numbers up to 99: "02d" comes
  // before "10d", where "2d" would come after it.
  return `${value}`.padStart(2, '0');
}
