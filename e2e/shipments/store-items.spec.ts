/*
 * Shows the items of one store as the carrier, head office and a director see them, and what each
 * can do there: send items again, cancel, filter, comment and read the history. Most tests enter
 * through openItems, which puts a notification into the server and follows it in the browser;
 * openResend instead comes by way of a delivery and stops at a filled-in resend form. Both start
 * from the server's own record of the store, so cards are found by its items and results are
 * compared with its lines. Faults planted with server.next apply to the coming request of the
 * named kind.
 */
import dayjs from 'dayjs';
import { notify } from '../../server/company/notifications/notifications.ts';
import type { Line } from '../../server/company/shipments/line.ts';
import type { StorePart } from '../../server/company/shipments/store-part.ts';
import { chooseDays, dayFromToday } from '../support/calendar.ts';
import { chooseFiles } from '../support/files.ts';
import { requestsTo } from '../support/requests.ts';
import { ShipmentLists } from '../support/shipment-lists.ts';
import { samplePart } from '../support/shipments.ts';
import { type App, expect, PHONE, test } from '../support/test.ts';

const ITEMS = 'GET /checklists/stores/:id/items';
const COMMENTS = 'GET /checklists/stores/:id/items/:itemId/comments';

/** Follows a notification to the sample store's items, and to the thread of one of them where `line` tells its place. */
async function openItems(app: App, login: string, shipment: string, line?: number): Promise<StorePart> {
  const [network] = app.server.world.networks;
  const part = samplePart(network, shipment);
  const title = 'Abra estes itens';
  // Picks the readers by the part of their address before the @. At least one must match, because
  // the first is asked below whether they belong to the carrier.
  const readers = network.people.filter(({ email }) => email.startsWith(`${login}@`));
  // The item's place is compared with undefined and not tested for truth, since 0 is a valid place
  // and opens the thread of the first item.
  notify(network, readers, 'NewChecklistCommentNotification', {
    title,
    checklist_id: part.shipment.id,
    checklist_store_id: part.id,
    item_id: line === undefined ? undefined : part.lines[line].id,
  });
  // The application is opened after the notification has been created, so that the first load of
  // the page already contains it.
  await app.open(login);
  await app.goTo('NotificationsPage');
  // The carrier has so few notifications that their end is in sight at once.
  if (readers[0].isSupplier) await app.notice.acknowledge('Não há mais nada');
  await app.top.getByRole('button', { name: title }).click();
  await expect(app.page).toHaveURL(/ChecklistSupplierItemsPage/);
  return part;
}

async function chooseDay(app: App, daysFromToday: number): Promise<void> {
  await button(app, 'Previsão de entrega').click();
  await chooseDays(app, dayFromToday(daysFromToday));
}

/** The carrier has come to deliver, where nothing is on its way, and brings again what had not arrived. */
async function openResend(app: App): Promise<Line> {
  // Returns the line that had not arrived, with its resend form open and dated today. The form is
  // not sent, so callers can plant a fault first.
  const { store, lines } = samplePart(app.server.world.networks[0], 'Vitrine de verão');
  const lost = lines[2];
  const lists = new ShipmentLists(app);
  await lists.open('transportadora');
  await lists.openDeliveries('Vitrine de verão', 'Registrar entrega');
  await lists.openStore(store.name);
  await card(app, lost).getByRole('checkbox').check();
  await button(app, 'Reenviar itens').click();
  await chooseDay(app, 0);
  return lost;
}

/**
 * The exact name keeps an item from matching another whose name contains it. The button finder
 * below is looser on purpose of use: 'Filtrar' also finds 'Filtrar 1 resultado'.
 */
const card = (app: App, { item }: Line) => app.top.getByRole('article', { name: item.name, exact: true });
const button = (app: App, name: string) => app.top.getByRole('button', { name });

