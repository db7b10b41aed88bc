/*
 * Drives the manual wizard in a browser and checks what the page shows, which notices come up and
 * what the server holds afterwards. Most tests put a draft into the server's world, open it in the
 * wizard and read the outcome from that same object, as page and test share one server in memory.
 * Answers are staged with server.next before the action whose request should meet them, and
 * several for one endpoint are used up in the order they were staged. Colleagues are played by
 * changing the server's objects while the page is open, so the moment of such a change decides
 * what the page already knows.
 */
import { onDay } from '../../server/company/dates.ts';
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import { RECURRENCES } from '../../server/company/manuals/recurrence.ts';
import { createSpace } from '../../server/company/manuals/spaces.ts';
import type { LocalServer, Staged } from '../../server/server.ts';
import { chooseDays } from '../support/calendar.ts';
import { DrawingPad } from '../support/drawing-pad.ts';
import { chooseFiles } from '../support/files.ts';
import { ManualWizard, samplePhoto } from '../support/manual-wizard.ts';
import { draft } from '../support/manuals.ts';
import { lookAt, type Spot } from '../support/pictures.ts';
import { pressAndWait, pressTwice } from '../support/press.ts';
import { Recipients } from '../support/recipients.ts';
import { bodiesTo, hold } from '../support/requests.ts';
import { expect, onDesktopAndPhone, PHONE, test } from '../support/test.ts';

const GUIDE = 'server/files/documents/guia-de-montagem.pdf';
const FAILED = 'Algo deu errado';
/**
 * Taken by position, while the page is asked for 'Toda semana': a new order of RECURRENCES would
 * break the tests that compare this id with the stored one.
 */
const WEEKLY = RECURRENCES[2];

/**
 * The first ten characters are the date without its time, as chooseDays and describe take it;
 * offset 1 is tomorrow and a negative one lies in the past.
 */
const day = (offset: number) => onDay(offset, '00:00').slice(0, 10);

/** A draft for the pilot stores, which starts tomorrow. */
function storedDraft(server: LocalServer, settings: Parameters<typeof draft>[1] = {}) {
  const [network] = server.world.networks;
  // The name also has to match what the wizard lists, since Recipients chooses it by the same
  // text. The group has 12 stores, the number that counts such as '12 lojas selecionadas' rest on.
  const group = network.groups.find(({ name }) => name === 'Lojas piloto')!;
  const [start, end] = [onDay(1, '08:00'), onDay(4, '18:00')];
  // The settings given by the caller come last and win. A storeEnd equal to end means that the
  // stores have no deadline of their own, so a test that wants the switch 'Prazo da loja' on
  // passes an earlier one. Whoever passes other groups has to pass their stores too, because
  // stores is not derived from them again.
  return draft(network, { start, end, storeEnd: end, groups: [group], stores: group.stores, ...settings });
}

onDesktopAndPhone(() => {
  test('an administrator writes a manual and publishes it', async ({ app, server }) => {
    const wizard = new ManualWizard(app);
    await wizard.openNew();
    await app.see('ManualsCreatePage');
    // The form is still empty, so the step must not be left and the notice names the reason.
    await wizard.button('Avançar').click();
    await app.notice.acknowledge('Preencha os campos obrigatórios');

    // The spaces around the name are typed on purpose: the stored name is compared without them at
    // the end.
    await wizard.describe(' Vitrine de verão ', day(2), day(6));
    await app.top.getByRole('textbox', { name: 'Orientações gerais' }).fill('Monte antes de abrir.');
    // The click is handed over as a function, so that chooseFiles decides when the file chooser
    // opens.
    await chooseFiles(app.page, () => wizard.button('Incluir anexo').click(), GUIDE);
    await app.notice.acknowledge('Anexo adicionado');
    await wizard.button('Configurações avançadas').click();
    await app.top.getByRole('radio', { name: 'Limitado a' }).check();
    // Typed key by key, because fill would set the value at once. The sign and the letter have to
    // be dropped: '-2a' ends up as a sendLimit of 2.
    await app.top.getByRole('textbox', { name: 'Número de envios' }).pressSequentially('-2a');
    await app.top.getByRole('switch', { name: 'Encerrar envios' }).check();
    await app.checkAccess();

    // Without a store the later steps are closed, so both jumps end at 'Lojas', whichever step was
    // asked for.
    await wizard.goTo('Revisar e publicar', { endsOn: 'Lojas' });
    await wizard.goTo('Conteúdo', { endsOn: 'Lojas' });
    await app.notice.acknowledge('Selecione pelo menos uma loja');
    await new Recipients(app.top).choose('Lojas piloto');
    await wizard.next('Conteúdo');

    await wizard.button('Adicionar').first().click();
    await wizard.tick('Vitrine principal');
    // The new space has to show the chosen group without anybody setting it, which is also the
    // sign that the space has been added.
    await wizard.waitFor(wizard.space('Vitrine Principal').getByText('Lojas piloto'));
    await wizard.next('Revisar e publicar');
    await wizard.button(/^Publicar/).click();
    // The question comes first and the refusal after it: a space without a task is not enough to
    // publish.
    await app.notice.answer('Publicar');
    await app.notice.acknowledge('pelo menos uma tarefa');

    await wizard.goTo('Conteúdo');
    await wizard.button('Adicionar foto').click();
    await wizard.fromGallery([samplePhoto('window-2'), samplePhoto('window-3')]);
    // Both photos have to be stored before the next step, or the preview could be checked while
    // one is still on its way.
    await expect(app.top.locator('[data-upload="stored"]')).toHaveCount(2);
    await wizard.button('Tarefa 1').click();
    // The line break typed here is stored as '<br>', which the check of the orientation at the end
    // expects.
    await app.dialog.getByRole('textbox').fill('Três manequins\nLuz quente');
    await pressAndWait(app.dialog.getByRole('button', { name: 'Confirmar' }));
    await wizard.waitFor(wizard.button('Luz quente'));
    await app.checkAccess();

    await wizard.next('Revisar e publicar');
    // The flag s lets the dots run across line breaks, so one pattern checks the order too:
    // general text, number of photos, recipients, then the first photo with its text before the
    // second.
    await expect(app.top.locator('wizard-preview-step')).toContainText(
      /Monte antes de abrir.*2 fotos.*Lojas piloto.*Foto 1\/2.*Três manequins.*Foto 2\/2/s,
    );
    await app.checkAccess();
    await wizard.button(/^Publicar/).click();
    await app.notice.answer('Publicar');
    await app.notice.acknowledge('Manual publicado');
    await expect(app.page).toHaveURL(/HomePage/);

    const [manual] = manualsOf(server.world.networks[0]).all;
    // There is one execution for each of the 12 stores of the chosen group.
    expect([manual.status, manual.executions.size, manual.attachments.length]).toEqual(['AT', 12, 1]);
    // The days were chosen without hours, so 09:00 and 18:00 come from the wizard. The deadline
    // switch was left alone, hence storeEnd equals end.
    expect(manual.settings).toMatchObject({
      name: 'Vitrine de verão',
      start: onDay(2, '09:00'),
      end: onDay(6, '18:00'),
      storeEnd: onDay(6, '18:00'),
      sendLimit: 2,
      blocksAfterEnd: true,
    });
    expect(manual.outline.spaces[0].tasks[0].orientation).toBe('Três manequins<br>Luz quente');
    // The field has to be absent from the first save; even a null or false in it would fail here.
    expect(bodiesTo(server, 'POST /manuals')[0]).not.toHaveProperty('disabled_access_gallery');
  });
});

