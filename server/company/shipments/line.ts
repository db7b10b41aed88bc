import { Refusal } from '../../refusal.ts';
import type { StoredUser } from '../account/users.ts';
import { now } from '../dates.ts';
import type { Item } from './item-library.ts';
import type { LineCode } from './statuses.ts';
import type { Delivery, StorePart } from './store-part.ts';

/** One entry of a line's history. */
export interface Step {
  readonly code: LineCode;
  readonly date: string;
  /** What the store has counted. It stands with the answer, and with the carrier's look at it. */
  readonly count?: Count;
  readonly justification?: string | null;
  readonly photos?: readonly string[];
  /** The day promised by the latest resend up to this step. */
  readonly promisedDay?: string;
}

export interface Count {
  readonly received: number;
  readonly defective: number;
}

export interface Receipt extends Count, Pick<Step, 'justification' | 'photos'> {
  readonly code: 'RC' | 'PB';
}

export interface Comment {
  readonly id: number;
  readonly author: StoredUser;
  readonly date: string;
  readonly text: string | null;
  readonly image: string | null;
  readonly readers: Set<StoredUser>;
}

/** What can be wrong with a line. Units can be missing and damaged at once. */
export type Fault = 'defective' | 'absent' | 'notReceived';

/** One item for one store. */
export class Line {
  readonly id: number;
  readonly part: StorePart;
  readonly item: Item;
  quantity: number;
  /** Oldest first. */
  readonly comments: Comment[] = [];
  /** All that has followed the publication. */
  private readonly steps: Step[] = [];
  /** How many deliveries there had been, failed attempts among them, when the line last set out. */
  private deliveriesBefore = 0;

  constructor(id: number, part: StorePart, item: Item, quantity: number) {
    this.id = id;
    this.part = part;
    this.item = item;
    this.quantity = quantity;
  }

  /** Oldest first. */
  get history(): Step[] {
    const { publishedAt, settings } = this.part.shipment;
    return [{ code: 'PD', date: publishedAt ?? settings.start }, ...this.steps];
  }

  get last(): Step {
    return this.steps.at(-1) ?? this.history[0];
  }

  get code(): LineCode {
    return this.steps.at(-1)?.code ?? 'PD';
  }

  /** On its way, or at the store without an answer. */
  get isOpen(): boolean {
    return this.code === 'PD' || this.code === 'RN';
  }

  /** No delivery has brought it since it set out, for the first time or again. */
  get isUnderWay(): boolean {
    return this.isOpen && !this.deliveriesSince.some(({ receiver }) => receiver);
  }

  get hasProblem(): boolean {
    return this.code === 'PB' || this.code === 'AN';
  }

  get isSettled(): boolean {
    return this.code === 'RC' || this.code === 'CN';
  }

  /** The shipment's end, unless a resend has promised a later day. */
  deadline({ promisedDay }: Step = this.last): string {
    const { end } = this.part.shipment.settings;
    const promised = promisedDay ? `${promisedDay} 23:59:00` : end;
    return promised > end ? promised : end;
  }

  has(fault: Fault, { count }: Step = this.last): boolean {
    if (!count) return false;
    if (fault === 'defective') return count.defective > 0;
    return fault === 'absent' ? count.received > 0 && count.received < this.quantity : count.received === 0;
  }

  /** The store's answer. The same one again changes nothing: its sender may have missed the first reply. */
  answer({ code, received, defective, ...notes }: Receipt, date = now()): void {
    const { count } = this.last;
    if (count?.received === received && count.defective === defective) return;
    if (!this.isOpen) throw new Refusal(406, 'Este item já foi informado');
    if (this.isUnderWay && !(this.part.canBeAnswered && this.deliveriesSince.length)) {
      throw new Refusal(406, 'Este item ainda está em transporte');
    }
    const isComplete = received === this.quantity && defective === 0;
    if (!isCount(received, this.quantity) || !isCount(defective, received) || isComplete !== (code === 'RC'))
      throw new Refusal(406, 'As quantidades não conferem com a resposta');
    this.add({ code, date, count: { received, defective }, ...notes });
  }

  /** The carrier has seen the problem. */
  analyse(date = now()): void {
    if (this.code === 'PB') this.add({ ...this.last, code: 'AN', date, justification: null });
  }

  /** How many units a resend can bring: those that are missing and those that are damaged. */
  get shortfall(): number {
    const { count } = this.last;
    return count ? this.quantity - count.received + count.defective : 0;
  }

  resend(units: number, promisedDay: string, date: string): void {
    const justification = `Reenvio de ${units} ${units === 1 ? 'unidade' : 'unidades'}.`;
    this.deliveriesBefore = this.part.deliveries.length;
    this.add({ code: 'RN', date, justification, promisedDay });
  }

  cancel(justification: string, date = now()): void {
    if (this.isSettled) throw new Refusal(406, 'Um item recebido ou cancelado não pode ser cancelado');
    if (!justification.trim()) throw new Refusal(406, 'O cancelamento precisa de uma justificativa');
    this.add({ code: 'CN', date, justification });
  }

  comment(author: StoredUser, { text, image }: Pick<Comment, 'text' | 'image'>, date = now()): Comment {
    if (!text && !image) throw new Refusal(406, 'O comentário está vazio');
    const comment = {
      id: this.part.shipment.nextId(),
      author,
      date,
      text,
      image,
      readers: new Set([author]),
    };
    this.comments.push(comment);
    return comment;
  }

  unreadBy(user: StoredUser): number {
    return this.comments.filter(({ readers }) => !readers.has(user)).length;
  }

  readComments(user: StoredUser): void {
    for (const { readers } of this.comments) readers.add(user);
  }

  private get deliveriesSince(): Delivery[] {
    return this.part.deliveries.slice(this.deliveriesBefore);
  }

  private add(step: Step): void {
    this.steps.push({ promisedDay: this.last.promisedDay, ...step });
  }
}

/** A whole number from 0 to `most`. */
export function isCount(value: number, most: number): boolean {
  return Number.isInteger(value) && value >= 0 && value <= most;
}
