/*
 * Lets an author see and change which groups and stores a manual goes to. The reads list the
 * network's entries with a 1 or 0 for whether the manual's settings hold them. The writes compute
 * new lists through switched and hand them to revise, so the settings' arrays are not changed in
 * place here. Switching a group also switches its stores.
 */
import { is } from '../../body.ts';
import { manualsOf } from '../../company/manuals/manuals.ts';
import { storesOf } from '../../company/stores/groups.ts';
import { findById } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import { findGroup } from '../stores/finders.ts';
import { AUTHORING as needs } from './authoring.ts';
import { findManual } from './finders.ts';

/** Who receives a manual. A draft brings all of them at once; one by one they come with the status 1 and go with 0. */
export default function recipientEndpoints(router: Router): void {
  for (const kind of ['groups', 'stores'] as const) {
    router.on(`GET /manuals/:id/${kind}`, { needs }, (call) => {
      const chosen = new Set(findManual(call, call.params.id).settings[kind].map(({ id }) => id));
      return { data: call.network[kind].map(({ id }) => ({ id, active: Number(chosen.has(id)) })) };
    });
  }

  router.on('PUT /manuals/:id/stores/:storeId/:status', { needs }, (call) => {
    const { network, params } = call;
    const manual = findManual(call, params.id);
    const store = findById(network.stores, params.storeId, 'Loja não encontrada');
    const stores = switched(manual.settings.stores, [store], is.flag(params.status, 'status'));
    manualsOf(network).revise(manual, { stores });
    return { data: true };
  });

  router.on('PUT /manuals/:id/groups/:groupId/:status', { needs }, (call) => {
    const { network, params } = call;
    const manual = findManual(call, params.id);
    const group = findGroup(call, params.groupId);
    const isOn = is.flag(params.status, 'status');
    // The new group list must exist before the stores are worked out, because storesOf has to see
    // the groups that remain. If group A holds stores 1 and 2 and group B holds 2 and 3, removing
    // A takes only store 1 away.
    const groups = switched(manual.settings.groups, [group], isOn);
    // A store that another of the manual's groups holds does not leave with this one.
    const concerned = isOn ? group.stores : switched(group.stores, storesOf(groups), false);
    manualsOf(network).revise(manual, { groups, stores: switched(manual.settings.stores, concerned, isOn) });
    return { data: true };
  });
}

/**
 * Adding goes through a Set, so switching on twice leaves no duplicate and the old order stays.
 * Entries are compared by identity, so both lists must hold the same objects, not copies.
 */
function switched<T>(list: readonly T[], entries: readonly T[], isOn: boolean): T[] {
  return isOn ? [...new Set([...list, ...entries])] : list.filter((one) => !entries.includes(one));
}
