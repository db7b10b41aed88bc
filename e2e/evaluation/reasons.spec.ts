/*
 * Plays head office at work on the reasons kept for evaluations and for tasks that do not apply,
 * in a browser and against a server the tests control. `server.next` sets how the coming request
 * to a route turns out, while `reasonsOf(server.world.networks[0])` reaches into the server's own
 * data, to prepare it or to change it behind the page's back. The locators are lazy, so a test can
 * build them before the page is open. The last test follows its changes through to the list a
 * store gets from the API.
 */
import type { Locator } from '@playwright/test';
import { reasonsOf } from '../../server/company/evaluation/reasons.ts';
import type { NotApplyReason } from '../../src/interfaces/evaluation/reasons.ts';
import { Api } from '../support/api.ts';
import { type App, expect, PHONE, test } from '../support/test.ts';

/** Waits until the catalogue that comes last is there. */
async function openReasons(app: App): Promise<void> {
  await app.goTo('EvaluationReasonsPage');
  // The 3 is part of the tab's name, so this works only while that catalogue holds three reasons.
  await expect(app.top.getByRole('tab', { name: 'Não se aplica 3' })).toBeVisible();
}

function rows(app: App): Locator {
  return app.top.getByRole('main').getByRole('listitem');
}

function editor({ dialog }: App) {
  return {
    text: dialog.getByRole('textbox', { name: 'Motivo' }),
    weight: dialog.getByRole('textbox', { name: 'Desconto' }),
    save: dialog.getByRole('button', { name: 'Salvar motivo' }),
  };
}

test('a reservation is added, changed and deleted', async ({ app, server }) => {
  const { text, weight, save } = editor(app);
  // `hasText` matches a part of the text, so the row is still found once it reads "cia." with a
  // full stop.
  const added = rows(app).filter({ hasText: 'Preço <b> & cia' });
  await app.open('admin');
  await openReasons(app);

  await app.top.getByRole('button', { name: 'Adicionar motivo' }).click();
  // Capitals and a trailing blank do not make it a new reason.
  await text.fill('PEÇAS AMASSADAS ');
  // Typed key by key, so the field itself must drop the third digit: 305 ends as -30%.
  await weight.pressSequentially('305');
  await expect(weight).toHaveValue('-30%');
  await expect(app.dialog).toContainText('Este motivo já existe');
  await expect(save).toBeDisabled();
  await text.fill('Preço <b> & cia');
  await weight.fill('0');
  await expect(save).toBeDisabled();
  await app.checkAccess();

  await weight.fill('30');
  server.next('POST /evaluationReasons', { status: 401 });
  await save.click();
  await app.notice.acknowledge('Algo deu errado');
  // The dialog kept its values after the 401, so saving again is enough. A lost answer, unlike a
  // refusal, must end in the success notice.
  server.next('POST /evaluationReasons', { lost: true });
  await save.click();
  await app.notice.acknowledge('O motivo foi cadastrado');
  await expect(added).toContainText('-30%');

  await added.getByRole('button', { name: 'Editar' }).click();
  // A colleague corrects the text.
  reasonsOf(server.world.networks[0]).evaluation.at(-1)!.description = 'Preço <b> & cia.';
  // Backspace at the end takes a digit and not the percent sign: -30% becomes -3%.
  await weight.press('End');
  await weight.press('Backspace');
  await weight.press('Enter');
  await app.notice.acknowledge('O motivo foi atualizado');
  // The dialog was opened before the colleague's change. The full stop proves that saving a new
  // weight did not write the old text back.
  await expect(added).toContainText(/cia\.\s*-3%/);

  // The 500 must come first: it leaves the row in place for the second round to delete.
  for (const [outcome, told] of [
    [{ status: 500 }, 'Algo deu errado'],
    [{ lost: true }, 'O motivo foi excluído'],
  ] as const) {
    server.next('DELETE /evaluationReasons/:id', outcome);
    await added.getByRole('button', { name: 'Excluir' }).click();
    await expect(app.notice.shown).toContainText('"Preço <b> & cia.".');
    await app.notice.answer('Excluir motivo');
    await app.notice.acknowledge(told);
  }
  await expect(app.top).toContainText('Limite: 4 / 20');
  await expect(added).toBeHidden();
});

