/*
 * Drives head office's list of shipments in a browser and checks each step twice: by what the page
 * shows and by the last list request that reached the local server. ShipmentLists performs the
 * moves, while lastQuery turns that request into a plain object for comparison. Actions that
 * reload the list run inside afterLoad, so that the query is read only after the new answer. The
 * tests cover sorting, paging, filters, removal of drafts, a login without the right to write, and
 * the phone layout, where pages are added by a "more" button.
 */
import { logisticsOf } from '../../server/company/shipments/logistics.ts';
import { chooseDays, dayFromToday } from '../support/calendar.ts';
import { hold } from '../support/requests.ts';
import { ShipmentLists } from '../support/shipment-lists.ts';
import { sampleShipment } from '../support/shipments.ts';
import { type App, expect, PHONE, test } from '../support/test.ts';

const LIST = 'GET /checklists';

const tabs = (app: App) => app.top.locator('ion-segment-button');
const button = (app: App, name: string) => app.top.getByRole('button', { name, exact: true });
/**
 * Takes the newest list request, so an earlier one cannot satisfy a check by accident. Query
 * values are text, which is why the tests expect '1' and not 1. At least one list request must
 * have arrived before the call, or reading its query throws.
 */
const lastQuery = ({ server }: App) =>
  Object.fromEntries(server.received.findLast(({ endpoint }) => endpoint === LIST)!.query);

test('head office sorts and pages its shipments, and comes back to what it left', async ({ app }) => {
  const lists = new ShipmentLists(app);
  await lists.open('admin');
  await app.see('ChecklistListingAdmPage');
  expect(lastQuery(app)).toEqual({ status: 'AT', page: '1', sort: '-endDate' });
  await expect(tabs(app)).toHaveText(['Ativo 11', 'Encerrado 2', 'Rascunho 2']);
  await expect(lists.row('Kit volta às aulas')).toContainText(/R\$ [\d.]+,\d\d.*Entregas 0 \/ 12\s*0%/);

  await lists.afterLoad(() => button(app, '2').click());
  await lists.afterLoad(() => button(app, 'Valor').click());
  expect(lastQuery(app)).toMatchObject({ page: '2', sort: 'totalAmount' });
  // Sorting keeps the page: the list stays on '2' through both changes of order. The minus sign
  // stands for descending order, as in the '-endDate' it starts with.
  await lists.afterLoad(() => button(app, 'Nome da campanha').click());
  expect(lastQuery(app)).toMatchObject({ page: '2', sort: '-name' });

  await lists.openShipment('Adesivos de vitrine');
  await app.see('ChecklistListingSupplierStoresPage');
  await lists.goBack();
  // Of the 11 active shipments only one is left for the second page. Exactly one row, and the same
  // one, therefore shows that page and order were both restored; a return to the first page would
  // list more.
  await expect(lists.rows).toHaveText([/Adesivos de vitrine/]);
});

test('head office filters its shipments by carrier, period and text', async ({ app, page, server }) => {
  const lists = new ShipmentLists(app);
  const carrier = logisticsOf(server.world.networks[0]).carriers[1];
  // The name holds characters that mean something in markup and in addresses. It is set before the
  // list opens, and must then appear literally both among the choices and in the closed select.
  Object.assign(carrier, { name: 'Rápida & <RJ> SA' });
  await lists.open('admin');
  // Starts from the second page so that the '1' expected after filtering proves that a new filter
  // goes back to the first page.
  await lists.afterLoad(() => button(app, '2').click());
  await app.top.locator('ion-select').click();
  await app.page.getByRole('radio', { name: carrier.name }).click();
  await app.page.getByRole('button', { name: 'Ok', exact: true }).click();
  await expect(app.top.locator('ion-select')).toContainText(carrier.name);
  await button(app, 'Data de início').click();
  await chooseDays(app, dayFromToday(-20), dayFromToday(20));
  await lists.afterLoad(() => button(app, 'Filtrar').click());
  expect(lastQuery(app)).toEqual({
    status: 'AT',
    page: '1',
    sort: '-endDate',
    supplier_id: String(carrier.id),
    start_date: dayFromToday(-20),
    end_date: dayFromToday(20),
  });
  await expect(lists.rows).toHaveCount(1);
  await lists.afterLoad(() => button(app, 'Limpar filtros').click());
  expect(lastQuery(app)).toEqual({ status: 'AT', page: '1', sort: '-endDate' });

  // A text that was never applied travels too, and can be taken back where it finds nothing.
  const search = app.top.getByRole('textbox', { name: 'Buscar' });
  await search.fill('Banners');
  await lists.chooseTab('Encerrado');
  await expect(app.top).toContainText('Nenhum registro encontrado');
  await expect(button(app, 'Limpar filtros')).toBeDisabled();
  await search.clear();
  await lists.afterLoad(() => search.press('Enter'));
  await expect(lists.rows).toHaveCount(2);
  await expect(button(app, 'Atraso')).toBeVisible();

  // The filters stay while what they had hidden is on its way.
  await search.fill('Nada assim');
  await lists.afterLoad(() => search.press('Enter'));
  await expect(app.top).toContainText('Nenhum registro encontrado');
  // Holding back the list's answer gives the test time to look at the page while it is loading.
  // Without it the loading sign could be gone before it is checked.
  const { letGo } = await hold(page, /\/checklists\?/);
  await button(app, 'Limpar filtros').click();
  await expect(page.locator('ion-loading')).toBeVisible();
  await expect(page.locator('filter-bar')).toBeVisible();
  letGo();
  await expect(lists.rows).toHaveCount(2);
});

