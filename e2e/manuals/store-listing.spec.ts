/*
 * Works through a store's list of manuals: tabs, pages and search, opening and sending from a
 * card, attachments and sharing, drafts of a creator, and recovery from failed requests. The tests
 * arrange the server's world first, act through StorePages, and then check the cards together with
 * the requests that the server recorded. Those records show what the page alone cannot, such as a
 * page asked for twice or a manual marked as seen too early. Pages hold ten cards, and many of the
 * numbers used here follow from that.
 */
import { readFileSync } from 'node:fs';
import type { StoreStatus } from '../../server/company/manuals/execution.ts';
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import { draft, sampleExecution } from '../support/manuals.ts';
import { pullDown } from '../support/pull-down.ts';
import { StorePages } from '../support/store-pages.ts';
import { bodiesTo, requestsTo } from '../support/requests.ts';
import { returnAt } from '../support/return-at.ts';
import { type App, expect, onDesktopAndPhone, PHONE, test } from '../support/test.ts';

const LIST = 'GET /manuals';
const SEEN = 'PUT /manuals/:id/:storeId/visualize';
const ALL_SHOWN = 'Não há mais nada para mostrar.';

const sample = ({ server }: App, status: StoreStatus) => sampleExecution(server.world.networks[0], status);

onDesktopAndPhone(() => {
  test('a store searches its ended manuals, and goes through them to the last', async ({
    app,
    page,
    isMobile,
  }) => {
    const store = new StorePages(app);
    const [network] = app.server.world.networks;
    const manuals = manualsOf(network);
    // A function rather than a list, so that after the removal below it gives the twelve that are
    // left.
    const ended = () => manuals.publishedFor(network.stores[0]).filter(({ status }) => status === 'FZ');
    // Twelve manuals make one full page and a second one of two. The loop runs over a copy, so
    // removing manuals does not disturb it.
    for (const manual of ended().slice(12)) manuals.remove(manual);
    await store.openListing();
    await app.see('ManualsStoresViewListingPage');
    await expect(app.top.locator('ion-segment-button')).toHaveText([/Ativos\s+\d/, /Encerrados/]);

    await app.chooseTab('Encerrados');
    await store.settle(app.top.getByRole('tab', { name: 'Encerrados 12' }));
    await expect(store.cards).toHaveCount(10);
    // On a phone, reaching the end of the list loads the next page; on a desktop a button does.
    if (isMobile) await app.top.locator('pm-list-state').scrollIntoViewIfNeeded();
    else await store.button('Ver mais').click();
    // The second page brings two cards instead of ten, which is enough to know that nothing
    // follows: no third page appears among the requests below.
    await app.notice.acknowledge(ALL_SHOWN);
    await expect(store.cards).toHaveCount(12);
    await expect(app.top).toContainText('Não há mais manuais para mostrar.');

    const search = app.top.getByPlaceholder('Buscar manual');
    await search.fill('nenhum assim');
    await store.settle(app.top.getByText('Nenhum manual encontrado'));
    // This manual was on the second page, and the search begins again with the first, so it is the
    // server that finds it.
    await search.fill(ended()[11].settings.name);
    await page.keyboard.press('Enter');
    await store.settle(store.card(ended()[11]));
    // A search whose result fits on one page does not announce the end of the list.
    await app.seeNoDialog();
    // One request for the tab 'Ativos', two for the pages of 'Encerrados' and one for each search.
    // Typing the name and pressing Enter together make a single request.
    expect(
      requestsTo(app.server, LIST).map(({ query }) => `${query.get('status')}${query.get('page')}`),
    ).toEqual(['AT1', 'FZ1', 'FZ2', 'FZ1', 'FZ1']);
  });
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('a list whose only manual has been deleted says that it is empty', async ({ app, server }) => {
    const store = new StorePages(app);
    const manuals = manualsOf(server.world.networks[0]);
    // Just the first draft is kept, so that deleting it leaves the list empty.
    for (const other of manuals.all.filter(({ status }) => status === 'RS').slice(1)) manuals.remove(other);
    await store.openListing('criador');
    await app.chooseTab('Rascunhos');
    await store.settle(app.top.getByRole('tab', { name: 'Rascunhos 1' }));
    await store.button('Excluir').click();
    // Small letters are accepted here, while another test types the same words in capitals.
    await app.notice.confirmByTyping('excluir manual');
    await app.notice.acknowledge('O manual foi excluído.');
    await store.settle(app.top.getByText('Você não tem rascunhos.'));
  });

  test('a new manual counts as seen when it is opened, but not before its start', async ({
    app,
    page,
    server,
  }) => {
    const store = new StorePages(app);
    const [network] = server.world.networks;
    // Relies on the order of the sample data: the store's first published manual has not started
    // yet, and the second one is running.
    const [later, running] = manualsOf(network)
      .publishedFor(network.stores[0])
      .map(({ executions }) => executions.get(network.stores[0].id)!);
    await store.openListing();
    await expect(store.card(later.manual)).toContainText(/Começa em \d dias/);
    await store.openManual(later.manual);
    await expect(store.button('Enviar para avaliação')).toBeHidden();
    await page.goBack();
    // Coming back to the list is awaited first, so that a request made by the visit would have
    // been recorded before the check for none.
    await store.settle(store.cards.first());
    await expect(app.top.getByRole('heading', { name: 'Voltar' })).toBeFocused();
    expect(requestsTo(app.server, SEEN)).toEqual([]);

    // The mark as seen must succeed before the manual opens. The first click therefore ends in a
    // notice, and the second attempt turns 'NI' into 'VS'.
    server.next(SEEN, { status: 500 });
    await store.card(running.manual).getByRole('button', { name: 'Ver', exact: true }).click();
    await app.notice.acknowledge('Algo deu errado');
    await store.openManual(running.manual);
    // The manual that was opened before its start is still 'NI'.
    expect([later.status, running.status]).toEqual(['NI', 'VS']);
  });

  test('a manual opened at home is left for the list, which a pull brings back after a failure', async ({
    app,
    page,
    server,
  }) => {
    const store = new StorePages(app);
    await app.open('loja');
    await store.button(sample(app, 'RP').manual.settings.name).click();
    await store.settle(store.spaces.first());
    // Coming from home, the list has not been loaded yet; it is asked for when the manual is left,
    // and that request fails.
    server.next(LIST, { status: 500 });
    await store.button('Voltar').click();
    await store.settle(app.top.getByText('Não foi possível carregar'));
    await app.see('ManualsStoresViewListingPage');

    await pullDown(page);
    await store.settle(store.cards.first());
    // The list has taken the manual's place in the history, so one step back leads home.
    await page.goBack();
    await app.see('HomeStorePage');
  });

  test('a card unfolds its instructions as text alone, and a short list ends after scrolling', async ({
    app,
    page,
  }) => {
    const store = new StorePages(app);
    const { manual } = sample(app, 'EM');
    // Six times 17 characters put 102 before 'Fim', so the folded card cuts it off. The field with
    // autofocus must not survive in the unfolded text, while the bold type does.
    const orientation = `<p>${'Monte a vitrine. '.repeat(6)}<b>Fim</b><input autofocus></p>`;
    Object.assign(manual.settings, { orientation });
    await store.openListing();
    const card = store.card(manual);
    await expect(card).not.toContainText('Fim');
    await card.getByRole('button', { name: 'ver mais' }).click();
    await expect(card.locator('.pm-markup b')).toHaveText('Fim');
    await expect(card.locator('input')).toHaveCount(0);
    await expect(app.top.locator('.masked')).toHaveCount(0);

    // A counter at zero answers with a notice and asks the server for nothing, as the list of
    // requested pages below confirms.
    await card.getByRole('button', { name: /^0 Aprovados/ }).click();
    await app.notice.acknowledge('Não há nada com este status.');
    // The wheel acts on what lies under the pointer, so the pointer is first moved over the list.
    await page.mouse.move(200, 400);
    await page.mouse.wheel(0, 10_000);
    await app.notice.acknowledge(ALL_SHOWN);
    // A function, so that poll can count the requests afresh at each try.
    const pages = () => requestsTo(app.server, LIST).map(({ query }) => query.get('page'));
    expect(pages()).toEqual(['1', '2']);

    await returnAt(page, 8, 1);
    // The list is loaded again from its first page, up to the page it had reached before.
    await expect.poll(pages).toEqual(['1', '2', '1', '2']);
    await expect(app.top).toContainText('Não há mais manuais para mostrar.');
  });
});

