/*
 * Walks through the filter dialog of the indicators in one long session, where each step builds on
 * the filters left by the one before. A choice made in a subdialog appears as a chip in the list,
 * and the profile filter opens only once a manual or a period is chosen. The bodies of the
 * requests for groups show whether the chips and the question to the server agree.
 */
import { expect, test } from '../support/test.ts';

const GROUPS = 'POST /reports/filter/group';

test('the indicators are filtered by manuals or else a period, and then by stores', async ({
  app,
  page,
  server,
}) => {
  const { dialog } = app;
  const list = page.locator('pm-filters-dash');
  const field = (name: string) => list.getByRole('button', { name, exact: true });
  const chips = list.locator('pm-selected-filter');
  const chip = (name: string) => chips.filter({ has: page.getByText(name) });
  const apply = () => dialog.getByRole('button', { name: 'Aplicar filtros' }).click();
  const clear = () => dialog.getByRole('button', { name: 'Limpar filtros' }).click();
  const seeList = () => expect(dialog.locator(list)).toBeVisible();
  // Needs the filter list on screen with the profile enabled, and ends there with the group's chip
  // shown. It returns the body of the latest request for groups; `findLast` matters because the
  // second call would otherwise get the body of the first.
  const chooseGroup = async () => {
    await field('Perfil').click();
    await dialog.getByRole('button', { name: 'Grupo de lojas' }).click();
    await dialog.locator('pm-list-group').nth(1).click();
    // There is no way back while the stores of the group load.
    await expect(dialog.getByRole('button', { name: 'Aplicar filtros' })).toBeEnabled();
    await dialog.getByRole('button', { name: 'Voltar' }).first().click();
    await expect(dialog.getByRole('button', { name: /Grupo de lojas/ })).toContainText('(1/');
    await apply();
    await expect(chip('Grupo de lojas')).toBeVisible();
    return server.received.findLast(({ endpoint }) => endpoint === GROUPS)!.body;
  };
  await app.open('admin');
  await app.goTo('DashReportPage');
  await app.see('DashReportPage');
  await app.top.getByRole('button', { name: 'Aplicar filtros' }).click();
  // The only manual that the figures cover.
  await expect(chips).toHaveCount(1);
  await clear();
  await expect(chips).toHaveCount(0);
  await expect(field('Perfil')).toBeDisabled();

  await field('Manual').click();
  await dialog.getByRole('button', { name: 'Selecionar todos' }).click();
  await apply();
  await expect(chips).toContainText(/\+ \d+/);
  // The chip names one manual and counts the rest: "+ 4" would stand for five manuals, hence
  // `others + 1` in the request below.
  const others = Number(/\+ (\d+)/.exec(await chips.innerText())![1]);
  await app.checkAccess();

  // The disabled filter says why it is.
  await field('Período').click({ force: true });
  await page.getByText('Escolha um manual ou um período').click();
  await expect(page.getByText('Escolha um manual ou um período')).toHaveCount(0);
  await seeList();

  expect((await chooseGroup()).manual).toHaveLength(others + 1);
  // Removing the manuals must take the group's chip along, since the profile depends on them.
  await chips.first().getByRole('button').click();
  await expect(chips).toHaveCount(0);

  await field('Período').click();
  await dialog.getByRole('button', { name: 'Voltar' }).click();
  await seeList();
  await expect(chips).toHaveCount(0);
  await field('Período').click();
  await dialog.getByRole('button', { name: 'Semana' }).click();
  await apply();
  await expect(chips).toHaveText(/\d\d \w{3} \d{4} - \d\d \w{3} \d{4}/i);
  const { manual, start, end } = await chooseGroup();
  // With a period chosen no manual is sent, and a week is exactly 7 × 86,400,000 = 604,800,000
  // milliseconds from start to end.
  expect([manual, Date.parse(end) - Date.parse(start)]).toEqual([[], 7 * 86_400_000]);

  // No click outside closes this dialog, but Escape does, like its way back.
  await field('Perfil').click();
  await expect(dialog.getByRole('button', { name: 'Grupo de lojas' })).toBeVisible();
  await page.keyboard.press('Escape');
  await seeList();
  await expect(chip('Grupo de lojas')).toBeVisible();

  await clear();
  await expect(chips).toHaveCount(0);
  await expect(field('Perfil')).toBeDisabled();
});
