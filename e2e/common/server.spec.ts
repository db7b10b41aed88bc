import { expect, test } from '../support/test.ts';

/** The local server itself: what it answers to requests as the application sends them. */

test('each page of the manuals by month tells its own total', async ({ request, server }) => {
  const login = { email: 'admin@pelomar.example', password: 'pelomar' };
  const { data: user } = await (await request.post(`${server.address}/api/login`, { data: login })).json();
  const ids: number[] = [];
  let page = 1;
  let meta: { total: number; last_page: number };
  do {
    const answer = await request.get(`${server.address}/api/dash/manuals?page=${page}`, {
      headers: { Authorization: `Bearer ${user.token}` },
    });
    const body: { data: Record<string, { manuals: { id: number }[] }>; meta: typeof meta } =
      await answer.json();
    meta = body.meta;
    const listed = Object.values(body.data).flatMap(({ manuals }) => manuals.map(({ id }) => id));
    expect(listed).toHaveLength(meta.total);
    ids.push(...listed);
  } while (page++ < meta.last_page);
  expect(new Set(ids).size).toBe(60);
});

test('an e-mailed code opens its own account, for a quarter of an hour and once', async ({
  request,
  server,
}) => {
  const email = 'loja@pelomar.example';
  const send = (path: string, data: object) => request.post(`${server.address}/api${path}`, { data });
  await send('/pass/rememberPassword', { email, language: 'pt-br' });
  const sent = server.world.recoveryCodes.get(email)!;
  const change = { email, token: sent.code, password: 'nova' };

  const other = await send('/pass/changePasswordByToken', { ...change, email: 'admin@pelomar.example' });
  expect(other.status()).toBe(406);
  server.world.recoveryCodes.set(email, { ...sent, expires: Date.now() - 1 });
  expect((await send('/pass/changePasswordByToken', change)).status()).toBe(406);
  server.world.recoveryCodes.set(email, sent);
  expect((await send('/pass/changePasswordByToken', change)).status()).toBe(200);
  expect((await send('/pass/changePasswordByToken', change)).status()).toBe(406);
  expect((await send('/login', { email, password: 'nova' })).status()).toBe(200);
});
