/*
 * Tries the dialogs for updates and the intro video, each started by a button of the `updates`
 * workbench that is opened before every test. What counts is how a dialog may be left: not at all,
 * only after the server's answer changes, or with a single report to the server.
 */
import { requestsTo } from '../support/requests.ts';
import { expect, test } from '../support/test.ts';

test.beforeEach(({ app }) => app.openWorkbench('updates'));

test('the forced update stays whatever the user tries', async ({ app, page }) => {
  await page.getByRole('button', { name: 'Forced update' }).click();
  const update = app.dialog.getByRole('button', { name: 'Atualizar agora' });
  // Pressing the button must not close the dialog either, so it comes first among the ways out.
  await update.click();
  await page.keyboard.press('Escape');
  await page.goBack();
  await expect(page).toHaveURL(/HomePage$/);
  await expect(update).toBeVisible();
  await app.checkAccess();
});

test('the version check closes once the server names the installed version', async ({
  app,
  page,
  server,
}) => {
  server.next('GET /app/version', { body: '"3.0.0"' });
  await page.getByRole('button', { name: 'Version check' }).click();
  const close = app.dialog.getByRole('button', { name: 'Fechar' });
  await close.click();
  await expect(page.getByText('Seu aplicativo ainda está desatualizado.')).toBeVisible();
  await close.click();
  await close.click();
  await app.seeNoDialog();
});

test('the intro video is marked as seen once', async ({ app, server }) => {
  await app.top.getByRole('button', { name: 'Intro video' }).click();
  await expect(app.dialog.frameLocator('iframe').locator('video')).toBeVisible();
  await app.checkAccess();
  // The delay keeps the first request under way while the second click lands, when a repeated
  // request would show.
  server.next('POST /user/viewIntro', { delay: 500 });
  await app.dialog.getByRole('button', { name: 'Fechar' }).dblclick();
  await expect(app.top.locator('output')).toHaveText('nothing');
  expect(requestsTo(server, 'POST /user/viewIntro')).toHaveLength(1);
});
