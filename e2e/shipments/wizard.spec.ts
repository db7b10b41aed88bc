/*
 * Drives the shipment wizard in a browser against a local server that lives in the test's own
 * process. A test presses and types on the screen, then checks both what the page shows and the
 * server's own shipment object, or the request bodies the server has received. A failure is
 * announced with `server.next` before the step whose request is to meet it. A colleague's work is
 * played by changing the shipment object directly, so the page learns of it only when it next
 * talks to the server.
 */
import dayjs from 'dayjs';
import type { LocalServer } from '../../server/server.ts';
import { chooseDays } from '../support/calendar.ts';
import { chooseFiles, type SentFile } from '../support/files.ts';
import { pressTwice } from '../support/press.ts';
import { Recipients } from '../support/recipients.ts';
import { ShipmentWizard } from '../support/shipment-wizard.ts';
import { sampleShipment } from '../support/shipments.ts';
import { fetchSheet, OLD_SHEET, sheetFile } from '../support/spreadsheets.ts';
import { bodiesTo, hold } from '../support/requests.ts';
import { type App, expect, onDesktopAndPhone, test } from '../support/test.ts';

/**
 * The stored shipment that most tests open. It starts with four items and the status RS, which the
 * test on unsaved quantities relies on.
 */
const DRAFT = 'Kit liquidação de janeiro';
const NOT_SAVED = 'Ocorreu um erro ao gravar as quantidades';

/**
 * This is the server's live object and not a copy of an answer: a change made to it is what the
 * page reads next, and what the page saves can be read from it.
 */
const shipmentOf = (server: LocalServer, name: string) => sampleShipment(server.world.networks[0], name);
const importFile = (app: App, file: SentFile) =>
  chooseFiles(app.page, () => app.top.getByRole('button', { name: 'Selecionar arquivo' }).click(), file);

/** The rows of the sheet that a press saves. */
async function downloaded(app: App, press: () => Promise<void>): Promise<string[][]> {
  // The wait is set up before the press, because a request sent before anybody waits for it would
  // be missed.
  const [request] = await Promise.all([app.page.waitForRequest(/\.xlsx/), press()]);
  return fetchSheet(request.url());
}

onDesktopAndPhone(() => {
  test('head office plans a shipment and publishes it', async ({ app, page, server }) => {
    const wizard = new ShipmentWizard(app);
    await wizard.openNew();
    await app.see('ChecklistCreatePage');
    await expect(wizard.button('Avançar')).toBeDisabled();
    // The step can be pressed although "Avançar" is disabled, and the answer is a notice instead
    // of a change of step.
    await wizard.step('Lojas').click();
    await app.notice.acknowledge('Todos os campos obrigatórios devem ser informados.');

    await wizard.describe('Kit de inverno');
    // A new shipment is offered an end five days from today. Only the date is computed: dayjs
    // leaves the digits of 18:00 as they stand.
    await expect(wizard.button('Data de término')).toContainText(
      dayjs().add(5, 'day').format('DD/MM/YYYY - 18:00'),
    );
    // Two quick presses may create only one shipment, which the count of POST bodies below
    // confirms.
    await pressTwice(wizard.button('Avançar'));
    await wizard.seeStep('Lojas');
    expect(bodiesTo(server, 'POST /checklists')).toHaveLength(1);
    // The lookup has to wait until here, as the server has no shipment of this name before the
    // POST.
    const shipment = shipmentOf(server, 'Kit de inverno');

    await new Recipients(app.top).choose('Lojas piloto');
    // One of the twelve stores in the group is taken out, which leaves the 11 that the footer
    // shows and the grid has as rows.
    await app.top.getByRole('switch').last().uncheck();
    await expect(app.top.locator('footer')).toContainText(/Lojas selecionadas\s*11/);
    await wizard.next('itens');
    await wizard.button('Baixar modelo').click();
    await app.notice.acknowledge('Por favor inclua pelo menos 1 item');
    await wizard.takeFromLibrary(2);
    await app.checkAccess();

    await wizard.cell(0, 0).click();
    // Each line break moves one store down, so eleven rounds fill the column of the first item: 11
    // × 3 = 33.
    await page.keyboard.type('3\n'.repeat(11));
    await expect(wizard.grid.locator('tfoot')).toContainText('Total (33)');
    await wizard.button(/^Publicar$/).click();
    await app.notice.acknowledge(`O item ${shipment.items[1].name} não tem quantidade`);
    // The first index of `cell` is the item and the second the store. One quantity is enough for
    // the second item, so the other ten stores can stay without it.
    await wizard.cell(1, 10).fill('2');
    // The answer to the publication gets lost, yet the wizard has to arrive at "Publicado", and
    // the server has to have published.
    server.next('PUT /checklists/:id/publish', { lost: true });
    await wizard.publish();
    await wizard.seeStep('Publicado');
    expect(shipment.status).toBe('AT');
    expect(shipment.lines.map(({ quantity }) => quantity)).toEqual([...Array(11).fill(3), 2]);
    await wizard.button('Voltar para os envios').click();
    await app.see('HomePage');
  });
});

