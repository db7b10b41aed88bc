/*
 * Keeps the network's catalogue of reasons for approving or rejecting an answer, each with the
 * weight it takes off. Reading by type needs only the right to list manuals, while searching and
 * changing need the right to manage reasons. Creating and editing both pass through checkReason
 * before the catalogue is touched, so a refused request leaves it as it was.
 */
import { type EvaluationReason, REJECTION_WEIGHT } from '../../../src/interfaces/evaluation/reasons.ts';
import { is } from '../../body.ts';
import { type Reason, reasonsOf } from '../../company/evaluation/reasons.ts';
import { matches } from '../../paging.ts';
import { findById, Refusal } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import { checkReasonText } from './reason-text.ts';

const needs = 'manage_evaluation_reasons';
const NOT_FOUND = 'Motivo não encontrado';

export default function evaluationReasonEndpoints(router: Router): void {
  router.on('GET /evaluationReasons/:type', { needs: 'list_manuals' }, ({ network, params }) => {
    // A type that no reason has gives an empty list, not a refusal.
    const reasons = reasonsOf(network).evaluation.filter(({ type }) => type === params.type);
    return { data: reasons.map(reasonRecord) };
  });

  router.on('GET /evaluationReasons/admin', { needs }, ({ network, query }) => {
    const found = reasonsOf(network).evaluation.filter(({ description }) =>
      matches(query.get('search'), description),
    );
    return { data: found.map(reasonRecord) };
  });

  router.on(
    'POST /evaluationReasons',
    { needs, body: { type: is.oneOf('AP', 'RP'), description: is.text, weight: is.number } },
    ({ world, network, body }) => {
      const { evaluation } = reasonsOf(network);
      const reason = { id: world.nextId(), ...body };
      checkReason(reason, evaluation);
      evaluation.push(reason);
      return { data: reasonRecord(reason) };
    },
  );

  router.on(
    'PUT /evaluationReasons/:id',
    { needs, body: { description: is.text, weight: is.number } },
    ({ network, params, body }) => {
      const { evaluation } = reasonsOf(network);
      const reason = findById(evaluation, params.id, NOT_FOUND);
      // The check runs on a merged copy, and the stored reason changes only once that has passed.
      // The body has no `type`, so a reason keeps the one it was created with.
      checkReason({ ...reason, ...body }, evaluation);
      return { data: reasonRecord(Object.assign(reason, body)) };
    },
  );

  router.on('DELETE /evaluationReasons/:id', { needs }, ({ network, params }) => {
    const { evaluation } = reasonsOf(network);
    // Counts on findById returning an entry of this very array: an index of -1 would make splice
    // remove the last reason.
    evaluation.splice(evaluation.indexOf(findById(evaluation, params.id, NOT_FOUND)), 1);
    return { data: true };
  });
}

/**
 * Compares texts only within the same type, so an approval and a rejection may share their
 * wording. Leaving out its own id lets a reason be saved with its text unchanged.
 */
function checkReason({ id, type, description, weight }: Reason, catalogue: readonly Reason[]): void {
  const others = catalogue.filter((other) => other.type === type && other.id !== id);
  checkReasonText(
    description,
    others.map((other) => other.description),
  );
  // An approval takes off a whole number strictly between REJECTION_WEIGHT and 0, so 0, -2.5 and
  // the full weight are all refused. A rejection must carry exactly REJECTION_WEIGHT.
  const isPartial = Number.isInteger(weight) && weight < 0 && weight > REJECTION_WEIGHT;
  if (type === 'AP' ? !isPartial : weight !== REJECTION_WEIGHT) throw new Refusal(406, 'Desconto inválido');
}

function reasonRecord({ id, type, description, weight }: Reason): EvaluationReason {
  return { id, type, description, weight };
}
