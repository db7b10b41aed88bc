/*
 * Leads the announcement wizard through writing, saving and publishing, mostly while something
 * goes wrong: refused or lost answers, held requests, changes made by colleagues. A plan given to
 * server.next is used up by the next request to its endpoint, so plans are queued just before the
 * press that sends the request, in the order in which the requests will come. What
 * sampleAnnouncement returns is the server's live record: tests change it to play a colleague, and
 * read it again to see what was stored. The notices are acknowledged in the order in which they
 * appear.
 */
import type { Route } from '@playwright/test';
import dayjs from 'dayjs';
import { publish } from '../../server/company/announcements/authoring.ts';
import type { LocalServer } from '../../server/server.ts';
import { AnnouncementWizard, AUDIO, DOCUMENT, film } from '../support/announcement-wizard.ts';
import { sampleAnnouncement } from '../support/announcements.ts';
import { chooseDays, dayFromToday } from '../support/calendar.ts';
import { chooseFiles } from '../support/files.ts';
import { InstalledApp, IPHONE } from '../support/installed-app.ts';
import { withdraw } from '../support/permissions.ts';
import { chooseHour } from '../support/pickers.ts';
import { Recipients } from '../support/recipients.ts';
import { hold } from '../support/requests.ts';
import { expect, onDesktopAndPhone, test } from '../support/test.ts';

const FAILED = 'Algo deu errado';

/**
 * Reads are left out, so a test can state exactly what was sent. The endpoint is the route's
 * pattern, such as "PUT /announcements/:id", and not the address with its number.
 */
const writes = ({ received }: LocalServer) =>
  received.filter(({ endpoint }) => /^(POST|PUT|DELETE) \/announcements/.test(endpoint));
/**
 * Gives the form that the buttons for start and end show: 5 March 2031 becomes 05/03/31.
 */
const shortDay = (fromToday: number) => dayjs(dayFromToday(fromToday)).format('DD/MM/YY');
/**
 * Looks at the server's record and not at the cards, so it tells what has really been stored.
 */
const attached = (server: LocalServer, title: string) =>
  sampleAnnouncement(server, title).attachments.map(({ name }) => name);

onDesktopAndPhone(() => {
  test('head office writes an announcement and publishes it', async ({ app, server }) => {
    const wizard = new AnnouncementWizard(app);
    await wizard.openNew();
    await app.see('AnnouncementsCreatePage');
    // The form is still empty, so this press must end in a notice and send nothing, which the
    // empty list of writes confirms further down.
    await wizard.button('Avançar').click();
    await app.notice.acknowledge('Preencha os campos obrigatórios.');

    await wizard.write(' Troca de vitrine ', dayFromToday(2), dayFromToday(5));
    await expect(wizard.button('Término')).toContainText(`${shortDay(5)}, 18:00`);
    await wizard.chooseCover('window-1');
    await wizard.attach('Vídeo', film('Antigo.mp4'));
    // The second film takes the place of the first, as the card holds one. Its extension in
    // capitals is accepted too.
    await wizard.attach('Vídeo', film('Montagem.MP4'));
    await expect(wizard.card('Vídeo')).toHaveText(/\(1\/1\)\s*Montagem.MP4/);
    // Text, cover and film stay in the page until the first successful "Avançar" creates the
    // announcement.
    expect(writes(server)).toEqual([]);

    await wizard.button('Avançar').click();
    await app.notice.acknowledge('O comunicado foi criado.');
    await wizard.seeStep('Lojas');
    // No store is ticked yet, so the wizard has to stay on this step.
    await wizard.button('Avançar').click();
    await app.notice.acknowledge('Selecione pelo menos uma loja');
    await wizard.seeStep('Lojas');

    const group = server.world.networks[0].groups.find(({ name }) => name.startsWith('Região'))!;
    const recipients = new Recipients(app.top);
    await recipients.choose(group.name);
    // One store of the chosen group is taken out again, which is why one reading fewer than the
    // group's size is expected at the end: a group of six would give five.
    await recipients.store(group.stores[0].name).uncheck();
    await wizard.next('Revisar e publicar');
    await wizard.publish();
    await app.notice.acknowledge('O comunicado foi publicado.');
    await app.see('AnnouncementsListingAdmPage');

    const published = sampleAnnouncement(server, 'Troca de vitrine');
    expect(published).toMatchObject({
      content: '<p>Leiam com atenção.</p>',
      start: `${dayFromToday(2)} 09:00:00`,
      end: `${dayFromToday(5)} 18:00:00`,
      cover: expect.stringContaining('.jpg'),
      attachments: [{ type: 'video', name: 'Montagem.MP4' }],
    });
    expect(published.readings.size).toBe(group.stores.length - 1);
  });
});

