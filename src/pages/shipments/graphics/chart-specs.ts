/*
 * Turns the answers of the dashboard service into specs that the chart component can draw, without
 * any state or request. The three doughnuts share one builder, the schedule combines columns with
 * a line on an axis of its own, and the reasons are left to `reasonBars`. Counts may arrive as
 * texts, so the doughnuts and the schedule convert them before use.
 */
import { type ChartColor, type ChartPoint, type ChartSpec, figure } from '@/components/chart/chart-spec';
import { reasonBars } from '@/components/chart/reason-bars';
import type {
  DeliveryDay,
  DeliveryStatus,
  OpenProblems,
  ReportedReason,
  SolvedProblems,
} from '@/interfaces/shipments/checklist-dashboard';
import type { Numeric } from '@/interfaces/shipments/numeric';

/** Who has reported the reasons. */
export type ReasonsSide = 'store' | 'supplier';

type Slice = readonly [label: string, value: Numeric, color: ChartColor];

/** Damaged, of another quantity, all others: alike in both charts that show the stores' problems. */
const PROBLEM_COLORS = ['danger', 'attention', 'neutral-text'] as const;
/**
 * Taken from the front in the order received, so whoever supplies the list decides which reasons
 * are seen.
 */
const SHOWN_REASONS = 3;
const DELIVERED = 'Entregas no dia';
const PROGRESS = 'Progresso das entregas';

export function storeChart({ transport, problem, received }: DeliveryStatus): ChartSpec {
  const slices: Slice[] = [
    ['Em transporte', transport, 'dark'],
    ['Com problema', problem, 'danger'],
    ['Entregues', received, 'success'],
  ];
  // `legendBelow` must come after the spread, or the builder's `column` would win.
  return { ...doughnut('Lojas', slices), legendBelow: 'row' };
}

export function solvedProblemsChart({ sent, cancelled }: SolvedProblems): ChartSpec {
  return doughnut('Problemas', [
    ['Reenviado(s)', sent, 'info'],
    ['Cancelado(s)', cancelled, 'danger'],
  ]);
}

export function problemsChart({ defective, absent, notReceived }: OpenProblems): ChartSpec {
  return doughnut('Problemas', [
    ['Avarias', defective, PROBLEM_COLORS[0]],
    ['Quantidade divergente', absent, PROBLEM_COLORS[1]],
    ['Não entregues e outros', notReceived, PROBLEM_COLORS[2]],
  ]);
}

/** The deliveries of each day, under a line of the share that was made until then. */
export function scheduleChart(days: readonly DeliveryDay[]): ChartSpec {
  // Converted before they are summed: with texts, `+` would join the digits instead of adding.
  const delivered = days.map((day) => Number(day.delivered));
  const shares = cumulativeShares(delivered);
  return {
    kind: 'columns',
    labels: days.map(({ date }) => date),
    series: [
      { name: DELIVERED, values: delivered, color: 'success' },
      {
        name: PROGRESS,
        values: shares,
        color: 'special',
        ownAxis: { title: PROGRESS, unit: '%', max: 100, step: 25 },
      },
    ],
    axis: { title: DELIVERED, step: 10 },
    // The share is looked up by the day's index, because `value` is the day's count here. Both
    // facts stand in the columns' text, so the line adds none of its own.
    tooltip: ({ name, label, value, index, locale }) =>
      name === DELIVERED ? `${label}: ${value} (${figure(shares[index], { unit: '%' }, locale, 2)})` : '',
    height: 260,
  };
}

export function reasonsChart(reasons: readonly ReportedReason[], side: ReasonsSide): ChartSpec {
  // The store's three colours go by position and not by reason. The supplier gets none from here,
  // which leaves the choice to `reasonBars`.
  const color = side === 'store' ? PROBLEM_COLORS : undefined;
  return {
    ...reasonBars(
      reasons.slice(0, SHOWN_REASONS).map(({ reason, quantity }) => [reason, quantity]),
      { color, lineLength: 20 },
    ),
    tooltip: valueAndLabel,
    height: 240,
  };
}

/**
 * Labels, values and colours are three lists matched by position, so they are all taken from the
 * same slices in the same order.
 */
function doughnut(name: string, slices: readonly Slice[]): ChartSpec {
  return {
    kind: 'doughnut',
    labels: slices.map(([label]) => label),
    series: [
      { name, values: slices.map(([, value]) => Number(value)), color: slices.map(([, , color]) => color) },
    ],
    legend: 'values',
    legendBelow: 'column',
    tooltip: valueAndLabel,
  };
}

function valueAndLabel({ value, label, locale }: ChartPoint): string {
  return `${figure(value, undefined, locale)} ${label}`;
}

/** Percent. Without any delivery nothing of the way is made. */
function cumulativeShares(counts: readonly number[]): number[] {
  // The whole must be known before the first share can be worked out, hence two passes over the
  // counts.
  const total = counts.reduce((sum, count) => sum + count, 0);
  let sum = 0;
  // `sum` grows as the days are walked through, so they must come in order of time. Counts of 10,
  // 0, 30 and 60 give 10, 10, 40 and 100. A total of 0 gives 0 for each day, where the division
  // would give NaN.
  return counts.map((count) => (total ? (100 * (sum += count)) / total : 0));
}
