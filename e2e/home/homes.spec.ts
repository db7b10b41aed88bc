/*
 * Drives the home screens of head office ('admin') and of a store ('loja') in a browser against a
 * local server whose data the tests can reach directly. A test usually queues an answer with
 * server.next, adds a notification or edits server.world, lets the app load, and then checks both
 * the screen and the requests that the server received. Order matters throughout: an answer or
 * notification has to be in place before the opening, pull-down or return that fetches it, and a
 * waiter for a request or download is created before the action that sets it off.
 */
import type { Locator } from '@playwright/test';
import { announcementsOf, announcementStatus } from '../../server/company/announcements/announcements.ts';
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import { notify } from '../../server/company/notifications/notifications.ts';
import type { LocalServer } from '../../server/server.ts';
import type { NotificationContent } from '../../src/interfaces/notifications/user-notification.ts';
import { pullDown } from '../support/pull-down.ts';
import { hold, requestsTo } from '../support/requests.ts';
import { returnAt } from '../support/return-at.ts';
import { type App, expect, onDesktopAndPhone, PHONE, test } from '../support/test.ts';

/**
 * The number of these requests tells whether the app took a banner or dialog for seen.
 */
const READ = 'PUT /notifications/:id/read';

/**
 * The card is found by the heading inside it, so the same word in the menu or on another card's
 * button does not match.
 */
const card = (app: App, title: string): Locator =>
  app.top.locator('summary-card', { has: app.page.getByRole('heading', { name: title }) });
const rows = (app: App, title: string): Locator => card(app, title).getByRole('listitem');
const menu = (app: App): Locator => app.top.locator('pm-mobile-menu').getByRole('button');
/**
 * The login is matched with its @, so 'admin' finds the address that begins with admin@ and not a
 * longer login. The ! hides an unknown login from the types; it would surface as undefined where
 * the user is used.
 */
const userOf = ({ world }: LocalServer, login: string) =>
  world.users.find(({ email }) => email.startsWith(`${login}@`))!;

/**
 * Puts a report notification on the server without telling the page, which learns of it at its
 * next fetch. The content is spread last, so a caller can replace a default, as the last test does
 * with url. The defaults hold no status, so each caller passes its own.
 */
function tellOfReport(server: LocalServer, login: string, content: Partial<NotificationContent>): void {
  notify(server.world.networks[0], [userOf(server, login)], 'HistoryNotification', {
    title: 'Relatório',
    body: 'Pronto',
    history_download_id: 12,
    notification_type: 'report_photos',
    url: server.world.file('documents/relatorio-de-fotos.pdf'),
    ...content,
  });
}