test('head office removes its drafts, but no shipment that has been delivered', async ({ app }) => {
  const lists = new ShipmentLists(app);
  // Goes only as far as the confirmation and does not wait for an outcome, because the callers
  // differ: one expects a refusal, the others a reload of the list.
  const remove = async (name: string) => {
    await lists.choose(name, 'Excluir envio');
    await app.notice.confirmByTyping('Excluir Envio');
  };
  await lists.open('admin');
  await remove('Materiais de Natal');
  await app.notice.acknowledge('Um ou mais itens já foram entregues na lojas.');

  await lists.chooseTab('Rascunho');
  await expect(app.top.getByRole('progressbar')).toHaveCount(0);
  // The reply to the first deletion is lost, yet the user must not be left with that draft. Two
  // drafts less two removals gives the 'Rascunho 0' below.
  app.server.next('DELETE /checklists/:id', { lost: true });
  await lists.afterLoad(() => remove('Nova identidade visual'));
  await lists.afterLoad(() => remove('Kit liquidação de janeiro'));
  await expect(tabs(app).last()).toHaveText('Rascunho 0');
  await button(app, 'clique aqui').click();
  await app.see('ChecklistCreatePage');
});

test('who may not write shipments sees the drafts, but opens none', async ({ app }) => {
  const lists = new ShipmentLists(app);
  await lists.open('aprovador');
  await expect(button(app, 'Materiais de Natal')).toBeVisible();
  await lists.chooseTab('Rascunho');
  // The row is awaited first. Otherwise the check that its button is hidden would also pass on a
  // list that is still empty.
  await expect(lists.row('Nova identidade visual')).toBeVisible();
  await expect(button(app, 'Nova identidade visual')).toBeHidden();
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('head office exports a shipment, and a page that comes late joins no other tab', async ({
    app,
    page,
    server,
  }) => {
    const lists = new ShipmentLists(app);
    await lists.open('admin');
    await app.see('ChecklistListingAdmPage');
    await expect(tabs(app)).toHaveText(['Ativo', 'Encerrado']);

    await lists.row('Materiais de Natal').getByRole('button', { name: 'Opções' }).click();
    await expect(app.sheet.entries).toHaveText([
      'Exportar lista',
      'Visualizar Lojas',
      'Gráficos',
      'Cancelar',
    ]);
    // Waiting for the download starts together with the choice; if it started afterwards, a quick
    // download could be missed.
    const [sheet] = await Promise.all([page.waitForEvent('download'), app.sheet.choose('Exportar lista')]);
    expect(sheet.suggestedFilename()).toBe('Materiais de Natal.xlsx');
    const { id } = sampleShipment(server.world.networks[0], 'Materiais de Natal');
    expect(server.received.map(({ path }) => path)).toContain(`/checklists/${id}/export`);

    // Only the request for the second page is held. It is released after the change of tab, so its
    // answer arrives late, and the two rows expected are those of 'Encerrado' alone.
    const { letGo } = await hold(page, /\/checklists\?.*page=2/);
    await lists.more.click();
    await lists.chooseTab('Encerrado');
    await lists.afterLoad(async () => letGo());
    await expect(lists.rows).toHaveCount(2);
    await expect(app.top).toContainText('Não há mais envios para mostrar');

    server.next(LIST, { status: 401 });
    await app.chooseTab('Ativo');
    await app.notice.acknowledge('Ops!');
    await app.see('HomePage');
  });
});
