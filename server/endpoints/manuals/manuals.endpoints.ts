import { manualsOf } from '../../company/manuals/manuals.ts';
import { findById, Refusal } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import { manualRecord } from './manual-record.ts';

export default function manualEndpoints(router: Router): void {
  router.on('GET /manuals/:id/get', ({ network, store, params }) => {
    const manual = findById(manualsOf(network), params.id, 'Manual não encontrado');
    if (store && !manual.stores.includes(store)) throw new Refusal(404, 'Este manual não é da sua loja');
    // A store learns of a manual when it is published.
    return { data: store && !manual.published ? null : manualRecord(manual, store) };
  });

  router.on('PUT /manuals/:id/:storeId/visualize', ({ network, store, params }) => {
    const manual = findById(manualsOf(network), params.id, 'Manual não encontrado');
    const execution = manual.executions.get(Number(params.storeId));
    if (!execution || (store && execution.store !== store))
      throw new Refusal(404, 'Loja não encontrada neste manual');
    if (execution.status === 'NI') execution.status = 'VS';
    return { data: manualRecord(manual, store) };
  });
}
