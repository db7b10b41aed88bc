/*
 * Lists the people of a company with their segments, switches their access on and off, and
 * attaches them to segments or detaches them. Each route checks that the caller is an
 * administrator before it does anything else. Segments hold the user objects themselves, so
 * findPeople first turns ids into those objects, and userRow finds a person's segments by looking
 * for the same object.
 */
import type { CompanyUserList, CompanyUserRow } from '../../../src/interfaces/segments/company-user-row.ts';
import { is, type Read } from '../../body.ts';
import { checkAdministrator, type StoredUser } from '../../company/account/users.ts';
import type { Network } from '../../company/network.ts';
import { segmentsOf } from '../../company/segments/segments.ts';
import { matches, pageOf, type SortColumns, sortedBy } from '../../paging.ts';
import type { Caller, Router } from '../../router.ts';
import { findPeople } from './finders.ts';

const ATTACHMENT = { ids_user: is.ids, ids_segmentation: is.ids };

/**
 * The keys are the names by which a request may sort; each value tells what to compare in a stored
 * user.
 */
const COLUMNS: SortColumns<StoredUser> = {
  fullName: ({ userName }) => userName,
  role: ({ roleParentDesc }) => roleParentDesc,
  phone: ({ phone }) => phone,
  email: ({ email }) => email,
};

/** The company's people as its administrators keep them: who may sign in, and who is attached to which segments. */
export default function userEndpoints(router: Router): void {
  router.on('GET /users', { needs: 'advanced_filters' }, ({ network, user, query }): CompanyUserList => {
    checkAdministrator(user);
    const segmentId = query.get('segmentationId');
    // With a segment only the people attached to it are listed. Its users are a set, which is
    // spread so that both cases give an array to filter.
    const people = segmentId ? [...segmentsOf(network).find(segmentId).users] : network.people;
    const found = people.filter(({ userName, email }) => matches(query.get('q'), userName, email));
    // Sorting comes before paging, as otherwise each page would be sorted only within itself.
    const { data, meta } = pageOf(sortedBy(found, COLUMNS, query.get('sort')), query.get('page'));
    // The screen expects the last page under the name total_pages, so meta is rebuilt instead of
    // passed on.
    const { total, per_page, current_page, last_page } = meta;
    return {
      data: data.map((person) => userRow(person, network)),
      meta: { pagination: { total, per_page, current_page, total_pages: last_page } },
    };
  });

  router.on('PUT /users', { body: { ids: is.ids, status: is.flag } }, ({ network, user, body }) => {
    checkAdministrator(user);
    // The whole list is resolved before the loop starts, so one unknown id refuses the request
    // with no one changed. Login turns away a person whose active is false.
    for (const person of findPeople(network, body.ids)) person.active = body.status;
    return { data: true };
  });

  router.on('POST /segmentations_users', { needs: 'advanced_filters', body: ATTACHMENT }, (call) =>
    changeUsers(call, call.body, 'add'),
  );

  router.on('DELETE /segmentations_users', { needs: 'advanced_filters' }, (call) =>
    changeUsers(call, is.record(ATTACHMENT)(Object.fromEntries(call.query), 'query'), 'delete'),
  );
}

/**
 * Serves both routes, with the change naming the set method to call. The people are found before
 * any segment is touched, and attaching someone twice leaves a single entry.
 */
function changeUsers({ network, user }: Caller, asked: Read<typeof ATTACHMENT>, change: 'add' | 'delete') {
  checkAdministrator(user);
  const people = findPeople(network, asked.ids_user);
  for (const { users } of segmentsOf(network).findAll(asked.ids_segmentation)) {
    for (const person of people) users[change](person);
  }
  return { data: true };
}

function userRow(user: StoredUser, network: Network): CompanyUserRow {
  // Looks through the segments of all levels once; onLevel then splits the result into the three
  // columns. Someone attached to a segment of level 2 appears in that column alone, not under its
  // parent.
  const attached = segmentsOf(network).all.filter(({ users }) => users.has(user));
  const onLevel = (wanted: number) =>
    attached.filter(({ level }) => level === wanted).map(({ id, name }) => ({ id, name }));
  // The status goes out as the text '1' or '0', although PUT takes it as a flag.
  return {
    id: user.id,
    fullName: user.userName,
    // A path on the file storage, with the closing character that the application cuts off.
    avatar: user.avatar ? `${user.avatar.url.replace(network.world.file(''), '/')}/` : '',
    role: user.roleParentDesc,
    email: user.email,
    phone: user.phone,
    status: user.active ? '1' : '0',
    segmentations_level1: onLevel(1),
    segmentations_level2: onLevel(2),
    segmentations_level3: onLevel(3),
  };
}
