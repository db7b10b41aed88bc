/*
 * Follows a store through the page of one manual: choosing between alternative spaces, filtering
 * spaces by status, sending the work in, and what is left when the manual is blocked or held back.
 * StorePages and TaskPage operate the pages, while the tests prepare manuals in the server's world
 * and read the execution's status from it. Changes to the world come before the page that shows
 * them is opened, and prepared replies before the action that uses them.
 */
import { onDay } from '../../server/company/dates.ts';
import type { StoreStatus } from '../../server/company/manuals/execution.ts';
import { draft, sampleExecution } from '../support/manuals.ts';
import { StorePages } from '../support/store-pages.ts';
import { TaskPage } from '../support/task-page.ts';
import { requestsTo } from '../support/requests.ts';
import { type App, expect, onDesktopAndPhone, test } from '../support/test.ts';

const SPACES = 'GET /storespaces/:id/:storeId/list';

const sample = ({ server }: App, status: StoreStatus) => sampleExecution(server.world.networks[0], status);

/**
 * Looks the sample up by status again, so it has to run while the execution still has that status.
 */
async function open(app: App, status: StoreStatus): Promise<StorePages> {
  const store = new StorePages(app);
  await store.openListing();
  await store.openManual(sample(app, status).manual);
  return store;
}

onDesktopAndPhone(() => {
  test('a store chooses an alternative, answers it, and finds its page changed', async ({
    app,
    page,
    server,
  }) => {
    const [store, tasks] = [new StorePages(app), new TaskPage(app)];
    const { manuals, manual } = draft(server.world.networks[0], { name: 'Vitrine de teste' });
    manuals.publish(manual);
    // The outline holds the plain space, then the two alternatives; the second alternative is the
    // one chosen here.
    const [plain, , alternative] = manual.outline.spaces.map(({ space }) => space.name);
    // Run twice, because the first change is refused and the store has to start again from the
    // space's card.
    const choose = async () => {
      await store.spaces.last().click();
      await app.dialog.getByRole('radio', { name: alternative }).check();
      await app.dialog.getByRole('button', { name: 'Começar' }).click();
    };
    await store.openListing();
    await store.openManual(manual);
    await app.see('ManualsStoresViewDetailPage');
    // Three spaces make two cards, since the alternatives share one until the store has chosen.
    await expect(store.spaces).toHaveText([
      new RegExp(`${plain}.*Falta fazer: 2 tarefas`),
      /Execução dinâmica.*2 opções disponíveis.*Escolha um espaço/,
    ]);
    // With force, Playwright skips its check that the button can be clicked. The click sends
    // nothing here, but marks what is still to be done.
    await store.button('Enviar para avaliação').click({ force: true });
    await expect(app.top.locator('.pending')).toHaveCount(3);

    server.next('PUT /dynamicspaces/:id/change', { status: 500 });
    await choose();
    await app.notice.acknowledge('Algo deu errado');
    // The change reaches the server and just the reply is lost, so the page must go on to the
    // chosen space instead of reporting a failure.
    server.next('PUT /dynamicspaces/:id/change', { lost: true });
    await choose();
    await tasks.seeState('A fazer');
    await expect(app.top.getByRole('heading', { level: 2 })).toHaveText(alternative);
    await tasks.sendPhoto();
    await tasks.seeState('Aguardando aprovação');

    await page.goBack();
    await store.settle(store.spaces.filter({ hasText: 'Feito!' }));
    await expect(app.top.locator('.pending')).toHaveCount(0);
    // The counters work as switches that add up. The first click asks for 'AA', the next adds
    // 'AT', the third takes 'AA' away and leaves 'AT', and the fourth takes away the last one,
    // which brings back the full set of four statuses.
    await store.button('1 de 2 Aguardando aprovação').click();
    await expect(store.spaces).toHaveText([new RegExp(alternative)]);
    await store.button('1 de 2 A fazer').click();
    await expect(store.spaces).toHaveCount(2);
    await store.button('Aguardando aprovação').click();
    await expect(store.spaces).toHaveText([new RegExp(plain)]);
    await store.button('1 de 2 A fazer').click();
    await expect(store.spaces).toHaveCount(2);
    const asked = requestsTo(server, SPACES);
    // Earlier loads of the page have asked for the spaces too, so the last four requests are
    // compared.
    expect(asked.slice(-4).map(({ query }) => query.get('status'))).toEqual([
      'AA',
      'AA,AT',
      'AT',
      'AT,AA,AP,RP',
    ]);
  });
});

