/*
 * Checks the login form end to end: a right password leads to the store home, a wrong one to a
 * dialog that leaves the typed password in place.
 */
import { expect, PHONE, test } from './support/test.ts';

test('signs a store user in and lands on the store home', async ({ app, page, server }) => {
  await app.open();
  await app.see('LoginPage');
  await page.getByLabel('Seu e-mail').fill('loja@pelomar.example');
  await page.getByLabel('Sua senha').fill('pelomar');
  await page.getByRole('button', { name: 'Entrar' }).click();
  await app.see('HomeStorePage');

  // The request is read from the server's record, and the whole body is compared, so an added or
  // renamed field fails too. Here regid is null.
  const [login] = server.received.filter(({ endpoint }) => endpoint === 'POST /login');
  expect(login.body).toEqual({
    email: 'loja@pelomar.example',
    password: 'pelomar',
    regid: null,
    language: 'pt-br',
  });
});

test('a wrong password opens the explaining dialog and keeps the form', async ({ app, page }) => {
  await app.open();
  await page.getByLabel('Seu e-mail').fill('loja@pelomar.example');
  await page.getByLabel('Sua senha').fill('errada');
  await page.getByRole('button', { name: 'Entrar' }).click();
  // Focus has to move into the dialog, so that keyboard and screen reader users meet the
  // explanation.
  await expect(page.getByRole('dialog', { name: 'Não foi possível entrar' })).toBeFocused();
  await app.checkAccess();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByLabel('Sua senha')).toHaveValue('errada');
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('shows the sign-in', async ({ app }) => {
    await app.open();
    await app.see('LoginPage');
  });
});
