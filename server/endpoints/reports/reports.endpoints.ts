/*
 * Feeds the report screens: the manuals to report on, the fixed options, the lists by which a
 * report is filtered, the order of a photo report and the feedback. The filter lists start from
 * the chosen manuals, which manualsIn resolves for the caller; storesIn and spacesIn derive stores
 * and spaces from them, and the routes group, search and page the result. A photo report goes into
 * the download history, from which the open event route later finds it by its hash.
 */
import type { PhotoReportEvent } from '../../../src/interfaces/reports/photo-report.ts';
import type {
  ReportFilterGroup,
  ReportFilterStore,
  ReportFilterUser,
  ReportableManual,
  ReportableSpace,
  ReportSpaceCategory,
  ReportUser,
} from '../../../src/interfaces/reports/report-filters.ts';
import { is } from '../../body.ts';
import type { StoredUser } from '../../company/account/users.ts';
import { isWithin } from '../../company/dates.ts';
import type { Manual } from '../../company/manuals/manual.ts';
import { manualsOf } from '../../company/manuals/manuals.ts';
import { catalogueOf, type Space } from '../../company/manuals/spaces.ts';
import { downloadHistoryOf, findByHash } from '../../company/reports/download-history.ts';
import { photoReport } from '../../company/reports/photo-report.ts';
import {
  PROFILE_CARETAKERS,
  feedbackOf,
  REPORT_PROFILES,
  REPORT_TYPES,
  reportOptions,
} from '../../company/reports/reports.ts';
import type { Store } from '../../company/stores/stores.ts';
import { matches, pageOf } from '../../paging.ts';
import { orRefuse, Refusal } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';

/** What each list of the filters is asked with. */
const LIST = {
  manual: is.ids,
  search: is.optional(is.text),
  page: is.optional(is.number),
  size: is.optional(is.number),
};
/**
 * Here group is the id of a group of stores and, like user, may be left out.
 */
const STORES = { ...LIST, group: is.optional(is.number), user: is.optional(is.number) };
/**
 * Here group is the id of a category of spaces, and it is required.
 */
const SPACES = { ...LIST, group: is.number };
/**
 * This checks only the types; the route itself checks the range of the note.
 */
const FEEDBACK = { note: is.number, comment: is.optional(is.text) };

/** A carrier learns nothing of the manuals, nor of the company's people. */
const needs = 'list_manuals';

