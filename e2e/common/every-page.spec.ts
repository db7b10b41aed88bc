/*
 * Takes one user after another through every name in PAGES, within a single run of the application
 * per user. After each change of address it waits until no request is pending, then looks for
 * refused requests and for content wider than the window. The listeners behind this are attached
 * before the application opens, or its first requests would go uncounted.
 */
import type { Page } from '@playwright/test';
import { PAGES } from '../support/pages.ts';
import { expect, PHONE, test } from '../support/test.ts';

const USERS = {
  admin: 'desktop',
  aprovador: 'phone',
  comercial: 'phone',
  loja: 'phone',
  criador: 'desktop',
  diretor: 'phone',
  visualizador: 'phone',
  rede: 'desktop',
  transportadora: 'phone',
};

// The forms' results stand in a sandbox, where their page's scripts are to be blocked.
test.use({ expectedErrors: [/frame is sandboxed/] });

for (const [login, screen] of Object.entries(USERS)) {
  test.describe(screen, () => {
    if (screen === 'phone') test.use({ ...PHONE, viewport: { width: 360, height: 760 } });

    test(`no address leads "${login}" to an empty page, a failure or the edge of the screen`, async ({
      app,
      page,
    }) => {
      const requests = watchRequests(page);
      await app.open(login);
      for (const name of PAGES) {
        await test.step(name, async () => {
          await expect(app.top).toBeVisible();
          await page.evaluate((hash) => (location.hash = hash), `#/${name}`);
          await expect(app.top, name).toContainText(/\S/);
          await expect.poll(() => requests.pending, name).toBe(0);
          // The list is not emptied between pages: the first refusal ends the test, and the
          // message names the page.
          expect(requests.refused, name).toEqual([]);
          // Content 375 pixels wide in a window of 360 gives 15.
          const width = await page.evaluate(() => document.documentElement.scrollWidth - innerWidth);
          expect(width, `${name}, wider than the screen`).toBeLessThanOrEqual(0);
        });
      }
    });
  });
}

/** The requests under way, and those that the server has refused. */
function watchRequests(page: Page) {
  const requests = { pending: 0, refused: [] as string[] };
  // A request ends as finished or as failed, which brings the count back down. An answer of 404
  // still counts as finished, so refusals are read from the response's status.
  page.on('request', () => requests.pending++);
  page.on('requestfinished', () => requests.pending--);
  page.on('requestfailed', () => requests.pending--);
  page.on('response', (response) => {
    if (response.status() >= 400) requests.refused.push(`${response.status()} ${response.url()}`);
  });
  return requests;
}
