/*
 * Answers the report screens: manuals, stores, groups, people and spaces to filter by, the order
 * of a photo report, and feedback. The filter routes share helpers that narrow the network to the
 * chosen manuals, or keep all of it when there are none, before search text and paging apply. A
 * photo report is put into world.photoReports under a random hash, and the message to the user
 * carries a link with that hash. The open route later finds the report by the hash alone.
 */
import { randomUUID } from 'node:crypto';
import { manualsFor } from '../company/access.ts';
import type { Manual } from '../company/manuals.ts';
import type { Network } from '../company/network.ts';
import { REPORT_PROFILES, REPORT_TYPES, reportOptions } from '../company/reports.ts';
import type { Space } from '../company/spaces.ts';
import type { Store } from '../company/stores.ts';
import type { StoredUser } from '../company/users.ts';
import { idsOf, matches, pageOf } from '../paging.ts';
import { orRefuse, Refusal, type Router } from '../router.ts';
import { isWithin } from './dashboard.ts';

export function reportEndpoints(router: Router): void {
  router.on('GET /report/manuals', ({ network, user, query }) => {
    const ids = idsOf(query.get('manualsId'));
    // Starts from the manuals that manualsFor gives for this user, not from the whole network. An
    // empty set of ids means no restriction by id, and a manual has to pass all three tests.
    const found = manualsFor(network, user).filter(
      (manual) =>
        (!ids.size || ids.has(manual.id)) &&
        matches(query.get('name'), manual.name) &&
        isWithin(manual, query.get('startDate'), query.get('endDate')),
    );
    const { data, meta } = pageOf(found, query.get('page'), 15);
    return { data: data.map(asReportManual), meta };
  });

  router.on('GET /report/types', () => REPORT_TYPES);
  router.on('GET /report/profiles', () => REPORT_PROFILES);
  router.on('GET /report/custom', ({ world }) => reportOptions(world));

  router.on('POST /reports/filter/store', ({ network, body }) => {
    // Without a group in the request this is null, and the test below lets the stores of any group
    // through.
    const group = body.group ? network.groups.find(({ id }) => id === Number(body.group)) : null;
    // The user may be the store's supervisor, commercial or viewer. The search text is held
    // against the store's name, its responsible's name and its state.
    const found = storesIn(network, body.manual).filter(
      (store) =>
        (!group || group.stores.includes(store)) &&
        (!body.user || caretakers(store).some(({ id }) => id === Number(body.user))) &&
        matches(body.search, store.name, store.responsible.userName, store.city.state),
    );
    const { data, meta } = pageOf(found, body.page, body.size);
    return {
      data: data.map(({ id, name, responsible }) => ({ id, name, user: asPerson(responsible) })),
      meta,
    };
  });

  router.on('POST /reports/filter/group', ({ network, body }) => {
    // Counts only stores in question, so a group of five stores of which two received the chosen
    // manuals shows 2. Groups left with 0 are dropped, and totalGroup counts what remains.
    const stores = new Set(storesIn(network, body.manual));
    const data = network.groups
      .filter(({ name }) => matches(body.search, name))
      .map((group) => ({
        id: group.id,
        nm_group: group.name,
        totalStore: group.stores.filter((store) => stores.has(store)).length,
      }))
      .filter(({ totalStore }) => totalStore > 0);
    return { data, totalGroup: data.length };
  });

  router.on('POST /reports/filter/users/role', ({ network, body }) => {
    // Only the roles 2, 3 and 4 have an entry in the table. Another number, a missing role or text
    // that is no number finds nothing and is refused with 406.
    const caretaker = orRefuse(CARETAKERS[Number(body.role)], 'Este perfil não tem responsáveis', 406);
    // Grouping goes by the user object, so stores fall together when they hold the same object,
    // not merely an equal name. Each entry pairs a person with their stores, whose number becomes
    // totalStore.
    const found = [...Map.groupBy(storesIn(network, body.manual), caretaker)].filter(([user]) =>
      matches(body.search, user.userName),
    );
    const { data, meta } = pageOf(found, body.page);
    return {
      data: data.map(([user, stores]) => ({ user: asPerson(user), totalStore: stores.length })),
      meta,
    };
  });

  router.on('GET /report/category/space', ({ network, query }) => {
    const spaces = spacesIn(network, query.get('manual'));
    // Categories are reached through their spaces, so one without a space in question does not
    // appear, and totalSpace leaves out spaces that the chosen manuals do not use.
    const found = [...Map.groupBy(spaces, ({ category }) => category)]
      .filter(([{ name }]) => matches(query.get('search'), name))
      .map(([{ id, name }, members]) => ({ categoryId: id, nm_category: name, totalSpace: members.length }));
    const { data, meta } = pageOf(found, query.get('page'));
    return { data, total: meta.total, last_page: meta.last_page };
  });

  router.on('POST /reports/filter/space', ({ network, body }) => {
    // The group in this request is the id of a category, not a group of stores as in the store
    // filter.
    const found = spacesIn(network, body.manual).filter(({ category }) => category.id === Number(body.group));
    const { data, meta } = pageOf(found, body.page, body.size);
    return {
      data: data.map(({ id, name }) => ({ id, nm_space: name })),
      total: meta.total,
      last_page: meta.last_page,
      meta,
    };
  });

  router.on('POST /reports/photos', ({ world, network, user, body }) => {
    // The first manual found only proves that at least one was chosen. The report keeps the
    // request whole, with its full choice.
    const [manual] = manualsIn(network, body.manuals);
    if (!manual) throw new Refusal(406, 'Escolha um manual');
    // The same hash must serve as the key and in the link, because the open route has nothing else
    // to find the report by.
    const hash = randomUUID();
    world.photoReports.set(hash, { path: '/files/documents/relatorio-de-fotos.pdf', request: body });
    world.tell(`E-mail para ${user.email}: o relatório está em ${world.address}/DownloadPage/${hash}`);
    return { message: 'Você receberá o relatório por e-mail' };
  });

  // Whoever has the e-mailed link may ask.
  router.onOpen('GET /report/event/:hash', ({ world, params }) => {
    // An unknown hash is refused. The kept request goes out as JSON text within the event, not as
    // an object.
    const report = orRefuse(world.photoReports.get(params['hash']), 'Relatório não encontrado');
    return { path: report.path, event: { data: JSON.stringify(report.request) } };
  });

  router.on('POST /feedback/add', ({ world, user, body }) => {
    // Testing for the valid range and negating it also refuses a missing note, since comparisons
    // with undefined are false. 1 and 5 pass, 0 and 6 do not.
    if (!(body.note >= 1 && body.note <= 5)) throw new Refusal(406, 'Dê de uma a cinco estrelas');
    world.feedback.push({ user, note: body.note, comment: body.comment });
    return { message: 'Obrigado pela avaliação' };
  });
}

