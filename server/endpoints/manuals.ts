/*
 * Registers two routes: one reads a manual, the other marks a store's execution of it as seen.
 * Both find the manual by the number in the path and answer with its record, and storeOf decides
 * whether the caller is bound to one store.
 */
import { storeOf } from '../company/access.ts';
import type { Execution } from '../company/executions.ts';
import type { Manual } from '../company/manuals.ts';
import type { Network } from '../company/network.ts';
import { type Call, orRefuse, Refusal, type Router } from '../router.ts';
import { manualRecord } from './manual-record.ts';

export function manualEndpoints(router: Router): void {
  router.on('GET /manuals/:id/get', ({ network, user, params }) => {
    const manual = findManual(network, params['id']);
    const store = storeOf(network, user);
    if (store && !manual.stores.includes(store)) throw new Refusal(404, 'Este manual não é da sua loja');
    // A store learns of a manual when it is published.
    return { data: store && !manual.published ? null : manualRecord(manual, network, user) };
  });

  router.on('PUT /manuals/:id/:storeId/visualize', (call) => {
    const execution = findExecution(call);
    // Only NI moves to VS; a store that is further on keeps its status, so the call can be
    // repeated.
    if (execution.status === 'NI') execution.status = 'VS';
    return { data: manualRecord(execution.manual, call.network, call.user) };
  });
}

function findManual({ manuals }: Network, manualId: string): Manual {
  // Path parameters are text: '12' becomes 12, and text that is no number becomes NaN, which
  // equals no id and ends in the refusal.
  const manual = manuals.find(({ id }) => id === Number(manualId));
  return orRefuse(manual, 'Manual não encontrado');
}

/** What the store named in the path does with the manual named there. A store user only has their own. */
function findExecution({ network, user, params }: Call): Execution {
  const execution = findManual(network, params['id']).executions.get(Number(params['storeId']));
  const own = storeOf(network, user);
  if (!execution || (own && execution.store !== own))
    throw new Refusal(404, 'Loja não encontrada neste manual');
  return execution;
}
