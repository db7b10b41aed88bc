/*
 * Drives the filter panels of the photo report form through a real browser against a local server,
 * first on the desktop page and then on the phone page. The tests queue prepared answers with
 * server.next, slow, failing or made up, and check that the panels and the list of chosen filters
 * still agree. Those answers are used up in the order they were queued for an endpoint, so the
 * order of queueing and clicking matters. Expected counts come from the local server's own data,
 * which fullManual extends before the panel of spaces is opened. Out-of-order answers are forced
 * by a delay or by holding a request back.
 */
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import { catalogueOf } from '../../server/company/manuals/spaces.ts';
import { downloadHistoryOf } from '../../server/company/reports/download-history.ts';
import type { LocalServer } from '../../server/server.ts';
import type { PhotoReportRequest } from '../../src/interfaces/reports/photo-report.ts';
import { Api } from '../support/api.ts';
import { filterRow as row } from '../support/pickers.ts';
import { daysAsked, hold, requestsTo } from '../support/requests.ts';
import { type App, expect, PHONE, test } from '../support/test.ts';

/**
 * Method and path together are the key by which server.next queues an answer and by which a
 * received request is found again.
 */
const MANUALS = 'GET /report/manuals';
const CATEGORIES = 'GET /report/category/space';
const SPACES = 'POST /reports/filter/space';
const STORES = 'POST /reports/filter/store';

/**
 * The name becomes part of a regular expression, so callers may pass '\\s*Lojas' to allow leading
 * white space. The anchor and the case keep that pattern from matching 'Grupo de lojas'.
 */
const field = (app: App, name: string) => app.top.getByRole('button', { name: new RegExp(`^${name}`) });
/**
 * A plain string matches any part of a button's name and ignores case, so several buttons may fit;
 * the first in document order is pressed.
 */
const press = (app: App, name: string) => app.dialog.getByRole('button', { name }).first().click();
/**
 * Nothing is looked up until Enter is pressed. An empty text goes the same way and brings back the
 * full list.
 */
async function search(app: App, text: string): Promise<void> {
  const box = app.dialog.getByRole('textbox').first();
  await box.fill(text);
  await box.press('Enter');
}

/** What the page shows as chosen. */
const chosen = (app: App) => app.top.locator('pm-selected-filter');

/** The newest manual of which there can be a photo report, of all stores and from now on with all spaces. */
function fullManual({ world }: LocalServer) {
  const [network] = world.networks;
  // The find stops at the first manual that went to as many stores as the network has and has at
  // least one execution with status 'AP'. If none fits, the non-null assertion hides it and the
  // next line that uses the manual throws.
  const manual = manualsOf(network)
    .publishedFor(null)
    .find(
      ({ settings, executions }) =>
        settings.stores.length === network.stores.length &&
        executions.values().some(({ status }) => status === 'AP'),
    )!;
  const { categories } = catalogueOf(network);
  // The spaces are added to the manual itself, so this has to happen before the panel asks for its
  // categories. The counts in the tests, such as five for 'Vitrine', rest on it.
  for (const { spaces } of categories) for (const space of spaces) manual.outline.addSpace(space);
  return manual;
}

