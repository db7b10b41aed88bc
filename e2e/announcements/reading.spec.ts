/*
 * Drives the page on which one announcement is read: how its video, audio, files and text behave,
 * when a store may confirm the reading, and what is asked before it leaves. AnnouncementReader
 * does the steps that the tests share, while the tests break single requests, take the connection
 * away or change the sample data underneath. The badges show the progress of each attachment in
 * order, and several tests also compare with what the server has stored or received. Anything that
 * must catch a request or an event is set up before the step that causes it.
 */
import { readFileSync } from 'node:fs';
import type { Locator } from '@playwright/test';
import type { LocalServer } from '../../server/server.ts';
import { AnnouncementReader } from '../support/announcement-reader.ts';
import { sampleAnnouncement } from '../support/announcements.ts';
import { InstalledApp, IPHONE } from '../support/installed-app.ts';
import { pressAndWait } from '../support/press.ts';
import { dialogsFetched } from '../support/requests.ts';
import { expect, onDesktopAndPhone, PHONE, test } from '../support/test.ts';

const BLOCKED = 'Falta ver o conteúdo';
const OFFLINE = 'Você está sem internet';
/**
 * Endpoints are written as the router's patterns, placeholders included, because server.next and
 * the received requests go by these and not by real addresses.
 */
const METRIC = 'POST /announcements/:attachId/store/:storeId/metric';
const READ = 'PUT /announcementStores/:id/:storeId/read';

/**
 * Picks the requests that would leave a trace of a reader: opening, confirming, and progress on an
 * attachment.
 */
const reports = ({ received }: LocalServer) =>
  received.filter(({ endpoint }) => /\/(open|read|metric)$/.test(endpoint));
/**
 * Readings are kept by store id, and this takes the first store of the first network, so it suits
 * only tests signed in as 'loja'. Without a reading it gives undefined, and the status asked of it
 * throws.
 */
const readingOf = (server: LocalServer, title: string) =>
  sampleAnnouncement(server, title).readings.get(server.world.networks[0].stores[0].id)!;
const positionOf = (video: Locator) => video.evaluate((player: HTMLVideoElement) => player.currentTime);