test('a manual is created once, and its contents stay closed until it exists', async ({ app, server }) => {
  const wizard = new ManualWizard(app);
  await wizard.openNew();
  const deadline = app.top.getByRole('switch', { name: 'Prazo da loja' });
  // A plain click, because check() itself fails when the switch does not stay on, and here it has
  // to spring back.
  await deadline.click();
  await app.notice.acknowledge('Escolha primeiro as datas');
  await expect(deadline).not.toBeChecked();
  await wizard.describe('Inverno', day(2), day(6));
  await chooseFiles(app.page, () => wizard.button('Incluir anexo').click(), GUIDE);
  await app.notice.acknowledge('Anexo adicionado');

  // A failed creation does not keep the wizard from going on to 'Lojas', where no manual on the
  // server is needed yet.
  server.next('POST /manuals', { status: 500 });
  await wizard.next('Lojas');
  await app.notice.acknowledge(FAILED);
  await new Recipients(app.top).choose('Lojas piloto');
  server.next('POST /manuals', { status: 500 });
  // The creation is tried again on the way and fails again. Spaces belong to a stored manual, so
  // the wizard turns back to 'Descrição' instead of opening 'Conteúdo'.
  await wizard.goTo('Conteúdo', { endsOn: 'Descrição' });
  await app.notice.acknowledge(FAILED);

  // The creation takes three seconds, so the next step is asked for while it is still running. The
  // wizard has to wait for the id then; a second request without one would create a second manual.
  server.next('POST /manuals', { delay: 3000 });
  server.next('POST /manuals/:id/attach', { status: 500 });
  await wizard.next('Lojas');
  await wizard.next('Conteúdo');
  await app.notice.acknowledge(FAILED);
  await wizard.goTo('Descrição');

  const [manual] = manualsOf(server.world.networks[0]).all;
  // Two failed creations and the slow one carry no id, and the two saves after them carry the one
  // the server gave. A fourth null would mean that the manual was created twice.
  expect(bodiesTo(server, 'POST /manuals').map(({ id }) => id)).toEqual([
    null,
    null,
    null,
    manual.id,
    manual.id,
  ]);
  // The first upload met the staged 500, so the file arrives with a later try. That try may still
  // be running when the step has opened, hence the poll.
  await expect.poll(() => manual.attachments.length).toBe(1);
  await wizard.button('Excluir guia-de-montagem.pdf').click();
  await app.notice.answer('Sim');
  await expect.poll(() => manual.attachments.length).toBe(0);
});

test('a new manual does not go out while a file is missing, unless that is too large', async ({
  app,
  server,
}) => {
  const wizard = new ManualWizard(app);
  await wizard.openNew();
  await wizard.describe('Inverno', day(2), day(6));
  await chooseFiles(app.page, () => wizard.button('Incluir anexo').click(), GUIDE);
  await app.notice.acknowledge('Anexo adicionado');
  // Each try to send the file uses up one answer: the three 500s meet the three changes of step
  // below, and the 406 meets the publication. Another upload in between would shift them all.
  for (const status of [500, 500, 500, 406]) server.next('POST /manuals/:id/attach', { status });
  await wizard.next('Lojas');
  await app.notice.acknowledge(FAILED);
  await new Recipients(app.top).choose('Lojas piloto');
  await wizard.next('Conteúdo');
  await app.notice.acknowledge(FAILED);
  await wizard.button('Adicionar').first().click();
  await wizard.tick('Vitrine principal');
  await wizard.waitFor(wizard.space('Vitrine Principal').getByText('Lojas piloto'));
  await wizard.next('Revisar e publicar');
  await app.notice.acknowledge(FAILED);
  await wizard.button(/^Publicar/).click();
  await app.notice.answer('Publicar');
  // A 406 is told as a file that is too large, in contrast to the general notice for a 500, and
  // trying again cannot help.
  await app.notice.acknowledge('O arquivo é grande demais');
  await wizard.goTo('Descrição');
  // The file that was refused for good has left the list, so it cannot hold up the next
  // publication.
  await expect(wizard.button('Excluir guia-de-montagem.pdf')).toHaveCount(0);

  // The manual exists by now, so a chosen file is sent at once. The 413 is for the guide and is
  // told in the same words as the 406 before; the empty file after it needs no staged answer.
  server.next('POST /manuals/:id/attach', { status: 413 });
  for (const [file, told] of [
    [GUIDE, 'O arquivo é grande demais'],
    [{ name: 'vazio.pdf', mimeType: 'application/pdf', buffer: Buffer.alloc(0) }, 'O arquivo está vazio'],
  ] as const) {
    await chooseFiles(app.page, () => wizard.button('Incluir anexo').click(), file);
    await app.notice.acknowledge(told);
  }
});

test('a file that is not accepted leaves a new manual, which can then go out', async ({ app }) => {
  const wizard = new ManualWizard(app);
  await wizard.openNew();
  await wizard.describe('Inverno', day(2), day(6));
  await chooseFiles(app.page, () => wizard.button('Incluir anexo').click(), 'package.json');
  // The file is taken at first, since nothing can be sent before the manual exists. The refusal
  // follows with the first save, as a notice that names the file.
  await app.notice.acknowledge('Anexo adicionado');
  await wizard.next('Lojas');
  await app.notice.acknowledge('package.json');
  await wizard.goTo('Descrição');
  // The refused file is dropped from the list, so later saves do not stumble over it again.
  await expect(wizard.button('Excluir package.json')).toHaveCount(0);
});

test('what could not be read is not overwritten by a save', async ({ app, server }) => {
  const { manual } = storedDraft(server, { recurrenceId: WEEKLY.id, blocksAfterEnd: true, sendLimit: 3 });
  const before = manual.settings;
  server.next('GET /manuals/recurrence/models', { status: 500 });
  // Two reads of the stores fail, which is enough to stop the way to 'Conteúdo' at 'Lojas'. The
  // third succeeds and brings the 12 stores.
  for (let time = 1; time <= 2; time++) server.next('GET /manuals/:id/stores', { status: 500 });
  const wizard = new ManualWizard(app);
  await wizard.openStored(manual.id);
  await wizard.goTo('Conteúdo', { endsOn: 'Lojas' });
  await app.notice.acknowledge('Não foi possível carregar os dados');
  await expect(new Recipients(app.top).count).toHaveText('12 lojas selecionadas');
  await wizard.next('Conteúdo');
  // Nothing was edited, so all settings have to be as before. The stores are compared without
  // regard to their order, as a save may arrange them differently.
  expect(manual.settings).toEqual({ ...before, stores: expect.arrayContaining([...before.stores]) });
  // A body without stores gives undefined here, while an empty list would give 0. The page must
  // leave out what it could not read, as an empty list would say that no store is selected.
  expect(bodiesTo(server, 'POST /manuals').map(({ stores }) => stores?.length)).toEqual([
    undefined,
    undefined,
  ]);

  await wizard.goTo('Descrição');
  // The models failed to load when the wizard opened. Off and on again, the switch has to offer
  // them after all, and the two clicks below succeed only if the list is there.
  for (const isOn of [false, true])
    await app.top.getByRole('switch', { name: 'Recorrência' }).setChecked(isOn);
  await wizard.button('Escolha a recorrência').click();
  await wizard.button('Toda semana').click();
});

