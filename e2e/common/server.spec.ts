/*
 * Puts requests to the server under different logins and checks the status and content of its
 * answers. Most tests sign in through `Api`, while some send bare requests in order to control
 * exactly what goes over the line. Where a state would take too long to reach or needs an inside
 * view, such as an expired code, a test reads or changes `server.world` directly. The router and
 * the percentage are tested as plain code, without a request.
 */
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import { notify, toldOf } from '../../server/company/notifications/notifications.ts';
import { shareOf } from '../../server/percent.ts';
import { Router } from '../../server/router.ts';
import { MEGABYTE } from '../../server/uploads.ts';
import type { NotificationList } from '../../src/interfaces/notifications/user-notification.ts';
import { Api, storedPhoto } from '../support/api.ts';
import { requestsTo } from '../support/requests.ts';
import { expect, test } from '../support/test.ts';

/** The local server itself: what it answers to requests as the application sends them. */

test('each page of the manuals by month tells its own total', async ({ request, server }) => {
  const login = { email: 'admin@pelomar.example', password: 'pelomar' };
  const { data: user } = await (await request.post(`${server.address}/api/login`, { data: login })).json();
  const ids: number[] = [];
  let page = 1;
  let meta: { total: number; last_page: number };
  // The page number is compared before it is raised: with a `last_page` of 3 the loop asks for
  // pages 1, 2 and 3 and then stops.
  do {
    const answer = await request.get(`${server.address}/api/dash/manuals?page=${page}`, {
      headers: { Authorization: `Bearer ${user.token}` },
    });
    const body: { data: Record<string, { manuals: { id: number }[] }>; meta: typeof meta } =
      await answer.json();
    meta = body.meta;
    const listed = Object.values(body.data).flatMap(({ manuals }) => manuals.map(({ id }) => id));
    // `total` is the number of manuals on this page, not in the whole list, and it counts across
    // the months on the page.
    expect(listed).toHaveLength(meta.total);
    ids.push(...listed);
  } while (page++ < meta.last_page);
  // The set drops repeats, so a manual that is listed twice counts once towards the 60.
  expect(new Set(ids).size).toBe(60);
});

test('an e-mailed code opens its own account, for a quarter of an hour and once', async ({
  request,
  server,
}) => {
  const email = 'loja@pelomar.example';
  const send = (path: string, data: object) => request.post(`${server.address}/api${path}`, { data });
  await send('/pass/rememberPassword', { email, language: 'pt-br' });
  // Reads the code where the server keeps it, in place of opening the e-mail.
  const sent = server.world.recoveryCodes.get(email)!;
  const change = { email, token: sent.code, password: 'nova' };

  // The code is valid at this point, so it is the foreign address alone that gets it refused.
  const other = await send('/pass/changePasswordByToken', { ...change, email: 'admin@pelomar.example' });
  expect(other.status()).toBe(406);
  // Moves the expiry one millisecond into the past instead of waiting for it; the original entry
  // is put back before the code is used in earnest.
  server.world.recoveryCodes.set(email, { ...sent, expires: Date.now() - 1 });
  expect((await send('/pass/changePasswordByToken', change)).status()).toBe(406);
  server.world.recoveryCodes.set(email, sent);
  expect((await send('/pass/changePasswordByToken', change)).status()).toBe(200);
  // Exactly the request that has just succeeded: the code was used up by it.
  expect((await send('/pass/changePasswordByToken', change)).status()).toBe(406);
  expect((await send('/login', { email, password: 'nova' })).status()).toBe(200);
});

