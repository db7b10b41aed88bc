/*
 * Plays conversations between users, with the app in one window and sometimes a second user on a
 * phone, and compares the bubbles on screen with the messages the server stores. Chats prepares
 * conversations and speaks for absent users, ChatWindow works the composer and the bubbles, and
 * server.next or server.realtime make a single read or write fail. Such failures are arranged
 * after the earlier screens have loaded and before the action that should meet them, otherwise
 * another request could use them up.
 */
import { readFileSync } from 'node:fs';
import type { Locator } from '@playwright/test';
import { openResults, sampleAnnouncement } from '../support/announcements.ts';
import { ChatList, Chats, ChatWindow } from '../support/chat.ts';
import { chooseFiles } from '../support/files.ts';
import { bodiesTo } from '../support/requests.ts';
import { expect, onDesktopAndPhone, PHONE, test } from '../support/test.ts';

/**
 * The space, the # and the capital extension are there on purpose: the photo has to be stored as
 * .jpg all the same.
 */
const PHOTO = {
  name: 'Foto #3.JPG',
  mimeType: 'image/jpeg',
  buffer: readFileSync('server/files/photos/window-1.jpg'),
};
const FILM = {
  name: 'clip.MP4',
  mimeType: 'video/mp4',
  buffer: readFileSync('server/files/videos/treinamento.webm'),
};
const RECORDING = 'server/files/audio/recado.mp3';