test('what is still being read, or fails at first, is not said to be missing', async ({ app, server }) => {
  const { manual } = storedDraft(server);
  for (const space of manual.outline.spaces) {
    space.groups = manual.settings.groups;
    // One failure is staged per space for each of the two reads, so there are as many failures as
    // spaces and a second try for each gets through.
    server.next('GET /manuals/:id/space/:spaceId/groups', { status: 500 });
    server.next('GET /manuals/:id/space/:spaceId/resources', { status: 500 });
  }
  const wizard = new ManualWizard(app);
  // The spaces take twice as long as the stores, so 'Conteúdo' opens while they are still being
  // read. An empty list at that moment must not be taken for a manual without spaces.
  server.next('GET /manuals/:id/stores', { delay: 4000 });
  server.next('GET /manuals/:id/spaces', { delay: 8000 });
  await wizard.openStored(manual.id);
  await wizard.goTo('Conteúdo');
  await expect(wizard.spaceNames).toHaveCount(0);
  await wizard.next('Revisar e publicar');
  // Checked on the last step, when the delays and the failed reads are over: a warning about
  // missing spaces, tasks or groups would still be shown here.
  await expect(app.notice.shown).toHaveCount(0);
  const tasks = manual.outline.spaces.flatMap((space) => space.tasks);
  await expect(app.top.locator('wizard-preview-step .task')).toHaveCount(tasks.length);
});

test('the wizard is left when its manual cannot be loaded, and saves nothing', async ({ app, server }) => {
  const wizard = new ManualWizard(app);
  const { manual } = storedDraft(server);
  server.next('GET /manuals/:id', { status: 500 });
  // The flag tells the helper that the wizard will not open, so that it does not wait for it.
  await wizard.openStored(manual.id, { failing: true });
  await app.see('ManualsListingActivePage');
  // No failure is staged for this second opening, so the stored name has to appear. It shows that
  // the form was filled from the server and not left empty by the first attempt.
  await wizard.edit(manual);
  await expect(wizard.name).toHaveValue(manual.settings.name);
  expect(bodiesTo(server, 'POST /manuals')).toEqual([]);
});

test('a period changes only as a whole, and takes deadline and recurrence with it', async ({
  app,
  server,
}) => {
  // The deadline lies a day before the end, which is why the switch is found on below.
  const { manual } = storedDraft(server, { storeEnd: onDay(3, '12:00') });
  const wizard = new ManualWizard(app);
  const deadline = app.top.getByRole('switch', { name: 'Prazo da loja' });
  // Saves, waits for the given notice and only then reads the settings, so the values belong to
  // this save. They come back in a fixed order: start, end, deadline of the stores, recurrence.
  const save = async (notice: string) => {
    await wizard.button('Salvar').click();
    await app.notice.acknowledge(notice);
    const { start, end, storeEnd, recurrenceId } = manual.settings;
    return [start, end, storeEnd, recurrenceId];
  };
  await wizard.openStored(manual.id);
  await expect(deadline).toBeChecked();
  await app.top.getByRole('switch', { name: 'Recorrência' }).check();
  await wizard.button('Escolha a recorrência').click();
  // The period runs from day 1 to day 4, and a daily edition is not offered for one of that
  // length.
  await expect(wizard.button('Diariamente')).toBeDisabled();
  await app.page.keyboard.press('Escape');
  // The list has to be gone before it is opened again, or the next click could land on the one
  // that is closing.
  await expect(wizard.button('Diariamente')).toHaveCount(0);
  await wizard.button('Escolha a recorrência').click();
  await wizard.button('Toda semana').click();

  await wizard.button('Início').click();
  await chooseDays(app, day(8), day(9));
  // The dialog is closed after the days but before the hours. Half a period counts for nothing:
  // the next save still has the old start and end, and only the recurrence is new.
  await pressAndWait(app.dialog.getByRole('button', { name: 'Fechar' }));
  const [start, end] = [onDay(1, '08:00'), onDay(4, '18:00')];
  expect(await save('Recorrência salva')).toEqual([start, end, onDay(3, '12:00'), WEEKLY.id]);

  await deadline.uncheck();
  // Without a deadline of their own the stores get the end of the manual, so storeEnd moves from
  // day 3 to day 4.
  expect(await save('Recorrência salva')).toEqual([start, end, end, WEEKLY.id]);

  // The same days as before, but now both hours follow, 10 for the start and 16 for the end, and
  // the period is complete.
  await wizard.button('Término').click();
  await chooseDays(app, day(8), day(9));
  await wizard.chooseHour('10');
  await wizard.chooseHour('16');
  await deadline.check();
  // The deadline has a date field of its own; day 8 at 20:00 lies within the new period, which
  // ends on day 9 at 16:00.
  await app.top.locator('wizard-switched-field [pm-date-field]').click();
  await chooseDays(app, day(8));
  await wizard.chooseHour('20');
  // The new period has dropped the recurrence, hence the null and a notice that speaks of the
  // manual instead of the recurrence.
  expect(await save('O manual foi salvo')).toEqual([
    onDay(8, '10:00'),
    onDay(9, '16:00'),
    onDay(8, '20:00'),
    null,
  ]);
});

test('a save changes what was changed on the page, and what colleagues have saved meanwhile shows', async ({
  app,
  server,
}) => {
  const { manual, manuals } = storedDraft(server, { orientation: '<p>Monte cedo.</p>' });
  const wizard = new ManualWizard(app);
  const text = app.top.getByRole('textbox', { name: 'Orientações gerais' });
  // Published but not yet started, so it can still be edited; its saves are told with 'foi
  // atualizado' where those of a draft say 'foi salvo'.
  manuals.publish(manual);
  await wizard.openStored(manual.id);
  await wizard.name.fill('Vitrine de outono');
  const byColleague = {
    end: onDay(9, '18:00'),
    storeEnd: onDay(8, '12:00'),
    orientation: '<p>Monte às 8h.</p>',
  };
  // This comes after the page has loaded and after the name was typed, so the page holds old
  // values for the end, the deadline and the text.
  manuals.revise(manual, byColleague);
  manual.attach({ name: 'Guia.pdf', url: server.world.file('documents/guia-de-montagem.pdf'), bytes: 1 });
  // The save fails, yet the colleague's file and text appear below: the page takes over the
  // server's state even when its own change was not stored, and keeps the new name for the next
  // try.
  server.next('POST /manuals', { status: 500 });
  await wizard.button('Salvar').click();
  await app.notice.acknowledge(FAILED);
  await expect(wizard.button('Excluir Guia.pdf')).toBeVisible();
  await expect(text).toHaveText('Monte às 8h.');
  // The caret goes to the end first, so that the words are added to the colleague's text instead
  // of being put before it.
  await text.press('End');
  await text.pressSequentially(' Boa!');
  await wizard.button('Salvar').click();
  await app.notice.acknowledge('O manual foi atualizado');
  // The colleague's values are spread first and the page's two changes laid over them. If the page
  // sent its whole form, the end would fall back from day 9 to day 4.
  expect(manual.settings).toMatchObject({
    ...byColleague,
    name: 'Vitrine de outono',
    orientation: '<p>Monte às 8h. Boa!</p>',
  });
  await expect(app.top.getByRole('switch', { name: 'Prazo da loja' })).toBeChecked();
});