test('what is malformed, too large or of an unknown type is refused, and an upload cannot act as a page', async ({
  server,
}) => {
  const admin = await Api.signIn(server, 'admin');
  // Sends the body untouched and without signing in, so that broken JSON arrives as written.
  // Giving a body makes it a POST, leaving it out a GET.
  const raw = async (path: string, body?: string) =>
    (await fetch(server.address + path, { method: body ? 'POST' : 'GET', body })).status;
  const photo = (resource: unknown) => admin.status('POST', '/user/photo', { resource });
  const drawing = btoa('<svg xmlns="http://www.w3.org/2000/svg" onload="alert(1)"/>');

  expect(await raw('/api/login', '{"email"')).toBe(400);
  expect(await raw('/api/login', 'null')).toBe(400);
  expect(await raw('/api/login', '{"email":[],"password":""}')).toBe(400);
  // The path ends in an incomplete percent escape, which cannot be decoded; it has to be answered
  // with 400 rather than end in an unhandled error.
  expect(await raw('/api/report/event/%E0%A4%A')).toBe(400);
  expect(await raw('/files/%E0%A4%A')).toBe(400);
  expect(await raw('/api/login', ' '.repeat(129 * MEGABYTE))).toBe(413);
  expect(await photo(`data:image/svg+xml;base64,${drawing}`)).toBe(400);
  // The same drawing under the name of an accepted type: the refusal shows that the content is
  // examined and not just the label.
  expect(await photo(`data:image/png;base64,${drawing}`)).toBe(400);
  // Base64 carries three bytes in four letters, so 14 megabytes of letters stand for 10.5 of
  // image. Size has its own status, 406, apart from the 400 for a wrong type.
  expect(await photo(`data:image/jpeg;base64,${'A'.repeat(14 * MEGABYTE)}`)).toBe(406);

  const { url } = await admin.data<{ url: string }>('POST', '/user/photo', {
    resource: storedPhoto('window-1'),
  });
  // With this header a browser that opens the file as a page runs no scripts in it and gives it an
  // origin of its own.
  expect((await fetch(url)).headers.get('Content-Security-Policy')).toBe('sandbox');
  // The range starts beyond the end of the file, so there is no part that could be sent.
  expect((await fetch(url, { headers: { Range: 'bytes=99999999-' } })).status).toBe(416);
});

test('a company is chosen for one device, whoever signs in on another', async ({ server }) => {
  const desktop = await Api.signIn(server, 'rede');
  await desktop.data('POST', '/companies/select', { companyId: 21 });
  // The order matters: the same user signs in here after the first device has switched to company
  // 21, and must still start out in company 2.
  const phone = await Api.signIn(server, 'rede');
  const opens = (device: Api, companyId: number) => device.status('POST', '/groups/list', { companyId });
  expect([await opens(desktop, 21), await opens(phone, 2), await opens(phone, 21)]).toEqual([200, 200, 403]);
});

test('a carrier learns neither people and photos nor the other carriers', async ({ server }) => {
  const carrier = await Api.signIn(server, 'transportadora');
  expect(await carrier.status('GET', '/chat/contacts')).toBe(403);
  expect(await carrier.status('POST', '/chat/contacts', { ids: [1] })).toBe(403);
  expect(await carrier.status('POST', '/reports/filter/users/role', { role: 2 })).toBe(403);
  expect(await carrier.status('POST', '/reports/photos', {})).toBe(403);
  // This endpoint stays open to the carrier, but its list is cut down to a single entry.
  expect(await carrier.data('GET', '/suppliers/company')).toHaveLength(1);
});

test('nobody learns of manuals, or of other stores, what their pages do not show', async ({ server }) => {
  const [network] = server.world.networks;
  const draft = manualsOf(network).all.find(({ status }) => status === 'RS')!;
  const company = { companyId: network.company.id };
  // Names the draft under two keys because the endpoints below differ in the one they read.
  const ofDraft = { manuals: [draft.id], manual: [draft.id] };
  // The statuses tell two cases apart: 403 where a login may not use the endpoint at all, 404
  // where it may but asks for the draft.
  for (const [login, method, path, body, answer] of [
    ['transportadora', 'GET', '/dash/manuals', undefined, 403],
    ['transportadora', 'GET', '/dash/categories', undefined, 403],
    ['transportadora', 'GET', '/spacetypes', undefined, 403],
    ['transportadora', 'GET', `/categories/${company.companyId}`, undefined, 403],
    ['transportadora', 'POST', '/spaces/get_filters', { manuals: [] }, 403],
    ['transportadora', 'GET', '/reasons/list', undefined, 403],
    ['transportadora', 'GET', '/evaluationReasons/RP', undefined, 403],
    ['transportadora', 'POST', '/groups/get_stores_by_group', { ...company, groupId: 1 }, 403],
    ['visualizador', 'POST', '/spaces/get_filters', ofDraft, 404],
    ['loja', 'POST', '/spaces/get_filters', ofDraft, 404],
    ['loja', 'GET', '/dash/responsible?type=store', undefined, 403],
  ] as const) {
    const reader = await Api.signIn(server, login);
    expect(await reader.status(method, path, body), `${login}: ${path}`).toBe(answer);
  }
  const viewer = await Api.signIn(server, 'visualizador');
  // This filter answers with an empty list instead of an error, so the draft goes unmentioned.
  expect(await viewer.data('POST', '/reports/filter/store', ofDraft)).toEqual([]);
  const store = await Api.signIn(server, 'loja');
  expect(await store.data('POST', '/reports/filter/store', { manual: [] })).toHaveLength(1);
});

