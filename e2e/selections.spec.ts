/*
 * Tries the store pickers on the workbench page, where the status element shows what a picker
 * returned. Each test opens a picker, ticks stores and then confirms or leaves, and leaving must
 * return "nothing".
 */
import { expect, PHONE, test } from './support/test.ts';

test.beforeEach(async ({ page, server }) => {
  await page.goto(`${server.address}/workbench/`);
  await page.getByRole('button', { name: 'selections' }).click();
});

test('stores are searched for, ticked and returned, and a choice that is left changes nothing', async ({
  app,
  page,
}) => {
  const returned = page.getByRole('status');
  // The name must match exactly, or "Loja Recife 1" would also find 10 and 18.
  const row = (name: string) => app.dialog.getByRole('checkbox', { name, exact: true });
  await page.getByRole('button', { name: 'Stores', exact: true }).click();
  await expect(page.getByRole('dialog', { name: 'Lojas' })).toBeVisible();
  await expect(row('Loja Manaus 3')).toBeChecked();
  await app.checkAccess();

  await app.dialog.getByRole('textbox', { name: 'Buscar loja' }).fill('recife 1');
  await expect(row('Loja Manaus 3')).toBeHidden();
  // Ticks the stores found by the search; Manaus 3, hidden at this moment, keeps its tick.
  await row('Selecionar todas').check();
  await row('Loja Recife 10').uncheck();
  // This cancels the search and not the dialog, which stays open with its ticks.
  await app.dialog.getByRole('button', { name: 'Cancelar' }).click();
  await expect(row('Loja Recife 18')).toBeChecked();
  await app.dialog.getByRole('button', { name: 'Confirmar' }).click();
  // Manaus 3 was ticked before the search and 18 within it, while the unticked 10 is missing
  // between them.
  await expect(returned).toContainText('{"items":[{"id":3,"nm_store":"Loja Manaus 3"},{"id":18,');

  await page.getByRole('button', { name: 'Stores', exact: true }).click();
  await row('Loja Manaus 3').uncheck();
  await app.dialog.getByRole('button', { name: 'Voltar' }).click();
  await expect(returned).toHaveText('nothing');
  await page.getByRole('button', { name: 'Stores', exact: true }).click();
  await expect(row('Loja Manaus 3')).toBeChecked();
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('three stores at most are compared, and the back button leaves the choice', async ({ app, page }) => {
    await page.getByRole('button', { name: 'Stores to compare' }).click();
    const row = (name: string) => app.dialog.getByRole('checkbox', { name, exact: true });
    await expect(row('Selecionar todas')).toHaveCount(0);
    await row('Loja Curitiba 1').tap();
    await row('Loja Recife 2').tap();
    // One store is ticked from the start, so two more make three and the rest are locked.
    // Unticking Recife 2 frees a place for Belém 4.
    await expect(row('Loja Belém 4')).toBeDisabled();
    await row('Loja Recife 2').tap();
    await row('Loja Belém 4').tap();
    await expect(row('Loja Recife 2')).toBeDisabled();
    await app.checkAccess();

    await page.goBack();
    await expect(app.dialog).toHaveCount(0);
    await expect(page.getByRole('status')).toHaveText('nothing');
  });
});
