import type { Evidence } from '../../company/manuals/executions.ts';
import type { Network } from '../../company/network.ts';
import { manualsOf } from '../../company/manuals/manuals.ts';
import { orRefuse } from '../../refusal.ts';
import type { Router } from '../../router.ts';

export default function evidenceEndpoints(router: Router): void {
  router.on('PUT /evidences/:id/favorite', ({ network, params }) => {
    const evidence = findEvidence(network, params.id);
    evidence.isFavorite = !evidence.isFavorite;
    return { data: { liked: evidence.isFavorite } };
  });
}

function findEvidence(network: Network, evidenceId: string): Evidence {
  const executions = manualsOf(network)
    .values()
    .flatMap((manual) => manual.executions.values());
  const evidences = executions.flatMap(({ knownEvidences }) => knownEvidences);
  const evidence = evidences.find(({ id }) => id === Number(evidenceId));
  return orRefuse(evidence, 'Foto não encontrada');
}
