import { is, type Read } from '../../body.ts';
import type { Question } from '../../company/dashboard/question.ts';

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

/** The whole `FilterData` that the older ranking report and the spreadsheets send as `filters`. */
export const FILTERS = {
  filters: is.record({
    ...LISTS,
    categories: is.ids,
    startDate: is.optional(is.day),
    endDate: is.optional(is.day),
    filterType: PROFILE,
  }),
};

export function questionOf({ filters }: Read<typeof FILTERS>): Question {
  return { ...filters, start: filters.startDate, end: filters.endDate };
}