test.describe('on the desktop', () => {
  test.beforeEach(async ({ app }) => {
    await app.open('admin');
    await app.goTo('PhotosReportDesktopPage');
  });

  // The other panels are opened after this one has closed; without the wait for no dialog, the
  // next click could land on a panel that is still leaving.
  async function chooseManual(app: App): Promise<void> {
    await field(app, 'Selecionar manual').click();
    await row(app.dialog, fullManual(app.server).settings.name).click();
    await press(app, 'Salvar');
    await app.seeNoDialog();
  }

  test('a manual is searched for, chosen and replaced', async ({ app, page, server }) => {
    // Rows and buttons are looked up in the first modal, also while a notice is showing.
    const panel = page.locator('ion-modal').first();
    const notice = app.notice.shown;
    const rows = panel.locator('pm-list-item');
    const open = () => field(app, 'Selecionar manual').click();
    const save = () => panel.getByRole('button', { name: 'Salvar' }).click();
    await open();
    await expect(page.getByRole('dialog', { name: 'Manual' })).toBeVisible();
    // Fifteen rows are one page of the list; scrolling to the last one makes the panel ask for the
    // next.
    await expect(rows).toHaveCount(15);
    await app.checkAccess();

    // The second page is still on its way when the search is answered.
    server.next(MANUALS, { delay: 1000 });
    // The wait is registered before the scroll, because it sees only answers that arrive after it
    // was set up.
    const late = page.waitForResponse(/page=2/);
    await rows.last().scrollIntoViewIfNeeded();
    // The delayed answer must be taken by the request for page 2 before the next one is queued,
    // otherwise the search and the second page could swap answers.
    await expect.poll(() => server.received.at(-1)?.query.get('page')).toBe('2');
    const manual = (id: number, name: string, evaluation: boolean) => ({
      id,
      name,
      photo: null,
      start: '2026-03-02',
      end: '2026-03-20',
      endStore: '2026-03-18',
      evaluation,
    });
    // This one is for the search. Its total of 2 is what the panel shows as (0/2), and a last page
    // of 1 means there is nothing further to load.
    server.next(MANUALS, {
      body: {
        data: [manual(7, 'Sem fotos', false), manual(8, 'Natal', true)],
        meta: { total: 2, current_page: 1, last_page: 1 },
      },
    });
    await panel.getByRole('textbox', { name: 'Nome do manual' }).fill('a');
    await page.keyboard.press('Enter');
    await expect(panel.getByText('Selecionado (0/2)')).toBeVisible();
    expect(server.received.at(-1)?.query.get('name')).toBe('a');
    // Two rows prove something only after the late page has fully arrived; counted earlier, they
    // would pass even if that page were then added to the result of the search.
    await (await late).finished();
    await expect(rows).toHaveCount(2);

    // One whose photos nobody has judged yet cannot be chosen.
    await rows.first().click();
    await expect(notice).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(notice).toBeHidden();
    await rows.last().click();
    // The locator has to resolve to one element, so this also shows that the refused manual was
    // not ticked alongside.
    await expect(rows.getByRole('button', { pressed: true })).toHaveText(/^\s*Natal/);
    await save();
    await app.seeNoDialog();
    // Closing the panel hands the focus back to the button that opened it, so keyboard users keep
    // their place.
    await expect(field(app, 'Selecionar manual')).toBeFocused();
    await expect(chosen(app)).toContainText('Natal');

    // Another one is taken only after a question.
    const replace = async (answer: string) => {
      await open();
      // A fifteenth row does not exist in the made-up result of two, so this click waits for the
      // full list to be loaded again.
      await rows.nth(14).click();
      await save();
      await expect(notice).toContainText('Quer continuar?');
      await app.notice.answer(answer);
    };
    await replace('Não, voltar');
    // Declining leaves the panel open with the new manual still ticked, while the page keeps
    // 'Natal' until the question is answered with 'Trocar'.
    await expect(panel.getByText('Selecionado (1/')).toBeVisible();
    await panel.getByRole('button', { name: 'Fechar' }).click();
    await app.seeNoDialog();
    await expect(chosen(app)).toContainText('Natal');
    await replace('Trocar');
    await app.seeNoDialog();
    // One entry means the new manual took the place of the old one instead of joining it.
    await expect(chosen(app)).toHaveCount(1);
    await expect(chosen(app)).not.toContainText('Natal');
  });

  test('spaces are chosen by category, and a choice waits for its spaces', async ({ app, page, server }) => {
    const { dialog } = app;
    const pressed = dialog.getByRole('button', { pressed: true });
    // The page lists the chosen manual in the same kind of element, so the list is narrowed to the
    // two categories used here.
    const spaces = chosen(app).filter({ hasText: /Vitrine|Entrada/ });
    const open = () => field(app, 'Selecionar espaços').click();
    await chooseManual(app);
    await open();
    await expect(page.getByRole('dialog', { name: 'Espaços' })).toBeVisible();
    await expect(row(dialog, 'Vitrine')).toContainText('5 espaços');

    // Whoever is fast saves the choice while its spaces are on their way.
    server.next(SPACES, { delay: 1000 });
    await row(dialog, 'Vitrine').click();
    await expect(dialog.getByRole('button', { name: 'Carregando' })).toBeDisabled();
    // The click waits for a save button that is visible and enabled. Whatever the moment, the five
    // spaces of the delayed answer have to be part of what is saved.
    await press(app, 'Salvar');
    await expect(spaces).toHaveText([/Vitrine\s*5/]);

    await open();
    // Opening the panel again starts from the saved choice. Unticking 'Vitrine lateral' then takes
    // the category from 5/5 to 4/5 without unticking it altogether.
    await expect(pressed).toContainText('5/5 espaços selecionados');
    await press(app, 'Ver mais Vitrine');
    await row(dialog, 'Vitrine lateral').click();
    await expect(row(dialog, 'Vitrine \\(4/5\\)')).toContainText('4/5 espaços selecionados');
    await app.checkAccess();

    // A category whose spaces cannot be fetched must not stay ticked, as there would be nothing to
    // send for it. The retry asks again, and after the click on 'Fachada' one space of 'Entrada'
    // is saved beside the four of 'Vitrine'.
    server.next(SPACES, { status: 500 });
    await row(dialog, 'Entrada').click();
    await expect(dialog.getByRole('alert')).toBeVisible();
    await expect(row(dialog, 'Entrada')).toHaveAttribute('aria-pressed', 'false');
    await press(app, 'Tentar novamente');
    await row(dialog, 'Fachada').click();
    await press(app, 'Salvar');
    await expect(spaces).toHaveText([/Vitrine\s*4/, /Entrada\s*1/]);

    await open();
    await press(app, 'Selecionar todos');
    await expect(dialog.getByText('Selecionados (9/9)')).toBeVisible();
    await press(app, 'Desmarcar todos');
    await expect(pressed).toHaveCount(0);
    await row(dialog, 'Caixa').click();
    await expect(dialog.getByRole('button', { name: 'Salvar' })).toBeEnabled();
    await press(app, 'Cancelar');
    await app.seeNoDialog();
    await expect(spaces).toHaveText([/Vitrine\s*4/, /Entrada\s*1/]);
  });

  test('a chosen category stays when its page is not loaded', async ({ app, server }) => {
    const open = () => field(app, 'Selecionar espaços').click();
    await chooseManual(app);
    await open();
    await row(app.dialog, 'Vitrine').click();
    await press(app, 'Salvar');
    await expect(chosen(app).last()).toHaveText(/Vitrine\s*5/);

    // The first page holds a category other than the chosen one, and the announced second page
    // fails, so 'Vitrine' is not among the loaded rows. Saving must still keep its five spaces
    // next to the one of 'Estoque'.
    const first = [{ categoryId: 900, nm_category: 'Estoque', totalSpace: 1 }];
    server.next(CATEGORIES, { body: { data: first, total: 10, last_page: 2 } });
    server.next(CATEGORIES, { status: 500 });
    server.next(SPACES, { body: { data: [{ id: 901, nm_space: 'Prateleira' }], total: 1 } });
    await open();
    await row(app.dialog, 'Estoque').click();
    await press(app, 'Salvar');
    await expect(chosen(app).filter({ hasText: /Estoque|Vitrine/ })).toHaveText([
      /Estoque\s*1/,
      /Vitrine\s*5/,
    ]);
  });

  test('a ticked group is in the report at once, and its stores hold up no other panel', async ({
    app,
    page,
    server,
  }) => {
    const { dialog } = app;
    await chooseManual(app);
    await field(app, '\\s*Lojas').click();
    await field(app, '\\s*Grupo de lojas').click();
    // The group gets ticked although its stores could not be fetched, hence 0 of 45.
    server.next(STORES, { status: 500 });
    await row(dialog, 'Lojas conceito').click();
    await expect(row(dialog, 'Lojas conceito')).toContainText('0/45 lojas selecionadas');
    // Ticking and unticking everything inside a search touches the groups found by it; 'Lojas
    // conceito' has to remain chosen.
    await search(app, 'outlet');
    await press(app, 'Selecionar todos');
    await press(app, 'Desmarcar todos');
    await search(app, '');

    // Requests for stores now wait until letGo is called, so the other panel and the report button
    // can be checked while the stores of 'Lojas piloto' are outstanding.
    const { letGo } = await hold(page, '**/reports/filter/store');
    await row(dialog, 'Lojas piloto').click();
    await field(app, 'Selecionar espaços').click();
    await expect(dialog.getByRole('button', { name: 'Salvar' })).toBeEnabled();
    const generate = app.top.getByRole('button', { name: 'Gerar relatório' });
    await expect(generate).toBeEnabled();
    // Set up before the release, or the answer could slip past unseen.
    const late = page.waitForResponse('**/reports/filter/store');
    letGo();
    await (await late).finished();
    await generate.click();
    await app.see('FeedbackPage');
    const { body } = server.received.findLast(({ endpoint }) => endpoint === 'POST /reports/photos')!;
    // Both groups are sent, but 'Lojas conceito' brought no stores, so the twelve are those of
    // 'Lojas piloto'.
    expect([body.groups.length, body.stores.length]).toEqual([2, 12]);
  });

  test('no report goes out for stores that were unticked beside its button', async ({ app, server }) => {
    const generate = app.top.getByRole('button', { name: 'Gerar relatório' });
    const profile = field(app, '\\s*Grupo de lojas');
    const group = row(app.dialog, 'Lojas piloto');
    await chooseManual(app);
    await field(app, '\\s*Lojas').click();
    await profile.click();
    await group.click();
    await press(app, 'Salvar');
    await app.seeNoDialog();
    // The group was saved and is now unticked in the open panel, without saving. The report must
    // go by the panel: sending the saved group would report on stores the user has just removed.
    await profile.click();
    await group.click();
    await expect(group).toHaveAttribute('aria-pressed', 'false');
    await generate.click();
    await app.notice.acknowledge('Não foi possível gerar o relatório');
    await expect(generate).toBeDisabled();
    // The notice alone would not show that the request stayed at home.
    expect(requestsTo(server, 'POST /reports/photos')).toHaveLength(0);
  });
});

