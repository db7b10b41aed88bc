import { manualsOf } from '../../server/company/manuals/manuals.ts';
import type { LocalServer } from '../../server/server.ts';
import { DrawingPad } from '../support/drawing-pad.ts';
import { chooseFiles } from '../support/files.ts';
import { pressAndWait } from '../support/press.ts';
import { type App, expect, PHONE, test } from '../support/test.ts';

/** The wizard's dialogs, on the first space of the newest draft: three photos, the first with details, and a card. */

const photo = (name: string) => `server/files/photos/${name}.jpg`;

async function begin(app: App, server: LocalServer) {
  await app.open('admin');
  await app.openWorkbench('tasks');
  const manual = manualsOf(server.world.networks[0]).all[0];
  const [space] = manual.outline.spaces;
  const button = (name: string | RegExp) => app.dialog.getByRole('button', { name, exact: true });
  const fromGallery = (files: string | string[]) =>
    chooseFiles(app.page, () => app.sheet.choose(/galeria/i), files);
  return {
    space,
    button,
    fromGallery,
    open: (name: string) => app.top.getByRole('button', { name, exact: true }).click(),
    async confirm() {
      await pressAndWait(button('Confirmar'));
      await expect(app.top.locator('output')).not.toBeEmpty();
      return JSON.parse(await app.top.locator('output').innerText());
    },
  };
}

for (const [layout, device] of [
  ['the desktop', {}],
  ['a phone', PHONE],
] as const) {
  test.describe(`on ${layout}`, () => {
    test.use(device);

    test('a space keeps its groups until at least one is confirmed', async ({ app, server }) => {
      const { open, button, confirm } = await begin(app, server);
      await open('groups');
      await button('Outlets').click();
      await app.checkAccess();
      await pressAndWait(button('Voltar').last());

      await open('groups');
      await expect(app.dialog.getByRole('button', { pressed: true })).toHaveText([
        'Capitais',
        'Lojas conceito',
      ]);
      for (const name of ['Capitais', 'Lojas conceito', 'Confirmar']) await button(name).click();
      await app.notice.acknowledge('Escolha pelo menos um grupo');
      for (const name of ['Outlets', 'Capitais']) await button(name).click();
      expect(await confirm()).toEqual(['Capitais', 'Outlets']);

      await open('locked groups');
      await expect(app.dialog.locator('.pm-chip')).toHaveText(['Capitais', 'Outlets']);
      await expect(app.dialog.getByRole('button')).toHaveCount(1);
    });

    test('tasks are moved by dragging and by keys, and a refused move is taken back', async ({
      app,
      page,
      server,
    }) => {
      const { open, button, space } = await begin(app, server);
      const [a, b, c, d] = space.tasks;
      const settled = async (...order: (typeof a)[]) => {
        await expect.poll(() => space.tasks).toEqual(order);
        await expect(page.locator('ion-loading')).toHaveCount(0);
        await expect(app.dialog.locator('.instructions')).toContainText(
          order.map((one) => one.orientation.slice(0, 20)),
        );
      };
      await open('order');
      await button(/Mover Posição 2/).hover();
      await app.checkAccess();
      await page.mouse.down();
      await button(/Mover Posição 0/).hover({ force: true });
      await expect(app.dialog.locator('.task').first()).toHaveAttribute('style', /translateY/);
      await page.mouse.up();
      await settled(c, a, b, d);

      await button(/Mover Posição 0/).press('ArrowDown');
      await settled(a, c, b, d);
      await expect(button(/Mover Posição 1/)).toBeFocused();

      server.next('PUT /manuals/:id/space/:spaceId/resourcesReorder/reorder', { status: 500 });
      await page.keyboard.press('ArrowDown');
      await app.notice.acknowledge('Ops');
      await settled(a, c, b, d);

      await button('Ver+').last().click();
      await expect(app.dialog.getByRole('textbox')).toBeDisabled();
      await expect(app.dialog.getByRole('button')).toHaveCount(3);
    });

    test('detail photos are added, resent, captioned, drawn on and deleted', async ({ app, server }) => {
      const { open, button, fromGallery, confirm, space } = await begin(app, server);
      const task = space.tasks[1];
      const upload = 'POST /resourcedetail/:id/space/:spaceId/resources/:taskId/details';
      await open('task 2');
      await app.dialog.getByRole('textbox').fill('Uma\nduas');

      server.next(upload, { status: 400 });
      await button('Detalhe').click();
      await fromGallery(photo('rack-1'));
      await app.notice.acknowledge('Ops!');
      await expect(button(/Foto de detalhe/)).toHaveCount(0);

      server.next(upload, { status: 500 });
      await button('Detalhe').click();
      await fromGallery([photo('rack-1'), photo('rack-2')]);
      await app.notice.acknowledge('Não foi possível enviar a foto');
      await expect(app.top).toContainText('1 failed uploads');
      await app.checkAccess();
      await button(/Foto não enviada/).click();
      await app.sheet.choose('Reenviar foto');
      await expect(app.top).toContainText('0 failed uploads');
      expect(task.details).toHaveLength(2);

      await button('Foto de detalhe 1').click();
      await button('Excluir').click();
      await app.notice.answer('Sim');
      await expect(app.dialog.getByRole('textbox')).toHaveValue('Uma\nduas');
      const [{ picture }] = task.details;
      await button('Foto de detalhe 1').click();
      await app.dialog.getByRole('textbox').fill('De perto');
      await button('Editar foto').click();
      const pad = new DrawingPad(app);
      await pad.stroke();
      await pad.save();
      await expect.poll(() => task.details[0].picture).not.toBe(picture);
      await expect(app.dialog.locator('.stage img')).toHaveAttribute('src', task.details[0].picture.url);
      expect(await confirm()).toEqual({ written: ['Uma\nduas', 'De perto'] });
    });

    test('a text card is typed on, and keeps its text while a detail photo is drawn on', async ({
      app,
      page,
      server,
    }) => {
      const { open, button, fromGallery, confirm, space } = await begin(app, server);
      const card = app.dialog.locator('pm-text-card .upper-canvas');
      await open('new card');
      await card.click({ position: { x: 160, y: (await card.boundingBox())!.height * 0.42 } });
      await page.keyboard.type('Limpe o balcão');
      await app.dialog.getByPlaceholder('Orientações...').fill('Antes de abrir');
      expect(await confirm()).toMatchObject({
        drawing: 'data:image/jpeg',
        summaryText: 'Limpe o balcão',
        orientation: 'Antes de abrir',
      });

      await open('task 4');
      await expect(card).toBeVisible();
      await app.checkAccess();
      await expect(button('Editar foto')).toHaveCount(0);
      await button('Detalhe').click();
      await fromGallery(photo('rack-1'));
      await button('Foto de detalhe 1').click();
      await button('Editar foto').click();
      const pad = new DrawingPad(app);
      await pad.stroke();
      await pad.save();
      const { summaryText, metadata } = await confirm();
      expect(summaryText).toBe(space.tasks[3].summaryText);
      expect(JSON.parse(metadata)).toMatchObject(JSON.parse(space.tasks[3].metadata!));
    });
  });
}

