/*
 * Plays a store that confirms what it received, item by item, against a local server whose records
 * the tests also read and change directly. Usually begin opens the receipt and returns the page
 * together with the server's record of the same delivery; ReceiptPage then presses answers by an
 * item's place, counted from 0, and saves. Saving sends one request per answer, and the delivery
 * is verified by a request of its own once nothing is left to answer. Around this path the tests
 * put lost replies, other devices, new deliveries, reloads and expired sessions, and check that
 * answers are neither lost nor sent twice.
 */
import { Api } from '../support/api.ts';
import { chooseFiles } from '../support/files.ts';
import { plainPhoto } from '../support/pictures.ts';
import { pressAndWait } from '../support/press.ts';
import { ReceiptPage } from '../support/receipt-page.ts';
import { putAway } from '../support/return-at.ts';
import { ShipmentLists } from '../support/shipment-lists.ts';
import { samplePart } from '../support/shipments.ts';
import { requestsTo } from '../support/requests.ts';
import { signIn } from '../support/sign-in.ts';
import { type App, expect, onDesktopAndPhone, test } from '../support/test.ts';

const ANSWER = 'PUT /checklists/stores/:id/items/:itemId/status';
const VERIFY = 'PUT /checklists/deliveries/:id/verified';

/**
 * Returns the server's own record, not a copy of what the page shows. Later reads of part.lines
 * therefore see what requests have changed, and calls on it act like another device or a carrier
 * behind the page's back.
 */
async function begin(app: App, shipment: string) {
  const receipt = new ReceiptPage(app);
  await receipt.open(shipment);
  await app.see('ChecklistListingStoreDetailPage');
  return { receipt, part: samplePart(app.server.world.networks[0], shipment) };
}

onDesktopAndPhone(() => {
  test('a store answers each item, and the delivery is verified once all answers are saved', async ({
    app,
    page,
    server,
  }) => {
    const { receipt, part } = await begin(app, 'Materiais de Natal');
    // Belongs to the second item, which is answered as one unit short and one damaged: quantity -
    // 1 received, 1 defective.
    const { quantity } = part.lines[1];
    const damaged = receipt.cards.nth(1);
    await receipt.press(0, 'Ver descrição');
    await expect(app.dialog).toContainText(`Qtde.: ${part.lines[0].quantity}`);
    await pressAndWait(app.dialog.getByRole('button', { name: 'Fechar' }));

    await expect(receipt.button('Salvar')).toBeDisabled();
    await receipt.press(0, 'Sim');
    await receipt.press(1, 'Não', 'Quantidade divergente', 'Avariado');
    await damaged.getByLabel('Itens recebidos').click();
    await page.keyboard.type(String(quantity - 1));
    await damaged.getByLabel('Itens avariados').fill('1');
    await damaged.getByLabel('Comentário').fill('Caixa molhada');
    // The s flag lets the pattern run across line breaks between the two messages. Units and
    // comment are filled in by now, but the damage still needs a photo, so saving stays blocked.
    await expect(damaged).toContainText(/precisa ser corrigido.*Deve enviar fotos/s);
    await expect(receipt.button('Salvar')).toBeDisabled();
    const photo = await plainPhoto(page, 60, 40);
    // Each photo must show up before the next is added, so that the names 'Foto 1' and 'Foto 2'
    // come in this order. Deleting the first afterwards leaves one, which is the single photo
    // expected on the server.
    for (const added of ['Foto 1', 'Foto 2']) {
      await receipt.press(1, 'Adicionar foto');
      await chooseFiles(page, () => app.sheet.choose('Subir da galeria'), photo);
      await expect(receipt.button(added, 1)).toBeVisible();
    }
    await receipt.press(1, 'Excluir foto 1');
    await app.notice.answer('Excluir');
    await receipt.press(1, /^Fotos\s*1/);
    await expect(page.locator('.pswp img').last()).toBeVisible();
    // Going back must close only the photo viewer. The receipt and its unsaved answers stay, as
    // the next press relies on them.
    await page.goBack();
    await app.seeNoDialog();
    // The item at place 2 is left without an answer on purpose; it keeps the delivery unverified
    // until the later visit.
    await receipt.press(3, 'Não', 'Não recebi');
    await expect(receipt.button('Quantidade divergente', 3)).toBeDisabled();
    await app.checkAccess();

    // Three answers go out, at places 0, 1 and 3. The first is refused with a 500 and stays 'PD';
    // the second is recorded, but its reply never arrives; the third goes through. Together with
    // the unanswered item this gives PD, PB, PD, PB.
    server.next(ANSWER, { status: 500 });
    server.next(ANSWER, { lost: true });
    await receipt.save('Nem todos os itens foram salvos');
    // Although its reply was lost, the page learns that the answer had been recorded and does not
    // ask for it again.
    await expect(damaged).toContainText('Este item já foi informado.');
    expect(part.lines.map(({ code }) => code)).toEqual(['PD', 'PB', 'PD', 'PB']);
    expect(part.lines[1].last).toMatchObject({
      count: { received: quantity - 1, defective: 1 },
      justification: 'Caixa molhada',
      photos: [expect.any(String)],
    });
    expect(part.lastDelivery!.verifiedAt).toBeNull();

    // What was left out can be answered on a later visit.
    await receipt.save('Ainda há itens desta entrega sem resposta');
    expect(part.lastDelivery!.verifiedAt).toBeNull();
    await receipt.button('Voltar').click();
    await app.see('ChecklistListingStorePage');
    await new ShipmentLists(app).openShipment('Materiais de Natal');
    await receipt.press(2, 'Sim');
    // The last answer is saved, but the verification after it fails. The page then offers to
    // conclude on its own, without the answers being given again.
    server.next(VERIFY, { drop: true });
    await receipt.save('não foi possível concluir a conferência');
    await receipt.button('Concluir conferência').click();
    await app.notice.acknowledge('Tudo salvo!');
    expect(part.lastDelivery!.verifiedAt).not.toBeNull();
    expect(part.lines.map(({ code }) => code)).toEqual(['RC', 'PB', 'RC', 'PB']);
    // Three answers in the first save, one in the second and one in the third make five. A sixth
    // would mean that a recorded answer was sent twice.
    expect(requestsTo(server, ANSWER)).toHaveLength(5);
    await receipt.press(2, 'Status');
    await expect(app.dialog.getByRole('heading', { name: 'Recebido' })).toBeVisible();
    await pressAndWait(app.dialog.getByRole('button', { name: 'Fechar' }));
    await page.goBack();
    await app.see('ChecklistListingStorePage');
  });
});