test('a large grid is walked, typed in and sorted like a spreadsheet', async ({ app, page, server }) => {
  const shipment = shipmentOf(server, 'Nova identidade visual');
  const wizard = new ShipmentWizard(app);
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };
  await wizard.openStored(shipment.settings.name);
  await wizard.jumpTo('itens');
  await wizard.cell(0, 0).click();
  // The first cell takes 3, ignores the x and is raised to 4. The jumps then lead to the last of
  // 500 stores and the last of 50 items, where 75 loses its last digit and 7 remains.
  await press('3', 'x', 'Control+=', 'Control+ArrowDown', 'Control+ArrowRight', '7', '5', 'Backspace');
  await expect(wizard.cell(49, 499)).toBeFocused();
  await expect(wizard.cell(49, 499)).toBeInViewport({ ratio: 0.9 });
  // Cells far from the view are taken out of the document, so a test can only look at a cell after
  // moving near it.
  await expect(wizard.cell(0, 0)).toHaveCount(0);
  // From the last row the walk goes on in the first row of the same column. Lowering the empty
  // cell there gives 0, which reads as empty while the cell has the focus and as 0 once ArrowLeft
  // has left it.
  await press('ArrowDown', 'Control+-');
  await expect(wizard.cell(49, 0)).toHaveValue('');
  await press('ArrowLeft');
  await expect(wizard.cell(49, 0)).toHaveValue('0');
  // Two Tabs lead past the last column and back to the left edge. The first cell is drawn again
  // and still has its 4, so quantities must outlive the cells that show them.
  await press('Tab', 'Tab');
  await expect(wizard.cell(0, 0)).toHaveValue('4');
  await expect(app.top.getByRole('group', { name: 'Quantidade' })).toHaveAccessibleDescription(/Esc sai/);
  // Inside the grid Tab goes from cell to cell. Escape lets the next Tab leave it forwards, and
  // Shift+Escape does the same for Shift+Tab backwards.
  await press('Escape', 'Tab');
  await expect(wizard.button(/^Sair$/)).toBeFocused();
  await wizard.cell(0, 0).focus();
  await press('Shift+Escape', 'Shift+Tab');
  await expect(app.top.locator('pm-store-filter-bar :focus')).toBeVisible();
  await wizard.cell(0, 0).focus();
  await press('ArrowDown');
  await page.keyboard.type('12');
  // `insertText` puts the text in without key presses, as a paste would, so a filter on keys alone
  // would not see it. The decimals are dropped and 12 is saved.
  await page.keyboard.insertText(',00');
  await page.mouse.wheel(0, 8000);
  await expect(wizard.cell(0, 203)).toBeInViewport();

  // `toSorted` leaves the order of `shipment.stores` alone, which the indexes into the saved body
  // below depend on.
  const [last] = shipment.stores.toSorted((a, b) => (a.name < b.name ? 1 : -1));
  await wizard.grid.getByRole('button', { name: 'Nome', exact: true }).click();
  // After the press on "Nome" the store whose name comes last stands in row 0, so the 9 has to
  // land on `last`.
  await wizard.cell(1, 0).fill('9');
  // The search leaves few rows on the screen while saving, but the quantities of hidden stores
  // have to be saved as well.
  await app.top.getByRole('textbox', { name: 'Buscar' }).fill(last.name);
  await wizard.button('Salvar').click();
  // The lines are 4, 7, 12 and 9. The 0 is sent, too, but makes no line.
  await expect.poll(() => shipment.lines.length).toBe(4);
  expect(shipment.quantityOf(last, shipment.items[1])).toBe(9);
  const [{ stores }] = bodiesTo(server, 'PUT /checklists/:id/quantities');
  // The body keeps the shipment's own order of stores, whatever the grid is sorted by. Raised and
  // lowered quantities go out as numbers, typed ones as text.
  const cells = [stores[0].items[0], stores[0].items[49], stores[1].items[0], stores[499].items[49]];
  expect(cells.map(({ quantity }) => quantity)).toEqual([4, 0, '12', '7']);
});

