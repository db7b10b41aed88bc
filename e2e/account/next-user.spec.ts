import { chooseFiles } from '../support/files.ts';
import { hold, requestsTo } from '../support/requests.ts';
import { type App, expect, onDesktopAndPhone, test } from '../support/test.ts';

const PHOTO = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAQAAAC1HAwCAAAAC0lEQVR42mP8/x8AAwMCAO+ip1sAAAAASUVORK5CYII=';
const FILE = { name: 'eu.png', mimeType: 'image/png', buffer: Buffer.from(PHOTO, 'base64') };

/** The device goes from hand to hand: one user leaves, and the next signs in. */
async function handOver(app: App, next: string): Promise<void> {
  const { page } = app;
  const menu = page.locator('pm-side-menu').getByRole('button', { name: 'Sair' });
  await menu.or(app.top.getByRole('button', { name: 'Sair da conta' })).click();
  await app.notice.answer('Sair');
  await app.see('LoginPage');
  await page.getByLabel('Seu e-mail').fill(`${next}@pelomar.example`);
  await page.getByLabel('Sua senha').fill('pelomar');
  await page.getByLabel('Sua senha').press('Enter');
}

onDesktopAndPhone(() => {
  test('what the last user still has under way neither goes out in the name of the next nor speaks to them', async ({
    app,
    page,
    server,
  }) => {
    await app.open('loja');
    await app.see('HomeStorePage');
    await app.goTo('ProfilePage');
    const { requests, letGo } = await hold(page, '**/user/photo');
    for (const time of [1, 2]) {
      await test.step(`photo ${time}`, async () => {
        await app.top.getByRole('button', { name: 'Trocar foto' }).click();
        await chooseFiles(page, () => app.sheet.choose('Escolher da galeria'), FILE);
        await app.dialog.getByRole('button', { name: 'Fechar' }).click();
        await app.seeNoDialog();
      });
    }
    await handOver(app, 'admin');
    await app.see('HomePage');
    letGo();
    await expect.poll(() => requestsTo(server, 'POST /user/photo').length).toBe(1);
    await page.waitForTimeout(1000);
    await expect(app.notice.shown).toHaveCount(0);
    expect(requests).toHaveLength(1);
  });
});

test('a company that is chosen late does not become that of the next user', async ({ app, page }) => {
  await app.open('rede');
  await app.see('SelectCompanyPage');
  const { requests, letGo } = await hold(page, '**/companies/select');
  await app.top.getByRole('button', { name: 'Maré Moda' }).click();
  await expect.poll(() => requests).toHaveLength(1);
  await app.goTo('ProfilePage');
  await handOver(app, 'admin');
  await app.see('HomePage');
  const answer = page.waitForResponse('**/companies/select');
  letGo();
  await (await answer).finished();
  await page.reload();
  await app.see('HomePage');
  await expect(page.locator('pm-side-menu')).toContainText('Rede Horizonte');
});
