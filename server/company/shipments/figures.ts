/*
 * Derives the numbers of a shipment's dashboard from its parts and lines, anew at each call and
 * without changing them. Figures about stores and transport start from the parts and their
 * deliveries, those about faults and replies from the lines with their histories and comments.
 * Helpers at the end do the common work: pairing problems with solutions, grouping by day,
 * averaging waits and computing percentages.
 */
import dayjs from 'dayjs';
import type * as Dashboard from '../../../src/interfaces/shipments/checklist-dashboard.ts';
import { CARETAKERS } from '../stores/caretakers.ts';
import type { Fault, Line, Step } from './line.ts';
import type { Shipment } from './shipment.ts';
import { STAGES } from './statuses.ts';
import type { Delivery, StorePart } from './store-part.ts';
import { count, countStores } from './tallies.ts';

/** The figures of a shipment's dashboard. */

const FAULTS: readonly [Fault, name: string][] = [
  ['defective', 'Avariado'],
  ['absent', 'Quantidade divergente'],
  ['notReceived', 'Não recebido'],
];

/** The columns of the summaries. */
export const SUMMARY_REASONS: readonly Dashboard.SummaryReason[] = Object.values(STAGES).map(
  ({ code, name }) => ({
    code,
    description: name,
  }),
);

export function deliverySchedule(shipment: Shipment): Dashboard.DeliveryDay[] {
  return byDay(arrivalsOf(shipment), ({ date }) => date).map(([date, { length }]) => ({
    date,
    delivered: length,
  }));
}

/**
 * A problem still waiting has no solution and is in neither count, so the two can add up to less
 * than the reports.
 */
export function solvedProblems(shipment: Shipment): Dashboard.SolvedProblems {
  const problems = problemsOf(shipment);
  return {
    sent: count(problems, ({ solution }) => solution?.code === 'RN'),
    cancelled: count(problems, ({ solution }) => solution?.code === 'CN'),
  };
}

/** Over all reports, solved or not. The order is that of the chart's colours. */
export function storeReasons(shipment: Shipment): Dashboard.ReportedReason[] {
  // One report can count under two reasons: 3 of 5 units received, with 1 of them damaged, is both
  // defective and absent.
  const problems = problemsOf(shipment);
  return FAULTS.map(([fault, reason]) => ({
    reason,
    quantity: count(problems, ({ line, report }) => line.has(fault, report)),
  }));
}

/** The most frequent first. */
export function carrierReasons({ parts }: Shipment): Dashboard.ReportedReason[] {
  const given = parts.flatMap(({ deliveries }) =>
    deliveries.flatMap(({ reason }) => reason?.description ?? []),
  );
  // Grouping is by the text of the reason. The sort is stable, so equal counts keep the order in
  // which they first came up.
  return [...Map.groupBy(given, (reason) => reason)]
    .map(([reason, { length }]) => ({ reason, quantity: length }))
    .sort((one, other) => other.quantity - one.quantity);
}

export function ratioOnTime(shipment: Shipment): number {
  const arrivals = arrivalsOf(shipment);
  return share(
    count(arrivals, ({ isOnTime }) => isOnTime),
    arrivals.length,
  );
}

/**
 * Deliveries without a `verifiedAt` are left out by `average`.
 */
export function timeToCheck(shipment: Shipment): Dashboard.AverageTime {
  return average(arrivalsOf(shipment).map(({ date, verifiedAt }) => [date, verifiedAt]));
}

export function timeToSolve(shipment: Shipment): Dashboard.AverageTime {
  return average(problemsOf(shipment).map(({ report, solution }) => [report.date, solution?.date]));
}

/** From the first message that waits for the carrier until its reply. */
export function timeToReply({ lines }: Shipment): Dashboard.AverageTime {
  const waits = lines.flatMap(({ comments }) =>
    comments.flatMap(({ author, date }, index): Wait[] => {
      // Further messages before the reply begin no new wait. Written at 9:00 and 10:00, answered
      // at 12:00 and written again at 13:00, a thread gives one wait of 3 hours and one still
      // open.
      const beginsWait = !author.isSupplier && (index === 0 || comments[index - 1].author.isSupplier);
      return beginsWait ? [[date, comments.slice(index).find((one) => one.author.isSupplier)?.date]] : [];
    }),
  );
  return average(waits);
}

