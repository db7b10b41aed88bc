/*
 * Drives the page that lists the stores of one shipment, first as head office and then, with the
 * phone settings, as the carrier. Each test enters through openStores, acts on the page, and
 * compares the visible text or the last query the server received. Failures and limited rights are
 * queued with server.next ahead of the step that sends the request. Since lastQuery sees only
 * requests that have already arrived, the steps that load a list mostly run inside
 * lists.afterLoad.
 */
import dayjs from 'dayjs';
import type { Shipment } from '../../server/company/shipments/shipment.ts';
import { chooseFiles, type SentFile } from '../support/files.ts';
import { hold } from '../support/requests.ts';
import { ShipmentLists } from '../support/shipment-lists.ts';
import { sampleShipment } from '../support/shipments.ts';
import { fetchSheet, OLD_SHEET, sheetFile } from '../support/spreadsheets.ts';
import { type App, expect, PHONE, test } from '../support/test.ts';

const STORES = 'GET /checklists/:id/all';
const DELIVERED = 'GET /checklists/:id/delivered';
/**
 * The query of a fresh visit. The page is the text '1', not a number, because the comparison is
 * made with raw query parameters.
 */
const UNREAD_FIRST = { page: '1', orders: 'unreadComments', ordersValue: 'desc' };

const button = (app: App, name: string | RegExp) => app.top.getByRole('button', { name, exact: true });
/**
 * Reads the newest request to the endpoint, so a call made before the next request arrives still
 * returns the previous query. It throws if the endpoint was never asked. Callers compare with
 * toEqual, so a parameter left over from an earlier filter fails the test as well.
 */
const lastQuery = ({ server }: App, list = STORES) =>
  Object.fromEntries(server.received.findLast(({ endpoint }) => endpoint === list)!.query);

/**
 * Needs a shipment of the first network with at least ten stores, because it waits for a full
 * first page of ten rows. That wait also means the first list request has been answered before a
 * test looks at lastQuery.
 */
async function openStores(app: App, login: string, name: string): Promise<[ShipmentLists, Shipment]> {
  const lists = new ShipmentLists(app);
  await lists.open(login);
  await lists.openShipment(name);
  await app.see('ChecklistListingSupplierStoresPage');
  await expect(lists.rows).toHaveCount(10);
  return [lists, sampleShipment(app.server.world.networks[0], name)];
}

/** Chooses in the select that shows the text `shown`. */
async function select(app: App, shown: string, option: string): Promise<void> {
  // The filters sit in the page on a wide screen and in a dialog on a phone, so both are searched.
  // `shown` matches part of the text, and the click fails if more than one select fits it.
  await app.top
    .or(app.dialog)
    .locator('ion-select', { has: app.page.locator('.select-text', { hasText: shown }) })
    .click();
  await app.page.getByRole('radio', { name: option, exact: true }).click();
  await app.page.getByRole('button', { name: 'Ok', exact: true }).click();
  // Waits for the option list to be gone, as it would otherwise cover whatever the test presses
  // next.
  await expect(app.page.locator('ion-alert')).toHaveCount(0);
}

test('head office sorts and narrows the stores of a shipment, and opens one', async ({ app }) => {
  const [lists] = await openStores(app, 'admin', 'Materiais de Natal');
  const press = (name: string | RegExp) => lists.afterLoad(() => button(app, name).click());
  expect(lastQuery(app)).toEqual(UNREAD_FIRST);
  await expect(app.top.locator('.forecast')).toContainText(/\d\d\/\d\d\/\d{4}\s+Previsão/);

  await press('3');
  // Pressing the same heading twice turns the order round, desc first and asc second, while the
  // list stays on page 3.
  for (const ordersValue of ['desc', 'asc']) {
    await press('Nome da loja');
    expect(lastQuery(app)).toEqual({ page: '3', orders: 'storeName', ordersValue });
  }

  // A counter applies what was chosen in the bar before it.
  await expect(button(app, 'Limpar filtros')).toHaveCount(0);
  await select(app, 'UF', 'São Paulo');
  await press(/\/ 45 Entregue$/);
  const narrowed = { status: 'RC', state: 'SP', group: '' };
  // Narrowing goes back from page 3 to page 1 but keeps the order, here asc from the last round of
  // the loop.
  expect(lastQuery(app)).toEqual({ ...narrowed, page: '1', orders: 'storeName', ordersValue: 'asc' });

  await lists.rows.first().click();
  await app.see('ChecklistSupplierItemsPage');
  await lists.goBack();
  // After a visit to a store's items the filter is still there, while the order is again the one
  // of a fresh visit.
  expect(lastQuery(app)).toEqual({ ...narrowed, ...UNREAD_FIRST });

  await app.top.getByRole('textbox', { name: 'Buscar' }).fill('loja que não existe');
  await press('Filtrar');
  await expect(app.top).toContainText('Nenhum registro encontrado');
  await press('Limpar filtros');
  // Clearing has to remove the filter parameters altogether; a state or status still sent would
  // make toEqual fail.
  expect(lastQuery(app)).toEqual(UNREAD_FIRST);
});

