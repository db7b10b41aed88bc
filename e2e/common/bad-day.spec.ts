/*
 * Breaks the server in two ways, answering with status 500 or cutting the connection, and walks
 * one user per way through every name in PAGES. Each page begins with a fresh start of the
 * application while requests still work. Only then are the API calls intercepted and the address
 * changed, so that the failure meets the page and not the start. The paths of failed calls collect
 * in a list, which decides whether the page owes the user a message.
 */
import type { Route } from '@playwright/test';
import { PAGES } from '../support/pages.ts';
import { expect, PHONE, test } from '../support/test.ts';

/** Asked for at every start and visit. A page does without them. */
const ON_THE_SIDE = /\/(user\/permissions|modules\/check|notifications\/list|regid)$/;

const TOLD = /Ops!|Não foi possível|Tente novamente|Tentar novamente|manutenção|Estamos trabalhando/;

const DAYS = [
  {
    login: 'admin',
    screen: {},
    failure: 'the server fails',
    fail: (route: Route) => route.fulfill({ status: 500, json: { message: 'Internal error' } }),
  },
  {
    login: 'loja',
    screen: PHONE,
    failure: 'there is no connection',
    fail: (route: Route) => route.abort('internetdisconnected'),
  },
];

for (const { login, screen, failure, fail } of DAYS) {
  test.describe(failure, () => {
    test.use(screen);

    test(`each page says so to "${login}", and can still be used`, async ({ app, page }) => {
      await app.open(login);
      for (const name of PAGES) {
        await test.step(name, async () => {
          await page.goto('about:blank');
          await page.goto(app.server.address);
          await expect(app.top).toContainText(/\S/);
          // Requests of the start have to be over before the failure is switched on, or they would
          // be noted as the page's own.
          await page.waitForLoadState('networkidle');

          const failed: string[] = [];
          await page.route('**/api/**', (route) => {
            const { pathname } = new URL(route.request().url());
            if (!ON_THE_SIDE.test(pathname)) failed.push(pathname);
            return fail(route);
          });
          await page.evaluate((hash) => (location.hash = hash), `#/${name}`);
          // An address that leads home changes nothing, and asks for nothing.
          await expect(page.locator('body'), name)
            .toHaveAttribute('data-changing', /.*/, { timeout: 300 })
            .catch(() => null);
          // A dialog may cover the page; of the two, the one later in the document is read.
          await expect(app.top.or(app.dialog).last(), name).toContainText(/\S/);
          await expect(page.locator('ion-loading'), name).toHaveCount(0);
          if (failed.length)
            await expect(page.locator('body'), `${name} after ${failed}`).toContainText(TOLD);
          // The next start needs a working server, so the handler goes first. Calls still inside
          // it may fail without failing the test.
          await page.unrouteAll({ behavior: 'ignoreErrors' });
        });
      }
    });
  });
}
