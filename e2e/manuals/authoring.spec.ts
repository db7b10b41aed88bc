/*
 * Sends the requests of authoring straight to the API as head office, a store or an approver, and
 * compares the answers with each other and with the server's own objects. Where a test needs a
 * fresh draft, begin creates it and returns helpers bound to its id. The steps then build on one
 * another, so their order is part of each test. Calls through data go on with the answer, while
 * status is used where the code itself is the result, above all for refusals.
 */
import { onDay } from '../../server/company/dates.ts';
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import type { LocalServer } from '../../server/server.ts';
import type { DynamicSpace } from '../../src/interfaces/manuals/dynamic-space.ts';
import type { Manual } from '../../src/interfaces/manuals/manual.ts';
import type { AuthoredResource, ManualResource } from '../../src/interfaces/manuals/manual-resource.ts';
import type { ManualStoreSpaces } from '../../src/interfaces/manuals/manual-store-space.ts';
import type { RecurrenceModel } from '../../src/interfaces/manuals/recurrence-model.ts';
import type { UserNotification } from '../../src/interfaces/notifications/user-notification.ts';
import { Api, storedPhoto } from '../support/api.ts';
import { expect, test } from '../support/test.ts';

/** The writing of a manual on the local server, without a browser. */

interface Row {
  readonly id: number;
  /**
   * Used for lists of stores, where a true value marks a store that receives the manual.
   */
  readonly active?: number;
}

const PHOTO = { resource: storedPhoto('window-1') };

/**
 * Began yesterday and ends in three days, so a manual is running as soon as it is published. Being
 * a function, it works out the days at each call.
 */
const draft = () => ({ manualName: 'Outono', dtStart: onDay(-1, '08:00'), dtEnd: onDay(3, '18:00') });
const idsOf = (rows: readonly Row[]) => rows.map(({ id }) => id);

/** A draft with the first three spaces of the catalogue. */
async function begin(server: LocalServer) {
  // An id of null creates the manual; later posts to the same path with the id change it. The
  // returned helpers share this sign-in and id, and addTask spreads its body after the photo so
  // that a caller can replace it.
  const admin = await Api.signIn(server, 'admin');
  const { id } = await admin.data<Manual>('POST', '/manuals', { ...draft(), ...PHOTO, id: null });
  const manual = `/manuals/${id}`;
  const listed = async (path: string) => idsOf(await admin.data<Row[]>('GET', path));
  const spaces = (await listed('/spacetypes')).slice(0, 3);
  await admin.data('PUT', `${manual}/spaces`, { spaces });
  const addTask = async (space: number, body = {}) =>
    (await admin.data<Row>('POST', `${manual}/space/${space}/resources`, { ...PHOTO, ...body })).id;
  return { admin, id, manual, spaces, listed, addTask };
}

