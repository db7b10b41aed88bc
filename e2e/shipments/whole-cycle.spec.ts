/*
 * Takes one shipment through its whole life in three windows: head office plans it, the carrier
 * delivers it, the store reports units missing, and head office answers and resends them. The
 * steps depend on each other and on the page each window was left on, so they cannot be reordered
 * or run alone. Texts and amounts entered in one window are looked for in another. The figures are
 * followed to the end: five units sent, three received, two sent again, and one report in the
 * charts.
 */
import { chooseDays, dayFromToday } from '../support/calendar.ts';
import { DeliveryPage } from '../support/delivery-page.ts';
import { chooseFiles } from '../support/files.ts';
import { plainPhoto } from '../support/pictures.ts';
import { pressAndWait } from '../support/press.ts';
import { ReceiptPage } from '../support/receipt-page.ts';
import { Recipients } from '../support/recipients.ts';
import { ShipmentLists } from '../support/shipment-lists.ts';
import { ShipmentWizard } from '../support/shipment-wizard.ts';
import { ANIMATED, type App, expect, PHONE, test } from '../support/test.ts';

const SHIPMENT = 'Kit de inverno';
const REPORT = 'Vieram só três';
const REPLY = 'Os outros dois seguem amanhã';

const button = (app: App, name: string) => app.top.getByRole('button', { name });
const closeDialog = (app: App) => pressAndWait(app.dialog.getByRole('button', { name: /Fechar|Voltar/ }));

/** Each of twelve stores gets five units of two items. */
async function planAndPublish(admin: App): Promise<void> {
  const wizard = new ShipmentWizard(admin);
  await wizard.openNew();
  await wizard.describe(SHIPMENT);
  await wizard.next('Lojas');
  // The group has to hold twelve stores, among them the first one of the network, since the
  // delivery goes there.
  await new Recipients(admin.top).choose('Lojas piloto');
  await wizard.next('itens');
  await wizard.takeFromLibrary(2);
  for (const column of [0, 1]) {
    await wizard.cell(column, 0).click();
    // Enter moves to the cell below, so a click on the first row is enough to fill the column:
    // twelve lines of 5, done for both items.
    await admin.page.keyboard.type('5\n'.repeat(12));
  }
  await wizard.publish();
  await wizard.seeStep('Publicado');
  await wizard.button('Voltar para os envios').click();
  await admin.see('HomePage');
}

test.use(ANIMATED);