test('a manual that a colleague has published meanwhile is told as published', async ({ app, server }) => {
  const { manual, manuals } = storedDraft(server);
  const wizard = new ManualWizard(app);
  await wizard.openStored(manual.id);
  // The review step has to be open before the colleague publishes; a wizard that asks for it
  // afterwards is sent back to 'Conteúdo', as the test of the preview shows.
  await wizard.goTo('Revisar e publicar');
  manuals.publish(manual);
  await wizard.button(/^Publicar/).click();
  await app.notice.answer('Publicar');
  await app.notice.acknowledge('Manual publicado');
  await app.see('HomePage');
});

test('spaces are ordered, created, gathered and removed, and a refusal changes nothing', async ({
  app,
  server,
}) => {
  const { manual } = storedDraft(server);
  const wizard = new ManualWizard(app);
  const names = ['Vitrine Principal', 'Vitrine Lateral', 'Vitrine Interna'];
  await wizard.openStored(manual.id);
  await wizard.goTo('Conteúdo');
  // The handle is found by the name of its space and not by place, so the same space is moved
  // wherever it stands.
  const moveDown = () => wizard.space(names[0]).locator('pm-reorder-handle button').press('ArrowDown');
  server.next('PUT /manuals/:id/spaces/reorder', { status: 500 });
  await moveDown();
  await app.notice.acknowledge(FAILED);
  await expect(wizard.spaceNames).toHaveText(names);
  // With lost the server carries out the request, but its answer does not reach the page. The
  // notice is the same as after a 500, yet the page has to show the new order, since that is what
  // is stored.
  server.next('PUT /manuals/:id/spaces/reorder', { lost: true });
  await moveDown();
  await app.notice.acknowledge(FAILED);
  await expect(wizard.spaceNames).toHaveText([names[1], names[0], names[2]]);
  expect(manual.outline.spaces[1].space.name).toBe('Vitrine principal');

  // The exact name matters: 'Vitrine' is a category here and also the beginning of several spaces.
  const row = (name: string) => app.dialog.getByRole('checkbox', { name, exact: true });
  await wizard.button('Adicionar').first().click();
  // A space that the manual already has cannot be added twice.
  await expect(row('Vitrine principal')).toBeDisabled();
  await app.checkAccess();
  // Whoever wants a new space gets that alone.
  await row('Fachada').check();
  // The tick at 'Fachada' is given up with this: the list further down gains 'Calçada' alone.
  await pressAndWait(app.dialog.getByRole('button', { name: /novo espaço/ }));
  await wizard.button('Escolha uma categoria').click();
  // The one tapped last counts, also when it is tapped again.
  await row('Vitrine').check();
  // The search hides 'Vitrine' while 'Entrada' is chosen, so the earlier choice has to be released
  // although its row is out of sight.
  await app.dialog.getByRole('textbox', { name: 'Buscar categoria' }).fill('entrada');
  await row('Entrada').check();
  await row('Entrada').click();
  // This ends the search and not the dialog: both rows can be read right after it.
  await app.dialog.getByRole('button', { name: 'Cancelar' }).click();
  await expect(row('Vitrine')).not.toBeChecked();
  await expect(row('Entrada')).toBeChecked();
  await wizard.tick();
  const create = async (name: string, notice: string) => {
    await app.top.getByRole('textbox', { name: 'Nome do espaço' }).fill(name);
    await wizard.button('Confirmar').click();
    await app.notice.acknowledge(notice);
  };
  // The name of an existing space is refused, and the form stays open with its category for the
  // next name.
  await create('Fachada', 'Já existe um espaço');
  // The new type is stored although its answer is lost, and the request after it fails. One notice
  // covers both. The second try with the same name must succeed and not be told that the space
  // exists, although the first has already left the type behind.
  server.next('POST /spacetypes', { lost: true });
  server.next('POST /categories/save_space', { status: 500 });
  await create('Calçada', FAILED);
  await create('Calçada', 'Espaço criado');
  await expect(wizard.spaceNames).toHaveText([names[1], names[0], names[2], 'Calçada']);
  expect(manual.outline.spaces[3].space.category?.name).toBe('Entrada');

  // The region has to be named, because the list of spaces has a button 'Adicionar' too.
  await app.top
    .getByRole('region', { name: 'Execução dinâmica' })
    .getByRole('button', { name: 'Adicionar' })
    .click();
  // The space already takes part in a dynamic execution and cannot join a second one.
  await expect(row('Vitrine lateral')).toBeDisabled();
  await app.checkAccess();
  await app.dialog.getByRole('textbox').first().fill('Rua');
  await row('Vitrine principal').check();
  // It looks off, and says why when it is pressed.
  await app.dialog.getByRole('button', { name: 'Confirmar' }).click({ force: true });
  await app.notice.acknowledge('Atenção');
  // With 'Vitrine principal' and this one there are two spaces, and the execution can be
  // confirmed.
  await wizard.tick('Calçada');
  await wizard.waitFor(wizard.space('Calçada').getByRole('button', { name: 'Rua' }));

  server.next('DELETE /manuals/:id/space/:spaceId', { lost: true });
  const remove = wizard.space(names[1]).getByRole('button', { name: 'Remover espaço' });
  // Two presses must lead to one question: it is answered once, and no second dialog may be left
  // behind it.
  await pressTwice(remove);
  await app.notice.answer('Sim');
  await app.seeNoDialog();
  await expect(wizard.spaceNames).toHaveCount(3);
  // The removed space shared an execution with this one. A single space does not make an
  // execution, so that is dissolved and 'Rua' is the one left.
  await expect(wizard.space(names[2]).locator('wizard-execution-flag')).toHaveCount(0);
  expect(manual.outline.dynamics.map(({ name }) => name)).toEqual(['Rua']);

  await wizard.space('Calçada').getByRole('button', { name: 'Rua' }).click();
  await app.dialog.getByRole('textbox').first().fill('Avenida');
  // The new name is stored without the page hearing of it. After the failure notice it has to
  // appear at the other space of the execution as well, so the page has read the state again.
  server.next('PUT /dynamicspaces/:id', { lost: true });
  await wizard.tick();
  await app.notice.acknowledge(FAILED);
  await wizard.waitFor(wizard.space(names[0]).getByRole('button', { name: 'Avenida' }));
  await wizard.button('Avenida').first().click();
  // 'Voltar' keeps the dialog open, so the button can be pressed a second time; 'Confirmar' then
  // deletes the execution.
  for (const answer of ['Voltar', 'Confirmar']) {
    await app.dialog.getByRole('button', { name: 'Excluir' }).click();
    await app.notice.answer(answer);
  }
  await expect(app.page.locator('wizard-execution-flag')).toHaveCount(0);
  expect(manual.outline.dynamics).toEqual([]);
});

