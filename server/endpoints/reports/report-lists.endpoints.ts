/*
 * Answers the filter dialogs with short lists of ids and names. Approved manuals come grouped by
 * month; the groups, stores and users are then derived from the manuals chosen there. These three
 * lists all rest on storesWith, which finds the stores that received the manuals, and then turn
 * those stores into what is asked for.
 */
import type {
  ApprovedManuals,
  ListedGroup,
  ListedStore,
  ListedUser,
} from '../../../src/interfaces/reports/report-lists.ts';
import { is } from '../../body.ts';
import { storesFor } from '../../company/dashboard/question.ts';
import { isWithin } from '../../company/dates.ts';
import type { Manual } from '../../company/manuals/manual.ts';
import { manualsOf } from '../../company/manuals/manuals.ts';
import { CARETAKERS } from '../../company/stores/caretakers.ts';
import type { Store } from '../../company/stores/stores.ts';
import type { Caller, Router } from '../../router.ts';
import { findPublishedManual } from '../manuals/finders.ts';

/** What the filter dialogs of the older reports offer: the manuals of a period, and whom these concern. */
export default function reportListEndpoints(router: Router): void {
  const needs = ['view_photo_report', 'generate_end_report', 'generate_daily_report'] as const;

  router.on('GET /manuals/approved', { needs }, ({ network, store, query }): { data: ApprovedManuals[] } => {
    const day = is.optional(is.day);
    // Both dates are optional but must read as days when present, and they are checked before any
    // manual is looked at.
    const start = day(query.get('startDate'), 'startDate');
    const end = day(query.get('endDate'), 'endDate');
    const found = manualsOf(network)
      .publishedFor(store)
      .filter((manual) => isWithin(manual.settings, start, end) && isApproved(manual, store));
    // The key is the first day of the month in which the manual starts: a start of 2024-03-18
    // falls under 2024-03-01. The months come in the order in which their first manual is met.
    const months = Map.groupBy(found, ({ settings }) => `${settings.start.slice(0, 7)}-01`);
    return {
      data: [...months].map(([month, manuals]) => ({
        month,
        manuals: manuals.map(({ id, settings }) => ({ id, manualName: settings.name })),
      })),
    };
  });

  router.on(
    'POST /groups/get_filters',
    { needs, body: { manuals: is.ids } },
    (call): { groups: ListedGroup[] } => {
      // A group is offered as soon as one of its stores qualifies. The set holds the store objects
      // themselves, so membership is tested by identity.
      const stores = new Set(storesWith(call, call.body.manuals));
      const groups = call.network.groups.filter((group) => group.stores.some((store) => stores.has(store)));
      return { groups: groups.map(({ id, name }) => ({ id, nm_group: name })) };
    },
  );

  router.on(
    'POST /store/get_filters',
    { needs, body: { manuals: is.ids, groups: is.ids } },
    (call): { stores: ListedStore[] } => ({
      stores: storesWith(call, call.body.manuals, call.body.groups).map(({ id, name }) => ({
        id,
        nm_store: name,
      })),
    }),
  );

  router.on(
    'POST /team/get_filters',
    {
      needs,
      body: {
        manuals: is.ids,
        groups: is.ids,
        profile: is.oneOf('APROVADOR', 'COMERCIAL', 'VISUALIZADOR'),
      },
    },
    (call): { users: ListedUser[] } => {
      // The profile selects a function that leads from a store to its user.
      const caretaker = CARETAKERS[call.body.profile];
      const stores = storesWith(call, call.body.manuals, call.body.groups);
      // One user may care for several stores; the set lists that user once, in the order of the
      // first such store.
      const users = new Set(stores.map((store) => caretaker(store)));
      return { users: [...users].map(({ id, userName }) => ({ id, full_name: userName })) };
    },
  );
}

/** A store sees the manuals in which it was itself approved. */
function isApproved({ executions }: Manual, reader: Store | null): boolean {
  // Without a reader, as for head office, one approved execution of any store is enough.
  return executions.values().some(({ store, status }) => status === 'AP' && (!reader || store === reader));
}

/** The stores that received some of the manuals; with groups, only their members. */
function storesWith(call: Caller, manuals: ReadonlySet<number>, groups?: ReadonlySet<number>): Store[] {
  // An empty choice of manuals puts no limit on the stores. With several manuals a store needs
  // only one of them: if the first went to stores 1 and 2 and the second to 2 and 3, all three are
  // found. The executions are keyed by store id.
  const chosen = [...manuals].map((id) => findPublishedManual(call, id));
  return storesFor(call.network, call.store, { groups }).filter(
    ({ id }) => !chosen.length || chosen.some(({ executions }) => executions.has(id)),
  );
}