test('answers outlast a search and a filter, and the store is asked before it leaves them', async ({
  app,
  page,
  server,
}) => {
  const { receipt, part } = await begin(app, 'Kit completo de liquidação');
  // Set only after begin, so that the first page of items loads normally and the failure hits 'Ver
  // mais'. The second press must fetch the same page that failed and not skip it.
  server.next('GET /checklists/stores/:id/items', { status: 500 });
  await receipt.button('Ver mais').click();
  await app.notice.acknowledge('Não foi possivel carregar o envio.');
  await receipt.button('Ver mais').click();
  // Places count from 0 and the labels from 1, so place 11 is labelled 12.
  await expect(receipt.cards.last()).toContainText(`12 - ${part.lines[11].item.name}`);
  await expect(app.top).toContainText('Todos os itens estão listados.');
  await receipt.press(11, 'Sim');
  // A 'Não' without a reason is an unfinished answer. It is completed only after the filter and
  // the search, which shows that it was kept meanwhile.
  await receipt.press(0, 'Não');

  await receipt.button('Falta Item').click();
  await expect(app.top).toContainText(/Nenhum item faltante.*Um item fora desta lista/s);
  await page.goBack();
  // With an unfinished answer outside the filtered list, leaving offers only to stay or go.
  // 'Salvar e sair' is offered further down, after the reason has been given.
  await expect(app.notice.shown.getByRole('button')).toHaveText(['Ficar aqui', 'Sair']);
  await app.notice.answer('Ficar aqui');

  await receipt.button('Falta Item').click();
  const search = app.top.getByRole('textbox', { name: 'Filtrar por nome...' });
  await search.fill(part.lines[0].item.name);
  await search.press('Enter');
  await expect(receipt.cards).toHaveCount(1);
  await expect(search).toBeVisible();
  // The search leaves a single card, so place 0 is the first item again. Its 'Não' still stands,
  // and the reason can be pressed directly.
  await receipt.press(0, 'Não recebi');

  await page.goBack();
  await app.notice.answer('Salvar e sair');
  // Cancelling the confirmation must keep the user on the receipt with the answers intact, so that
  // the same way out works at the second attempt.
  await app.notice.answer('Cancelar');
  await app.see('ChecklistListingStoreDetailPage');
  await page.goBack();
  await app.notice.answer('Salvar e sair');
  await app.notice.answer('Confirmar');
  await app.notice.acknowledge('Respostas salvas!');
  await app.see('ChecklistListingStorePage');
  expect([part.lines[0].code, part.lines[1].code, part.lines[11].code]).toEqual(['PB', 'PD', 'RC']);
});

