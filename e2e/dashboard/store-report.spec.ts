/*
 * Checks the report of one store as the store itself, head office and a viewer see it: its
 * figures, filter, tasks and failures. `figure` and `tags` find the cards and filter buttons that
 * the tests work with. Several tests count the requests the server has received, which shows
 * loading that the screen alone would not reveal. Replies arranged with `server.next` have to be
 * in place before the step that triggers the request.
 */
import type { Locator } from '@playwright/test';
import { withdraw } from '../support/permissions.ts';
import { pressTwice } from '../support/press.ts';
import { requestsTo } from '../support/requests.ts';
import { returnAt } from '../support/return-at.ts';
import { type App, expect, onDesktopAndPhone, PHONE, test } from '../support/test.ts';

/**
 * The card is found by its heading, as a card without a button has to be found too.
 */
const figure = (app: App, title: string): Locator =>
  app.top.locator('pm-graph-card', { has: app.page.getByRole('heading', { name: title, exact: true }) });
const tags = (app: App): Locator => app.top.locator('pm-dash-tags-filters').getByRole('button');

test.describe('on a phone', () => {
  test.use(PHONE);

  test('a store opens its report from its home, and another period has other figures', async ({
    app,
    page,
    server,
  }) => {
    await app.open('loja');
    await app.top.locator('pm-mobile-menu').getByRole('button', { name: 'Relatórios' }).click();
    await app.sheet.choose('Relatório da loja');
    await app.see('DashboardPage');
    const done = figure(app, 'Feitos');
    // "12/30" matches and "0/30" does not, so this waits for figures that have been loaded and are
    // not nil.
    await expect(done).toContainText(/[1-9]\d*\/[1-9]/);
    const period = await tags(app).last().innerText();

    // A phone that has no line yet as it wakes up on the next day keeps its figures, and tries again by itself.
    const asked = () => requestsTo(server, 'GET /dash/indicators/manuals').length;
    // The request that is dropped counts as well as the one that follows it: with 1 before, the
    // goal is 3.
    const before = asked();
    server.next('GET /dash/indicators/manuals', { drop: true });
    await returnAt(page, 8, 1);
    // The whole block is run again until the count is reached, so a return that brings no new
    // request yet is followed by another instead of failing the test.
    await expect(async () => {
      await returnAt(page, 9, 1);
      await expect.poll(asked, { timeout: 1000 }).toBe(before + 2);
    }).toPass();
    // `period` was read as inner text, so the comparison reads the same way. Plain text content
    // may differ in white space alone, and the negated check would then pass without a new period.
    await expect(tags(app).last()).not.toHaveText(period, { useInnerText: true });

    const week = await done.innerText();
    await tags(app).last().click();
    await app.dialog.getByRole('button', { name: 'Ano' }).click();
    await expect(done).not.toHaveText(week, { useInnerText: true });
    await app.top.getByRole('button', { name: 'Voltar' }).click();
    await app.see('HomeStorePage');
  });

  test('a double tap opens one dialog of the filter, and loads nothing', async ({ app, server }) => {
    const asked = () => requestsTo(server, 'GET /dash/indicators/manuals').length;
    await app.open('loja');
    await app.goTo('DashboardPage');
    await expect(figure(app, 'Feitos')).toContainText(/[1-9]\d*\/[1-9]/);
    // Both the second tag and the button for all filters open a dialog, and both have to withstand
    // the double tap.
    const openers = [tags(app).nth(1), app.top.getByRole('button', { name: 'Filtros' })];
    for (const [round, opener] of openers.entries()) {
      await pressTwice(opener);
      await expect(app.dialog).toBeVisible();
      // Closing the filter loads the report again, also when nothing was changed. The count is
      // therefore 1 while the first dialog is open and 2 after it, then 2 and 3 for the second.
      expect(asked()).toBe(round + 1);
      await app.dialog.getByRole('button', { name: 'Fechar' }).click();
      // One press of the close button has to be enough. A second dialog opened by the double tap
      // would still be there.
      await app.seeNoDialog();
      await expect.poll(asked).toBe(round + 2);
    }
  });

  test('a task of the report opens, and the way back leads through its list', async ({ app, server }) => {
    const tasks = app.top.locator('pm-dash-task-card');
    await app.open('loja');
    await app.goTo('DashboardPage');
    await expect(figure(app, 'Feitos')).toContainText(/[1-9]\d*\/[1-9]/);
    // The tasks are not asked for until their tab is chosen.
    expect(requestsTo(server, 'GET /dash/store')).toHaveLength(0);

    await app.chooseTab('Tarefas');
    // The report previews two open tasks, so with 14 of them the button reads "Tarefas abertas
    // (2/14)".
    const open = app.top.getByRole('button', { name: /^Tarefas abertas \(2\/\d+\)$/ });
    await expect(open).toBeVisible();
    // Finished tasks come last. They are not late, however long ago they were due.
    await expect(tasks.last()).toContainText(/\d\d [a-z]{3} 20\d\d/);
    await app.checkAccess();
    await open.click();
    await app.see('DashboardTasksPage');
    await expect(app.top.getByRole('heading', { level: 2 })).toContainText(/abertas \(\d+\)/);
    // The list comes in pages of ten. The card at index 10, the eleventh, shows that the next page
    // was added to the first.
    await expect(tasks).toHaveCount(10);
    await app.top.getByRole('button', { name: 'Ver mais' }).click();
    await expect(tasks.nth(10)).toBeVisible();

    // The refusal holds for one request, so the first task is turned down with the server's own
    // words and the second one opens.
    server.next('GET /formStores/:id', { status: 406, body: { message: 'Só de 07:00 até 12:00' } });
    await tasks.getByRole('button', { name: 'Organização do estoque' }).click();
    await app.notice.acknowledge('Só de 07:00 até 12:00');
    await tasks.getByRole('button', { name: 'Novidades da semana' }).click();
    await app.see('ManualsStoresViewDetailPage');
    await app.top.getByRole('button', { name: 'Voltar' }).click();
    await app.dialog.getByRole('button', { name: 'Sair mesmo assim' }).click();
    // Coming back from the manual shows the first ten tasks again, not the longer list that was
    // left.
    await expect(tasks).toHaveCount(10);
    await app.top.getByRole('button', { name: 'Voltar' }).click();
    await expect(open).toBeVisible();
  });
});

