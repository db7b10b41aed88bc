/*
 * Drives the notifications page in a real browser against a test server, from the press on a row
 * to the end of the list, on a desktop and on a phone. The total of the list's first answer is the
 * measure for most tests, which count rows in pages of 15 until it is reached. The server is
 * steered in two ways: an answer set with next decides how an endpoint replies, by a status or a
 * delay, and received is the log from which the requests are read back. A prepared answer or a
 * wait therefore has to stand before the step that sends the request.
 */
import type { EndpointName } from '../../server/router.ts';
import { notify } from '../../server/company/notifications/notifications.ts';
import { findUser } from '../../server/world.ts';
import { pullDown } from '../support/pull-down.ts';
import { type App, expect, PHONE, test } from '../support/test.ts';

const LIST = 'POST /notifications/list';
const READ = 'PUT /notifications/:id/read';
const MANUAL = 'GET /manuals/:id/get';

/** Opens the list above nothing and answers how many notifications there are. */
async function openList(app: App, login: string): Promise<number> {
  await app.open(login);
  await app.see(login === 'loja' ? 'HomeStorePage' : 'HomePage');
  // The wait begins before the navigation, because a response that came earlier would be missed.
  // It is awaited once the page is seen.
  const answer = app.page.waitForResponse(/notifications\/list/);
  await app.page.goto(`${app.server.address}/#/NotificationsPage`);
  await app.see('NotificationsPage');
  return (await (await answer).json()).total;
}

test('head office opens what a notification is about, which is read from then on', async ({
  app,
  page,
  server,
}) => {
  // Keeps the order of the log, so one comparison checks both how many requests went out and in
  // which sequence.
  const requests = (...wanted: EndpointName[]) =>
    server.received.map(({ endpoint }) => endpoint).filter((endpoint) => wanted.includes(endpoint));
  const total = await openList(app, 'admin');
  const rows = app.top.getByRole('listitem');
  // A locator is looked up anew at each use. The filter leaves out 'Não lida', so the row is still
  // found once it has been read.
  const row = rows.filter({ hasText: 'Fotos para refazer' }).first();

  // The manual fails to load on the first press. No READ may follow, and the row stays unread.
  server.next(MANUAL, { status: 500 });
  await row.getByRole('heading').click();
  await page.getByRole('button', { name: 'Fechar' }).click();
  expect(requests(MANUAL, READ)).toEqual([MANUAL]);
  await expect(row).toContainText('Não lida');

  // The second press comes before anything covers the screen.
  await row
    .getByRole('heading')
    .getByRole('button')
    .evaluate((button: HTMLElement) => {
      // Both clicks run in one go inside the page, without Playwright's own waiting between them,
      // which would give the first press time to open something.
      button.click();
      button.click();
    });
  await app.see('ManualsDetailsPage');
  // One MANUAL from the failed press, then one MANUAL and one READ for the two clicks together. A
  // second click that counted would add to these.
  expect(requests(MANUAL, READ)).toEqual([MANUAL, MANUAL, READ]);
  await page.goBack();
  await app.see('NotificationsPage');
  await expect(row).not.toContainText('Não lida');
  // The home's, for its bell, and the list's own.
  expect(requests(LIST)).toHaveLength(2);

  // With a total of 40 the button is pressed at 15 and at 30 rows. Waiting for the count first
  // keeps a press from coming before the previous page is there.
  for (let shown = 15; shown < total; shown += 15) {
    await expect(rows).toHaveCount(shown);
    await app.top.getByRole('button', { name: 'Ver mais' }).click();
  }
  await page.getByRole('button', { name: 'Fechar' }).click();
  await expect(rows).toHaveCount(total);
  await expect(app.top.getByRole('button', { name: 'Ver mais' })).toBeHidden();
  await app.top.getByRole('button', { name: 'Voltar' }).click();
  await app.see('HomePage');
});