test.describe('on a phone', () => {
  test.use(PHONE);

  test('the carrier sees the problems of a store and sends two items again, once', async ({
    app,
    server,
  }) => {
    const { lines } = await openItems(app, 'transportadora', 'Vitrine de verão');
    const [damaged, incomplete, lost, received] = lines;
    await expect(card(app, damaged)).toContainText('1 Item avariado');
    await expect(card(app, incomplete)).toContainText('Falta 1 item');
    await expect(card(app, lost)).toContainText('Não recebido');
    await expect(card(app, received).getByRole('checkbox')).toHaveCount(0);
    await expect(card(app, received)).not.toContainText('Cancelar item');
    // Polled, because the line changes on the server as a result of the carrier's visit, which may
    // come later than the cards.
    await expect.poll(() => damaged.code).toBe('AN');
    await expect(button(app, 'Reenviar itens')).toHaveCount(0);
    // The cards are tapped from the last to the first, but the request further down lists them in
    // the order of the store's items. Tapping selects and must not lead to another page.
    for (const line of [lost, incomplete, damaged]) await card(app, line).locator('.upper').click();
    await app.see('ChecklistSupplierItemsPage');
    await button(app, 'Reenviar itens').click();
    await app.see('ChecklistListingSupplierResendPage');

    const send = button(app, 'Fechar entrega');
    await expect(send).toBeDisabled();
    await button(app, 'Previsão de entrega').click();
    await chooseDays(app, dayFromToday(2));
    const quantity = card(app, lost).getByRole('textbox');
    await expect(quantity).toHaveValue(String(lost.quantity));
    // One unit more than planned is the smallest quantity too many, and it blocks sending.
    await quantity.fill(String(lost.quantity + 1));
    await expect(card(app, lost)).toContainText('maior que a prevista');
    await expect(send).toBeDisabled();
    // From an empty field, one press on 'Aumentar' gives 1, the quantity expected in the request.
    // The incomplete item is then taken out, so it is missing from the request and stays 'AN'.
    await quantity.fill('');
    await card(app, lost).getByRole('button', { name: 'Aumentar' }).click();
    await card(app, incomplete).getByRole('button', { name: 'Remover' }).click();
    await app.notice.answer('Excluir');

    server.next('PUT /checklists/stores/:id/resend', { status: 401 });
    await send.click();
    await app.notice.acknowledge('Não foi possível reenviar os itens.');
    // The double click must send a single request. With the refused attempt before it, that makes
    // the two counted below.
    await send.dblclick();
    await app.notice.acknowledge(`programada para ${dayjs(dayFromToday(2)).format('DD/MM/YYYY')}.`);
    await expect(app.page).toHaveURL(/ChecklistListingSupplierPage/);
    const resends = server.received.filter(({ path }) => path.endsWith('/resend'));
    expect(resends).toHaveLength(2);
    expect(resends[1].body).toEqual({
      quantities: [damaged, lost].map(({ id }) => ({ item_id: id, quantity: 1 })),
      delivery_date: dayFromToday(2),
    });
    expect(lines.slice(0, 3).map(({ code }) => code)).toEqual(['RN', 'AN', 'RN']);
  });

  test('the carrier who brings an item again goes from its resend on to the delivery', async ({ app }) => {
    const lost = await openResend(app);
    await button(app, 'Fechar entrega').click();
    // A resend dated today leads straight on to the delivery, while the one planned two days ahead
    // returned to the list of shipments.
    await app.see('DeliveryCreatePage');
    expect(lost.code).toBe('RN');

    await button(app, 'Voltar').click();
    // Going back skips the form that was already sent, so the same item cannot be sent again from
    // there.
    await app.see('ChecklistSupplierItemsPage');
    await expect(card(app, lost)).toContainText('Reenviado');
    await expect(card(app, lost).getByRole('checkbox')).toHaveCount(0);
  });

  // Two ways to change the form after a failed attempt; the loop below makes a test of each.
  const CORRECTIONS: Record<string, (app: App, line: Line) => Promise<unknown>> = {
    'other units': (app, line) => card(app, line).getByRole('button', { name: 'Diminuir' }).click(),
    'another day': (app) => chooseDay(app, 1),
  };
  for (const [name, correct] of Object.entries(CORRECTIONS)) {
    test(`what is on its way already is not told as resent with ${name}`, async ({ app }) => {
      const lost = await openResend(app);
      // The resend takes effect but its reply is lost, and the question about the item's status
      // that would reveal this is dropped as well. The page can only report a failure at this
      // point.
      app.server.next('PUT /checklists/stores/:id/resend', { lost: true });
      app.server.next('GET /checklists/stores/:id/items/:itemId/status', { drop: true });
      await button(app, 'Fechar entrega').click();
      await app.notice.acknowledge('Não foi possível reenviar os itens.');
      await correct(app, lost);
      // The form now differs from what was really sent, so success would be a false message. The
      // page finds the item already on its way, takes its card out and sends no second resend,
      // which leaves one request in all.
      await button(app, 'Fechar entrega').click();
      await app.notice.acknowledge('Não foi possível reenviar os itens.');
      await expect(card(app, lost)).toHaveCount(0);
      expect(requestsTo(app.server, 'PUT /checklists/stores/:id/resend')).toHaveLength(1);
    });
  }
});

