/*
 * Exercises the profile page of a signed-in administrator: the language, the photo, the change of
 * password and the sign-out. Tests make a request fail, hold it back or leave it unanswered, and
 * then compare the page with the server's world. Several reload the page, which drops whatever was
 * held only in memory and shows what really lasts. The sign-out tests run in a phone's size.
 */
import { chooseFiles } from '../support/files.ts';
import { hold, requestsTo } from '../support/requests.ts';
import { expect, PHONE, test } from '../support/test.ts';

/** One white pixel. */
const PHOTO = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAQAAAC1HAwCAAAAC0lEQVR42mP8/x8AAwMCAO+ip1sAAAAASUVORK5CYII=';
const FILE = { name: 'eu.png', mimeType: 'image/png', buffer: Buffer.from(PHOTO, 'base64') };

test.beforeEach(async ({ page, app }) => {
  await app.open('admin');
  // The home page must have opened first, so that a navigation still under way does not replace
  // the hash set next.
  await expect(page).toHaveURL(/#\/HomePage$/);
  // Changing the hash moves to another page without loading the document again.
  await page.evaluate(() => (location.hash = '#/ProfilePage'));
  await app.see('ProfilePage');
});

test('the whole application follows the language that the user chooses, also after a restart', async ({
  app,
  page,
  server,
}) => {
  const language = app.top.getByRole('button', { name: 'Idioma' });
  // Chooses English, expects the failure message and leaves no dialog open, so that it can run
  // once for each kind of failure.
  const chooseInVain = async () => {
    await language.press('Enter');
    await page.getByRole('radio', { name: 'Inglês' }).click();
    await page.getByRole('button', { name: 'Ok' }).click();
    await expect(page.getByText('Não foi possível trocar o idioma. Tente novamente.')).toBeVisible();
    await page.getByRole('button', { name: 'Fechar' }).click();
    await app.seeNoDialog();
  };
  // With times set to 1, only the first load of the English texts is cut off. No language request
  // may have reached the server by then, so the texts have to be loaded before the choice is
  // saved.
  await page.route('**/i18n/en.json', (route) => route.abort(), { times: 1 });
  await chooseInVain();
  expect(requestsTo(server, 'POST /user/language')).toEqual([]);
  server.next('POST /user/language', { status: 500 });
  await chooseInVain();

  await language.press('Enter');
  // After one failure in loading the texts and one in saving the choice, Portuguese must still be
  // the selected language.
  await expect(page.getByRole('radio', { name: 'Português (Brasil)' })).toBeChecked();
  await page.getByRole('radio', { name: 'Inglês' }).click();
  await page.getByRole('button', { name: 'Ok' }).click();
  await app.top.getByRole('button', { name: 'Terms of use' }).click();
  await expect(app.dialog.getByText('Welcome to Pelomar.')).toBeVisible();
  await app.checkAccess();
  await app.dialog.getByRole('button', { name: 'Back' }).click();
  await app.seeNoDialog();

  // The reload comes back to the home page, so the profile is opened again; its English button
  // shows that the language was kept.
  await page.reload();
  await expect(page).toHaveURL(/#\/HomePage$/);
  await page.evaluate(() => (location.hash = '#/ProfilePage'));
  await expect(app.top.getByRole('button', { name: 'Change password' })).toBeVisible();
});

test('a photo is chosen, shown and deleted', async ({ app, page, server }) => {
  const photo = app.top.getByRole('img', { name: 'Minha foto' });
  const change = app.top.getByRole('button', { name: 'Trocar foto' });
  const close = page.getByRole('button', { name: 'Fechar' });
  await change.click();
  await chooseFiles(page, () => app.sheet.choose('Escolher da galeria'), FILE);
  // The crop dialog's close button leaves the photo as it was chosen.
  await app.dialog.getByRole('button', { name: 'Fechar' }).click();
  await expect(page.getByText('Sua foto foi alterada.')).toBeVisible();
  await close.click();
  // The source must equal the chosen file exactly, which also shows that closing the crop dialog
  // did not encode the picture anew.
  await expect(photo).toHaveAttribute('src', `data:image/png;base64,${PHOTO}`);
  await page.reload();
  const menu = page.getByRole('navigation', { name: 'Menu principal' });
  await expect(menu.locator('pm-avatar img')).toHaveAttribute('src', `data:image/png;base64,${PHOTO}`);
  await menu.getByRole('button', { name: 'Helena Prado' }).click();
  const user = server.world.users.find(({ email }) => email === 'admin@pelomar.example')!;
  expect(user.avatar).not.toBeNull();

  await change.click();
  await app.sheet.choose('Excluir foto');
  await expect(page.getByText('Sua foto foi excluída.')).toBeVisible();
  await close.click();
  expect(user.avatar).toBeNull();

  // Deleting where there is no photo leads to a message of its own, not to a second report of
  // success.
  await change.click();
  await app.sheet.choose('Excluir foto');
  await expect(page.getByText('Você ainda não tem foto de perfil.')).toBeVisible();
});

test('a photo that is chosen while the last one is still being deleted stays', async ({ app, page }) => {
  const change = app.top.getByRole('button', { name: 'Trocar foto' });
  const choosePhoto = async () => {
    await change.click();
    await chooseFiles(page, () => app.sheet.choose('Escolher da galeria'), FILE);
    await app.dialog.getByRole('button', { name: 'Fechar' }).click();
  };
  await choosePhoto();
  await app.notice.acknowledge('Sua foto foi alterada.');
  // Set up after the first upload is done, so that from here on the requests to this address wait,
  // the deletion first.
  const { letGo } = await hold(page, '**/user/photo');
  // Installed before the deletion begins, so that the timers started from then on run on the clock
  // that Playwright controls.
  await page.clock.install();
  await change.click();
  await app.sheet.choose('Excluir foto');
  await app.notice.closeLoading();
  // The new photo is chosen while the deletion still waits. Both messages must follow, and the
  // picture must survive: an upload that overtook the deletion, or a late answer that cleared the
  // avatar, would leave no data address.
  await choosePhoto();
  letGo();
  await expect(page.getByText('Sua foto foi excluída.')).toBeVisible();
  await expect(page.getByText('Sua foto foi alterada.')).toBeVisible();
  // Messages may still lie over the page and hide the image from a search by role, hence
  // includeHidden.
  const photo = page.getByRole('img', { name: 'Minha foto', includeHidden: true });
  await expect(photo).toHaveAttribute('src', /^data:/);
});

test('a signed-in user changes the password with an e-mailed code and comes back', async ({
  app,
  page,
  server,
}) => {
  await app.top.getByRole('button', { name: 'Alterar senha' }).click();
  // The address can appear more than once on the page, and an assertion on several matches would
  // fail, so the last one is taken.
  await expect(page.getByText('admin@pelomar.example').last()).toBeVisible();
  await page.getByRole('button', { name: 'Sim' }).click();
  await app.see('ConfirmationTokenPage');
  await expect(app.top.getByLabel('Dígito 1')).toBeFocused();
  // keyboard.type goes to whatever has the focus, which is why the first box is checked before.
  // The code is read from the server's world in place of an e-mail.
  await page.keyboard.type(server.world.recoveryCodes.get('admin@pelomar.example')!.code);
  await app.top.getByRole('button', { name: 'Confirmar' }).click();
  await app.see('UpdatePasswordPage');
  await app.top.getByLabel('Nova senha', { exact: true }).fill('nova');
  await app.top.getByLabel('Confirme a nova senha').fill('nova');
  await page.keyboard.press('Enter');
  // A signed-in user returns to the profile, whereas the same steps from a forgotten password end
  // at the sign-in.
  await expect(page).toHaveURL(/#\/ProfilePage$/);
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('signs out, which ends the session on the server too', async ({ app, page, server }) => {
    await app.top.getByRole('button', { name: 'Sair da conta' }).click();
    await page.getByRole('button', { name: 'Sair', exact: true }).click();
    await app.see('LoginPage');
    // The sign-in page can appear before the server has finished, so the number of sessions is
    // polled until it is 0.
    await expect.poll(() => server.world.sessions.size).toBe(0);
    await page.reload();
    await app.see('LoginPage');
  });

  test('stays signed out after a reload, however slow the server is', async ({ app, page }) => {
    // The handler neither continues nor aborts the request, so the sign-out never reaches the
    // server and its session lives on. The page must leave without an answer, and the reload must
    // not bring the user back in.
    await page.route('**/api/logout', () => undefined);
    await app.top.getByRole('button', { name: 'Sair da conta' }).click();
    await page.getByRole('button', { name: 'Sair', exact: true }).click();
    await app.see('LoginPage');
    await page.reload();
    await app.see('LoginPage');
  });
});