test('leaving a manual that is ready offers to send it, and only that button sends', async ({
  app,
  page,
}) => {
  const execution = sample(app, 'PE');
  const store = await open(app, 'PE');
  await store.button('Voltar').click();
  await expect(app.notice.shown).toContainText('Você concluiu todas as tarefas');
  // The first step back closes the question and stays in the manual; the second one asks again.
  await page.goBack();
  await app.seeNoDialog();
  await page.goBack();
  await app.notice.answer('Sair mesmo assim');
  await store.settle(store.cards.first());
  // Leaving without sending must not change the status; sending turns 'PE' into 'AA' below.
  expect(execution.status).toBe('PE');

  await store.openManual(execution.manual);
  await store.button('Voltar').click();
  await app.notice.answer('Enviar manual');
  await app.notice.acknowledge('Seu manual foi enviado para avaliação.');
  await app.see('HomeStorePage');
  expect(execution.status).toBe('AA');
});

test('the footer sends after its question, and leads home without another', async ({ app }) => {
  const execution = sample(app, 'PE');
  const store = await open(app, 'PE');
  await store.button('Enviar para avaliação').click();
  // The anchors single out the answer from longer labels such as 'Enviar manual'.
  await app.notice.answer(/^Enviar$/);
  await app.notice.acknowledge('Seu manual foi enviado para avaliação.');
  // The manual has been sent, so the question asked on leaving a ready manual must not come up on
  // the way home.
  await app.see('HomeStorePage');
  expect(execution.status).toBe('AA');
});

test('a blocked manual says so while it is open, still gives its files, and asks nothing', async ({
  app,
  page,
}) => {
  const store = new StorePages(app);
  const { manual } = sample(app, 'PE');
  manual.attach({
    name: 'Preços.xlsx',
    url: app.server.world.file('documents/tabela-de-precos.xlsx'),
    bytes: 1,
  });
  // An end that lies in the past moves the manual to the tab 'Encerrados', and blocksAfterEnd
  // takes away the button for sending. Both are set before the listing is opened.
  Object.assign(manual.settings, { end: onDay(-1, '08:00'), blocksAfterEnd: true });
  const banner = page.getByText(/O prazo de envio terminou em \d\d\/\d\d\/\d{4}\./);
  await store.openListing();
  await app.chooseTab('Encerrados');
  await store.openManual(manual);
  await expect(banner).toBeVisible();
  await expect(store.button('Enviar para avaliação')).toBeHidden();

  // The wait starts before the click, since a download that begins earlier would be missed.
  const saved = page.waitForEvent('download');
  await store.button('Preços.xlsx').last().click();
  expect((await saved).suggestedFilename()).toMatch(/Preços.xlsx$/);
  await store.settle(store.spaces.first());
  await page.goBack();
  await app.see('ManualsStoresViewListingPage');
  await expect(banner).toBeHidden();
});

test('a manual that the server holds back leads home with a warning', async ({ app, server }) => {
  const store = new StorePages(app);
  await store.openListing();
  // Set after the listing has opened, so that it meets the request made by 'Continuar editando'.
  // An answer without data is taken to mean that the manual has not begun.
  server.next('GET /manuals/:id/get', { body: { data: null } });
  await store.button('Continuar editando').click();
  await app.notice.acknowledge('Este manual ainda não começou.');
  await app.see('HomeStorePage');
});