test('a manual that is ready goes out from its card, once the server takes it', async ({ app, server }) => {
  const store = new StorePages(app);
  const execution = sample(app, 'PE');
  // Used twice: a refusal leaves the card in place with its button, so the same steps can be
  // repeated.
  const send = async () => {
    await store.card(execution.manual).getByRole('button', { name: 'Enviar manual' }).click();
    await app.notice.answer(/^Enviar$/);
  };
  await store.openListing();
  // The refusal's own message is not shown; the store reads the general notice.
  server.next('PUT /manuals/:id/:storeId/send', { status: 406, body: { message: 'Recusado' } });
  await send();
  await app.notice.acknowledge('Algo deu errado');
  await send();
  await app.notice.acknowledge('Seu manual foi enviado para avaliação.');
  await app.see('HomeStorePage');
  expect(execution.status).toBe('AA');
});

test('the options of a card bring the guide and the daily report as files', async ({ app, page }) => {
  const store = new StorePages(app);
  const { manual } = sample(app, 'AP');
  manual.attach({ name: 'Guia.pdf', url: app.server.world.file('documents/guia-de-montagem.pdf'), bytes: 1 });
  // A locator searches when it is used, so it can be made before the listing is open.
  const options = store.card(manual).getByRole('button', { name: 'Opções' });
  await store.openListing();
  await options.click();
  await expect(app.sheet.entries).toHaveText([
    'Anexos',
    'Ver manual',
    'Galeria 5 estrelas',
    'Compartilhar manual',
    'Progresso diário',
    'Cancelar',
  ]);
  await app.sheet.choose('Compartilhar manual');
  await expect(app.sheet.entries).toHaveText([/E-mail/, /Whatsapp/, 'Cancelar']);
  await app.sheet.choose('Cancelar');

  for (const entry of ['Ver manual', 'Progresso diário']) {
    const saved = page.waitForEvent('download');
    // The menu closes with each choice and is opened again for the next file.
    await options.click();
    await app.sheet.choose(entry);
    expect((await saved).suggestedFilename()).toBe(`${manual.id}.pdf`);
    // Latin-1 gives one character for each byte, so the start of a binary file can be compared as
    // text.
    expect(readFileSync(await (await saved).path(), 'latin1')).toMatch(/^%PDF/);
  }
  // Two files were saved but one report was requested, so one of them comes by another way.
  expect(bodiesTo(app.server, 'POST /manuals/generate_report')).toEqual([{ manual: manual.id, type: '' }]);
});

