/*
 * Holds the shipments of one company and what they draw on: the item library, the carriers and the
 * reasons for failed deliveries. These are set up when the object is built, and the same supply
 * then serves the library and each shipment. `logisticsOf` gives a company its instance, filled
 * with samples.
 */
import type { DeliveryReason } from '../../../src/interfaces/shipments/checklist-delivery.ts';
import type { StoredUser } from '../account/users.ts';
import type { Network } from '../network.ts';
import { companyState } from '../state.ts';
import type { Supply } from '../supply.ts';
import { ItemLibrary } from './item-library.ts';
import { stockLibrary } from './samples/sample-items.ts';
import { addSampleShipments } from './samples/sample-shipments.ts';
import { type Carrier, type Settings, Shipment } from './shipment.ts';

/**
 * `carrierReasons` counts by these texts, so two equal ones would merge into one row.
 */
const DELIVERY_REASONS = [
  'Loja fechada no horário da entrega',
  'Responsável ausente',
  'Endereço não localizado',
  'Entrega recusada por avaria na embalagem externa',
  'Doca do shopping sem horário disponível',
  'Veículo com problema mecânico',
];

/** A company's shipments, with the items from which they are packed and the carriers that take them. */
export class Logistics {
  readonly library: ItemLibrary;
  readonly carriers: readonly Carrier[];
  /** Why a delivery can fail. */
  readonly reasons: readonly DeliveryReason[];
  /** Oldest first. */
  readonly shipments: Shipment[] = [];
  private readonly supply: Supply;

  constructor({ people }: Network, supply: Supply) {
    this.supply = supply;
    this.library = new ItemLibrary(supply);
    // Suppliers among the people keep their user id here. The last carrier has no user, so
    // `tellComment` has nobody to notify on its side.
    this.carriers = [
      ...people
        .filter(({ isSupplier }) => isSupplier)
        .map((user) => ({ id: user.id, name: user.userName, user })),
      { id: supply.nextId(), name: 'Expresso Litoral', user: null },
    ];
    this.reasons = DELIVERY_REASONS.map((description) => ({ id: supply.nextId(), description }));
  }

  create(settings: Settings, author: StoredUser): Shipment {
    const shipment = new Shipment(settings, author, this.supply);
    this.shipments.push(shipment);
    return shipment;
  }

  remove(shipment: Shipment): void {
    // Comes first, so that a refusal leaves the list as it was.
    shipment.checkChangeable();
    this.shipments.splice(this.shipments.indexOf(shipment), 1);
  }
}

export const logisticsOf = companyState((network, supply) => {
  const logistics = new Logistics(network, supply);
  // Before the shipments, which are packed from these items.
  stockLibrary(logistics.library, supply);
  addSampleShipments(logistics, network, supply);
  return logistics;
});
