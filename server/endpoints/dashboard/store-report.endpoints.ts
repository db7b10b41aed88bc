/*
 * Answers the dashboard's questions about a single store: its tasks by status, its indicators, the
 * reasons given and its quality over time. Each handler builds a StoreReport from the call, which
 * settles the store, the period and the filter and may refuse the caller, then passes the figures
 * or the filtered items to a helper that shapes the answer. Nothing is kept between requests, so
 * each answer reflects the data as it stands.
 */
import type { DashEvolution } from '../../../src/interfaces/dashboard/dash-evolution.ts';
import type { DashIndicators } from '../../../src/interfaces/dashboard/dash-indicators.ts';
import type { DashReasonAnswer } from '../../../src/interfaces/dashboard/dash-reason.ts';
import type { DashTaskAnswer, DashTaskPage } from '../../../src/interfaces/dashboard/dash-task.ts';
import { is } from '../../body.ts';
import { announcementsOf } from '../../company/announcements/announcements.ts';
import { Figures } from '../../company/dashboard/figures.ts';
import { pageOf } from '../../paging.ts';
import { Refusal } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import { qualityEvolution } from './quality-evolution.ts';
import { reasonRows } from './reason-rows.ts';
import { StoreReport } from './store-report.ts';
import { announcementIndicators, manualIndicators } from './store-indicators.ts';
import { listOf, taskRecord, tasksOf } from './store-tasks.ts';

/** What one store has to do, and how it has done. */
export default function storeReportEndpoints(router: Router): void {
  router.on('GET /dash/store', (call): DashTaskAnswer => {
    const { network, user, query } = call;
    const report = new StoreReport(call);
    const tasks = tasksOf(network, report.store, user).filter((task) => report.includes(task));
    // Works on the tasks gathered above, so a request for several statuses reads the modules once.
    // One unknown status refuses the whole request.
    const pageFor = (status: string): DashTaskPage => {
      if (!['late', 'open', 'close'].includes(status)) throw new Refusal(400, 'Situação desconhecida');
      const listed = tasks.filter((task) => listOf(task) === status);
      // Of what is finished, the latest comes first.
      if (status === 'close') listed.reverse();
      // The reversal must come before this cut, or each page would be turned round by itself. It
      // touches only the filtered copy, not `tasks`.
      const { data, meta } = pageOf(listed, query.get('page'), query.get('size'));
      return { ...meta, data: data.map(taskRecord) };
    };
    const statuses = (query.get('status') ?? '').split(',');
    // A single status gives the bare page, while `late,open` gives `{ late: page, open: page }`,
    // both cut with the same page and size.
    if (statuses.length === 1) return pageFor(statuses[0]);
    return Object.fromEntries(statuses.map((status) => [status, pageFor(status)]));
  });

  router.on('GET /dash/indicators/manuals', (call): DashIndicators => {
    const report = new StoreReport(call);
    // The report's figures ignore the chosen types, so a filter without manuals has to be answered
    // here with empty figures.
    return manualIndicators(report.covers('MANUAL') ? report.figures : new Figures([]));
  });

  router.on('GET /dash/indicators/announcements', (call): DashIndicators => {
    const report = new StoreReport(call);
    const received = announcementsOf(call.network).filter(
      ({ id, start, end, readings }) =>
        readings.has(report.store.id) && report.includes({ id, type: 'ANNOUNCEMENT', start, end }),
    );
    return announcementIndicators(received, report.store);
  });

  router.on('GET /dash/reasons/:status', (call): DashReasonAnswer => {
    const status = is.oneOf('rp', 'ap', 'notApply')(call.params.status, 'status');
    const rows = reasonRows(new StoreReport(call).figures, status);
    return pageOf(rows, call.query.get('page'), call.query.get('size'));
  });

  router.on('GET /dash/evolution', (call): DashEvolution => {
    const { figures, period } = new StoreReport(call);
    return qualityEvolution(figures, period, call.query);
  });
}