test('the files of a manual are saved and shared', async ({ app, page, context }) => {
  const store = new StorePages(app);
  const { manual } = sample(app, 'AP');
  const { world } = app.server;
  // Emptied first, so that the dialog counts exactly the two files attached below.
  manual.attachments = [];
  const address = world.file('documents/guia-de-montagem.pdf');
  const guide = manual.attach({ name: 'Guia de montagem.pdf', url: address, bytes: 1 });
  // The ampersand in this address is what the sharing step at the end tests.
  const prices = `${world.file('documents/tabela-de-precos.xlsx')}?loja=1&de=.xlsx`;
  manual.attach({ name: 'Tabela de preços.xlsx', url: prices, bytes: 1 });
  await store.openListing();
  await store.card(manual).getByRole('button', { name: 'Opções' }).click();
  await app.sheet.choose('Anexos');
  await expect(app.dialog.getByText('2 anexos')).toBeVisible();
  await app.checkAccess();

  const save = app.dialog.getByRole('button', { name: 'Baixar Guia de montagem.pdf' });
  // Fails a single time; the next click gets the real file.
  await page.route(/guia-de-montagem/, (route) => route.fulfill({ status: 500 }), { times: 1 });
  await save.click();
  await app.notice.acknowledge('Algo deu errado');
  const download = page.waitForEvent('download');
  await save.click();
  const file = await download;
  // The file is saved under the attachment's id, not under the name shown to the store.
  expect(file.suggestedFilename()).toBe(`${guide.id}.pdf`);
  expect(readFileSync(await file.path())).toEqual(
    readFileSync('server/files/documents/guia-de-montagem.pdf'),
  );

  // What stands in the file's address adds nothing to that of the other site.
  await context.route(/^https:/, (route) => route.fulfill({ body: 'shared' }));
  await app.dialog.getByRole('button', { name: 'Compartilhar Tabela de preços.xlsx' }).click();
  const opened = page.waitForEvent('popup');
  await app.sheet.choose(/Whatsapp/);
  const { pathname, searchParams } = new URL((await opened).url());
  expect(pathname).toBe('/send');
  // Were the address put in unescaped, its ampersand would end `text` and 'de' would appear as a
  // second key.
  expect([...searchParams.keys()]).toEqual(['text']);
  expect(searchParams.get('text')).toMatch(/\/tabela-de-precos\.xlsx\?loja=1&de=\.xlsx$/);
});

