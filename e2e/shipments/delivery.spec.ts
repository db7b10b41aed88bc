/*
 * Takes a carrier through registering deliveries: one signed for, one that failed, and one whose
 * items must first be announced again. The tests act in the browser, then compare the request
 * bodies the server received and the state of the part in its world. Queued answers imitate
 * refusals and lost connections, and the counts of bodies show whether a repeated press registered
 * anything twice. The first two tests share the start in begin; the third takes its own way
 * through the list of items.
 */
import { chooseDays, dayFromToday } from '../support/calendar.ts';
import { DeliveryPage } from '../support/delivery-page.ts';
import { DrawingPad } from '../support/drawing-pad.ts';
import { chooseFiles } from '../support/files.ts';
import { lookAt, plainPhoto } from '../support/pictures.ts';
import { pressAndWait } from '../support/press.ts';
import { ShipmentLists } from '../support/shipment-lists.ts';
import { samplePart } from '../support/shipments.ts';
import { bodiesTo } from '../support/requests.ts';
import { type App, expect, onDesktopAndPhone, test } from '../support/test.ts';

const SHIPMENT = 'Etiquetas de remarcação';
const REGISTER = 'POST /checklists/deliveries';

/**
 * The returned part belongs to the server's world, so its fields can be read later to see what a
 * registration changed. sent is a function because the bodies have to be collected after the
 * presses, not here.
 */
async function begin(app: App) {
  const part = samplePart(app.server.world.networks[0], SHIPMENT);
  const delivery = new DeliveryPage(app);
  await new ShipmentLists(app).open('transportadora');
  await delivery.open(SHIPMENT, part.store.name);
  const sent = () => bodiesTo(app.server, REGISTER);
  return { part, delivery, sent };
}

onDesktopAndPhone(() => {
  test('a delivery is signed for, confirmed by its receiver and registered once', async ({
    app,
    page,
    server,
  }) => {
    const { part, delivery, sent } = await begin(app);
    await expect(delivery.button('Confirmar')).toHaveCount(0);
    await delivery.enterReceiver();
    await delivery.button('Confirmar').click();
    await app.notice.acknowledge('preencha os campos obrigatórios');

    // A signature needs a stroke on its sheet, which is thin, and has the size of its box
    const box = delivery.button('Assinatura');
    // The box is measured while the form is still in view, as the signature's expected size
    // derives from it. boundingBox gives null for an element that is not visible.
    const { width } = (await box.boundingBox())!;
    await box.click();
    const pad = new DrawingPad(app);
    await pad.stroke();
    await expect(pad.shown.getByRole('button')).toHaveText(['Voltar', '', 'Salvar']);
    await pad.press('Desfazer');
    // The earlier stroke has been undone, so this one stands alone, and it does not count as a
    // signature: saving stays disabled.
    await pad.stroke([-60, -150], [60, -150]);
    await expect(pad.button('Salvar')).toBeDisabled();
    await pad.stroke();
    await pad.save();
    const signature = (await box.locator('img').getAttribute('src'))!;
    // A box 300 wide gives column 150. The picture is 138 high, so row 69 is its middle, where the
    // stroke must be black; four pixels below it must be white again, which proves the line thin.
    const middle = Math.round(width / 2);
    expect(
      await lookAt(page, signature, [
        [middle, 69],
        [middle, 73],
      ]),
    ).toEqual({
      size: `${Math.round(width)} × 138`,
      colors: ['black', 'white'],
    });
    // Leaving the pad by 'Voltar' must keep the saved signature, which the body compared at the
    // end still contains.
    await box.click();
    await pressAndWait(pad.button('Voltar'));

    // Switching to the other outcome and back must not lose the receiver's data or the signature.
    await delivery.button('Não entregue').click();
    await delivery.button('Entregue').click();
    await app.checkAccess();
    await delivery.button('Confirmar').click();
    await expect(app.dialog).toContainText(/campanha Etiquetas de remarcação às \d\d:\d\d\?/);
    // Closing the question must send nothing, or a third body would turn up in the final
    // comparison.
    await pressAndWait(app.dialog.getByRole('button', { name: 'Fechar' }));

    server.next(REGISTER, { status: 401 });
    await delivery.confirmDelivery();
    await app.notice.acknowledge('Falha ao registrar entrega');
    // The first attempt was refused; this one reaches the server but its answer does not come
    // back. The page still has to report success, without sending a third request.
    server.next(REGISTER, { lost: true });
    await delivery.confirmDelivery();
    await expect(page.getByText('Entrega confirmada')).toBeVisible();
    await app.see('DeliverySelectStorePage');
    const body = {
      confirmed: true,
      checklistStoreId: part.id,
      nfeNumber: 4711,
      receiverName: 'Ana Prado',
      receiverDocument: '12.345.678-9',
      receiverPhone: '(11) 98765-4321',
      receiverPhoto: signature,
    };
    expect(sent()).toEqual([body, body]);
    expect(part.awaitsCheck).toBe(true);
  });
});