test('a notification that arrives meanwhile doubles none of those on screen', async ({ app, server }) => {
  const total = await openList(app, 'admin');
  const rows = app.top.getByRole('listitem');
  await expect(rows).toHaveCount(15);
  const admin = findUser(server.world, 'admin@pelomar.example')!;
  notify(server.world.networks[0], [admin], 'ManualActivityNotification', {});
  await app.top.getByRole('button', { name: 'Ver mais' }).click();
  // The new arrival pushes the others down by one, so the second page repeats the row that was
  // last on screen: 15 + 15 - 1 = 29. The total was read before the arrival, so a shorter list of
  // 20 ends at 20.
  await expect(rows).toHaveCount(Math.min(29, total));
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('a list that has come whole says so once and asks for nothing more', async ({ app, page, server }) => {
    await app.open('transportadora');
    await app.see('ChecklistListingSupplierPage');
    // Marks the end of the log so far, which leaves the requests of the first page out of the
    // count below.
    const before = server.received.length;
    await page.goto(`${server.address}/#/NotificationsPage`);
    await app.notice.acknowledge('Não há mais nada para mostrar.');
    await app.top.getByRole('listitem').last().scrollIntoViewIfNeeded();
    await app.seeNoDialog();
    const asked = server.received.slice(before).filter(({ endpoint }) => endpoint === LIST);
    expect(asked.map(({ query }) => query.get('page'))).toEqual(['1']);
  });

  test('the end of the list is not told above what was opened from it', async ({ app, page, server }) => {
    const total = await openList(app, 'loja');
    // Looked up in the whole page and not in app.top, as the rows are still counted when something
    // else lies above them.
    const rows = page.locator('notification-item');
    let shown = 15;
    // Stops with exactly one page left to load. With a total of 40 it scrolls at 15 and ends at
    // 30, so the delayed request below is the last one.
    for (; shown + 15 < total; shown += 15) {
      await expect(rows).toHaveCount(shown);
      await rows.last().scrollIntoViewIfNeeded();
    }
    await expect(rows).toHaveCount(shown);
    server.next(LIST, { delay: 4000 });
    const asked = page.waitForRequest(/notifications\/list/);
    await rows.last().scrollIntoViewIfNeeded();
    await asked;
    await rows.filter({ hasText: 'Novo comunicado' }).first().getByRole('heading').tap();
    await app.see('AnnouncementListingStoreDetailPage');
    // The full count proves that the late page has come in. Looking for a dialog sooner would
    // prove nothing.
    await expect(rows).toHaveCount(total);
    await app.seeNoDialog();
  });

  test('the end of the list is not told above a dialog that was opened from it', async ({
    app,
    page,
    server,
  }) => {
    const total = await openList(app, 'aprovador');
    const rows = page.locator('notification-item');
    // Set after openList has had its answer, so the delay falls on the second page. That page must
    // also be the last, since the total is expected right after it.
    server.next(LIST, { delay: 4000 });
    await expect(rows).toHaveCount(15);
    const asked = page.waitForRequest(/notifications\/list/);
    await rows.last().scrollIntoViewIfNeeded();
    await asked;
    await rows.filter({ hasText: 'Resultados prontos' }).getByRole('heading').tap();
    // Checked before and after the late page arrives, as a message about the end would show up
    // above the dialog in between.
    const isOnTop = () => expect(app.dialog).toContainText('Escolha o formato do relatório');
    await isOnTop();
    await expect(rows).toHaveCount(total);
    await isOnTop();
  });

  test('a store marks, refreshes and scrolls through its notifications', async ({ app, page, server }) => {
    const total = await openList(app, 'loja');
    const rows = app.top.getByRole('listitem');
    const first = rows.first();

    // The action lies behind the edge of the row.
    const mark = first.getByRole('button', { name: 'Marcar como lida' });
    await expect(mark).not.toBeInViewport();
    // The first attempt fails and its message is closed. The same button must then still be there
    // for another try.
    server.next(READ, { status: 500 });
    await mark.tap();
    await page.getByRole('button', { name: 'Ok' }).tap();
    await mark.tap();
    await expect(first).not.toContainText('Não lida');

    // What was on its way before a refresh is no part of the new list.
    server.next(LIST, { delay: 1500 });
    // Both waits are set before the scroll. The first makes sure that page 2 was asked for before
    // the pull, the second that its late answer is in before the rows are counted.
    const asked = page.waitForRequest(/page=2$/);
    const late = page.waitForResponse(/page=2$/);
    await rows.last().scrollIntoViewIfNeeded();
    await asked;
    await first.scrollIntoViewIfNeeded();
    await pullDown(page);
    await late;
    for (let shown = 15; shown < total; shown += 15) {
      await expect(rows).toHaveCount(shown);
      await rows.last().scrollIntoViewIfNeeded();
    }
    await page.getByRole('button', { name: 'Ok' }).tap();
    await expect(rows).toHaveCount(total);
    // It only tells something, and does not look as if it led on.
    const told = rows.filter({ hasText: 'Manual finalizado' }).first();
    // The heading must be seen first, because a count of 0 buttons would also hold if no row
    // matched.
    await expect(told.getByRole('heading')).toBeVisible();
    await expect(told.getByRole('heading').getByRole('button')).toHaveCount(0);
    await rows.filter({ hasText: 'Novo comunicado' }).first().getByRole('heading').tap();
    await app.see('AnnouncementListingStoreDetailPage');
  });
});
