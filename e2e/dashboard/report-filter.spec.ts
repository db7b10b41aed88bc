/*
 * Checks how the filter of the store report is chosen, what it asks of the server, and how long it
 * lasts. Each choice is followed from the sheet to the labels on the page and to the query of the
 * last manuals request, which `restriction` and `covered` read. There is no button to apply:
 * closing the sheet is enough for manuals and categories, and a complete period closes it by
 * itself. The filter outlives a reload but stays with its company.
 */
import { expect, PHONE, test } from '../support/test.ts';

test.use(PHONE);

test('picked manuals and categories restrict the report, also after a reload', async ({
  app,
  page,
  server,
}) => {
  const { dialog } = app;
  const tags = app.top.locator('pm-dash-tags-filters').getByRole('button');
  const manuals = dialog.locator('li').getByRole('checkbox');
  // Gives how many manuals and categories were asked for: "7,9" counts as 2, and a parameter that
  // was not sent as undefined. The report has to have been loaded once, or there is no request to
  // read.
  const restriction = () => {
    const { query } = server.received.findLast(
      ({ endpoint }) => endpoint === 'GET /dash/indicators/manuals',
    )!;
    return [query.get('manualIds')?.split(',').length, query.get('categoryIds')?.split(',').length];
  };
  await app.open('loja');
  await app.goTo('DashboardPage');

  // What is ticked outlasts a search that no longer lists it.
  await tags.nth(1).click();
  await manuals.first().check();
  const first = await dialog.locator('li b').first().innerText();
  const second = await dialog.locator('li b').nth(1).innerText();
  await dialog.getByRole('textbox').fill(second);
  await dialog.getByRole('textbox').press('Enter');
  // Waits until the search has left one row. The `check` after it works on a single match and
  // would throw on a longer list.
  await expect(dialog.locator('li b')).toHaveText([second], { ignoreCase: true });
  await manuals.check();
  await app.checkAccess();

  // The sheet is pulled down.
  const { x, y } = (await dialog.getByRole('button', { name: /^Arraste/ }).boundingBox())!;
  // Drags the handle down by 170 pixels. The way is split into 4 moves, so that the page sees a
  // movement and not one jump.
  await page.mouse.move(x + 180, y + 30);
  await page.mouse.down();
  await page.mouse.move(x + 180, y + 200, { steps: 4 });
  await page.mouse.up();
  await app.seeNoDialog();
  // Two manuals are chosen: the label names one and counts the other, although the first was no
  // longer listed when the sheet was closed.
  await expect(tags.nth(1)).toContainText('+1');
  await expect.poll(restriction).toEqual([2, undefined]);

  await app.top.getByRole('button', { name: 'Filtros' }).click();
  await dialog.getByRole('button', { name: 'Categorias' }).click();
  // "Todas" is pressed while no category is chosen. Waiting for it makes sure the list is ready
  // before a row is tapped.
  await dialog.getByRole('button', { name: 'Todas', pressed: true }).waitFor();
  await dialog.locator('pm-list-item').nth(1).click();
  await dialog.getByRole('button', { name: 'Fechar' }).click();
  const chips = dialog.locator('pm-selected-filter');
  // Two manuals and one category. Removing the first manual leaves 2 chips, and one id of each
  // kind in the request.
  await expect(chips).toHaveCount(3);
  await app.checkAccess();
  await chips.filter({ hasText: first }).getByRole('button').click();
  await expect(chips).toHaveCount(2);
  await dialog.getByRole('button', { name: 'Fechar' }).click();
  await app.seeNoDialog();
  await expect.poll(restriction).toEqual([1, 1]);

  // The labels are compared as well as the request, so the names must come back after the reload
  // and not just the ids.
  const shown = await tags.allInnerTexts();
  await page.reload();
  await app.goTo('DashboardPage');
  await expect(tags).toHaveText(shown);
  await expect.poll(restriction).toEqual([1, 1]);
});

test('a period is two taps on the calendar, or one on a chip', async ({ app, page, server }) => {
  const { dialog } = app;
  const period = app.top.locator('pm-dash-tags-filters').getByRole('button').last();
  const calendar = dialog.locator('pm-date-range');
  const day = (name: string) => calendar.getByRole('button', { name, exact: true });
  const covered = () => {
    const { query } = server.received.findLast(
      ({ endpoint }) => endpoint === 'GET /dash/indicators/manuals',
    )!;
    return [query.get('start'), query.get('end')];
  };
  // It is already 11 March in UTC at this moment, while the report has to end on the 10th, the
  // local day.
  await page.clock.setFixedTime('2026-03-10T22:30:00-03:00');
  await app.open('loja');
  await app.goTo('DashboardPage');

  await period.click();
  await expect(dialog.getByRole('button', { name: 'Semana', pressed: true })).toBeVisible();
  await expect(dialog.getByRole('button', { name: 'Quinzena' })).toBeHidden();
  await expect(calendar).toHaveCount(0);
  await dialog.getByRole('button', { name: 'Início' }).click();
  await expect(calendar).toBeVisible();
  await app.checkAccess();
  // The same button folds the calendar away again and leaves the period as it was.
  await dialog.getByRole('button', { name: 'Início' }).click();
  await expect(calendar).toHaveCount(0);
  await dialog.getByRole('button', { name: 'Mês' }).click();
  await app.seeNoDialog();
  // A month goes back to the same day of the month before, 10 February, whereas the indicators
  // filter counts 30 days and begins on the 8th.
  await expect.poll(covered).toEqual(['2026-02-10', '2026-03-10']);

  await period.click();
  await dialog.getByRole('button', { name: 'Término' }).click();
  await day('3 de março').click();
  // The tap on the 3rd was taken as the end, so the start is asked for next. The 10th lies after
  // it, and the two are put in order: 3 to 10 March.
  await expect(dialog.getByRole('button', { name: 'Início', pressed: true })).toBeVisible();
  await day('10 de março').click();
  await app.seeNoDialog();
  await expect.poll(covered).toEqual(['2026-03-03', '2026-03-10']);

  // Chosen by its days, a week does not move on with today.
  await period.click();
  await expect(dialog.getByRole('button', { name: 'Início' })).toContainText('03 mar 2026');
  // These days end today, as a week would, yet no chip is pressed: the period is held as two
  // dates.
  await expect(dialog.locator('pm-period-selector').getByRole('button', { pressed: true })).toHaveCount(0);
});

test('manuals of one company do not restrict the reports of another', async ({ app, page }) => {
  const tags = app.top.locator('pm-dash-tags-filters').getByRole('button');
  const openReport = async (company: string) => {
    await app.top.getByRole('button', { name: company }).click();
    await expect(page).toHaveURL(/#\/HomePage$/);
    await app.goTo('ListingStoreDashPage');
    await app.chooseTab('Lojas');
    await app.top.locator('li .pm-card').first().click();
    // The filter has been read once it tells its period.
    await expect(tags.last()).toContainText(/ 20\d\d$/);
  };
  await app.open('rede');
  await openReport('Maré Moda');
  await tags.nth(1).click();
  await app.dialog.locator('li').getByRole('checkbox').first().check();
  await app.dialog.getByRole('button', { name: 'Fechar' }).click();
  await expect(tags.nth(1)).not.toHaveText('Manuais');

  await app.goTo('SelectCompanyPage');
  await openReport('Maré Casa');
  await expect(tags.nth(1)).toHaveText('Manuais');
});