test('a failed creation is repeated, and a failed upload costs only its own attachment', async ({
  app,
  server,
}) => {
  const wizard = new AnnouncementWizard(app);
  await wizard.openNew();
  await wizard.write('Inventário de maio', dayFromToday(2), dayFromToday(5));
  // The third argument is the notice expected in place of a normal upload. A type is refused
  // outright, and so is a film on the audio card.
  await wizard.attach('Vídeo', film('Filme.flv'), 'Arquivo não aceito');
  await wizard.attach('Áudio', film('Filme.mp4'), 'Arquivo não aceito');
  await wizard.attach('Áudio', AUDIO);
  await wizard.attach('Anexo', DOCUMENT);

  // The session is refused while the announcement is being created. The press on the second step
  // must then leave the author on the first one with the text intact.
  server.next('POST /announcements', { status: 401 });
  await wizard.steps.nth(1).click();
  await app.notice.acknowledge('o que você escreveu continua aqui');
  await wizard.seeStep('Conteúdo');

  // Two files are waiting and only the first upload meets this plan, so one fails and the other is
  // stored. The delay keeps the save running while the second click of the double click arrives,
  // which must not start another.
  server.next('POST /announcements/:id/attach', { status: 500, delay: 500 });
  await wizard.button('Salvar').dblclick();
  await app.notice.acknowledge('Um dos anexos não foi enviado.');
  await app.notice.acknowledge('O comunicado foi criado.');
  await expect(wizard.button(/\(1\/1\)/)).toHaveCount(1);
  // The announcement exists by now, so this save is a PUT. The attachment that failed is not sent
  // again.
  await wizard.button('Salvar').click();
  await app.notice.acknowledge('O comunicado foi atualizado.');
  expect(attached(server, 'Inventário de maio')).toHaveLength(1);
  // The first POST is the refused one and the second created the announcement. A third would mean
  // that the double click had saved twice.
  expect(writes(server).map(({ endpoint }) => endpoint)).toEqual([
    'POST /announcements',
    'POST /announcements',
    'POST /announcements/:id/attach',
    'POST /announcements/:id/attach',
    'PUT /announcements/:id',
  ]);
});

test('a text whose save fails is not left by a press on "Voltar" that came before', async ({
  app,
  page,
  server,
}) => {
  const wizard = new AnnouncementWizard(app);
  await wizard.openStored('Novo uniforme', 'Rascunhos');
  await wizard.subject.fill('Uniforme de verão');
  // The place is measured beforehand because the later press goes by coordinates: a click through
  // the locator would wait for whatever covers the button to go away.
  const { x, y } = (await wizard.button('Voltar').boundingBox())!;
  // The save stays on its way until letGo is called, so the press on "Voltar" falls between the
  // request and its failure.
  const { letGo } = await hold(page, '**/announcements/*', { times: 1 });
  server.next('PUT /announcements/:id', { status: 500 });
  await wizard.button('Salvar').click();
  await app.notice.keepLoadingUnseen();
  await page.mouse.click(x + 10, y + 10);
  // A slow computer draws the notice late.
  await page.evaluate(() => {
    // Frames are put off by 50 ms. The third argument hands the callback a time, as a real frame
    // would.
    window.requestAnimationFrame = (draw) => window.setTimeout(draw, 50, performance.now());
  });
  letGo();
  await app.notice.acknowledge(FAILED);
  await expect(wizard.subject).toHaveValue('Uniforme de verão');
});

