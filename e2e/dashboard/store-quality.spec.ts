/*
 * Opens the store report in a browser and follows its charts down to their details: rework to a
 * reason and one photo, quality to the curve of a category. Names, counts and percentages are read
 * from one screen and expected again on the next, so the tests need no fixed sample figures.
 * `chooseYear` runs before a chart is opened, because the chosen period is to cover enough data.
 * The last test arranges server replies and compares a failed load with an empty one.
 */
import type { Locator } from '@playwright/test';
import { type App, expect, PHONE, test } from '../support/test.ts';

const graph = (app: App, title: string): Locator =>
  app.top.locator('pm-graph-card').getByRole('button', { name: title, exact: true });
const photo = (root: Locator): Locator => root.getByRole('button', { name: 'Foto 2' });

/** Has the report cover the last year. */
async function chooseYear(app: App): Promise<void> {
  // The period is taken to be the last button among the filter tags, so a tag added behind it
  // would be pressed instead. Waiting for the dialog to go keeps the next step from meeting it.
  await app.top.locator('pm-dash-tags-filters').getByRole('button').last().click();
  await app.dialog.getByRole('button', { name: 'Ano', exact: true }).click();
  await app.seeNoDialog();
}

test.describe('on a phone', () => {
  test.use(PHONE);

  test("head office goes from a store's report to a reason, and to the very photo on the full screen", async ({
    app,
    server,
  }) => {
    const store = server.world.networks[0].stores[0].name;
    await app.open('admin');
    await app.goTo('ListingStoreDashPage');
    await app.chooseTab('Lojas');
    await app.top.getByRole('button', { name: 'Buscar', exact: true }).click();
    await app.top.getByRole('textbox').fill(store);
    await app.top.getByRole('textbox').press('Enter');
    await app.top.getByRole('button', { name: store }).click();
    await chooseYear(app);

    await graph(app, 'Retrabalho').click();
    await app.see('ReproveReworkPage');
    await expect(app.top.locator('pm-header-title-info')).toContainText(store);
    // `received` is read once, without polling, so this relies on the request having reached the
    // server by the time the header names the store.
    const asked = server.received.findLast(({ path }) => path.endsWith('/dash/reasons/rp'))!;
    expect(Object.fromEntries(asked.query)).toMatchObject({ page: '1', size: '10', user: /^\d+$/ });

    const reason = app.top.locator('pm-dash-reason').first();
    // A text such as "1° Foto escura (7/20)" gives the name "Foto escura" and the count "7". The
    // total behind the slash has to be there but is not kept.
    const [, name, count] = /^1°\s*(.+?)\s+\((\d+)\/\d+\)/.exec(await reason.innerText())!;
    // Read before the click, while the list of reasons is still on display, to be compared with
    // the photo on the full screen.
    const source = await reason.locator('img').nth(1).getAttribute('src');
    await photo(reason).click();
    await expect(app.top.locator('ion-content')).toContainText(`2/${count}`);
    await expect(app.top.locator('footer')).toContainText(name);

    // Passing over the slides marked `inert` leaves the button of the current photo.
    await app.top.locator('.swiper-slide:not([inert])').getByRole('button').click();
    await expect(app.dialog.locator('photo-stage img').last()).toHaveAttribute('src', source!);
    await app.dialog.getByRole('button', { name: 'Fechar' }).click();
    await expect(app.top.locator('ion-content')).toContainText(`2/${count}`);
  });

  test('a store reads what was said of its photo, and goes to its part of the manual and back', async ({
    app,
  }) => {
    await app.open('loja');
    await app.goTo('DashboardPage');
    await chooseYear(app);
    await graph(app, 'Retrabalho').click();
    await photo(app.top.locator('pm-dash-reason').first()).click();
    await app.top.getByRole('button', { name: 'ajustar a altura' }).click();
    await expect(app.top.locator('footer')).toContainText('Reprovado');
    await app.checkAccess();
    await app.top.locator('pm-manual-info').getByRole('button').click();
    await expect(app.page).toHaveURL(/ManualsStoresViewDetailPage/);
    await app.top.getByRole('button', { name: 'Voltar' }).click();
    await expect(app.top.locator('ion-content')).toContainText(/2\/\d/);
  });
});

test('a store compares the quality of two categories', async ({ app }) => {
  await app.open('loja');
  await app.goTo('DashboardPage');
  await chooseYear(app);
  await graph(app, 'Qualidade').click();
  await app.see('QualityPage');

  const figures = app.top.getByRole('table', { name: 'Qualidade' });
  const bars = app.top.locator('li > button pm-bar-graph');
  const curves: string[][] = [];
  for (const place of [0, 1]) {
    // An inner text of "Fachada", a line break and "87%" becomes the name "Fachada" and the
    // quality "87%".
    const [name, quality] = (await bars.nth(place).innerText()).split(/\s*\n\s*/);
    await bars.nth(place).click();
    await expect(figures.getByRole('columnheader')).toHaveText(['TODOS', name]);
    // The bars are gone while a category is chosen. It has to be removed again before the next
    // round can find its bar.
    await expect(bars).toHaveCount(0);
    const curve = await figures.getByRole('cell').allInnerTexts();
    curves.push(curve);
    // The last cell belongs to the chosen category, the last column. "86,7%" becomes 86.7 and
    // rounds to 87, which must equal the whole number on the bar.
    expect(Math.round(parseFloat(curve.at(-1)!.replace(',', '.')))).toBe(parseInt(quality, 10));
    await app.top.getByRole('button', { name: `${name} Remover` }).click();
    await expect(figures.getByRole('columnheader')).toHaveText(['TODOS']);
  }
  // Equal curves would mean that the second choice still showed the first category's figures.
  expect(curves[0]).not.toEqual(curves[1]);
});

test('reasons that could not be loaded are never told as good news', async ({ app, server }) => {
  const goodNews = app.top.getByText('Nenhuma reprovação por aqui.');
  // Arranged before the page is opened, so that the first request for reasons is the one that
  // fails.
  server.next('GET /dash/reasons/:status', { status: 500 });
  await app.open('loja');
  await app.goTo('DashboardPage');
  await graph(app, 'Retrabalho').click();
  await expect(app.top.getByRole('alert')).toBeVisible();
  await expect(goodNews).toHaveCount(0);

  // A successful reply with an empty list is what earns the good news.
  server.next('GET /dash/reasons/:status', {
    body: { data: [], meta: { total: 0, current_page: 1, last_page: 1 } },
  });
  await app.top.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(goodNews).toBeVisible();
});
