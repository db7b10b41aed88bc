/*
 * Builds a company's sample shipments and the library of materials they draw on, once per network,
 * and tells a shipment's status from its dates. Items are made first; each shipment then picks
 * some of them, picks groups and through these its stores, and gets one part per store, whose
 * lines and last delivery are laid out to suit the status. Dice are seeded from ids, so the order
 * in which ids are drawn affects the outcome. Parts refer to the same item, store and shipment
 * objects rather than to copies.
 */
import { Dice } from '../../dice.ts';
import { now, onDay } from '../dates.ts';
import { type Group, storesOf } from '../stores/groups.ts';
import type { Network } from '../network.ts';
import { companyState } from '../state.ts';
import type { Store } from '../stores/stores.ts';
import type { Supply } from '../supply.ts';
import type { StoredUser } from '../account/users.ts';

/** A campaign's materials on their way to many stores. */
export interface Shipment {
  readonly id: number;
  name: string;
  /** Markup. */
  description: string;
  start: string;
  end: string;
  /** Null in a draft. */
  publishedAt: string | null;
  carrier: StoredUser | null;
  items: Item[];
  groups: Group[];
  stores: readonly Store[];
  /** Each store's part of it, by the store's id. */
  readonly parts: Map<number, StorePart>;
}

/** A material of the company's library. */
export interface Item {
  readonly id: number;
  name: string;
  code: string;
  /** Reais for one. */
  value: number;
  observation: string;
  photo: string;
}

export interface StorePart {
  readonly id: number;
  readonly shipment: Shipment;
  readonly store: Store;
  /**
   * One for each of the shipment's items, in the same order.
   */
  readonly lines: readonly Line[];
  /**
   * Null while the carrier has brought nothing.
   */
  lastDelivery: Delivery | null;
}

/** One item for one store. */
export interface Line {
  readonly id: number;
  readonly item: Item;
  readonly quantity: number;
  /** Newest first. */
  readonly history: LineStatus[];
}

export interface LineStatus {
  /** "PD" to be checked, "RC" received, "PB" a problem, "AN" seen by the carrier, "RN" sent again, "CN" cancelled. */
  readonly code: 'PD' | 'RC' | 'PB' | 'AN' | 'RN' | 'CN';
  readonly date: string;
  /**
   * Pieces in good order: of 5 with one crushed, 4 count here and 1 in `defective`.
   */
  readonly received: number;
  readonly defective: number;
  readonly justification: string | null;
}

export interface Delivery {
  readonly id: number;
  readonly isConfirmed: boolean;
  /** The store has checked it. */
  isVerified: boolean;
  readonly date: string;
  readonly invoice: string;
  readonly receiver: string;
}

const ITEMS: readonly [name: string, value: number][] = [
  ['Cartaz A3 da campanha', 4.9],
  ['Adesivo de vitrine 2 m', 58],
  ['Display de balcão', 32.5],
  ['Etiqueta de preço, cento', 12],
  ['Banner de entrada', 96.9],
  ['Cubo de teto', 44],
  ['Sacola comemorativa, cento', 85],
  ['Fita para presente, rolo', 18.4],
  ['Totem de papelão', 129],
  ['Wobbler de prateleira', 2.75],
];

const NAMES = [
  'Materiais de Natal',
  'Kit liquidação',
  'Vitrine de verão',
  'Sacolas de presente',
  'Sinalização nova',
  'Kit volta às aulas',
  'Displays de balcão',
  'Materiais de Black Friday',
];

/** A company's shipments, and the library of items from which they are packed. */
export const logisticsOf = companyState((network, supply) => {
  // Items come first because the shipments pack these same objects and seed their dice with the
  // first item's id.
  const items = stockItems(supply);
  return { items, shipments: packShipments(network, items, supply) };
});

function stockItems({ nextId, file }: Supply): Item[] {
  // The position gives both code and photo: index 3 becomes MAT-004 with poster-1.jpg, as the
  // three posters repeat.
  return ITEMS.map(([name, value], index) => ({
    id: nextId(),
    name,
    code: `MAT-${String(index + 1).padStart(3, '0')}`,
    value,
    observation: 'Guardar em local seco até a montagem.',
    photo: file(`photos/poster-${1 + (index % 3)}.jpg`),
  }));
}

