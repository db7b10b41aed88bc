/*
 * Registers the outcome of a delivery, marks deliveries as verified and lists those of a shipment.
 * A registration is read in two steps: the router checks the flag and the part's id, then the flag
 * decides which of two readers takes the remaining fields from the raw body. Either reader yields
 * an `Outcome`, which `part.deliver` turns into the delivery that is sent back. Parts and
 * shipments come from the finders, so callers reach only what they may see.
 */
import { is } from '../../body.ts';
import { now } from '../../company/dates.ts';
import type { Network } from '../../company/network.ts';
import { logisticsOf } from '../../company/shipments/logistics.ts';
import { tellDelivery } from '../../company/shipments/news.ts';
import type { Outcome } from '../../company/shipments/store-part.ts';
import { findById } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import { findPart, findShipment, partsOf } from './finders.ts';
import { deliveryRecord } from './part-records.ts';

const REGISTERING = { needs: 'checklist_delivery_create' } as const;

/**
 * Applied only when `confirmed` is true; a failed delivery has no receiver to name and is read by
 * `NOT_DELIVERED` instead.
 */
const DELIVERED = is.record({
  // The application's field for it holds a number.
  nfeNumber: (value, name) => (typeof value === 'number' ? String(value) : is.text(value, name)),
  receiverName: is.text,
  receiverDocument: is.text,
  receiverPhone: is.text,
  receiverPhoto: is.text,
});

const NOT_DELIVERED = is.record({
  reason: is.number,
  observation: is.optional(is.text),
  receiverPhoto: is.optional(is.text),
});

/** What the carrier registers at a store's door, and the store's check of it. */
export default function deliveryEndpoints(router: Router): void {
  router.on('GET /checklists/deliveries/reasons', REGISTERING, ({ network }) => ({
    data: logisticsOf(network).reasons,
  }));

  router.on(
    'POST /checklists/deliveries',
    { ...REGISTERING, body: { confirmed: is.flag, checklistStoreId: is.number } },
    (call) => {
      // `body` is typed with the two declared fields alone. The others depend on `confirmed`, so
      // they are read from `rawBody`.
      const { network, body, rawBody } = call;
      const part = findPart(call, body.checklistStoreId);
      // The outcome is an argument, so it is complete before `deliver` runs: a missing field or an
      // unknown reason stops the request with the part unchanged.
      const delivery = part.deliver(
        body.confirmed ? delivered(rawBody, network) : notDelivered(rawBody, network),
      );
      // News goes out only for a confirmed delivery, and only after `deliver` has accepted it.
      if (body.confirmed) tellDelivery(network, part);
      return { data: deliveryRecord(delivery) };
    },
  );

  router.on('PUT /checklists/deliveries/:id/verified', { needs: 'checklist_answer' }, (call) => {
    // The path names a delivery without its part, so the search runs through the deliveries of
    // every part the caller may see. One outside that set is answered as not found.
    const deliveries = partsOf(call).flatMap((part) => part.deliveries);
    const delivery = findById(deliveries, call.params.id, 'Entrega não encontrada');
    // `??=` keeps the first moment of verification when the request is repeated.
    delivery.verifiedAt ??= now();
    return { data: deliveryRecord(delivery) };
  });

  // Goes through `findShipment`, which refuses a store. Each record gains the id of its part,
  // because the flat list would otherwise lose which part a delivery belongs to.
  router.on('GET /checklists/deliveries/supplier/:id', { needs: 'checklist_delivery_list' }, (call) => ({
    data: findShipment(call).parts.flatMap(({ id, deliveries }) =>
      deliveries.map((delivery) => ({ ...deliveryRecord(delivery), checklistStoreId: id })),
    ),
  }));
}

function delivered(rawBody: unknown, { world }: Network): Outcome {
  const { nfeNumber, receiverName, receiverDocument, receiverPhone, receiverPhoto } = DELIVERED(
    rawBody,
    'body',
  );
  return {
    receiver: { invoice: nfeNumber, name: receiverName, document: receiverDocument, phone: receiverPhone },
    picture: world.uploads.keepPicture(receiverPhoto).url,
  };
}

function notDelivered(rawBody: unknown, network: Network): Outcome {
  const { reason, observation, receiverPhoto } = NOT_DELIVERED(rawBody, 'body');
  // The reason is looked up before the picture is kept, so an unknown one leaves no picture
  // behind. Without a photo nothing is uploaded.
  return {
    reason: findById(logisticsOf(network).reasons, reason, 'Ocorrência não encontrada'),
    observation,
    picture: receiverPhoto && network.world.uploads.keepPicture(receiverPhoto).url,
  };
}