test('the preview shows what colleagues have changed meanwhile, and ends with their publication', async ({
  app,
  server,
}) => {
  const { manual, manuals } = storedDraft(server);
  const { spaces, dynamics } = manual.outline;
  for (const space of spaces) space.groups = manual.settings.groups;
  const wizard = new ManualWizard(app);
  const preview = app.top.locator('wizard-preview-step');
  await wizard.openStored(manual.id);
  await wizard.goTo('Conteúdo');
  const [task] = spaces[0].tasks;
  // From here on a colleague works on the contents that the page has already loaded: another task,
  // a new text, another order, another name and a new space.
  manual.outline.addTask(spaces[0], task);
  task.orientation = 'Três manequins';
  spaces[0].tasks = spaces[0].tasks.toReversed();
  dynamics[0].name = 'Rua';
  manual.outline.addTask(manual.outline.addSpace(createSpace(server.world.networks[0], 'Escada')), task);
  // The first read of the spaces fails, and the preview has to try again instead of showing what
  // it knew before.
  server.next('GET /manuals/:id/spaces', { status: 500 });
  await wizard.next('Revisar e publicar');
  // The reversed order has moved the rewritten task from the first place to the third, so this
  // checks text and order together.
  await expect(preview.locator('.task').nth(2)).toContainText('Três manequins');
  await expect(preview).toContainText('Escada');
  // The execution joins two spaces and its name is shown at each.
  await expect(preview.getByText('Rua')).toHaveCount(2);

  await wizard.goTo('Conteúdo');
  manuals.publish(manual);
  // A published manual has nothing left to review, so the step does not open and the notice tells
  // why.
  await wizard.goTo('Revisar e publicar', { endsOn: 'Conteúdo' });
  await app.notice.acknowledge('O manual foi atualizado');
  await expect(wizard.space('Vitrine Principal')).toBeVisible();
});

test('a manual goes out only as the page shows it', async ({ app, page, server }) => {
  const { manual } = storedDraft(server);
  for (const space of manual.outline.spaces) space.groups = manual.settings.groups;
  const wizard = new ManualWizard(app);
  // For the tries that reach the question; those with an empty name are refused before it and
  // press the button directly.
  const publish = async () => {
    await wizard.button(/^Publicar/).click();
    await app.notice.answer('Publicar');
  };
  await wizard.openStored(manual.id);
  await wizard.goTo('Conteúdo');
  // Holds back the first matching request until letGo is called. The tasks are read under the same
  // path, so this has to come after the step has opened; otherwise a read could be caught in place
  // of the photo.
  const photo = await hold(page, /\/space\/\d+\/resources$/, { times: 1 });
  for (const name of ['rack-1', 'rack-2']) {
    await wizard.space('Vitrine Lateral').getByRole('button', { name: 'Adicionar foto' }).click();
    await wizard.fromGallery(samplePhoto(name));
  }
  await expect(app.top.locator('[data-upload="sending"]')).toHaveCount(1);
  // One task came with the draft and the other is 'rack-2', which has overtaken the photo that is
  // held back.
  await expect.poll(() => manual.outline.spaces[1].tasks.length).toBe(2);

  await wizard.goTo('Descrição');
  await wizard.name.fill('');
  await wizard.goTo('Revisar e publicar');
  await app.notice.acknowledge('Preencha os campos obrigatórios');
  // An empty name is refused at once, without the question whether to publish.
  await wizard.button(/^Publicar/).click();
  await app.notice.acknowledge('Preencha os campos obrigatórios');

  // Each change of step tries to save, so the notice comes again on the way back.
  await wizard.goTo('Descrição');
  await app.notice.acknowledge('Preencha os campos obrigatórios');
  await wizard.name.fill('Outono');
  // One failure is for the change of step and one for the save that comes before the publication.
  // The manual has to stay a draft when that save fails.
  for (let time = 1; time <= 2; time++) server.next('POST /manuals', { status: 500 });
  await wizard.goTo('Revisar e publicar');
  await app.notice.acknowledge(FAILED);
  await publish();
  await app.notice.acknowledge(FAILED);
  expect(manual.status).toBe('RS');

  // Taken before the colleague's change, since this is the list that the page still shows.
  const shown = manual.settings.stores;
  // A colleague saves others.
  manual.settings = { ...manual.settings, stores: server.world.networks[0].stores.slice(-3) };
  await publish();
  await expect.poll(() => manual.settings.name).toBe('Outono');
  // The name is stored, so the save is done, and the publication now waits for the photo that is
  // held back.
  await expect(page.locator('ion-loading')).toBeVisible();
  expect(manual.status).toBe('RS');
  // Staged before the photo is let go, so that this takes two more seconds on the server and a
  // publication that does not wait would come too early.
  server.next('POST /manuals/:id/space/:spaceId/resources', { delay: 2000 });
  photo.letGo();
  await wizard.waitFor(app.notice.shown.filter({ hasText: 'Manual publicado' }));
  // The manual goes to the stores on the page and not to the three that the colleague has saved.
  expect([manual.status, manual.executions.size]).toEqual(['AT', shown.length]);
  // The photo that was chosen last has come first.
  const [, first, last] = manual.outline.spaces[1].tasks;
  // The ids grow in order of arrival, so the higher one belongs to 'rack-1', which was held back.
  // It still stands first: tasks keep the order in which they were chosen.
  expect(first.id).toBeGreaterThan(last.id);
});

test('a group and the other stores need a space, and a group two of a dynamic execution', async ({
  app,
  server,
}) => {
  const { manual } = storedDraft(server);
  const [{ stores }] = server.world.networks;
  // A store in neither of the two groups used here; those named 'Outlet…' are left out because
  // 'Outlets' is chosen below. The wizard counts it under 'Outras lojas'.
  const outside = stores.find(
    (store) => !manual.settings.stores.includes(store) && !/^Outlet/.test(store.name),
  )!;
  manual.settings = { ...manual.settings, stores: [...manual.settings.stores, outside] };
  for (const space of manual.outline.spaces) space.groups = manual.settings.groups;
  const wizard = new ManualWizard(app);
  // Each name is pressed once, which turns the group on or off depending on its state. The same
  // call therefore adds 'Lojas piloto' or takes it away.
  const setGroups = async (space: string, ...toggled: string[]) => {
    await wizard.space(space).getByRole('button', { name: 'Editar grupos' }).click();
    for (const name of toggled) await app.dialog.getByRole('button', { name }).click();
    await pressAndWait(app.dialog.getByRole('button', { name: 'Confirmar' }));
  };
  await wizard.openStored(manual.id);
  await wizard.next('Lojas');
  await new Recipients(app.top).choose('Outlets');
  // No space has 'Outlets' yet, so its stores would have nothing to do and the review step stays
  // closed.
  await wizard.goTo('Revisar e publicar', { endsOn: 'Conteúdo' });
  await app.notice.acknowledge('Há grupos sem nenhum espaço');

  server.next('PUT /manuals/:id/space/:spaceId/groups', { status: 500 });
  await setGroups('Vitrine Lateral', 'Outlets');
  await app.notice.acknowledge(FAILED);
  await expect(wizard.space('Vitrine Lateral')).toContainText('1 grupo selecionado');
  // This time the change is stored although the notice is the same, so it must not be toggled
  // again: that would take the group away.
  server.next('PUT /manuals/:id/space/:spaceId/groups', { lost: true });
  await setGroups('Vitrine Lateral', 'Outlets');
  await app.notice.acknowledge(FAILED);
  // 'Outlets' is now in one of the two spaces of the dynamic execution and needs both to take
  // part. This is a warning and does not close the review step later on.
  await wizard.button('Atenção').click();
  await app.notice.acknowledge('Outlets: o grupo só participa');
  await setGroups('Vitrine Lateral', 'Lojas piloto');
  await wizard.goTo('Revisar e publicar', { endsOn: 'Conteúdo' });
  // Stores outside the groups get the spaces that have all groups of the manual. 'Vitrine Lateral'
  // now has one of two, the other spaces have just 'Lojas piloto', so nothing is left for them.
  await app.notice.acknowledge('As lojas de “Outras lojas”');
  await setGroups('Vitrine Lateral', 'Lojas piloto');
  await wizard.next('Revisar e publicar');
  // With both groups back in 'Vitrine Lateral' that is the one space the store outside gets.
  expect(manual.outline.spacesFor(outside, manual.settings.groups)).toHaveLength(1);

  await wizard.goTo('Lojas');
  await new Recipients(app.top).store(outside.name).uncheck();
  // Pressing a badge takes the whole group out again; with the single store unchecked before, no
  // recipient remains.
  for (const group of ['Lojas piloto', 'Outlets']) await new Recipients(app.top).badge(group).click();
  await wizard.goTo('Revisar e publicar');
  await wizard.button(/^Publicar/).click();
  await app.notice.acknowledge('Selecione pelo menos uma loja');
});

