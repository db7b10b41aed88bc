import { readFileSync } from 'node:fs';
import { expect, test } from '../support/test.ts';

test.beforeEach(({ app }) => app.openWorkbench('dialogs'));

test('the files of a manual are saved and shared', async ({ app, page, context }) => {
  await app.top.getByRole('button', { name: 'attachments' }).click();
  await expect(app.dialog.getByText('2 anexos')).toBeVisible();
  await app.checkAccess();

  const save = app.dialog.getByRole('button', { name: 'Baixar Guia de montagem.pdf' });
  await page.route(/guia-de-montagem/, (route) => route.fulfill({ status: 500 }), { times: 1 });
  await save.click();
  await page.getByText('Algo deu errado').waitFor();
  await page.getByRole('button', { name: 'Fechar' }).last().click();
  const download = page.waitForEvent('download');
  await save.click();
  const file = await download;
  expect(file.suggestedFilename()).toBe('71.pdf');
  expect(readFileSync(await file.path())).toEqual(
    readFileSync('server/files/documents/guia-de-montagem.pdf'),
  );

  // What stands in the file's address adds nothing to that of the other site.
  await context.route(/^https:/, (route) => route.fulfill({ body: 'shared' }));
  await app.dialog.getByRole('button', { name: 'Compartilhar Tabela de preços.xlsx' }).click();
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: /Whatsapp/ }).click();
  const { pathname, searchParams } = new URL((await opened).url());
  expect(pathname).toBe('/send');
  expect([...searchParams.keys()]).toEqual(['text']);
  expect(searchParams.get('text')).toMatch(/\/tabela-de-precos\.xlsx\?loja=1&de=\.xlsx$/);
});

test('videos tell how far they were watched', async ({ app, server }) => {
  const open = (name: string) => app.top.getByRole('button', { name, exact: true }).click();
  const answer = async () => JSON.parse((await app.top.locator('output').textContent()) ?? '');

  await open('video');
  const video = app.dialog.locator('video');
  await expect(video).toHaveJSProperty('paused', false);
  // The film is short, and its end closes the dialog.
  await video.evaluate((player: HTMLVideoElement) => (player.playbackRate = 0.1));
  await app.checkAccess();
  await expect
    .poll(() => video.evaluate((player: HTMLVideoElement) => player.currentTime))
    .toBeGreaterThan(0);
  await video.press('End');
  await video.press('Space');
  await expect(video).toHaveJSProperty('paused', false);
  await app.dialog.getByRole('button', { name: 'Voltar' }).click();
  await expect(app.top.locator('output')).not.toBeEmpty();
  const left = await answer();
  expect(left).toMatchObject({ close: true });
  expect(left.data.currentTime).toBeLessThan(left.data.duration);

  await open('video');
  await expect(video).toHaveJSProperty('paused', false);
  await video.evaluate((player: HTMLVideoElement) => (player.currentTime = player.duration));
  await expect(app.top.locator('output')).not.toBeEmpty();
  const { data, close } = await answer();
  expect(close).toBeUndefined();
  expect(data.currentTime).toBe(data.duration);

  await open('intro video');
  await expect(app.dialog.frameLocator('iframe').locator('video')).toBeVisible();
  await app.checkAccess();
  server.next('POST /user/viewIntro', { delay: 500 });
  await app.dialog.getByRole('button', { name: 'Fechar' }).dblclick();
  await expect(app.top.locator('output')).toHaveText('nothing');
  expect(server.received.filter(({ endpoint }) => endpoint === 'POST /user/viewIntro')).toHaveLength(1);
});

test('a long text can be read without a mouse', async ({ app }) => {
  await app.top.getByRole('button', { name: 'observations' }).click();
  await expect(app.dialog.getByRole('heading', { name: 'Orientações' })).toBeVisible();
  await app.checkAccess();
});