test('what is written and published reaches the stores, each with the spaces of its groups', async ({
  server,
}) => {
  const [{ company, stores, groups }] = server.world.networks;
  const { admin, id, manual, spaces, listed, addTask } = await begin(server);
  const store = await Api.signIn(server, 'loja');
  const own = groups[1];
  // A group without the first store: a space given to this group alone must not reach that store.
  const other = groups.find((group) => !group.stores.includes(stores[0]))!;
  // Refused while the draft has neither recipients nor tasks.
  expect(await admin.status('PUT', `${manual}/publish`)).toBe(406);

  const recipients = { groups: [own, other].map(({ id }) => ({ id })), stores: [{ id: stores[0].id }] };
  await admin.data('POST', '/manuals', { ...draft(), id, ...recipients });
  // Names no recipients, and those of the save before must stay: the store is still active below,
  // and the first space still lists both groups.
  await admin.data('POST', '/manuals', { ...draft(), id, send_limit: '2', block_dt_end: 1 });
  const rows = await admin.data<Row[]>('GET', `${manual}/stores`);
  // Two groups were sent too, but they do not bring in their other stores; the one store named is
  // the one that is active.
  expect(idsOf(rows.filter(({ active }) => active))).toEqual([stores[0].id]);

  const [category] = await listed(`/categories/${company.id}`);
  const created = await admin.data<Row>('POST', '/spacetypes', { spaceName: 'Mezanino' });
  // Differs from the name above only in case, which is enough to count as taken.
  expect(await admin.status('POST', '/spacetypes', { spaceName: 'mezanino' })).toBe(406);
  await admin.data('POST', '/categories/save_space', { categoryId: category, spaceId: created.id });
  const [filed] = await admin.data<{ spaces: Row[] }[]>('POST', '/spaces/get_filters', { manuals: [] });
  expect(idsOf(filed.spaces)).toContain(created.id);
  await admin.data('PUT', `${manual}/space/${created.id}`);
  await admin.data('PUT', `${manual}/spaces/reorder`, { spaces: [created.id, ...spaces] });
  expect(await listed(`${manual}/space/${spaces[0]}/groups`)).toEqual([own.id, other.id]);
  // From here on the first space is kept from the store. Of the four spaces it gets 'Mezanino'
  // directly and two within 'Vitrine', which explains the countSpaces of 2 further down.
  await admin.data('PUT', `${manual}/space/${spaces[0]}/groups`, { groups: [other.id] });
  await admin.data('POST', '/dynamicspaces', { manualId: id, name: 'Vitrine', spaces: spaces.slice(1) });

  for (const space of spaces) await addTask(space);
  // The three first spaces have a task each, but the new one is still empty, and one empty space
  // is enough to stop publishing.
  expect(await admin.status('PUT', `${manual}/publish`)).toBe(406);
  // The line break is sent as it is typed and reaches the store as <br>.
  const card = await addTask(created.id, { orientation: 'Um\r\ndois', summaryText: 'Limpe' });
  const details = `/resourcedetail/${id}/space/${created.id}/resources/${card}/details`;
  const detail = await admin.data<Row>('POST', details, PHOTO);
  await admin.data('PUT', `${details}/${detail.id}`, { orientation: 'De perto' });
  // A new photo with an empty text must not wipe the earlier one: the store later reads 'De
  // perto'.
  await admin.data('PUT', `${details}/${detail.id}`, { ...PHOTO, orientation: '' });
  await admin.data('POST', `${manual}/attach`, { ...PHOTO, resourceName: 'Planta.jpg' });
  // Without the office programs, a computer does not know the type.
  const sheet = { resource: 'data:application/octet-stream;base64,QUI=', resourceName: 'Preços.XLSX' };
  // Accepted by the ending of the name, here in capitals, since the type that is sent says
  // nothing.
  await admin.data('POST', `${manual}/attach`, sheet);
  await admin.data('PUT', `${manual}/publish`);

  const [news] = await store.data<UserNotification[]>('POST', '/notifications/list', {});
  expect(news).toMatchObject({ type: 'NewManualNotification', content: { manual_id: id } });
  expect(await store.data('GET', `${manual}/get`)).toMatchObject({
    status: { code: 'NI' },
    send_limit: 2,
    manualCover: [{ url: expect.stringContaining('/uploads/') }],
    attachs: [{ resource_display: 'Planta.jpg' }, { resource_display: 'Preços.XLSX' }],
  });
  const given = await store.answer<ManualStoreSpaces>('GET', `/storespaces/${id}/${stores[0].id}/list`);
  expect(given).toMatchObject({
    data: [{ spaceName: 'Mezanino', order: 1 }],
    dynamicSpaces: [{ spaceName: 'Vitrine', countSpaces: 2 }],
  });
  expect(
    await store.data<ManualResource[]>('GET', `/storespaces/${given.data[0].id}/resources`),
  ).toMatchObject([{ orientation: 'Um<br>dois', details: [{ title: 'De perto' }] }]);

  await admin.data('DELETE', manual);
  // Deleting takes the manual from the store as well, even though it was published.
  expect(await store.status('GET', `${manual}/get`)).toBe(404);
});

test('photos that were chosen together stand in the order of the choice, however they arrive', async ({
  server,
}) => {
  const { admin, manual, spaces, listed, addTask } = await begin(server);
  const space = `${manual}/space/${spaces[0]}`;
  const ids: number[] = [];
  // Two choices, arriving as 2, 0, 1 and then 1, 0, followed by a single photo without an index.
  // The expected order is a, b, c, then d, e, then the single one. Sorting by index alone would
  // mix the choices into a, d, b, e, c.
  for (const index of [2, 0, 1, 1, 0, undefined]) ids.push(await addTask(spaces[0], { index }));
  const [c, a, b, e, d, single] = ids;
  expect(await listed(`${space}/resources`)).toEqual([a, b, c, d, e, single]);

  await admin.data('DELETE', `/manuals/space/resources/${b}`);
  // The empty entry stands among the ids and has to be passed over without disturbing the order of
  // the others.
  await admin.data('PUT', `${space}/resourcesReorder/reorder`, { medias: [single, '', e, d, c, a] });
  expect(await listed(`${space}/resources`)).toEqual([single, e, d, c, a]);
});

test('spaces follow the recipients, and a dynamic execution ends with its last but one space', async ({
  server,
}) => {
  const [, first, second] = server.world.networks[0].groups;
  const { admin, id, manual, spaces, listed } = await begin(server);
  const groups = `${manual}/space/${spaces[0]}/groups`;
  // The last part of the path switches a group on with 1 and off with 0.
  for (const group of [first, second]) await admin.data('PUT', `${manual}/groups/${group.id}/1`);
  await admin.data('PUT', groups, { groups: [second.id] });
  // Takes away the one group that the space was limited to. The space must not be left without
  // any, so it falls back to the group that remains.
  await admin.data('PUT', `${manual}/groups/${second.id}/0`);
  expect(await listed(groups)).toEqual([first.id]);
  const stores = await admin.data<Row[]>('GET', `${manual}/stores`);
  expect(idsOf(stores.filter(({ active }) => active))).toEqual(idsOf(first.stores));

  const dynamic = await admin.data<DynamicSpace>('POST', '/dynamicspaces', {
    manualId: id,
    name: 'A',
    spaces,
  });
  // A dynamic execution needs more than one space, so cutting it down to one is refused.
  expect(await admin.status('PUT', `/dynamicspaces/${dynamic.id}`, { name: 'B', spaces: [spaces[0]] })).toBe(
    406,
  );
  // Three spaces become two and the execution goes on, so the answer names none. The next removal
  // leaves one, which ends it: its id is returned, and the last space stays as an ordinary one
  // with a null reference.
  expect(await admin.data('DELETE', `${manual}/space/${spaces[0]}`)).toEqual({ dynamic: '' });
  expect(await admin.data('DELETE', `${manual}/space/${spaces[1]}`)).toEqual({ dynamic: dynamic.id });
  expect(await admin.data('GET', `${manual}/spaces`)).toMatchObject([{ manualDynamicSpaceId: null }]);
});