test('a failed list is tried again, and an expired session ends', async ({ app, server }) => {
  const store = new StorePages(app);
  await store.openListing();
  // Dropping the connection gives the message about the connection and takes the tabs away until a
  // retry succeeds.
  server.next(LIST, { drop: true });
  await app.chooseTab('Encerrados');
  await store.settle(app.top.getByText('Verifique a conexão'));
  await expect(app.top.getByRole('tab')).toHaveCount(0);
  await store.button(/Tentar/).click();
  await store.settle(store.cards.first());

  // An expired session can show itself on a later page too, and must lead to the login instead of
  // a retry.
  server.next(LIST, { status: 401 });
  await store.button('Ver mais').click();
  await app.notice.acknowledge(/sessão/i);
  await app.see('LoginPage');
});

test('a creator deletes a draft by the typed word, and the next page skips none', async ({ app, server }) => {
  const store = new StorePages(app);
  const [network] = server.world.networks;
  // Nine drafts and the three of the sample data make the twelve expected in the tab.
  for (let number = 1; number <= 9; number++) draft(network, { name: `Rascunho ${number}` });
  const remove = async (word: string) => {
    await store.cards.first().getByRole('button', { name: 'Excluir' }).click();
    await app.notice.confirmByTyping(word);
  };
  await store.openListing('criador');
  await app.chooseTab('Rascunhos');
  await store.settle(app.top.getByRole('tab', { name: 'Rascunhos 12' }));
  await app.checkAccess();

  // Part of the words is not enough, and the draft stays: the count of nine below allows for one
  // deletion.
  await remove('excluir');
  await app.notice.acknowledge('Manual não excluído');
  await remove('EXCLUIR MANUAL');
  await app.notice.acknowledge('O manual foi excluído.');
  await expect(store.cards).toHaveCount(9);
  // After the deletion the server holds eleven drafts, and the eleventh alone is on its second
  // page. The tenth has moved to the first page, so it would be skipped if the list did not fetch
  // that page again. Nine cards and these two make eleven.
  await store.button('Ver mais').click();
  await app.notice.acknowledge(ALL_SHOWN);
  await expect(store.cards).toHaveCount(11);
});
