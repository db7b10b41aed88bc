/*
 * Checks the new store home in a browser: its task list, guided tour, news cards and results,
 * together with the queries it sends. Expected names and numbers are worked out from the local
 * server's data at run time, by pending for the tasks and by countsOf for the results, so they
 * follow the sample data and the current day. An unfinished tour lies over the page as a dialog,
 * so tests that need the page free go through openAfterTour first. Queued answers and
 * notifications must be in place before the step that fetches them.
 */
import type { Locator } from '@playwright/test';
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import { notify } from '../../server/company/notifications/notifications.ts';
import { listOf, tasksOf } from '../../server/endpoints/dashboard/store-tasks.ts';
import type { EndpointName } from '../../server/router.ts';
import type { LocalServer } from '../../server/server.ts';
import type { DashTaskType } from '../../src/interfaces/dashboard/dash-task.ts';
import { Api } from '../support/api.ts';
import { Gallery } from '../support/gallery.ts';
import { pullDown } from '../support/pull-down.ts';
import { requestsTo } from '../support/requests.ts';
import { type App, expect, onDesktopAndPhone, PHONE, test } from '../support/test.ts';

const TASKS = 'GET /dash/store';

/**
 * With a string, exact keeps 'resultado' from also matching 'Ver resultado'. Playwright ignores
 * the option for a regular expression, which matches any part of the name.
 */
const button = (app: App, name: string | RegExp): Locator =>
  app.top.getByRole('button', { name, exact: true });
const titles = (app: App): Locator => app.top.getByRole('listitem').getByRole('button');
/**
 * Gives the queries in the order in which the requests came, as plain objects that tests can take
 * apart by key.
 */
const queries = (server: LocalServer, wanted: EndpointName) =>
  requestsTo(server, wanted).map(({ query }) => Object.fromEntries(query));

/**
 * Works out what the page should list for the first store. A task counts if it starts no later
 * than today and ended less than 365 days ago; one that has yet to end gives a negative difference
 * and passes. The rest is split by listOf, and a task that is neither 'late' nor 'open' falls out.
 */
function pending({ world }: LocalServer) {
  const [network] = world.networks;
  const [store] = network.stores;
  const tasks = tasksOf(network, store, store.responsible).filter(
    ({ start, end }) => new Date(start) < endOfToday() && Date.now() - Date.parse(end) < 365 * 86_400_000,
  );
  const [late, open] = ['late', 'open'].map((list) => tasks.filter((task) => listOf(task) === list));
  return { network, store, late, open };
}

/**
 * The end of the day in local time. A task that starts tonight is thus due already, whatever the
 * hour of the run.
 */
function endOfToday(): Date {
  return new Date(new Date().setHours(23, 59, 59));
}

/**
 * Presses one button after another, each click waiting for its button to appear, so the names can
 * lead through several steps of a dialog or through successive dialogs.
 */
async function press(app: App, ...names: string[]): Promise<void> {
  for (const name of names) await app.dialog.getByRole('button', { name }).first().click();
}

/**
 * Jumps to the third step and finishes there. Closing the tour would not do, since it comes back
 * until it has been finished.
 */
async function openAfterTour(app: App): Promise<void> {
  await app.open('loja');
  await app.goTo('NewHomeStorePage');
  await press(app, 'Passo 3', 'Concluir');
  await app.seeNoDialog();
}