test('a copy is a draft with the same contents, and changing it leaves the original alone', async ({
  server,
}) => {
  const admin = await Api.signIn(server, 'admin');
  // Chosen because it is active and recurring, so that the copy's draft status and null recurrence
  // are real differences.
  const original = manualsOf(server.world.networks[0]).all.find(
    ({ status, settings }) => status === 'AT' && settings.recurrenceId,
  )!;
  const [{ space, tasks }] = original.outline.spaces;
  const copy = await admin.data<Manual>('GET', `/manuals/${original.id}/clone`);
  expect(copy).toMatchObject({ status: { code: 'RS' }, recurrenceId: null });

  const copied = await admin.data<AuthoredResource[]>(
    'GET',
    `/manuals/${copy.id}/space/${space.id}/resources`,
  );
  // Only the fourth task has a summary, so the list checks the order of the copied tasks as well
  // as their text.
  expect(copied.map(({ summaryText }) => summaryText)).toEqual([null, null, null, tasks[3].summaryText]);
  const details = `/resourcedetail/space/resources/${copied[0].id}/details`;
  const [removed, kept] = await admin.data<Row[]>('GET', details);
  await admin.data('DELETE', `/resourcedetail/space/resources/details/${removed.id}`);
  expect(await admin.data('GET', details)).toEqual([kept]);
  // Read from the original's own object: had the copy shared its details, the removal above would
  // have left one here.
  expect(tasks[0].details).toHaveLength(2);
});

test('a recurrence is offered only for a period that it can repeat', async ({ server }) => {
  const admin = await Api.signIn(server, 'admin');
  const offered = (endDate: string) =>
    admin.data<RecurrenceModel[]>(
      'GET',
      `/manuals/recurrence/models?startDate=2027-03-01&endDate=${endDate}`,
    );
  const week = await offered('2027-03-07');
  // The 1st to the 7th makes seven days, from a Monday to a Sunday. The first two models cannot
  // repeat a period of that length; the third can.
  expect(week.map(({ disabled }) => disabled)).toEqual([true, true, false, false, false, false]);
  expect(week[2]).toMatchObject({ startWeek: 'segunda-feira', endWeek: 'domingo' });
  // One day more makes eight, too long for the third model.
  expect((await offered('2027-03-08'))[2].disabled).toBe(true);
});

test('a deleted edition does not come back when the one before it is saved', ({ server }) => {
  const manuals = manualsOf(server.world.networks[0]);
  const earlier = manuals.all.find(({ nextEdition }) => nextEdition)!;
  manuals.remove(earlier.nextEdition!);
  // Taken after the removal and kept as a number, while manuals.all is read again below. An
  // edition created by the save would make the two differ.
  const { length } = manuals.all;
  manuals.revise(earlier, { name: 'Outro nome' });
  expect(manuals.all).toHaveLength(length);
});

test('what is no picture, too large, misdated or not allowed is refused', async ({ server }) => {
  const { admin, id, manual, spaces } = await begin(server);
  const approver = await Api.signIn(server, 'aprovador');
  // Zero bytes behind a PDF type, as only type and size matter. For 21 * 2 ** 20 bytes the base64
  // text grows by a third, to 29,360,128 characters.
  const pdf = (bytes: number) => `data:application/pdf;base64,${Buffer.alloc(bytes).toString('base64')}`;
  // Codes tell the reasons apart: 400 for a wrong kind of file or a day that does not exist, 406
  // for a file too large, an end before the start or a recurrence that does not fit, 404 for a
  // manual that cannot be changed under that id, and 403 for a user without the right.
  const refusals = [
    [admin, `${manual}/space/${spaces[0]}/resources`, { resource: pdf(9) }, 400],
    [admin, `${manual}/attach`, { resource: pdf(21 * 2 ** 20), resourceName: 'Guia.pdf' }, 406],
    [admin, '/manuals', { ...draft(), id, dtEnd: '2099-02-30 08:00:00' }, 400],
    [admin, '/manuals', { ...draft(), id, dtEnd: onDay(-2, '08:00') }, 406],
    [admin, '/manuals', { ...draft(), id, recurrenceId: 1 }, 406],
    [admin, '/manuals', { ...draft(), id: 1 }, 404],
    [approver, '/manuals', { ...draft(), id }, 403],
  ] as const;
  for (const [user, path, body, status] of refusals)
    expect(await user.status('POST', path, body), path).toBe(status);
});
