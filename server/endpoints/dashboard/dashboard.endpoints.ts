/*
 * Fills the filters of the dashboards with manuals, categories and modules, and lists how far
 * groups, people or stores have got with their tasks. The first three routes shape what the
 * network holds. The listing of engagement narrows the stores to those in the caller's care and to
 * a chosen card, has `engagementBy` count their tasks, and then searches, sorts and pages the
 * rows.
 */
import type { CompanyModule } from '../../../src/interfaces/account/user.ts';
import type { DashCategoryPage } from '../../../src/interfaces/dashboard/dash-category.ts';
import type { DashManualEntry } from '../../../src/interfaces/dashboard/dash-manual.ts';
import type { DashResponsibleAnswer } from '../../../src/interfaces/dashboard/dash-responsible.ts';
import { is } from '../../body.ts';
import { isWithin } from '../../company/dates.ts';
import type { Manual } from '../../company/manuals/manual.ts';
import { manualsOf } from '../../company/manuals/manuals.ts';
import { MANUAL_STATUSES } from '../../company/manuals/statuses.ts';
import { catalogueOf } from '../../company/manuals/spaces.ts';
import type { Network } from '../../company/network.ts';
import { storesInCare } from '../../company/stores/caretakers.ts';
import type { Store } from '../../company/stores/stores.ts';
import { matches, pageOf, sortedBy } from '../../paging.ts';
import { findById, Refusal } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import { engagementBy, ROLES } from './engagement.ts';
import { REPORTS } from './store-report.ts';

const MODULE_NAMES: Readonly<Record<CompanyModule['code'], string>> = {
  manual: 'Manual',
  announcements: 'Comunicados',
  form: 'Checklist',
  checklist: 'Gestão de Envios',
};

/** A carrier learns nothing of the manuals. */
const needs = 'list_manuals';

/** The lists from which the dashboards' filters are filled, and that of the stores whose reports can be read. */
export default function dashboardEndpoints(router: Router): void {
  // Month and year are compared as text with pieces of the start date, so a month needs its two
  // digits: "03" finds March, "3" finds nothing.
  router.on('GET /dash/manuals', { needs }, ({ network, store, query }) => {
    const month = query.get('month');
    const year = query.get('year');
    const found = manualsOf(network)
      .publishedFor(store)
      .filter(
        ({ settings }) =>
          matches(query.get('name'), settings.name) &&
          isWithin(settings, query.get('startDate'), query.get('endDate')) &&
          (!month || settings.start.slice(5, 7) === month) &&
          (!year || settings.start.slice(0, 4) === year),
      );
    // The page is cut before the grouping by month, so a month can begin on one page and go on in
    // the next.
    const { data, meta } = pageOf(found, query.get('page'), 15);
    // The groups keep the order in which their months first turn up, and with it the order of the
    // manuals.
    const months = Map.groupBy(data, ({ settings }) => settings.start.slice(0, 7));
    return {
      data: Object.fromEntries(
        [...months].map(([month, manuals]) => [
          month,
          { month: `${month}-01`, manuals: manuals.map(asEntry) },
        ]),
      ),
      // The application adds the totals of the pages up.
      meta: { ...meta, total: data.length },
    };
  });

  // Here the paging members lie beside `data`, not under `meta` as in the other paged answers.
  router.on('GET /dash/categories', { needs }, ({ network, query }): DashCategoryPage => {
    const { data, meta } = pageOf(catalogueOf(network).categories, query.get('page'), 10);
    return { ...meta, data: data.map(({ id, name }) => ({ id, categoryName: name })) };
  });

  router.on('GET /dash/indicators/modules', ({ network }): string[] =>
    network.modules.map(({ code }) => MODULE_NAMES[code]),
  );

  router.on('GET /dash/responsible', REPORTS, ({ network, user, store, query }): DashResponsibleAnswer => {
    if (store) throw new Refusal(403, 'Uma loja lê apenas o próprio relatório');
    // If a query names several cards, the first in this order wins and the others are ignored.
    const card = (['group', 'comercial', 'vm'] as const).find((name) => query.has(name));
    // The caller's care limits the stores before the card does, so a card shows only those of its
    // stores that the caller looks after.
    const stores = storesInCare(network.stores, user).filter(isOnCard(network, card, query));
    // A chosen card is opened into its stores: with `group=4` the rows are the stores of group 4,
    // and `type` is not read. Without a card, `type` has to name the grouping.
    const grouping = card
      ? 'store'
      : is.oneOf('group', 'comercial', 'vm', 'store')(query.get('type'), 'type');
    const found = engagementBy(grouping, stores, network, user).filter(({ words }) =>
      matches(query.get('filter'), ...words),
    );
    // Sorting works on the whole result, before the page is cut, and falls back on engagement when
    // the query names no order.
    const sorted = sortedBy(
      found,
      { engagement: ({ record }) => record.engagementPercent, name: ({ name }) => name },
      query.get('sort') ?? '-engagement',
    );
    const { data, meta } = pageOf(sorted, query.get('page'));
    return { data: data.map(({ record }) => record), meta };
  });
}

/** The stores of the group or person whose card was chosen in the listing. */
function isOnCard(
  { groups }: Network,
  card: 'group' | 'comercial' | 'vm' | undefined,
  query: URLSearchParams,
): (store: Store) => boolean {
  // The id and the group are looked up once, outside the returned function, which then runs for
  // each store. An unknown group is refused, whereas an unknown person just matches no store.
  if (!card) return () => true;
  const id = is.number(query.get(card), card);
  // `ROLES` turns the card's name into the member of a store that holds the person: `vm` reads
  // `store.supervisor`.
  if (card !== 'group') return (store) => store[ROLES[card]].id === id;
  const { stores } = findById(groups, id, 'Grupo não encontrado');
  return (store) => stores.includes(store);
}

function asEntry({ id, settings, status }: Manual): DashManualEntry {
  return {
    id,
    name: settings.name,
    photo: settings.cover,
    start: settings.start,
    end: settings.end,
    endstore: settings.storeEnd,
    // Only what runs stands out among the manuals of all years.
    status: status === 'AT' ? { badgeColor: 'green', badgeTitle: MANUAL_STATUSES.AT.name } : null,
  };
}