export default function reportEndpoints(router: Router): void {
  router.on('GET /report/manuals', { needs }, ({ network, store, query }) => {
    // An empty set of ids puts no limit on the manuals, as the size test in the filter shows.
    const ids = is.ids(query.get('manualsId'), 'manualsId');
    const found = manualsOf(network)
      .publishedFor(store)
      .filter(
        ({ id, settings }) =>
          (!ids.size || ids.has(id)) &&
          matches(query.get('name'), settings.name) &&
          isWithin(settings, query.get('startDate'), query.get('endDate')),
      );
    // The manuals come 15 to a page, whatever the caller asks.
    const { data, meta } = pageOf(found, query.get('page'), 15);
    return { data: data.map(asReportManual), meta };
  });

  router.on('GET /report/types', () => REPORT_TYPES);
  router.on('GET /report/profiles', () => REPORT_PROFILES);
  router.on('GET /report/custom', ({ world }) => reportOptions(world));

  router.on('POST /reports/filter/store', { needs, body: STORES }, (call) => {
    const { network, body } = call;
    const group = body.group ? network.groups.find(({ id }) => id === body.group) : null;
    // All given conditions must hold together. A user fits a store by being its caretaker in any
    // one of the profiles, and the search looks at the store's name, its responsible user and its
    // state.
    const found = storesIn(call, body.manual).filter(
      (store) =>
        (!group || group.stores.includes(store)) &&
        (!body.user ||
          Object.values(PROFILE_CARETAKERS).some((caretaker) => caretaker(store).id === body.user)) &&
        matches(body.search, store.name, store.responsible.userName, store.city.state),
    );
    const { data, meta } = pageOf(found, body.page, body.size);
    return {
      data: data.map(({ id, name, responsible }): ReportFilterStore => ({
        id,
        name,
        user: asPerson(responsible),
      })),
      meta,
    };
  });

  router.on('POST /reports/filter/group', { needs, body: LIST }, (call) => {
    const { network, body } = call;
    // Only the stores that received the chosen manuals count towards a group: of ten members with
    // three receivers, totalStore is 3. Groups left with 0 are dropped, which must come after the
    // counting.
    const stores = new Set(storesIn(call, body.manual));
    const data = network.groups
      .filter(({ name }) => matches(body.search, name))
      .map((group): ReportFilterGroup => ({
        id: group.id,
        nm_group: group.name,
        totalStore: group.stores.filter((store) => stores.has(store)).length,
      }))
      .filter(({ totalStore }) => totalStore > 0);
    // This list is not paged, so totalGroup is simply its length after search and count.
    return { data, totalGroup: data.length };
  });

  router.on('POST /reports/filter/users/role', { needs, body: { ...LIST, role: is.number } }, (call) => {
    const { body } = call;
    // A role number without an entry gives undefined, which is refused with 406 before any
    // grouping starts.
    const caretaker = orRefuse(PROFILE_CARETAKERS[body.role], 'Este perfil não tem responsáveis', 406);
    // The caretaker function supplies the key, so each user collects the stores in their care and
    // totalStore is the length of that list. Map keys compare by identity, which relies on one
    // object for each user.
    const found = [...Map.groupBy(storesIn(call, body.manual), caretaker)].filter(([user]) =>
      matches(body.search, user.userName),
    );
    const { data, meta } = pageOf(found, body.page);
    return {
      data: data.map(([user, stores]): ReportFilterUser => ({
        user: asPerson(user),
        totalStore: stores.length,
      })),
      meta,
    };
  });

  router.on('GET /report/category/space', { needs }, (call) => {
    const { query } = call;
    const spaces = spacesIn(call, is.ids(query.get('manual'), 'manual'));
    // The category can be taken as present because spacesIn draws only on spaces listed under a
    // category. The grouping is by the category object, and the search applies to the category's
    // name, not to the names of its spaces.
    const found = [...Map.groupBy(spaces, ({ category }) => category!)]
      .filter(([{ name }]) => matches(query.get('search'), name))
      .map(([{ id, name }, members]): ReportSpaceCategory => ({
        categoryId: id,
        nm_category: name,
        totalSpace: members.length,
      }));
    const { data, meta } = pageOf(found, query.get('page'));
    return { data, total: meta.total, last_page: meta.last_page };
  });

  router.on('POST /reports/filter/space', { needs, body: SPACES }, (call) => {
    const { body } = call;
    // The category is read with care for null here, so a space without one would simply not match.
    const found = spacesIn(call, body.manual).filter(({ category }) => category?.id === body.group);
    const { data, meta } = pageOf(found, body.page, body.size);
    return {
      data: data.map(({ id, name }): ReportableSpace => ({ id, nm_space: name })),
      total: meta.total,
      last_page: meta.last_page,
      meta,
    };
  });

  // No body shape is declared, because photoReport takes the raw body and reads the order from it.
  // The caller's store goes along.
  router.on('POST /reports/photos', { needs }, ({ network, user, store, rawBody }) => {
    downloadHistoryOf(network).add(user, photoReport(network, rawBody, store));
    return { message: 'Você receberá o relatório por e-mail' };
  });

  // Whoever has the e-mailed link may ask.
  router.onOpen('GET /report/event/:hash', ({ world, params }): PhotoReportEvent => {
    // An unknown hash is refused before anything is read from the entry. While nothing is stored,
    // path carries that empty value instead of a file path. The request goes out as JSON text
    // inside the event, not as an object.
    const { stored, order } = orRefuse(findByHash(world, params.hash), 'Relatório não encontrado');
    return {
      path: stored && `files/${stored.path}`,
      event: { data: JSON.stringify(order.request) },
    };
  });

  router.on('POST /feedback/add', { body: FEEDBACK }, ({ world, user, body }) => {
    // The range is tested in the positive and then negated, so that NaN, which fails both
    // comparisons, would be refused as well. The notes 1 and 5 are both accepted.
    if (!(body.note >= 1 && body.note <= 5)) throw new Refusal(406, 'Dê de uma a cinco estrelas');
    feedbackOf(world).push({ user, note: body.note, comment: body.comment });
    return { message: 'Obrigado pela avaliação' };
  });
}

/**
 * A chosen id that is not among the manuals published for the caller drops out silently. An empty
 * choice gives an empty list here; the callers decide that this means no limit.
 */
function manualsIn({ network, store }: Caller, chosen: ReadonlySet<number>): Manual[] {
  return manualsOf(network)
    .publishedFor(store)
    .filter(({ id }) => chosen.has(id));
}

/** Those that received the chosen manuals; all without a choice. A store finds itself alone. */
function storesIn(caller: Caller, chosen: ReadonlySet<number>): readonly Store[] {
  const { network, store: own } = caller;
  const receivers = new Set(manualsIn(caller, chosen).flatMap(({ settings }) => settings.stores));
  // The test is on the choice, not on the receivers. If ids were chosen but none led to a manual,
  // receivers is empty and no store is found, rather than all of them.
  return (own ? [own] : network.stores).filter((store) => !chosen.size || receivers.has(store));
}

/** The filed ones of the chosen manuals; all without a choice. */
function spacesIn(caller: Caller, chosen: ReadonlySet<number>): Space[] {
  const manuals = manualsIn(caller, chosen);
  const all = catalogueOf(caller.network).categories.flatMap(({ spaces }) => spaces);
  // A set, since several manuals may use the same space. It holds the catalogue's own space
  // objects, so the lookup below works by identity.
  const used = new Set(manuals.flatMap(({ outline }) => outline.spaces.map(({ space }) => space)));
  // Filtering the catalogue, instead of returning the used spaces, keeps the catalogue's order and
  // leaves out spaces that are under no category.
  return chosen.size ? all.filter((space) => used.has(space)) : all;
}

/**
 * Picks the fields one by one, so that nothing else of the stored user reaches the answer.
 */
function asPerson({ id, userName, avatar }: StoredUser): ReportUser {
  return { id, userName, photo: avatar };
}

/**
 * The executions of all stores count for evaluation, also when the caller is a single store.
 */
function asReportManual({ id, settings, executions }: Manual): ReportableManual {
  return {
    id,
    name: settings.name,
    photo: settings.cover,
    start: settings.start,
    end: settings.end,
    endStore: settings.storeEnd,
    // Without an approved store there is nothing to report.
    evaluation: [...executions.values()].some(({ status }) => status === 'AP'),
  };
}