function packShipments({ people, groups }: Network, items: readonly Item[], supply: Supply): Shipment[] {
  // The first supplier found carries every shipment; without one the carrier is null.
  const carrier = people.find(({ isSupplier }) => isSupplier) ?? null;
  // One dice serves all the shipments in turn, so a draw added for one shifts the draws of those
  // after it.
  const dice = new Dice(items[0].id);
  return NAMES.map((name, index) => {
    // Index 1 starts at day 12 and stays a draft. The others start at -3, -21, -30 and so on, and
    // end 25 days later: the first two end at 22 and 4 and are active, the third ends at -5 and is
    // finished, like those after it.
    const start = index === 1 ? 12 : -9 * index - 3;
    // Groups are chosen by position, so this leans on the order in which they are listed. The one
    // at 0 is never used.
    const chosen = index % 2 ? dice.some(groups.slice(2), 2) : [groups[1]];
    const shipment: Shipment = {
      id: supply.nextId(),
      name,
      description: '<p>Confira as caixas na chegada e registre o que faltar no mesmo dia.</p>',
      start: onDay(start, '08:00'),
      end: onDay(start + 25, '18:00'),
      publishedAt: index === 1 ? null : onDay(start - 1, '16:30'),
      carrier,
      items: dice.some(items, dice.whole(3, 6)),
      groups: chosen,
      stores: storesOf(chosen),
      parts: new Map(),
    };
    // The parts are filled in last because each refers back to the shipment and reads its items
    // and status.
    for (const [place, store] of shipment.stores.entries()) {
      shipment.parts.set(store.id, packPart(shipment, store, place + index / 2, supply));
    }
    return shipment;
  });
}

/** "RS" draft, "AT" active, "FZ" finished. */
export function shipmentStatus({ publishedAt, end }: Shipment): 'RS' | 'AT' | 'FZ' {
  // A missing publication alone makes a draft, whatever the dates say.
  if (!publishedAt) return 'RS';
  // The dates are compared as text, which works only while both share a format that sorts by time.
  return end < now() ? 'FZ' : 'AT';
}

/** By turns the store has still to check its delivery, has found a fault, has it all, or waits for the carrier. */
function packPart(shipment: Shipment, store: Store, turn: number, supply: Supply): StorePart {
  const { nextId } = supply;
  const dice = new Dice(shipment.id * 31 + store.id);
  // In the order of the comment above, 0 to 3. A finished shipment has 2 in every store. Otherwise
  // the stores take turns: at shipment index 2 the turn is place + 1, so the first four stores get
  // 1, 2, 3 and 0.
  const stage = shipmentStatus(shipment) === 'FZ' ? 2 : Math.floor(turn) % 4;
  const lines = shipment.items.map((item, index): Line => {
    // At least 2, so a line with one faulty piece still has one received.
    const quantity = dice.whole(2, 12);
    const first = {
      code: 'PD',
      date: shipment.start,
      received: 0,
      defective: 0,
      justification: null,
    } as const;
    const hasFault = stage === 1 && index === 0;
    const answer: LineStatus = hasFault
      ? {
          ...first,
          code: 'PB',
          received: quantity - 1,
          defective: 1,
          justification: 'Uma peça chegou amassada.',
        }
      : { ...first, code: 'RC', received: quantity };
    // Stages 0 and 3 have no answer yet, so the one worked out above is dropped.
    return { id: nextId(), item, quantity, history: stage === 1 || stage === 2 ? [answer, first] : [first] };
  });
  // Made at every stage, though stage 3 drops it, so the ids a part uses up depend only on its
  // number of items. The date swaps the hour within the start, which must therefore be written
  // with 08:00.
  const lastDelivery: Delivery = {
    id: nextId(),
    isConfirmed: true,
    isVerified: stage !== 0,
    date: shipment.start.replace('08:00', '15:40'),
    invoice: String(dice.whole(100_000, 999_999)),
    receiver: store.responsible.userName,
  };
  return { id: nextId(), shipment, store, lines, lastDelivery: stage === 3 ? null : lastDelivery };
}
