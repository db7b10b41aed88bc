/*
 * Drives the content step of the manual wizard through its dialogs for groups, task order, photos,
 * text cards and captions, and compares the screen with what the server holds. Each test calls
 * begin, which shapes a manual directly in the server's data before the browser opens it, and
 * returns helpers bound to the card and the dialog. The returned space is the server's own object,
 * so later reads show what the requests have changed, and they are polled where a request may
 * still be under way. Failing, lost or delayed answers are set up ahead of the step they affect.
 */
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import { storesOf } from '../../server/company/stores/groups.ts';
import { DrawingPad } from '../support/drawing-pad.ts';
import { ManualWizard, samplePhoto } from '../support/manual-wizard.ts';
import { pressAndWait } from '../support/press.ts';
import { hold } from '../support/requests.ts';
import { type App, expect, onDesktopAndPhone, PHONE, test } from '../support/test.ts';

/** In the company's order. */
const GROUPS = ['Lojas conceito', 'Lojas piloto', 'Outlets', 'Capitais'];

/**
 * Opens the contents of the newest draft, cut down to its first space: three photos, the first with details, and a
 * card. The space applies to all the manual's groups but the last.
 */
async function begin(app: App, { published = false } = {}) {
  const [network] = app.server.world.networks;
  const manuals = manualsOf(network);
  const [manual] = manuals.all;
  // The list follows the order of GROUPS. A name that the network lacks would leave undefined in
  // it, since the exclamation mark only satisfies the type checker.
  const groups = GROUPS.map((name) => network.groups.find((group) => group.name === name)!);
  const [space] = manual.outline.spaces;
  // The stores are derived from the same groups, so both parts of the revision agree. The space
  // then gets the first three groups, which leaves Capitais for a test to add.
  manuals.revise(manual, { groups, stores: storesOf(groups) });
  manual.outline.spaces = [space];
  space.groups = groups.slice(0, -1);
  if (published) manuals.publish(manual);

  // The changes to the server's data come first, so that the wizard opens the manual in its
  // reduced form.
  const wizard = new ManualWizard(app);
  await wizard.openStored(manual.id);
  await wizard.goTo('Conteúdo');
  const card = app.top.locator('wizard-space-card');
  // The locator is resolved when it is used, not when it is made, so it serves whichever dialog is
  // open by then. Playwright applies exact to strings only and ignores it for a regular
  // expression.
  const button = (name: string | RegExp) => app.dialog.getByRole('button', { name, exact: true });
  return {
    wizard,
    space,
    card,
    button,
    // Looks in the card, not the dialog, and accepts a part of the button's name.
    open: (name: string) => card.getByRole('button', { name }).click(),
    confirm: () => pressAndWait(button('Confirmar')),
  };
}

test('groups stay ticked when those of the space arrive once more', async ({ app, page }) => {
  // The hold is in place before the wizard opens, so the first request for the space's groups
  // cannot slip past it. With times set to 1, later ones go through.
  const { letGo } = await hold(page, /space\/\d+\/groups$/, { times: 1 });
  const { open, button, confirm, space } = await begin(app);
  await open('Editar grupos');
  await button('Capitais').click();
  // The wait is registered before the request is let go; otherwise a quick response could arrive
  // unnoticed and the test would hang. Capitais has been ticked by then, so the late list of three
  // groups must not untick it.
  const late = page.waitForResponse(/\/groups$/);
  letGo();
  await late;
  await confirm();
  await expect.poll(() => space.groups.map(({ name }) => name)).toContain('Capitais');
});

