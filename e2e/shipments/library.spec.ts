/*
 * Checks how the items of a draft shipment are chosen, edited, photographed and created, in table
 * rows and in the dialogs of the workbench, and how its stores are chosen. Tests act in the
 * browser and then read the outcome straight from the server's world, which they also change
 * behind the page's back to imitate a colleague. Fields save themselves when left, so results are
 * often polled for. Queued answers have to be in place before the field is left or the button
 * pressed, and counting request bodies shows that nothing was created twice.
 */
import type { Locator } from '@playwright/test';
import { logisticsOf } from '../../server/company/shipments/logistics.ts';
import { chooseFiles } from '../support/files.ts';
import { withdraw } from '../support/permissions.ts';
import { plainPhoto } from '../support/pictures.ts';
import { Recipients } from '../support/recipients.ts';
import { ShipmentWizard } from '../support/shipment-wizard.ts';
import { sampleShipment } from '../support/shipments.ts';
import { bodiesTo } from '../support/requests.ts';
import { type App, expect, onDesktopAndPhone, PHONE, test } from '../support/test.ts';

const DRAFT = 'Kit liquidação de janeiro';
const FIRST_OF_DRAFT = 'Adesivo de vitrine Liquidação';
const OF_COLLEAGUE = 'Sacola Verão';

const networkOf = (app: App) => app.server.world.networks[0];
/**
 * The draft is looked up at each call, so names and stores read through it reflect the moment of
 * reading.
 */
const draftOf = (app: App) => sampleShipment(networkOf(app), DRAFT);
const namesInDraft = (app: App) => draftOf(app).items.map(({ name }) => name);
/**
 * The result can be undefined, which is why callers use ?. while waiting for an item and ! where
 * the sample data holds it.
 */
const stored = (app: App, name: string) => logisticsOf(networkOf(app)).library.named(name);

const field = (place: Locator, name: string) => place.getByRole('textbox', { name });
/**
 * The match is exact because names overlap: a loose 'Foto 5' would also find 'Excluir foto 5'.
 */
const button = (place: Locator, name: string) => place.getByRole('button', { name, exact: true });
const rows = (app: App) => app.top.locator('tr[pm-item-row]');
/**
 * Limited to the footer, since the table can hold a button with the same name that adds a row
 * instead.
 */
const confirm = (app: App) => button(app.top.locator('footer'), 'Adicionar itens');

/**
 * Waits for the first row and for the wizard to settle, so a test does not type into a page still
 * loading. The wizard is returned because its grid shows the shipment again after the
 * confirmation.
 */
async function openPage(app: App, by: 'Biblioteca' | 'Adicionar'): Promise<ShipmentWizard> {
  const wizard = new ShipmentWizard(app);
  await wizard.openDraft();
  await wizard.jumpTo('itens');
  await button(app.top, by).click();
  await expect(rows(app).first()).toBeVisible();
  await wizard.settle();
  return wizard;
}

/** Another user takes the draft's last item out and adds one, while this one's page is open. */
function changeByColleague(app: App): void {
  // From items A, B, C, D this leaves A, B, C and the colleague's item. The change goes directly
  // into the server's world, so the open page still shows D as chosen and knows nothing of the new
  // one.
  const draft = draftOf(app);
  draft.chooseItems([...draft.items.slice(0, -1), stored(app, OF_COLLEAGUE)!]);
}

async function openDialog(app: App, name: string): Promise<void> {
  await app.openWorkbench('library');
  await button(app.top, name).click();
}

/**
 * Ends once the file has been handed over. Callers must wait for the counter or a notice to learn
 * how the upload went.
 */
async function upload(app: App, press: Locator): Promise<void> {
  const photo = await plainPhoto(app.page, 40, 30);
  await press.click();
  await chooseFiles(app.page, () => app.sheet.choose('Subir da galeria'), photo);
}

