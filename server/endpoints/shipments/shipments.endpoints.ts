import type { Network } from '../../company/network.ts';
import { logisticsOf, type Shipment, type StorePart } from '../../company/shipments/shipments.ts';
import { findById, Refusal } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import { partRecord, shipmentRecord } from './shipment-records.ts';

/** Shipments: the application calls one a checklist. */
export default function shipmentEndpoints(router: Router): void {
  router.on('GET /checklists/:id', ({ network, user, params }) => {
    const shipment = findShipment(network, params.id);
    if (user.isSupplier && shipment.carrier !== user) throw new Refusal(404, 'Este envio não é seu');
    return { data: shipmentRecord(shipment) };
  });

  router.on('GET /checklists/stores/:id', ({ network, store, params }) => {
    const part = findPart(network, params.id);
    if (store && part.store !== store) throw new Refusal(404, 'Este envio não é da sua loja');
    return { data: partRecord(part) };
  });
}

function findShipment(network: Network, id: string): Shipment {
  return findById(logisticsOf(network).shipments, id, 'Envio não encontrado');
}

function findPart(network: Network, id: string): StorePart {
  const all = logisticsOf(network).shipments.flatMap(({ parts }) => [...parts.values()]);
  return findById(all, id, 'Envio não encontrado');
}
