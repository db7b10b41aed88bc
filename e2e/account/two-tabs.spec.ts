import { announcementsOf } from '../../server/company/announcements/announcements.ts';
import { AnnouncementWizard } from '../support/announcement-wizard.ts';
import { dayFromToday } from '../support/calendar.ts';
import { signIn } from '../support/sign-in.ts';
import { App, expect, test } from '../support/test.ts';

const SUBJECT = 'Inventário de maio';

/** What the browser tells a tab to which its user returns. */
const returnTo = ({ page }: App) => page.evaluate(() => window.dispatchEvent(new Event('focus')));

test('what was being written when the session ended is saved after a sign-in in another tab', async ({
  app,
  page,
  server,
}) => {
  const wizard = new AnnouncementWizard(app);
  await wizard.openNew();
  await wizard.write(SUBJECT, dayFromToday(2), dayFromToday(5));
  server.world.sessions.clear();
  await wizard.button('Salvar').click();
  await app.notice.acknowledge('Entre novamente em outra aba');

  const other = new App(await page.context().newPage(), server);
  await other.open();
  await other.notice.acknowledge('Sua sessão expirou');
  await returnTo(app);
  await signIn(other, 'admin');
  await other.see('HomePage');
  await returnTo(app);
  await wizard.button('Salvar').click();
  await app.notice.acknowledge('O comunicado foi criado.');
  expect(announcementsOf(server.world.networks[0]).some(({ title }) => title === SUBJECT)).toBe(true);
});

test('what is being written for one company stays when another tab has moved to the next one', async ({
  app,
  page,
  server,
}) => {
  await app.open('rede');
  await app.top.getByRole('button', { name: 'Maré Casa' }).click();
  await app.see('HomePage');
  await app.goTo('AnnouncementsCreatePage');
  const wizard = new AnnouncementWizard(app);
  await wizard.write(SUBJECT, dayFromToday(2), dayFromToday(5));

  const other = new App(await page.context().newPage(), server);
  await other.open();
  await other.goTo('SelectCompanyPage');
  await other.top.getByRole('button', { name: 'Maré Moda' }).click();
  await other.see('HomePage');

  await returnTo(app);
  await expect(app.notice.shown).toContainText('é de Maré Casa');
  await app.checkAccess();
  server.next('POST /companies/select', { status: 500 });
  await app.notice.answer('Continuar aqui');
  await app.notice.answer('Continuar aqui');
  await wizard.button('Salvar').click();
  await app.notice.acknowledge('O comunicado foi criado.');
  const companies = server.world.networks.filter((network) =>
    announcementsOf(network).some(({ title }) => title === SUBJECT),
  );
  expect(companies.map(({ company }) => company.nm_company)).toEqual(['Maré Casa']);

  await returnTo(other);
  await other.see('SelectCompanyPage');
  await other.goTo('HomePage');
  await expect(other.page.locator('pm-side-menu')).toContainText('Maré Casa');
});