test('a state that is chosen early costs no other choice', async ({ app, page }) => {
  // Set up before the page opens, since the cities are requested while it loads. Until letGo is
  // called they stay out, which lets the test choose a state before the filter has everything it
  // offers.
  const { letGo } = await hold(page, /\/cities$/);
  await openStores(app, 'admin', 'Materiais de Natal');
  const option = (name: string) => app.top.locator('ion-select-option').getByText(name, { exact: true });

  await select(app, 'UF', 'São Paulo');
  letGo();
  // Asks for attached rather than visible, because the options belong to a closed select. One
  // option of each of two other selects shows that the late cities did not wipe them out.
  await expect(option('Lojas piloto')).toBeAttached();
  await expect(option('Em Transporte')).toBeAttached();
});

test('a cleared filter offers the cities of all states again', async ({ app }) => {
  const [lists, { stores }] = await openStores(app, 'admin', 'Materiais de Natal');
  // Takes a city outside SP, so that choosing São Paulo must remove it from the options. The
  // sample therefore needs at least one store in another state.
  const { name } = stores.map(({ city }) => city).find(({ state }) => state !== 'SP')!;
  // "Rio de Janeiro" is among the states too.
  const city = app.top.locator('stores-filter-bar ion-select').nth(2).getByText(name, { exact: true });
  await expect(city).toBeAttached();
  await select(app, 'UF', 'São Paulo');
  await expect(city).toHaveCount(0);
  // The filter is applied first because an unfiltered list has no Limpar filtros button to press.
  await lists.afterLoad(() => button(app, 'Filtrar').click());
  await lists.afterLoad(() => button(app, 'Limpar filtros').click());
  await expect(city).toBeAttached();
});

test('a failure drops the order by comments for one visit, and the switch for good', async ({
  app,
  server,
}) => {
  const [lists] = await openStores(app, 'admin', 'Materiais de Natal');
  const onTop = app.top.getByRole('switch');
  // Leaves for the charts and comes back, which makes the stores page start a new visit with
  // whatever it has remembered.
  const visitAgain = async () => {
    await button(app, 'Gráficos').click();
    await app.see('ChecklistGraphicsPage');
    await lists.goBack();
  };
  await button(app, 'Opções').click();
  // Page 2 fails once. After the notice ten rows are back and the switch is off, so the list was
  // loaded again without the order by comments.
  server.next(STORES, { status: 401 });
  await button(app, '2').click();
  await app.notice.acknowledge('Não foi possivel carregar o envio.');
  await expect(lists.rows).toHaveCount(10);
  await expect(onTop).not.toBeChecked();
  await visitAgain();
  await expect(onTop).toBeChecked();
  // Turned off by hand, unlike after the failure, the switch keeps its state: the next visit no
  // longer asks for unread comments first.
  await lists.afterLoad(() => onTop.click());
  await visitAgain();
  expect(lastQuery(app)).toEqual({ page: '1', orders: '', ordersValue: '' });
});