test('what is delivered while the store has its list open can be answered at once', async ({
  app,
  server,
}) => {
  const shipment = 'Kit volta às aulas';
  const [lists, receipt] = [new ShipmentLists(app), new ReceiptPage(app)];
  await lists.open('loja');
  await lists.find(shipment);
  const receiver = { invoice: '1', name: 'Ana', document: '', phone: '' };
  // Delivers directly on the server after the list has loaded. What the browser holds is now out
  // of date, and the receipt has to work with the new state when it opens.
  samplePart(server.world.networks[0], shipment).deliver({ receiver });
  await lists.openShipment(shipment);
  await receipt.press(0, 'Sim');
  await receipt.save('Ainda há itens desta entrega sem resposta');
  await expect(receipt.cards.first().locator('h3 ion-icon')).toBeVisible();
});

test('what is sent again can be answered on a receipt that has stayed open', async ({ app, server }) => {
  const { receipt, part } = await begin(app, 'Materiais de Natal');
  const [line, ...rest] = part.lines;
  await receipt.press(0, 'Não', 'Quantidade divergente');
  await receipt.cards
    .first()
    .getByLabel('Itens recebidos')
    .fill(String(line.quantity - 1));
  // The keys of rest start at 0, but its first line is the second card, hence the + 1.
  for (const place of rest.keys()) await receipt.press(place + 1, 'Sim');
  await receipt.save();

  // Dates in the year 2999 put the resend and its arrival after the answers just given. One unit
  // is sent again, matching the one that was reported short.
  part.resend(new Map([[line, 1]]), '2999-01-31', '2999-01-01 08:00:00');
  const receiver = { invoice: '2', name: 'Ana', document: '', phone: '' };
  part.deliver({ receiver }, '2999-01-02 08:00:00');
  // The filter makes the open receipt load its items again. Only the resent item is pending by
  // then, so exactly one card is left.
  await new ShipmentLists(app).afterLoad(() => receipt.button('Pendente').click());
  await expect(receipt.cards).toHaveCount(1);
  await expect(receipt.cards).toContainText('Reenvio de 1 unidade.');
  await receipt.press(0, 'Sim');
  server.next(VERIFY, { drop: true });
  await receipt.save('não foi possível concluir a conferência');
  await receipt.button('Concluir conferência').click();
  await app.notice.acknowledge('Tudo salvo!');
  expect(part.lastDelivery!.verifiedAt).not.toBeNull();
});

test('a delivery that comes while the receipt of a failed one lies open is the one that is verified', async ({
  app,
  server,
}) => {
  const part = samplePart(server.world.networks[0], 'Banners de entrada');
  const [line, ...rest] = part.lines;
  // Recorded before the receipt opens, so the first delivery already counts as failed for this
  // item. The resend and the second delivery follow while the page is open, and the page must
  // notice by itself that the last delivery has changed.
  line.answer({ code: 'PB', received: 0, defective: 0 });
  const { receipt } = await begin(app, 'Banners de entrada');
  part.resend(new Map([[line, 1]]), '2999-01-31');
  part.deliver({ receiver: { invoice: '1', name: 'Ana', document: '', phone: '' } });
  for (const place of rest.keys()) await receipt.press(place + 1, 'Sim');
  await receipt.save('Ainda há itens desta entrega sem resposta');
  await receipt.press(0, 'Sim');
  // Makes the request for the store's part fail after the last answer, and with it the conclusion.
  // Pressing the button afterwards repeats only that step.
  server.next('GET /checklists/stores/:id', { status: 500 });
  await receipt.save('não foi possível concluir a conferência');
  await receipt.button('Concluir conferência').click();
  await app.notice.acknowledge('Tudo salvo!');
  // The first delivery stays unverified and the second is verified. A page that had kept to the
  // delivery it was opened with would give the reverse.
  expect(part.deliveries.map(({ verifiedAt }) => verifiedAt !== null)).toEqual([false, true]);
});