onDesktopAndPhone(() => {
  test('head office sees every module, and on its return what the stores have done since', async ({
    app,
    server,
    isMobile,
  }) => {
    // Counted from the server's own data, so the text of the card's link may follow a change of
    // the sample data. The filter keeps references to the announcements themselves, which is what
    // lets the loop further down change their readings.
    const published = announcementsOf(server.world.networks[0]).filter(
      (one) => announcementStatus(one) === 'PB',
    );
    await app.open('admin');
    await app.see('HomePage');
    // The greeting depends on the hour at which the test runs, so three are accepted. An array in
    // toHaveText also fixes the number and order of the headings: one more module would fail here.
    await expect(app.top.getByRole('heading')).toHaveText([
      /^(Bom dia|Boa tarde|Boa noite), Helena Prado Lima!$/,
      'Comunicados',
      'Manuais',
      'Checklists',
      'Envio de materiais',
    ]);
    await expect(rows(app, 'Comunicados')).toHaveCount(3);
    await expect(card(app, 'Comunicados')).toContainText(`Ver todos os ${published.length} comunicados`);
    await expect(rows(app, 'Checklists')).toHaveCount(7);
    await expect(card(app, 'Envio de materiais')).toContainText('Ver todos os 11 envios');
    await expect(app.top.getByRole('button', { name: /^Novo / })).toHaveCount(isMobile ? 2 : 4);
    await expect(menu(app)).toHaveCount(isMobile ? 7 : 0);

    await app.top.getByRole('button', { name: 'Notificações 7' }).click();
    await app.see('NotificationsPage');
    // The stores' reading happens while the notifications page covers the home. The 100% can
    // therefore show only if the home asks again on its return; a kept card would still hold the
    // old share.
    for (const { readings } of published) for (const reading of readings.values()) reading.status = 'LD';
    // One more notification for the same user takes the counter from 7 to 8.
    notify(server.world.networks[0], [userOf(server, 'admin')], 'ManualActivityNotification', {});
    await app.top.getByRole('button', { name: 'Voltar' }).click();
    await expect(card(app, 'Comunicados').locator('pm-progress-bar')).toHaveText('100% lido');
    await expect(app.top.getByRole('button', { name: 'Notificações 8' })).toBeVisible();

    await rows(app, 'Manuais').first().click();
    await expect(app.page).toHaveURL(/ManualsDetailsActivePage$/);
  });

  test('a store opens a new manual, which has been seen from then on', async ({ app, server, isMobile }) => {
    await app.open('loja');
    await app.see('HomeStorePage');
    await expect(card(app, 'Envio de materiais')).toHaveCount(isMobile ? 1 : 0);
    await expect(rows(app, 'Comunicados').first()).toContainText('Não lido');

    // A checklist outside its hours answers with a notice instead of a page, so the notice has to
    // be acknowledged before the test can go on with the same home.
    await rows(app, 'Checklists').filter({ hasText: 'Indisponível' }).first().click();
    await app.notice.acknowledge(/Fora do prazo.*de \d\d:\d\d até \d\d:\d\d\./);

    const row = rows(app, 'Manuais').filter({ hasText: 'Não iniciado' }).first();
    // Read before the click, because the row is gone once the detail page has opened.
    const name = await row.getByRole('button').innerText();
    // Both clicks run in one go inside the page, so the second falls before the app has moved on.
    // Two clicks by Playwright would wait in between and might find the page already changed.
    await row.getByRole('button').evaluate((button: HTMLElement) => {
      button.click();
      button.click();
    });
    await expect(app.page).toHaveURL(/ManualsStoresViewDetailPage$/);
    expect(server.received.filter(({ path }) => path.endsWith('/visualize'))).toHaveLength(1);
    const [network] = server.world.networks;
    // The status is asked along with the name, so a manual of the same name in another state is
    // not taken.
    const manual = manualsOf(network).all.find(
      ({ settings, status }) => settings.name === name && status === 'AT',
    )!;
    // Looks at the execution of the first store on the server, which shows that the visit was
    // recorded and not merely sent.
    expect(manual.executions.get(network.stores[0].id)!.status).toBe('VS');
  });
});

test('a module that fails can be asked again while the others are filled, and a slow one holds nothing up after it', async ({
  app,
  page,
  server,
}) => {
  // The endpoint does not follow the card's title: a failure of /checklists/home shows up in the
  // card 'Envio de materiais', as the notice and the button pressed at the end tell.
  server.next('GET /checklists/home', { status: 500 });
  server.next('GET /forms/home', { delay: 1500 });
  await app.open('admin');
  await app.notice.acknowledge('Não foi possível carregar os envios');
  // The blocking overlay has to go although the answer of /forms/home is held back for 1500 ms.
  await expect(page.locator('ion-loading')).toHaveCount(0);
  await expect(rows(app, 'Manuais')).toHaveCount(3);
  await expect(rows(app, 'Checklists')).toHaveCount(7);
  await app.checkAccess();
  // The queued 500 was used up by the first load, so asking again gets the real answer with its
  // three rows.
  await card(app, 'Envio de materiais').getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(rows(app, 'Envio de materiais')).toHaveCount(3);
});