onDesktopAndPhone(() => {
  test('a store goes on where it was, and confirms only when all is through', async ({
    app,
    page,
    server,
  }) => {
    const reader = new AnnouncementReader(app);
    // Only the first request for the film gets the 404, so 'Tentar novamente' reaches the real
    // file. It has to stand before the page opens, as the video is requested at once.
    await page.route(/\.webm$/, (route) => route.fulfill({ status: 404 }), { times: 1 });
    await reader.open('loja', 'Como receber');
    await expect(app.top).toContainText('Não foi possível carregar o vídeo.');
    await reader.button('Tentar novamente').click();
    await app.see('AnnouncementListingStoreDetailPage');
    await expect(app.top.locator('fast-tag-info')).toHaveText([/dias/, /Tempo de leitura 1 min\./]);
    await reader.seeBadges('green', 'yellow', 'yellow');
    await expect(reader.video).toHaveJSProperty('paused', false);
    // The sample reading was left part of the way through, so the film must not begin at zero.
    expect(await positionOf(reader.video)).toBeGreaterThanOrEqual(5);
    // The jump and the error happen in one go, with no playing in between. After the retry the
    // film must resume from 7 seconds; falling back to the stored position of about 5 would fail
    // the check.
    await reader.video.evaluate((player: HTMLVideoElement) => {
      player.currentTime = 7;
      player.dispatchEvent(new Event('error'));
    });
    await reader.button('Tentar novamente').click();
    // State 4 means that enough is loaded to play. Before that the position may not have been
    // restored yet.
    await expect(reader.video).toHaveJSProperty('readyState', 4);
    expect(await positionOf(reader.video)).toBeGreaterThanOrEqual(7);

    await reader.video.evaluate((player: HTMLVideoElement) => player.pause());
    await reader.confirmButton.click();
    await expect(app.top).toContainText(BLOCKED);
    // A list of patterns must match the whole list, so exactly one entry may be pending here.
    await expect(reader.pending).toHaveText([/Recado da diretoria/]);
    await reader.playThrough(reader.video);
    await reader.seeBadges('green', 'green', 'yellow');
    await expect(app.top).toContainText(BLOCKED);
    await reader.listen();
    await expect(app.top).not.toContainText(BLOCKED);

    server.next(READ, { status: 401 });
    await reader.confirmButton.click();
    await app.notice.acknowledge('Ops!');
    // Head office has replaced the film meanwhile.
    const announcement = sampleAnnouncement(server, 'Como receber');
    // The new id cuts the film off from the progress stored for the old one. No failure is set for
    // the next confirmation, so the server itself has to refuse it, and the page then has to show
    // the film as unseen while the other two stay green.
    announcement.attachments = announcement.attachments.map((one) =>
      one.type === 'video' ? { ...one, id: server.world.nextId() } : one,
    );
    await reader.confirmButton.click();
    await app.notice.acknowledge('Ops!');
    await reader.seeBadges('green', 'default', 'green');
    await reader.video.evaluate((player: HTMLVideoElement) => player.play());
    await reader.playThrough(reader.video);
    await reader.seeBadges('green', 'green', 'green');
    // The confirmation has to succeed for the reader even when its answer is marked as lost, and
    // the server's own record must say so too.
    server.next(READ, { lost: true });
    await reader.confirm();
    expect(readingOf(server, 'Como receber').status).toBe('LD');
    await expect(reader.confirmButton).toBeHidden();
    await reader.button('Voltar').click();
    await app.see('AnnouncementsListingStorePage');
  });

  test('head office only looks, and nothing is reported', async ({ app, server, isMobile }) => {
    const reader = new AnnouncementReader(app);
    await reader.open('admin', 'Treinamento');
    await app.see('AnnouncementListingStoreDetailPage');
    // Waiting for the loaded film gives the next check its meaning: one that is still loading
    // would be paused anyway.
    await expect(reader.video).toHaveJSProperty('readyState', 4);
    await expect(reader.video).toHaveJSProperty('paused', true);
    await expect(reader.confirmButton).toBeHidden();
    await reader.download();
    await reader.button('Ouvir').click();

    await reader.button(isMobile ? 'Gráficos' : 'Ver relatório').click();
    await app.see('AnnouncementsListingAdmDetailPage');
    // The reading page stays in the document beneath the results, so its audio has to be stopped
    // on leaving.
    await expect(app.page.locator('audio')).toHaveJSProperty('paused', true);
    await reader.button('Voltar').click();
    await app.see('AnnouncementListingStoreDetailPage');
    await reader.button('Voltar').click();
    await app.see('AnnouncementsListingAdmPage');
    // Checked last, so that it covers opening, downloading, listening and leaving together.
    expect(reports(server)).toEqual([]);
  });
});

test.describe('offline', () => {
  // The chat goes on trying to reach its database.
  test.use({ expectedErrors: [/ERR_INTERNET_DISCONNECTED/] });

  onDesktopAndPhone(() => {
    test('nothing is confirmed without a connection, and the question before leaving is there', async ({
      app,
      context,
      isMobile,
      page,
    }) => {
      const reader = new AnnouncementReader(app);
      // Starts watching before the page opens and is awaited before the connection goes, because a
      // dialog that was not fetched by then could not appear offline.
      const dialogs = dialogsFetched(page);
      await reader.open('loja', 'Programa de fidelidade');
      await app.see('AnnouncementListingStoreDetailPage');
      await dialogs;
      await context.setOffline(true);
      await app.notice.acknowledge(/internet/);
      await expect(reader.confirmButton).toBeDisabled();
      await app.top.locator('clue-box-modal', { hasText: OFFLINE }).getByRole('button').click();
      // Pressing the button in the box puts the message away on a phone, while on the desktop it
      // stays in view.
      await expect(app.top.getByText(OFFLINE)).toBeVisible({ visible: !isMobile });
      await reader.button('Voltar').click();
      await app.dialog.getByRole('button', { name: 'Continuar lendo' }).click();

      await context.setOffline(false);
      await app.notice.acknowledge(/conexão/i);
      await expect(app.top).not.toContainText(OFFLINE);
      // Back online, the same page must allow the confirmation without being opened again.
      await reader.confirm();
    });
  });
});

