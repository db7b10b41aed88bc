import type { Evidence } from '../../server/company/evaluation/evidence.ts';
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import type { LocalServer } from '../../server/server.ts';
import type { EvidenceComment } from '../../src/interfaces/evaluation/evidence-comment.ts';
import { Api, storedPhoto } from '../support/api.ts';
import { chooseFiles } from '../support/files.ts';
import { type App, expect, test } from '../support/test.ts';

function rejectedAnswer({ world }: LocalServer): Evidence {
  const [network] = world.networks;
  return manualsOf(network)
    .all.map(({ executions }) => executions.get(network.stores[0].id))
    .find((execution) => execution?.status === 'RP')!
    .work.evidences.find(({ evaluation }) => evaluation?.action === 'RP')!;
}

async function openThread(app: App, thread: object): Promise<void> {
  await app.openWorkbench('drawing');
  await app.page.evaluate((thread) => sessionStorage.setItem('thread', JSON.stringify(thread)), thread);
  await app.top.getByRole('button', { name: 'Comments' }).click();
}

test('head office and a store talk about a rejected photo; a text that is not sent stays', async ({
  app,
  server,
}) => {
  const { id } = rejectedAnswer(server);
  const store = await Api.signIn(server, 'loja');
  await openThread(app, { getType: 'evidence', evidenceId: id });
  const entries = app.dialog.locator('pm-comment');
  await expect(entries.filter({ hasText: 'Reprovado' })).toHaveCount(1);

  await store.data('POST', `/evidencecomment/${id}`, { comment: '<b>Refeito</b>' });
  await app.dialog.getByRole('button', { name: 'Recarregar' }).click();
  await expect(entries.last().locator('pm-message-row:not(.own) pm-bubble b')).toHaveText('Refeito');

  const text = app.dialog.getByRole('textbox');
  const send = app.dialog.getByRole('button', { name: 'Enviar' });
  await text.click();
  await text.fill('Obrigada!');
  await expect(app.dialog.getByRole('button', { name: 'Adicionar foto' })).toBeDisabled();
  server.next('POST /evidencecomment/:id', { status: 500 });
  await send.click();
  await app.notice.acknowledge('Ops');
  await send.dblclick();
  await expect(text).toHaveValue('');
  await expect(entries.last().locator('.own')).toContainText('Obrigada!');
  const thread = await store.data<EvidenceComment[]>('GET', `/evidencecomment/${id}`);
  expect(thread.filter(({ comment }) => comment === 'Obrigada!')).toHaveLength(1);
  await app.checkAccess();
});

test("a photo goes into a task's thread once it is confirmed, and never with a later text", async ({
  app,
  page,
  server,
}) => {
  const { task, execution } = rejectedAnswer(server);
  await openThread(app, { getType: 'resource', resourceId: task.id, storeId: execution.store.id });
  await expect(app.dialog).toContainText('Nenhum comentário ainda');
  const offerPhoto = async (answer: string) => {
    await app.dialog.getByRole('button', { name: 'Adicionar foto' }).click();
    await chooseFiles(page, () => app.sheet.choose('Escolher da galeria'), 'server/files/photos/rack-1.jpg');
    await app.notice.answer(answer);
  };
  await offerPhoto('Voltar');
  await app.dialog.getByRole('textbox').fill('Assim?');
  await app.dialog.getByRole('button', { name: 'Enviar' }).click();
  await offerPhoto('Enviar');
  await expect(app.dialog.locator('pm-comment pm-photo-tile')).toHaveClass(/shown/);
  const posts = server.received.filter(({ endpoint }) => endpoint.startsWith('POST /resourcecomments'));
  expect(posts.map(({ body }) => body)).toEqual([
    { comment: 'Assim?', resource: null },
    { comment: null, resource: storedPhoto('rack-1') },
  ]);
});

for (const [message, told] of [
  ['Comentário excluído por <Ana>', 'Comentário excluído por <Ana>'],
  ['Resposta não encontrada', 'Ops'],
]) {
  test(`a thread that is refused with "${message}" closes and says so`, async ({ app, server }) => {
    server.next('GET /evidencecomment/:id', { status: 404, body: { message } });
    await openThread(app, { getType: 'evidence', evidenceId: rejectedAnswer(server).id });
    await app.notice.acknowledge(told);
    await app.seeNoDialog();
  });
}