test('however many loads find the session gone, it ends once', async ({ app, page, server }) => {
  // Each of the three modules gets its own 401 in the same opening, so three places could announce
  // the end of the session. One acknowledgement must be enough.
  for (const endpoint of ['GET /checklists/home', 'GET /forms/home', 'GET /manuals/home'] as const) {
    server.next(endpoint, { status: 401 });
  }
  await app.open('admin');
  await app.notice.acknowledge('Sua sessão expirou');
  await app.see('LoginPage');
  // A second notice or a loading overlay left behind would still be found here, on top of the
  // login page.
  await expect(page.locator('ion-loading, ion-modal')).toHaveCount(0);
});

test('a ready report is offered in a banner, which saves it and leads to the history', async ({
  app,
  page,
  server,
}) => {
  // Two reports wait at once, yet the test ends with no pm-alert on the page and a single READ
  // request.
  tellOfReport(server, 'admin', { status: 'SUCCESS' });
  tellOfReport(server, 'admin', { status: 'pre-expired' });
  await app.open('admin');
  await app.see('HomePage');
  // Listening starts before the click; a download that began sooner than the listener would be
  // lost and the wait would time out.
  const saved = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Seu relatório está pronto!' }).click();
  // The name matches the notification_type and history_download_id given by tellOfReport, so a
  // change of those defaults shows here.
  expect((await saved).suggestedFilename()).toBe('report_photos_12.pdf');
  await expect(page).toHaveURL(/DownloadHistoryPage$/);
  await expect(page.locator('pm-alert')).toHaveCount(0);
  expect(requestsTo(server, READ)).toHaveLength(1);
});

