import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import type { ItemCounters } from '@/interfaces/shipments/checklist-store';
import type { Tone } from '@/theme/tone';
import type { EmptyTexts } from '../store-cards/store-cards';

/** One kind of item line that is counted. */
export interface Counter {
  readonly of: keyof ItemCounters | 'onCarriage';
  readonly label: string;
  readonly tone: Tone;
}

export interface Counted extends Counter {
  readonly value: number;
}

/** All that sets the page of one status apart. Its texts are keys, or else shown as they are. */
export interface StatusView {
  /** Without one: the stores that have had a delivery, whatever came of it. */
  readonly status?: ChecklistStatusEnum;
  readonly title: string;
  readonly hidesHeading?: boolean;
  readonly caption: string;
  /** The counters over all stores. Without them the summary tells how many of the shipment's stores are listed. */
  readonly summary?: readonly Counter[];
  readonly card: readonly Counter[];
  /** As numbers with their labels, or as a bar: of all the counters, or of those above 0. */
  readonly cardForm: 'numbers' | 'bar' | 'bar-above-zero';
  readonly hidesLastDelivery?: boolean;
  readonly empty: EmptyTexts;
  readonly trackedAs: string;
}

const NO_DELIVERY = { heading: 'common.no_delivery', text: 'common.store_deliveries_not_registeed' };
const ALL_WELL = { heading: 'common.for_now_everything_is_ok', text: 'common.pending_issues_appear_here' };

const FIRST_SENT: Counter = { of: 'firstSent', label: '1ª entrega', tone: 'warning' };
const UNDER_WAY: Counter = { of: 'firstSent', label: 'common.on_carriage', tone: 'neutral' };
const RESENT: Counter = { of: 'resent', label: 'common.resend', tone: 'info' };
const ARRIVED: Counter = { of: 'received', label: 'common.received_items', tone: 'success' };
const FAULTS: readonly Counter[] = [
  { of: 'absent', label: 'common.missing_item', tone: 'warning' },
  { of: 'defective', label: 'common.defective_item', tone: 'danger' },
  { of: 'notReceived', label: 'common.not_received', tone: 'dark' },
];

export const RECEIVED: StatusView = {
  status: ChecklistStatusEnum.RECEIVED,
  title: 'Lojas que já receberam',
  caption: 'Lojas que já receberam',
  card: [ARRIVED],
  cardForm: 'bar',
  empty: NO_DELIVERY,
  trackedAs: 'Acessou a listagem das lojas que receberam os itens',
};

export const PROBLEM: StatusView = {
  status: ChecklistStatusEnum.PROBLEM,
  title: 'common.stores_reported_item_issues',
  caption: 'common.item_with_issues',
  summary: FAULTS,
  card: FAULTS,
  cardForm: 'numbers',
  empty: ALL_WELL,
  trackedAs: 'Acessou a listagem das lojas que reportaram problema',
};

export const PENDING: StatusView = {
  status: ChecklistStatusEnum.PENDING,
  title: 'Lojas que faltam conferir',
  caption: 'Itens que faltam conferir',
  summary: [FIRST_SENT, { ...RESENT, label: 'Demais entregas' }],
  card: [FIRST_SENT, RESENT],
  cardForm: 'numbers',
  empty: ALL_WELL,
  trackedAs: 'Acessou a listagem das lojas que faltam conferir',
};

export const ON_CARRIAGE: StatusView = {
  status: ChecklistStatusEnum.TRANSPORT,
  title: 'common.stores_items_transport',
  caption: 'Itens em transporte',
  summary: [UNDER_WAY, RESENT],
  card: [UNDER_WAY, RESENT],
  cardForm: 'numbers',
  hidesLastDelivery: true,
  empty: {
    heading: 'common.no_transport_in_progress',
    text: 'Não existem entregas em andamentos para esse checklist.',
  },
  trackedAs: 'Acessou a listagem das lojas com itens em transporte',
};

export const DELIVERED: StatusView = {
  title: 'Lojas com entregas realizadas',
  hidesHeading: true,
  caption: 'Lojas que conferiram as entregas',
  card: [
    { ...UNDER_WAY, of: 'onCarriage' },
    { of: 'pending', label: 'Falta conferir', tone: 'warning' },
    { of: 'hasProblem', label: 'common.problem', tone: 'danger' },
    ARRIVED,
  ],
  cardForm: 'bar-above-zero',
  empty: NO_DELIVERY,
  trackedAs: 'Acessou a listagem de lojas com entregas realizadas',
};

export function counted(counters: readonly Counter[], items: ItemCounters): Counted[] {
  return counters.map((counter) => ({ ...counter, value: valueOf(counter.of, items) }));
}

/** What the card of a store shows of its items. */
export function cardCounters({ card, cardForm }: StatusView, items: ItemCounters): Counted[] {
  return counted(card, items).filter(({ value }) => cardForm !== 'bar-above-zero' || value > 0);
}

/** The server does not count the lines on carriage: they are what is left. */
function valueOf(name: Counter['of'], items: ItemCounters): number {
  if (name !== 'onCarriage') return Number(items[name]);
  return Number(items.total) - Number(items.hasProblem) - Number(items.pending) - Number(items.received);
}
