/*
 * Answers the dashboard of a single shipment with one GET route per figure. Two tables pair the
 * end of a path with a function of the shipment, and the default export walks them to register the
 * routes, so a new figure needs an entry in a table and no handler. Each handler gets its shipment
 * from `findShipment`, which limits it to what the caller may see, and puts the result under
 * `data`. The summary by user is registered by hand because it also reads the query and is paged.
 */
import { ChecklistGraphycDataTypeEnum } from '../../../src/Enums/checklist-graphic-data-type.enum.ts';
import type { OpenProblems, SummaryByUser } from '../../../src/interfaces/shipments/checklist-dashboard.ts';
import * as figures from '../../company/shipments/figures.ts';
import type { Shipment } from '../../company/shipments/shipment.ts';
import { countLines, countStores } from '../../company/shipments/tallies.ts';
import { pageOf } from '../../paging.ts';
import type { Router } from '../../router.ts';
import { findShipment, PAGE_SIZE } from './finders.ts';

const VIEWING = { needs: 'checklist_dashboard_view' } as const;

/** By the ends of their paths. */
const FIGURES: Record<string, (shipment: Shipment) => unknown> = {
  deliveryStatus: ({ parts }) => countStores(parts),
  deliverySchedule: figures.deliverySchedule,
  solved: figures.solvedProblems,
  // `countLines` gives more counts than these, such as `received`, so the three are picked out to
  // keep the answer to the shape of `OpenProblems`.
  problems: ({ lines }): OpenProblems => {
    const { defective, absent, notReceived } = countLines(lines);
    return { defective, absent, notReceived };
  },
  reasons: figures.storeReasons,
  reasonsSupplier: figures.carrierReasons,
  deliveriesOnTime: (shipment) => ({ ratio: figures.ratioOnTime(shipment) }),
  averageTimeStore: figures.timeToCheck,
  'averageTimeSupplier/problems': figures.timeToSolve,
  'averageTimeSupplier/messages': figures.timeToReply,
  deliverySummary: figures.statusSummary,
  deliverySummaryByDate: figures.summaryByDate,
};

/**
 * The record is keyed by the enum, so a member added there without a function here fails type
 * checking.
 */
const PROGRESS: Record<ChecklistGraphycDataTypeEnum, (shipment: Shipment) => unknown> = {
  [ChecklistGraphycDataTypeEnum.STORE]: ({ parts }) => countStores(parts),
  [ChecklistGraphycDataTypeEnum.ITEM]: ({ lines }) => countLines(lines),
  // `Map.groupBy` compares keys by identity: lines share a row only when they hold the same item
  // object, and two items with equal names stay two rows. Rows follow the first appearance of each
  // item, and an item without lines gets none.
  [ChecklistGraphycDataTypeEnum.STORE_BY_ITEM]: ({ lines }) =>
    [...Map.groupBy(lines, ({ item }) => item)].map(([{ id, name }, own]) => ({
      id,
      name,
      ...countLines(own),
    })),
};

/** The figures of one shipment. */
export default function dashboardEndpoints(router: Router): void {
  for (const [end, figure] of Object.entries(FIGURES)) {
    router.on(`GET /checklists/dashboard/:id/${end}`, VIEWING, (call) => ({
      data: figure(findShipment(call)),
    }));
  }

  for (const [end, figure] of Object.entries(PROGRESS)) {
    router.on(`GET /checklists/:id/${end}`, VIEWING, (call) => ({ data: figure(findShipment(call)) }));
  }

  router.on('GET /checklists/dashboard/:id/deliverySummaryByUser', VIEWING, (call): SummaryByUser => {
    const rows = figures.summaryByUser(findShipment(call), call.query.get('role') ?? '');
    // All rows are worked out before the page is cut, and `reasons` goes beside the page's own
    // fields.
    return { ...pageOf(rows, call.query.get('page'), PAGE_SIZE), reasons: figures.SUMMARY_REASONS };
  });
}