test('quantities that were not saved hold back publication and removal, and outlive a reload and a colleague', async ({
  app,
  server,
}) => {
  const shipment = shipmentOf(server, DRAFT);
  const [first, second] = shipment.items;
  const wizard = new ShipmentWizard(app);
  await wizard.openStored(DRAFT);
  await wizard.jumpTo('itens');
  await wizard.cell(0, 0).fill('77');
  // Each way out of the unsaved grid has to stop at the same notice. In the first three rounds
  // saving the quantities fails, in the last one reading the shipment does.
  for (const [endpoint, attempt] of [
    ['PUT /checklists/:id/quantities', () => wizard.publish()],
    ['PUT /checklists/:id/quantities', () => wizard.button(`Remover: ${second.name}`).click()],
    ['PUT /checklists/:id/quantities', () => wizard.button('Biblioteca').click()],
    ['GET /checklists/:id', () => wizard.step('Descrição').click()],
  ] as const) {
    server.next(endpoint, { status: 500 });
    await attempt();
    await app.notice.acknowledge(NOT_SAVED);
  }
  // Nothing that was attempted went through: the draft is unpublished and has its four items.
  expect([shipment.status, shipment.items.length]).toEqual(['RS', 4]);
  await wizard.next('Lojas');
  await wizard.next('itens');
  await expect(wizard.cell(0, 0)).toHaveValue('77');

  const [store, left] = shipment.stores;
  const added = shipmentOf(server, 'Vitrine de verão').items[0];
  // The colleague gives the first store 108 of an item that this draft did not have, which adds
  // the item to the shipment.
  shipment.setQuantities(new Map([[store, new Map([[added, 108]])]]));
  server.next('PUT /checklists/:id/items', { lost: true });
  await wizard.button(`Remover: ${second.name}`).click();
  await app.notice.acknowledge('Item excluído com sucesso.');
  // Four items less the removed one plus the colleague's make four again, and the new one is last,
  // at index 3.
  await expect(wizard.cell(3, 0)).toHaveValue('108');
  expect(shipment.items).not.toContain(second);
  // The typed 77 has reached the server next to the colleague's 108, so neither has overwritten
  // the other.
  expect(shipment.quantityOf(store, first)).toBe(77);

  await wizard.cell(0, 1).fill('66');
  await wizard.cell(0, 2).fill('55');
  // The colleague takes out the second store, for which 66 has been typed but not saved.
  shipment.chooseStores(
    shipment.groups,
    shipment.stores.filter((one) => one !== left),
  );
  await wizard.button(/^Publicar$/).click();
  await app.notice.acknowledge(`descartadas: ${left.name}.`);
  // The discarded quantity has to be seen first, so this press must not go on to the question
  // whether to publish.
  await app.seeNoDialog();
  // With the second store gone the third moves up a row and brings its 55 along.
  await expect(wizard.cell(0, 1)).toHaveValue('55');

  await wizard.cell(0, 0).fill('44');
  shipment.chooseStores(shipment.groups, [store]);
  server.next('PUT /checklists/:id/quantities', { status: 500 });
  await wizard.button('Salvar').click();
  // One save has two things to report, and the notices come one after the other: first the
  // quantities of stores that are gone, then the failure itself.
  await app.notice.acknowledge('descartadas:');
  await app.notice.acknowledge(NOT_SAVED);
  // The wizard passed the description several times, but without a change there it has nothing to
  // save.
  expect(bodiesTo(server, 'PUT /checklists/:id')).toEqual([]);
});