test('an empty catalogue leads to its editor, and a full one takes no more', async ({ app, server }) => {
  const { text, weight, save } = editor(app);
  const { evaluation } = reasonsOf(server.world.networks[0]);
  // Emptied in place, because the server holds this same array; a new one would not reach it.
  evaluation.length = 0;
  for (let id = 1; id <= 20; id++)
    evaluation.push({ id, type: 'AP', description: `Ressalva ${id}`, weight: -id });
  await app.open('admin');
  await openReasons(app);
  await expect(app.top).toContainText('Limite atingido: 20 / 20');
  await expect(app.top.getByRole('button', { name: 'Adicionar motivo' })).toBeDisabled();

  await app.chooseTab('Reprovação');
  await app.top.getByRole('button', { name: 'clique aqui' }).click();
  await expect(weight).toBeDisabled();
  // The same text is already among the 'AP' reasons, so a duplicate counts only within one
  // catalogue.
  await text.fill('Ressalva 1');
  await save.click();
  await app.notice.acknowledge('O motivo foi cadastrado');
  await expect(rows(app)).toHaveText([/Ressalva 1\s*-100%/]);
});

test('the tip stays away only when it is told to', async ({ app, page }) => {
  const tip = app.top.getByRole('complementary', { name: 'Dica' });
  const never = tip.getByRole('checkbox', { name: 'Não mostrar novamente' });
  await app.open('admin');
  await openReasons(app);
  // Closing the tip without the box must not last: after the reload its checkbox is there to be
  // clicked.
  await tip.getByRole('button', { name: 'Fechar' }).click();
  await page.reload();
  await openReasons(app);
  await never.click();
  await expect(tip).toBeHidden();
  await app.checkAccess();

  await page.reload();
  await openReasons(app);
  await app.top.getByRole('button', { name: 'Dica' }).click();
  await expect(never).toBeChecked();
});

test('the server lets no store change a catalogue', async ({ server }) => {
  const store = await Api.signIn(server, 'loja');
  expect(await store.status('DELETE', '/evaluationReasons/1')).toBe(403);
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('what head office keeps for tasks that do not apply is what a store is offered', async ({
    app,
    server,
  }) => {
    const { text, save } = editor(app);
    server.next('GET /evaluationReasons/admin', { status: 500 });
    await app.open('admin');
    await app.goTo('EvaluationReasonsPage');
    await app.notice.acknowledge('Algo deu errado');
    await expect(app.top.getByRole('button', { name: 'Tentar novamente' })).toBeVisible();

    await app.chooseTab('Não se aplica');
    await app.top.getByRole('button', { name: 'Adicionar motivo' }).tap();
    // One exists already in other capitals, as the row tapped further down shows, and the other is
    // blank.
    for (const refused of ['material NÃO chegou', ' ']) {
      await text.fill(refused);
      await expect(save).toBeDisabled();
    }
    await text.fill('A vitrine está fechada para obras');
    await save.tap();
    await app.notice.acknowledge('O motivo foi cadastrado');
    // The row cuts the text after 26 characters; the store's list at the end has it whole.
    await expect(rows(app).last()).toHaveText('A vitrine está fechada par...');

    await rows(app).filter({ hasText: 'Material não chegou' }).tap();
    await text.fill('Material atrasado');
    await app.checkAccess();
    await save.tap();
    await app.notice.acknowledge('O motivo foi atualizado');

    await rows(app).filter({ hasText: 'Espaço em reforma' }).tap();
    await app.dialog.getByRole('button', { name: 'Excluir motivo' }).tap();
    await app.notice.answer('Excluir motivo');
    await app.notice.acknowledge('O motivo foi excluído');
    await expect(rows(app)).toHaveCount(3);

    const store = await Api.signIn(server, 'loja');
    const offered = await store.data<NotApplyReason[]>('GET', '/reasons/list');
    expect(offered.map(({ name }) => name)).toEqual([
      'A loja não tem este espaço',
      'Material atrasado',
      'Outro motivo',
      'A vitrine está fechada para obras',
    ]);

    await app.top.getByRole('button', { name: 'Voltar' }).tap();
    await app.see('HomePage');
  });
});
