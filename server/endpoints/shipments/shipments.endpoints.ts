import type { ChecklistsSummary } from '../../../src/interfaces/shipments/checklist.ts';
import type { ChecklistStoreList } from '../../../src/interfaces/shipments/checklist-store.ts';
import type { Network } from '../../company/network.ts';
import {
  logisticsOf,
  type Shipment,
  shipmentStatus,
  type StorePart,
} from '../../company/shipments/shipments.ts';
import { matches, pageOf } from '../../paging.ts';
import { findById, orRefuse, Refusal } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import { partRecord, ratioReceived, shipmentRecord } from './shipment-records.ts';

const PAGE_SIZE = 10;

/** Shipments: the application calls one a checklist. */
export default function shipmentEndpoints(router: Router): void {
  router.on(
    'GET /checklists/home',
    { needs: 'checklist_list' },
    ({ network, user, store }): ChecklistsSummary => {
      if (store || user.isSupplier) throw new Refusal(403, 'Só a matriz acompanha todos os envios');
      const active = logisticsOf(network)
        .shipments.filter((one) => shipmentStatus(one) === 'AT')
        .sort(byDeadline);
      const itemsDeliveredRatio = ratioReceived(active.flatMap(({ parts }) => [...parts.values()]));
      return {
        data: active.slice(0, PAGE_SIZE).map(shipmentRecord),
        total: { total: active.length, itemsDeliveredRatio },
      };
    },
  );

  router.on('GET /checklists/byStore', { needs: 'checklist_list' }, (call): ChecklistStoreList => {
    const { network, query } = call;
    const store = orRefuse(call.store, 'Só uma loja recebe envios', 403);
    const status = query.get('status');
    const found = logisticsOf(network)
      .shipments.filter(({ publishedAt, name }) => publishedAt && matches(query.get('name'), name))
      .sort(byDeadline)
      .flatMap(({ parts }) => parts.get(store.id) ?? [])
      .filter((part) => !status || partRecord(part).status.code === status);
    const { data, meta } = pageOf(found, query.get('page'), PAGE_SIZE);
    return { data: data.map(partRecord), meta, total: { itemsReceivedRatio: ratioReceived(found) } };
  });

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

function byDeadline(one: Shipment, other: Shipment): number {
  return one.end.localeCompare(other.end);
}

function findShipment(network: Network, id: string): Shipment {
  return findById(logisticsOf(network).shipments, id, 'Envio não encontrado');
}

function findPart(network: Network, id: string): StorePart {
  const all = logisticsOf(network).shipments.flatMap(({ parts }) => [...parts.values()]);
  return findById(all, id, 'Envio não encontrado');
}