test("a draft's attachments are deleted and replaced at once", async ({ app, server }) => {
  const wizard = new AnnouncementWizard(app);
  await wizard.openStored('Novo uniforme', 'Rascunhos');
  // The card already has its video, so the press is answered with the limit.
  await wizard.card('Vídeo').click();
  await app.notice.acknowledge('até 3 anexos');

  server.next('DELETE /announcements/:id/attach/:attachmentId', { status: 500 });
  // The first round meets the queued failure and the second finds no plan left. The attachment
  // must therefore keep its delete button after the failure.
  for (const told of [FAILED, 'O anexo foi excluído.']) {
    await wizard.button('Excluir Comunicado.pdf').click();
    await app.notice.answer('Sim');
    await app.notice.acknowledge(told);
  }
  server.next('POST /announcements/:id/attach', { status: 406 });
  await wizard.attach('Anexo', DOCUMENT, FAILED);
  await expect(wizard.card('Anexo')).toContainText('(0/1)');

  // The new video arrives, though nobody hears of it, before the former one goes.
  server.next('POST /announcements/:id/attach', { lost: true });
  // Together with the lost answer above, this leaves both videos on the server: the new one was
  // stored and the former one could not be removed.
  server.next('DELETE /announcements/:id/attach/:attachmentId', { status: 500 });
  await wizard.attach('Vídeo', film('Desfile.mp4'), 'o anterior não foi excluído');
  // These are the audio, the former video and the new one; the document was deleted above.
  expect(attached(server, 'Novo uniforme')).toHaveLength(3);
  // The server deletes the video but its answer is lost, and the page still has to report the
  // deletion.
  server.next('DELETE /announcements/:id/attach/:attachmentId', { lost: true });
  await wizard.button('Excluir Treinamento.webm').click();
  await app.notice.answer('Sim');
  await app.notice.acknowledge('O anexo foi excluído.');
  await expect(wizard.card('Vídeo')).toContainText('Desfile.mp4');
  // A colleague has replaced it, too.
  const draft = sampleAnnouncement(server, 'Novo uniforme');
  const [audio, video] = draft.attachments;
  // The same video gets a new id, so the id that the page knows no longer exists. The next
  // replacement must remove the colleague's copy as well, or two videos would remain.
  draft.attachments = [audio, { ...video, id: server.world.nextId() }];
  await wizard.attach('Vídeo', film('Passarela.mp4'));
  await expect(wizard.card('Vídeo')).toContainText('Passarela.mp4');
  expect(attached(server, 'Novo uniforme')).toEqual(['Recado da diretoria.mp3', 'Passarela.mp4']);
});

test('days whose hours were not chosen are shown and sent alone', async ({ app, server }) => {
  const wizard = new AnnouncementWizard(app);
  await wizard.openStored('Coleta', 'Rascunhos');
  await wizard.button('Início').click();
  // Both days come from one calendar, and the dialog goes on to ask for the hour of the start.
  // Escape leaves that question unanswered.
  await chooseDays(app, dayFromToday(40), dayFromToday(42));
  await expect(app.dialog).toContainText('início');
  await app.page.keyboard.press('Escape');
  await app.seeNoDialog();
  // The pattern ends right after the date, so an hour behind it, as in ", 18:00", would fail.
  await expect(wizard.button('Início')).toContainText(new RegExp(`${shortDay(40)}\\s*$`));
  await expect(wizard.button('Término')).toContainText(new RegExp(`${shortDay(42)}\\s*$`));
  await wizard.button('Salvar').click();
  await app.notice.acknowledge('O comunicado foi atualizado.');
  // Without an hour the plain day is sent, with no time such as 18:00:00 added.
  expect(writes(server)[0].body).toMatchObject({ startDate: dayFromToday(40), endDate: dayFromToday(42) });
});

