/*
 * Opens dialogs from a workbench page and follows their effects beyond it: a file saved to disk, a
 * link handed to another site, a request that reaches the server. Each dialog also goes through
 * the access check while it is open.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from '../support/test.ts';

test.beforeEach(({ app }) => app.openWorkbench('dialogs'));

test('the files of a manual are saved and shared', async ({ app, page, context }) => {
  await app.top.getByRole('button', { name: 'attachments' }).click();
  await expect(app.dialog.getByText('2 anexos')).toBeVisible();
  await app.checkAccess();

  const save = app.dialog.getByRole('button', { name: 'Baixar Guia de montagem.pdf' });
  // Only the first attempt fails, so the same button gets the real file when pressed again.
  await page.route(/guia-de-montagem/, (route) => route.fulfill({ status: 500 }), { times: 1 });
  await save.click();
  await page.getByText('Algo deu errado').waitFor();
  await page.getByRole('button', { name: 'Fechar' }).last().click();
  // The wait has to begin before the click, or a quick download could be missed.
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
  // The file's address has a query of its own, ?loja=1&de=.xlsx. If its & were not encoded, a
  // second key, de, would stand beside text.
  expect([...searchParams.keys()]).toEqual(['text']);
  expect(searchParams.get('text')).toMatch(/\/tabela-de-precos\.xlsx\?loja=1&de=\.xlsx$/);
});

test('the intro video is marked as seen once', async ({ app, server }) => {
  await app.top.getByRole('button', { name: 'intro video' }).click();
  await expect(app.dialog.frameLocator('iframe').locator('video')).toBeVisible();
  await app.checkAccess();
  // The answer takes half a second, so the second click arrives while the first request is still
  // under way.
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
