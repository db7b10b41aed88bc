/*
 * Tests the support that the specs build on: the access check, the list of page errors, and
 * windows with users of their own.
 */
import { accessFaults } from '../support/access.ts';
import { DESKTOP, expect, onDesktopAndPhone, PHONE, test } from '../support/test.ts';

test('the access check finds what was planted after its first run, moderate faults too', async ({
  app,
  page,
}) => {
  await app.open();
  await app.see('LoginPage');
  await app.top.locator('form').evaluate((form) => {
    // The button has no text and thus no name, and the main is one too many.
    form.append(document.createElement('button'), document.createElement('main'));
  });
  const rules = (await accessFaults(page)).map((fault) => fault.split(':')[0]);
  expect(rules).toEqual(expect.arrayContaining(['button-name', 'landmark-no-duplicate-main']));
});

test.describe(() => {
  test.use({ expectedErrors: [/^Missing file/] });

  test('a missing file of the application is an error, a missing stored file is none', async ({
    app,
    page,
    server,
    pageErrors,
  }) => {
    await app.open();
    // The stored file is asked for first. Once the asset is on the list, the stored file has had
    // its turn, so its absence shows that it was passed over.
    await page.evaluate(() => fetch('/files/lost.jpg').then(() => fetch('/assets/imgs/lost.svg')));
    await expect.poll(() => pageErrors).toEqual([`Missing file: ${server.address}/assets/imgs/lost.svg`]);
  });
});

onDesktopAndPhone(() => {
  test('each window has its own user and layout', async ({ app, openWindow, isMobile }) => {
    await app.open('admin');
    // The second window takes the opposite layout, so either run has one window with the side menu
    // and one without.
    const store = await openWindow('loja', isMobile ? DESKTOP : PHONE);
    await app.see('HomePage');
    await expect(store.page).toHaveURL(/HomeStorePage$/);
    await expect(app.page.locator('pm-side-menu')).toHaveCount(isMobile ? 0 : 1);
    await expect(store.page.locator('pm-side-menu')).toHaveCount(isMobile ? 1 : 0);
  });
});
