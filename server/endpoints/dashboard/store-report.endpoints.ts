import type { DashTaskAnswer, DashTaskPage } from '../../../src/interfaces/dashboard/dash-task.ts';
import { isWithin } from '../../company/dates.ts';
import { storeOf } from '../../company/network.ts';
import type { Store } from '../../company/stores/stores.ts';
import { pageOf } from '../../paging.ts';
import { findById, Refusal } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';
import { announcementIndicators, manualIndicators, type Period } from './store-indicators.ts';
import { listOf, taskRecord, tasksOf } from './store-tasks.ts';

/** What one store has to do, and how it has done. */
export default function storeReportEndpoints(router: Router): void {
  router.on('GET /dash/store', (call): DashTaskAnswer => {
    const { network, user, query } = call;
    const tasks = tasksOf(network, reportedStore(call, query), user).filter(periodOf(query));
    const pageFor = (status: string): DashTaskPage => {
      if (!['late', 'open', 'close'].includes(status)) throw new Refusal(400, 'Situação desconhecida');
      const listed = tasks.filter((task) => listOf(task) === status);
      const { data, meta } = pageOf(listed, query.get('page'), query.get('size'));
      return { ...meta, data: data.map(taskRecord) };
    };
    const statuses = (query.get('status') ?? '').split(',');
    if (statuses.length === 1) return pageFor(statuses[0]);
    return Object.fromEntries(statuses.map((status) => [status, pageFor(status)]));
  });

  router.on('GET /dash/indicators/manuals', (call) =>
    manualIndicators(call.network, reportedStore(call, call.query), periodOf(call.query)),
  );

  router.on('GET /dash/indicators/announcements', (call) =>
    announcementIndicators(call.network, reportedStore(call, call.query), periodOf(call.query)),
  );
}

/** A store reads its own report; head office names the store by its responsible user. */
function reportedStore({ network, store, user }: Caller, query: URLSearchParams): Store {
  if (store) return store;
  if (!user.permissions.includes('view_dashboard')) throw new Refusal(403, 'Sem acesso aos relatórios');
  const responsibles = network.stores.map(({ responsible }) => responsible);
  return storeOf(network, findById(responsibles, query.get('user') ?? '', 'Loja não encontrada'))!;
}

function periodOf(query: URLSearchParams): Period {
  return (span) => isWithin(span, query.get('start'), query.get('end'));
}
