/*
 * Drives the start of the application in a browser while something is wrong: an answer is late or
 * foreign, texts or a script fail, the stored session lacks entries, the network goes. Faults of
 * the start itself are laid with `server.next` or `page.route` before the application opens,
 * because afterwards the requests concerned would be over. The tests of the stored session and of
 * the network change things once a page is shown. `app.see` then tells where the user ended up.
 */
import { startServer } from '../../server/server.ts';
import { codeFetched, requestsTo } from '../support/requests.ts';
import { expect, PHONE, test } from '../support/test.ts';

test('opens the first page although the configuration never comes', async ({ app, page, server }) => {
  server.next('GET /app/config', { delay: 60_000 });
  // The page's clock has to be in place before the application sets its timers. The server keeps
  // real time, so the jump below does not shorten its 60 seconds.
  await page.clock.install();
  await app.open('loja');
  // Jumping before the request is out could pass the time before the application has begun to
  // wait.
  await expect.poll(() => server.received.at(-1)?.endpoint).toBe('GET /app/config');
  await page.clock.fastForward('01:00');
  await app.see('HomeStorePage');
});

test('signs in although a foreign page answers in place of the configuration', async ({
  app,
  page,
  server,
}) => {
  server.next('GET /app/config', { body: '<html>Wi-Fi da loja: aceite os termos</html>' });
  await app.open();
  await app.see('LoginPage');
  await page.getByLabel('Seu e-mail').fill('admin@pelomar.example');
  await page.getByLabel('Sua senha').fill('pelomar');
  await page.getByRole('button', { name: 'Entrar' }).click();
  await app.see('HomePage');
});

test('works with a server at another address', async ({ app, page, server }) => {
  // It serves the application and names the other as the place of everything else.
  const front = await startServer({ quiet: true, publicAddress: server.address });
  await page.goto(front.address);
  await app.see('LoginPage');
  await page.getByLabel('Seu e-mail').fill('loja@pelomar.example');
  await page.getByLabel('Sua senha').fill('pelomar');
  await page.getByRole('button', { name: 'Entrar' }).click();
  await app.see('HomeStorePage');
  // The page itself came from `front`, so a request for the manuals in this list proves that data
  // is fetched from the address it named.
  expect(requestsTo(server, 'GET /manuals/home')).not.toEqual([]);
  await front.close();
});

test('asks again for texts that did not arrive, and shows no page without them', async ({ app, page }) => {
  await page.route('**/i18n/*.json', (route) => route.abort());
  await app.open();
  await expect(page.getByText('Os textos não chegaram · The texts did not arrive')).toBeVisible();
  await expect(page.locator('page-login')).toBeHidden();
  // Without this the second try would be aborted like the first.
  await page.unrouteAll();
  await page.getByRole('button', { name: 'Tentar de novo · Try again' }).click();
  await app.see('LoginPage');
  await expect(page.getByRole('button', { name: 'Entrar' })).toBeVisible();
});

test("opens in Portuguese when the texts of the user's language do not come", async ({
  app,
  page,
  server,
}) => {
  for (const user of server.world.users) user.language = 'en';
  const english = page.waitForResponse('**/i18n/en.json');
  await page.route('**/i18n/en.json', (route) => route.fulfill({ status: 503 }));
  // Portuguese is held back until the refusal of English is complete, so the application has to
  // wait for the slower of the two instead of finding it ready.
  await page.route('**/i18n/pt-br.json', async (route) => {
    await (await english).finished();
    await route.continue();
  });
  await app.open('admin');
  await app.see('HomePage');
  await expect(page.getByRole('navigation', { name: 'Menu principal' })).toBeVisible();
});