onDesktopAndPhone(() => {
  test('the tour points at the first task and at the results, and returns until it is finished', async ({
    app,
    page,
  }) => {
    // Compares the tour's frame with its target by position and size, allowing two pixels on each
    // value for rounding and borders. It first waits for the full background to go, as that
    // belongs to steps without a target.
    const frames = async (target: string) => {
      await expect(page.locator('.background-tour')).toBeHidden();
      const [box, framed] = await Promise.all(
        ['.detach-tour', target].map((selector) => page.locator(selector).boundingBox()),
      );
      for (const side of ['x', 'y', 'width', 'height'] as const)
        expect(Math.abs(box![side] - framed![side])).toBeLessThanOrEqual(2);
    };
    await app.open('loja');
    await app.goTo('NewHomeStorePage');
    await expect(app.dialog).toContainText('Temos novidades!');
    await expect(page.locator('.background-tour')).toBeVisible();
    await app.checkAccess();
    // Closes without finishing, so the press on the filter below is enough to bring the tour back.
    await press(app, 'Fechar');

    await button(app, /A fazer/).click();
    await press(app, 'Avançar');
    await frames('pm-task-card-v2 >> nth=0');
    await press(app, 'Avançar');
    await expect(app.dialog).toContainText('Tudo em um só lugar');
    await expect(page.locator('.detach-tour')).toBeHidden();
    await press(app, 'Avançar');
    // text-is matches the whole text, so the frame is compared with the tab and not with a button
    // whose text merely contains the word.
    await frames('button:text-is("resultado")');
    await press(app, 'Concluir');
    await expect(page.locator('.tour')).toBeHidden();
  });

  test('a store pages through, filters and searches its tasks, and opens one', async ({
    app,
    server,
    isMobile,
  }) => {
    const { late, open } = pending(server);
    // Each page takes ten tasks from either list, the late ones first: page 2 is slice(10, 20) of
    // both, up to twenty names. A list that has run out adds nothing, and the other still gives
    // its ten.
    const onPage = (number: number, lists = [late, open]) =>
      lists.flatMap((list) => list.slice(10 * (number - 1), 10 * number)).map(({ name }) => name);
    await openAfterTour(app);
    await app.see('NewHomeStorePage');
    await expect(app.top).toContainText(`Você tem ${late.length + open.length} tarefas para fazer`);
    await expect(titles(app)).toHaveText(onPage(1));
    await expect(app.top.locator('.late-task')).toHaveCount(onPage(1, [late]).length);

    // The failure is meant for page 2. A phone asks for it by scrolling to the end of the list, a
    // desktop by the button; after the failure both offer the button.
    server.next(TASKS, { status: 500 });
    if (isMobile) await app.top.locator('pm-list-state').scrollIntoViewIfNeeded();
    else await button(app, 'Ver mais').click();
    await app.notice.acknowledge(/erro|errado/i);
    await button(app, 'Ver mais').click();
    // Names from page 1 must stay and page 2 follow once, although it was asked for twice.
    await expect(titles(app)).toHaveText([...onPage(1), ...onPage(2)]);

    await button(app, /Atrasadas/).click();
    await expect(titles(app)).toHaveText(onPage(1, [late]));
    // The count of open tasks stays in view while the filter hides them.
    await expect(button(app, /A fazer/)).toContainText(`${open.length} A fazer`);
    await button(app, /A fazer/).click();
    await expect(titles(app)).toHaveText(onPage(1));
    // The repeated 'late,open 2' is the retry after the 500, which must not skip to page 3. Each
    // change of filter starts again at page 1, and a filter switched back on goes to the end,
    // hence 'open,late'.
    expect(queries(server, TASKS).map(({ status, page }) => `${status} ${page}`)).toEqual([
      'late,open 1',
      'late,open 2',
      'late,open 2',
      'late 1',
      'open,late 1',
    ]);

    const box = app.top.getByRole('textbox', { name: 'Nome da tarefa' });
    await button(app, 'Buscar').click();
    await box.fill('nada disso');
    await expect(app.top).toContainText('Nenhuma tarefa encontrada');
    // Typed in capitals to show that the search ignores case. The name has to be unique among the
    // tasks, as exactly one title is expected.
    const manual = open.findLast(({ type }) => type === 'MANUAL')!;
    await box.fill(manual.name.toUpperCase());
    await box.press('Enter');
    await expect(titles(app)).toHaveText([manual.name]);

    // Works without first() only because the search has left a single title; Playwright refuses to
    // click when several match.
    await titles(app).click();
    await app.see('ManualsStoresViewDetailPage');
    await expect(app.top).toContainText(manual.name);
  });
});

test('the tour waits for a top-ten card, and does not follow it to the gallery', async ({ app, server }) => {
  const { network, store } = pending(server);
  await app.open('loja');
  await app.see('HomeStorePage');
  // Added after the old home has opened, so that it is the new home that shows the card.
  notify(network, [store.responsible], 'EvidenceInTopNotification', {
    body: 'Já são 40 curtidas',
    manual_id: new Gallery(app).manual.id,
  });
  await app.goTo('NewHomeStorePage');
  await press(app, 'Ver galeria');
  await expect(app.top.locator('pm-gallery-photo').first()).toBeVisible();
  // The tour is still unfinished here, so this shows that it stays behind on the home when the
  // user has moved on.
  await app.seeNoDialog();
});

