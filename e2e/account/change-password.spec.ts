/*
 * Drives the change-password dialog and the one-step recovery in a browser, with both tests
 * starting from the same opened workbench. Answers queued with server.next come before the click
 * whose request is to receive them, and the texts on the page are compared with what was answered.
 * The first test also reads and edits the server's world directly, for the temporary password and
 * the code.
 */
import { expect, test } from '../support/test.ts';

const EMAIL = 'admin@pelomar.example';

test.beforeEach(({ app }) => app.openWorkbench('account'));

test('the change-password dialog takes the temporary password and the e-mailed code', async ({
  app,
  page,
  server,
}) => {
  await page.getByRole('button', { name: 'Change password' }).click();
  // Holds the stored record itself, so user.password gives the temporary password after the reset
  // and the new one at the end.
  const user = server.world.users.find(({ email }) => email === EMAIL)!;
  const confirm = app.dialog.getByRole('button', { name: 'Confirmar' });

  // An answer without the password is no success.
  server.next('POST /pass/changePassword', { body: {} });
  // This round uses up the empty answer, so the same button has to be pressed again for a real
  // temporary password.
  await app.dialog.getByRole('button', { name: 'Esqueci minha senha atual' }).click();
  await page.getByRole('button', { name: 'Sim' }).click();
  await page.getByRole('button', { name: 'Fechar' }).click();

  await app.dialog.getByRole('button', { name: 'Esqueci minha senha atual' }).click();
  await page.getByRole('button', { name: 'Sim' }).click();
  await expect(app.dialog.getByText('Digite essa senha no campo acima')).toBeVisible();
  await app.dialog.getByLabel('Senha atual').fill('pelomar');
  await expect(app.dialog.getByText('A senha atual não confere')).toBeVisible();
  await app.dialog.getByLabel('Confirme a nova senha').fill('curta');
  await expect(app.dialog.getByText('As senhas não são iguais')).toBeVisible();
  await app.dialog.getByLabel(/^Nova senha/).fill('curta');
  // Both new fields now agree, but 'pelomar' stopped being the current password with the reset,
  // and that alone keeps the button disabled.
  await expect(confirm).toBeDisabled();
  await app.dialog.getByLabel('Senha atual').fill(user.password);
  // A short password is warned of, not refused.
  await expect(app.dialog.getByText('Use pelo menos 6 caracteres')).toBeVisible();
  await confirm.click();

  const code = app.dialog.getByLabel('Código');
  await code.fill('99999');
  // The field keeps four digits, so '99999' becomes '9999'.
  await expect(code).toHaveValue('9999');
  // Planting a known code makes '9999' certainly wrong, and the leading zero would be lost if the
  // code were ever handled as a number.
  server.world.recoveryCodes.set(EMAIL, { code: '0427', expires: Date.now() + 60_000 });
  await confirm.click();
  await expect(app.dialog.getByText('Código incorreto ou vencido')).toBeVisible();
  await code.fill('0427');
  await confirm.click();
  await expect(app.dialog.getByRole('status')).toHaveText('Senha alterada');
  await expect(app.dialog.getByLabel('Senha atual')).toHaveValue('');
  expect(user.password).toBe('curta');
  await app.checkAccess();
});

test("the one-step recovery tells the server's own answer", async ({ app, page, server }) => {
  await page.getByRole('button', { name: 'Recovery' }).click();
  const send = app.top.getByRole('button', { name: 'Enviar' });
  await app.top.getByLabel('Seu e-mail').fill(EMAIL);
  server.next('POST /pass/rememberPassword', { status: 500 });
  await send.click();
  await page.getByRole('button', { name: 'Fechar' }).click();
  server.next('POST /pass/rememberPassword', { body: { message: 'Veja sua caixa de entrada.' } });
  await send.click();
  await expect(page.getByText('Veja sua caixa de entrada.')).toBeVisible();
  await expect(page).toHaveURL(/#\/HomePage$/);
});
