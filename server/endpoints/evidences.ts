/*
 * Turns the favourite mark of one evidence on or off and returns the new state. The evidence is
 * searched for through the executions of all the network's manuals.
 */
import type { Evidence } from '../company/executions.ts';
import type { Network } from '../company/network.ts';
import { orRefuse, type Router } from '../router.ts';

export function evidenceEndpoints(router: Router): void {
  router.on('PUT /evidences/:id/favorite', ({ network, params }) => {
    const evidence = findEvidence(network, params['id']);
    evidence.isFavorite = !evidence.isFavorite;
    return { data: { liked: evidence.isFavorite } };
  });
}

function findEvidence({ manuals }: Network, evidenceId: string): Evidence {
  const executions = manuals.values().flatMap((manual) => manual.executions.values());
  const evidences = executions.flatMap(({ knownEvidences }) => knownEvidences);
  // The iterators are lazy, so the search stops at the first match. An id that is not a number
  // becomes NaN, which equals nothing, and ends in the refusal below.
  const evidence = evidences.find(({ id }) => id === Number(evidenceId));
  return orRefuse(evidence, 'Foto não encontrada');
}
