/*
 * Checks the chat's live database from three sides: the application's client called directly, the
 * access rules, and the home page's unread count. The `client` fixture talks to the test server
 * without a browser, and `Chats` reads or changes the same data on the server's side. In the
 * browser tests that client plays the other device whose writes the page has to notice. Tests that
 * break the line or refuse a write arrange this through `server.realtime` before the call that is
 * to meet it.
 */
import { deleteApp, getApp } from '@firebase/app';
import { Rules } from '../../server/realtime/rules.ts';
import type { ChatMessage, UserChat } from '../../src/interfaces/chat/chat.ts';
import { RealtimeClient } from '../../src/providers/chat/realtime-client.ts';
import { Chats } from '../support/chat.ts';
import { expect, PHONE, test as base } from '../support/test.ts';

interface Row {
  readonly name: string;
  readonly size?: number;
}

/**
 * User ids are strings here, since they serve as path segments and as a message's `from`.
 */
const STORE = '4';
const APPROVER = '2';

/** The application's own client, outside a browser. */
const test = base.extend<{ client: RealtimeClient }>({
  // Each test gets a signed-in client for its own server. The default Firebase app outlives the
  // client object, so it is deleted afterwards; otherwise the next test's client would meet an app
  // already set up with another configuration.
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

const text = (from: string, body = 'Oi') => ({
  body,
  type: 'text',
  from,
  sendDate: new Date().toISOString(),
});
/**
 * Joins the names so that order can be compared at a glance. `null` stays `null`, which keeps
 * "nothing there" apart from an empty page, which gives an empty text.
 */
const names = (rows: readonly Row[] | null) => rows?.map(({ name }) => name).join('') ?? null;

test('reads come in the order of their query, and listeners leave out where they start', async ({
  client,
  server,
}) => {
  server.realtime.rules = new Rules({
    rows: { '.read': 'true', '.write': 'true', '.indexOn': ['size'] },
    nothing: { '.read': 'true' },
  });
  const sizes = { a: 3, b: undefined, c: 9, d: 3, e: 5 };
  const keys: string[] = [];
  // The rows are added one after another, so their generated keys ascend from a to e. A returned
  // path such as `/rows/<key>` splits into an empty part, `rows` and the key, hence index 2.
  for (const [name, size] of Object.entries(sizes))
    keys.push((await client.addValue('/rows', { name, size })).split('/')[2]);

  expect(await client.getValue(`/rows/${keys[1]}`)).toEqual({
    name: 'b',
    key: keys[1],
    path: `/rows/${keys[1]}`,
  });
  expect(await client.getValue('/nothing')).toBeNull();
  // Pages are taken from the end but read in ascending order: the last two are d and e, and the
  // two before d are b and c. Before the very first row there is an empty list, whereas a path
  // without data gives `null`.
  expect(names(await client.getValuePaginated('/rows', null, 2))).toBe('de');
  expect(names(await client.getValuePaginated('/rows', keys[3], 2))).toBe('bc');
  expect(await client.getValuePaginated('/rows', keys[0], 2)).toEqual([]);
  expect(await client.getValuePaginated('/nothing', null, 2)).toBeNull();
  // Descending by size gives c (9), e (5), then d and a, which share 3 and so fall back on their
  // keys, also descending. Row b has no size and comes last.
  expect(names(await client.getValueOrderBy('/rows', 'size', 'desc'))).toBe('cedab');
  expect(names(await client.getValueOrderBy('/rows', 'size', 'desc', 2))).toBe('ce');
  expect(names(await client.findBy('/rows', 'size', 3))).toBe('ad');
  expect(await client.findBy('/rows', 'size', 4)).toBeNull();

  const added: Row[] = [];
  const changed: Row[] = [];
  // Listening starts after d, so e is reported at once although it was stored earlier, and d
  // itself is not.
  client.onValueAdded<Row>('/rows', keys[3], (row) => added.push(row));
  client.onValueUpdated<Row>('/rows', (row) => changed.push(row));
  await expect.poll(() => names(added)).toBe('e');
  await client.addValue('/rows', { name: 'f' });
  await client.updateValue(`/rows/${keys[0]}`, { size: 4 });
  // Adding f must not count as a change, and changing a must not count as an addition; each list
  // is compared in full length.
  await expect.poll(() => [names(added), changed]).toMatchObject(['ef', [{ name: 'a', size: 4 }]]);
});

test('the rules allow what the chat does, and nothing that would rewrite it', async ({ client, server }) => {
  const chats = new Chats(server);
  const company = chats.companyPath;
  const { path, data, messages } = chats.group('Campanha de verão');
  // The user's own index entry for a conversation: `<company>/chats/<key>` becomes
  // `<company>/users/4/chats/<key>`.
  const entry = path.replace('/chats/', `/users/${STORE}/chats/`);

  // Permission to read a node extends to everything beneath it, so the nodes above the
  // conversations have to refuse.
  for (const above of ['/', '/companies', company])
    await expect(client.getValue(above)).rejects.toThrow(/denied/i);
  // In turn: taking over a group, pointing it to other messages, deleting it, rewriting a message,
  // deleting the messages, and altering the counters and preview in one's own index.
  const refused: [string, object][] = [
    [path, { adminId: STORE }],
    [path, { messagesPath: '/elsewhere' }],
    [`${company}/chats`, { [path.split('/').at(-1)!]: null }],
    [messages[0].path, { body: 'Outro texto' }],
    [data.messagesPath, { messages: null }],
    [entry, { noReadCount: 7 }],
    [entry, { lastMessageBody: 'Outro texto' }],
  ];
  for (const [where, fields] of refused)
    await expect(client.updateValue(where, fields), JSON.stringify(fields)).rejects.toThrow(/denied/i);

  // The messages' node comes first, because the conversation record must carry its path.
  const messagesPath = await client.addValue(`${company}/chats_messages`, { type: 'private' });
  await client.addValue(`${company}/chats`, { type: 'private', members: ['6', '7'], messagesPath });
  // The new member list leaves out the store and brings in user 7.
  await client.updateValue(path, { name: 'Verão', image: '', members: ['1', '7'] });
  expect(await client.findBy(`${company}/chats`, 'messagesPath', messagesPath)).toHaveLength(1);

  // The index follows the members, and counts a forwarded copy under its sender's name.
  await client.addValue(`${messagesPath}/messages`, { ...text('6'), fromForward: STORE });
  expect(await client.getValue(entry)).toBeNull();
  // User 7 is in both conversations. The forwarded copy is unread and bears the name of user 6,
  // who sent it, not of its first author. In the group just joined the old messages count towards
  // the total, but not as unread.
  expect(
    await client.getValueOrderBy<UserChat>(`${company}/users/7/chats`, 'totalMessages', 'asc'),
  ).toMatchObject([
    { noReadCount: 1, totalMessages: 1, lastUserToSend: { id: '6', name: 'Sílvia Andrade' } },
    { noReadCount: 0, totalMessages: messages.length },
  ]);
});

test('a message is heard once it is stored: never when refused, and once over a line that breaks', async ({
  client,
  server,
}) => {
  const chats = new Chats(server);
  const conversation = chats.create(['aprovador', 'comercial'], { messages: 1 });
  const path = `${conversation.data.messagesPath}/messages`;
  const heard: string[] = [];
  client.onValueAdded<ChatMessage>(path, null, ({ body }) => heard.push(body));

  await client.addValue(path, text(APPROVER, 'at once'));
  // The next write is turned down, and "refused" must appear neither among the heard messages nor
  // among the stored ones.
  server.realtime.nextWrite('refused');
  await expect(client.addValue(path, text(APPROVER, 'refused'))).rejects.toThrow(/denied/i);
  server.realtime.nextWrite('unconfirmed');
  await client.addValue(path, text(APPROVER, 'repeated'));

  await server.realtime.whileDown(async () => {
    // Known to be offline, a device does not wait for the line.
    Object.assign(navigator, { onLine: false });
    await expect(client.getValue(conversation.path)).rejects.toThrow(/no line/);
    await expect(client.addValue(path, text(APPROVER, 'given up'))).rejects.toThrow(/no line/);
    // A queued write answers `null` at once and is sent when the line returns. The callback would
    // put "lost" among the heard messages and so spoil the comparison below.
    expect(await client.addOrQueueValue(path, text(APPROVER, 'queued'), () => heard.push('lost'))).toBeNull();
    // Takes off the property set above, so that later calls are not taken for offline ones.
    Reflect.deleteProperty(navigator, 'onLine');
    chats.say(conversation, 'comercial', 'meanwhile');
  });

  // "meanwhile" stands before "queued", as the server stored it while the line was down.
  // "repeated" occurs once although its write went unconfirmed.
  const all = ['1', 'at once', 'repeated', 'meanwhile', 'queued'];
  await expect.poll(() => heard).toEqual(all);
  expect(conversation.messages.map(({ body }) => body)).toEqual(all);
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test("the home's chat button counts what others write, also after a broken line, until the home is left", async ({
    app,
    server,
    client,
  }) => {
    const button = app.top.getByRole('button', { name: /^Chat/ });
    const chats = new Chats(server);
    const { path, data } = chats.between('aprovador', 'loja');
    const write = (from: string) => client.addValue(`${data.messagesPath}/messages`, text(from));
    await app.open('loja');
    await expect(button).toHaveAccessibleName('Chat 3');

    // One's own message adds nothing and the other's adds one, so 3 becomes 4.
    await write(STORE);
    await write(APPROVER);
    await expect(button).toHaveAccessibleName('Chat 4');
    server.realtime.disconnect();
    // Written by another client after the page's line was cut, so the page learns of it only if it
    // listens again. Going from 4 to 1 means that three of the unread messages were in this
    // conversation.
    await client.updateValue(path.replace('/chats/', `/users/${STORE}/chats/`), { noReadCount: 0 });
    await expect(button).toHaveAccessibleName('Chat 1');

    await app.goTo('ProfilePage');
    // The test's client sets no listeners here, so the empty list speaks for the page.
    await expect.poll(() => server.realtime.listenedTo).toEqual([]);
  });

  test("a sign-in to the database that failed is tried again on the home's next visit", async ({
    app,
    page,
  }) => {
    const button = app.top.getByRole('button', { name: /^Chat/ });
    await page.route(/accounts:signUp/, (route) => route.fulfill({ body: 'no answer' }), { times: 1 });
    // The wait begins before the page opens, or the message could pass unseen.
    const failed = page.waitForEvent('console', (message) => message.text().includes('auth/'));
    await app.open('loja');
    await failed;
    await expect(button).toHaveAccessibleName('Chat');

    await app.top.getByRole('button', { name: 'Foto de perfil' }).click();
    await app.see('ProfilePage');
    await app.top.getByRole('button', { name: 'Voltar' }).click();
    // The broken answer was good for one request, so this second sign-in reaches the server and
    // the count appears.
    await expect(button).toHaveAccessibleName('Chat 3');
  });
});

// The local database has the application's own address, so no other test would miss it.
test("the content policy lets a customer's database be reached", async ({ app, page }) => {
  await app.open();
  // `[^;]*` cannot leave the `connect-src` directive, so a `wss:` in another one would not do.
  await expect(page.locator('meta[http-equiv="Content-Security-Policy"]')).toHaveAttribute(
    'content',
    /connect-src [^;]*wss:/,
  );
});