onDesktopAndPhone(() => {
  test('items are changed in their rows, sorted and chosen for the shipment', async ({ app }) => {
    const wizard = await openPage(app, 'Biblioteca');
    await app.see('ItemListPage');
    // A locator is resolved at each use, so after sorting this is whichever row has come to the
    // top, not the item edited first.
    const first = rows(app).first();
    await expect(field(first, 'Nome')).toHaveValue(FIRST_OF_DRAFT);
    await expect(app.top.getByRole('switch', { checked: true })).toHaveCount(4);
    changeByColleague(app);

    await field(first, 'Nome').focus();
    // The digits are read as cents: 123456 becomes 1234.56.
    await field(first, 'Valor').fill('123456');
    await first.getByRole('switch').uncheck();
    await expect.poll(() => stored(app, FIRST_OF_DRAFT)?.value).toBe(1234.56);
    // The list must match in length too, so exactly one request was sent: passing through the name
    // without a change saves nothing.
    expect(bodiesTo(app.server, 'PUT /checklists/items/:id')).toMatchObject([{ resource: '' }]);

    await button(app.top, 'Código').click();
    await expect(field(first, 'Código')).toHaveValue('510');
    await first.getByRole('switch').check();
    await button(app.top, 'Código').click();
    await button(app.top, 'Valor').click();
    await expect(field(first, 'Valor')).toHaveValue('R$ 1.234,56');

    // A refused confirmation must keep the choice on the page, as the second press succeeds
    // without choosing again.
    app.server.next('PUT /checklists/:id/items', { status: 406 });
    await confirm(app).click();
    await app.notice.acknowledge('Erro ao atualizar');
    await confirm(app).click();
    await expect(wizard.grid).toContainText('Wobbler de prateleira Institucional');
    // Both users' changes survive. The colleague took out the last item and added OF_COLLEAGUE;
    // this user switched off the first and switched on the one with code 510. The confirmation
    // therefore has to apply this user's own changes to the current draft, because sending the
    // page's whole choice would undo the colleague's.
    expect(namesInDraft(app)).toEqual([
      'Cartaz A3 Liquidação',
      'Display de balcão Liquidação',
      OF_COLLEAGUE,
      'Wobbler de prateleira Institucional',
    ]);
  });

  test('an item gets its photos, up to five, and their description', async ({ app, isMobile }) => {
    // Object.assign changes the stored item and returns it, so item stays the server's own object
    // and later shows what the dialog saved.
    const item = Object.assign(stored(app, FIRST_OF_DRAFT)!, { photo: null });
    item.details = [];
    await openPage(app, 'Biblioteca');
    // Set after the page has loaded, which makes the page's copy outdated. Saving photos and
    // description must not write the old value back, hence the 7 expected at the end.
    item.value = 7;
    await button(app.top, `Fotos ${FIRST_OF_DRAFT}`).click();
    const count = app.dialog.getByRole('status');
    const add = button(app.dialog, 'Adicionar: Foto');
    await expect(count).toHaveText('0/5');
    await expect(button(app.dialog, 'Salvar')).toBeDisabled();
    // The phone layout has no cancel button, so the dialog is left there in another way.
    await expect(button(app.dialog, 'Cancelar')).toHaveCount(isMobile ? 0 : 1);

    app.server.next('PUT /checklists/items/:id', { status: 500 });
    await upload(app, add);
    await app.notice.acknowledge('Ops');
    // The counter starts at 1 because the failed upload before it must not count. Each new photo
    // also has to be scrolled into view.
    for (const photos of [1, 2, 3, 4]) {
      await upload(app, add);
      await expect(count).toContainText(`${photos}/5`);
      await expect(button(app.dialog, `Foto ${photos}`)).toBeInViewport({ ratio: 0.9 });
    }
    // The fifth photo is stored although its answer is lost. The notice appears, yet the counter
    // must show the limit and no sixth photo may be offered.
    app.server.next('PUT /checklists/items/:id/details', { lost: true });
    await upload(app, add);
    await app.notice.acknowledge('Ops');
    await expect(count).toContainText('VOCÊ ATINGIU O LIMITE:');
    await expect(add).toBeHidden();
    await button(app.dialog, 'Excluir foto 5').click();
    await app.notice.answer('Sim');
    await expect(count).toHaveText('4/5');
    await expect(button(app.dialog, 'Foto 1')).toBeInViewport({ ratio: 0.9 });
    await field(app.dialog, 'Descrição').fill('Na altura dos olhos');
    await app.checkAccess();

    await button(app.dialog, 'Salvar').click();
    await app.seeNoDialog();
    // Four photos are left after the deletion: one in the item's photo and three in its details.
    expect(item).toMatchObject({ caption: 'Na altura dos olhos', details: { length: 3 }, value: 7 });
    // The description is saved with one request for each of the three detail photos.
    expect(bodiesTo(app.server, 'PUT /checklists/details/:id')).toHaveLength(3);
    // The last save of the item must not carry picture data again, which a data: address in the
    // body would reveal.
    expect(JSON.stringify(bodiesTo(app.server, 'PUT /checklists/items/:id').at(-1))).not.toContain('data:');
    await expect(rows(app).first().locator('img')).toHaveAttribute('src', item.photo!);
  });
});

