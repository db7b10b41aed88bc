/*
 * Turns the dashboard's figures into the tables of a spreadsheet: a summary, the reasons, the
 * spaces and a ranking by the chosen profile. The rows come from the same helpers that the module
 * imports for records and rankings, and `table` makes cells of them. A column is a title with a
 * function, so that a heading and the values below it are set in one place and cannot drift apart.
 */
import type { FilterProfile } from '../../../src/interfaces/dashboard/filter-data.ts';
import { executionTime, type Figures, isOnTime } from '../../company/dashboard/figures.ts';
import type { Standing } from '../../company/dashboard/profiles.ts';
import { sortedBy } from '../../paging.ts';
import { shareOf } from '../../percent.ts';
import type { Cell, Table } from '../../spreadsheet.ts';
import { countsOf, rankingColumns } from './ranking-rows.ts';
import { reasonShares } from './reason-shares.ts';
import { spaceRows } from './space-rows.ts';
import { summaryRecord } from './summary-record.ts';

/** The title of a column and what it tells of a row. */
type Column<Row> = readonly [title: string, valueOf: (row: Row) => Cell];

/**
 * Names the tab of the ranking. Spanning all of `FilterProfile`, it does not compile while a
 * profile lacks a title.
 */
const PROFILES: Readonly<Record<FilterProfile, string>> = {
  store: 'Lojas',
  supervisor: 'Aprovadores',
  comercial: 'Comerciais',
  viewer: 'Visualizadores',
  group: 'Grupos',
};

/**
 * Each pair holds the label for the column `Tipo` and the type by which `reasonShares` is asked.
 * Their order is that of the rows on the tab.
 */
const REASONS = [
  ['Aprovação com ressalva', 'AP'],
  ['Retrabalho e reprovação', 'RP'],
  ['Não se aplica', 'NA'],
] as const;

/** What the dashboard shows, each view on a tab of its own. */
export function indicatorSheets(
  figures: Figures,
  standings: readonly Standing[],
  profile: FilterProfile,
): Table[] {
  // The three types share one tab, so each row takes its label along; without it, the same reason
  // under two types could not be told apart.
  const reasons = REASONS.flatMap(([kind, type]) =>
    reasonShares(figures.tasks, type, null).data.map((reason) => ({ ...reason, kind })),
  );
  // Sorted first, by the dashboard's own ranking columns, and then given its counts. They are
  // worked out once for each standing, as several columns read them.
  const ranking = sortedBy(standings, rankingColumns(profile), '-quality').map((standing) => ({
    ...standing,
    counts: countsOf(standing.figures, profile),
  }));
  // The tabs come in this order. In the ranking, the second heading depends on the profile, since
  // `counts.total` counts tasks for a store and stores for the others. The last two columns split
  // `own.waiting` by `isOnTime`, so together they make up all that waits: of 5 waiting with 2 on
  // time, they show 2 and 3.
  return [
    table('Resumo', summaryLines(figures), [
      ['Indicador', ([title]) => title],
      ['Valor', ([, value]) => value],
    ]),
    table('Motivos', reasons, [
      ['Motivo', ({ name }) => name],
      ['Tipo', ({ kind }) => kind],
      ['Tarefas', ({ subtotalTask }) => subtotalTask],
      ['Parte (%)', ({ percent }) => percent],
    ]),
    table('Espaços', spaceRows(figures), [
      // The spaces of a dynamic execution stand below it.
      ['Espaço', ({ name, exec_dynamic }) => (exec_dynamic ? `    ${name}` : name)],
      ['Estrelas', ({ star }) => star],
      ['Retrabalhos', ({ rework }) => rework],
      ['Aprovado (%)', ({ approved }) => approved],
      ['Com ressalva (%)', ({ approvedCaveat }) => approvedCaveat],
      ['Reprovado (%)', ({ reproved }) => reproved],
      ['Não feito (%)', ({ notDone }) => notDone],
      ['Não avaliado (%)', ({ awaitingEvaluation }) => awaitingEvaluation],
      ['Não se aplica (%)', ({ notApply }) => notApply],
    ]),
    table(PROFILES[profile], ranking, [
      ['Nome', ({ name }) => name],
      [profile === 'store' ? 'Tarefas' : 'Lojas', ({ counts }) => counts.total],
      ['Feito', ({ counts }) => counts.done],
      ['Feito (%)', ({ counts }) => shareOf(counts.done, counts.total)],
      ['Não se aplica', ({ counts }) => counts.notApplicable],
      ['Qualidade (%)', ({ figures: { tasks } }) => tasks.quality],
      ['Retrabalho (%)', ({ figures: { tasks } }) => tasks.rework],
      ['Pendente de correção (%)', ({ figures: { tasks } }) => tasks.share(tasks.rejected)],
      ['Com ressalva (%)', ({ figures: { tasks } }) => tasks.share(tasks.withReservation)],
      ['No prazo (%)', ({ figures: own }) => own.share(own.onTime.length)],
      ['Tempo de execução (min)', ({ figures: own }) => executionTime(own.done)],
      ['Não avaliado, no prazo', ({ figures: own }) => own.waiting.filter(isOnTime).length],
      [
        'Não avaliado, fora do prazo',
        ({ figures: own }) => own.waiting.filter((one) => !isOnTime(one)).length,
      ],
    ]),
  ];
}

/**
 * Flattens the nested summary into pairs of title and value, in the order of the rows on the tab.
 * `times` gathers what the destructuring does not name, and only its `return` is read. The average
 * of reworks is taken from the figures directly, not from the summary.
 */
function summaryLines(figures: Figures): readonly (readonly [title: string, value: Cell])[] {
  const { resume, progress, execution, quality, rework, stars, ...times } = summaryRecord(figures, null);
  return [
    ['Lojas', execution.totalStore],
    ['Feito', resume.done],
    ['Não feito', resume.notDone],
    ['Não se aplica', resume.notApply],
    ['Feito no prazo', execution.taskDoneOnetime],
    ['Aprovado', progress.approve],
    ['Reprovado', progress.reprove],
    ['Não avaliado', progress.awaitingEvaluation],
    ['Em montagem', progress.inAssembly],
    ['Não iniciado', progress.pendingSend],
    ['Qualidade (%)', quality.value],
    ['Retrabalho (%)', rework.percent],
    ['Média de retrabalho', figures.tasks.averageRework],
    ['Estrelas', stars.value],
    ['Tempo de retorno das lojas', times.return.store],
    ['Tempo de retorno dos aprovadores', times.return.evaluation],
  ];
}

/**
 * Each call settles its own `Row`, so the functions of the columns are checked against the rows
 * they are given. The first column, whose place 0 counts as false, gets the fixed width, as it
 * holds the names; the others are left without one. Without rows the table still has its headings.
 */
function table<Row>(name: string, rows: readonly Row[], columns: readonly Column<Row>[]): Table {
  return {
    name,
    columns: columns.map(([title], place) => (place ? { title } : { title, width: 42 })),
    rows: rows.map((row) => columns.map(([, valueOf]) => valueOf(row))),
  };
}
