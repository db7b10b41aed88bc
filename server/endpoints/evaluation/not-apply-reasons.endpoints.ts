/*
 * Keeps the catalogue of reasons a store can give for a task that does not apply to it. Most
 * routes name a company, and catalogueOf checks it before handing out the list. The reasons marked
 * `others` can be listed and counted here but not edited or deleted, because those routes search
 * only what plainOf returns.
 */
import type { NotApplyReason } from '../../../src/interfaces/evaluation/reasons.ts';
import { is } from '../../body.ts';
import { type NotApplicableReason, reasonsOf } from '../../company/evaluation/reasons.ts';
import { checkCompany, type Network } from '../../company/network.ts';
import { findById } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import { checkReasonText } from './reason-text.ts';

const needs = 'manage_evaluation_reasons';
const READING = { needs: 'list_manuals' } as const;
const NOT_FOUND = 'Motivo não encontrado';

export default function notApplyReasonEndpoints(router: Router): void {
  router.on('GET /reasons/list', READING, ({ network }) => ({
    data: reasonsOf(network).notApplicable.map((reason) => reasonRecord(reason, network)),
  }));

  router.on('GET /reasons/:companyId/list', READING, ({ network, params, query }) => {
    const catalogue = catalogueOf(network, params.companyId);
    // Only the exact text `true` hides the fixed reason; any other value, or none, lists it too.
    const listed = query.get('ignoreOthers') === 'true' ? plainOf(catalogue) : catalogue;
    return { data: listed.map((reason) => reasonRecord(reason, network)) };
  });

  router.on('GET /reasons/:companyId/count', READING, ({ network, params }) => ({
    count: catalogueOf(network, params.companyId).length,
  }));

  router.on(
    'POST /reasons/add',
    { needs, body: { company_id: is.number, name: is.text } },
    ({ world, network, body }) => {
      const catalogue = catalogueOf(network, body.company_id);
      // `others` is set here and not read from the body, so a fixed reason cannot be created
      // through this route.
      const reason = { id: world.nextId(), name: body.name, others: false };
      checkReason(reason, catalogue);
      catalogue.push(reason);
      return { data: reasonRecord(reason, network) };
    },
  );

  router.on(
    'PUT /reasons/:id/:companyId/edit',
    { needs, body: { name: is.text } },
    ({ network, params, body }) => {
      const catalogue = catalogueOf(network, params.companyId);
      // Searching the plain reasons makes the fixed one count as not found. The filtered array is
      // new but its entries are the stored ones, so setting the name below changes the catalogue.
      const reason = findById(plainOf(catalogue), params.id, NOT_FOUND);
      checkReason({ ...reason, ...body }, catalogue);
      reason.name = body.name;
      return { data: reasonRecord(reason, network) };
    },
  );

  router.on('DELETE /reasons/:id/:companyId/delete', { needs }, ({ network, params }) => {
    const catalogue = catalogueOf(network, params.companyId);
    // The index must come from the full catalogue, as positions differ in the filtered one. In
    // `[fixed, A, B]`, A is at 0 among the plain reasons but at 1 here, and removing 0 would
    // delete the fixed reason.
    catalogue.splice(catalogue.indexOf(findById(plainOf(catalogue), params.id, NOT_FOUND)), 1);
    return { data: true };
  });
}

/**
 * Returns the stored array itself, not a copy, so a push or splice by the caller changes the
 * catalogue.
 */
function catalogueOf(network: Network, companyId: number | string): NotApplicableReason[] {
  checkCompany(network, companyId);
  return reasonsOf(network).notApplicable;
}

/** The reasons that a company keeps itself. The one that asks the store for words of its own is fixed. */
function plainOf(catalogue: readonly NotApplicableReason[]): NotApplicableReason[] {
  return catalogue.filter(({ others }) => !others);
}

/**
 * Leaves out the reason's own id, so saving it with its name unchanged is not taken for a
 * duplicate.
 */
function checkReason({ id, name }: NotApplicableReason, catalogue: readonly NotApplicableReason[]): void {
  const others = plainOf(catalogue).filter((other) => other.id !== id);
  checkReasonText(
    name,
    others.map((other) => other.name),
  );
}

/**
 * A reason holds no company of its own, so the id comes from the network.
 */
function reasonRecord({ id, name, others }: NotApplicableReason, { company }: Network): NotApplyReason {
  return { id, name, others, company_id: company.id };
}