test('answers outlast the application on a phone and the session, but not their page', async ({
  app,
  page,
  server,
}) => {
  const { receipt } = await begin(app, 'Kit completo de liquidação');
  await receipt.button('Ver mais').click();
  await receipt.press(11, 'Não', 'Não recebi');
  await receipt.cards.nth(11).getByLabel('Comentário').fill('Faltou uma caixa');
  // Refers to reopen, which is declared below it. This works because restart is first called when
  // both constants have their values.
  const restart = async () => {
    await putAway(page);
    await page.reload();
    await reopen();
  };
  const reopen = async () => {
    await app.see('HomeStorePage');
    await app.goTo('ChecklistListingStorePage');
    await new ShipmentLists(app).openShipment('Kit completo de liquidação');
    await expect(receipt.cards.first()).toBeVisible();
  };
  await restart();
  // Saving is possible at once, although the only answer belongs to the twelfth item, whose page
  // has not been loaded again yet.
  await expect(receipt.button('Salvar')).toBeEnabled();
  await receipt.button('Ver mais').click();
  await expect(receipt.cards.nth(11).getByLabel('Comentário')).toHaveValue('Faltou uma caixa');

  // Ends all sessions on the server while the browser still believes it is signed in. The save is
  // turned down, and the answers must still be there after a new sign-in.
  server.world.sessions.clear();
  await receipt.button('Salvar').click();
  await app.notice.answer('Confirmar');
  await app.notice.acknowledge('Sua sessão expirou');
  await signIn(app, 'loja');
  await reopen();
  await expect(receipt.button('Salvar')).toBeEnabled();

  await receipt.button('Voltar').click();
  // The pattern is anchored because 'Salvar e sair' ends in the same word, and here the answers
  // are to be thrown away. After the restart saving is disabled, so nothing of them was kept on
  // the device.
  await app.notice.answer(/^Sair$/);
  await app.see('ChecklistListingStorePage');
  await restart();
  await expect(receipt.button('Salvar')).toBeDisabled();
});

test('answers outlast a reload in Safari, which drops what is written as late as that', async ({
  app,
  page,
}) => {
  // The clock has to be installed before the application starts its timers; only then does runFor
  // below control them.
  await page.clock.install();
  const { receipt } = await begin(app, 'Materiais de Natal');
  const comment = receipt.cards.first().getByLabel('Comentário');
  await receipt.press(0, 'Não', 'Avariado', 'Adicionar foto');
  const photo = await plainPhoto(page, 60, 40);
  await chooseFiles(page, () => app.sheet.choose('Subir da galeria'), photo);
  await expect(receipt.button('Foto 1', 0)).toBeVisible();
  await comment.fill('Caixa molhada');
  // Lets a second pass, so that a delayed write falls due before the reload. With the event below
  // suppressed, the comment depends on this write.
  await page.clock.runFor(1000);
  await page.evaluate(() => {
    // In the capture phase the window comes before the document, so listeners further down never
    // hear that the page is being hidden. A write that waits for this event therefore does not
    // happen.
    window.addEventListener('visibilitychange', (event) => event.stopImmediatePropagation(), true);
  });
  await page.reload();
  await app.see('HomeStorePage');
  await app.goTo('ChecklistListingStorePage');
  await new ShipmentLists(app).openShipment('Materiais de Natal');
  await expect(comment).toHaveValue('Caixa molhada');
  await expect(receipt.button('Foto 1', 0)).toBeVisible();
});

test('a verification that was lost on an earlier visit is offered again, and not held up by what is sent anew', async ({
  app,
  server,
}) => {
  const part = samplePart(server.world.networks[0], 'Materiais de Natal');
  const [first, ...rest] = part.lines;
  // The order matters: the shortfall is read only after the answer, when nothing has been
  // received. It is sent again in full, the other items are complete, and only the verification is
  // left undone.
  first.answer({ code: 'PB', received: 0, defective: 0 });
  part.resend(new Map([[first, first.shortfall]]), '2999-01-31');
  for (const line of rest) line.answer({ code: 'RC', received: line.quantity, defective: 0 });
  const { receipt } = await begin(app, 'Materiais de Natal');
  await expect(app.top.locator('receipt-head .legend li')).toHaveText([/Completo\s+3/, /Incompleto/]);
  await expect(receipt.cards.first()).toContainText('ainda está em transporte');
  // An item on its way cannot be answered, but it does not block the conclusion of the delivery
  // before it.
  await expect(receipt.button('Sim', 0)).toHaveCount(0);
  await receipt.button('Concluir conferência').click();
  await app.notice.acknowledge('Tudo salvo!');
  expect(part.lastDelivery!.verifiedAt).not.toBeNull();
  await expect(receipt.button('Salvar')).toBeDisabled();
});