test('the desktop shows a new video in a dialog that cannot skip, and the page goes on from there', async ({
  app,
  server,
}) => {
  const reader = new AnnouncementReader(app);
  await reader.open('loja', 'Mudança');
  const film = app.dialog.locator('video');
  await expect(film).toHaveJSProperty('paused', false);
  await app.checkAccess();
  // Neither key may have its usual effect on a player: End would jump to the finish and Space
  // would pause.
  await film.press('End');
  await film.press('Space');
  await expect(film).toHaveJSProperty('paused', false);
  // Moves the film by script, since the keys cannot. The page's own player must then take over at
  // 6 seconds or later, with a yellow badge and the status 'AB', as the film is begun but not
  // finished.
  await film.evaluate((player: HTMLVideoElement) => (player.currentTime = 6));
  await pressAndWait(app.dialog.getByRole('button', { name: 'Voltar' }));

  await expect(reader.video).toHaveJSProperty('paused', false);
  expect(await positionOf(reader.video)).toBeGreaterThanOrEqual(6);
  await reader.seeBadges('yellow');
  await app.seeNoDialog();
  expect(readingOf(server, 'Mudança').status).toBe('AB');
});

test('the dialog closes at the end of the video, which then counts', async ({ app }) => {
  const reader = new AnnouncementReader(app);
  await reader.open('loja', 'Mudança');
  // Nothing closes the dialog here but the end of the film, and the confirmation follows without
  // playing the page's own video.
  await reader.playThrough(app.dialog.locator('video'));
  await app.seeNoDialog();
  await reader.seeBadges('green');
  await reader.confirm();
});

test('a failed opening and every way back ask before an unread announcement is left', async ({
  app,
  page,
  server,
}) => {
  const reader = new AnnouncementReader(app);
  server.next('PUT /announcementStores/:id/:storeId/open', { status: 500 });
  await reader.open('loja', 'Política');
  // The failure and the question before leaving are both open. The question is answered first, and
  // only then can the notice of the failure be acknowledged.
  await expect(app.page.locator('ion-modal')).toHaveCount(2);
  await app.notice.answer('Continuar lendo');
  await app.notice.acknowledge('Ops!');
  await expect(reader.pending).toHaveCount(1);

  await page.goBack();
  // 'Fechar' keeps the reader on the page, which is why going back a second time asks again.
  await app.notice.answer('Fechar');
  await page.goBack();
  await app.notice.answer('Sair mesmo assim');
  await app.see('AnnouncementsListingStorePage');
});

test('a file counts once it has arrived and the server has taken that', async ({ app, page, server }) => {
  const reader = new AnnouncementReader(app);
  await reader.open('loja', 'Política');
  await reader.button('Capa').click();
  await expect(page.locator('.pswp img').last()).toBeVisible();
  // Going back closes the picture viewer only; the page beneath stays, and the download button is
  // pressed on it next.
  await page.goBack();

  await page.route(/comunicado\.pdf/, (route) => route.fulfill({ status: 500 }), { times: 1 });
  await reader.button('Baixar').click();
  await app.notice.acknowledge('Ops!');
  // Now the file arrives but the report about it fails, so the badge must not turn green. Only the
  // third attempt has both.
  server.next(METRIC, { status: 500 });
  await reader.download();
  await app.notice.acknowledge('Ops!');
  await reader.seeBadges('default');

  const file = await reader.download();
  expect(file.suggestedFilename()).toBe(`${sampleAnnouncement(server, 'Política').attachments[0].id}.pdf`);
  // Compares the bytes with the server's file, whose path is relative to the directory in which
  // the tests are started.
  expect(readFileSync(await file.path())).toEqual(readFileSync('server/files/documents/comunicado.pdf'));
  await reader.seeBadges('green');
  await reader.confirm();
});

