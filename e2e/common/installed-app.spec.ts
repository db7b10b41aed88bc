/*
 * Runs the application as if installed on a phone. InstalledApp plays the phone's part: it notes
 * the calls made to it, and passes on tapped notifications and followed links. It is installed on
 * the page before the application opens, so that it is there from the start. The tests then
 * compare the page on show, the calls to the phone and the requests that the server received.
 */
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import { downloadHistoryOf } from '../../server/company/reports/download-history.ts';
import { InstalledApp, IPHONE } from '../support/installed-app.ts';
import { pressTwice } from '../support/press.ts';
import { requestsTo } from '../support/requests.ts';
import { expect, test } from '../support/test.ts';

test.use(IPHONE);

test('a tapped notification opens what it is about', async ({ app, page, server }) => {
  const phone = await InstalledApp.install(page);
  await app.open('loja');
  await app.see('HomeStorePage');
  const manual = manualsOf(server.world.networks[0]).all.find(({ status }) => status === 'AT')!;
  await phone.tap({ type: 'manualReproved', manualId: manual.id });
  await app.see('ManualsStoresViewDetailPage');
  await expect(app.top).toContainText(manual.settings.name);

  // A double tap on a photo leaves the phone's signs hidden until the viewer closes.
  const signs = async () => (await phone.calls()).findLast((call) => /^StatusBar\.(show|hide)$/.test(call));
  await pressTwice(app.top.getByRole('button', { name: 'Foto de capa' }));
  await expect(app.dialog).toBeVisible();
  // Only the latest show or hide counts, so a second tap that led to another show would be noticed
  // here.
  expect(await signs()).toBe('StatusBar.hide');

  // A notification that is tapped meanwhile opens a page above the viewer, with photos of its own.
  await phone.tap({ type: 'manualReproved', manualId: manual.id });
  await app.seeNoDialog();
  await app.top.getByRole('button', { name: 'Foto de capa' }).click();
  await app.dialog.getByRole('button', { name: 'Fechar' }).click();
  await app.seeNoDialog();
  // Going back uncovers the first viewer, which is still open. Only when that one is closed too
  // must the latest call be show.
  await app.top.getByRole('button', { name: 'Voltar' }).first().click();
  await app.dialog.getByRole('button', { name: 'Fechar' }).click();
  await expect.poll(signs).toBe('StatusBar.show');

  await app.top.getByRole('button', { name: 'Voltar' }).first().click();
  await app.see('HomeStorePage');
});

test('a link opens the home, and the phone is known to the server from sign-in to sign-out', async ({
  app,
  page,
  server,
}) => {
  const phone = await InstalledApp.install(page);
  await app.open();
  await app.see('LoginPage');
  // Push has started by then.
  await expect.poll(() => phone.calls()).toContain('OneSignalCapacitor.initialize');
  await expect.poll(() => phone.signs()).toBe('black');
  await page.getByLabel('Seu e-mail').fill('loja@pelomar.example');
  await page.getByLabel('Sua senha').fill('pelomar');
  await page.getByRole('button', { name: 'Entrar' }).click();
  await app.see('HomeStorePage');
  // They stand on the blue of the title bar now.
  await expect.poll(() => phone.signs()).toBe('white');
  // The server learns the phone's id from the sign-in itself, not from a later request.
  expect(server.received.find(({ endpoint }) => endpoint === 'POST /login')?.body).toMatchObject({
    regid: 'phone-1',
  });

  await app.goTo('ProfilePage');
  // The link names HomePage, but this user is led to the home of a store. The profile was opened
  // first so that the link has something to change.
  await phone.follow('https://pelomar.example/#/HomePage');
  await app.see('HomeStorePage');

  await app.goTo('ProfilePage');
  await app.top.getByRole('button', { name: 'Sair' }).click();
  await app.dialog.getByRole('button', { name: 'Sair' }).click();
  await app.see('LoginPage');
  // Looks at the latest request only, and waits until that is the sign-out.
  await expect.poll(() => server.received.at(-1)?.endpoint).toBe('POST /logout');
});

test('the link that starts the app opens its page in place of the home', async ({ app, page, server }) => {
  const files = await downloadHistoryOf(server.world.networks[0]).all();
  // The test needs a download that has expired but still holds its request.
  const { hash } = files.find(({ status, order }) => status === 'expired' && order.request)!;
  // The link is there before the start, unlike one given to follow, which reaches an application
  // already running.
  await InstalledApp.install(page, `https://pelomar.example/PhotosReportPage/${hash}`);
  await app.open('admin');
  await app.see('PhotosReportPage');
  await expect(app.top.getByRole('button', { name: 'Gerar relatório' })).toBeEnabled();
  // A single request shows that the page was not opened a second time once the start was over.
  expect(requestsTo(server, 'GET /report/event/:hash')).toHaveLength(1);
});

test('push begins once the line is there after a start without one', async ({ app, page }) => {
  // The clock has to be in place before the page loads, so that the page's timers obey it and the
  // test need not wait a real minute.
  await page.clock.install();
  const phone = await InstalledApp.install(page);
  // Only the configuration is cut off. The other calls still work, so the home opens as usual.
  await page.route('**/api/app/config**', (route) => route.abort('internetdisconnected'));
  await app.open('loja');
  await app.see('HomeStorePage');
  expect(await phone.calls()).not.toContain('OneSignalCapacitor.initialize');
  // The route goes before the clock moves, or the next attempt would fail as well.
  await page.unroute('**/api/app/config**');
  // This is one minute, written as minutes and seconds.
  await page.clock.fastForward('01:00');
  await expect.poll(() => phone.calls()).toContain('OneSignalCapacitor.initialize');
});