onDesktopAndPhone(() => {
  test('a space keeps its groups until at least one is confirmed', async ({ app }) => {
    const { open, button, confirm, space } = await begin(app);
    await open('Editar grupos');
    await button('Capitais').click();
    await app.checkAccess();
    // Leaving by Voltar drops the tick on Capitais, as the dialog shows only the three original
    // groups when it is opened again.
    await pressAndWait(button('Voltar').last());

    await open('Editar grupos');
    await expect(app.dialog.getByRole('button', { pressed: true })).toHaveText(GROUPS.slice(0, -1));
    // Clicking the three ticked groups unticks them, so Confirmar meets an empty choice and is
    // refused with a notice. The dialog stays open for the next clicks.
    for (const name of [...GROUPS.slice(0, -1), 'Confirmar']) await button(name).click();
    await app.notice.acknowledge('Escolha pelo menos um grupo');
    for (const name of ['Capitais', 'Outlets']) await button(name).click();
    await confirm();
    // The groups are stored in the company's order, not in the order of the clicks: Capitais then
    // Outlets becomes Outlets, Capitais.
    await expect.poll(() => space.groups.map(({ name }) => name)).toEqual(['Outlets', 'Capitais']);
  });

  test('tasks are moved by dragging and by keys, and a refused move is taken back', async ({
    app,
    page,
    server,
  }) => {
    const { open, button, card, space } = await begin(app);
    const [a, b, c, d] = space.tasks;
    // Reads the server's tasks anew at each call, so the expected texts follow the current order.
    // Twenty characters are enough because toContainText accepts a part of the text.
    const beginnings = () => space.tasks.map(({ orientation }) => orientation.slice(0, 20));
    // Checks the order on the server first, then that no loading indicator is left, then the order
    // in the dialog. The texts in the last check come from the server's order, so that order has
    // to be right before they are read.
    const settled = async (...order: (typeof a)[]) => {
      await expect.poll(() => space.tasks).toEqual(order);
      await expect(page.locator('ion-loading')).toHaveCount(0);
      await expect(app.dialog.locator('.instructions')).toContainText(beginnings());
    };
    await open('Ordenar tarefas');
    // Positions count from 0, so this grabs c, the third task. Dropping it on position 0 turns a,
    // b, c, d into c, a, b, d.
    await button(/Mover Posição 2/).hover();
    await app.checkAccess();
    await page.mouse.down();
    // Moves the pointer with the button still down. The force option skips Playwright's check that
    // the target is stable and uncovered, which need not hold during a drag.
    await button(/Mover Posição 0/).hover({ force: true });
    // The shifted first row proves that the drag has been taken up before the mouse button is
    // released.
    await expect(app.dialog.locator('.task').first()).toHaveAttribute('style', /translateY/);
    await page.mouse.up();
    await settled(c, a, b, d);

    await button(/Mover Posição 0/).press('ArrowDown');
    await settled(a, c, b, d);
    // Focus has to travel with the moved task, because the next key press goes to the page and so
    // to whatever has the focus.
    await expect(button(/Mover Posição 1/)).toBeFocused();

    // The server refuses the move of c from position 1 to 2, so both sides must end with a, c, b,
    // d as before.
    server.next('PUT /manuals/:id/space/:spaceId/resourcesReorder/reorder', { status: 500 });
    await page.keyboard.press('ArrowDown');
    await app.notice.acknowledge('Ops');
    await settled(a, c, b, d);
    // Here only the answer is lost: the user sees the same notice, but the server has moved c. The
    // dialog must therefore settle on a, b, c, d instead of taking the move back.
    server.next('PUT /manuals/:id/space/:spaceId/resourcesReorder/reorder', { lost: true });
    await button(/Mover Posição 1/).press('ArrowDown');
    await app.notice.acknowledge('Ops');
    await settled(a, b, c, d);

    await button('Ver+').last().click();
    await expect(app.dialog.getByRole('textbox')).toBeDisabled();
    await expect(app.dialog.getByRole('button')).toHaveCount(3);
    await pressAndWait(button('Confirmar'));
    await pressAndWait(button('Voltar'));
    await expect(card.locator('.caption')).toContainText(beginnings());
  });

  test('detail photos are added, resent, captioned, drawn on and deleted', async ({ app, server }) => {
    const { wizard, open, button, confirm, card, space } = await begin(app);
    const task = space.tasks[1];
    const upload = 'POST /resourcedetail/:id/space/:spaceId/resources/:taskId/details';
    await open('Tarefa 2');
    // This text is left unconfirmed through the uploads and the deletion below, and is saved by
    // the confirm at the end.
    await app.dialog.getByRole('textbox').fill('Uma\nduas');

    // A photo refused with 400 is dropped, so no detail button remains. After the 500 further
    // down, the photo stays in the dialog and can be sent again.
    server.next(upload, { status: 400 });
    await button('Detalhe').click();
    await wizard.fromGallery(samplePhoto('rack-1'));
    await app.notice.acknowledge('Ops!');
    await expect(button(/Foto de detalhe/)).toHaveCount(0);

    server.next(upload, { status: 500 });
    await button('Detalhe').click();
    // The scripted failure hits one of the two uploads, hence one photo that needs attention.
    // Sending it again brings the task to two details.
    await wizard.fromGallery([samplePhoto('rack-1'), samplePhoto('rack-2')]);
    await app.notice.acknowledge('Não foi possível enviar a foto');
    await expect(card).toContainText('1 foto precisa da sua atenção');
    await app.checkAccess();
    await button(/Foto não enviada/).click();
    await app.sheet.choose('Reenviar foto');
    await expect(card).not.toContainText('sua atenção');
    expect(task.details).toHaveLength(2);

    await button('Foto de detalhe 1').click();
    await button('Excluir').click();
    await app.notice.answer('Sim');
    await expect(app.dialog.getByRole('textbox')).toHaveValue('Uma\nduas');
    // Taken after the deletion, so this is the picture of the detail that moved up to first place.
    // It is kept to recognise the replacement made by drawing.
    const [{ picture }] = task.details;
    await button('Foto de detalhe 1').click();
    await app.dialog.getByRole('textbox').fill('De perto');
    await button('Editar foto').click();
    const pad = new DrawingPad(app);
    await pad.stroke();
    await pad.save();
    // The poll must come before the image check, whose expected address is read just once, when
    // that line runs.
    await expect.poll(() => task.details[0].picture).not.toBe(picture);
    await expect(app.dialog.locator('.stage img')).toHaveAttribute('src', task.details[0].picture.url);
    await confirm();
    // One confirm saves both the task's text and the detail's caption. The line break is stored as
    // a br tag.
    await expect.poll(() => [task.orientation, task.details[0].caption]).toEqual(['Uma<br>duas', 'De perto']);
  });

  test('a text card is typed on, and keeps its text while a detail photo is drawn on', async ({
    app,
    page,
  }) => {
    const { wizard, open, button, confirm, space } = await begin(app);
    const canvas = app.dialog.locator('pm-text-card .upper-canvas');
    await open('Adicionar foto');
    await app.sheet.choose('Tarefa sem foto');
    // The double click starts editing on the canvas. The typed text that follows has no target of
    // its own and goes to whatever has the focus.
    await canvas.dblclick({ position: { x: 160, y: (await canvas.boundingBox())!.height * 0.42 } });
    await page.keyboard.type('Limpe o balcão');
    await app.dialog.getByPlaceholder('Orientações...').fill('Antes de abrir');
    await confirm();
    // The new card comes after the four existing tasks, so index 4 is undefined until it has been
    // saved.
    await expect
      .poll(() => space.tasks[4])
      .toMatchObject({ summaryText: 'Limpe o balcão', orientation: 'Antes de abrir' });

    const task = space.tasks[3];
    // A copy is needed because the server changes the task object in place. It is shallow, which
    // is enough to notice that the picture was replaced.
    const before = { ...task };
    await open('Tarefa 4');
    await expect(canvas).toBeVisible();
    await app.checkAccess();
    // A text card offers no photo editing of its own, so the same button name further down belongs
    // to the opened detail.
    await expect(button('Editar foto')).toHaveCount(0);
    await button('Detalhe').click();
    await wizard.fromGallery(samplePhoto('rack-1'));
    await button('Foto de detalhe 1').click();
    await button('Editar foto').click();
    const pad = new DrawingPad(app);
    await pad.stroke();
    await pad.save();
    // Returns from the detail to the card. The exclamation mark must then land behind the original
    // text, which shows that the text survived the detour.
    await button('Tarefa 4').click();
    await button('Editar texto').press('Enter');
    await page.keyboard.press('Control+End');
    await page.keyboard.type('!');
    await confirm();
    await expect.poll(() => task.picture).not.toBe(before.picture);
    const summaryText = `${before.summaryText}!`;
    expect(task).toMatchObject({ summaryText, picture: { width: 960, height: 720 } });
    const { left, top } = JSON.parse(before.metadata!);
    // Editing the text must leave its position alone.
    expect(JSON.parse(task.metadata!)).toMatchObject({ left, top });
  });
});

