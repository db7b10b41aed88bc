/*
 * Checks the period filters, by their chips and by the calendar, through the text the workbench
 * shows in its status element. The clock is fixed before the workbench opens, so expected dates
 * can be written out. On the larger screen a period waits for the apply button; on the phone the
 * second day or a chip is enough.
 */
import { expect, PHONE, test } from '../support/test.ts';

test.beforeEach(async ({ app, page }) => {
  // 22:30 here is already 01:30 on 11 March in UTC, so a period ending on the 10th shows that the
  // local day is used.
  await page.clock.setFixedTime('2026-03-10T22:30:00-03:00');
  await app.openWorkbench('filters');
});

test('the period of the dashboard is applied, cleared or left', async ({ app, page }) => {
  const { dialog } = app;
  const chosen = page.getByRole('status');
  const open = () => page.getByRole('button', { name: 'Dashboard period' }).click();
  const apply = () => dialog.getByRole('button', { name: 'Aplicar filtros' }).click();
  await open();
  await expect(dialog.getByRole('button', { name: 'Mês', pressed: true })).toBeVisible();
  await app.checkAccess();
  await apply();
  // A month is 30 days back, not the same day of the month before, which would be 10 February.
  await expect(chosen).toHaveText('08 fev 2026 - 10 mar 2026');

  await open();
  await dialog.getByRole('button', { name: 'Ano' }).click();
  await expect(dialog.getByRole('button', { name: 'Início' })).toContainText('10 mar 2025');
  await apply();
  await expect(chosen).toHaveText('YEAR 10 mar 2025 - 10 mar 2026');

  for (const way of ['Limpar filtros', 'Voltar']) {
    await open();
    await dialog.getByRole('button', { name: 'Semana' }).click();
    await dialog.getByRole('button', { name: way }).first().click();
    // Clearing has to be applied as well, while going back closes the dialog by itself.
    if (way === 'Limpar filtros') await apply();
    await expect(dialog).toHaveCount(0);
    await expect(chosen).toHaveText(/^YEAR/);
  }
});

test('a chip ends a period that was begun on the calendar', async ({ app, page }) => {
  const { dialog } = app;
  // Exact, because '2 de março' is also part of '12 de março' and '22 de março'.
  const day = (name: string) => dialog.getByRole('button', { name, exact: true }).click();
  await page.getByRole('button', { name: 'Dashboard period' }).click();
  await dialog.getByRole('button', { name: 'Início' }).click();
  await day('2 de março');
  // The chip must drop the begun period. Otherwise 5 March would end it as 2 to 5 March, instead
  // of beginning the one that 7 March ends.
  await dialog.getByRole('button', { name: 'Semana' }).click();
  await day('5 de março');
  await day('7 de março');
  await dialog.getByRole('button', { name: 'Aplicar filtros' }).click();
  await expect(page.getByRole('status')).toContainText('05 mar 2026 - 07 mar 2026');
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('a period is two taps on the calendar, or one on a chip', async ({ app, page }) => {
    const { dialog } = app;
    const chosen = page.getByRole('status');
    const calendar = dialog.locator('pm-date-range');
    const open = () => page.getByRole('button', { name: 'Period', exact: true }).click();
    const day = (name: string) => calendar.getByRole('button', { name, exact: true });
    await open();
    await expect(dialog.getByRole('button', { name: 'Semana', pressed: true })).toBeVisible();
    await expect(dialog.getByRole('button', { name: 'Quinzena' })).toBeHidden();
    await expect(calendar).toHaveCount(0);
    await dialog.getByRole('button', { name: 'Início' }).click();
    await expect(calendar).toBeVisible();
    await app.checkAccess();
    await dialog.getByRole('button', { name: 'Início' }).click();
    await expect(calendar).toHaveCount(0);

    // The days of the week that ends today, which has a name.
    await dialog.getByRole('button', { name: 'Término' }).click();
    await day('3 de março').click();
    await expect(dialog.getByRole('button', { name: 'Início', pressed: true })).toBeVisible();
    // The start field is active now, yet the day is later than the 3 March given as the end. The
    // two are put in order, and as they are 7 days apart the result is called WEEK.
    await day('10 de março').click();
    await expect(dialog).toHaveCount(0);
    await expect(chosen).toHaveText('WEEK 03 mar 2026 - 10 mar 2026');

    await open();
    await expect(dialog.getByRole('button', { name: 'Início' })).toContainText('03 mar 2026');
    await expect(dialog.locator('pm-period-selector').getByRole('button', { pressed: true })).toHaveCount(0);
    await dialog.getByRole('button', { name: 'Fechar' }).click();
    await expect(dialog).toHaveCount(0);
    await expect(chosen).toHaveText(/^WEEK/);

    await page.getByRole('button', { name: 'Period of the home' }).click();
    await page.getByRole('button', { name: 'Quinzena' }).click();
    await expect(chosen).toHaveText('FORTNIGHT 23 fev 2026 - 10 mar 2026');
  });
});
