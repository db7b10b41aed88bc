/*
 * Exercises the threads of comments between a store and head office, on an evaluated answer and on
 * a task. One side works through the page, while the other writes through an `Api` session, so
 * that entries turn up which the page has not loaded yet. Requests are made to fail, lose their
 * answer or wait, and the server's list of entries then shows whether something was sent twice or
 * not at all. The order matters: a reply is arranged before the press that uses it.
 */
import type { Evidence } from '../../server/company/evaluation/evidence.ts';
import type { LocalServer } from '../../server/server.ts';
import type { EvidenceComment } from '../../src/interfaces/evaluation/evidence-comment.ts';
import { Api, storedPhoto } from '../support/api.ts';
import { chooseFiles } from '../support/files.ts';
import { sampleExecution } from '../support/manuals.ts';
import { bodiesTo, hold, requestsTo } from '../support/requests.ts';
import { TaskPage } from '../support/task-page.ts';
import { type App, expect, test } from '../support/test.ts';

/**
 * Takes the first rejected answer of a sample execution with status "RP". The `!` rests on the
 * sample data holding one.
 */
function rejectedAnswer({ world }: LocalServer): Evidence {
  const { work } = sampleExecution(world.networks[0], 'RP');
  return work.evidences.find(({ evaluation }) => evaluation?.action === 'RP')!;
}

/** The store follows the notification of a comment on its answer. */
async function openThread(app: App, { id, execution, task }: Evidence): Promise<void> {
  // The address needs the id of the space within this store's work, so the way leads from the task
  // over the manual's outline to that id.
  const storeSpace_id = execution.work.idOf(execution.manual.outline.spaceOf(task)!);
  await new TaskPage(app).openAsStore(execution, { storeSpace_id, evidence_id: id });
}

test('head office and a store talk about a rejected photo; a text that is not sent stays', async ({
  app,
  page,
  server,
}) => {
  const answer = rejectedAnswer(server);
  const { id } = answer;
  const approver = await Api.signIn(server, 'aprovador');
  await openThread(app, answer);
  const entries = app.dialog.locator('pm-comment');
  await expect(entries.filter({ hasText: 'Reprovado' })).toHaveCount(1);

  await approver.data('POST', `/evidencecomment/${id}`, { comment: 'Com <b>todas</b> as luzes' });
  await app.dialog.getByRole('button', { name: 'Recarregar' }).click();
  // The bold word has to come out as an element, in a row that is not the store's own.
  await expect(entries.last().locator('pm-message-row:not(.own) pm-bubble b')).toHaveText('todas');

  const text = app.dialog.getByRole('textbox');
  const send = app.dialog.getByRole('button', { name: 'Enviar' });
  await text.click();
  // This text merely looks like markup. It has to appear in the thread character by character.
  await text.fill('Obrigada! <3 <M>');
  await page.keyboard.press('Escape');
  await page.mouse.click(5, 5);
  // Escape and the click outside have not closed the dialog. The disabled photo button also shows
  // that the unsent text is still there.
  await expect(app.dialog.getByRole('button', { name: 'Adicionar foto' })).toBeDisabled();
  server.next('GET /evidencecomment/:id', { status: 500 });
  await app.dialog.getByRole('button', { name: 'Recarregar' }).click();
  await app.notice.acknowledge('Ops');
  // After this failure the text must remain in the field, as the next press sends it without
  // typing it again.
  server.next('POST /evidencecomment/:id', { status: 500 });
  await send.click();
  await app.notice.acknowledge('Ops');
  // It arrives, and only its answer is lost.
  server.next('POST /evidencecomment/:id', { lost: true });
  await send.dblclick();
  await expect(text).toHaveValue('');
  await expect(entries.last().locator('.own')).toContainText('Obrigada! <3 <M>');
  const thread = await approver.data<EvidenceComment[]>('GET', `/evidencecomment/${id}`);
  // A double click and a lost answer could each lead to a second entry. The thread is read from
  // the server to count what was really stored.
  expect(thread.filter(({ comment }) => comment === 'Obrigada! <3 <M>')).toHaveLength(1);
  await app.checkAccess();

  // A photo that is refused is not taken for the one before it, though the approver has written meanwhile.
  const sendPhoto = async () => {
    await app.dialog.getByRole('button', { name: 'Adicionar foto' }).click();
    await chooseFiles(page, () => app.sheet.choose('Escolher da galeria'), 'server/files/photos/rack-1.jpg');
    await app.notice.answer('Enviar');
  };
  await approver.data('POST', `/evidencecomment/${id}`, { comment: 'Melhor' });
  await sendPhoto();
  await expect(entries.last().locator('pm-photo-tile')).toBeVisible();
  server.next('POST /evidencecomment/:id', { status: 500 });
  // The same file goes out again, so a page that merely looked for its photo in the thread would
  // find the earlier one and take the failure for a success.
  await sendPhoto();
  await app.notice.acknowledge('Ops');
  await page.mouse.click(5, 5);
  // With nothing left unsent, a click outside closes the dialog, unlike before.
  await app.seeNoDialog();
});