test('a shipment goes to the stores on the screen, whatever a search hides and a save has missed', async ({
  app,
  server,
}) => {
  const shipment = shipmentOf(server, DRAFT);
  const [left, dropped, ...others] = shipment.stores;
  // The first store is taken out of every group, so it is a recipient only by itself and has to
  // appear under "Outras lojas".
  for (const group of shipment.groups) {
    Object.assign(group, { stores: group.stores.filter((store) => store !== left) });
  }
  const wizard = new ShipmentWizard(app);
  const recipients = new Recipients(app.top);
  const search = app.top.getByRole('textbox', { name: 'Buscar' });
  await wizard.openStored(DRAFT);
  await wizard.next('Lojas');
  await expect(recipients.section('Outras lojas')).toContainText(left.name);
  await wizard.next('itens');
  // The pattern ends after the number, so it matches the shipment itself and not its quantities.
  // Waiting for this answer keeps the check below from passing too early.
  const reading = app.page.waitForResponse(/\/api\/checklists\/\d+$/);
  await wizard.jumpTo('Lojas');
  await reading;
  expect(bodiesTo(server, 'PUT /checklists/:id/stores')).toEqual([]);
  // A colleague saves others.
  shipment.stores = server.world.networks[0].stores.slice(-3);
  await wizard.button('Salvar').click();
  // The list on the screen replaces the colleague's three stores. Sets are compared because the
  // order does not matter.
  await expect.poll(() => new Set(shipment.stores)).toEqual(new Set([left, dropped, ...others]));
  await wizard.settle();

  await recipients.store(dropped.name).uncheck();
  await search.fill('não existe');
  await expect(recipients.view).toContainText('Nada encontrado');
  // The store list fails to save, but the wizard still goes on to the items. The grid then counts
  // the server's stores, with the unchecked one among them: the others plus two.
  server.next('PUT /checklists/:id/stores', { status: 500 });
  await wizard.button('Avançar').click();
  await app.notice.acknowledge('Não foi possível atualizar a lista de lojas');
  await wizard.seeStep('itens');
  await expect(wizard.grid.locator('tfoot')).toContainText(`${others.length + 2} lojas`);
  await search.fill(others[0].code);
  await expect(wizard.grid.getByRole('row', { name: others[0].name })).toBeVisible();
  // Row 0 is the first row that the search leaves, here `others[0]`. The check at the end shows
  // that the 5 was kept for that store and not for the row.
  await wizard.cell(0, 0).click();
  await app.page.keyboard.type('5');
  await expect(wizard.cell(0, 0)).toHaveValue('5');
  await search.fill(dropped.code);
  await expect(wizard.grid.getByRole('row', { name: dropped.name })).toBeVisible();
  // This quantity is for a store that is already unchecked. It has to be given up, with a notice,
  // once the store list is saved at last.
  await wizard.cell(0, 0).fill('6');

  // Publishing first makes up for the failed save of the stores. That costs the 6, so the first
  // press ends with the notice and only the second publishes.
  await wizard.button(/^Publicar$/).click();
  await app.notice.acknowledge(`descartadas: ${dropped.name}.`);
  await app.seeNoDialog();
  await wizard.publish();
  await wizard.seeStep('Publicado');
  expect(new Set(shipment.stores)).toEqual(new Set([left, ...others]));
  expect(shipment.quantityOf(others[0], shipment.items[0])).toBe(5);
});

for (const name of [DRAFT, 'Kit volta às aulas']) {
  test(`${name}: a store that a colleague has added shows in both steps, and stays`, async ({
    app,
    server,
  }) => {
    const shipment = shipmentOf(server, name);
    const [dropped, ...others] = shipment.stores;
    // Any store of the network that the shipment lacks will do. The test needs at least one, which
    // the exclamation mark takes for granted.
    const added = server.world.networks[0].stores.find((store) => !shipment.stores.includes(store))!;
    const wizard = new ShipmentWizard(app);
    const recipients = new Recipients(app.top);
    await wizard.openStored(name);
    await wizard.next('Lojas');
    await recipients.store(dropped.name).uncheck();
    // The failed save leaves the unchecked store on the server, so the page now holds a choice of
    // its own that the next reading must not undo.
    server.next('PUT /checklists/:id/stores', { status: 500 });
    await wizard.button('Avançar').click();
    await app.notice.acknowledge('Não foi possível atualizar a lista de lojas');

    shipment.chooseStores(shipment.groups, [...shipment.stores, added]);
    await wizard.jumpTo('Lojas');
    // The two changes are merged: the colleague's store appears checked, and the one unchecked
    // here stays so.
    await expect(recipients.store(added.name)).toBeChecked();
    await expect(recipients.store(dropped.name)).not.toBeChecked();
    await wizard.next('itens');
    await expect(wizard.grid.locator('tfoot')).toContainText(`${others.length + 1} lojas`);
    expect(new Set(shipment.stores)).toEqual(new Set([...others, added]));
  });
}

