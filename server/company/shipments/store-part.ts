import type { DeliveryReason } from '../../../src/interfaces/shipments/checklist-delivery.ts';
import { Refusal } from '../../refusal.ts';
import { now } from '../dates.ts';
import type { Store } from '../stores/stores.ts';
import { isCount, type Line } from './line.ts';
import type { Shipment } from './shipment.ts';
import type { Stage } from './statuses.ts';

/** Who has signed for a delivery. */
export interface Receiver {
  readonly invoice: string;
  readonly name: string;
  readonly document: string;
  readonly phone: string;
}

/** A delivery has a `receiver`; an attempt that failed has a `reason`. */
export interface Outcome {
  readonly receiver?: Receiver;
  readonly reason?: DeliveryReason;
  readonly observation?: string | null;
  /** The signature, or a photo of the attempt. */
  readonly picture?: string | null;
}

export interface Delivery extends Outcome {
  readonly id: number;
  readonly date: string;
  readonly isOnTime: boolean;
  /** When the store has checked it. */
  verifiedAt: string | null;
}

/** What one store gets of a shipment. */
export class StorePart {
  readonly id: number;
  readonly shipment: Shipment;
  readonly store: Store;
  /** In the order of the shipment's items; none has the quantity 0. */
  lines: readonly Line[] = [];
  /** Oldest first, failed attempts among them. */
  readonly deliveries: Delivery[] = [];

  constructor(shipment: Shipment, store: Store) {
    this.id = shipment.nextId();
    this.shipment = shipment;
    this.store = store;
  }

  get lastDelivery(): Delivery | undefined {
    return this.deliveries.at(-1);
  }

  /** The deliveries that reached the store. */
  get arrivals(): Delivery[] {
    return this.deliveries.filter(({ receiver }) => receiver);
  }

  get hasArrivals(): boolean {
    return this.arrivals.length > 0;
  }

  get deadline(): string {
    return this.lines.map((line) => line.deadline()).reduce((one, other) => (one > other ? one : other));
  }

  /** Also after a failed attempt, when the store may report that nothing came. */
  get canBeAnswered(): boolean {
    return this.lastDelivery?.verifiedAt === null;
  }

  /** Something lies in the store that it has still to count. */
  get awaitsCheck(): boolean {
    const hasUncounted = this.lines.some(({ isOpen, isUnderWay }) => isOpen && !isUnderWay);
    return this.canBeAnswered && !!this.lastDelivery?.receiver && hasUncounted;
  }

  /** Also before all is counted that the last delivery has brought. */
  get awaitsDelivery(): boolean {
    return this.awaitsCheck ? this.lines.some(({ isUnderWay }) => isUnderWay) : this.hasOpenLines;
  }

  /** When the latest of the lines that are under way was sent again; empty where none was. */
  get resentAt(): string {
    const resent = this.lines.filter(({ code, isUnderWay }) => code === 'RN' && isUnderWay);
    return resent.reduce((latest, { last }) => (last.date > latest ? last.date : latest), '');
  }

  get isSettled(): boolean {
    return this.lines.every(({ isSettled }) => isSettled);
  }

  get stage(): Stage {
    if (this.lines.some(({ hasProblem }) => hasProblem)) return 'PB';
    if (this.isSettled) return 'RC';
    if (this.awaitsCheck) return 'PD';
    return this.lines.some(({ code }) => code === 'RN') ? 'RN' : 'ET';
  }

  deliver(outcome: Outcome, date = now()): Delivery {
    if (!this.awaitsDelivery) throw new Refusal(406, 'Não há itens a entregar nesta loja');
    const isOnTime = date <= this.deadline;
    const delivery = { id: this.shipment.nextId(), ...outcome, date, isOnTime, verifiedAt: null };
    this.deliveries.push(delivery);
    return delivery;
  }

  /** Sends lines with a problem again, all or none. `units` says how many of each. */
  resend(units: ReadonlyMap<Line, number>, promisedDay: string, date = now()): void {
    if (!units.size) throw new Refusal(406, 'Escolha os itens a reenviar');
    if (promisedDay < date.slice(0, 10)) throw new Refusal(406, 'A data de entrega já passou');
    for (const [line, count] of units) {
      if (!line.hasProblem) throw new Refusal(406, 'Só um item com problema pode ser reenviado');
      if (!count || !isCount(count, line.shortfall)) throw new Refusal(406, 'Quantidade fora do previsto');
    }
    // Left unverified, a delivery that is answered in full would pass for that of the resent lines.
    if (this.lastDelivery && !this.hasOpenLines) this.lastDelivery.verifiedAt ??= date;
    for (const [line, count] of units) line.resend(count, promisedDay, date);
  }

  private get hasOpenLines(): boolean {
    return this.lines.some(({ isOpen }) => isOpen);
  }
}
