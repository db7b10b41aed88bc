import dayjs from 'dayjs';
import { FormsEnum, type FormStatus } from '../../../src/Enums/forms.enum.ts';
import { Refusal } from '../../refusal.ts';
import type { StoredUser } from '../account/users.ts';
import { now } from '../dates.ts';
import type { Store } from '../stores/stores.ts';
import { isChoice, questionsIn, type Section } from './content.ts';
import type { Sheet } from './sheet.ts';

export interface FormSettings {
  name: string;
  /** Markup. */
  description: string | null;
  /** The address of its cover. */
  photo: string | null;
  /** "YYYY-MM-DD": the first day of the first round. */
  startDate: string;
  /** "HH:mm": it is answered between these two, on each day. */
  startHour: string;
  endHour: string;
  /** The days of one round. */
  daysRepetition: number;
}

/** A questionnaire that its stores answer anew in each round. */
export interface Form extends FormSettings {
  readonly id: number;
  readonly author: StoredUser;
  status: FormStatus;
  stores: readonly Store[];
  /** Otherwise head office answers for the stores. */
  isShownToStores: boolean;
  readonly sections: Section[];
  /** How many pages it has had, the deleted ones included. */
  sectionsAdded: number;
  /** By the store's id, the newest first. */
  readonly sheets: Map<number, Sheet[]>;
}

export function newDraft(id: number, author: StoredUser, settings: FormSettings): Form {
  return {
    ...settings,
    id,
    author,
    status: FormsEnum.DRAFT,
    stores: [],
    isShownToStores: true,
    sections: [],
    sectionsAdded: 0,
    sheets: new Map(),
  };
}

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

/** Refuses whoever wants to answer outside the window, and says when to come back. */
export function checkWindow(form: Form): void {
  if (canAnswer(form)) return;
  if (form.status !== FormsEnum.ACTIVE) throw new Refusal(406, 'Este checklist não está ativo');
  const when =
    form.startDate > now()
      ? `a partir de ${dayjs(form.startDate).format('DD/MM/YYYY')}`
      : `de ${form.startHour} até ${form.endHour}`;
  throw new Refusal(406, `Este checklist só pode ser respondido ${when}`);
}

/** The store's sheet of the running round, once somebody has opened it. */
export function currentSheet(form: Form, { id }: Store, round = currentRound(form)): Sheet | undefined {
  const newest = form.sheets.get(id)?.[0];
  return newest && newest.startedAt >= round ? newest : undefined;
}

/** Those of its stores that have sent the sheet of the running round. */
export function answeredStores(form: Form): ReadonlySet<Store> {
  const round = currentRound(form);
  return new Set(form.stores.filter((store) => currentSheet(form, store, round)?.answeredAt));
}

/** A draft may hold any hours; a form that is being answered needs a window. */
export function revise(form: Form, settings: FormSettings): void {
  if (form.status === FormsEnum.ACTIVE) checkHours(settings);
  Object.assign(form, settings);
}

export function activate(form: Form): void {
  checkHours(form);
  const obstacle = obstacleOf(form);
  if (obstacle) throw new Refusal(406, obstacle);
  form.status = FormsEnum.ACTIVE;
}

function checkHours({ startHour, endHour }: FormSettings): void {
  if (endHour <= startHour) throw new Refusal(406, 'O horário de término deve ser posterior ao de início');
}

function obstacleOf({ stores, sections }: Form): string | null {
  const questions = questionsIn(sections);
  if (!stores.length) return 'Selecione ao menos uma loja antes de ativar o checklist';
  if (!questions.length) return 'Adicione ao menos uma pergunta antes de ativar o checklist';
  if (questions.some((question) => isChoice(question) && question.options.length < 2)) {
    return 'Salve todas as perguntas de múltipla escolha antes de ativar o checklist';
  }
  return null;
}