test.describe('with a phone', () => {
  test.use(PHONE);

  test('the groups of a running manual are only shown', async ({ app }) => {
    const { open } = await begin(app, { published: true });
    await open('+ 1');
    // An array in toHaveText fixes number and order: three disabled groups, and Voltar as the sole
    // enabled button.
    await expect(app.dialog.getByRole('button', { disabled: true })).toHaveText(GROUPS.slice(0, -1));
    await expect(app.dialog.getByRole('button', { disabled: false })).toHaveText(['Voltar']);
  });
});

test('a task gets another photo and is deleted, and stays when that is refused', async ({ app, server }) => {
  const { wizard, open, button, card, space } = await begin(app);
  const [task] = space.tasks;
  await open('Tarefa 1');
  await button('Trocar foto').click();
  await app.notice.answer('Sim');
  await wizard.fromGallery(samplePhoto('rack-1'));
  await new DrawingPad(app).save();
  await expect(app.dialog.locator('.stage img')).toHaveAttribute('src', /uploads/);
  // The last PUT received is the one for the new photo, and it must carry the task's existing
  // instructions along. If there were none, the body would be undefined and the match would fail.
  expect(server.received.findLast(({ endpoint }) => endpoint.startsWith('PUT'))?.body).toMatchObject({
    resourceExtension: 'jpeg',
    resourceName: 'rack-1.jpg',
    orientation: task.orientation,
  });

  // After the refusal all four tiles remain and the dialog stays open, so Excluir can be pressed
  // again directly.
  server.next('DELETE /manuals/space/resources/:taskId', { status: 500 });
  await button('Excluir').click();
  await app.notice.answer('Sim');
  await app.notice.acknowledge('Ops');
  await expect(card.locator('pm-entry-tile')).toHaveCount(4);
  // The server deletes the task but its answer is lost. The dialog must still close and the tile
  // disappear.
  server.next('DELETE /manuals/space/resources/:taskId', { lost: true });
  await button('Excluir').click();
  await app.notice.answer('Sim');
  await app.seeNoDialog();
  await expect(card.locator('pm-entry-tile')).toHaveCount(3);
  expect(space.tasks).not.toContain(task);
});

test('a caption that is written during the upload is saved, though the dialog has closed', async ({
  app,
}) => {
  const { wizard, open, button, confirm, space } = await begin(app);
  const task = space.tasks[1];
  // Set before the photo is chosen, so the upload stays pending while the caption is written and
  // the dialog is confirmed.
  const { letGo } = await hold(app.page, `**/space/${space.space.id}/resources/${task.id}/details`);
  await open('Tarefa 2');
  await button('Detalhe').click();
  await wizard.fromGallery(samplePhoto('rack-1'));
  await button(/Enviando/).click();
  await expect(button('Excluir')).toBeDisabled();
  await app.dialog.getByRole('textbox').fill('De\nperto');
  await confirm();
  letGo();
  // The detail does not exist until the upload is let go, hence the optional access. Its caption
  // can reach the server only after that.
  await expect.poll(() => task.details[0]?.caption).toBe('De<br>perto');
});
