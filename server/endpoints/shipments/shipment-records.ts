import type { ChecklistDetail } from '../../../src/interfaces/shipments/checklist.ts';
import type { ChecklistStore } from '../../../src/interfaces/shipments/checklist-store.ts';
import {
  type Line,
  type Shipment,
  shipmentStatus,
  type StorePart,
} from '../../company/shipments/shipments.ts';
import { PART_STATUSES, SHIPMENT_STATUSES } from '../../company/shipments/statuses.ts';
import { percentOf } from '../../percent.ts';
import { groupRecord } from '../stores/group-records.ts';

/** A shipment with all that the wizard needs. */
export function shipmentRecord(shipment: Shipment): ChecklistDetail {
  const { stores, items, groups, carrier } = shipment;
  const { code, name, backColor } = SHIPMENT_STATUSES[shipmentStatus(shipment)];
  const parts = [...shipment.parts.values()];
  const amount = parts
    .flatMap(({ lines }) => lines)
    .reduce((sum, { item, quantity }) => sum + item.value * quantity, 0);
  return {
    id: shipment.id,
    name: shipment.name,
    description: shipment.description,
    startDate: shipment.start,
    endDate: shipment.end,
    publishDate: shipment.publishedAt,
    supplier: carrier && { id: carrier.id, name: carrier.userName },
    status: { code, name, back_color: backColor },
    totalStores: stores.length,
    totalItems: items.length,
    totalAmount: amount.toLocaleString('en', { minimumFractionDigits: 2, maximumFractionDigits: 2 }),
    unreadComments: 0,
    total: {
      received: parts.filter((part) => delivery(part) === 'Entregue').length,
      deliveredRatio: ratioReceived(parts),
    },
    stores: stores.map((store) => ({
      store_id: store.id,
      store_code: store.code,
      store_name: store.name,
      address: store.address,
      state: store.city.state,
      city: store.city.name,
      groups: groups.filter((group) => group.stores.includes(store)).map(({ id }) => id),
    })),
    items: items.map((item) => ({ ...item, photo_observation: item.name, details: [] })),
    groups: groups.map(groupRecord),
  };
}

/** The percent of the items, cancelled ones aside, that the stores have confirmed. */
export function ratioReceived(parts: readonly StorePart[]): number {
  const codes = parts.flatMap(({ lines }) => lines.map(({ history }) => history[0].code));
  return percentOf(
    codes.filter((code) => code !== 'CN'),
    (code) => code === 'RC',
  );
}

/** One store's part of a shipment. */
export function partRecord(part: StorePart): ChecklistStore {
  const { shipment, store, lines, lastDelivery } = part;
  const label = delivery(part);
  const isDone = label === 'Entregue' || shipmentStatus(shipment) === 'FZ';
  return {
    id: part.id,
    name: shipment.name,
    description: shipment.description,
    startDate: shipment.start,
    endDate: shipment.end,
    status: PART_STATUSES[isDone ? 'FZ' : 'PD'],
    storeName: store.name,
    storeCode: store.code,
    storeAddress: store.address,
    storeCity: store.city.name,
    storeState: store.city.state,
    storePhones: [store.phone],
    badgeStatus: label,
    badgeColor: DELIVERY_COLORS[label],
    unreadComments: 0,
    lastDelivery: lastDelivery && {
      id: lastDelivery.id,
      confirmed: lastDelivery.isConfirmed ? 1 : 0,
      verified: lastDelivery.isVerified ? 1 : 0,
      deliveryDate: lastDelivery.date,
      nfeNumber: lastDelivery.invoice,
      receiverName: lastDelivery.receiver,
    },
    items: countLines(lines),
  };
}

const DELIVERY_COLORS = {
  'Em transporte': '#5f6b7a',
  'Falta conferir': '#ffce22',
  'Problema reportado': '#c62828',
  Reenviado: '#063dfe',
  Entregue: '#1b7a3a',
};

/** How the delivery to a store stands, as the application shows it. */
function delivery({ lines, lastDelivery }: StorePart): keyof typeof DELIVERY_COLORS {
  const codes = lines.map(({ history }) => history[0].code);
  if (codes.includes('PB') || codes.includes('AN')) return 'Problema reportado';
  if (codes.includes('RN')) return 'Reenviado';
  if (codes.every((code) => code === 'RC' || code === 'CN')) return 'Entregue';
  return lastDelivery ? 'Falta conferir' : 'Em transporte';
}

function countLines(lines: readonly Line[]): ChecklistStore['items'] {
  const latest = lines.map(({ history, quantity }) => ({ ...history[0], quantity }));
  const problems = latest.filter(({ code }) => code === 'PB' || code === 'AN');
  return {
    total: lines.length,
    received: latest.filter(({ code }) => code === 'RC').length,
    pending: latest.filter(({ code }) => code === 'PD').length,
    hasProblem: problems.length,
    resent: latest.filter(({ code }) => code === 'RN').length,
    firstSent: latest.filter(({ code }) => code !== 'RN').length,
    absent: problems.filter(({ received, quantity }) => received > 0 && received < quantity).length,
    defective: problems.filter(({ defective }) => defective > 0).length,
    notReceived: problems.filter(({ received }) => received === 0).length,
  };
}