test('the groups of a space and a dynamic execution keep what colleagues have changed meanwhile', async ({
  app,
  server,
}) => {
  const [network] = server.world.networks;
  const groups = network.groups.slice(1, 4);
  // The stores are given along with the groups, because the draft would otherwise keep those of
  // the pilot group.
  const { manual } = storedDraft(server, { groups, stores: groups.flatMap(({ stores }) => stores) });
  const { spaces, dynamics } = manual.outline;
  for (const space of spaces) space.groups = groups.slice(0, 1);
  const wizard = new ManualWizard(app);
  await wizard.openStored(manual.id);
  await wizard.goTo('Conteúdo');

  // The page still knows one group for this space. The user adds the third, so three must remain;
  // a list sent from the old state would have two and lose the colleague's.
  spaces[0].groups = groups.slice(0, 2);
  await wizard.button('Editar grupos').first().click();
  await app.dialog.getByRole('button', { name: groups[2].name }).click();
  await pressAndWait(app.dialog.getByRole('button', { name: 'Confirmar' }));
  await wizard.waitFor(wizard.space('Vitrine Principal').getByText('3 grupos selecionados'));
  expect(spaces[0].groups).toHaveLength(3);

  // The page has loaded the old name. Adding a space must not write it back, and the two spaces of
  // the execution become three.
  dynamics[0].name = 'Rua';
  await app.top.locator('wizard-execution-flag').first().getByRole('button').click();
  await wizard.tick('Vitrine principal');
  await wizard.waitFor(wizard.space('Vitrine Principal').getByRole('button', { name: 'Rua' }));
  expect(dynamics[0].spaces).toHaveLength(3);
});

test('spaces follow the recipients also when these are saved at the second try, and no store of a published manual is left out', async ({
  app,
  server,
}) => {
  const { manual, manuals } = storedDraft(server);
  const wizard = new ManualWizard(app);
  const recipients = new Recipients(app.top);
  await wizard.openStored(manual.id);
  await wizard.next('Lojas');
  await recipients.choose('Outlets');
  // The recipients are not stored when 'Conteúdo' opens. The spaces may take over the new group
  // only with the save that succeeds, and this checks that they have not missed it.
  server.next('POST /manuals', { status: 500 });
  await wizard.next('Conteúdo');
  await app.notice.acknowledge(FAILED);
  await wizard.button('Salvar').click();
  await app.notice.acknowledge('O manual foi salvo');
  await expect(wizard.space('Vitrine Lateral')).toContainText('2 grupos selecionados');

  await wizard.goTo('Lojas');
  // A colleague publishes it to others.
  manuals.revise(manual, { stores: server.world.networks[0].stores.slice(-3) });
  manuals.publish(manual);
  // A copy made before the save, so that it can be compared with what the manual holds afterwards.
  const executions = [...manual.executions];
  await wizard.button('Salvar').click();
  await app.notice.acknowledge('O manual foi salvo');
  // The page gives up its own selection for the three published stores, since dropping them would
  // take away executions that already exist.
  await expect(recipients.count).toHaveText('3 lojas selecionadas');
  expect([...manual.executions]).toEqual(executions);
});

test('what colleagues have written on a task stays, and what could not be sent goes out with the manual', async ({
  app,
  server,
}) => {
  const { manual } = storedDraft(server);
  const [{ tasks }] = manual.outline.spaces;
  const [task] = tasks;
  for (const space of manual.outline.spaces) space.groups = manual.settings.groups;
  // The task gets a detail with a caption of its own, so that two separate texts of one task can
  // be changed.
  manual.outline.addDetail(task, task.picture);
  const wizard = new ManualWizard(app);
  const confirm = () => pressAndWait(app.dialog.getByRole('button', { name: 'Confirmar' }));
  // A function, so that each check reads the texts anew.
  const written = () => [task.orientation, task.details[0].caption];
  await wizard.openStored(manual.id);
  await wizard.goTo('Conteúdo');
  task.orientation = 'Três manequins';
  task.details[0].caption = 'De perto';
  // Opened and confirmed without a change: this must not write back the old texts that the page
  // had loaded.
  await wizard.button('Tarefa 1').first().click();
  await confirm();
  await wizard.button('Tarefa 1').first().click();
  await app.dialog.locator('pm-entry-tile').last().click();
  await app.dialog.getByRole('textbox').fill('De longe');
  await confirm();
  // The caption is the user's and the orientation still the colleague's, so the page sends the
  // text that was changed and leaves the other alone.
  await expect.poll(written).toEqual(['Três manequins', 'De longe']);

  await wizard.waitFor(wizard.button('Tarefa 1').first());
  await wizard.button('Tarefa 1').first().click();
  await app.dialog.getByRole('textbox').fill('Dois\nmanequins');
  // The three failures are for the dialog, the change of step and the first try to publish. The
  // second try to publish sends the text at last.
  for (let time = 1; time <= 3; time++)
    server.next('PUT /manuals/:id/space/:spaceId/resources/:taskId', { status: 500 });
  await confirm();
  await app.notice.acknowledge(FAILED);
  await wizard.next('Revisar e publicar');
  await app.notice.acknowledge(FAILED);
  // The preview shows the text as typed, although the server does not have it yet.
  await expect(app.top.locator('wizard-preview-step')).toContainText('Dois\nmanequins');
  // While the text cannot be sent the manual has to remain a draft, or the stores would get the
  // colleague's old one.
  for (const [notice, status] of [
    [FAILED, 'RS'],
    ['Manual publicado', 'AT'],
  ]) {
    await wizard.button(/^Publicar/).click();
    await app.notice.answer('Publicar');
    await app.notice.acknowledge(notice);
    expect(manual.status).toBe(status);
  }
  expect(written()).toEqual(['Dois<br>manequins', 'De longe']);
});