test('recipients that were not read are not erased, and those chosen go out though their save failed', async ({
  app,
  server,
}) => {
  const draft = sampleAnnouncement(server, 'Novo uniforme');
  // The first store will be unticked, and the others are the readers expected at the end.
  const [dropped, ...kept] = draft.stores;
  const wizard = new AnnouncementWizard(app);
  // The recipients cannot be read here, so the page does not know them. Saving must then leave
  // them alone and not store an empty choice.
  server.next('GET /announcements/:id/groups', { status: 401 });
  await wizard.openStored('Novo uniforme', 'Rascunhos');
  await wizard.button('Salvar').click();
  await app.notice.acknowledge('O comunicado foi atualizado.');
  // This is the PUT for the text. A second one would have carried the stores.
  expect(writes(server)).toHaveLength(1);

  await wizard.next('Lojas');
  await new Recipients(app.top).store(dropped.name).uncheck();
  // The text is stored each time, and the stores after it are not.
  const refuseStores = () => [{}, { status: 500 }].map((plan) => server.next('PUT /announcements/:id', plan));
  // Saving sends two PUTs to the same endpoint, so two plans are queued: an empty one that lets
  // the text through and a 500 for the stores. Each attempt uses up both, hence the call before
  // each of the three.
  refuseStores();
  await wizard.button('Salvar').click();
  await app.notice.acknowledge(FAILED);
  refuseStores();
  await wizard.next('Revisar e publicar');
  await app.notice.acknowledge(FAILED);
  refuseStores();
  await wizard.publish();
  await app.notice.acknowledge(FAILED);
  // Nothing is published while the stores cannot be saved, and the server still has its former
  // list, the dropped store included.
  expect([draft.publishedAt, draft.stores.length]).toEqual([null, kept.length + 1]);

  // No plan is left, so the stores go out with this attempt, although the page has left their step
  // long ago.
  await wizard.publish();
  await app.notice.acknowledge('O comunicado foi publicado.');
  expect(new Set(draft.readings.keys())).toEqual(new Set(kept.map(({ id }) => id)));
});

// The first draft has stores and the second has none, which shows only when the held answer
// arrives.
for (const [title, outcome] of [
  ['Novo uniforme', 'published'],
  ['Coleta', 'refused'],
] as const) {
  test(`a draft that is looked at before its stores have been read is ${outcome}`, async ({
    app,
    page,
    server,
  }) => {
    const { letGo } = await hold(page, /announcements\/\d+\/stores$/);
    const wizard = new AnnouncementWizard(app);
    await wizard.openStored(title, 'Rascunhos');
    await wizard.steps.last().click();
    await wizard.seeStep('Revisar e publicar');
    // The wait begins before letGo, so the answer cannot slip past. For the refused draft this is
    // false, and awaiting it returns at once.
    const isRead = outcome === 'published' && page.waitForResponse('**/groups/get_stores_by_groups_new');
    letGo();
    await isRead;
    if (outcome === 'published') {
      const draft = sampleAnnouncement(server, title);
      // The next assignment replaces the array and does not alter it, so this still holds the
      // stores that the page was given.
      const shown = draft.stores;
      // A colleague saves others.
      draft.stores = server.world.networks[0].stores.slice(-3);
      const message = 'O período deste comunicado já terminou';
      // The server's own message has to reach the user, not the general one.
      server.next('PUT /announcements/:id/publish', { status: 406, body: { message } });
      await wizard.publish();
      await app.notice.acknowledge(message);
      // The server publishes but its answer is lost, so the page has to find out that it
      // succeeded.
      server.next('PUT /announcements/:id/publish', { lost: true });
      await wizard.publish();
      await app.notice.acknowledge('O comunicado foi publicado.');
      // Those shown to the publisher receive it, not the last three stores that the colleague
      // saved meanwhile.
      expect(draft.readings.size).toBe(shown.length);
    } else {
      await app.notice.acknowledge('Selecione pelo menos uma loja');
      await wizard.seeStep('Lojas');
    }
  });
}

test('a text that a failed save has left on the page is saved before it is published', async ({
  app,
  server,
}) => {
  const draft = sampleAnnouncement(server, 'Novo uniforme');
  const wizard = new AnnouncementWizard(app);
  await wizard.openStored('Novo uniforme', 'Rascunhos');
  await wizard.subject.fill('Uniforme adiado');
  // The save on leaving the step fails, yet the last step still opens, with the new title unsaved.
  server.next('PUT /announcements/:id', { status: 500 });
  await wizard.steps.last().click();
  await app.notice.acknowledge(FAILED);
  await wizard.seeStep('Revisar e publicar');
  // Publishing first saves what is pending. As long as that fails, the announcement must not go
  // out with the old title.
  server.next('PUT /announcements/:id', { status: 500 });
  await wizard.publish();
  await app.notice.acknowledge(FAILED);
  expect(draft.publishedAt).toBeNull();
  await wizard.publish();
  await app.notice.acknowledge('O comunicado foi publicado.');
  expect(draft.title).toBe('Uniforme adiado');
});

