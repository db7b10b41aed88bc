/*
 * Signs in through the login page with a wrong password and then the right one, once for each
 * entry of a language table, and compares the request bodies that the server recorded. A
 * phone-sized test reloads the page after a refused sign-in to see which field is filled again.
 */
import { requestsTo } from '../support/requests.ts';
import { expect, PHONE, test } from '../support/test.ts';

const LANGUAGES = [
  {
    language: 'pt-br',
    flag: 'Português Brasileiro',
    email: 'Seu e-mail',
    password: 'Sua senha',
    submit: 'Entrar',
    refused: 'Não foi possível entrar',
    again: 'Tentar novamente',
  },
  {
    language: 'en',
    flag: 'English',
    email: 'Your e-mail',
    password: 'Your password',
    submit: 'Sign in',
    refused: "We couldn't sign you in",
    again: 'Try again',
  },
];

// The language and the flag are taken out by name and the remaining labels stay together in texts,
// so one body of steps serves each language as a test of its own.
for (const { language, flag, ...texts } of LANGUAGES) {
  test(`a store user signs in at the second try, in "${language}"`, async ({ app, page, server }) => {
    await app.open();
    await app.see('LoginPage');
    await page.getByRole('button', { name: flag }).click();
    const password = page.getByLabel(texts.password);
    await page.getByLabel(texts.email).fill('loja@pelomar.example');
    await password.fill('errada');
    await page.getByRole('button', { name: texts.submit }).click();
    await expect(page.getByRole('dialog', { name: texts.refused })).toBeFocused();
    await app.checkAccess();
    await page.getByRole('button', { name: texts.again }).click();

    // The refused password stays in the field; fill replaces it whole, and Enter submits without
    // the button.
    await expect(password).toHaveValue('errada');
    await password.fill('pelomar');
    await password.press('Enter');
    await app.see('HomeStorePage');
    await expect(page.locator('html')).toHaveAttribute('lang', language);
    const logins = requestsTo(server, 'POST /login');
    // The whole list is compared, so a third request, such as a double submission by Enter, would
    // fail here, as would a wrong order.
    expect(logins.map(({ body }) => body)).toEqual(
      ['errada', 'pelomar'].map((tried) => ({
        email: 'loja@pelomar.example',
        password: tried,
        regid: null,
        language,
      })),
    );
  });
}

test.describe('on a phone', () => {
  test.use(PHONE);

  test('the sign-in remembers the e-mail of the last try, not the password', async ({ app, page }) => {
    await app.open();
    await app.see('LoginPage');
    await page.getByLabel('Seu e-mail').fill('ninguem@pelomar.example');
    await page.getByLabel('Sua senha').fill('errada');
    await page.getByRole('button', { name: 'Entrar' }).click();
    // Waiting for the refusal makes sure the try has been answered before the reload, which would
    // otherwise cut it short.
    await expect(app.notice.shown).toContainText('Tentar novamente');
    await page.reload();
    await expect(page.getByLabel('Seu e-mail')).toHaveValue('ninguem@pelomar.example');
    await expect(page.getByLabel('Sua senha')).toHaveValue('');
  });
});