/** Who looks after a store, by the report profile's id. */
const CARETAKERS: Readonly<Record<number, (store: Store) => StoredUser>> = {
  2: ({ supervisor }) => supervisor,
  3: ({ commercial }) => commercial,
  4: ({ viewer }) => viewer,
};

/**
 * Someone who looks after a store in two roles appears twice, which makes no difference to the
 * store filter, as it only asks whether the id occurs.
 */
function caretakers(store: Store): StoredUser[] {
  return Object.values(CARETAKERS).map((caretaker) => caretaker(store));
}

/**
 * The result keeps the network's order, not that of the request, and ids that match no manual drop
 * out.
 */
function manualsIn({ manuals }: Network, chosen: unknown): Manual[] {
  const ids = idsOf(chosen);
  return manuals.filter(({ id }) => ids.has(id));
}

/** Those that received the chosen manuals; all without a choice. */
function storesIn(network: Network, chosen: unknown): readonly Store[] {
  const manuals = manualsIn(network, chosen);
  // Several manuals may share a store, and the Set counts it once. Filtering the network's list by
  // it keeps the network's order.
  const receivers = new Set(manuals.flatMap(({ stores }) => stores));
  // The test is on the manuals and not on the receivers: chosen manuals that went to no store give
  // an empty list, not every store.
  return manuals.length ? network.stores.filter((store) => receivers.has(store)) : network.stores;
}

/** Those of the chosen manuals; all without a choice. */
function spacesIn(network: Network, chosen: unknown): Space[] {
  const manuals = manualsIn(network, chosen);
  const all = network.categories.flatMap(({ spaces }) => spaces);
  // A manual's entry wraps the catalogue space, so the inner one is taken out. It is compared by
  // identity with the spaces of the categories.
  const used = new Set(manuals.flatMap(({ spaces }) => spaces.map(({ space }) => space)));
  return manuals.length ? all.filter((space) => used.has(space)) : all;
}

/**
 * Picks three fields so that the rest of the stored user stays out of the answer.
 */
function asPerson({ id, userName, avatar }: StoredUser): object {
  return { id, userName, photo: avatar };
}

function asReportManual(manual: Manual): object {
  return {
    id: manual.id,
    name: manual.name,
    photo: manual.cover,
    start: manual.start,
    end: manual.end,
    endStore: manual.storeEnd,
    // Without an approved store there is nothing to report.
    evaluation: [...manual.executions.values()].some(({ status }) => status === 'AP'),
  };
}