test('of two cards of news the second waits for the first, and does not follow it to its result', async ({
  app,
  server,
}) => {
  const { network, store } = pending(server);
  await openAfterTour(app);
  await app.goTo('ProfilePage');
  await app.see('ProfilePage');
  notify(network, [store.responsible], 'EvidenceInTopNotification', { body: 'Já são 40 curtidas' });
  // Added second and shown first: the newer card comes before the older.
  notify(network, [store.responsible], 'ManualEndNotification', { manual_name: 'Natal' });
  await app.goTo('NewHomeStorePage');
  await press(app, 'Ver resultado');
  await app.see('ManualResultRankingPage');
  await app.seeNoDialog();

  await app.page.goBack();
  // Following a card to its result does not use it up. It stands there again on the return, and
  // the other card comes only after it is closed.
  await expect(app.dialog).toContainText('O manual Natal terminou!');
  await press(app, 'Fechar');
  await expect(app.dialog).toContainText('40 curtidas');
});

test('a home that could not ask what the store may see says so, and lists the tasks when asked again', async ({
  app,
  server,
}) => {
  await openAfterTour(app);
  // Makes sure that the tasks were listed once before, so the failure strikes a home that is being
  // returned to.
  await expect(titles(app)).not.toHaveCount(0);
  await app.goTo('ProfilePage');
  server.next('GET /user/permissions', { status: 500 });
  await app.goTo('NewHomeStorePage');
  await button(app, 'Tentar novamente').click();
  await expect(titles(app)).not.toHaveCount(0);
  await expect(button(app, 'Tentar novamente')).toHaveCount(0);
});

// Needs no browser: it takes ids from the computed task list and asks each module's own endpoint
// for them as the store. An id from the wrong kind of record would give another record or none.
test('every task of the list is a record that its module gives to the store', async ({ server }) => {
  const { open } = pending(server);
  const store = await Api.signIn(server, 'loja');
  const idOf = (type: DashTaskType) => open.find((task) => task.type === type)!.id;
  // Shipping is not picked by type alone; the task wanted runs from the first minute of a day to
  // the last, and its id must be one of /formStores.
  const allDay = open.find(
    ({ type, start, end }) => type === 'SHIPPING' && start.endsWith('00:00:00') && end.endsWith('23:59:00'),
  )!;
  for (const [id, path] of [
    [idOf('MANUAL'), '/manuals/:id/get'],
    [idOf('ANNOUNCEMENT'), '/announcements/:id/view'],
    [idOf('CHECKLIST'), '/checklists/stores/:id'],
    [allDay.id, '/formStores/:id'],
  ] as const) {
    expect(await store.data('GET', path.replace(':id', String(id)))).toMatchObject({ id });
  }
});

