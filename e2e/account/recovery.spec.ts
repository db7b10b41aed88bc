/*
 * Walks the road of a forgotten password from the e-mail page over the code page to the new
 * password. Each test starts signed out on the first page, with the store user's address replaced
 * in the server's world before the application opens. requestCode leads on from there, and the
 * codes are read from or written to recoveryCodes. Besides the full road, the tests cover the code
 * boxes, a next page that fails to load and the way back.
 */
import { type App, expect, test } from '../support/test.ts';

/** Read as markup, it would be another address. */
const EMAIL = 'loja&copy@pelomar.example';

test.beforeEach(async ({ app, server }) => {
  const user = server.world.users.find(({ email }) => email === 'loja@pelomar.example')!;
  Object.assign(user, { email: EMAIL });
  await app.open();
  await app.top.getByRole('button', { name: 'Esqueci minha senha' }).click();
  await app.see('RecoverPasswordPage');
});

/**
 * Sends the form without waiting for a result, because callers expect either an alert on the same
 * page or the next page.
 */
async function requestCode(app: App, email: string): Promise<void> {
  await app.top.getByLabel('Seu e-mail').fill(email);
  await app.top.getByRole('button', { name: 'Recuperar senha' }).click();
}

test('a forgotten password is replaced with the e-mailed code', async ({ app, page, server }) => {
  await expect(app.top.getByLabel('Seu e-mail')).toBeFocused();
  await requestCode(app, 'ninguem@pelomar.example');
  await expect(app.top.getByRole('alert')).toHaveText('Não encontramos uma conta com este e-mail.');
  await requestCode(app, EMAIL);

  await app.see('ConfirmationTokenPage');
  const first = server.world.recoveryCodes.get(EMAIL)!;
  await app.top.getByRole('button', { name: 'Reenviar código' }).click();
  await expect(page.getByText(`Enviamos um novo código para o seu e-mail (${EMAIL}).`)).toBeVisible();
  const second = server.world.recoveryCodes.get(EMAIL)!;
  // toBe compares identity, so a new entry counts as a resend even if chance gave it the same four
  // digits.
  expect(second).not.toBe(first);
  await page.getByRole('button', { name: 'Fechar' }).click();

  // Keeps the rest of the new entry and fixes only its digits. '4270' has the same digits in
  // another order and must be refused; '0427' must be accepted with its leading zero.
  server.world.recoveryCodes.set(EMAIL, { ...second, code: '0427' });
  await app.top.getByLabel('Dígito 1').focus();
  await page.keyboard.type('4270');
  await app.top.getByRole('button', { name: 'Confirmar' }).click();
  await expect(app.top.getByRole('alert')).toHaveText(/^Código incorreto, expirado ou já usado/);
  await app.top.getByLabel('Dígito 1').focus();
  await page.keyboard.type('0427');
  await app.top.getByRole('button', { name: 'Confirmar' }).click();

  await app.see('UpdatePasswordPage');
  const save = app.top.getByRole('button', { name: 'Salvar nova senha' });
  await app.top.getByLabel('Nova senha', { exact: true }).fill('nova');
  await app.top.getByLabel('Confirme a nova senha').fill('novo');
  await expect(app.top.getByText('As senhas não são iguais')).toBeVisible();
  await expect(save).toBeDisabled();
  await app.top.getByLabel('Confirme a nova senha').fill('nova');
  await save.click();
  await expect(page).toHaveURL(/#\/LoginPage$/);
  await expect(page.getByText('Sua senha foi alterada.')).toBeVisible();
  expect(server.world.users.find(({ email }) => email === EMAIL)!.password).toBe('nova');
});

test('the code boxes take a typed and a pasted code, and keep a digit that is not typed over', async ({
  app,
  page,
}) => {
  await requestCode(app, EMAIL);
  await app.see('ConfirmationTokenPage');
  const boxes = app.top.getByLabel('Dígito');
  const confirm = app.top.getByRole('button', { name: 'Confirmar' });
  const expectDigits = async (...digits: string[]) => {
    // The label 'Dígito' matches each numbered box, and the expected digits are compared from the
    // first box on.
    for (const [index, digit] of digits.entries()) await expect(boxes.nth(index)).toHaveValue(digit);
  };

  // Several digits at once fill the boxes from the first one, wherever they were entered: '12' in
  // the third box gives 1 and 2 and leaves the last two empty.
  await boxes.nth(2).fill('12');
  await expectDigits('1', '2', '', '');
  await expect(confirm).toBeDisabled();
  // What exceeds the four boxes is cut off, so '987654' leaves 9, 8, 7, 6.
  await boxes.nth(3).fill('987654');
  await expectDigits('9', '8', '7', '6');
  await expect(confirm).toBeEnabled();

  // Focusing a filled box empties it for typing. The letter is ignored, and leaving the box
  // without a new digit brings the 8 back.
  await boxes.nth(1).focus();
  await expectDigits('9', '', '7', '6');
  await page.keyboard.type('x');
  await boxes.nth(1).blur();
  await expectDigits('9', '8', '7', '6');
  await boxes.nth(1).focus();
  // Each typed digit moves the focus on: from the second box, '541' replaces 8, 7, 6 with 5, 4, 1,
  // and the last box then gives up the focus.
  await page.keyboard.type('541');
  await expectDigits('9', '5', '4', '1');
  await expect(boxes.nth(3)).not.toBeFocused();

  // Coming back to a page of the road finds it empty.
  await app.top.getByRole('button', { name: 'Voltar' }).click();
  await app.see('RecoverPasswordPage');
  await expect(app.top.getByLabel('Seu e-mail')).toHaveValue('');
});

test('a code can be asked for again where the next page has not opened', async ({ app, page }) => {
  // The first page has already loaded its scripts, so what fails is the script that the next page
  // needs, while the request for the code still goes through.
  await page.route('**/*.js', (route) => route.abort());
  await requestCode(app, EMAIL);
  await app.notice.answer('Fechar');
  await expect(app.top.getByRole('button', { name: 'Recuperar senha' })).toBeEnabled();
});

test('a field left empty is marked, and a code is gone when the user returns to it', async ({
  app,
  page,
  server,
}) => {
  const email = app.top.getByLabel('Seu e-mail');
  await expect(email).toBeFocused();
  // An empty field is not marked until the user has left it, so the page does not open with an
  // error.
  await expect(email).not.toHaveAttribute('aria-invalid');
  await email.blur();
  await expect(email).toHaveAttribute('aria-invalid', 'true');

  await requestCode(app, EMAIL);
  await expect(app.top.getByLabel('Dígito 1')).toBeFocused();
  await page.keyboard.type(server.world.recoveryCodes.get(EMAIL)!.code);
  await app.top.getByRole('button', { name: 'Confirmar' }).click();
  await app.see('UpdatePasswordPage');

  // A password that has arrived unheard has used the code up.
  server.next('POST /pass/changePasswordByToken', { lost: true });
  for (const field of ['Nova senha', 'Confirme a nova senha'])
    await app.top.getByLabel(field, { exact: true }).fill('nova');
  // The order of the two messages matters: the first save changes the password but its answer is
  // lost, and the second is refused because the code has been used.
  for (const told of ['Estamos em manutenção', 'O código pode ter expirado ou já ter sido usado']) {
    await app.top.getByRole('button', { name: 'Salvar nova senha' }).click();
    await expect(app.top.getByRole('alert')).toContainText(told);
  }
  await app.top.getByRole('button', { name: 'Voltar' }).click();

  await expect(app.top.getByLabel('Dígito 1')).toBeFocused();
  // A focused box is empty in any case and restores its digit on blur, so the first box has to
  // lose the focus before its emptiness proves anything.
  await app.top.getByLabel('Dígito 1').blur();
  for (const position of [1, 2, 3, 4]) await expect(app.top.getByLabel(`Dígito ${position}`)).toHaveValue('');
});
