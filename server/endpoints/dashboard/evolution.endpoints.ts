/*
 * Serves the report on how an indicator moves over a period: one line for all stores, a comparison
 * of chosen lines, a ranking by rise, and the options of its filters. The bodies and queries are
 * read here, while the points come from `evolution-lines.ts`. The filters' options are what took
 * part in the manuals of the period, and so need its months as well.
 */
import type { DashCategory } from '../../../src/interfaces/dashboard/dash-category.ts';
import type {
  EvolutionPoint,
  EvolutionRankingItem,
  EvolutionSeries,
} from '../../../src/interfaces/dashboard/evolution-report.ts';
import type { ListedGroup, ListedStore, ListedUser } from '../../../src/interfaces/reports/report-lists.ts';
import { is, type Reader } from '../../body.ts';
import type { Network } from '../../company/network.ts';
import { storesInCare } from '../../company/stores/caretakers.ts';
import type { Store } from '../../company/stores/stores.ts';
import { pageOf } from '../../paging.ts';
import type { Router } from '../../router.ts';
import { itemsOf, type Line, linesOf, overallPoints, rankedLines } from './evolution-lines.ts';

const needs = 'evolution_report';

/** "2026-03" */
const month: Reader<string> = (value, name) => is.dateTime(`${is.text(value, name)}-01`, name).slice(0, 7);

/**
 * Shared by the three reports, though only the comparison reads `ids`. A period within a single
 * month is drawn by day, a longer one by month.
 */
const body = {
  indicator: is.oneOf('done', 'onTime', 'quality'),
  grouping: is.oneOf('store', 'group', 'supervisor', 'commercial', 'viewer', 'category'),
  ids: is.list(is.number),
  startDate: month,
  endDate: month,
};

/** How an indicator moves from month to month. */
export default function evolutionEndpoints(router: Router): void {
  router.on('POST /indicatorsStores/evolution', { needs, body }, (call): { data: EvolutionPoint[] } => ({
    data: overallPoints(call.network, call.body),
  }));

  // All lines of the grouping are worked out and then narrowed to the chosen ids. They keep the
  // order of `linesOf`, not that of `ids`, and an id without a point in the period is left out
  // without an error.
  router.on(
    'POST /indicatorsStores/evolution/comparison',
    { needs, body },
    ({ network, body }): { data: EvolutionSeries[] } => ({
      data: linesOf(network, body)
        .filter(({ id }) => body.ids.includes(id))
        .map(({ name, points }) => ({ name, data: points })),
    }),
  );

  // Ranks everything first and builds the items afterwards, so that the search for a person's
  // stores and groups runs only for the lines of one page.
  router.on('POST /indicatorsStores/evolution/ranking', { needs, body }, ({ network, body, query }) => {
    const { data, meta } = pageOf(rankedLines(network, body), query.get('page'));
    return { data: data.map((line) => rankingItem(line, network)), meta };
  });

  // The four routes of filters list the same kind of item and differ in the grouping and in the
  // key under which the name is sent.
  router.on(
    'GET /indicatorsStores/evolution/filters/store',
    { needs },
    ({ network, query }): { data: ListedStore[] } => ({
      data: itemsOf(network, 'store', periodOf(query)).map(({ id, name }) => ({ id, nm_store: name })),
    }),
  );

  router.on(
    'GET /indicatorsStores/evolution/filters/group',
    { needs },
    ({ network, query }): { data: ListedGroup[] } => ({
      data: itemsOf(network, 'group', periodOf(query)).map(({ id, name }) => ({ id, nm_group: name })),
    }),
  );

  router.on(
    'GET /indicatorsStores/evolution/filters/user',
    { needs },
    ({ network, query }): { data: ListedUser[] } => {
      // Of the groupings only those by person are let in, as the items are sent as users.
      const grouping = is.oneOf('supervisor', 'commercial', 'viewer')(query.get('grouping'), 'grouping');
      return {
        data: itemsOf(network, grouping, periodOf(query)).map(({ id, name }) => ({ id, full_name: name })),
      };
    },
  );

  router.on(
    'GET /indicatorsStores/evolution/filters/category',
    { needs },
    ({ network, query }): { data: DashCategory[] } => ({
      data: itemsOf(network, 'category', periodOf(query)).map(({ id, name }) => ({ id, categoryName: name })),
    }),
  );
}

/**
 * Uses the same reader as the bodies, so that a month is held to the same form in a query.
 */
function periodOf(query: URLSearchParams) {
  return {
    startDate: month(query.get('startDate'), 'startDate'),
    endDate: month(query.get('endDate'), 'endDate'),
  };
}

/**
 * Which of `store` and `user` a line carries decides the extras: a store names its responsible, a
 * person gets a photo and their groups. `deleted` can become true only for a person, once they are
 * no longer active.
 */
function rankingItem({ id, name, points, user, store }: Line, network: Network): EvolutionRankingItem {
  const item = { name, data: points, deleted: false };
  const { stores, groups } = network;
  if (store) return { ...item, responsible: store.responsible.userName };
  if (user) {
    const own = storesInCare(stores, user);
    // One shared store is enough: somebody who looks after stores 1 and 2 is listed under a group
    // of 2 and 3. The group marked `isAll` is passed over.
    const areas = groups.filter((group) => !group.isAll && own.some((one) => group.stores.includes(one)));
    return {
      ...item,
      photo: user.avatar?.url,
      group: areas.map((group) => group.name).join(', '),
      deleted: !user.active,
    };
  }
  const group = groups.find((one) => one.id === id);
  return group ? { ...item, responsible: mainSupervisor(group.stores) } : item;
}

/** Who looks after most of the stores. */
function mainSupervisor(stores: readonly Store[]): string {
  // Gives pairs of a supervisor and their stores, in the order in which the supervisors first
  // appear.
  const shares = [...Map.groupBy(stores, ({ supervisor }) => supervisor)];
  // Sorting is stable, so between equal shares the supervisor who appears first wins: with stores
  // of A, B, B and A it is A. The list needs at least one store, as the first pair is read
  // unchecked.
  return shares.sort(([, one], [, other]) => other.length - one.length)[0][0].userName;
}