test("the results are the store's own, follow the chosen period, and are asked for again after a failure", async ({
  app,
  server,
}) => {
  const { network, store, open } = pending(server);
  const done = app.top.locator('pm-fraction-graph-card').first().locator('.numbers');
  // Works out the 'done/total' text for a period. A manual belongs to it if the two overlap,
  // compared as text. The start is cut to its ten characters of date, as otherwise a manual that
  // begins at 08:00 on the period's last day would sort after it and drop out.
  const countsOf = ({ start, end }: Record<string, string>) => {
    const statuses = manualsOf(network)
      .publishedFor(store)
      .filter(({ settings }) => settings.end >= start && settings.start.slice(0, 10) <= end)
      .map(({ executions }) => executions.get(store.id)!.status);
    // Three statuses count as done: 'AA', 'NI' and 'PA' together would give '2/3'.
    return `${statuses.filter((status) => ['AA', 'PA', 'AP'].includes(status)).length}/${statuses.length}`;
  };
  // Read afresh at each call, so a later index becomes available as the page asks for more.
  const periods = () => queries(server, 'GET /dash/indicators/manuals');
  await openAfterTour(app);
  await button(app, 'resultado').click();
  await expect(done).toHaveText(countsOf(periods()[0]));
  await app.checkAccess();

  await button(app, 'Período').click();
  // Leaves the dialog by 'Voltar' without applying. The list of periods below holds no week, which
  // proves that nothing was asked.
  await press(app, 'Semana', 'Voltar');
  await button(app, 'Período').click();
  server.next('GET /dash/indicators/manuals', { status: 500 });
  await press(app, 'Trimestre', 'Aplicar filtros');
  await expect(app.notice.shown).toContainText('Não foi possível carregar o relatório.');
  await expect(app.page.locator('pm-result-section .arc')).toHaveCount(1);
  await app.notice.answer('Tentar novamente');
  await expect(app.top.getByRole('heading', { name: 'Último trimestre' })).toBeVisible();
  // Index 1 is the request that failed. Its retry carries the same period, so the numbers now
  // shown can be checked against it.
  await expect(done).toHaveText(countsOf(periods()[1]));

  await button(app, 'Período').click();
  // Clearing undoes the choice of 'Quinzena', and applying then asks for the month again.
  await press(app, 'Quinzena', 'Limpar filtros', 'Aplicar filtros');
  await expect(app.top.getByRole('heading', { name: 'Último mês' })).toBeVisible();
  await button(app, 'Período').click();
  await press(app, 'Quinzena', 'Aplicar filtros');
  const daysAskedOf = (module: 'announcements' | 'manuals') =>
    queries(server, `GET /dash/indicators/${module}`).map(
      ({ start, end }) => (Date.parse(end) - Date.parse(start)) / 86_400_000,
    );
  // The length of a quarter depends on the months in it. A precision of -1 allows a difference
  // below 5, so 89 and 92 days both pass.
  const quarter = expect.closeTo(91, -1);
  // In order: the month at the opening, the quarter that failed, its retry, the month after
  // clearing, and the fortnight.
  await expect.poll(() => daysAskedOf('manuals')).toEqual([30, quarter, quarter, 30, 15]);

  await button(app, 'Tarefas').click();
  await titles(app)
    .filter({ hasText: open.find(({ type }) => type === 'ANNOUNCEMENT')!.name })
    .click();
  await app.see('AnnouncementListingStoreDetailPage');
  await app.page.goBack();
  // Coming back from a task loads the results once more and keeps the chosen fortnight.
  await expect.poll(() => daysAskedOf('manuals')).toEqual([30, quarter, quarter, 30, 15, 15]);
  await expect.poll(() => daysAskedOf('announcements')).toEqual(daysAskedOf('manuals'));
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('a failed list is no good news, an empty one is, and a finished manual leads to its result', async ({
    app,
    page,
    server,
  }) => {
    const { network, store } = pending(server);
    // The shape of an empty page of tasks, used for both lists so that the home has truly nothing
    // to do.
    const nothing = { data: [], total: 0, to: 0, current_page: 1, last_page: 1 };
    await app.open('loja');
    await app.see('HomeStorePage');
    server.next(TASKS, { status: 500 });
    await app.goTo('NewHomeStorePage');
    await app.notice.acknowledge(/erro|errado/i);
    await expect(button(app, 'Tentar novamente')).toBeVisible();
    // A failed load also leaves the list without tasks, and must not be taken for a store that is
    // up to date.
    await expect(app.top).not.toContainText('Tudo em dia!');

    server.next(TASKS, { body: { late: nothing, open: nothing } });
    await pullDown(page);
    await press(app, 'Passo 3', 'Concluir');
    await button(app, 'Ver resultado').click();
    await expect(button(app, 'resultado')).toHaveAttribute('aria-pressed', 'true');

    await expect(app.top.locator('pm-mobile-menu').getByRole('button')).toHaveText([
      'Manual',
      'Comunicado',
      'Checklist',
      'Envio',
      'Relatório',
    ]);
    // The name holds a tag, and the dialog must show it as plain characters.
    notify(network, [store.responsible], 'ManualEndNotification', { manual_name: 'Natal <em> família' });
    // Waits for the previous pull-down to finish, since a refresher that is still active would not
    // take a new one.
    await expect(app.top.locator('ion-refresher')).not.toHaveClass(/refresher-active/);
    await pullDown(page);
    await expect(app.dialog).toContainText('O manual Natal <em> família terminou!');
    await app.checkAccess();
    await press(app, 'Fechar');
    // The card was closed just before; the button that ends in the store's name brings the way to
    // the result back.
    await button(app, /Loja Jardim Paulista!$/).click();
    await press(app, 'Ver resultado');
    await expect(page).toHaveURL(/ManualResultRankingPage$/);
  });

  test('an expired session ends with one notice, and no offer to try again', async ({
    app,
    page,
    server,
  }) => {
    await app.open('loja');
    await app.see('HomeStorePage');
    // Two parallel loads are refused at once, so each could bring its own notice or an offer to
    // retry.
    for (const endpoint of ['GET /user/permissions', 'GET /dash/indicators/manuals'] as const)
      server.next(endpoint, { status: 401 });
    // Only starts the move and waits for no page, which fits a visit that ends at the login
    // instead.
    await page.evaluate(() => (location.hash = '#/NewHomeStorePage'));
    await app.notice.acknowledge('Sua sessão expirou');
    await app.see('LoginPage');
    await app.seeNoDialog();
  });
});