test('head office registers a delivery by the spreadsheet, once its cells are right', async ({
  app,
  page,
  server,
}) => {
  const [lists, { parts }] = await openStores(app, 'admin', 'Kit volta às aulas');
  const upload = async (file: SentFile, told: string) => {
    await chooseFiles(page, () => button(app, 'Importar planilha de entregas').click(), file);
    await app.notice.acknowledge(told);
  };
  await button(app, 'Opções').click();
  // Both waits start before the click, so neither the response nor the download can slip by. Only
  // the response is kept, as its JSON holds the path of the sheet.
  const [answer] = await Promise.all([
    page.waitForResponse(/deliverySpreadsheet/),
    page.waitForEvent('download'),
    button(app, 'Exportar planilha de entregas').click(),
  ]);
  const rows = await fetchSheet((await answer.json()).path);
  // With yesterday's date, 14:30 lies in the past at whatever hour the test runs.
  const day = dayjs().subtract(1, 'day').format('DD/MM/YYYY');

  // The two uploads differ in nothing but the file name: the first stops at the extension, the
  // second gets as far as the comparison with the template.
  await upload({ ...OLD_SHEET, name: 'planilha.XLS' }, 'São aceitas apenas as extensões XLS e XLSX.');
  await upload(OLD_SHEET, 'Modelo de planilha diferente do padrão.');
  // Replaces indexes 3 to 5 of the second row, which are cells D2, E2 and F2, and leaves the other
  // cells as exported. The message below names F2, and that is the cell rows[1][5] fills
  // afterwards.
  rows[1].splice(3, 3, '4711', `${day} 14:30`, '');
  await upload(await sheetFile(rows), 'F2 - Falta o nome de quem recebeu');
  rows[1][5] = 'Ana Lima';
  // A 200 whose body is empty still counts as a failed import. The prepared reply serves one
  // request, so the same rows sent again reach the usual handling and succeed.
  server.next('PUT /checklists/dashboard/:id/deliverySpreadsheet', { status: 200, body: {} });
  await upload(await sheetFile(rows), 'Não foi possível concuir a importação');
  await upload(await sheetFile(rows), 'Importação efetuada com sucesso.');
  // The row changed in the sheet, rows[1], has to belong to the same store as parts[0]. The page
  // joins date and time with a hyphen, where the sheet had a space.
  await expect(lists.row(parts[0].store.name)).toContainText(
    new RegExp(`4711.*${day}-14:30.*Ana Lima\\s*Entregue`),
  );
  await expect(app.top.locator('store-counters')).toContainText('1/12');
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('the carrier pages through the stores, and sees those of a status', async ({ app, page, server }) => {
    // Only the progress request fails, so openStores still finds its ten rows and the notice is
    // dealt with after it.
    server.next('GET /checklists/:id/progress', { status: 500 });
    const [lists] = await openStores(app, 'transportadora', 'Materiais de Natal');
    await app.notice.acknowledge('Não foi possivel carregar o envio.');
    await expect(app.top).toContainText('45 resultados');
    server.next(STORES, { status: 500 });
    await lists.more.click();
    await app.notice.acknowledge('Não foi possivel carregar o envio.');
    // The failed attempt must not move the page on: the second try asks for page 2, not 3, and 10
    // + 10 rows make 20.
    await lists.afterLoad(() => lists.more.click());
    expect(lastQuery(app)).toEqual({ ...UNREAD_FIRST, page: '2' });
    await expect(lists.rows).toHaveCount(20);
    await expect(button(app, /^\d+ de 45 Em transporte$/)).toBeVisible();

    await button(app, 'Opções').click();
    await expect(app.sheet.entries).toHaveText([
      'Exportar lista',
      'Exportar planilha de entregas',
      'Importar planilha de entregas',
      'Gráficos',
      'Cancelar',
    ]);
    await chooseFiles(page, () => app.sheet.choose('Importar planilha de entregas'), OLD_SHEET);
    await app.notice.acknowledge('Modelo de planilha diferente do padrão.');

    for (const [counter, name, status, shown] of [
      [/Em transporte$/, 'ChecklistStoresStatusOnCarriagePage', 'ET', 'Reenvio'],
      [/Com problema$/, 'ChecklistStoresStatusProblemPage', 'PB', 'Item avariado'],
    ] as const) {
      // Read before the click, because the counter is gone once the status page opens. The number
      // it showed must equal the result count there.
      const stores = await button(app, counter).locator('b').innerText();
      await lists.afterLoad(() => button(app, counter).click());
      await app.see(name);
      expect(lastQuery(app)).toEqual({ page: '1', status });
      await expect(app.top).toContainText(`${stores} resultados`);
      await expect(lists.rows.first()).toContainText(shown);
      await lists.afterLoad(() => button(app, 'Voltar').click());
      await expect(lists.rows).toHaveCount(10);
    }
  });

  test('the carrier narrows the stores that have had a delivery', async ({ app }) => {
    const [lists, shipment] = await openStores(app, 'transportadora', 'Materiais de Natal');
    await lists.afterLoad(() => button(app, 'Lojas com entregas recebidas').click());
    await app.see('ChecklistStoresStatusDeliveredPage');
    // All of them count, also those of further pages.
    await expect(app.top).toContainText('39/45');
    await lists.more.click();
    await expect(lists.rows).toHaveCount(20);

    const { city } = shipment.stores[0];
    // A locator is looked up again at each use, so this one also finds the badge when the dialog
    // is opened a second time.
    const group = app.dialog.locator('[pm-group-badge]').first();
    // Without exact, 'Fechar' would also match 'Limpar e fechar', since names are otherwise
    // compared by part and without regard to case.
    const answer = (name: string) => app.dialog.getByRole('button', { name, exact: true }).click();
    await button(app, 'Filtrar').click();
    // A disabled select does not open, so the choices wait until none is left in that state.
    await expect(app.dialog.locator('ion-select.select-disabled')).toHaveCount(0);
    await select(app, 'Cidade', city.name);
    // The state is chosen after the city and must leave it in place, which relies on the first
    // store's city lying in RJ.
    await select(app, 'Estado', 'RJ - Rio de Janeiro');
    await expect(app.dialog.locator('.select-text').last()).toHaveText(city.name);
    await expect(app.dialog.locator('ion-select.select-disabled')).toHaveCount(0);
    await group.click();
    await app.checkAccess();
    await lists.afterLoad(() => answer('Aplicar'));
    expect(lastQuery(app, DELIVERED)).toEqual({
      page: '1',
      state: 'RJ',
      city: city.name,
      group: expect.stringMatching(/^\d+$/),
    });
    await expect(app.top).toContainText(/0 resultados\s*Nenhuma entrega ainda/);

    await button(app, 'Filtrar').click();
    // Applied choices are still marked when the dialog opens again. Fechar then leaves the empty
    // result as it is, and only Limpar e fechar brings back the plain query.
    await expect(group).toHaveAttribute('aria-pressed', 'true');
    await answer('Fechar');
    await expect(app.top).toContainText('0 resultados');
    await button(app, 'Filtrar').click();
    await lists.afterLoad(() => answer('Limpar e fechar'));
    expect(lastQuery(app, DELIVERED)).toEqual({ page: '1' });
    await lists.rows.first().click();
    await app.see('ChecklistSupplierItemsPage');
  });

  test('whoever may only list the stores opens none of them, also by way of a status', async ({
    app,
    server,
  }) => {
    const data = ['checklist_list', 'checklist_list_stores'];
    // Has to be queued before the page opens, as the rights decide which buttons are drawn. With
    // these two, the menu shrinks from five entries to two.
    server.next('GET /user/permissions', { status: 200, body: { data } });
    const [lists] = await openStores(app, 'transportadora', 'Materiais de Natal');
    await expect(lists.rows.getByRole('button')).toHaveCount(0);
    await button(app, 'Opções').click();
    await expect(app.sheet.entries).toHaveText(['Exportar lista', 'Cancelar']);
    await app.sheet.choose('Cancelar');
    // The status page draws its own rows, so the missing right is checked there a second time.
    await lists.afterLoad(() => button(app, /Com problema$/).click());
    await expect(lists.rows.first()).toContainText('Item avariado');
    await expect(lists.rows.getByRole('button')).toHaveCount(0);
  });
});
