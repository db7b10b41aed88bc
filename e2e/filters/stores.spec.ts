/*
 * Drives the dialog in which a profile is given its stores, by whole groups or one by one, and
 * compares its counters with the status on the page. Counters read chosen/total, for a group, a
 * list or a profile, and each test follows them from click to click, so every step depends on the
 * ones before it. Answers queued with server.next are used up in order, one for each request to
 * the stores' address, which is how a failure is aimed at a second page.
 */
import type { Locator } from '@playwright/test';
import { expect, PHONE, test } from '../support/test.ts';

const STORES = 'POST /reports/filter/store';

/** A row of a list by the beginning of its text. */
function row(dialog: Locator, name: string): Locator {
  // Leading white space and case are ignored, and the end is open: "Loja" also fits "Lojas
  // conceito". A caller who needs the shorter name alone adds an escaped bracket.
  return dialog.getByRole('button', { name: new RegExp(`^\\s*${name}`, 'i') });
}

test.beforeEach(({ app }) => app.openWorkbench('stores'));

test('groups of stores are chosen as a whole or in part, and each keeps its own stores', async ({
  app,
  page,
  server,
}) => {
  const { dialog } = app;
  const group = (name: string) => row(dialog, name);
  const open = (name: string) => dialog.getByRole('button', { name: `Ver mais ${name}` }).click();
  // A locator is resolved anew at each use, so this one follows whichever group is open at that
  // moment.
  const stores = dialog.locator('[items] pm-list-item');
  const apply = () => dialog.getByRole('button', { name: 'Aplicar filtros' }).click();
  await page.getByRole('button', { name: 'Profile' }).click();
  await group('Grupo de lojas').click();

  // The second page of stores fails. They come later, and are not chosen.
  server.next(STORES, {});
  // The empty entry before this one lets the first page through unchanged. The failure therefore
  // falls on the second, and 30 of the 45 stores are there.
  server.next(STORES, { status: 500 });
  await group('Lojas conceito').click();
  await expect(group('Lojas conceito')).toContainText('30/45 lojas selecionadas');
  await dialog.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(stores).toHaveCount(45);
  await expect(stores.getByRole('button', { pressed: true })).toHaveCount(30);
  // A click on a group chosen in part clears it, 30 to 0, and the next click chooses all 45,
  // including the 15 that came with the retry.
  await group('Lojas conceito').click();
  await expect(stores.getByRole('button', { pressed: true })).toHaveCount(0);
  await group('Lojas conceito').click();
  await expect(group('Lojas conceito')).toContainText('45/45 lojas selecionadas');
  await open('Lojas conceito');

  // This group has the same stores too, and gives up none but its own.
  await group('Todas as lojas').click();
  await expect(group('Todas as lojas')).toContainText('500/500 lojas selecionadas');
  await group('Todas as lojas').click();
  await open('Lojas piloto');
  // Indexes count from zero, so this is the fourth store, and the group goes from 0/12 to 1/12.
  await stores.nth(3).click();
  await expect(group('Lojas piloto')).toContainText('1/12 loja selecionada');
  await app.checkAccess();

  await dialog.getByRole('textbox').fill('região sul');
  await page.keyboard.press('Enter');
  // During a search the total is that of the groups found, here one. Emptying the field brings
  // back all 40, with three chosen: Lojas conceito, Lojas piloto and Região Sul.
  await expect(dialog.getByText('Selecionado (0/1)')).toBeVisible();
  await group('Região Sul').click();
  await dialog.getByRole('textbox').fill('');
  await page.keyboard.press('Enter');
  await expect(dialog.getByText('Selecionados (3/40)')).toBeVisible();
  await group('Região Sul').click();
  await apply();
  // The first apply only leads from the groups back to the profile, where two remain after Região
  // Sul was unticked. The second closes the dialog.
  await expect(group('Grupo de lojas')).toContainText('(2/40)');
  await apply();
  // 45 stores of one group and 1 of the other make 46, or 45 if that one belongs to both and is
  // counted once.
  await expect(page.getByRole('status')).toHaveText(/^\s*Grupo de lojas: 2 groups, 4[56] stores/);

  await page.getByRole('button', { name: 'Profile' }).click();
  await group('Grupo de lojas').click();
  await expect(group('Lojas conceito')).toContainText('45/45 lojas selecionadas');
  await expect(group('Lojas piloto')).toContainText('1/12 loja selecionada');
});

test('a ticked group is in the profile at once, and its stores hold up no other dialog', async ({
  app,
  page,
  server,
}) => {
  const { dialog } = app;
  const open = () => page.getByRole('button', { name: 'Groups, as on' }).click();
  await open();
  server.next(STORES, { status: 500 });
  await row(dialog, 'Lojas conceito').click();
  // The group stays ticked although its stores failed to load, so it counts as a group with 0
  // stores.
  await expect(row(dialog, 'Lojas conceito')).toContainText('0/45 lojas selecionadas');

  const { promise: allowed, resolve: allow } = Promise.withResolvers<void>();
  // Requests for stores wait here until allow() is called, which lets the dialog close while an
  // answer is still due.
  await page.route('**/reports/filter/store', (route) => allowed.then(() => route.continue()));
  await row(dialog, 'Lojas piloto').click();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('status')).toContainText('2 groups, 0 stores');

  await page.getByRole('button', { name: 'Profile' }).click();
  await expect(dialog.getByRole('button', { name: 'Aplicar filtros' })).toBeEnabled();
  allow();
  // The 12 stores of Lojas piloto still reach the profile after their dialog has closed. Lojas
  // conceito adds none, as its request failed.
  await expect(page.locator('workbench-stores output')).toContainText('2 groups, 12 stores');
});

