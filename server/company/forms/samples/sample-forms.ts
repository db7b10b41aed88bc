/*
 * Makes the forms with which a company starts out. `writeSampleForm` begins with a draft, as for
 * any new form, then sets its status, stores and pages and, where the sample asks for them, its
 * sheets. Dates are counted from today, so the samples stay current whenever they are written.
 */
import { FormsEnum, type FormStatus } from '../../../../src/Enums/forms.enum.ts';
import { holders } from '../../account/users.ts';
import { onDay } from '../../dates.ts';
import type { Network } from '../../network.ts';
import type { Supply } from '../../supply.ts';
import { topicsOf } from '../catalogue.ts';
import { type Form, newDraft } from '../form.ts';
import { type Outline, writeSections } from './outline.ts';
import { CLEANING, OPENING, SAFETY, STOCK, TILL, VISIT, WINDOW } from './sample-outlines.ts';
import { type SampleAnswers, writeSampleSheets } from './sample-sheets.ts';

/**
 * What a sample leaves out takes the defaults in `writeSampleForm`.
 */
export interface SampleForm {
  readonly name: string;
  readonly outline: Outline;
  readonly description?: string;
  /** One of the sample photos. */
  readonly cover?: string;
  /**
   * Active without it.
   */
  readonly status?: FormStatus;
  /** In days from today. */
  readonly starts?: number;
  /**
   * The length of a round, a week without it.
   */
  readonly days?: number;
  /** All day without them. */
  readonly hours?: readonly [string, string];
  /** The name of the group that answers it; all stores without one. */
  readonly group?: string;
  /**
   * Head office answers it, and `formsShownTo` leaves it out.
   */
  readonly isHidden?: boolean;
  /**
   * Without them the form starts with no sheets, as the one that begins in five days does.
   */
  readonly sheets?: SampleAnswers;
}

/** The first three can be answered at any time; of the two daily ones, one at least is outside its window. */
const SAMPLES: readonly SampleForm[] = [
  {
    name: 'Padrão de vitrine',
    outline: WINDOW,
    description: '<p>Confira a vitrine <strong>antes de abrir a loja</strong> e envie as fotos pedidas.</p>',
    cover: 'window-2',
    sheets: { answered: 0.64, firstStore: 'begun' },
  },
  {
    name: 'Organização do estoque',
    outline: STOCK,
    cover: 'shelf-2',
    days: 15,
    group: 'Lojas piloto',
    sheets: { answered: 0.5, firstStore: 'untouched' },
  },
  {
    name: 'Limpeza e conservação',
    outline: CLEANING,
    description: '<p>Uma volta completa pela loja, uma vez por mês.</p>',
    days: 30,
    group: 'Lojas conceito',
    sheets: { answered: 0.9, firstStore: 'sent' },
  },
  {
    name: 'Abertura da loja',
    outline: OPENING,
    cover: 'entrance-1',
    days: 1,
    hours: ['06:00', '12:00'],
    sheets: { answered: 0.82, firstStore: 'untouched' },
  },
  {
    name: 'Fechamento de caixa',
    outline: TILL,
    description: '<p>Responda depois da última venda do dia.</p>',
    days: 1,
    hours: ['18:00', '23:30'],
    sheets: { answered: 0.27, firstStore: 'untouched' },
  },
  {
    name: 'Visita do supervisor',
    outline: VISIT,
    days: 30,
    isHidden: true,
    sheets: { answered: 0.45, firstStore: 'untouched' },
  },
  {
    name: 'Vitrine da próxima coleção',
    outline: WINDOW,
    cover: 'mannequin-1',
    starts: 5,
    hours: ['08:00', '18:00'],
    group: 'Lojas conceito',
  },
  {
    name: 'Segurança e prevenção de perdas',
    outline: SAFETY,
    status: FormsEnum.DRAFT,
    starts: 7,
    days: 15,
    hours: ['08:00', '20:00'],
    group: 'Lojas piloto',
  },
  {
    name: 'Inventário do semestre',
    outline: STOCK,
    cover: 'rack-1',
    status: FormsEnum.INACTIVE,
    days: 180,
    hours: ['08:00', '20:00'],
    sheets: { answered: 1, firstStore: 'sent' },
  },
];

export function writeSampleForms(network: Network, supply: Supply): Form[] {
  return SAMPLES.map((sample) => writeSampleForm(network, sample, supply));
}

export function writeSampleForm(network: Network, sample: SampleForm, supply: Supply): Form {
  // A start 45 days ago puts earlier rounds behind the form. With rounds of 7 days, 45 % 7 = 3, so
  // the running one began on day 42, three days ago; with 15 days it begins today. The default
  // hours cover the whole day because `canAnswer` compares minutes and includes both ends.
  const { name, description = null, cover, starts = -45, days = 7, hours = ['00:00', '23:59'] } = sample;
  const form = newDraft(supply.nextId(), holders(network.people, 'form_create')[0], {
    name,
    description,
    photo: cover ? supply.file(`photos/${cover}.jpg`) : null,
    startDate: onDay(starts, '00:00').slice(0, 10),
    startHour: hours[0],
    endHour: hours[1],
    daysRepetition: days,
  });
  // Set directly, without the checks of `activate`. An active sample must therefore meet them by
  // itself: an end hour after the start, at least one store and one question.
  form.status = sample.status ?? FormsEnum.ACTIVE;
  // A group name that matches nothing gives the form all stores of the network, just like no name,
  // so a misspelt one goes unnoticed.
  form.stores = (network.groups.find((group) => group.name === sample.group) ?? network).stores;
  form.isShownToStores = !sample.isHidden;
  // `push` returns the new length, and the draft had no pages yet, so this is the number of pages
  // added.
  form.sectionsAdded = form.sections.push(...writeSections(sample.outline, topicsOf(network), supply.nextId));
  // Comes last, when the form already has its dates, stores and questions.
  if (sample.sheets) writeSampleSheets(form, sample.sheets, supply);
  return form;
}