test('a delivery that fails is registered with its reason and a cropped photo', async ({
  app,
  page,
  server,
}) => {
  const { part, delivery, sent } = await begin(app);
  await delivery.enterReceiver();
  await delivery.button('Não entregue').click();
  await delivery.button('Confirmar').click();
  await app.notice.acknowledge('preencha os campos obrigatórios');

  await app.top.locator('ion-select').click();
  await page.getByRole('radio').first().click();
  await pressAndWait(page.getByRole('button', { name: 'Ok' }));
  await delivery.button('Adicione uma foto aqui').click();
  await expect(app.sheet.entries).toHaveText(['Subir da galeria', 'Cancelar']);
  // The photo is square so that cropping can be proved: its ratio of 1 has to become 16 to 9.
  await chooseFiles(page, () => app.sheet.choose('Subir da galeria'), await plainPhoto(page, 320, 320));
  await pressAndWait(app.dialog.getByRole('button', { name: 'Salvar' }));

  // Neither the answer comes nor a look at what has arrived: the next try does not register it again.
  server.next(REGISTER, { delay: 300, lost: true });
  server.next('GET /checklists/stores/:id', { drop: true });
  // The delayed answer keeps the first request open while the second click lands, which must not
  // start another.
  await delivery.button('Confirmar').dblclick();
  await app.notice.acknowledge('Falha ao registrar entrega');
  await delivery.button('Confirmar').click();
  await expect(page.getByText('Ocorrência registrada')).toBeVisible();
  await app.see('DeliverySelectStorePage');
  const { reason, picture } = part.lastDelivery!;
  // A single body covers the double click and the later press. toEqual also rejects additional
  // fields, so the receiver's name and document entered above must not be sent with a failure.
  expect(sent()).toEqual([
    {
      confirmed: false,
      checklistStoreId: part.id,
      reason: reason!.id,
      observation: null,
      receiverPhoto: expect.stringMatching(/^data:image\/jpeg/),
    },
  ]);
  // A size of '640 × 360' gives 1.778, within the 0.05 that one decimal place allows around 16 /
  // 9.
  const [width, height] = (await lookAt(page, picture!)).size.split(' × ').map(Number);
  expect(width / height).toBeCloseTo(16 / 9, 1);
});

test('where nothing is on its way, the carrier names what it brings again and then delivers it', async ({
  app,
  server,
}) => {
  const part = samplePart(server.world.networks[0], 'Vitrine de verão');
  const [lists, delivery] = [new ShipmentLists(app), new DeliveryPage(app)];
  await lists.open('transportadora');
  await lists.openDeliveries('Vitrine de verão', 'Registrar entrega');
  await lists.openStore(part.store.name);
  await app.top.getByRole('checkbox', { name: part.lines[0].item.name }).check();
  await app.top.getByRole('button', { name: 'Reenviar itens' }).click();
  await app.top.getByRole('button', { name: 'Previsão de entrega' }).click();
  await chooseDays(app, dayFromToday(1));
  // The resend takes effect although its answer is lost, and the page must go on to the delivery
  // form regardless.
  server.next('PUT /checklists/stores/:id/resend', { lost: true });
  await app.top.getByRole('button', { name: 'Fechar entrega' }).click();

  await app.see('DeliveryCreatePage');
  await delivery.enterReceiver();
  await delivery.sign();
  // The server's message must appear word for word, with '<fiscal>' as text and not taken for
  // markup.
  server.next(REGISTER, { status: 406, body: { message: 'Nota <fiscal> já usada' } });
  await delivery.confirmDelivery();
  await app.notice.acknowledge('Nota <fiscal> já usada');
  await delivery.confirmDelivery();
  // This delivery started from the list of items, so success returns there and not to the choice
  // of stores.
  await expect(app.page).toHaveURL(/ChecklistSupplierItemsPage/);
  expect([part.lines[0].code, part.awaitsCheck]).toEqual(['RN', true]);
});