test('a failed photo of a space that a colleague has removed can be deleted, and does not hold the manual back', async ({
  app,
  server,
}) => {
  const { manual } = storedDraft(server);
  for (const space of manual.outline.spaces) space.groups = manual.settings.groups;
  const wizard = new ManualWizard(app);
  const card = wizard.space('Vitrine Principal');
  await wizard.openStored(manual.id);
  await wizard.goTo('Conteúdo');
  // Removed behind the page's back: the card stays visible, and both uploads fail without a staged
  // answer because their space is gone.
  manual.outline.removeSpace(manual.outline.spaces[0]);
  await card.getByRole('button', { name: 'Adicionar foto' }).click();
  await wizard.fromGallery([samplePhoto('rack-1'), samplePhoto('rack-2')]);
  await app.notice.acknowledge(FAILED);
  await card.locator('[data-upload="failed"]').first().click();
  await app.sheet.choose('Excluir foto');
  await expect(card.locator('[data-upload="failed"]')).toHaveCount(1);
  // One failed photo is still there, but its space no longer belongs to the manual, so neither the
  // step nor the preview takes notice of it.
  await wizard.next('Revisar e publicar');
  await expect(app.top.locator('wizard-preview-step .space')).toHaveText([
    'Vitrine Lateral',
    'Vitrine Interna',
  ]);
});

test('a failed photo waits for another try, and a card without a text shows none', async ({
  app,
  server,
}) => {
  const { manual } = storedDraft(server);
  const wizard = new ManualWizard(app);
  const card = wizard.space('Vitrine Lateral');
  await wizard.openStored(manual.id);
  await wizard.goTo('Conteúdo');
  server.next('POST /manuals/:id/space/:spaceId/resources', { status: 500 });
  await card.getByRole('button', { name: 'Adicionar foto' }).click();
  await wizard.fromGallery(samplePhoto('rack-1'));
  await app.notice.acknowledge(FAILED);
  await expect(card).toContainText('1 foto precisa da sua atenção');
  await wizard.next('Revisar e publicar');
  // The preview opens and marks the photo as not sent, but the publication is refused: in a space
  // that still exists a failed photo does count.
  await expect(app.top.locator('wizard-preview-step .task', { hasText: 'Foto não enviada' })).toHaveCount(1);
  await wizard.button(/^Publicar/).click();
  await app.notice.answer('Publicar');
  await app.notice.acknowledge('Foto não enviada');
  await wizard.goTo('Conteúdo');

  // Adds a task without a photo, whose picture the wizard draws itself. The plan is staged first,
  // as the upload begins with the confirmation; the text is typed once the canvas is there.
  const addCard = async (plan: Staged) => {
    server.next('POST /manuals/:id/space/:spaceId/resources', plan);
    await card.getByRole('button', { name: 'Adicionar foto' }).click();
    await app.sheet.choose('Tarefa sem foto');
    await expect(app.dialog.locator('.upper-canvas')).toBeVisible();
    await app.dialog.getByRole('textbox').fill('Limpe\no vidro');
    await pressAndWait(app.dialog.getByRole('button', { name: 'Confirmar' }));
  };
  await addCard({ lost: true });
  // The answer was lost, but the card has arrived and is recognised among the tasks on the server,
  // so it is not offered for another try.
  await wizard.waitFor(card.getByRole('button', { name: 'o vidro' }));
  const stored = manual.outline.spaces[1].tasks.at(-1)!;
  expect(stored).toMatchObject({ orientation: 'Limpe<br>o vidro', summaryText: null });
  // Nor is it drawn that a text can be written.
  const line = Array.from({ length: 90 }, (_, place): Spot => [30 + place * 10, 300]);
  // The 90 points run along one row, from 30 to 920 in steps of 10. All have the background
  // colour, so no hint to write something has been drawn into the picture.
  expect(new Set((await lookAt(app.page, stored.picture.url, line)).colors)).toEqual(new Set(['sky']));

  // No failure is staged for this try, so the photo goes through and the warning on the card
  // disappears.
  await card.getByRole('button', { name: 'Tarefa 2' }).click();
  await app.sheet.choose('Reenviar foto');
  await expect(card).not.toContainText('sua atenção');

  // One arrives without an answer while the other is still on its way.
  for (const plan of [{ lost: true }, { delay: 1500 }])
    server.next('POST /manuals/:id/space/:spaceId/resources', plan);
  await card.getByRole('button', { name: 'Adicionar foto' }).click();
  await wizard.fromGallery([samplePhoto('rack-2'), samplePhoto('window-1')]);
  await app.notice.acknowledge(FAILED);
  await expect(card.locator('[data-upload="stored"]')).toHaveCount(4);
  // The photo that nobody has seen arrive is not taken for the card, nor is a colleague's.
  const [{ picture, createdAt }] = manual.outline.spaces[1].tasks;
  // The colleague's task has the picture and the time of an existing one, which makes it a
  // tempting match for a card whose upload has failed.
  manual.outline.addTask(manual.outline.spaces[1], { picture, createdAt });
  await addCard({ status: 500 });
  await app.notice.acknowledge(FAILED);
  // The six are the draft's own task, 'rack-1', the first card, 'rack-2', 'window-1' and the
  // colleague's. The refused card is not among them and stays apart as failed.
  await expect(card.locator('[data-upload="stored"]')).toHaveCount(6);
  await card.locator('[data-upload="failed"]').click();
  await app.sheet.choose('Excluir foto');
  await expect(card.locator('[data-upload]')).toHaveCount(6);
  expect(manual.outline.spaces[1].tasks).toHaveLength(6);

  // A card arrives, but neither the word of it nor the tasks can be read.
  server.next('GET /manuals/:id/space/:spaceId/resources', { drop: true });
  // Stored on the server, but the answer is lost and the look at the tasks fails as well, so this
  // time the page has to report a failure.
  await addCard({ lost: true });
  await app.notice.acknowledge(FAILED);
  await wizard.next('Revisar e publicar');
  // The first card and the last one: the review step has read the tasks again, and neither is
  // missing or shown twice.
  await expect(app.top.locator('wizard-preview-step .task', { hasText: 'o vidro' })).toHaveCount(2);
  await wizard.goTo('Conteúdo');
  await card.getByRole('button', { name: 'o vidro' }).last().click();
  // The card opens with its text to edit, so it is still known as a card and not taken for an
  // ordinary photo.
  await expect(app.dialog.getByRole('button', { name: 'Editar texto' })).toBeVisible();
});

