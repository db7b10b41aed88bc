/*
 * Lists the groups of a network and the stores in them. Each route passes the company id of the
 * body to checkCompany before it looks up a group or answers. Groups are then found by findGroup
 * and written out by the record functions, together with links that tell which groups each store
 * is in.
 */
import type { Permission } from '../../../src/interfaces/account/permission.ts';
import type { GroupStores, StoresOfGroups } from '../../../src/interfaces/stores/store-group.ts';
import { is, type Read } from '../../body.ts';
import { checkCompany, type Network } from '../../company/network.ts';
import { type Group, storesOf } from '../../company/stores/groups.ts';
import type { Caller, Router } from '../../router.ts';
import { findGroup } from './finders.ts';
import { groupRecord, linkRecords, storeRecord } from './group-records.ts';

const COMPANY = { companyId: is.number };
const ONE = { ...COMPANY, groupId: is.number };
const SEVERAL = { ...COMPANY, groupIds: is.ids };

/** Who chooses recipients, and so sees the members of a group. Others find its name in their filters. */
const needs: readonly Permission[] = [
  'create_manual',
  'edit_manual',
  'add_announcement',
  'edit_announcement',
  'form_create',
  'checklist_create',
  'checklist_edit',
];

/** The groups from which recipients are chosen. Their stores stand at the top of an answer, not under `data`. */
export default function groupEndpoints(router: Router): void {
  // Asks for no permission, unlike the routes below; its records carry a count of stores but not
  // the stores.
  router.on('POST /groups/list', { body: COMPANY }, ({ network, body }) => {
    checkCompany(network, body.companyId);
    return { data: network.groups.map(groupRecord) };
  });

  router.on('POST /groups/get_stores_by_group', { needs, body: ONE }, (call) => {
    checkCompany(call.network, call.body.companyId);
    return groupStores(call.network, findGroup(call, call.body.groupId));
  });

  // Answers with a bare array in which each group brings its own links, so a store in two of the
  // groups has its links repeated.
  router.on('POST /groups/get_stores_by_groups', { needs, body: SEVERAL }, (call) =>
    askedGroups(call, call.body).map((group) => ({ id: group.id, ...groupStores(call.network, group) })),
  );

  router.on('POST /groups/get_stores_by_groups_new', { needs, body: SEVERAL }, (call): StoresOfGroups => {
    const groups = askedGroups(call, call.body);
    // Here the links stand once for all the groups asked for, beside the groups instead of inside
    // each.
    return {
      groups: groups.map(({ id, stores }) => ({ id, ByGroup: stores.map(storeRecord) })),
      storeXGroups: linkRecords(call.network, storesOf(groups)),
    };
  });
}

function askedGroups(caller: Caller, { companyId, groupIds }: Read<typeof SEVERAL>): Group[] {
  checkCompany(caller.network, companyId);
  // One unknown id fails the whole request; no partial list is returned.
  return [...groupIds].map((id) => findGroup(caller, id));
}

function groupStores(network: Network, { stores }: Group): GroupStores {
  return { ByGroup: stores.map(storeRecord), StoreXGroups: linkRecords(network, stores) };
}
