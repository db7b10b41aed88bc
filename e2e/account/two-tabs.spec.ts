/*
 * Runs several tabs in one browser context and checks what becomes of the page in one when the
 * session or the company changes in another. Each tab is an App over its own page, while all of
 * them talk to the same server. The first two tests fake the user's return to a tab with returnTo;
 * the third leaves it out, because there the tabs have to follow on their own.
 */
import { announcementsOf } from '../../server/company/announcements/announcements.ts';
import { AnnouncementWizard } from '../support/announcement-wizard.ts';
import { dayFromToday } from '../support/calendar.ts';
import { hold } from '../support/requests.ts';
import { signIn } from '../support/sign-in.ts';
import { App, expect, test } from '../support/test.ts';

const SUBJECT = 'Inventário de maio';

/** What the browser tells a tab to which its user returns. */
const returnTo = ({ page }: App) => page.evaluate(() => window.dispatchEvent(new Event('focus')));

/** Beside the one that is open, with the same session. */
async function openTab({ page, server }: App): Promise<App> {
  // Pages of one context share cookies and storage, which a page in a new context would lack.
  const tab = new App(await page.context().newPage(), server);
  await tab.open();
  return tab;
}

test('what was being written when the session ended is saved after a sign-in in another tab', async ({
  app,
  server,
}) => {
  const wizard = new AnnouncementWizard(app);
  await wizard.openNew();
  await wizard.write(SUBJECT, dayFromToday(2), dayFromToday(5));
  // The session ends only after the text is written, so it is the save that discovers it. The
  // wizard must stay open and point to another tab instead of going to the sign-in.
  server.world.sessions.clear();
  await wizard.button('Salvar').click();
  await app.notice.acknowledge('Entre novamente em outra aba');

  const other = await openTab(app);
  await other.notice.acknowledge('Sua sessão expirou');
  // This tab is visited once while nobody is signed in and again after the sign-in, and what was
  // written must outlast both.
  await returnTo(app);
  await signIn(other, 'admin');
  await other.see('HomePage');
  await returnTo(app);
  // Nothing is filled in again, so the save succeeds only if the wizard kept its content.
  await wizard.button('Salvar').click();
  await app.notice.acknowledge('O comunicado foi criado.');
  expect(announcementsOf(server.world.networks[0]).some(({ title }) => title === SUBJECT)).toBe(true);
});

test('what is being written for one company stays when another tab has moved to the next one', async ({
  app,
  server,
}) => {
  await app.open('rede');
  await app.top.getByRole('button', { name: 'Maré Casa' }).click();
  await app.see('HomePage');
  await app.goTo('AnnouncementsCreatePage');
  const wizard = new AnnouncementWizard(app);
  await wizard.write(SUBJECT, dayFromToday(2), dayFromToday(5));

  const other = await openTab(app);
  await other.goTo('SelectCompanyPage');
  await other.top.getByRole('button', { name: 'Maré Moda' }).click();
  await other.see('HomePage');

  await returnTo(app);
  await expect(app.notice.shown).toContainText('é de Maré Casa');
  await app.checkAccess();
  // Staying has to choose Maré Casa again on the server. The first attempt fails, so the notice
  // remains and is answered a second time.
  server.next('POST /companies/select', { status: 500 });
  await app.notice.answer('Continuar aqui');
  await app.notice.answer('Continuar aqui');
  await wizard.button('Salvar').click();
  await app.notice.acknowledge('O comunicado foi criado.');
  // Searches the announcements of all networks, so one saved under Maré Moda would show up in the
  // result as well.
  const companies = server.world.networks.filter((network) =>
    announcementsOf(network).some(({ title }) => title === SUBJECT),
  );
  expect(companies.map(({ company }) => company.nm_company)).toEqual(['Maré Casa']);

  // The session is back at Maré Casa, which leaves this tab out of date. It has nothing unsaved,
  // so it goes to the choice instead of asking.
  await returnTo(other);
  await other.see('SelectCompanyPage');
  await other.goTo('HomePage');
  await expect(other.page.locator('pm-side-menu')).toContainText('Maré Casa');
});

test('tabs side by side follow a choice of company, a sign-out and a sign-in before anybody returns to them', async ({
  app,
  page,
}) => {
  await app.open('rede');
  await app.top.getByRole('button', { name: 'Maré Casa' }).click();
  await app.see('HomePage');
  // Together with the first tab, which stays idle, and the one that makes the choice, this makes
  // four tabs.
  const writing = [await openTab(app), await openTab(app)];
  for (const tab of writing) await tab.goTo('AnnouncementsCreatePage');
  const other = await openTab(app);

  // The server has taken the choice long before a slow line has brought the rest.
  const { requests, letGo } = await hold(other.page, '**/user/modules');
  await other.top.getByRole('button', { name: 'Maré Moda' }).click();
  for (const tab of writing) await expect(tab.notice.shown).toContainText('é de Maré Casa');
  await app.see('SelectCompanyPage');
  await expect.poll(() => requests).toHaveLength(1);
  letGo();
  await other.see('HomePage');
  // The first tab reaches the home without choosing, because the server already works for Maré
  // Moda.
  await app.goTo('HomePage');
  await expect(page.locator('pm-side-menu')).toContainText('Maré Moda');

  // The second to stay finds the company chosen again, and does not disturb the first.
  for (const tab of writing) {
    await tab.notice.answer('Continuar aqui');
    await new AnnouncementWizard(tab).seeStep('Conteúdo');
  }
  await other.see('SelectCompanyPage');
  // Looks at both tabs again after the second has stayed, since its answer could have raised a new
  // notice in the first.
  for (const tab of writing) {
    await expect(tab.top).toBeVisible();
    await expect(tab.notice.shown).toHaveCount(0);
  }

  await other.goTo('HomePage');
  await other.page.locator('pm-side-menu').getByRole('button', { name: 'Sair' }).click();
  await other.notice.answer('Sair');
  // A sign-out closes the tabs with unsaved writing too, unlike a change of company, which asks
  // first.
  for (const tab of [app, ...writing]) await expect(tab.page).toHaveURL(/#\/LoginPage$/);
  await signIn(other, 'loja');
  // One sign-in brings each waiting tab to the store's home, though nobody touched them.
  for (const tab of [app, ...writing]) await expect(tab.page).toHaveURL(/#\/HomeStorePage$/);
});