test('takes the session of an older version', async ({ app, page }) => {
  await app.open('admin');
  await app.see('HomePage');
  await page.evaluate(async () => {
    const opening = indexedDB.open('__pelomar');
    await new Promise((resolve) => (opening.onsuccess = resolve));
    const table = opening.result.transaction('keyvalue', 'readwrite').objectStore('keyvalue');
    for (const key of ['current_permissions', 'current_modules', 'current_photo']) table.delete(key);
    // The user keeps three fields, under a key given apart from the value, and the entries deleted
    // above are absent at the next start.
    table.put({ id: 1, email: 'admin@pelomar.example', roleParent: 'ADM' }, 'current_user');
    // Reloading before the transaction completes could lose these changes.
    await new Promise((resolve) => (table.transaction.oncomplete = resolve));
  });
  await page.reload();
  await app.see('HomePage');
  await expect(page.getByRole('navigation', { name: 'Menu principal' })).toBeVisible();
});

test('tells when the network goes away and when it is back', async ({ app, page, context }) => {
  await app.open('admin');
  await app.see('HomePage');
  await context.setOffline(true);
  await expect(page.getByText('Você está sem internet')).toBeVisible();
  await page.goBack();
  await app.seeNoDialog();
  await app.see('HomePage');
  await context.setOffline(false);
  await app.notice.acknowledge('Sua conexão voltou.');

  // What is no longer true goes by itself.
  for (const offline of [true, false, true, false]) {
    await context.setOffline(offline);
    await expect(app.notice.shown).toContainText(offline ? 'Você está sem internet' : 'Sua conexão voltou.');
  }
  // The loop ends with `false`, so the last notice tells of the return, and one acknowledgement
  // has to leave nothing behind.
  await app.notice.acknowledge('Sua conexão voltou.');
  await app.seeNoDialog();
});

test('a start whose script does not arrive offers another try, which opens the same address', async ({
  app,
  page,
  server,
}) => {
  // One failure only: the request that the button causes goes through.
  await page.route('**/main-*.js', (route) => route.abort(), { times: 1 });
  await page.goto(`${server.address}/DownloadPage/a1b2`);
  const again = page.getByRole('button', { name: 'Tentar de novo' });
  await expect(again).toBeHidden();
  // An animation reveals the button; finishing it spares the wait.
  await page.evaluate(() => document.getAnimations().forEach((animation) => animation.finish()));
  await again.click();
  await app.see('DownloadPage');
  await expect(page).toHaveURL(/DownloadPage\/a1b2$/);
});

test.describe('where no data is saved', () => {
  test.use({ ...PHONE, savesData: false });

  test('what a store opens next comes before it is pressed, and nothing of head office', async ({
    app,
    page,
  }) => {
    const scripts: Promise<string>[] = [];
    page.on('response', (answer) => {
      if (answer.url().endsWith('.js')) scripts.push(answer.text());
    });
    const lastOfStore = codeFetched(page, 'modal-dynamic-execution');
    await app.open('loja');
    await lastOfStore;
    // From here on a page opens only if its code is already in the browser.
    await page.route('**/*.js', (route) => route.abort());
    for (const name of ['ManualsStoresViewListingPage', 'FormStoreListingPage'] as const) {
      await app.goTo(name);
      await app.see(name);
    }
    // The bodies were gathered as promises because the listener does not wait for them; joined,
    // they must lack the tag of a head office page.
    expect((await Promise.all(scripts)).join('')).not.toContain('page-manuals-listing-active');
  });
});

test('begins no work in the storage while its page is being left', async ({ app, page, server }) => {
  await page.addInitScript(() => {
    let isLeft = false;
    window.addEventListener('pagehide', () => (isLeft = true));
    const begin = IDBDatabase.prototype.transaction;
    IDBDatabase.prototype.transaction = function (...work) {
      // Session storage outlives the page within the same tab and origin, which is why the test
      // leaves for a file of the same server and reads the mark there.
      if (isLeft) sessionStorage.setItem('begun', 'too late');
      return begin.apply(this, work);
    };
  });
  await app.open('loja');
  await app.see('HomeStorePage');
  await page.goto(`${server.address}/favicon.svg`);
  expect(await page.evaluate(() => sessionStorage.getItem('begun'))).toBeNull();
});