test('what colleagues have written since the list was read, or the page opened, goes out with the own changes', async ({
  app,
  server,
}) => {
  const draft = sampleAnnouncement(server, 'Novo uniforme');
  const wizard = new AnnouncementWizard(app);
  await wizard.openList('Rascunhos');
  // Waiting for the title makes sure that the list was read before the colleague's change, so the
  // wizard has to fetch the newer text itself.
  await expect(app.top).toContainText(draft.title);
  draft.content = '<p>Na segunda-feira.</p>';
  await wizard.edit(draft.title);
  await expect(wizard.message).toHaveText('Na segunda-feira.');

  // The author changes the title alone, while the colleague changes text, end and attachments. The
  // save has to bring both together field by field.
  await wizard.subject.fill('Uniforme adiado');
  draft.content = '<p>Na terça-feira.</p>';
  draft.end = `${dayFromToday(50)} 18:00:00`;
  draft.attachments = [];
  const video = app.top.locator('announcement-attachment-card').first();
  // The card still shows what was read on opening. The same card at (0/1) after the save proves
  // that the page has read the announcement again.
  await expect(video).toContainText('(1/1)');
  await wizard.next('Lojas');
  await expect(video).toContainText('(0/1)');
  await expect(new Recipients(app.top).badges.first()).toBeVisible();
  await wizard.next('Revisar e publicar');
  await expect(app.top.locator('pm-announcement-preview')).toContainText('Na terça-feira.');
  // This comes after the preview was drawn, and publishing must not put the previewed text back
  // over it.
  draft.content = '<p>Na quarta-feira.</p>';
  await wizard.publish();
  await app.notice.acknowledge('O comunicado foi publicado.');
  expect(draft).toMatchObject({
    title: 'Uniforme adiado',
    content: '<p>Na quarta-feira.</p>',
    end: `${dayFromToday(50)} 18:00:00`,
  });
});

test('a saved text can still be undone, though its links are stored in another form', async ({ app }) => {
  const wizard = new AnnouncementWizard(app);
  const save = async () => {
    await wizard.button('Salvar').click();
    await app.notice.acknowledge('O comunicado foi atualizado.');
  };
  await wizard.openStored('Novo uniforme', 'Rascunhos');
  await wizard.message.fill('Veja');
  // The link is laid over the whole text, so undoing it must leave the plain word behind.
  await wizard.message.selectText();
  await wizard.button('Link').click();
  await app.notice.shown.getByRole('textbox').fill('a.example');
  await app.notice.answer('Confirmar');
  for (let time = 1; time <= 2; time++) await save();
  // Two saves lie between the link and this press. If either had put the stored form back into the
  // editor as a change, one undo would not remove the link.
  await wizard.button('Desfazer').click();
  await expect(wizard.message.getByRole('link')).toHaveCount(0);
  await expect(wizard.message).toHaveText('Veja');
});

test('one can write on below a table that ends the text, and the empty line there is not stored', async ({
  app,
  server,
}) => {
  const draft = sampleAnnouncement(server, 'Novo uniforme');
  const table = `<table>${'<tr><td>Loja</td></tr>'.repeat(12)}</table>`;
  draft.content = table;
  const wizard = new AnnouncementWizard(app);
  const save = async () => {
    await wizard.button('Salvar').click();
    await app.notice.acknowledge('O comunicado foi atualizado.');
  };
  await wizard.openStored('Novo uniforme', 'Rascunhos');
  const { height } = (await wizard.message.boundingBox())!;
  // The click lands 20 pixels above the lower edge of the editor, under the last row of the table.
  const belowTable = { position: { x: 40, y: height - 20 } };
  await wizard.message.click(belowTable);
  // The line that the click opens for writing is not a change of the author's, so there is nothing
  // to undo and the stored text stays exactly the table.
  await expect(wizard.button('Desfazer')).toBeDisabled();
  await save();
  expect(draft.content).toBe(table);

  await wizard.message.click(belowTable);
  await app.page.keyboard.type('Boas vendas');
  await save();
  expect(draft.content).toMatch(/<\/table><p>Boas vendas<\/p>$/);
  // One undo removes the typed words, and the line left empty must not be stored behind the table.
  await wizard.button('Desfazer').click();
  await save();
  expect(draft.content).toMatch(/<\/table>$/);
});

