import type { Evidence } from '../company/executions.ts';
import type { Network } from '../company/network.ts';
import { Refusal, type Router } from '../router.ts';

export function evidenceEndpoints(router: Router): void {
  router.on('PUT /evidences/:id/favorite', ({ network, params }) => {
    const evidence = findEvidence(network, params['id']);
    evidence.isFavorite = !evidence.isFavorite;
    return { data: { liked: evidence.isFavorite } };
  });
}

export function findEvidence({ manuals }: Network, evidenceId: string): Evidence {
  for (const { executions } of manuals) {
    for (const { knownEvidences } of executions.values()) {
      const evidence = knownEvidences.find(({ id }) => id === Number(evidenceId));
      if (evidence) return evidence;
    }
  }
  throw new Refusal(404, 'Foto não encontrada');
}