test('a shipment is planned, signed for, found short, resent and charted, each step on its own screen', async ({
  app: admin,
  openWindow,
  server,
}) => {
  // This store must also be the one that the login 'loja' belongs to, because the store's window
  // opens the same delivery later.
  const [{ name: storeName }] = server.world.networks[0].stores;
  await test.step('head office plans and publishes it', () => planAndPublish(admin));

  const carrier = await openWindow('transportadora', PHONE);

  await test.step('the carrier delivers to one store, against a signature', async () => {
    const delivery = new DeliveryPage(carrier);
    await delivery.open(SHIPMENT, storeName);
    await delivery.enterReceiver();
    await delivery.sign();
    await delivery.confirmDelivery();
    await expect(carrier.page.getByText('Entrega confirmada')).toBeVisible();
    await carrier.see('DeliverySelectStorePage');
  });

  const store = await openWindow('loja', PHONE);
  const [ownList, receipt] = [new ShipmentLists(store), new ReceiptPage(store)];
  // The shipment has two items, so the first and last cards are the ones that receipt.press
  // addresses as 0 and 1.
  const [short, complete] = [receipt.cards.first(), receipt.cards.last()];

  await test.step('the store takes one item and reports units of the other missing, with a photo', async () => {
    await store.goTo('ChecklistListingStorePage');
    // The s flag lets the dot cross line breaks, as the parts of a row may stand on separate
    // lines.
    await expect(await ownList.find(SHIPMENT)).toContainText(/NF: 4711.*Ana Prado.*Entregue/s);
    await ownList.openShipment(SHIPMENT);
    await receipt.press(0, 'Não', 'Quantidade divergente');
    // Three of the five units sent leaves two missing, the number that head office's card and the
    // resend form must show later.
    await short.getByLabel('Itens recebidos').fill('3');
    await short.getByLabel('Comentário').fill(REPORT);
    await receipt.press(0, 'Adicionar foto');
    const photo = await plainPhoto(store.page, 60, 40);
    await chooseFiles(store.page, () => store.sheet.choose('Subir da galeria'), photo);
    await expect(receipt.button('Foto 1', 0)).toBeVisible();
    await receipt.press(1, 'Sim');
    await receipt.save();
    // The list has to load again before it can show the changed status.
    await ownList.afterLoad(() => receipt.button('Voltar').click());
    await expect(await ownList.find(SHIPMENT)).toContainText('Problema reportado');
  });

  const lists = new ShipmentLists(admin);
  // Nothing is looked up until it is used, so this can be defined before head office has opened
  // the page. The text comes from 5 - 3 = 2.
  const reported = admin.top.getByRole('article').filter({ hasText: 'Faltam 2 itens' });

  await test.step('head office reads the report and comments on it', async () => {
    await admin.goTo('ChecklistListingAdmPage');
    await lists.openShipment(SHIPMENT);
    await admin.see('ChecklistListingSupplierStoresPage');
    await expect(lists.row(storeName)).toContainText(/4711.*Ana Prado/s);
    await lists.row(storeName).click();
    await expect(reported.getByRole('button', { name: 'Fotos: 1' })).toBeVisible();
    await reported.getByRole('button', { name: 'Problema reportado' }).click();
    await expect(admin.dialog).toContainText(REPORT);
    // Closed before the next button is pressed, since that one lies on the page behind the dialog.
    await closeDialog(admin);
    await reported.getByRole('button', { name: 'Comentários' }).click();
    await admin.dialog.getByRole('textbox').fill(REPLY);
    await admin.dialog.getByRole('button', { name: 'Enviar' }).click();
    await expect(admin.dialog.locator('pm-comment')).toContainText(REPLY);
    await closeDialog(admin);
  });

  await test.step('and sends the missing units again', async () => {
    // Goes on from the items page that the step before left open, with the same reported card.
    await reported.getByRole('checkbox').check();
    await button(admin, 'Reenviar itens').click();
    await button(admin, 'Previsão de entrega').click();
    await chooseDays(admin, dayFromToday(1));
    // The amount is already filled in with the two missing units. The check needs exactly one such
    // field, so it also fails if the complete item were offered for resending.
    await expect(admin.top.getByRole('article').getByRole('textbox')).toHaveValue('2');
    await button(admin, 'Fechar entrega').click();
    await admin.notice.acknowledge('programada para');
    await admin.see('ChecklistListingAdmPage');
  });

  await test.step('the store finds the resend and the comment', async () => {
    // Works without going to the list first, because the store's window returned there after
    // saving its receipt.
    await ownList.openShipment(SHIPMENT);
    await expect(short).toContainText(/ainda está em transporte.*Reenviado/s);
    await expect(complete).toContainText('Recebido');
    // The item received in full must not take on the state of the one that was sent again.
    await expect(complete).not.toContainText('em transporte');
    await receipt.press(0, /^Mensagens/);
    await expect(store.dialog).toContainText(REPLY);
  });

  await test.step('the dashboard tells all of it', async () => {
    const chart = (heading: string) => admin.top.locator('pm-chart-card', { hasText: heading });
    await lists.choose(SHIPMENT, 'Gráficos');
    await admin.see('ChecklistGraphicsPage');
    // With its resend the one store is waiting again, like the other eleven.
    await expect(chart('Status das entregas').getByRole('button').first()).toHaveText(/12\s+Em transporte/);
    await expect(chart('Problemas resolvidos').getByRole('button').first()).toHaveText(/1\s+Reenviado/);
    // Four cells in this order: the report counts once under its reason, not twice for the two
    // missing units.
    await expect(chart('Motivos dos problemas').getByRole('cell')).toHaveText(['', '0', '1', '0']);
    await expect(chart('Entregas no prazo')).toContainText('100,00%');
  });
});
