/*
 * Covers the carrier's side on a phone: the shipment list, the notification bell, the choice of a
 * store to deliver to, and the full list of stores with its call button. Each test opens the list
 * anew as the carrier and goes on from there. Replies queued with server.next stand in for one
 * request each, so they come right before the action that sends it. Together the tests show that a
 * failure leaves the rows usable, except that a 401 on the shipment list ends at the login page.
 */
import { pullDown } from '../support/pull-down.ts';
import { ShipmentLists } from '../support/shipment-lists.ts';
import { samplePart } from '../support/shipments.ts';
import { expect, PHONE, test } from '../support/test.ts';

const LIST = 'GET /checklists/supplier/list';

test.use(PHONE);

test('a carrier keeps its session through a failure, and follows its rights', async ({
  app,
  page,
  server,
}) => {
  const lists = new ShipmentLists(app);
  await lists.open('transportadora');
  await app.see('ChecklistListingSupplierPage');
  await expect(lists.row('Kit volta às aulas').locator('store-progress')).toHaveText('Pendentes 12');
  await expect(app.top).toContainText('Todos os envios estão listados.');

  server.next(LIST, { status: 500 });
  await app.top.getByRole('textbox', { name: 'Buscar envio' }).fill('Natal');
  await app.notice.acknowledge('Ops!');
  await expect(lists.rows).toHaveCount(10);

  // The pull reloads the rights along with the list. With this single right one button remains in
  // all the rows, the options menu, whose only action is Entregas.
  server.next('GET /user/permissions', { body: { data: ['checklist_delivery_create'] } });
  await lists.afterLoad(() => pullDown(page));
  await expect(lists.rows.getByRole('button')).toHaveCount(1);
  await lists.rows.getByRole('button', { name: 'Opções' }).click();
  await expect(app.sheet.entries).toHaveText(['Entregas', 'Cancelar']);
  await app.sheet.choose('Entregas');
  await app.see('DeliveryOptionsPage');
  await expect(app.top.locator('ion-content').getByRole('button')).toHaveText(['Registrar entrega']);

  // The same request that failed with 500 above now gets a 401, and this time the app goes to the
  // login page instead of keeping the list.
  server.next(LIST, { status: 401 });
  await app.top.getByRole('button', { name: 'Voltar' }).click();
  await expect(page).toHaveURL(/LoginPage/);
});

test("a carrier's bell counts once the notification centre has closed", async ({ app, server }) => {
  const bell = app.top.getByRole('button', { name: 'Notificações' });
  await new ShipmentLists(app).open('transportadora');
  expect(server.received.map(({ endpoint }) => endpoint)).not.toContain('POST /notifications/list');

  await bell.click();
  await app.notice.acknowledge('Não há mais nada para mostrar.');
  // Leaving the centre fetches the count, so the reply is queued before Voltar. Unread is 130 - 30
  // = 100, which is above 99 and shows as 99+.
  server.next('POST /notifications/list', { body: { data: [], total: 130, totalRead: 30 } });
  await app.top.getByRole('button', { name: 'Voltar' }).click();
  await expect(bell.locator('pm-count')).toHaveText('99+');

  await app.top.getByRole('button', { name: 'Perfil' }).click();
  await expect(app.page).toHaveURL(/ProfilePage/);
});

test('a carrier delivers where something is on its way, and elsewhere chooses what to bring', async ({
  app,
}) => {
  const lists = new ShipmentLists(app);
  await lists.open('transportadora');
  await lists.openDeliveries('Materiais de Natal', 'Registrar entrega');
  await app.see('DeliverySelectStorePage');
  await expect(app.top.locator('delivery-head')).toContainText(
    /De: Transportes Andorinha.*45 lojas \| 4 itens/,
  );

  // The badge of the store decides where its button leads: to a new delivery while something is on
  // its way, otherwise to the items to choose from.
  for (const [badge, next] of [
    ['Em transporte', /DeliveryCreatePage/],
    ['Problema reportado', /ChecklistSupplierItemsPage/],
  ] as const) {
    await lists.row(badge).first().getByRole('button').click();
    await expect(app.page).toHaveURL(next);
    await lists.goBack();
  }
});

test('a carrier goes through all stores of a shipment and calls one', async ({ app, page, server }) => {
  const { store } = samplePart(server.world.networks[0], 'Materiais de Natal');
  const lists = new ShipmentLists(app);
  await lists.open('transportadora');
  await lists.openDeliveries('Materiais de Natal', 'Ver lojas');
  await app.see('DeliveriesPage');

  server.next('GET /checklists/:id/all', { status: 401 });
  await lists.more.click();
  await app.notice.acknowledge('Ocorreu um erro, tente novamente mais tarde!');
  await lists.afterLoad(() => lists.more.click());
  await expect(lists.rows).toHaveCount(20);
  // After the 401 the second try must ask for page 2 again, not for page 3.
  expect(server.received.findLast(({ path }) => path.endsWith('/all'))!.query.get('page')).toBe('2');

  await lists.afterLoad(() => app.top.getByRole('textbox', { name: 'Buscar Loja' }).fill(store.name));
  // The array fixes the number and order of the chips over all rows, so chips of a further store
  // would fail here.
  await expect(lists.rows.locator('.pm-chip')).toHaveText(['Entregue', 'Falta conferir']);
  await expect(app.top).toContainText('Não há mais lojas para mostrar');

  // Writes the address into the page title instead of opening it, which lets the test read the
  // number to be called. It must be in place before the call entry is chosen.
  await page.evaluate(() => (window.open = (address) => ((document.title = String(address)), null)));
  await lists.rows.getByRole('button', { name: 'Ligar para' }).click();
  await app.sheet.choose(/\d{4}/);
  await expect(page).toHaveTitle(/^tel:\d{10,}$/);

  await lists.openStore(store.name);
  await expect(page).toHaveURL(/ChecklistSupplierItemsPage/);
});