test("the company's tracker hears of the home and runs its survey while that lives", async ({
  app,
  page,
}) => {
  // An init script runs before the page's own scripts, so both functions exist by the time the app
  // looks for them.
  await page.addInitScript(() => {
    const calls: unknown[] = [];
    // Keeps the first three arguments as one line of text. A call with 'start', 'nps' and an
    // object first reads 'start nps [object Object]' and ends as 'start nps'.
    const note = (...call: unknown[]) =>
      calls.push(call.slice(0, 3).join(' ').replace('[object Object]', '').trim());
    // Both names share one function and one list, so the order between tracker and survey can be
    // checked too.
    Object.assign(window, { calls, customerTracking: note, customerSurvey: note });
  });
  await app.open('loja');
  await app.goTo('ProfilePage');
  // The calls arrive some time after the page does, hence the poll. The exact list demands that
  // the survey starts after 'identify' and is cleared once the profile has been reported.
  await expect
    .poll(() => page.evaluate('calls'))
    .toEqual([
      expect.stringMatching(/^currentUser \d+ loja@pelomar.example$/),
      'send screen Acessou a Home',
      'authorize',
      'identify',
      'start nps',
      expect.stringMatching(/^currentUser/),
      'send screen Acessou o perfil',
      'clear nps all',
    ]);
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('cards, requests and menu follow the permissions of this moment', async ({ app, server }) => {
    const user = userOf(server, 'admin');
    await app.open('admin');
    await app.see('HomePage');
    // Changes the user on the server after the home has loaded, so the page can learn of it only
    // by asking for the permissions again.
    user.permissions = ['list_manuals', 'list_announcements', 'view_photo_report'];
    await pullDown(app.page);
    await expect(menu(app)).toHaveText(['Início', 'Manuais', 'Comunicados', 'Relatórios']);
    await expect(app.top.getByRole('heading', { level: 2 })).toHaveText(['Comunicados', 'Manuais']);
    await expect(app.top.getByRole('button', { name: /^Novo |^Chat/ })).toHaveCount(0);
    // The opening loads both modules, and the pull-down only the one still permitted: two requests
    // for the manuals, one for the forms.
    expect(requestsTo(server, 'GET /manuals/home')).toHaveLength(2);
    expect(requestsTo(server, 'GET /forms/home')).toHaveLength(1);

    await menu(app).last().click();
    await expect(app.sheet.entries).toHaveText([
      'Baixar fotos',
      'Relatório da loja',
      'Relatório de fotos',
      'Histórico de downloads',
      'Cancelar',
    ]);
  });

  test('a home that was left open overnight is read anew in the morning', async ({ app, page, server }) => {
    await returnAt(page, 20);
    await app.open('loja');
    await expect(app.top.getByRole('heading', { level: 1 })).toContainText('Boa noite');
    await expect(rows(app, 'Manuais')).toHaveCount(3);
    // The phone has no line yet as it wakes up.
    server.next('GET /user/permissions', { drop: true });
    // The hour is now 8, one day on, and the queued drop hits this return. The greeting turns to
    // 'Bom dia' all the same, as it needs no answer from the server.
    await returnAt(page, 8, 1);
    await expect(app.top.getByRole('heading', { level: 1 })).toContainText('Bom dia');
    // The return is repeated until the manuals have been asked for a second time. The inner poll
    // gives up after a second so that toPass can try another return. The count is exact, so a
    // third load would never pass.
    await expect(async () => {
      await returnAt(page, 9, 1);
      await expect.poll(() => requestsTo(server, 'GET /manuals/home').length, { timeout: 1000 }).toBe(2);
    }).toPass();
    await expect(rows(app, 'Manuais')).toHaveCount(3);
  });

  test('without its permissions a home counts only the chat, until it is asked again', async ({
    app,
    server,
  }) => {
    server.next('GET /user/permissions', { status: 500 });
    await app.open('loja');
    await expect(app.top.getByRole('button', { name: /^Chat \d+$/ })).toBeVisible();
    await expect(app.top.locator('summary-card')).toHaveCount(0);
    // Queued a second time because the first 500 is spent; the offer to try again must survive a
    // retry that fails.
    server.next('GET /user/permissions', { status: 500 });
    await app.top.getByRole('button', { name: 'Tentar novamente' }).click();
    await expect(app.top.getByRole('button', { name: 'Tentar novamente' })).toBeVisible();
    // Nothing is queued any more, so this load gets the permissions and the cards appear.
    await pullDown(app.page);
    await expect(rows(app, 'Manuais')).toHaveCount(3);
  });

  test.describe('once the line is back', () => {
    // The chat goes on trying to reach its database.
    test.use({ expectedErrors: [/ERR_INTERNET_DISCONNECTED/] });

    const again = (app: App) => app.top.getByRole('button', { name: 'Tentar novamente' });
    // Enters the given home from the profile with the permissions request dropped. The drop is
    // queued after the opening has asked for its own permissions; queued earlier, it would hit the
    // wrong load.
    const openInVain = async (app: App, home: 'HomeStorePage' | 'NewHomeStorePage') => {
      await app.open('loja');
      await app.goTo('ProfilePage');
      await app.see('ProfilePage');
      app.server.next('GET /user/permissions', { drop: true });
      await app.goTo(home);
      await expect(again(app)).toBeVisible();
    };

    for (const home of ['HomeStorePage', 'NewHomeStorePage'] as const) {
      test(`${home} loads what it could not load before`, async ({ app, context, server }) => {
        await openInVain(app, home);
        // The context is online to begin with, so it has to go offline first for the browser to
        // report a return of the line.
        for (const isOffline of [true, false]) await context.setOffline(isOffline);
        await expect(app.top.locator('pm-mobile-menu button').first()).toBeVisible();
        // One request from the opening, the dropped one, and one after the line came back. A
        // fourth would mean that the home loads twice.
        expect(requestsTo(server, 'GET /user/permissions')).toHaveLength(3);
      });
    }

    test('tasks that fail even then can be asked for', async ({ app, context, server }) => {
      await openInVain(app, 'NewHomeStorePage');
      // The permissions succeed this time and the tasks fail, so the button 'Tentar novamente' now
      // stands for the task list.
      server.next('GET /dash/store', { status: 500 });
      for (const isOffline of [true, false]) await context.setOffline(isOffline);
      for (const notice of ['Algo deu errado', 'Sua conexão voltou']) await app.notice.acknowledge(notice);
      await again(app).click();
      await expect(app.top.locator('pm-task-card-v2').first()).toBeVisible();
    });
  });

  test('news whose dialog comes too late are not taken for read, and wait for the return', async ({
    app,
    page,
    server,
  }) => {
    await app.open('loja');
    await app.goTo('ProfilePage');
    await app.see('ProfilePage');
    await page.goBack();
    await expect(app.top.getByRole('button', { name: /^Chat \d+$/ })).toBeVisible();
    await expect(page.locator('ion-loading')).toHaveCount(0);

    // The profile's code is there already, the dialog's is not.
    const { letGo } = await hold(page, /\.js$/);
    tellOfReport(server, 'loja', { status: 'pre-expired' });
    // Seeing this request proves that the news has arrived and that the dialog's code is on its
    // way but held. Leaving the home earlier would test nothing.
    const asked = page.waitForRequest(/\.js$/);
    await pullDown(page);
    await asked;
    // Where the code is slow a loading notice comes, which would hold up a real press.
    const profile = page.getByRole('button', { name: 'Foto de perfil' });
    await profile.evaluate((button: HTMLElement) => button.click());
    await expect(page).toHaveURL(/ProfilePage$/);
    // Released only after the profile is open, so the dialog's code arrives when its home is no
    // longer in front.
    letGo();
    await app.see('ProfilePage');
    await app.seeNoDialog();

    await page.goBack();
    await expect(app.dialog).toContainText('Ainda dá tempo!');
    // Still no READ while the dialog is open: neither the showing that came too late nor this one
    // counts. Closing it sends the request.
    expect(requestsTo(server, READ)).toHaveLength(0);
    await app.dialog.getByRole('button', { name: 'Fechar' }).click();
    await expect.poll(() => requestsTo(server, READ)).toHaveLength(1);
  });

  test('a report that expires is told once, and one with a foreign kind of address is not fetched', async ({
    app,
    page,
    server,
  }) => {
    tellOfReport(server, 'loja', { status: 'pre-expired' });
    await app.open('loja');
    await expect(app.dialog).toContainText('Ainda dá tempo!');
    await expect(page.locator('ion-loading')).toHaveCount(0);
    await app.checkAccess();
    await app.dialog.getByRole('button', { name: 'Fechar' }).click();
    await expect.poll(() => requestsTo(server, READ)).toHaveLength(1);
    await app.see('HomeStorePage');

    // News that come when the user has gone on wait for the return.
    const isList = /notifications\/list/;
    // Holds back the answer with the notifications, where the test above holds back the dialog's
    // code.
    const { letGo } = await hold(page, isList);
    tellOfReport(server, 'loja', { status: 'pre-expired' });
    const late = page.waitForResponse(isList);
    await pullDown(page);
    await page.getByRole('button', { name: 'Foto de perfil' }).click();
    await app.see('ProfilePage');
    letGo();
    // Waits for the whole answer. Without this, the check for no dialog could pass simply because
    // the news had not arrived yet.
    await (await late).finished();
    await app.seeNoDialog();
    await page.goBack();
    await expect(app.dialog).toContainText('Ainda dá tempo!');
    await app.dialog.getByRole('button', { name: 'Fechar' }).click();
    await app.see('HomeStorePage');

    // The address has a scheme that is no web address. The press on 'Baixar' must still lead to
    // the history, with an error shown in place of a download.
    tellOfReport(server, 'loja', { status: 'success', url: 'javascript:alert(1)' });
    await pullDown(app.page);
    await app.dialog.getByRole('button', { name: 'Baixar' }).click();
    await expect(page).toHaveURL(/DownloadHistoryPage$/);
    await expect(page.getByText('Algo deu errado')).toBeVisible();
  });
});