test('the chat is closed to whoever lacks its permission', async ({ server }) => {
  const viewer = await Api.signIn(server, 'visualizador');
  expect(await viewer.status('GET', '/chat/contacts')).toBe(403);
  expect(await viewer.status('POST', '/chat/contacts', { ids: [1] })).toBe(403);
  expect(await viewer.status('POST', '/chat/attach', { resource: storedPhoto('window-1') })).toBe(403);
});

test('a sample notification names only what its reader may open', async ({ server }) => {
  for (const login of ['admin', 'loja', 'visualizador', 'transportadora']) {
    const reader = await Api.signIn(server, login);
    const { data } = await reader.answer<NotificationList>('POST', '/notifications/list');
    // An empty list would let the loop below pass without checking anything.
    expect(data, login).not.toHaveLength(0);
    for (const { announcement_id, checklist_store_id, manual_id } of data.map(({ content }) => content)) {
      // Takes the path of the first id that the notification carries; one that carries none of the
      // three has nothing to open and is skipped.
      const path = [
        announcement_id && `/announcements/${announcement_id}/view`,
        checklist_store_id && `/checklists/stores/${checklist_store_id}`,
        manual_id && `/manuals/${manual_id}/get`,
      ].find(Boolean);
      if (path) expect(await reader.data('GET', path), `${login}: ${path}`).toBeTruthy();
    }
  }
});

test('notifications stand in the order of their times, however late the list is first opened', async ({
  server,
}) => {
  const [network] = server.world.networks;
  const told = toldOf(network);
  notify(network, [network.people[0]], 'ManualActivityNotification', {});
  const [news] = told.get(network.people[0])!;
  // Replaces the new entry with a copy dated five hours back, before the list is opened for the
  // first time.
  told.set(network.people[0], [{ ...news, sentAt: new Date(Date.now() - 5 * 60 * 60 * 1000) }]);
  const admin = await Api.signIn(server, 'admin');
  const { data } = await admin.answer<NotificationList>('POST', '/notifications/list');
  // The newest comes first: the entry of five hours ago has to stand before one of six hours ago
  // that this test did not write, so the list cannot simply follow the order of insertion.
  expect(data.slice(0, 2).map(({ date }) => date)).toEqual(['há 5 horas', 'há 6 horas']);
});

test('the most literal endpoint answers, and no two answer the same requests', () => {
  const router = new Router();
  router.on('GET /forms/:id/:part', () => null);
  router.on('GET /forms/:id/stores', () => null);
  router.on('GET /forms/home/:part', () => null);
  // Two patterns fit this path, each with one literal part after 'forms'. The one whose literal
  // part comes earlier wins.
  expect(router.find('GET', '/forms/home/stores')?.route.name).toBe('GET /forms/home/:part');
  // The path is split before it is decoded, so an escaped slash stays inside one parameter and
  // does not add a segment.
  expect(router.find('GET', '/forms/a%2Fb/stores')?.params).toEqual({ id: 'a/b' });
  // Another parameter name does not make another endpoint: both patterns would answer the same
  // requests, so the second is rejected when it is registered.
  expect(() => router.onOpen('GET /forms/:formId/stores', () => null)).toThrow('Two endpoints');
});

test('a dropped request fails in the browser and is not repeated', async ({ page, server }) => {
  // Leaves a connection open: those are the ones on which a browser tries again.
  await page.goto(`${server.address}/api/app/version`);
  server.next('GET /app/config', { drop: true });
  // A failed request rejects its promise; turning this into a word lets the outcome be returned
  // from the page and compared.
  const outcome = await page.evaluate(() =>
    fetch('/api/app/config?key=API_URL').then(
      ({ status }) => status,
      () => 'failed',
    ),
  );
  expect(outcome).toBe('failed');
  // The server counts the dropped request too, so a silent repetition by the browser would make
  // two.
  expect(requestsTo(server, 'GET /app/config')).toHaveLength(1);
});

test('a percentage with a decimal is 100 only when nothing is missing', () => {
  // 3999 of 4000 is 99.975 percent, which ordinary rounding to one decimal would make 100; it has
  // to stay at 99.9. Nothing out of nothing gives 0 instead of the `NaN` of a division by zero.
  expect([shareOf(3999, 4000), shareOf(4000, 4000), shareOf(1, 8), shareOf(0, 0)]).toEqual([
    99.9, 100, 12.5, 0,
  ]);
});