test('a press on "Sair" while a save is about to fail does not leave what was typed', async ({
  app,
  page,
  server,
}) => {
  const wizard = new ShipmentWizard(app);
  await wizard.openStored(DRAFT);
  await wizard.name.fill('Kit de verão');
  // The place is measured while the button is free. A locator's click would wait until nothing
  // covers the button, whereas the mouse presses at once.
  const { x, y } = (await wizard.button('Sair').boundingBox())!;
  // Set only after the shipment is open, since the reading would otherwise use up the one request
  // that is held.
  const { letGo } = await hold(page, '**/checklists/*', { times: 1 });
  server.next('PUT /checklists/:id', { status: 500 });
  await wizard.button('Salvar').click();
  await app.notice.keepLoadingUnseen();
  await page.mouse.click(x + 10, y + 10);
  // The failure arrives after the press on "Sair", so the wizard has to decide about leaving while
  // it does not yet know how the save ends.
  letGo();
  await app.notice.acknowledge('Ocorreu um erro ao gravar');
  await expect(wizard.name).toHaveValue('Kit de verão');
});

test('what could not be read is not saved over', async ({ app, server }) => {
  const wizard = new ShipmentWizard(app);
  server.next('GET /checklists/:id/quantities', { status: 500 });
  // The groups stay away for a minute, so the test walks through the steps with neither quantities
  // nor groups loaded.
  server.next('POST /groups/list', { delay: 60_000 });
  await wizard.openStored(DRAFT, { failing: true });
  await expect(app.notice.shown).toContainText('Não foi possivel carregar o envio.');
  await app.notice.answer('Fechar');
  await wizard.next('Lojas');
  await wizard.jumpTo('Descrição');
  await wizard.jumpTo('itens');
  await wizard.jumpTo('Descrição');
  // The prefix covers the settings, stores, items, quantities, imports and the publication alike.
  expect(server.received.filter(({ endpoint }) => endpoint.startsWith('PUT /checklists'))).toEqual([]);
});

test('a shipment without a carrier gets the only one there is', async ({ app, page, server }) => {
  const shipment = shipmentOf(server, DRAFT);
  const { carrier } = shipment.settings;
  // The carrier was kept in a variable first, because the check at the end asks for that very
  // object.
  shipment.revise({ ...shipment.settings, carrier: null });
  await page.route('**/suppliers/company', (route) => route.fulfill({ json: { data: [carrier] } }));
  const wizard = new ShipmentWizard(app);
  await wizard.openStored(DRAFT);
  await wizard.next('Lojas');
  expect(shipment.settings.carrier).toBe(carrier);
});

test('a running shipment keeps its start and what a colleague changes, and a refusal keeps the step', async ({
  app,
  server,
}) => {
  const shipment = shipmentOf(server, 'Materiais de Natal');
  const { settings } = shipment;
  const end = dayjs().add(40, 'day');
  const wizard = new ShipmentWizard(app);
  server.next('GET /checklists/:id', { status: 500 });
  await wizard.openStored(settings.name, { failing: true });
  await app.notice.answer('Tentar Novamente');
  await expect(wizard.button('Data de início')).toBeDisabled();
  await wizard.button('Data de término').click();
  await chooseDays(app, end.format('YYYY-MM-DD'));
  await expect(app.dialog).toContainText('Selecione a hora de término:');
  // Escape skips the question about the hour. The chosen day is kept, and the pattern below ends
  // with the date, so no hour may follow it.
  await app.page.keyboard.press('Escape');
  await expect(wizard.button('Data de término')).toHaveText(new RegExp(`${end.format('DD/MM/YYYY')}$`));

  const description = '<p>Na doca <b>2</b></p>';
  // The page still has the old description. Its save has to send the colleague's new one along
  // with the end chosen here, and the start as it was.
  shipment.revise({ ...settings, description });
  server.next('PUT /checklists/:id', { status: 406, body: { message: 'Prazo <b>longo</b>' } });
  await wizard.button('Avançar').click();
  // The server's message is shown as plain text, tags included, with a full stop added.
  await app.notice.acknowledge('Prazo <b>longo</b>.');
  await wizard.seeStep('Descrição');
  expect(bodiesTo(server, 'PUT /checklists/:id')).toMatchObject([
    { startDate: settings.start, endDate: end.format('YYYY-MM-DD'), description },
  ]);
  await expect(app.top.getByRole('textbox', { name: 'Descrição' })).toHaveText('Na doca 2');

  await wizard.jumpTo('itens');
  server.next('PUT /checklists/:id/publish', { status: 500 });
  await wizard.publish();
  await app.notice.acknowledge('Ocorreu um erro ao gravar os dados.');
  await wizard.seeStep('itens');
});

