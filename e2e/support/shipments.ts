import type { Network } from '../../server/company/network.ts';
import { logisticsOf } from '../../server/company/shipments/logistics.ts';
import type { Shipment } from '../../server/company/shipments/shipment.ts';
import type { StorePart } from '../../server/company/shipments/store-part.ts';

/** One of `sample-shipments.ts`, which also tells the state of each. */
export function sampleShipment(network: Network, name: string): Shipment {
  const shipment = logisticsOf(network).shipments.find(({ settings }) => settings.name === name);
  if (!shipment) throw new Error(`No shipment is named ${name}`);
  return shipment;
}

/** What the sample store "loja" gets of it. */
export function samplePart(network: Network, name: string): StorePart {
  return sampleShipment(network, name).partOf(network.stores[0])!;
}