test.describe('on a phone', () => {
  // The browser reports a handler already where the cleaner parses it.
  test.use({ ...PHONE, expectedErrors: [/inline event handler/] });

  test('a video that the browser refuses to start has its controls until it plays, and counts', async ({
    app,
    page,
  }) => {
    // Runs before the page's own scripts. The first play() puts the original back and is refused
    // as if no gesture had come before it, so a later attempt plays normally. The mark on the body
    // lets the test wait until the refusal has happened.
    await page.addInitScript(() => {
      const { play } = HTMLMediaElement.prototype;
      HTMLMediaElement.prototype.play = () => {
        HTMLMediaElement.prototype.play = play;
        document.body.dataset['refused'] = '';
        return Promise.reject(new DOMException('No gesture', 'NotAllowedError'));
      };
    });
    const reader = new AnnouncementReader(app);
    await reader.open('loja', 'Mudança');
    await expect(page.locator('body[data-refused]')).toBeAttached();
    await expect(reader.video).toHaveJSProperty('controls', true);
    // Pressing confirm on an unseen video serves as the gesture: the player must give up its
    // controls afterwards.
    await reader.confirmButton.click();
    await expect(reader.video).toHaveJSProperty('controls', false);
    await reader.playThrough(reader.video);
    await reader.seeBadges('green');
  });

  test('a text keeps its formatting, runs nothing, stays in its box, and its links open outside', async ({
    app,
    context,
    server,
  }) => {
    // Each piece tries one way out of the box: fixed position, a handler, a line of 320 characters
    // that may not wrap, and a block pulled up 900 pixels over what stands above. Of the two links
    // only the https one may remain a link.
    sampleAnnouncement(server, 'Horário').content = `
      <p style="position: fixed; inset: 0; color: rgb(200, 0, 0)" onclick="throw 1">Atenção</p>
      <p style="white-space: nowrap">${'Leia até o fim. '.repeat(20)}</p>
      <div style="margin-top: -900px; padding-top: 900px; background: red"></div>
      <a href="https://ajuda.example/"><b>ajuda</b></a> <a href="sms:190">aviso</a>`;
    // Set on the context and not on the page, because the link opens in another page, whose
    // request must be answered here too.
    await context.route(/^https:/, (route) => route.fulfill({ body: 'help' }));
    await new AnnouncementReader(app).open('loja', 'Horário');
    const warning = app.top.getByText('Atenção', { exact: true });
    await expect(warning).toHaveCSS('color', 'rgb(200, 0, 0)');
    await expect(warning).not.toHaveAttribute('onclick');
    await expect(warning).toHaveCSS('position', 'static');
    await expect(app.top.getByRole('link')).toHaveText(['ajuda']);
    const long = app.top.getByText('Leia até o fim.');
    // Zero means that the long line wraps within its width in spite of its own style.
    expect(await long.evaluate((line) => line.scrollWidth - line.clientWidth)).toBe(0);
    // The box that is pulled up takes no press from what stands above the text.
    await app.top.getByRole('button', { name: 'Capa' }).click({ trial: true });

    // Waiting begins before the press, as the new page could otherwise open unnoticed.
    const opened = context.waitForEvent('page');
    await app.top.getByText('ajuda').click();
    await expect(await opened).toHaveURL('https://ajuda.example/');
  });
});

test.describe('in the installed app', () => {
  test.use(IPHONE);

  test('a video falls silent beneath the notification that is opened', async ({ app, page, server }) => {
    const phone = await InstalledApp.install(page);
    const reader = new AnnouncementReader(app);
    await reader.open('loja', 'Como receber');
    await expect(reader.video).toHaveJSProperty('paused', false);
    const { id } = sampleAnnouncement(server, 'Horário');
    await phone.tap({ type: 'newAnnouncement', announcementId: id });
    // Both detail pages are in the document, the new one on top. The film found next belongs to
    // the lower one, and there may be just one, or the check fails.
    await expect(page.locator('page-announcement-listing-store-detail')).toHaveCount(2);
    await expect(page.locator('video')).toHaveJSProperty('paused', true);
  });
});