test("head office reads a store's report, whose filter decides what it covers", async ({ app, server }) => {
  // Reads the captions afresh at each call, since the filter changes them between the checks.
  const names = () => tags(app).allInnerTexts();
  const section = (name: string) => app.top.getByRole('heading', { name, exact: true });
  const close = () => app.dialog.getByRole('button', { name: 'Fechar' }).click();
  // Any of three rights is enough.
  withdraw(app, 'view_dashboard', 'generate_end_report');
  await app.open('admin');
  await app.goTo('ListingStoreDashPage');
  await app.chooseTab('Lojas');
  const stores = app.top.locator('li .pm-card');
  await expect(stores).toHaveCount(20);
  await app.top.getByRole('button', { name: 'Ver mais' }).click();
  await expect(stores).toHaveCount(40);
  await stores.first().click();
  await app.see('DashboardPage');
  await expect(section('Comunicados')).toBeVisible();
  // The latest request of the report has to name a user. Its value is not compared with the chosen
  // store.
  const { user } = Object.fromEntries(server.received.findLast(({ path }) => path.includes('/dash/'))!.query);
  expect(user).toBeTruthy();

  await app.top.getByRole('button', { name: 'Responsável' }).click();
  await expect(app.dialog.getByRole('link')).toHaveText(['Ligar', 'Mapa', 'E-mail']);
  // The place has to be one path segment up to the end of the link. A slash within an address, as
  // in "Rua A, 10/2", must therefore be encoded, or the pattern does not match.
  await expect(app.dialog.getByRole('link', { name: 'Mapa' })).toHaveAttribute(
    'href',
    /\/maps\/place\/[^/?#]+$/,
  );
  await close();

  await tags(app).nth(1).click();
  await app.dialog.getByRole('listitem').getByRole('checkbox').first().check();
  await app.dialog.getByRole('listitem').getByRole('checkbox').nth(1).check();
  await close();
  // With two manuals chosen the tag shows the name of one and "+1" for the other.
  await expect(tags(app).nth(1)).toHaveText(/\S+ \+1/);
  // A choice of manuals leaves no room for announcements, so their section goes while that of the
  // manuals stays.
  await expect(section('Comunicados')).toHaveCount(0);
  await expect(section('Manuais')).toBeVisible();

  // A manual counts whole, so it is named in place of the period, also where manuals are not to be chosen.
  const manuals = (await names())[1];
  // The last tag held the period before. A caption with a year followed by " - " would mean that
  // it still does.
  expect((await names()).at(-1)).not.toMatch(/20\d\d - /);
  await app.top.getByRole('button', { name: 'Qualidade', exact: true }).click();
  await app.see('QualityPage');
  // The quality page takes over the chosen manuals with the very caption they had on the report.
  // It was read as inner text and is compared as such.
  await expect(tags(app)).toHaveText(['Manual', manuals, 'Categorias'], { useInnerText: true });
  await app.top.getByRole('button', { name: 'Voltar' }).click();

  await tags(app).first().click();
  await app.dialog.getByRole('button', { name: 'Checklist' }).click();
  await close();
  // The other type drops the choice of manuals made before, and two tags remain.
  await expect(tags(app)).toHaveCount(2);
  expect((await names())[0]).toBe('Checklist');
  await expect(section('Manuais')).toHaveCount(0);
});

test("a store's report leads a viewer only to what they may open", async ({ app }) => {
  await app.open('visualizador');
  await app.goTo('ListingStoreDashPage');
  await app.chooseTab('Lojas');
  await app.top.locator('li .pm-card').first().click();
  await expect(app.top.getByRole('heading', { name: 'Comunicados' })).toBeVisible();
  // `toBeHidden` also passes where nothing has been drawn yet. Waiting for the heading first makes
  // the missing button mean something.
  await expect(app.top.getByRole('button', { name: 'Comunicados' })).toBeHidden();
  await app.chooseTab('Tarefas');
  await app.top.getByRole('button', { name: 'Tarefas finalizadas' }).click();
  await app.see('DashboardTasksPage');
  // Picks the cards by the icon of their kind. A title that holds a button can be opened, one
  // without it is plain text.
  const titles = (icon: string) =>
    app.top
      .locator('pm-dash-task-card')
      .filter({ has: app.page.locator(icon) })
      .getByRole('heading');
  await expect(titles('icon-task-announcement').first()).toBeVisible();
  // A title of this kind has been seen just before, so the count of zero cannot come from an empty
  // list.
  await expect(titles('icon-task-announcement').getByRole('button')).toHaveCount(0);
  await titles('icon-task-manual').first().getByRole('button').click();
  await app.see('ManualsDetailsActivePage');
});

onDesktopAndPhone(() => {
  test('a report that fails is told once, and shows no figures of another filter', async ({
    app,
    server,
  }) => {
    await app.open('loja');
    await app.goTo('DashboardPage');
    await expect(figure(app, 'Feitos')).toContainText(/[1-9]\d*\/[1-9]/);

    // Both halves of the report fail in the same load, which has to bring one dialog but an alert
    // in each of the two sections.
    server.next('GET /dash/indicators/manuals', { status: 500 });
    server.next('GET /dash/indicators/announcements', { status: 500 });
    await tags(app).last().click();
    await app.dialog.getByRole('button', { name: 'Mês' }).click();
    await expect(app.dialog).toContainText('Não foi possível carregar o relatório.');
    await app.checkAccess();
    await app.dialog.getByRole('button', { name: 'Fechar' }).click();
    await app.seeNoDialog();
    await expect(app.top.getByRole('alert')).toHaveCount(2);
    // The graphs of the former period must go, or they would be read as those of the month just
    // chosen.
    await expect(app.top.locator('pm-graph-card')).toHaveCount(0);
    // The arranged failures are used up, so trying again succeeds.
    await app.top.getByRole('button', { name: 'Tentar novamente' }).first().click();
    await expect(figure(app, 'Feitos')).toContainText(/[1-9]\d*\/[1-9]/);

    // The tasks are loaded by a request of their own, whose failure offers the new attempt in the
    // dialog itself.
    server.next('GET /dash/store', { status: 500 });
    await app.chooseTab('Tarefas');
    await app.dialog.getByRole('button', { name: 'Tentar novamente' }).click();
    await expect(app.top.locator('pm-dash-task-card').first()).toBeVisible();
  });
});