test('head office cancels an item, pages and filters', async ({ app, page, server }) => {
  const { lines } = await openItems(app, 'admin', 'Kit completo de liquidação');
  const cards = app.top.getByRole('article');
  const cancel = async (reason: string) => {
    await card(app, lines[0]).getByRole('button', { name: 'Cancelar item' }).click();
    await app.dialog.getByRole('textbox').fill(reason);
    await app.dialog.getByRole('button', { name: 'Cancelar envio' }).click();
  };
  // A reason made only of blanks closes the dialog without cancelling anything; the same item can
  // still be cancelled below. A real reason is stored as typed, including its outer spaces.
  await cancel(' \n');
  await app.seeNoDialog();
  server.next('PUT /checklists/stores/:id/items/:itemId/cancel', { status: 500 });
  await cancel('Esgotou');
  await app.notice.acknowledge('Não foi possível efetuar o cancelamento');
  await cancel(' Esgotou ');
  await app.notice.acknowledge(`#${lines[0].item.code} - ${lines[0].item.name} foi cancelado.`);
  expect(lines[0].last).toMatchObject({ code: 'CN', justification: ' Esgotou ' });
  // The cancelled item leaves nine of the ten on the first page. After the next page there are 11,
  // which is the 12 items less this one, so paging neither skips nor repeats any.
  await expect(cards).toHaveCount(9);

  server.next(ITEMS, { status: 500 });
  await button(app, 'Ver mais').click();
  await app.notice.acknowledge('Não foi possivel carregar os itens.');
  await button(app, 'Ver mais').click();
  await expect(app.top).toContainText('Não há mais itens');
  await expect(cards).toHaveCount(11);

  await button(app, 'Filtrar').click();
  await app.dialog.locator('ion-select').click();
  await page.getByRole('radio', { name: 'Recebido' }).click();
  await page.getByRole('button', { name: 'Ok' }).click();
  await app.dialog.getByRole('button', { name: 'Aplicar' }).click();
  await expect(app.top).toContainText('Nenhuma entrega ainda');
  await button(app, 'Filtrar').click();
  await app.checkAccess();
  await app.dialog.getByRole('textbox').fill(lines[3].item.name);
  await app.dialog.getByRole('button', { name: 'Aplicar' }).click();
  // One card although 'Recebido' had found none, so that earlier choice no longer applies.
  await expect(cards).toHaveCount(1);
  await button(app, 'Filtrar').click();
  await app.dialog.getByRole('button', { name: 'Fechar' }).click();
  // Closing the dialog keeps the filter, and the button tells the number of results. 'Cancelar'
  // removes it and loads the first page anew, with ten of the remaining 11 items.
  await button(app, 'Filtrar 1 resultado').click();
  await app.dialog.getByRole('button', { name: 'Cancelar' }).click();
  await expect(cards).toHaveCount(10);
});

