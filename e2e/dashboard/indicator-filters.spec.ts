/*
 * Drives the filter dialog of the indicators page and checks two results: the chips it shows, and
 * the body of the last summary request, read by `covered`. Every test goes through `begin`, so it
 * starts with no filter chosen. Choices are made in nested pickers, and each press on "Aplicar
 * filtros" goes up one level until the last one closes the dialog and sends the request. Answers
 * queued with `server.next` are used up in order, so they have to be queued before the tap that
 * asks for them.
 */
import { filterRow as row } from '../support/pickers.ts';
import { daysAsked } from '../support/requests.ts';
import { type App, expect, test } from '../support/test.ts';

const MONTHS = 'GET /dash/manuals';
const STORES = 'POST /reports/filter/store';

/**
 * The name is matched exactly, or "Manual" would also find "Manual 2". Where several buttons share
 * a name, the first is taken, as a click on more than one match would throw.
 */
const press = (app: App, name: string) =>
  app.dialog.getByRole('button', { name, exact: true }).first().click();
const chosen = (app: App) => app.dialog.locator('pm-selected-filter');
const openFilters = (app: App) => app.top.getByRole('button', { name: 'Aplicar filtros' }).click();
/** What the figures on the page cover. */
const covered = ({ server }: App) =>
  server.received.findLast(({ endpoint }) => endpoint === 'POST /indicatorsStores/resume')!.body;

/** Opens the filters, which have none then. */
async function begin(app: App): Promise<void> {
  await app.open('admin');
  await app.goTo('DashReportPage');
  await expect(app.top.locator('pm-resume-card')).toContainText('Feito');
  await openFilters(app);
  await press(app, 'Limpar filtros');
  await expect(chosen(app)).toHaveCount(0);
}

/** One page of the manuals by month: `{ '2026-03': [1, 2] }`. */
function months(page: number, ids: Readonly<Record<string, readonly number[]>>): object {
  // The dates are the same for each manual, even one listed under January, so the month shown has
  // to come from the key or the `month` field.
  const manual = (id: number) => ({
    id,
    name: `Manual ${id}`,
    photo: null,
    start: '2026-03-02',
    end: '2026-03-20',
    endStore: '2026-03-18',
  });
  const data = Object.entries(ids).map(([month, manuals]) => [
    month,
    { month: `${month}-01`, manuals: manuals.map(manual) },
  ]);
  // Counts the ids of this page alone: 3 on each of the two pages used below, where the dialog
  // ends up showing 6.
  const total = Object.values(ids).flat().length;
  return { data: Object.fromEntries(data), meta: { total, current_page: page, last_page: 2 } };
}

test('months of manuals are chosen with one tap, with those that arrive later', async ({ app, server }) => {
  const { dialog } = app;
  await begin(app);
  // Queued in the order of use: the first page, a failure for the second, and the second page
  // again for the retry.
  server.next(MONTHS, { body: months(1, { '2026-03': [1, 2], '2026-02': [3] }) });
  server.next(MONTHS, { status: 500 });
  server.next(MONTHS, { body: months(2, { '2026-02': [4, 5], '2026-01': [6] }) });
  await press(app, 'Manual');
  // Tapped while manual 3 is the one February manual loaded. The choice is of the month, so 4 and
  // 5 join it on arrival and the row reads 3/3.
  await row(dialog, 'fevereiro de 2026').click();
  await press(app, 'Ver mais março de 2026');
  await row(dialog, 'Manual 2').click();
  await expect(row(dialog, 'março de 2026')).toContainText('1/2 manual');
  await press(app, 'Tentar novamente');
  await expect(row(dialog, 'fevereiro de 2026')).toContainText('3/3 manuais');
  await expect(dialog.getByText('Selecionados (4/6)')).toBeVisible();
  await app.checkAccess();
  await press(app, 'Aplicar filtros');
  // Four are chosen (2, 3, 4 and 5): one is named and the other 3 are counted.
  await expect(chosen(app)).toHaveText(/Manual 2\s*\+ 3/);
  // The press before this one led from the picker back to the list of filters; this one applies
  // them and closes the dialog.
  await press(app, 'Aplicar filtros');
  await app.seeNoDialog();
  // The order is that of choosing: 3 by its month, 2 by its own tap, then 4 and 5 as they arrived.
  // It is polled because the request may go out after the dialog has closed.
  await expect.poll(() => covered(app).manuals).toEqual([3, 2, 4, 5]);

  // What was chosen before is not marked, and is dropped only on demand.
  await openFilters(app);
  await press(app, 'Manual');
  // The total is left open, since the queued pages are used up and the list now comes from the
  // server's own data.
  await expect(dialog.getByText('Selecionado (0/')).toBeVisible();
  await press(app, 'Voltar');
  await expect(chosen(app)).toHaveText(/Manual 2/);
  await press(app, 'Manual');
  await press(app, 'Período');
  await press(app, 'Semana');
  await expect.poll(() => daysAsked(server)).toBe(7);
  await press(app, 'Aplicar filtros');
  // Waited for first, so that the chips are counted once the list of filters is back. Applying the
  // picker with nothing marked is what dropped the four manuals.
  await expect(dialog.getByRole('button', { name: 'Perfil' })).toBeVisible();
  await expect(chosen(app)).toHaveCount(0);
});

