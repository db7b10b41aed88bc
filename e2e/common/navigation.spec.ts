import type { Page } from '@playwright/test';
import { expect, test } from '../support/test.ts';

/** What the samples have reported, in order. */
const log = (page: Page) => page.getByRole('status').last();

test.beforeEach(({ app }) => app.openWorkbench('navigation'));

test('pages beneath stay alive, keep the focus and hear of leaving and returning', async ({ app, page }) => {
  await app.top.getByRole('button', { name: 'Open page 1' }).click();
  await app.top.getByLabel('Note').fill('kept');
  await app.top.getByRole('button', { name: 'Open page 2' }).click();
  await expect(page).toHaveURL(/#\/SamplePage$/);
  await expect(app.top.getByRole('heading', { name: 'Page 2' })).toBeFocused();

  await app.top.getByRole('button', { name: 'Back' }).click();
  await expect(app.top.getByRole('button', { name: 'Open page 2' })).toBeFocused();
  await expect(app.top.getByLabel('Note')).toHaveValue('kept');
  await expect(log(page)).toHaveText('enter 1, leave 1, enter 2, leave 2, enter 1');
});

test('a dialog answers its opener and the page beneath does not hear of it', async ({ app, page }) => {
  await app.top.getByRole('button', { name: 'Open page 1' }).click();
  await expect(log(page)).toHaveText('enter 1');
  await app.top.getByRole('button', { name: 'Open dialog' }).click();
  await page.getByRole('button', { name: 'Blue' }).click();
  await expect(log(page)).toHaveText('enter 1, answer blue');
});

test('a page opened from a dialog shows above it, and going back finds the dialog as it was', async ({
  app,
  page,
}) => {
  const dialog = page.getByRole('dialog');
  await app.top.getByRole('button', { name: 'Open dialog' }).click();
  await app.dialog.getByRole('button', { name: 'Open page 1' }).click();
  await expect(app.top.getByRole('heading', { name: 'Page 1' })).toBeVisible();
  await expect(dialog).toBeHidden();

  await app.top.getByRole('button', { name: 'Back' }).click();
  await app.dialog.getByRole('button', { name: 'Blue' }).click();
  await expect(log(page)).toHaveText(/answer blue$/);
});

test("the browser's back button closes the dialog first, then leaves one page at a time", async ({
  app,
  page,
}) => {
  await app.top.getByRole('button', { name: 'Open page 1' }).click();
  await app.top.getByRole('button', { name: 'Open page 2' }).click();
  await expect(app.top.getByRole('heading', { name: 'Page 2' })).toBeVisible();
  await app.top.getByRole('button', { name: 'Open dialog' }).click();
  await expect(page.getByRole('dialog')).toBeVisible();

  await page.goBack();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(app.top.getByRole('heading', { name: 'Page 2' })).toBeVisible();
  await page.goBack();
  await expect(app.top.getByRole('heading', { name: 'Page 1' })).toBeVisible();
  await page.goBack();
  await expect(app.top.getByRole('heading', { name: 'Workbench' })).toBeVisible();
  await expect(page).toHaveURL(/#\/HomePage$/);
});

test('a double tap opens one dialog', async ({ app, page }) => {
  await app.top.getByRole('button', { name: 'Open dialog' }).dblclick();
  await page.getByRole('button', { name: 'Blue' }).click();
  await expect(log(page)).toHaveText('answer none, answer blue');
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('a dialog that arrives after its page was replaced does not open', async ({ app, page }) => {
  const arrival = Promise.withResolvers<void>();
  await page.route('**/*.js', async (route) => {
    await arrival.promise;
    await route.continue();
  });
  await app.top.getByRole('button', { name: 'Open dialog' }).click();
  // A loading notice may cover the button by now.
  await page.getByText('Start again').dispatchEvent('click');
  arrival.resolve();
  await expect(log(page)).toHaveText('answer none');
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('what cannot be loaded is told, and a reload starts with a clean history', async ({ app, page }) => {
  await app.top.getByRole('button', { name: 'Open page 1' }).click();
  await expect(app.top.getByRole('heading', { name: 'Page 1' })).toBeVisible();
  await page.route('**/*.js', (route) => route.abort());
  await app.top.getByRole('button', { name: 'Open dialog' }).click();
  await expect(page.getByText('Não foi possível abrir esta tela')).toBeVisible();

  await page.unrouteAll();
  await page.getByRole('button', { name: 'Recarregar' }).click();
  await expect(app.top.getByRole('heading', { name: 'Workbench' })).toBeVisible();
  await expect.poll(() => page.evaluate(() => history.state)).toEqual({ depth: 0 });
  await app.top.getByRole('button', { name: 'Open dialog' }).click();
  await expect(app.dialog.getByRole('button', { name: 'Blue' })).toBeVisible();
});

test.describe('a page that fails while it is built', () => {
  test.use({ expectedErrors: [/reading 'hint'/] });

  test('leaves the present one as it was', async ({ app, page }) => {
    await app.top.getByRole('button', { name: 'Open page 1' }).click();
    await expect(app.top.getByRole('heading', { name: 'Page 1' })).toBeVisible();
    await app.top.getByRole('button', { name: 'Open without record' }).click();
    await expect(page.getByText('Não foi possível abrir esta tela')).toBeVisible();
    await page.getByRole('button', { name: 'Fechar' }).click();
    await app.top.getByRole('button', { name: 'Open page 2' }).click();
    await app.top.getByRole('button', { name: 'Back' }).click();
    await expect(app.top.getByRole('heading', { name: 'Page 1' })).toBeVisible();
  });
});

test('an address typed into the browser opens its page in place of all that is open, an unknown one the home', async ({
  app,
  page,
}) => {
  await app.open('admin');
  await app.see('HomePage');
  await page.getByRole('button', { name: 'Sair' }).click();
  await expect(page.getByRole('dialog')).toBeFocused();
  await page.evaluate(() => (location.hash = '#/UsersPage'));
  await app.see('UsersPage');
  await expect(page.getByRole('dialog')).toBeHidden();
  for (const address of ['#/NoSuchPage', '#/LoginPage']) {
    await page.evaluate((hash) => (location.hash = hash), address);
    await app.see('HomePage');
  }
});

test('an e-mailed link opens the download page with its hash, in both forms', async ({
  app,
  page,
  server,
}) => {
  for (const link of ['/DownloadPage/a1b2', '/#/DownloadPage/a1b2']) {
    await page.goto(server.address + link);
    await app.see('DownloadPage');
    await expect(page).toHaveURL(/DownloadPage\/a1b2$/);
  }
  // One that was cut in the middle of a sign still opens.
  await page.goto(`${server.address}/#/DownloadPage/a1%C3`);
  await expect(page).toHaveURL(/DownloadPage\/a1%25C3$/);
});
