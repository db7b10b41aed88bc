import type { Permission } from '../../../src/interfaces/account/permission.ts';
import type { Line } from '../../company/shipments/line.ts';
import { logisticsOf } from '../../company/shipments/logistics.ts';
import type { Shipment } from '../../company/shipments/shipment.ts';
import type { StorePart } from '../../company/shipments/store-part.ts';
import { findById, Refusal } from '../../refusal.ts';
import type { Caller } from '../../router.ts';

export const PAGE_SIZE = 10;

/** Either lets a user work in the wizard. */
export const AUTHORING: readonly Permission[] = ['checklist_create', 'checklist_edit'];

type Asking<Params extends string> = Caller & { readonly params: Readonly<Record<Params, string>> };

/** Head office sees all shipments and a carrier its own published ones. A store sees only its parts. */
export function shipmentsOf({ network, user, store }: Caller): Shipment[] {
  if (store) throw new Refusal(403, 'Uma loja só vê a sua parte de um envio');
  const { shipments } = logisticsOf(network);
  return user.isSupplier
    ? shipments.filter(({ publishedAt, settings }) => publishedAt && settings.carrier?.user === user)
    : [...shipments];
}

/** The parts of published shipments that the caller may see. */
export function partsOf(caller: Caller): StorePart[] {
  const { network, store } = caller;
  return store
    ? logisticsOf(network).shipments.flatMap((shipment) => shipment.partOf(store) ?? [])
    : shipmentsOf(caller).flatMap(({ publishedAt, parts }) => (publishedAt ? parts : []));
}

export function findShipment(call: Asking<'id'>): Shipment {
  return findById(shipmentsOf(call), call.params.id, 'Envio não encontrado');
}

export function findPart(caller: Caller, id: number | string): StorePart {
  return findById(partsOf(caller), id, 'Envio não encontrado');
}

export function findLine(call: Asking<'id' | 'itemId'>): Line {
  return findById(findPart(call, call.params.id).lines, call.params.itemId, 'Item não encontrado');
}