test('an announcement does not go out before a video whose loading notice was tapped away', async ({
  app,
  page,
  server,
}) => {
  // The video card has to be free for the upload that follows.
  sampleAnnouncement(server, 'Novo uniforme').attachments = [];
  const wizard = new AnnouncementWizard(app);
  await wizard.openStored('Novo uniforme', 'Rascunhos');
  // Holds the upload and notes its method, so the test can tell when it has really begun.
  const { requests, letGo } = await hold(page, '**/attach');
  await page.clock.install();
  await chooseFiles(page, () => wizard.card('Vídeo').click(), film('Desfile.mp4'));
  // The reading of the file has a notice of its own.
  await expect.poll(() => requests).toEqual(['POST']);
  await app.notice.closeLoading();

  await wizard.next('Lojas');
  await expect(new Recipients(app.top).badges.first()).toBeVisible();
  await wizard.next('Revisar e publicar');
  // The upload is still held, so publishing has to wait, and the loading notice returns to show
  // it.
  await wizard.publish();
  await expect(page.locator('ion-loading')).toBeVisible();
  letGo();
  // The publication must be the last write, after the upload that letGo released.
  await expect.poll(() => writes(server).at(-1)?.endpoint).toBe('PUT /announcements/:id/publish');
  expect(attached(server, 'Novo uniforme')).toEqual(['Desfile.mp4']);
});

test('a video that arrives while the announcement is read stays on its card', async ({
  app,
  page,
  server,
}) => {
  sampleAnnouncement(server, 'Novo uniforme').attachments = [];
  const wizard = new AnnouncementWizard(app);
  await wizard.openStored('Novo uniforme', 'Rascunhos');
  const { requests, letGo } = await hold(page, '**/attach');
  await page.clock.install();
  await chooseFiles(page, () => wizard.card('Vídeo').click(), film('Desfile.mp4'));
  await expect.poll(() => requests).toEqual(['POST']);
  await app.notice.closeLoading();

  // Makes a stale answer arrive last. It fetches the announcement while the upload is held, lets
  // the upload finish, waits for the newer read and only then hands over the older answer, which
  // knows of no video. The card must not be emptied by it.
  const readBefore = async (route: Route) => {
    const response = await route.fetch();
    // After the upload the page reads the attachments once more.
    const readAfter = page.waitForResponse('**/view');
    letGo();
    await readAfter;
    await route.fulfill({ response });
  };
  // Only the first read is caught. The second has to pass freely, since the handler is waiting for
  // it.
  await page.route('**/view', readBefore, { times: 1 });
  await wizard.next('Lojas');
  await expect(app.top.locator('announcement-attachment-card').first()).toContainText('Desfile.mp4');
});

test("a colleague's publication ends the steps of a draft with its stores", async ({ app, server }) => {
  const wizard = new AnnouncementWizard(app);
  await wizard.openStored('Novo uniforme', 'Rascunhos');
  await wizard.next('Lojas');
  // Publishes directly in the server's world, so the page still takes the announcement for a draft
  // until it next saves.
  publish(server.world.networks[0], sampleAnnouncement(server, 'Novo uniforme'));
  await wizard.button('Avançar').click();
  // Of the three steps the one for publishing is gone.
  await expect(wizard.steps).toHaveCount(2);
  await wizard.seeStep('Lojas');
});