test('a notification opens the thread of an item, and its card tells the history', async ({
  app,
  page,
  server,
}) => {
  const [line] = (await openItems(app, 'diretor', 'Displays de balcão', 0)).lines;
  await expect(app.dialog.locator('pm-comment')).toHaveCount(3);
  await app.dialog.getByRole('button', { name: 'Adicionar foto' }).click();
  await chooseFiles(page, () => app.sheet.choose('Subir da galeria'), 'server/files/photos/rack-1.jpg');
  await app.notice.answer('Enviar');
  await app.dialog.getByRole('textbox').click();
  // The tags must appear as typed and not turn into bold text.
  await app.dialog.getByRole('textbox').fill('Use o <b>outro</b>');
  await app.dialog.getByRole('button', { name: 'Enviar' }).click();
  await expect(app.dialog.locator('.own').last()).toContainText('Use o <b>outro</b>');
  // Three comments existed before, so the slice keeps the new ones. Photo and text are sent as
  // separate comments, in this order.
  expect(line.comments.slice(3).map(({ text, image }) => [!!text, !!image])).toEqual([
    [false, true],
    [true, false],
  ]);

  // The store answers while the thread is open. The reload fails, so the reader has not seen the
  // answer, and the card counts it as unread.
  line.comment(line.part.store.responsible, { text: 'Combinado', image: null });
  server.next(COMMENTS, { status: 500 });
  await app.dialog.getByRole('button', { name: 'Recarregar' }).click();
  await app.notice.acknowledge('Algo deu errado');
  await expect(card(app, line).getByRole('button', { name: 'Comentários: 1' })).toBeVisible();
  await expect(app.top.getByRole('checkbox')).toHaveCount(0);
  await expect(button(app, 'Cancelar item')).toHaveCount(0);

  const history = card(app, line).getByRole('button', { name: 'Em análise' });
  // A 401 here only gives a message, and the next click works. The same status for the comments at
  // the end leads to the login page.
  server.next('GET /checklists/stores/:id/items/:itemId/status', { status: 401 });
  await history.click();
  await app.notice.acknowledge('O item não foi encontrado');
  await history.click();
  // A list of patterns also fixes the number of entries: exactly three, from the oldest state to
  // the newest.
  await expect(app.dialog.getByRole('listitem')).toHaveText([
    /A conferir\s*$/,
    new RegExp(`Problema reportado\\s*Itens avariados: 1 de ${line.quantity} recebidos.\\s*Uma peça`),
    /Em análise\s*Lido:/,
  ]);
  await expect(app.dialog).toContainText(
    `Data do envio: ${dayjs(line.part.shipment.settings.start).format('DD/MM/YYYY')}`,
  );
  await app.checkAccess();
  await app.dialog.getByRole('button', { name: 'Fechar' }).click();

  await card(app, line).getByRole('button', { name: 'Comentários' }).click();
  await expect(app.dialog).toContainText('Combinado');
  await app.dialog.getByRole('button', { name: 'Fechar' }).click();
  server.next(COMMENTS, { status: 401 });
  // The thread was opened just before, so the unread count has dropped from 1 to 0.
  await card(app, line).getByRole('button', { name: 'Comentários: 0' }).click();
  await expect(page).toHaveURL(/LoginPage/);
  await app.notice.acknowledge(/sessão/i);
  expect(server.received.filter(({ path }) => path.endsWith('/unreadComments'))).toHaveLength(2);
});

test('a notification finds its item on a later page', async ({ app, server }) => {
  const name = 'Kit completo de liquidação';
  // The twelfth item is beyond the first ten, so the page has to load further before it can open
  // the thread.
  const line = samplePart(server.world.networks[0], name).lines[11];
  line.comment(line.part.store.responsible, { text: 'Veio sem o suporte', image: null });
  await openItems(app, 'admin', name, 11);
  await expect(app.dialog).toContainText('Veio sem o suporte');
});