/** Rests a finger on it until `opened` shows. */
async function hold(target: Locator, opened: Locator): Promise<void> {
  // Hovering scrolls the target into view first, so that the box measured next lies on the screen.
  await target.hover();
  const { x, y, width, height } = (await target.boundingBox())!;
  // A Playwright tap presses and lifts in one go. The DevTools protocol, which only Chromium
  // offers, can send the two apart.
  const session = await target.page().context().newCDPSession(target.page());
  await session.send('Input.dispatchTouchEvent', {
    type: 'touchStart',
    touchPoints: [{ x: x + width / 2, y: y + height / 2 }],
  });
  await opened.waitFor();
  // An empty list of touch points means that the finger has been lifted.
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

/**
 * Distance from the top of the viewport, rounded so that fractions of a pixel do not upset exact
 * comparisons.
 */
async function topOf(target: Locator): Promise<number> {
  return Math.round((await target.boundingBox())!.y);
}

test('two users talk: text, a photo, an answer, video and audio arrive at once', async ({
  app,
  server,
  openWindow,
}) => {
  const conversation = new Chats(server).between('criador', 'loja');
  const phone = await openWindow('loja', PHONE);
  const [office, store] = [new ChatWindow(app), new ChatWindow(phone)];
  const list = new ChatList(phone);
  const attach = (file: Parameters<typeof chooseFiles>[2]) =>
    chooseFiles(app.page, () => office.button('Incluir anexo').click(), file);
  await app.open('criador');
  // The store opens only its list, so the first message can be seen to arrive there as unread.
  await Promise.all([office.open(new Chats(server).user('loja').userName), list.open()]);

  // Spaces alone are not a message.
  await office.box.fill('  ');
  await expect(office.button('Enviar')).toBeDisabled();
  // Outer spaces and markup have to arrive exactly as typed, the tags as visible text.
  await office.send(' Como ficou a <b>vitrine</b>? ');
  await expect(list.row('Caio Menezes').locator('pm-count')).toHaveText('1');
  await list.openConversation('Caio Menezes');
  await expect(store.bubbles).toHaveText([/Caio Menezes Como ficou a <b>vitrine<\/b>\? \d\d:\d\d/]);

  // The answer outlasts another hold, and goes out with the photo.
  await hold(store.bodies.first(), store.button('Responder'));
  await store.button('Responder').tap();
  await hold(store.bodies.first(), store.button('Responder'));
  // Tapping the composer closes the actions without choosing one, and the answer begun before must
  // survive that.
  await store.box.tap();
  await expect(store.button('Responder')).toBeHidden();
  await chooseFiles(phone.page, () => store.button('Tirar foto').tap(), PHOTO);
  await expect(phone.top.locator('pm-card-footer-chat')).toContainText(/Você\s*Foto/);
  await store.send('Ficou assim');
  // The quoted message is the office's own, so its window calls the author "Você".
  await expect(office.bubble('Ficou assim').locator('.quote')).toContainText(/Você\s*Como ficou/);
  await office.bubble('Ficou assim').getByRole('img', { name: 'Foto' }).click();
  await app.see('FullscreenImageChatPage');
  await office.button('Voltar').click();

  // Everything from the dot on counts as the extension. The notice has to show it as text and not
  // build an image from it.
  await attach({ ...PHOTO, name: 'a.<img src=x>' });
  await app.notice.acknowledge('Arquivo não aceito (.<img src=x>)');
  await attach(PHOTO);
  // The film takes the place of the photo that was just attached, and only the film is sent.
  await attach(FILM);
  await expect(app.top.locator('pm-card-footer-chat')).toContainText('Vídeo');
  await office.send('Compare com o filme');
  await expect(store.bubble('Compare').getByRole('button', { name: 'Vídeo' })).toBeInViewport();

  await office.box.fill('Some com o áudio');
  await attach(RECORDING);
  // A recording goes without words: the box is locked, and the message is stored with an empty
  // body despite the text typed before.
  await expect(office.box).toBeDisabled();
  await office.button('Enviar').click();
  const player = store.bubbles.locator('pm-audio-message');
  await expect(player).toHaveText('00:00');
  // A recording that could not be fetched is tried again by the next tap.
  const failure = phone.page.waitForEvent('requestfailed', (request) => request.url().endsWith('.mp3'));
  await phone.page.route('**/*.mp3', (route) => route.abort());
  await player.getByRole('button').tap();
  await failure;
  // The failed fetch leaves the player at its beginning, ready for another tap.
  await expect(player).toHaveText('00:00');
  await phone.page.unroute('**/*.mp3');
  await player.getByRole('button').tap();
  await expect(player.getByRole('progressbar')).not.toHaveAttribute('aria-valuenow', '0');
  await expect(player).not.toContainText('00:00');
  await Promise.all([app.see('ChattingPage'), phone.see('ChattingPage')]);

  // The lists must be equally long, so four messages are all there is: the refused file and the
  // replaced photo have left nothing behind.
  expect(conversation.messages).toMatchObject([
    { type: 'text', body: ' Como ficou a <b>vitrine</b>? ', fromName: 'Caio Menezes' },
    {
      type: 'image',
      attach: expect.stringMatching(/\.jpg$/),
      replyTo: { key: conversation.messages[0].key },
    },
    { type: 'video', attach: expect.stringMatching(/\.mp4$/) },
    { type: 'audio', attach: expect.stringMatching(/\.mp3$/), body: '' },
  ]);
  // The file's content is set to undefined, which toEqual ignores, so only the details sent along
  // with it are compared.
  const uploads = bodiesTo(server, 'POST /chat/attach').map((body) => ({
    ...Object(body),
    resource: undefined,
  }));
  // Three uploads for four chosen files: the replaced photo was not uploaded, so a file goes out
  // on sending and not on choosing.
  expect(uploads).toEqual([
    { duration: 0, resourceExtension: 'jpg', resourceName: '', resourceSize: 0 },
    { resourceExtension: 'mp4', resourceName: 'clip.MP4', resourceSize: 0 },
    { resourceExtension: 'mp3', resourceName: 'recado.mp3', resourceSize: 0 },
  ]);

  await store.button('Voltar').tap();
  await expect(list.rows.first()).toContainText('Caio Menezes');
  await expect(list.rows.first().locator('pm-count')).toBeHidden();
});

onDesktopAndPhone(() => {
  test('an upright photo is whole on an upright screen and on a wide one', async ({ app }) => {
    const chat = new ChatWindow(app);
    await app.open('loja');
    await chat.open('Campanha de verão');
    await app.top.locator('pm-message-chat.send').getByRole('img', { name: 'Foto' }).click();
    // With contain the photo is scaled until all of it fits, whichever side of the screen is the
    // longer.
    await expect(app.top.locator('main > img')).toHaveCSS('object-fit', 'contain');
  });
});

test('the keyboard reaches what a held finger does, and comes back to its message', async ({ app }) => {
  const chat = new ChatWindow(app);
  const bubble = chat.bubble('Ficou ótimo!').locator('pm-bubble');
  await app.open('loja');
  await chat.open('Marcos Teixeira');
  // The menu key stands in for the held finger, and the focus moves to an action so that the
  // keyboard can go on from there.
  await bubble.press('ContextMenu');
  await expect(chat.button('Encaminhar')).toBeFocused();
  await app.page.keyboard.press('Escape');
  await expect(chat.button('Encaminhar')).toBeHidden();
  // Without this the keyboard user would lose the place in the conversation.
  await expect(bubble).toBeFocused();
});

test('a message shows also where the first read of its conversation has failed', async ({ app, server }) => {
  const chat = new ChatWindow(app);
  const list = new ChatList(app);
  await app.open('loja');
  await list.open();
  // Queued once the list is open, so that the first read of the conversation meets it.
  server.next('POST /chat/contacts', { status: 500 });
  const failure = app.page.waitForResponse((answer) => answer.status() === 500);
  await list.openConversation('Campanha de verão');
  // The message is sent only after the read has failed, so its bubble cannot come from that read.
  await failure;
  await chat.send('Alguém aí?');
  await expect(chat.bodies.last()).toHaveText('Alguém aí?');
});

test('older messages that have failed can be asked for again where the screen has room for all', async ({
  app,
  server,
}) => {
  const chat = new ChatWindow(app);
  const list = new ChatList(app);
  new Chats(server).create(['diretor', 'loja'], { name: 'Longa', messages: 25 });
  // All bubbles fit on a screen this high, so no scrolling can ask for the older ones and the
  // button has to.
  await app.page.setViewportSize({ width: 1280, height: 3000 });
  await app.open('loja');
  await list.open();
  // The newest page comes, the one before it fails.
  server.next('POST /chat/contacts', { delay: 0 });
  server.next('POST /chat/contacts', { status: 500 });
  await list.openConversation('Longa');
  await chat.button('Tentar novamente').click();
  // The first page brings 20 and the repeated read the remaining 5.
  await expect(chat.bubbles).toHaveCount(25);
});

test('a session that ends above a conversation leaves no listener', async ({ app, server }) => {
  const chat = new ChatWindow(app);
  await app.open('loja');
  await chat.open('Marcos Teixeira');
  // The open conversation listens to its messages. The test is about this listener going away.
  await expect.poll(() => server.realtime.listenedTo).toEqual([expect.stringMatching(/messages$/)]);
  // Forwarding opens a page above the conversation, and the refused session there leads to the
  // login.
  server.next('GET /chat/contacts', { status: 401 });
  await chat.act('Ficou ótimo!', 'Encaminhar');
  await expect(app.page).toHaveURL(/LoginPage/);
  await expect.poll(() => server.realtime.listenedTo).toEqual([]);
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('older messages come without moving those on screen, and a quote leads back to its message', async ({
    app,
    server,
  }) => {
    const chats = new Chats(server);
    const conversation = chats.create(['diretor', 'loja'], { name: 'Longa', messages: 85 });
    // Index 14 is the message that reads "15". It lies several pages back, so following the quote
    // needs more than one read.
    chats.say(conversation, 'diretor', 'Lembram?', { replyTo: conversation.messages[14] });
    const chat = new ChatWindow(app);
    const older = app.top.locator('pm-older-messages');
    await app.open('loja');
    await chat.open('Longa');
    // Of the 86 messages the newest 20 are shown: 67 to 85 and the one with the quote.
    await expect(chat.bubbles).toHaveCount(20);
    await expect(chat.bubble('Lembram?')).toBeInViewport();

    // The page has scrolled to its end by now, and the next page is held up until the place has been noted.
    await app.see('ChattingPage');
    server.next('POST /chat/contacts', { delay: 1000 });
    await expect(async () => {
      await older.scrollIntoViewIfNeeded();
      await expect(older).toContainText('Carregando mais...', { timeout: 500 });
    }).toPass();
    // This was the oldest bubble of the first page. Twenty more are put above it, and it must not
    // move by a pixel.
    const place = await topOf(chat.bubble('67'));
    await expect(chat.bubbles).toHaveCount(40);
    expect(await topOf(chat.bubble('67'))).toBe(place);

    chats.say(conversation, 'diretor', 'Novidade');
    await expect(chat.bubble('Novidade')).toBeInViewport();

    // The quoted message is not loaded yet, so the tap has to fetch older pages, and the first of
    // these fails.
    server.next('POST /chat/contacts', { status: 500 });
    const failure = app.page.waitForResponse((answer) => answer.status() === 500);
    await chat.bubble('Lembram?').locator('.quote').tap();
    await failure;
    await app.checkAccess();
    // These are the 40 loaded before and "Novidade"; the failed read has added nothing.
    await expect(chat.bubbles).toHaveCount(41);

    await chat.bubble('Lembram?').locator('.quote').tap();
    const top = await topOf(app.top.locator('ion-content'));
    // Polled because several pages load before the message comes to rest 30 pixels below the top
    // of the content.
    await expect.poll(async () => (await topOf(chat.bubble('15'))) - top).toBe(30);
    await chat.button('Perfil Longa').tap();
    await app.see('ProfileChatPage');
    await chat.button('Voltar').tap();
    await app.see('ChattingPage');
    // Not polled: on return from the profile the place must be right at once.
    expect((await topOf(chat.bubble('15'))) - top).toBe(30);

    await older.scrollIntoViewIfNeeded();
    await expect(older).toBeHidden();
    // Each message appears once and in order, however the pages were fetched.
    await expect(chat.bodies).toHaveText([...conversation.messages.map(({ body }) => body)]);
  });

  test('a refused message stays in the composer, and one written without a line goes out once', async ({
    app,
    server,
  }) => {
    const conversation = new Chats(server).between('criador', 'loja');
    const chat = new ChatWindow(app);
    await app.open('loja');
    await chat.open('Caio Menezes');

    await chat.box.fill('Primeira');
    // Refuses the next write to a path that contains "messages". The text must stay in the box so
    // that it can be sent again.
    server.realtime.nextWrite('refused', /messages/);
    await chat.button('Enviar').tap();
    await expect(app.top.getByRole('alert')).toContainText('Tivemos uma instabilidade');
    await expect(chat.box).toHaveValue('Primeira');
    await chat.button('Enviar').tap();
    await expect(chat.bodies).toHaveText(['Primeira']);

    // Without a connection the box empties at once and the message waits. When the line returns it
    // is delivered without another press.
    await server.realtime.whileDown(async () => {
      await chat.box.fill('Segunda');
      await chat.button('Enviar').tap();
      await expect(app.page.getByText('será enviada assim que')).toBeVisible();
      await expect(chat.box).toHaveValue('');
    });
    await expect(chat.bodies).toHaveText(['Primeira', 'Segunda']);
    // A message sent both on the press and on reconnecting would make three.
    expect(conversation.messages).toHaveLength(2);
  });

  test('a long text unfolds, and a shared announcement opens for its readers only', async ({
    app,
    server,
  }) => {
    const chat = new ChatWindow(app);
    await app.open('loja');
    // Queued before the conversation opens, because the announcement is looked up then. It serves
    // one lookup, so opening the conversation again gets the real answer.
    server.next('GET /announcements/:id/view', { body: { data: null, hasPermission: false, covers: [] } });
    await chat.open('Campanha de verão');
    // The folded text has 290 characters, the three dots included.
    await expect(chat.bubble('Para a montagem').locator('.body')).toHaveText(/^.{287}\.\.\.$/);
    await chat.button('Ler mais').tap();
    await expect(chat.bubble('Para a montagem')).toContainText('com as luzes acesas.');
    await chat.button('Comunicado').tap();
    await expect(app.top.getByRole('alert')).toContainText('Você não tem permissão');

    // Text that was not sent is kept when the conversation is left and opened again.
    await chat.box.fill('Vou ver');
    await chat.button('Voltar').tap();
    await new ChatList(app).openConversation('Campanha de verão');
    await expect(chat.box).toHaveValue('Vou ver');
    await expect(chat.button('Comunicado').locator('img')).toHaveAttribute('src', /\/files\//);
    await chat.button('Comunicado').tap();
    await expect(app.page).toHaveURL(/AnnouncementListingStoreDetailPage/);
  });

  test('head office shares an announcement with a store from its results', async ({ app, server }) => {
    const chats = new Chats(server);
    const chat = new ChatWindow(app);
    const { id, title, stores } = sampleAnnouncement(server, 'Metas');
    // The chat is held with the person responsible for the store, whose name heads the
    // conversation afterwards.
    const [{ name, responsible }] = stores;
    await openResults(app, 'Metas');
    await app.see('AnnouncementsListingAdmDetailPage');
    await app.chooseTab('Lojas');
    await chat.button('Buscar').tap();
    await app.top.getByRole('textbox').fill(name);
    await app.top.getByRole('textbox').press('Enter');
    await app.top.locator('pm-announcement-store-card', { hasText: name }).first().tap();
    await app.dialog.getByRole('button', { name: 'Chat' }).tap();
    await app.see('ModuleItemSendPage');
    await expect(app.top).toContainText(title);

    await chat.box.fill('Já leram?');
    await chat.button('Enviar').tap();
    await expect(chat.button(`Perfil ${responsible.userName}`)).toBeVisible();
    await expect(chat.bubble('Já leram?').getByRole('img', { name: 'Comunicado' })).toBeVisible();
    // The newest conversation holds this one message, which carries both the written words and the
    // announcement's id.
    expect(chats.all.at(-1)?.messages).toMatchObject([{ type: 'announcement', documentId: id }]);
    // Going back leads to the list of conversations and not to the page for sending, and the
    // store's dialog must not have stayed open.
    await chat.button('Voltar').tap();
    await app.see('ChatListPage');
    await app.seeNoDialog();
  });
});