test('an announcement that has begun keeps its start, its cover and its stores', async ({ app, server }) => {
  const running = sampleAnnouncement(server, 'Horário');
  // The link is stored without a target. What is sent at the end has one.
  running.content = '<p><a href="https://a.example/">Veja</a></p>';
  const { start } = running;
  const wizard = new AnnouncementWizard(app);
  await wizard.openStored('Horário', 'Ativos');
  await expect(wizard.steps).toHaveCount(2);
  await expect(app.top).toContainText('já foi publicado');
  // Force skips Playwright's check that the button can take a click, as the press itself is what
  // has to be answered.
  await wizard.button('Início').click({ force: true });
  await app.notice.acknowledge('Você só pode alterar a data de término.');

  await wizard.button('Término').click();
  await chooseDays(app, dayFromToday(30));
  await chooseHour(app, '12');
  await wizard.steps.last().click();
  await wizard.seeStep('Lojas');
  // Without first() the locator must match a single badge.
  await expect(new Recipients(app.top).badges).toBeDisabled();
  await expect(wizard.button('Salvar')).toHaveCount(0);
  // Moving on sends the text once, with the start unchanged and the new end. No second write
  // follows for the stores, as it would for a draft.
  expect(writes(server).map(({ body }) => body)).toEqual([
    {
      title: running.title,
      startDate: start,
      endDate: `${dayFromToday(30)} 12:00:00`,
      content: '<p><a target="_blank" href="https://a.example/">Veja</a></p>',
    },
  ]);
});

test('an ended announcement has nothing to save, publish or delete', async ({ app, page, server }) => {
  // Only the tab of the active ones offers editing.
  await page.route(/announcements\?status=PB/, (route) =>
    route.continue({ url: route.request().url().replace('=PB', '=FZ') }),
  );
  // The request for the active tab has been redirected above, so the ended announcement can be
  // opened from there.
  const wizard = new AnnouncementWizard(app);
  await wizard.openStored('Segurança', 'Ativos');
  await expect(app.top).toContainText('está encerrado');
  // Both attachments can still be seen, though there is no button to delete them.
  await expect(wizard.button(/\(1\/1\)/)).toHaveCount(2);
  await expect(wizard.button(/^(Salvar|Avançar|Excluir)/)).toHaveCount(0);
  await expect(wizard.button('Início')).toBeEnabled();

  await wizard.steps.last().click();
  await wizard.seeStep('Lojas');
  await expect(new Recipients(app.top).badges.first()).toBeDisabled();
  expect(writes(server).map(({ body }) => body)).toEqual([
    expect.objectContaining({ title: expect.any(String) }),
  ]);
});

test('without their permissions there is no video, no audio and no publication', async ({ app }) => {
  withdraw(app, 'advenced_announcement_video', 'advenced_announcement_audio', 'publish_announcement');
  const wizard = new AnnouncementWizard(app);
  await wizard.openStored('Novo uniforme', 'Rascunhos');
  // The list has one entry, so the card for the document must be the only one left.
  await expect(wizard.button(/\(\d\/1\)/)).toHaveText([/Anexo/]);
  await wizard.next('Lojas');
  await expect(new Recipients(app.top).badges.first()).toBeVisible();
  await wizard.next('Revisar e publicar');
  // The draft's own video still shows in the preview; what is withdrawn is the card for attaching
  // one.
  await expect(app.top.locator('video')).toBeVisible();
  await expect(app.top.locator('footer').getByRole('button')).toHaveText(['Salvar']);
});

test.describe('in the installed app', () => {
  test.use(IPHONE);

  test('a notification that is opened while an announcement is being published stays open', async ({
    app,
    page,
    server,
  }) => {
    const phone = await InstalledApp.install(page);
    const wizard = new AnnouncementWizard(app);
    await wizard.openStored('Novo uniforme', 'Rascunhos');
    await wizard.next('Lojas');
    await expect(new Recipients(app.top).badges.first()).toBeVisible();
    await wizard.next('Revisar e publicar');

    // The publication hangs while the notification is opened, so its success arrives when the user
    // is already elsewhere.
    const { letGo } = await hold(page, '**/publish');
    await wizard.publish();
    const { id } = sampleAnnouncement(server, 'Horário');
    await phone.tap({ type: 'newAnnouncement', announcementId: id });
    await expect(page).toHaveURL(/AnnouncementListingStoreDetailPage$/);
    letGo();
    await app.notice.acknowledge('O comunicado foi publicado.');
    // A publication normally leads to the list of announcements. Here it must not pull the user
    // away from the opened one, and the wizard's page must be gone.
    await app.see('AnnouncementListingStoreDetailPage');
    await expect(page.locator('page-announcements-create')).toHaveCount(0);
  });
});
