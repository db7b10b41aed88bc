import { deleteApp, getApp } from '@firebase/app';
import { chatsOf } from '../../server/company/chat/chats.ts';
import type { LocalServer } from '../../server/server.ts';
import type { ChatData } from '../../src/interfaces/chat/chat.ts';
import { RealtimeClient } from '../../src/providers/chat/realtime-client.ts';
import { expect, PHONE, test as base } from '../support/test.ts';

interface Row {
  readonly name: string;
  readonly size?: number;
}

const STORE = '4';
const APPROVER = '2';

/** The application's own client, outside a browser. */
const test = base.extend<{ client: RealtimeClient }>({
  client: async ({ server: { address } }, use) => {
    const client = new RealtimeClient({
      apiKey: 'local',
      databaseURL: `${address}?ns=pelomar`,
      authEmulatorUrl: address,
    });
    await client.signIn();
    await use(client);
    await deleteApp(getApp());
  },
});

const companyOf = ({ world }: LocalServer) => `/companies/${world.networks[0].company.id}`;
const names = (rows: readonly Row[] | null) => rows?.map(({ name }) => name).join('') ?? null;

test('reads come in the order of their query, and listeners leave out where they start', async ({
  client,
}) => {
  const sizes = { a: 3, b: undefined, c: 9, d: 3, e: 5 };
  const keys: string[] = [];
  for (const [name, size] of Object.entries(sizes))
    keys.push((await client.addValue('/rows', { name, size })).split('/')[2]);

  expect(await client.getValue(`/rows/${keys[1]}`)).toEqual({
    name: 'b',
    key: keys[1],
    path: `/rows/${keys[1]}`,
  });
  expect(await client.getValue('/nothing')).toBeNull();
  expect(names(await client.getValuePaginated('/rows', null, 2))).toBe('de');
  expect(names(await client.getValuePaginated('/rows', keys[3], 2))).toBe('bc');
  expect(await client.getValuePaginated('/rows', keys[0], 2)).toEqual([]);
  expect(await client.getValuePaginated('/nothing', null, 2)).toBeNull();
  expect(names(await client.getValueOrderBy('/rows', 'size', 'desc'))).toBe('cedab');
  expect(names(await client.getValueOrderBy('/rows', 'size', 'desc', 2))).toBe('ce');
  expect(names(await client.findBy('/rows', 'size', 3))).toBe('ad');
  expect(await client.findBy('/rows', 'size', 4)).toBeNull();

  const added: Row[] = [];
  const changed: Row[] = [];
  client.onValueAdded<Row>('/rows', keys[3], (row) => added.push(row));
  client.onValueUpdated<Row>('/rows', (row) => changed.push(row));
  await expect.poll(() => names(added)).toBe('e');
  await client.addValue('/rows', { name: 'f' });
  await client.updateValue(`/rows/${keys[0]}`, { size: 4 });
  await expect.poll(() => [names(added), changed]).toMatchObject(['ef', [{ name: 'a', size: 4 }]]);
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test("the home's chat button counts what others write, also after a broken line, until the home is left", async ({
    app,
    server,
    client,
  }) => {
    const button = app.top.getByRole('button', { name: /^Chat/ });
    const [id, { messagesPath }] = chatsOf(server.world).children<ChatData>(`${companyOf(server)}/chats`)[0];
    const write = (from: string) =>
      client.addValue(`${messagesPath}/messages`, {
        body: 'Oi',
        type: 'text',
        from,
        sendDate: new Date().toISOString(),
      });
    await app.open('loja');
    await expect(button).toHaveAccessibleName('Chat 3');

    await write(STORE);
    await write(APPROVER);
    await expect(button).toHaveAccessibleName('Chat 4');
    server.realtime.disconnect();
    await client.updateValue(`${companyOf(server)}/users/${STORE}/chats/${id}`, { noReadCount: 0 });
    await expect(button).toHaveAccessibleName('Chat 1');

    await app.goTo('ProfilePage');
    await expect.poll(() => server.realtime.listenedTo).toEqual([]);
  });

  test("a sign-in to the database that failed is tried again on the home's next visit", async ({
    app,
    page,
  }) => {
    const button = app.top.getByRole('button', { name: /^Chat/ });
    await page.route(/accounts:signUp/, (route) => route.fulfill({ body: 'no answer' }), { times: 1 });
    const failed = page.waitForEvent('console', (message) => message.text().includes('auth/'));
    await app.open('loja');
    await failed;
    await expect(button).toHaveAccessibleName('Chat');

    await app.top.getByRole('button', { name: 'Foto de perfil' }).click();
    await app.see('ProfilePage');
    await app.top.getByRole('button', { name: 'Voltar' }).click();
    await expect(button).toHaveAccessibleName('Chat 3');
  });
});

// The local database has the application's own address, so no other test would miss it.
test("the content policy lets a customer's database be reached", async ({ app, page }) => {
  await app.open();
  await expect(page.locator('meta[http-equiv="Content-Security-Policy"]')).toHaveAttribute(
    'content',
    /connect-src [^;]*wss:/,
  );
});
