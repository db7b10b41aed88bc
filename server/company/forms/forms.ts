import dayjs from 'dayjs';
import { FormsEnum, type FormStatus } from '../../../src/Enums/forms.enum.ts';
import { Dice } from '../../dice.ts';
import { now, onDay } from '../dates.ts';
import type { Network } from '../network.ts';
import { companyState } from '../state.ts';
import type { Store } from '../stores/stores.ts';
import type { Supply } from '../supply.ts';

/** A questionnaire that its stores answer anew in each round. */
export interface Form {
  readonly id: number;
  name: string;
  status: FormStatus;
  /** "YYYY-MM-DD": the first day of the first round. */
  startDate: string;
  /** "HH:mm": it is answered between these two, on each day. */
  startHour: string;
  endHour: string;
  /** The days of one round. */
  daysRepetition: number;
  stores: readonly Store[];
  /** Otherwise head office answers for the stores. */
  isShownToStores: boolean;
  /** By the store's id, the newest first. */
  readonly sheets: Map<number, Sheet[]>;
}

/** What one store answers in one round. */
export interface Sheet {
  readonly id: number;
  /** The first day of its round. */
  readonly round: string;
  /** Null until it is sent. */
  answeredAt: string | null;
}

/** Of the two daily ones, one at least is outside its window at any time. */
const SAMPLES = [
  { name: 'Padrão de vitrine', days: 7, hours: ['00:00', '23:59'], answered: 0.64 },
  { name: 'Abertura da loja', days: 1, hours: ['06:00', '12:00'], answered: 0.82 },
  { name: 'Fechamento de caixa', days: 1, hours: ['18:00', '23:30'], answered: 0.27 },
  { name: 'Visita do supervisor', days: 30, hours: ['00:00', '23:59'], answered: 0.45, isHidden: true },
  { name: 'Segurança e prevenção de perdas', days: 15, hours: ['08:00', '20:00'], status: FormsEnum.DRAFT },
  {
    name: 'Inventário do semestre',
    days: 180,
    hours: ['08:00', '20:00'],
    answered: 1,
    status: FormsEnum.INACTIVE,
  },
];

export const formsOf = companyState(writeForms);

/** The first day of the round that is running. */
export function currentRound({ startDate, daysRepetition }: Form): string {
  const today = dayjs(now().slice(0, 10));
  const sinceStart = Math.max(0, today.diff(startDate, 'days'));
  return dayjs(startDate)
    .add(sinceStart - (sinceStart % daysRepetition), 'days')
    .format('YYYY-MM-DD');
}

export function canAnswer({ status, startDate, startHour, endHour }: Form): boolean {
  const moment = now();
  const time = moment.slice(11, 16);
  return status === FormsEnum.ACTIVE && startDate <= moment && startHour <= time && time <= endHour;
}

/** For each of its stores, whether it has sent the sheet of the running round. */
export function answersOf(form: Form): boolean[] {
  const round = currentRound(form);
  return form.stores.map(({ id }) => {
    const newest = form.sheets.get(id)?.[0];
    return newest?.round === round && newest.answeredAt !== null;
  });
}

function writeForms({ stores }: Network, { nextId }: Supply): Form[] {
  return SAMPLES.map(({ name, days, hours, answered = 0, status = FormsEnum.ACTIVE, isHidden }) => {
    const form: Form = {
      id: nextId(),
      name,
      status,
      startDate: onDay(status === FormsEnum.DRAFT ? 7 : -45, '00:00').slice(0, 10),
      startHour: hours[0],
      endHour: hours[1],
      daysRepetition: days,
      stores,
      isShownToStores: !isHidden,
      sheets: new Map(),
    };
    const round = currentRound(form);
    const dice = new Dice(form.id);
    // The first store has all of them still to answer.
    for (const { id } of stores.slice(1).filter(() => dice.chance(answered))) {
      form.sheets.set(id, [{ id: nextId(), round, answeredAt: `${round} ${form.startHour}:00` }]);
    }
    return form;
  });
}