test("a photo goes into a task's thread once it is confirmed, and never with a later text", async ({
  app,
  page,
  server,
}) => {
  const tasks = new TaskPage(app);
  await tasks.openAsStore(sampleExecution(server.world.networks[0], 'NI'));
  await tasks.card.getByRole('button', { name: 'Comentários' }).dblclick();
  await expect(app.dialog).toContainText('Nenhum comentário ainda');
  expect(requestsTo(server, 'GET /resourcecomments/:id/:storeId/qtdComment')).toEqual([]);
  const offerPhoto = async (answer: string) => {
    await app.dialog.getByRole('button', { name: 'Adicionar foto' }).click();
    await chooseFiles(page, () => app.sheet.choose('Escolher da galeria'), 'server/files/photos/rack-1.jpg');
    await app.notice.answer(answer);
  };
  // Declining the photo has to discard it. The first body at the end proves this, with the text
  // "Assim?" and `resource: null`.
  await offerPhoto('Voltar');
  await app.dialog.getByRole('textbox').fill('Assim?');
  await app.dialog.getByRole('button', { name: 'Enviar' }).click();
  await expect(app.dialog.locator('pm-comment')).toContainText('Assim?');

  // A long upload lets the user write on.
  const { letGo } = await hold(page, '**/resourcecomments/**');
  // Installed before the upload starts, so that timers the page sets for it run on the test's
  // clock.
  await page.clock.install();
  await offerPhoto('Enviar');
  await app.notice.closeLoading();
  const text = app.dialog.getByRole('textbox');
  const send = app.dialog.getByRole('button', { name: 'Enviar' });
  await text.fill('E assim?');
  // While the photo is under way the next text can be written but not sent. It is still in the
  // field afterwards and missing from the bodies below.
  await expect(send).toBeDisabled();
  letGo();
  await expect(app.dialog.locator('pm-comment pm-photo-tile')).toHaveClass(/shown/);
  await expect(send).toBeEnabled();
  await expect(text).toHaveValue('E assim?');
  expect(bodiesTo(server, 'POST /resourcecomments/:id/:storeId')).toEqual([
    { comment: 'Assim?', resource: null },
    { comment: null, resource: storedPhoto('rack-1') },
  ]);
});

// Both replies have status 404. The first message reaches the user as it is, angle brackets
// included, while the second gives way to a general notice.
for (const [message, told] of [
  ['Comentário excluído por <Ana>', 'Comentário excluído por <Ana>'],
  ['Resposta não encontrada', 'Ops'],
]) {
  test(`a thread that is refused with "${message}" closes and says so`, async ({ app, server }) => {
    server.next('GET /evidencecomment/:id', { status: 404, body: { message } });
    await openThread(app, rejectedAnswer(server));
    await app.notice.acknowledge(told);
    await app.seeNoDialog();
  });
}