test.describe('on a phone', () => {
  test.use(PHONE);

  async function open(app: App): Promise<void> {
    await app.open('admin');
    await app.goTo('PhotosReportPage');
  }

  // On the phone a panel is confirmed with 'Aplicar filtros' where the desktop has 'Salvar'.
  async function openWithManual(app: App): Promise<void> {
    await open(app);
    await field(app, 'Manual').click();
    await row(app.dialog, fullManual(app.server).settings.name).click();
    await press(app, 'Aplicar filtros');
    await app.seeNoDialog();
  }

  test('the manuals of another period are listed, and the choice stays until one is taken', async ({
    app,
    server,
  }) => {
    await openWithManual(app);
    const before = (await chosen(app).textContent())!;
    await field(app, 'Manual').click();
    await press(app, 'Período');
    await press(app, 'Semana');
    // The request follows the click a little later, so the asked period is polled until it spans
    // seven days.
    await expect.poll(() => daysAsked(server)).toBe(7);
    await expect(app.dialog.getByText('Selecionado (0/')).toBeVisible();
    // Applying with nothing ticked in the new list must leave the earlier manual in place, text
    // for text.
    await press(app, 'Aplicar filtros');
    await app.seeNoDialog();
    await expect(chosen(app)).toHaveText(before);
  });

  test('a page that fails is asked for again, and leaving takes a second press', async ({
    app,
    page,
    server,
  }) => {
    const rows = app.dialog.locator('pm-list-item');
    await open(app);
    server.next(MANUALS, { status: 500 });
    await field(app, 'Manual').click();
    await press(app, 'Tentar novamente');
    await expect(rows).toHaveCount(15);

    // The first failure left an empty list; this one hits a further page, where the fifteen loaded
    // rows stay and the retry adds to them.
    server.next(MANUALS, { status: 500 });
    await rows.last().scrollIntoViewIfNeeded();
    await press(app, 'Tentar novamente');
    await expect(rows).not.toHaveCount(15);
    await app.checkAccess();

    // The first step back leaves the dialog open, and the second closes it.
    await page.goBack();
    await expect(app.dialog).toBeVisible();
    await page.goBack();
    await app.seeNoDialog();
  });

  test('a choice of spaces outlives a search, and the way back keeps it', async ({ app, page, server }) => {
    const { dialog } = app;
    await openWithManual(app);
    await field(app, 'Espaços').tap();
    await press(app, 'Buscar');
    // The text is typed before the category is tapped but not sent yet, so Enter can start the
    // search while the spaces of 'Vitrine' are still on their way.
    await dialog.getByRole('textbox', { name: 'Espaço' }).fill('mesa');
    server.next(SPACES, { delay: 1000 });
    await row(dialog, 'Vitrine').tap();
    await dialog.getByRole('textbox', { name: 'Espaço' }).focus();
    await page.keyboard.press('Enter');
    await expect(row(dialog, 'Vitrine')).toHaveCount(0);
    await expect(row(dialog, 'Mesas')).toBeVisible();
    await app.checkAccess();
    // Both buttons act on the result of the search, so 'Vitrine', which is not in it, keeps its
    // tick.
    await press(app, 'Selecionar todos');
    await press(app, 'Desmarcar todos');

    // Here 'Cancelar' ends the search and not the panel; the earlier choice shows again, and
    // 'Voltar' then takes it to the page.
    await press(app, 'Cancelar');
    await expect(dialog.getByRole('button', { pressed: true })).toHaveText(/Vitrine/);
    await press(app, 'Voltar');
    await expect(chosen(app).last()).toHaveText(/Vitrine\s*5/);
  });

  test('stores are searched for and chosen one by one or all at once, for one profile', async ({
    app,
    page,
    server,
  }) => {
    const { dialog } = app;
    await openWithManual(app);
    await field(app, 'Perfil').click();
    await row(dialog, 'Loja').click();
    await expect(dialog.getByText('Selecionado (0/500)')).toBeVisible();

    // The answer to the first search comes after that to the second.
    await press(app, 'Buscar');
    server.next(STORES, { delay: 1000 });
    // Both searches go to the same endpoint, so the late answer is recognised by the text in its
    // request body.
    const late = page.waitForResponse((answer) => !!answer.request().postData()?.includes('Campinas'));
    // Both in one go: a moment after the first, its loading notice covers the field.
    await dialog.getByRole('textbox').evaluate((box: HTMLInputElement) => {
      // Setting the value from a script fires no event, so input and keydown are sent by hand. The
      // loop runs without a pause, so the page cannot draw between the two searches.
      for (const text of ['Campinas', 'Outlet']) {
        box.value = text;
        box.dispatchEvent(new Event('input'));
        box.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
      }
    });
    await expect(dialog.getByText('Selecionado (0/23)')).toBeVisible();
    await (await late).finished();
    // With the late answer in, 23 of 23 shows that the result for 'Campinas' did not replace the
    // one for 'Outlet'.
    await press(app, 'Selecionar todos');
    await expect(dialog.getByText('Selecionados (23/23)')).toBeVisible();

    await press(app, 'Cancelar');
    await expect(row(dialog, 'Loja \\(')).toContainText('(23/500)');
    // The empty answer lets one request through as usual, and the next fails. Selecting everything
    // thus stops after two pages of 40 stores together: 40 and the 23 of the search, less the 2
    // counted twice, make 61.
    server.next(STORES, {});
    server.next(STORES, { status: 500 });
    await press(app, 'Selecionar todos');
    // With those of the search, of which two stand on the first two pages.
    await expect(dialog.getByText('Selecionados (61/500)')).toBeVisible();
    // Pressed again, it carries on to the remaining stores instead of clearing the choice.
    await press(app, 'Selecionar todos');
    await expect(dialog.getByText('Selecionados (500/500)')).toBeVisible();
    // One store less leaves 499. Clearing the 23 found by 'Outlet' then leaves 476, which also
    // means that the store unticked here is not one of them.
    await dialog.locator('pm-store-filter > pm-list-item').nth(1).click();
    await app.checkAccess();
    await search(app, 'Outlet');
    await press(app, 'Selecionar todos');
    await press(app, 'Desmarcar todos');
    await expect(dialog.getByText('Selecionado (0/23)')).toBeVisible();
    await press(app, 'Voltar');
    await expect(row(dialog, 'Loja')).toContainText('(476/500)');

    // Another profile takes its place with its first store.
    await row(dialog, 'Supervisor').click();
    // Index 20 lies beyond the first twenty groups, so the group before it is scrolled into view
    // to have the next page loaded.
    const group = dialog.locator('pm-list-group').nth(20);
    await dialog.locator('pm-list-group').nth(19).scrollIntoViewIfNeeded();
    await group.click();
    await expect(dialog.getByText('Selecionado (1/25)')).toBeVisible();
    await expect(group).toContainText('20/20 lojas selecionadas');
    await expect(dialog.getByRole('button', { name: 'Aplicar filtros' })).toBeEnabled();
    await press(app, 'Voltar');
    // A report has one profile, so the 476 stores chosen under 'Loja' are gone once a supervisor
    // is ticked.
    await expect(row(dialog, 'Loja')).not.toContainText('(');
    await expect(row(dialog, 'Supervisor')).toContainText('(1/25)');
    await press(app, 'Aplicar filtros');
    await expect(chosen(app).last()).toContainText('Supervisor');

    // Looking into a profile without ticking anything must not count as changing to it; the
    // supervisor stays after both steps back.
    await field(app, 'Perfil').click();
    await row(dialog, 'Comercial').click();
    await expect(dialog.getByText('Selecionado (0/20)')).toBeVisible();
    await press(app, 'Voltar');
    await expect(row(dialog, 'Comercial')).not.toContainText('(');
    await press(app, 'Voltar');
    await expect(chosen(app).last()).toHaveText(/Supervisor\s*1/);
  });

  test("a stored request's stores show in their groups", async ({ app, page, server }) => {
    const [network] = server.world.networks;
    const history = downloadHistoryOf(network);
    // No news of the report comes in between.
    history.pace.processing = 60_000;
    const { id, stores } = network.groups.find(({ name }) => name === 'Lojas conceito')!;
    const office = await Api.signIn(server, 'admin');
    // All stores of the group but the first are asked for, 44 of 45, so the panel has to restore a
    // partly chosen group and not simply tick it whole.
    const request: PhotoReportRequest = {
      manuals: [fullManual(server).id],
      type: 2,
      format: 'pdf',
      profile: 5,
      groups: [id],
      responsibles: [],
      stores: stores.slice(1).map((store) => store.id),
      spaces: [],
      customize: {},
    };
    await office.answer('POST', '/reports/photos', request);
    // The first entry of the history is taken as the report just ordered; its hash is what the
    // form is opened with.
    const [{ hash }] = await history.all();
    await app.open('admin');
    await expect(app.top).toBeVisible();
    await page.goto(`${server.address}/#/PhotosReportPage/${hash}`);
    await expect(chosen(app).filter({ hasText: 'Grupo de lojas' })).toBeVisible();
    await field(app, 'Perfil').click();
    await row(app.dialog, 'Grupo de lojas').click();
    await expect(row(app.dialog, 'Lojas conceito')).toContainText('44/45 lojas selecionadas');
  });
});
