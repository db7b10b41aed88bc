/*
 * Brings a store's part of a shipment to a given state by replaying a list of moves on it.
 * `playStory` looks the list up and gives each move a new `Cast`, later than the one before by a
 * drawn pause. What has happened lives in the part and its lines, not in the `Cast`, so the order
 * of moves matters: a complaint needs a delivery before it. The dice are shared as well, so one
 * more draw shifts those that follow.
 */
import type { DeliveryReason } from '../../../../src/interfaces/shipments/checklist-delivery.ts';
import type { Dice } from '../../../dice.ts';
import { dateTime } from '../../dates.ts';
import type { Supply } from '../../supply.ts';
import type { Line, Receipt } from '../line.ts';
import type { StorePart } from '../store-part.ts';

/** What has happened at a store so far. */
export const STORIES = {
  'in transport': [],
  'failed attempt': ['fail'],
  'to check': ['deliver'],
  received: ['deliver', 'accept'],
  'received at the second attempt': ['fail', 'deliver', 'accept'],
  problem: ['deliver', 'complain'],
  analysed: ['deliver', 'complain', 'analyse'],
  resent: ['deliver', 'complain', 'analyse', 'resend'],
  'resent, to check': ['deliver', 'complain', 'analyse', 'resend', 'deliver'],
  solved: ['deliver', 'complain', 'analyse', 'resend', 'deliver', 'accept'],
  cancelled: ['deliver', 'complain', 'analyse', 'cancel'],
} as const satisfies Record<string, readonly (keyof Cast)[]>;

export type Story = keyof typeof STORIES;

const HOUR = 3_600_000;
/**
 * In hours. It bounds the drawn pauses and enters `STORY_LENGTH`, 6 moves × 18 = 108 hours, which
 * sample shipments count back from today to keep the moves in the past. `solved` must therefore
 * stay the longest story.
 */
const LONGEST_PAUSE = 18;

/** No story takes longer, in milliseconds. */
export const STORY_LENGTH = STORIES.solved.length * LONGEST_PAUSE * HOUR;

interface Props extends Pick<Supply, 'file'> {
  readonly dice: Dice;
  readonly reasons: readonly DeliveryReason[];
}

/** Plays a story by the same moves that users make. `from` is its time in milliseconds. */
export function playStory(story: Story, part: StorePart, from: number, props: Props): void {
  let time = from;
  for (const move of STORIES[story]) {
    new Cast(part, time, props)[move]();
    // The pause drawn after the last move goes unused.
    time += props.dice.whole(2, LONGEST_PAUSE) * HOUR;
  }
}

/** The carrier and the store at one moment. */
class Cast {
  private readonly part: StorePart;
  private readonly time: number;
  /**
   * The moment as text for the part and its lines; `resend` still needs the number, to add a day.
   */
  private readonly date: string;
  private readonly props: Props;

  constructor(part: StorePart, time: number, props: Props) {
    this.part = part;
    this.time = time;
    this.date = dateTime(time);
    this.props = props;
  }

  /**
   * Here a delivery carries a reason and no receiver; in `deliver` it is the reverse.
   */
  fail(): void {
    this.part.deliver({ reason: this.props.dice.pick(this.props.reasons) }, this.date);
  }

  deliver(): void {
    const { dice } = this.props;
    const { responsible, phone } = this.part.store;
    const invoice = String(dice.whole(100_000, 999_999));
    const document = String(dice.whole(10_000_000, 49_999_999));
    this.part.deliver({ receiver: { invoice, name: responsible.userName, document, phone } }, this.date);
  }

  /**
   * Takes just the open lines, so that it can also finish what `complain` began. A delivery must
   * come first, as `lastDelivery` is taken to exist.
   */
  accept(): void {
    for (const line of this.part.lines.filter(({ isOpen }) => isOpen)) {
      line.answer({ code: 'RC', received: line.quantity, defective: 0 }, this.date);
    }
    this.part.lastDelivery!.verifiedAt = this.date;
  }

  /** Up to three lines have a fault, each another; the sample store, which comes first, has all three. */
  complain(): void {
    const { dice, file } = this.props;
    const { lines, store, shipment } = this.part;
    const faults: ((line: Line) => Omit<Receipt, 'code'>)[] = [
      ({ quantity }) => ({
        received: quantity,
        defective: 1,
        justification: 'Uma peça chegou amassada.',
        photos: [file('photos/stores/poster-2-crooked.jpg'), file('photos/stores/poster-1-dark.jpg')],
      }),
      ({ quantity }) => ({ received: quantity - 1, defective: 0, justification: 'A caixa veio incompleta.' }),
      () => ({ received: 0, defective: 0, justification: 'Este volume não veio na entrega.' }),
    ];
    // The first fault goes to the first line and so on, so a part needs as many lines as faults.
    // Sample shipments with a story have at least four items, and all but the last come in twos or
    // more, so one unit short still leaves one.
    const found = store === shipment.stores[0] ? faults : dice.some(faults, dice.whole(1, 2));
    for (const [index, fault] of found.entries())
      lines[index].answer({ code: 'PB', ...fault(lines[index]) }, this.date);
    // Comes after the faults, because it answers whatever is still open as fully received.
    this.accept();
    if (!shipment.settings.carrier?.user) return;
    lines[0].comment(
      store.responsible,
      { text: 'Conseguem repor antes do fim de semana?', image: null },
      this.date,
    );
    lines[0].comment(
      store.responsible,
      { text: null, image: file('photos/stores/poster-3-store.jpg') },
      this.date,
    );
  }

  analyse(): void {
    const { lines, shipment } = this.part;
    for (const line of lines) line.analyse(this.date);
    const carrier = shipment.settings.carrier?.user;
    if (!carrier) return;
    // Both read before the carrier replies, so this covers what the store wrote and not the reply.
    for (const reader of [carrier, shipment.author]) lines[0].readComments(reader);
    lines[0].comment(
      carrier,
      { text: 'Já vimos aqui e estamos conferindo o estoque.', image: null },
      this.date,
    );
  }

  resend(): void {
    const units = new Map(this.faulty.map((line) => [line, line.shortfall]));
    this.part.resend(units, dateTime(this.time + 24 * HOUR).slice(0, 10), this.date);
  }

  cancel(): void {
    for (const line of this.faulty) line.cancel('O material esgotou no fornecedor.', this.date);
  }

  /**
   * Filtered into a new array at each use, so `cancel` can change the lines while it walks the
   * list.
   */
  private get faulty(): Line[] {
    return this.part.lines.filter(({ hasProblem }) => hasProblem);
  }
}
