/*
 * Follows a super administrator through the choice of a company, with answers that fail, arrive
 * late or get lost at different steps. A choice is first sent to the server and then completed by
 * loading permissions and modules, so it can fail after the server has taken it; much of the long
 * test depends on that difference. The shorter tests cover empty answers and a session that the
 * server has dropped.
 */
import { hold, requestsTo } from '../support/requests.ts';
import { expect, test } from '../support/test.ts';

test('a super administrator chooses the company to work in', async ({ app, page, server }) => {
  // Date stands still at this moment while timers keep running, so the greeting does not depend on
  // when the test runs; noon already counts as afternoon.
  await page.clock.setFixedTime(new Date('2026-12-01T12:00:00-03:00'));
  server.next('GET /companies/subCompanies/:id', { status: 500 });
  await app.open('rede');
  await page.getByRole('button', { name: 'Fechar' }).click();
  await app.top.getByRole('button', { name: 'Tentar novamente' }).click();
  await app.see('SelectCompanyPage');
  await expect(app.top.getByRole('heading')).toHaveText('Boa tarde, Renata Vasques!');
  await expect(app.top.getByRole('listitem')).toHaveText([
    'Grupo Maré',
    'Maré Moda',
    'Maré Casa',
    'Maré Esporte',
  ]);

  // A choice that fails can be made again.
  server.next('GET /user/permissions', { status: 500 });
  await app.top.getByRole('button', { name: 'Maré Moda' }).click();
  await expect(page.getByText('Não foi possível carregar as empresas. Tente novamente.')).toBeVisible();
  await page.getByRole('button', { name: 'Fechar' }).click();

  // Whoever looks into another window meanwhile finds the choice made.
  const { requests, letGo } = await hold(page, '**/user/modules');
  // A double click must send one choice only; a second one would add another 22 to the list
  // compared below.
  await app.top.getByRole('button', { name: 'Maré Casa' }).dblclick();
  // The choice must be waiting in the middle before the focus event is sent, or the event would
  // test nothing.
  await expect.poll(() => requests).toHaveLength(1);
  await page.evaluate(() => window.dispatchEvent(new Event('focus')));
  letGo();
  await expect(page).toHaveURL(/#\/HomePage$/);
  const choices = requestsTo(server, 'POST /companies/select');
  expect(choices.map(({ body }) => body)).toEqual([{ companyId: 21 }, { companyId: 22 }]);

  const menu = page.getByRole('navigation', { name: 'Menu principal' });
  await menu.getByRole('button', { name: 'Ajustes' }).click();
  await menu.getByRole('button', { name: 'Segmentação' }).click();
  await app.see('SegmentationPage');
  await menu.getByRole('button', { name: 'Trocar de empresa' }).click();
  await app.see('SelectCompanyPage');
  await expect(menu).toBeHidden();

  // Nothing leads back while nobody knows for which company the server answers.
  server.next('POST /companies/select', { lost: true });
  await app.top.getByRole('button', { name: 'Maré Moda' }).click();
  await page.getByRole('button', { name: 'Fechar' }).click();
  await app.seeNoDialog();
  // The page must stay where it is; the click on Maré Esporte that follows would find no such
  // button elsewhere.
  await page.goBack();

  // Whoever goes back after a later failure comes to the home of the company that the server has taken.
  server.next('GET /user/modules', { status: 500 });
  await app.top.getByRole('button', { name: 'Maré Esporte' }).click();
  await page.getByRole('button', { name: 'Fechar' }).click();
  await app.seeNoDialog();
  // Takes the pointer away from the menu, so that hovering cannot widen it when its narrow state
  // is checked.
  await page.mouse.move(700, 400);
  await page.goBack();
  await app.see('HomePage');
  await expect(menu).toContainText('Maré Esporte');
  // The menu comes back narrow, with its group still open and the icons of its entries.
  await expect(menu).not.toContainClass('expanded');
  await expect(menu.getByRole('button', { name: 'Segmentação' }).locator('svg')).toBeVisible();
});

for (const endpoint of ['GET /user/modules', 'GET /user/permissions'] as const) {
  test(`an empty answer of ${endpoint} opens no home`, async ({ app, page, server }) => {
    await app.open('rede');
    await app.see('SelectCompanyPage');
    // The status reports success but no body comes with it, so the page has to look at the content
    // before it opens a home.
    server.next(endpoint, { status: 200 });
    await app.top.getByRole('button', { name: 'Maré Moda' }).click();
    await expect(page.getByText('Não foi possível carregar as empresas.')).toBeVisible();
    await expect(page).toHaveURL(/#\/SelectCompanyPage$/);
  });
}

test('a session that the server no longer knows leads from the choice to the sign-in', async ({
  app,
  page,
  server,
}) => {
  await app.open('rede');
  await app.see('SelectCompanyPage');
  // Cleared after the page has opened, so the browser still takes itself to be signed in until the
  // choice is refused.
  server.world.sessions.clear();
  await app.top.getByRole('button', { name: 'Maré Casa' }).click();
  await expect(page).toHaveURL(/#\/LoginPage$/);
  await expect(page.getByText('Sua sessão expirou')).toBeVisible();
});
