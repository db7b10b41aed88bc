import { is, type Read } from '../../body.ts';
import { figuresFor, latestManual, type Question } from '../../company/dashboard/question.ts';
import type { Caller } from '../../router.ts';

const LISTS = {
  manuals: is.ids,
  stores: is.ids,
  groups: is.ids,
  spaces: is.ids,
  responsibles: is.ids,
  comercials: is.ids,
  viewers: is.ids,
};
const PROFILE = is.optional(is.oneOf('store', 'supervisor', 'comercial', 'viewer', 'group'));

/** What the dashboard sends with each request: a `Question`, and by whom to rank. */
export const ASKED = { ...LISTS, start: is.optional(is.day), end: is.optional(is.day), profile: PROFILE };

/** The members of a whole `FilterData`. */
export const FILTER_DATA = {
  ...LISTS,
  categories: is.ids,
  startDate: is.optional(is.day),
  endDate: is.optional(is.day),
  filterType: PROFILE,
};

/** The older reports and the spreadsheets send one as `filters`. */
export const FILTERS = { filters: is.record(FILTER_DATA) };

export function questionOf({ filters }: Read<typeof FILTERS>): Question {
  return { ...filters, start: filters.startDate, end: filters.endDate };
}

/** Without manuals and a period they are about the latest manual. */
export function answerTo({ network, store }: Caller, asked: Question) {
  const isFree = !asked.manuals?.size && !asked.start && !asked.end;
  const latest = isFree ? latestManual(network, store, asked) : null;
  const question = latest ? { ...asked, manuals: new Set([latest.id]) } : asked;
  return { latest, question, figures: figuresFor(network, store, question) };
}