export function statusSummary({ parts }: Shipment): Dashboard.StatusSummaryRow[] {
  const stages = countStages(parts);
  return SUMMARY_REASONS.map(({ code, description }) => ({
    status: description,
    quantity: stages[code],
    ratio: share(stages[code], parts.length),
  }));
}

export function summaryByUser({ parts }: Shipment, role: string): Dashboard.UserSummaryRow[] {
  // The Map knows only the object's own keys, so a role such as 'constructor' finds nothing and
  // gives an empty list.
  const caretaker = new Map(Object.entries(CARETAKERS)).get(role);
  if (!caretaker) return [];
  return [...Map.groupBy(parts, ({ store }) => caretaker(store))]
    .map(([{ userName, avatar }, own]) => ({
      ...countStages(own),
      name: userName,
      photo: avatar?.url ?? null,
      total: own.length,
      ratio: share(countStores(own).received, own.length),
    }))
    .sort((one, other) => one.name.localeCompare(other.name));
}

/** A store stands under the day of its last delivery, or else of its deadline, for which it is also estimated. */
export function summaryByDate({ parts }: Shipment): Dashboard.SummaryByDate {
  // Two entries for each store: one due on 10/05 and delivered on 08/05 adds 1 to the estimate of
  // 10/05 and 1 to the total of 08/05.
  const entries = parts.flatMap((part) => [
    { part, isEstimate: true, date: part.deadline },
    { part, isEstimate: false, date: part.arrivals.at(-1)?.date ?? part.deadline },
  ]);
  const data = byDay(entries, ({ date }) => date).map(([date, ofDay]) => {
    const standing = ofDay.filter(({ isEstimate }) => !isEstimate).map(({ part }) => part);
    return {
      ...countStages(standing),
      date,
      estimated: ofDay.length - standing.length,
      total: standing.length,
    };
  });
  const shares = Object.entries(countStages(parts)).map(([code, stores]) => [
    code,
    share(stores, parts.length),
  ]);
  return { data, reasons: SUMMARY_REASONS, ratio: Object.fromEntries(shares) };
}

/**
 * Each stage gets a number, 0 where no store stands, since the summaries read every code.
 */
function countStages(parts: readonly StorePart[]): Record<string, number> {
  const byStage = Object.groupBy(parts, ({ stage }) => stage);
  return Object.fromEntries(Object.values(STAGES).map(({ code }) => [code, byStage[code]?.length ?? 0]));
}

function arrivalsOf({ parts }: Shipment): Delivery[] {
  return parts.flatMap(({ arrivals }) => arrivals);
}

/** Each problem that a store has reported, with the resend or the cancellation that ended it. */
function problemsOf({ lines }: Shipment): { line: Line; report: Step; solution?: Step }[] {
  return lines.flatMap((line) => {
    // Without the carrier's look, the step right after a report is the one that ended it. PD, PB,
    // AN, RN, PB gives two problems, the first solved by RN and the second open.
    const steps = line.history.filter(({ code }) => code !== 'AN');
    return steps.flatMap((report, index) =>
      report.code === 'PB' ? [{ line, report, solution: steps.at(index + 1) }] : [],
    );
  });
}

/** The days in their order, as they are shown, each with its records. */
function byDay<T>(records: readonly T[], dateOf: (record: T) => string): [string, T[]][] {
  // Sorted while the year still comes first: as DD/MM, 01/02 would stand before 31/01.
  return [...Map.groupBy(records, (record) => dateOf(record).slice(0, 10))]
    .sort(([one], [other]) => one.localeCompare(other))
    .map(([day, ofDay]) => [dayjs(day).format('DD/MM'), ofDay]);
}

/** One that has not ended has no `until`, and counts for no average. */
type Wait = readonly [from: string, until: string | null | undefined];

function average(waits: readonly Wait[]): Dashboard.AverageTime {
  const lengths = waits.flatMap(([from, until]) => (until ? dayjs(until).diff(from, 'hour', true) : []));
  // Rounded to whole hours before the split, so that the hours stay below 24: a mean of 26.5
  // becomes 27, which is 1 day and 3 hours. Without any ended wait the result is 0.
  const hours = Math.round(lengths.reduce((sum, length) => sum + length, 0) / (lengths.length || 1));
  return { dias: Math.floor(hours / 24), horas: hours % 24 };
}

/** Percent, to two decimals. */
function share(part: number, whole: number): number {
  // For 1 of 3 this rounds 3333.33 to 3333 and gives 33.33. An empty whole gives 0 instead of NaN.
  return whole ? Math.round((10_000 * part) / whole) / 100 : 0;
}