test('stores and quantities go out as spreadsheets and come back changed', async ({ app, server }) => {
  const shipment = shipmentOf(server, DRAFT);
  const wizard = new ShipmentWizard(app);
  await wizard.openStored(DRAFT);
  await wizard.next('Lojas');
  // The same content under another extension is refused by its name alone.
  await importFile(app, { ...OLD_SHEET, name: 'lojas.csv' });
  await app.notice.acknowledge('São aceitas apenas as extensões XLS e XLSX.');
  await new Recipients(app.top).choose('Outlets');
  await importFile(app, OLD_SHEET);
  const model = await downloaded(app, () => app.notice.answer('FAZER DOWNLOAD DO MODELO'));
  await wizard.settle();
  // The first row of the model is the heading, so the stores are one fewer than the rows. The word
  // boundary keeps 12 from matching 123.
  await expect(app.top.locator('footer')).toHaveText(new RegExp(`selecionadas\\s*${model.length - 1}\\b`));
  // The heading and three stores are kept, and a store with an unknown code is added: three are
  // selected and one is reported as a problem.
  await importFile(app, await sheetFile([...model.slice(0, 4), ['0000', 'Loja que fechou']]));
  await expect(app.top.locator('footer')).toContainText(/selecionadas\s*3\s*Importações com problema\s*1/);
  await expect(app.top.getByRole('row', { name: 'Loja que fechou' })).toContainText('#0000');
  await app.checkAccess();

  await wizard.next('itens');
  await wizard.cell(0, 0).fill('77');
  server.next('PUT /checklists/:id/quantities', { status: 500 });
  // The sheet is to contain what was typed, so the quantities are saved first, and a failed save
  // gives no sheet.
  await wizard.button('Baixar modelo').click();
  await app.notice.acknowledge(NOT_SAVED);
  const sheet = await downloaded(app, () => wizard.button('Baixar modelo').click());
  expect(sheet[1][2]).toBe('77');
  const added = shipmentOf(server, 'Vitrine de verão').items[0];
  // Columns 0 and 1 are the code and name of the store, and the items start at 2. A new heading at
  // the end brings in an item that the shipment lacks.
  sheet[0].push(added.name);
  sheet[1].push('8');
  // Row 2 and column 2, counted from zero, are C3 in a spreadsheet, the address that the notice
  // names. The other cells are imported all the same.
  sheet[2][2] = '<i>dez</i>';
  sheet[3][2] = '41';
  await importFile(app, await sheetFile(sheet));
  await app.notice.acknowledge('C3 - "<i>dez</i>" não é uma quantidade.');
  await expect(wizard.cell(4, 0)).toHaveValue('8');
  // The imported item is so far only on the screen; it reaches the shipment with "Salvar".
  expect(shipment.items).toHaveLength(4);
  await wizard.button('Salvar').click();
  await expect.poll(() => shipment.quantityOf(shipment.stores[0], added)).toBe(8);
  expect(shipment.quantityOf(shipment.stores[2], shipment.items[0])).toBe(41);
});

test('stores that were imported and could not be read back are read on the return to their step', async ({
  app,
  server,
}) => {
  const shipment = shipmentOf(server, DRAFT);
  const wizard = new ShipmentWizard(app);
  await wizard.openStored(DRAFT);
  await wizard.next('Lojas');
  const model = await downloaded(app, () => wizard.button('Baixar modelo').click());
  await wizard.settle();
  // The import itself succeeds and only the reading after it fails, so the screen is behind the
  // server.
  server.next('GET /checklists/:id', { status: 500 });
  await importFile(app, await sheetFile(model.slice(0, 4)));
  await expect(app.notice.shown).toContainText('Não foi possivel carregar o envio.');
  await app.notice.answer('Fechar');

  await wizard.jumpTo('Descrição');
  await wizard.next('Lojas');
  await expect(app.top.locator('footer')).toContainText(/selecionadas\s*3/);
  await wizard.next('itens');
  // Moving on must not save the outdated list over the three imported stores.
  expect(shipment.stores).toHaveLength(3);

  await wizard.jumpTo('Lojas');
  // The page hears nothing of this import and reports that it was not finished, yet the server has
  // carried it out: the grid shows the two stores that follow the heading.
  server.next('PUT /checklists/:id/import/store', { lost: true });
  await importFile(app, await sheetFile(model.slice(0, 3)));
  await app.notice.acknowledge('Não foi possível concuir a importação');
  await wizard.next('itens');
  await expect(wizard.grid.locator('tfoot')).toContainText('2 lojas');
});