test.describe('in March', () => {
  test.beforeEach(async ({ app, page }) => {
    // Half past ten at night in UTC-3 is already 01:30 on 11 March in UTC, so a day worked out in
    // UTC would be one too late in the ranges below. It is set before `begin` opens the app.
    await page.clock.setFixedTime('2026-03-10T22:30:00-03:00');
    await begin(app);
  });

  test('a period is applied, cleared or left', async ({ app }) => {
    const { dialog } = app;
    await press(app, 'Período');
    await expect(dialog.getByRole('button', { name: 'Mês', pressed: true })).toBeVisible();
    await app.checkAccess();
    await press(app, 'Aplicar filtros');
    // A month is 30 days back here: 20 days from 8 to 28 February, and 10 more to 10 March.
    await expect(chosen(app)).toContainText('08 fev 2026 - 10 mar 2026');

    await press(app, 'Período');
    await press(app, 'Ano');
    await expect(dialog.getByRole('button', { name: 'Início' })).toContainText('10 mar 2025');
    await press(app, 'Aplicar filtros');
    await expect(chosen(app)).toContainText('10 mar 2025 - 10 mar 2026');

    // Both ways give up the week just tapped and keep the year applied before. Clearing stays in
    // the picker, so it takes one more press to get back to the chips; "Voltar" goes back by
    // itself.
    for (const way of ['Limpar filtros', 'Voltar']) {
      await press(app, 'Período');
      await press(app, 'Semana');
      await press(app, way);
      if (way === 'Limpar filtros') await press(app, 'Aplicar filtros');
      await expect(chosen(app)).toContainText('10 mar 2025 - 10 mar 2026');
    }
  });

  test('a chip ends a period that was begun on the calendar', async ({ app }) => {
    await press(app, 'Período');
    await app.dialog.getByRole('button', { name: 'Início' }).click();
    await press(app, '2 de março');
    // The 2nd is waiting for its other end, and the chip completes the period in its place. The
    // 5th therefore begins a new one, which the 7th closes; were the 2nd still waiting, the 5th
    // would have closed 2 to 5 March.
    await press(app, 'Semana');
    await press(app, '5 de março');
    await press(app, '7 de março');
    await press(app, 'Aplicar filtros');
    await expect(chosen(app)).toContainText('05 mar 2026 - 07 mar 2026');
  });
});

test('groups of stores are chosen as a whole or in part, and each keeps its own stores', async ({
  app,
  page,
  server,
}) => {
  const { dialog } = app;
  const group = (name: string) => row(dialog, name);
  const stores = dialog.locator('[items] pm-list-item');
  await begin(app);
  await press(app, 'Período');
  await press(app, 'Aplicar filtros');
  await press(app, 'Perfil');
  await group('Grupo de lojas').click();

  // The second page of stores fails. They come later, and are not chosen.
  server.next(STORES, {});
  server.next(STORES, { status: 500 });
  await group('Lojas conceito').click();
  await expect(group('Lojas conceito')).toContainText('30/45 lojas selecionadas');
  await press(app, 'Tentar novamente');
  await expect(stores).toHaveCount(45);
  await expect(stores.getByRole('button', { pressed: true })).toHaveCount(30);
  // With 30 of 45 chosen, a tap on the group clears it rather than completing it. The next tap,
  // from none, takes all 45.
  await group('Lojas conceito').click();
  await expect(stores.getByRole('button', { pressed: true })).toHaveCount(0);
  await group('Lojas conceito').click();
  await expect(group('Lojas conceito')).toContainText('45/45 lojas selecionadas');
  await press(app, 'Ver mais Lojas conceito');

  // This group has the same stores too, and gives up none but its own.
  await group('Todas as lojas').click();
  await expect(group('Todas as lojas')).toContainText('500/500 lojas selecionadas');
  await group('Todas as lojas').click();
  await press(app, 'Ver mais Lojas piloto');
  await stores.nth(3).click();
  await expect(group('Lojas piloto')).toContainText('1/12 loja selecionada');
  await app.checkAccess();

  await dialog.getByRole('textbox').fill('região sul');
  await page.keyboard.press('Enter');
  // The count follows the search: one group is listed, and it is not chosen yet.
  await expect(dialog.getByText('Selecionado (0/1)')).toBeVisible();
  await group('Região Sul').click();
  await dialog.getByRole('textbox').fill('');
  await page.keyboard.press('Enter');
  // Back on the full list, a group chosen in part counts like a whole one: Lojas conceito, Lojas
  // piloto and Região Sul make 3.
  await expect(dialog.getByText('Selecionados (3/40)')).toBeVisible();
  await group('Região Sul').click();
  await press(app, 'Aplicar filtros');
  await expect(group('Grupo de lojas')).toContainText('(2/40)');
  await press(app, 'Aplicar filtros');
  // The period applied at the start has a chip as well, so the profile is looked for in the last
  // one.
  await expect(chosen(app).last()).toContainText('Grupo de lojas');

  await press(app, 'Perfil');
  await group('Grupo de lojas').click();
  // Here it shows that giving up "Todas as lojas" took no store from this group, and that the
  // choice is still there when the picker is opened again.
  await expect(group('Lojas conceito')).toContainText('45/45 lojas selecionadas');
  await expect(group('Lojas piloto')).toContainText('1/12 loja selecionada');
  // Three levels are left one by one: the groups, the profile, and then the dialog itself.
  await press(app, 'Aplicar filtros');
  await press(app, 'Aplicar filtros');
  await press(app, 'Aplicar filtros');
  await app.seeNoDialog();
  const ids = server.world.networks[0].groups
    .filter(({ name }) => ['Lojas conceito', 'Lojas piloto'].includes(name))
    .map(({ id }) => id);
  // Compared as sets, because the order of the groups does not matter. Their stores come to 45 +
  // 1, or 45 if the single one is also in the other group.
  await expect.poll(() => new Set(covered(app).groups)).toEqual(new Set(ids));
  // One store may stand in both.
  expect([45, 46]).toContain(covered(app).stores.length);
});