test.describe('on an iPhone', () => {
  // Applies to this group only: the phone's settings come first, then the user agent replaces
  // theirs.
  test.use({ ...PHONE, userAgent: 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_0 like Mac OS X) Mobile/15E148' });

  // With no photo 'Salvar' is disabled, and a phone shows no 'Cancelar', so 'Fechar' has to offer
  // the way out.
  test('the photos of an item that has none can be left', async ({ app }) => {
    stored(app, FIRST_OF_DRAFT)!.photo = null;
    await openPage(app, 'Biblioteca');
    await button(app.top, `Fotos ${FIRST_OF_DRAFT}`).click();
    await button(app.dialog, 'Fechar').click();
    await app.seeNoDialog();
  });
});

test('new rows are created once each, and join all that the shipment holds', async ({ app, page }) => {
  stored(app, FIRST_OF_DRAFT)!.isRemoved = true;
  await openPage(app, 'Adicionar');
  changeByColleague(app);
  // Read after the colleague's change, so the final comparison demands that the colleague's item
  // stays and the new ones follow it.
  const held = namesInDraft(app);
  const row = rows(app).last();
  // A row without a name is labelled by its number. Photos need an item to belong to, so the name
  // is asked for first.
  await button(row, 'Fotos 1').click();
  await app.notice.acknowledge('necessário primeiro o preenchimento do nome');
  // An item of this name exists already. The row must drop the name and leave nothing to confirm.
  await field(row, 'Nome').fill('Sacola Natal');
  await field(row, 'Nome').blur();
  await app.notice.acknowledge('Item já cadastrado');
  await expect(field(row, 'Nome')).toHaveValue('');
  await expect(confirm(app)).toBeDisabled();

  // Leaving the name starts the creation, and the delay keeps it running while code and value are
  // typed.
  app.server.next('POST /checklists/items', { delay: 1500 });
  await field(row, 'Nome').fill('Régua & fita #2');
  await field(row, 'Código').fill('77');
  await field(row, 'Valor').focus();
  await page.keyboard.type('12');
  await expect(page.locator('ion-toast')).toContainText('O novo item foi adicionado com sucesso.');
  // The toast arrives in the middle of typing. Focus and digits must survive it: '12' followed by
  // '50' makes 1250 cents, stored as 12.5.
  await page.keyboard.type('50');
  await button(row, 'Fotos Régua & fita #2').click();
  await expect(app.dialog.getByRole('status')).toHaveText('0/5');
  // The new item has a .png picture although the counter says 0/5, so that picture is not counted
  // as a photo. The upload then replaces it with a JPEG.
  expect(stored(app, 'Régua & fita #2')?.photo).toMatch(/\.png$/);
  await upload(app, button(app.dialog, 'Adicionar: Foto'));
  await expect(app.dialog.getByRole('status')).toHaveText('1/5');
  // Cancelling does not take the photo back, as it was stored when uploaded.
  await button(app.dialog, 'Cancelar').click();
  expect(stored(app, 'Régua & fita #2')).toMatchObject({
    code: '77',
    value: 12.5,
    photo: expect.stringMatching(/\.jpe?g$/),
  });

  app.server.next('POST /checklists/items', { delay: 1000 });
  // Adds a second row, and row now means that one because it is the last.
  await button(app.top.locator('table'), 'Adicionar itens').click();
  await expect(rows(app)).toHaveCount(2);
  await field(row, 'Código').fill('78');
  await confirm(app).click();
  await app.notice.acknowledge('Preencha os campos obrigatórios');
  await field(row, 'Nome').fill('Varal');
  // Pressed while the creation started by the name may still be waiting for its delayed answer.
  // The confirmation has to await it instead of creating the item again.
  await confirm(app).click();
  await expect.poll(() => namesInDraft(app)).toEqual([...held, 'Régua & fita #2', 'Varal']);
  // One request for each new item; the rejected 'Sacola Natal' must not have reached the server.
  expect(bodiesTo(app.server, 'POST /checklists/items')).toHaveLength(2);
});

test('a failed save interrupts no typing, and is repeated when a field is left', async ({ app, page }) => {
  await openPage(app, 'Biblioteca');
  const row = rows(app).first();
  app.server.next('PUT /checklists/items/:id', { status: 401 });
  await field(row, 'Código').fill('A-1');
  // Moving on leaves the code field and triggers the save that fails. Because the user is in
  // another field, the failure is told by a toast, which leaves the focus where it is.
  await field(row, 'Nome').focus();
  await expect(page.locator('ion-toast')).toContainText('Não foi possível salvar os dados do item.');
  await expect(field(row, 'Nome')).toBeFocused();
  expect(bodiesTo(app.server, 'PUT /checklists/items/:id')).toHaveLength(1);

  const item = stored(app, FIRST_OF_DRAFT)!;
  // Changed on the server only, before the save is repeated. The repetition must bring the code
  // across without overwriting this value, and the row then takes it over as 'R$ 7,50'.
  item.value = 7.5;
  await field(row, 'Nome').blur();
  await expect.poll(() => item.code).toBe('A-1');
  expect(item.value).toBe(7.5);
  await expect(field(row, 'Valor')).toHaveValue('R$ 7,50');
});

test('a failed save is told at once, also where no more code arrives', async ({ app, page }) => {
  await openPage(app, 'Adicionar');
  // From here on no further script can load, so the notice has to work with the code already in
  // the browser. Blocking earlier would keep the page itself from opening.
  await page.route('**/*.js', (route) => route.abort());
  app.server.next('POST /checklists/items', { status: 500 });
  await field(rows(app).last(), 'Nome').fill('Varal');
  await field(rows(app).last(), 'Nome').blur();
  await app.notice.acknowledge('Não foi possível salvar os dados do item.');
});

test('an item is no duplicate of itself when its name changes to capitals', async ({ app }) => {
  await openPage(app, 'Biblioteca');
  const name = FIRST_OF_DRAFT.toUpperCase();
  await field(rows(app).first(), 'Nome').fill(name);
  await field(rows(app).first(), 'Código').focus();
  // Comparing the name itself proves that the capitals were stored, even if the lookup should
  // ignore case.
  await expect.poll(() => stored(app, name)?.name).toBe(name);
});

test('rows that could not be saved are sent again by the confirmation, and created once', async ({ app }) => {
  const wizard = await openPage(app, 'Biblioteca');
  // The item is created but the page does not hear of it, so it reports a failure.
  app.server.next('POST /checklists/items', { lost: true });
  await button(app.top, 'Adicionar item').click();
  await field(rows(app).last(), 'Nome').fill('Varal');
  await field(rows(app).last(), 'Nome').blur();
  await app.notice.acknowledge('Não foi possível salvar os dados do item.');

  app.server.next('PUT /checklists/items/:id', { status: 500 });
  await field(rows(app).first(), 'Código').fill('A-1');
  await field(rows(app).first(), 'Código').blur();
  await app.notice.acknowledge('Não foi possível salvar os dados do item.');

  // One press has to settle both rows: the changed code is sent again, while the new item must be
  // recognised as existing already. A second POST would break the count below.
  await confirm(app).click();
  await expect(wizard.grid).toContainText('Varal');
  expect(stored(app, FIRST_OF_DRAFT)?.code).toBe('A-1');
  expect(bodiesTo(app.server, 'POST /checklists/items')).toHaveLength(1);
});

test('without the rights the library can only be chosen from', async ({ app }) => {
  withdraw(app, 'item_create', 'item_edit', 'item_delete');
  await openPage(app, 'Biblioteca');
  await expect(field(rows(app).first(), 'Nome')).not.toBeEditable();
  await expect(rows(app).first().getByRole('switch')).toBeEnabled();
  // Only the table's body is searched, as the sorting buttons in its head remain. Switches have a
  // role of their own and are not counted.
  await expect(app.top.locator('tbody').getByRole('button')).toHaveCount(0);
});

test('the dialog of the library creates, edits, deletes and chooses items', async ({ app, page }) => {
  await openDialog(app, 'Items');
  await button(app.dialog, 'Novo Item').click();
  const save = button(app.dialog, 'Salvar');
  const photo = await plainPhoto(page, 40, 30);
  await chooseFiles(page, () => app.dialog.locator('[pm-upload-tile]').click(), photo);
  await field(app.dialog, 'Nome do item').fill('Sacola Natal');
  await save.click();
  await app.notice.acknowledge('Item já cadastrado');
  await expect(save).toBeDisabled();
  // The duplicate is noticed without a request to create it, and saving stays disabled until the
  // name changes.
  expect(bodiesTo(app.server, 'POST /checklists/items')).toEqual([]);

  // Creating the item succeeds, but adding it to the shipment fails. The second press must
  // continue from there: it updates the existing item, so there is one POST and one PUT.
  app.server.next('PUT /checklists/:id/items', { status: 500 });
  await field(app.dialog, 'Nome do item').fill('Varal');
  await save.click();
  await app.notice.acknowledge('Não foi possível salvar os dados do item.');
  await app.checkAccess();
  await save.click();
  await app.notice.acknowledge('Item criado!');
  await expect(app.dialog.getByRole('checkbox', { name: 'Varal' })).toBeChecked();
  expect(bodiesTo(app.server, 'POST /checklists/items')).toHaveLength(1);
  expect(bodiesTo(app.server, 'PUT /checklists/items/:id')).toMatchObject([{ resource: '' }]);

  await button(app.dialog, 'Editar item: Varal').click();
  await field(app.dialog, 'Nome do item').fill('VARAL');
  await button(app.dialog, 'Adicione uma orientação...').click();
  await field(app.dialog, 'Descrição (opcional)').fill('Esticado');
  await save.click();
  await expect(button(app.dialog, 'Esticado')).toBeVisible();
  await button(app.dialog, 'Excluir Item').click();
  await app.notice.answer('Sim');
  await app.notice.acknowledge('Item excluído!');
  // The shipment had four items and 'Varal' made five; deleting it from the library also takes it
  // out of the shipment.
  expect(namesInDraft(app)).toHaveLength(4);

  await app.dialog.getByRole('checkbox', { name: 'Sacola Natal' }).check();
  await button(app.dialog, `Excluir: ${FIRST_OF_DRAFT}`).click();
  await app.notice.answer('Sim');
  await app.notice.acknowledge('Item excluído!');
  expect(namesInDraft(app)).toHaveLength(3);

  await field(app.dialog, 'Buscar Item').fill('SACOLA V');
  await expect(app.dialog.getByRole('checkbox')).toHaveCount(2);
  await app.dialog.getByRole('checkbox', { name: 'Sacola Verão' }).check();
  await app.checkAccess();
  await save.click();
  await app.notice.acknowledge('Itens atualizados');
  // Three items were left after the second deletion, so slice(3) shows just what this save has
  // added.
  expect(namesInDraft(app).slice(3)).toEqual(['Sacola Verão']);
});

test('the dialog of the stores restores the choice, inverts it and saves it', async ({ app }) => {
  const [kept, ...others] = draftOf(app).stores;
  await openDialog(app, 'Recipients');
  const recipients = new Recipients(app.dialog);
  const save = button(app.dialog, 'Salvar');
  // The dialog must open with the draft's stores ticked: the kept one and the others.
  await expect(app.dialog.getByRole('checkbox', { checked: true })).toHaveCount(others.length + 1);
  await app.dialog.getByRole('switch', { name: 'Desmarcar lojas' }).click();
  await expect(save).toBeDisabled();
  await recipients.store(kept.name).check();
  await app.checkAccess();

  // After the failure the choice must still be there, because the second press saves it without
  // ticking anything again.
  app.server.next('PUT /checklists/:id/stores', { status: 500 });
  await save.click();
  await app.notice.acknowledge('Não foi possível atualizar a lista de lojas do envio.');
  await save.click();
  await app.notice.acknowledge('A lista de lojas do envio foram atualizadas.');
  expect(draftOf(app).stores).toEqual([kept]);
  // The closing bracket matters: a store with id 7 must give "stores":[7], with no other id after
  // it.
  await expect(app.top.locator('output')).toContainText(`"stores":[${kept.id}]`);
});
