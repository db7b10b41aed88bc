/*
 * Answers two reads, of a whole shipment and of the part of it that goes to one store. Each
 * handler finds the record in the network first and then checks that it is the caller's, as
 * ownership can only be told from the record.
 */
import { storeOf } from '../company/access.ts';
import type { Network } from '../company/network.ts';
import type { Shipment, StorePart } from '../company/shipments.ts';
import { orRefuse, Refusal, type Router } from '../router.ts';
import { partRecord, shipmentRecord } from './checklist-records.ts';

/** Shipments: the application calls one a checklist. */
export function checklistEndpoints(router: Router): void {
  router.on('GET /checklists/:id', ({ network, user, params }) => {
    const shipment = findShipment(network, params['id']);
    // Only suppliers are held to their own shipments.
    if (user.isSupplier && shipment.carrier !== user) throw new Refusal(404, 'Este envio não é seu');
    return { data: shipmentRecord(shipment) };
  });

  router.on('GET /checklists/stores/:id', ({ network, user, params }) => {
    const part = findPart(network, params['id']);
    // A caller without a store of their own may read any part.
    const own = storeOf(network, user);
    if (own && part.store !== own) throw new Refusal(404, 'Este envio não é da sua loja');
    return { data: partRecord(part) };
  });
}

function findShipment({ shipments }: Network, shipmentId: string): Shipment {
  // An id that is not a number becomes NaN, which equals nothing, and so ends in the refusal too.
  const shipment = shipments.find(({ id }) => id === Number(shipmentId));
  return orRefuse(shipment, 'Envio não encontrado');
}

function findPart({ shipments }: Network, partId: string): StorePart {
  // These are lazy iterators, so the search stops at the first part that matches.
  const parts = shipments.values().flatMap((shipment) => shipment.parts.values());
  const part = parts.find(({ id }) => id === Number(partId));
  return orRefuse(part, 'Envio não encontrado');
}
