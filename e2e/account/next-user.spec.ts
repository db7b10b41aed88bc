/*
 * Checks that work left unfinished by one user does not reach the next one on the same device.
 * Requests are held back with hold, the session changes hands while they wait, and letGo then
 * sends them on. The assertions look at what the server received and at what the next user sees,
 * first for photo uploads in both layouts and then for a choice of company.
 */
import { chooseFiles } from '../support/files.ts';
import { hold, requestsTo } from '../support/requests.ts';
import { signIn } from '../support/sign-in.ts';
import { type App, expect, onDesktopAndPhone, test } from '../support/test.ts';

const PHOTO = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAQAAAC1HAwCAAAAC0lEQVR42mP8/x8AAwMCAO+ip1sAAAAASUVORK5CYII=';
const FILE = { name: 'eu.png', mimeType: 'image/png', buffer: Buffer.from(PHOTO, 'base64') };

/**
 * Returns once the crop dialog has been told to close, without waiting for the upload, so it can
 * be called again while an earlier photo is still held.
 */
async function changePhoto({ page, top, sheet, dialog }: App): Promise<void> {
  await top.getByRole('button', { name: 'Trocar foto' }).click();
  await chooseFiles(page, () => sheet.choose('Escolher da galeria'), FILE);
  await dialog.getByRole('button', { name: 'Fechar' }).click();
}

/** The device goes from hand to hand: one user leaves, and the next signs in. */
async function handOver(app: App, next: string): Promise<void> {
  const { page } = app;
  // Sign-out is offered in one of two places; or() takes whichever is there, and the click would
  // fail if both matched at once.
  const menu = page.locator('pm-side-menu').getByRole('button', { name: 'Sair' });
  await menu.or(app.top.getByRole('button', { name: 'Sair da conta' })).click();
  await app.notice.answer('Sair');
  await signIn(app, next);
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
    // Only the first photo becomes a request while the upload is held. The second waits behind it
    // and has to be dropped when the user changes.
    for (const time of [1, 2]) {
      await test.step(`photo ${time}`, async () => {
        await changePhoto(app);
        await app.seeNoDialog();
      });
    }
    await handOver(app, 'admin');
    await app.see('HomePage');
    letGo();
    await expect.poll(() => requestsTo(server, 'POST /user/photo').length).toBe(1);
    // An absence cannot be awaited, so a second is left for a late message or the second photo to
    // turn up before both are ruled out.
    await page.waitForTimeout(1000);
    await expect(app.notice.shown).toHaveCount(0);
    expect(requests).toHaveLength(1);

    // The next user is told of failures in the words that the last one never saw.
    await app.goTo('ProfilePage');
    // Queued only after the held upload has arrived, so that the failure meets the next user's
    // photo.
    server.next('POST /user/photo', { status: 500 });
    await changePhoto(app);
    await app.notice.acknowledge('Ops!');
  });
});

test('a company that is chosen late does not become that of the next user', async ({ app, page, server }) => {
  const check = await hold(page, '**/modules/check');
  await app.open('rede');
  await app.top.getByRole('button', { name: 'Maré Casa' }).click();
  await expect.poll(() => check.requests).toHaveLength(1);
  await app.goTo('SelectCompanyPage');
  const { requests, letGo } = await hold(page, '**/companies/select');
  await app.top.getByRole('button', { name: 'Maré Moda' }).click();
  await expect.poll(() => requests).toHaveLength(1);
  // The held check must get this 401, so the answer is queued before the request is released.
  server.next('POST /modules/check', { status: 401 });
  check.letGo();
  await app.notice.acknowledge('Sua sessão expirou');
  await signIn(app, 'admin');
  await app.see('HomePage');
  // The wait is set up before the release, or the answer could pass unnoticed; finished() then
  // lets its body arrive before the reload.
  const answer = page.waitForResponse('**/companies/select');
  letGo();
  await (await answer).finished();
  await page.reload();
  await app.see('HomePage');
  await expect(page.locator('pm-side-menu')).toContainText('Rede Horizonte');
});