test.describe('with a phone', () => {
  test.use(PHONE);

  test('the stored cover and a photo from the camera are drawn on, and captions are saved', async ({
    app,
    server,
  }) => {
    const { manual } = storedDraft(server);
    const { cover } = manual.settings;
    const wizard = new ManualWizard(app);
    const draw = async () => {
      await new DrawingPad(app).stroke();
      await new DrawingPad(app).save();
    };
    await wizard.openStored(manual.id);
    await wizard.button('Foto de capa').click();
    await app.sheet.choose('Editar foto');
    await draw();
    await wizard.goTo('Conteúdo');
    // The drawing makes a new picture, and leaving the step has stored it in place of the cover
    // noted above.
    expect(manual.settings.cover).not.toBe(cover);

    const card = wizard.space('Vitrine Lateral');
    await card.getByRole('button', { name: 'Adicionar foto' }).click();
    // The choice of the camera opens a file chooser here, which is answered with a sample photo.
    await chooseFiles(app.page, () => app.sheet.choose('Tirar foto'), samplePhoto('rack-1'));
    await draw();
    await card.getByRole('button', { name: 'Tarefa 2' }).click();
    await app.dialog.getByRole('button', { name: 'Detalhe', exact: true }).click();
    await wizard.fromGallery(samplePhoto('rack-2'));
    // The photo of the task and its new detail; both have to be stored before the caption is
    // written.
    await expect(app.dialog.locator('[data-upload="stored"]')).toHaveCount(2);
    await app.dialog.locator('pm-entry-tile').last().click();
    await app.dialog.getByRole('textbox').fill('De perto');
    server.next('PUT /resourcedetail/:id/space/:spaceId/resources/:taskId/details/:detailId', {
      status: 500,
    });
    await pressAndWait(app.dialog.getByRole('button', { name: 'Confirmar' }));
    await app.notice.acknowledge(FAILED);

    // Nothing is typed this time: the dialog has kept the caption that failed, and confirming
    // sends it again.
    await card.getByRole('button', { name: 'Tarefa 2' }).click();
    await pressAndWait(app.dialog.getByRole('button', { name: 'Confirmar' }));
    await expect
      .poll(() => manual.outline.spaces[1].tasks[1].details)
      .toMatchObject([{ caption: 'De perto' }]);
  });

  test('a recurrence is chosen in a dialog, which opens again after the back button', async ({
    app,
    page,
    server,
  }) => {
    const wizard = new ManualWizard(app);
    await wizard.openStored(storedDraft(server).manual.id);
    await app.top.getByRole('switch', { name: 'Recorrência' }).check();
    await wizard.button('Escolha a recorrência').tap();
    await expect(page.getByRole('dialog', { name: 'Recorrência' })).toBeVisible();
    await app.checkAccess();
    // The back button has to close the dialog and leave the wizard open, as the next tap is on the
    // same page.
    await page.goBack();
    await app.seeNoDialog();

    // Opening it again shows that the page noticed the closing; a dialog still taken for open
    // would not come back.
    await wizard.button('Escolha a recorrência').tap();
    await app.dialog.getByRole('button', { name: 'Semanalmente' }).tap();
    await wizard.button('Semanalmente').tap();
    await expect(app.dialog.getByRole('button', { name: 'Semanalmente', pressed: true })).toBeVisible();
    // Closing keeps the choice, and the button goes on showing it.
    await app.dialog.getByRole('button', { name: 'Fechar' }).tap();
    await app.seeNoDialog();
    await expect(wizard.button('Semanalmente')).toBeVisible();
  });

  test('three buttons all stay on the narrowest screen', async ({ app, page, server }) => {
    const wizard = new ManualWizard(app);
    // Set before the wizard opens, so that the dialog is laid out for this width from the start.
    await page.setViewportSize({ width: 320, height: 640 });
    await wizard.openStored(storedDraft(server).manual.id);
    await wizard.goTo('Conteúdo');
    await app.top.locator('wizard-execution-flag').first().getByRole('button').click();
    // A ratio of 1 demands the whole button within the screen; one that is cut off at the edge
    // would fail.
    for (const name of ['Excluir', 'Voltar', 'Confirmar'])
      await expect(app.dialog.getByRole('button', { name })).toBeInViewport({ ratio: 1 });
  });
});

test('a running manual changes only its first step, and its limit only upwards', async ({ app, server }) => {
  // It started yesterday, so it is running as soon as it is published.
  const { manual, manuals } = storedDraft(server, {
    start: onDay(-1, '08:00'),
    storeEnd: onDay(3, '12:00'),
    sendLimit: 5,
  });
  manuals.publish(manual);
  const wizard = new ManualWizard(app);
  await wizard.openStored(manual.id);
  await expect(app.top).toContainText('Manual ativo!');
  await expect(app.top.locator('pm-wizard-steps li')).toHaveCount(3);
  // The button looks disabled, and a click without force would wait for it in vain; pressing it
  // has to tell the reason.
  await wizard.button('Início').click({ force: true });
  await app.notice.acknowledge('O manual já começou');

  const limit = app.top.getByRole('textbox', { name: 'Número de envios' });
  await limit.fill('3');
  // The value is checked when the field is left, and 3 is below the stored 5, so that comes back.
  await limit.blur();
  await app.notice.acknowledge('Valor menor que o atual');
  await expect(limit).toHaveValue('5');
  await wizard.button('Término').click();
  // The start is fixed by now, so one day and one hour make up the choice. The deadline of the
  // stores moves from day 3 to the new end with it.
  await chooseDays(app, day(7));
  await wizard.chooseHour('12');
  await wizard.button('Salvar').click();
  await app.notice.acknowledge('O manual foi atualizado');
  expect(manual.settings).toMatchObject({ end: onDay(7, '12:00'), storeEnd: onDay(7, '12:00') });

  await wizard.goTo('Conteúdo');
  await expect(wizard.button(/Adicionar|Remover|Editar grupos|Salvar|Avançar/)).toHaveCount(0);
  await wizard.button('Tarefa 1').first().click();
  // Confirming an unchanged task must not send anything; the list of writes below would show it.
  await pressAndWait(app.dialog.getByRole('button', { name: 'Confirmar' }));
  await wizard.goTo('Descrição');
  const writes = server.received.filter(({ endpoint }) => /^(POST|PUT) \/manuals/.test(endpoint));
  // One write in all, the save of the new end, and it leaves out the stores, which a running
  // manual cannot change.
  expect(writes.map(({ body }) => 'stores' in body)).toEqual([false]);
});

test('the series of a recurring manual leads to its next edition', async ({ app, server }) => {
  const { manual, manuals } = storedDraft(server, { recurrenceId: WEEKLY.id });
  manuals.publish(manual);
  const wizard = new ManualWizard(app);
  await wizard.openStored(manual.id, { series: true });
  await wizard.button('Abrir edição').click();
  // The series page stays in the document beneath the edition, hence two.
  await expect(app.page.locator('page-manuals-create')).toHaveCount(2);
  // The draft starts on day 1, so the weekly edition after it starts on day 8. The date is turned
  // round for the page: 2030-05-09 would be 09/05/2030.
  await wizard.waitFor(wizard.button(day(8).split('-').reverse().join('/')).first());
  const edition = manual.nextEdition!;
  const { stores } = edition.settings;
  // A colleague adds one.
  const added = server.world.networks[0].stores.find((store) => !stores.includes(store))!;
  // Added while the edition is open, so the page does not know of this store when it saves.
  manuals.revise(edition, { stores: [...stores, added] });
  await wizard.button('Salvar recorrência').click();
  await app.notice.acknowledge('Recorrência salva');
  // One request, for the edition and not for the manual it follows. It carries the 12 stores and
  // the colleague's one, so the page has taken over the addition before saving.
  expect(bodiesTo(server, 'POST /manuals')).toMatchObject([
    { id: edition.id, editRecurrence: true, recurrenceId: WEEKLY.id, stores: { length: 13 } },
  ]);
});