test('what another device has answered meanwhile shows once it is refused here', async ({ app, server }) => {
  const { receipt, part } = await begin(app, 'Materiais de Natal');
  await new ShipmentLists(app).afterLoad(() => receipt.button('Pendente').click());
  // Answered on the server after the page has loaded its pending items. The page still offers this
  // one, and its 'Sim' is refused without overwriting the 'PB'.
  part.lines[0].answer({ code: 'PB', received: 0, defective: 0 });
  for (const place of part.lines.keys()) await receipt.press(place, 'Sim');
  await receipt.save('Nem todos os itens foram salvos');
  await expect(receipt.cards.first()).toContainText(/já foi informado.*Problema reportado/is);
  expect(part.lines.map(({ code }) => code)).toEqual(['PB', 'RC', 'RC', 'RC']);
  await receipt.button('Concluir conferência').click();
  await app.notice.acknowledge('Tudo salvo!');
  // One request in total, the one from the button. The save with a refused answer did not send a
  // verification itself.
  expect(requestsTo(server, VERIFY)).toHaveLength(1);
});

test('what another device has answered but not concluded can be concluded here, whatever the filter', async ({
  app,
}) => {
  const { receipt, part } = await begin(app, 'Materiais de Natal');
  // After this nothing is left to answer, and this page has answered nothing itself. The
  // conclusion must still be offered, even with the list narrowed to pending items.
  for (const line of part.lines) line.answer({ code: 'RC', received: line.quantity, defective: 0 });
  await new ShipmentLists(app).afterLoad(() => receipt.button('Pendente').click());
  await receipt.button('Concluir conferência').click();
  await app.notice.acknowledge('Tudo salvo!');
  expect(part.lastDelivery!.verifiedAt).not.toBeNull();
});

test('a store cancels a resent item that is late', async ({ app, server }) => {
  const { receipt, part } = await begin(app, 'Sinalização nova');
  const place = part.lines.findIndex(({ code }) => code === 'RN');
  await expect(receipt.button('Sim')).toHaveCount(0);
  // Nobody has counted yet what is on its way.
  await expect(receipt.button('Detalhes')).toHaveCount(0);
  await receipt.press(place, 'Cancelar');
  // The cancellation takes effect, but its reply is lost. The user must be told of success all the
  // same.
  server.next('PUT /checklists/stores/:id/items/:itemId/cancel', { lost: true });
  await app.dialog.getByRole('textbox').fill('A campanha acabou');
  await pressAndWait(app.dialog.getByRole('button').last());
  await app.notice.acknowledge(`${part.lines[place].item.name} foi cancelado.`);
  await expect(receipt.cards).toHaveCount(part.lines.length - 1);

  // Pressed once, the filter reloads the list; pressed again, it is taken off. The full list shows
  // the cancelled item at its old place, marked and without a way to cancel it again.
  await new ShipmentLists(app).afterLoad(() => receipt.button('Pendente').click());
  await receipt.button('Pendente').click();
  await expect(receipt.cards.nth(place)).toContainText('Cancelado');
  await expect(receipt.button('Cancelar', place)).toHaveCount(0);
});

test("the notification of a comment opens the item's thread over the receipt", async ({ app, server }) => {
  const part = samplePart(server.world.networks[0], 'Kit completo de liquidação');
  const carrier = await Api.signIn(server, 'transportadora');
  const text = 'Sai amanhã cedo';
  // The carrier writes through the interface of the server, without a browser, before the store
  // signs in. The item is the twelfth, so it lies beyond the first page of the receipt, and its
  // thread must open nonetheless.
  await carrier.data('PUT', `/checklists/stores/${part.id}/items/${part.lines[11].id}/comments`, { text });
  await app.open('loja');
  await app.see('HomeStorePage');
  await app.goTo('NotificationsPage');
  await app.top.getByRole('listitem').first().getByRole('button').first().click();
  await expect(app.dialog).toContainText(text);
  await pressAndWait(app.dialog.getByRole('button', { name: /Fechar|Voltar/ }));
  await app.see('ChecklistListingStoreDetailPage');
});