test('a task gets another photo and is deleted, and stays when that is refused', async ({ app, server }) => {
  const { open, button, fromGallery, space } = await begin(app, server);
  const [task] = space.tasks;
  await open('task 1');
  await button('Trocar foto').click();
  await app.notice.answer('Sim');
  await fromGallery(photo('rack-1'));
  await new DrawingPad(app).save();
  await expect(app.dialog.locator('.stage img')).toHaveAttribute('src', /uploads/);
  expect(server.received.findLast(({ endpoint }) => endpoint.startsWith('PUT'))?.body).toMatchObject({
    resourceExtension: 'jpeg',
    resourceName: 'rack-1.jpg',
    orientation: task.orientation,
  });

  server.next('DELETE /manuals/space/resources/:taskId', { status: 500 });
  await button('Excluir').click();
  await app.notice.answer('Sim');
  await app.notice.acknowledge('Ops');
  await expect(app.top).toContainText('4 tasks');
  await button('Excluir').click();
  await app.notice.answer('Sim');
  await expect(app.top.locator('output')).toHaveText('nothing');
  await expect(app.top).toContainText('3 tasks');
  expect(space.tasks).not.toContain(task);
});

test('a caption that is written during the upload is saved, though the dialog has closed', async ({
  app,
  server,
}) => {
  const { open, button, fromGallery, confirm, space } = await begin(app, server);
  const task = space.tasks[1];
  const { promise: until, resolve: arrive } = Promise.withResolvers<void>();
  await app.page.route(`**/space/${space.space.id}/resources/${task.id}/details`, (route) =>
    until.then(() => route.continue()),
  );
  await open('task 2');
  await button('Detalhe').click();
  await fromGallery(photo('rack-1'));
  await button(/Enviando/).click();
  await expect(button('Excluir')).toBeDisabled();
  await app.dialog.getByRole('textbox').fill('De\nperto');
  await confirm();
  arrive();
  await expect.poll(() => task.details[0]?.caption).toBe('De<br>perto');
});