test("a stored request's stores show in their groups", async ({ app, page }) => {
  const { dialog } = app;
  await page.getByRole('button', { name: 'Groups, as on' }).click();
  await row(dialog, 'Lojas conceito').click();
  await expect(dialog.getByRole('button', { name: 'Salvar' })).toBeEnabled();
  await dialog.getByRole('button', { name: 'Ver mais Lojas conceito' }).click();
  await dialog.locator('[items] pm-list-item').first().click();
  await dialog.getByRole('button', { name: 'Salvar' }).click();
  // One of the 45 stores was unticked, which leaves 44. The reopened dialog has to assign them to
  // their group again.
  await expect(page.getByRole('status')).toContainText('1 groups, 44 stores');

  await page.getByRole('button', { name: 'Groups, as on' }).click();
  await expect(row(dialog, 'Lojas conceito')).toContainText('44/45 lojas selecionadas');
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('stores are searched for and chosen one by one or all at once, for one profile', async ({
    app,
    page,
    server,
  }) => {
    const { dialog } = app;
    // Playwright refuses to click a locator that fits several elements, so first() is needed
    // wherever more than one such button is present.
    const back = () => dialog.getByRole('button', { name: 'Voltar' }).first().click();
    await page.getByRole('button', { name: 'Profile' }).click();
    await row(dialog, 'Loja').click();
    await expect(dialog.getByText('Selecionado (0/500)')).toBeVisible();

    // The answer to the first search comes after that to the second.
    await dialog.getByRole('button', { name: 'Buscar' }).click();
    server.next(STORES, { delay: 1000 });
    // The wait is set up before the searches are sent, or an early answer could be missed. It
    // picks the first search by the text in its body.
    const late = page.waitForResponse((answer) => !!answer.request().postData()?.includes('Campinas'));
    // Both in one go: a moment after the first, its loading notice covers the field.
    await dialog.getByRole('textbox').evaluate((field: HTMLInputElement) => {
      for (const text of ['Campinas', 'Outlet']) {
        field.value = text;
        // Setting the value from a script fires no event, so the field's listeners would not hear
        // of the new text without this one.
        field.dispatchEvent(new Event('input'));
        field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
      }
    });
    await expect(dialog.getByText('Selecionado (0/23)')).toBeVisible();
    await late;
    // Only now that the late answer is in do the 23 stores prove that it did not replace the
    // result of the second search.
    await dialog.getByRole('button', { name: 'Selecionar todos' }).click();
    await expect(dialog.getByText('Selecionados (23/23)')).toBeVisible();

    await dialog.getByRole('button', { name: 'Cancelar' }).click();
    await expect(row(dialog, 'Loja \\(')).toContainText('(23/500)');
    server.next(STORES, {});
    server.next(STORES, { status: 500 });
    await dialog.getByRole('button', { name: 'Selecionar todos' }).click();
    // The second page fails again, and the first is kept. If it holds 30 stores, as for the group
    // above, 13 of them were among the 23 already chosen: 23 + 30 - 13 = 40.
    await expect(dialog.getByText('Selecionados (40/500)')).toBeVisible();
    await dialog.getByRole('button', { name: 'Selecionar todos' }).click();
    await expect(dialog.getByText('Selecionados (500/500)')).toBeVisible();
    await dialog.locator('pm-store-filter > pm-list-item').nth(1).click();
    await app.checkAccess();
    await back();
    await expect(row(dialog, 'Loja')).toContainText('(499/500)');

    // Another profile takes its place, until it is left without stores.
    await row(dialog, 'Supervisor').click();
    await dialog.locator('pm-list-group').nth(19).scrollIntoViewIfNeeded();
    // This is the twenty-first group. The twentieth is scrolled into view first, and the click
    // waits until the next one is in the list.
    await dialog.locator('pm-list-group').nth(20).click();
    await expect(dialog.getByText('Selecionado (1/25)')).toBeVisible();
    await back();
    await expect(row(dialog, 'Loja')).not.toContainText('(');
    await expect(row(dialog, 'Supervisor')).toContainText('(1/25)');
    await dialog.getByRole('button', { name: 'Aplicar filtros' }).click();
    await expect(page.getByRole('status')).toHaveText(/^\s*Supervisor: 1 groups, 20 stores/);

    await page.getByRole('button', { name: 'Profile' }).click();
    await row(dialog, 'Comercial').click();
    await expect(dialog.getByText('Selecionado (0/20)')).toBeVisible();
    await back();
    // Comercial was entered and left with nothing chosen, so it shows no count, and after the last
    // step back no status remains of Supervisor's 20 stores.
    await expect(row(dialog, 'Comercial')).not.toContainText('(');
    await back();
    await expect(page.getByRole('status')).toHaveCount(0);
  });
});
