/*
 * Holds back the answer to a request while the user goes on, then releases it and checks what the
 * late answer does to the screen. The cases in the table share one test body: open the page, hold
 * the address, press twice, let go, see the outcome. The two tests after it act while an answer is
 * still under way, one by leaving the page and the other by clearing the filter. In all of them
 * the hold is set up after the preparation and before the press whose answer is to be late.
 */
import { hold } from '../support/requests.ts';
import { type App, expect, test } from '../support/test.ts';

interface Case {
  readonly what: string;
  readonly address: string;
  readonly open: (app: App) => Promise<void>;
  /** Asks for it twice. */
  readonly press: (app: App) => Promise<void>;
  readonly seeOutcome: (app: App) => Promise<void>;
}

const CASES: readonly Case[] = [
  {
    what: 'a sign-in',
    address: '**/api/login',
    open: async (app) => {
      await app.open();
      await app.top.getByLabel('Seu e-mail').fill('loja@pelomar.example');
      await app.top.getByLabel('Sua senha').fill('pelomar');
    },
    press: (app) => app.top.getByRole('button', { name: 'Entrar' }).dblclick(),
    seeOutcome: (app) => app.see('HomeStorePage'),
  },
  {
    what: 'the deletion of an announcement',
    address: '**/api/announcements/*',
    open: async (app) => {
      await app.open('admin');
      await app.goTo('AnnouncementsListingAdmPage');
      await expect(app.top.locator('card-listing').first()).toBeVisible();
    },
    press: async (app) => {
      const card = app.top.locator('card-listing', { hasText: 'Horário' });
      // The deletion has no single button to double-click, so the whole path of menu, choice and
      // typed confirmation is walked twice while the first answer is still held.
      for (let press = 0; press < 2; press++) {
        await card.getByRole('button', { name: 'Mais opções' }).click();
        await app.sheet.choose('Excluir comunicado');
        await app.notice.confirmByTyping('excluir comunicado');
      }
    },
    seeOutcome: (app) => app.notice.acknowledge('O comunicado foi excluído.'),
  },
];

for (const { what, address, open, press, seeOutcome } of CASES) {
  test(`${what} that is asked for twice before the answer is sent once`, async ({ app, page }) => {
    await open(app);
    const { requests, letGo } = await hold(page, address);
    await press(app);
    letGo();
    await seeOutcome(app);
    await app.seeNoDialog();
    // This check does not retry, so it comes last: by then the outcome has shown and no dialog is
    // left, and a second request would already be in the list.
    expect(requests).toHaveLength(1);
  });
}

test('a new password that is stored late leaves the user where they have gone', async ({
  app,
  page,
  server,
}) => {
  const button = (name: string) => app.top.getByRole('button', { name });
  await app.open('admin');
  await app.goTo('ProfilePage');
  await button('Alterar senha').click();
  await app.notice.answer('Sim');
  // The keyboard types into whatever has the focus, so the digits must wait until the first field
  // has it.
  await expect(app.top.getByLabel('Dígito 1')).toBeFocused();
  await page.keyboard.type(server.world.recoveryCodes.get('admin@pelomar.example')!.code);
  await button('Confirmar').click();
  await app.top.getByLabel('Nova senha', { exact: true }).fill('nova');
  await app.top.getByLabel('Confirme a nova senha').fill('nova');

  const { letGo } = await hold(page, '**/api/pass/changePasswordByToken');
  await button('Salvar nova senha').click();
  // The user leaves while the new password is still being stored; the answer is released only
  // after the earlier page has shown.
  await button('Voltar').click();
  await app.see('ConfirmationTokenPage');
  letGo();
  await app.notice.acknowledge('Sua senha foi alterada.');
  // Checked again after the notice, since acknowledging it is the moment at which a late answer
  // could still lead elsewhere.
  await app.see('ConfirmationTokenPage');
});

test('all stores of a filter that are given up before they have come stay out of it', async ({
  app,
  page,
}) => {
  const press = (name: string | RegExp) => app.dialog.getByRole('button', { name }).first().click();
  await app.open('admin');
  await app.goTo('DashReportPage');
  await expect(app.top.locator('pm-resume-card')).toContainText('Feito');
  await app.top.getByRole('button', { name: 'Aplicar filtros' }).click();
  await press('Perfil');
  await press(/^\s*Loja\b/);
  await expect(app.dialog).toContainText('Selecionado (0/');

  const { requests, letGo } = await hold(page, '**/api/reports/filter/store');
  await press('Selecionar todos');
  // The request must be out before the filters are cleared, or there would be no late answer to
  // test.
  await expect.poll(() => requests.length).toBe(1);
  await press('Limpar filtros');
  letGo();
  await expect(app.dialog.getByRole('button', { name: 'Aplicar filtros' })).toBeEnabled();
  await expect(app.dialog).toContainText('Selecionado (0/');
});
