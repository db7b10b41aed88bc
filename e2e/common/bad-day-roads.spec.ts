/*
 * Checks that pages recover when the server fails, stays silent or loses its answer. `server.next`
 * arranges the fault for a named endpoint, and the page objects then take the step that sends the
 * request. Most cases go through `expectRetry`, which expects an offer to try again and then the
 * content. The others cover an endless loading notice and a deletion that goes wrong.
 */
import type { Locator } from '@playwright/test';
import type { EndpointName } from '../../server/router.ts';
import { ChatList, ChatWindow } from '../support/chat.ts';
import { FollowUp } from '../support/follow-up.ts';
import { FormLists } from '../support/form-lists.ts';
import { sampleForm } from '../support/forms.ts';
import { Gallery } from '../support/gallery.ts';
import { sampleExecution } from '../support/manuals.ts';
import { StorePages } from '../support/store-pages.ts';
import { type App, expect, PHONE, test } from '../support/test.ts';

const FAILED = 'Algo deu errado';

/** Opens a page while its request fails. It says so in its place, and a second try brings what was asked for. */
async function expectRetry(
  app: App,
  request: EndpointName,
  open: () => Promise<void>,
  brings: Locator,
  { isNoticed = false } = {},
): Promise<void> {
  await test.step(request, async () => {
    // The failure is set before the page opens and spent on that request, so the retry gets a
    // proper answer.
    app.server.next(request, { status: 500 });
    await open();
    // Where a notice appears as well, it has to be acknowledged before the button in the page is
    // used.
    if (isNoticed) await app.notice.acknowledge(FAILED);
    await app.top.getByRole('button', { name: 'Tentar novamente' }).click();
    await expect(brings.first()).toBeVisible();
    // Neither the failure nor the retry may leave a loading notice behind.
    await expect(app.page.locator('ion-loading')).toHaveCount(0);
  });
}

test.describe('on a phone', () => {
  test.use(PHONE);

  test('a store asks again for what has failed to load', async ({ app }) => {
    const store = new StorePages(app);
    const { manual } = new Gallery(app);
    await store.openListing();
    await expectRetry(
      app,
      'GET /storespaces/:id/:storeId/list',
      () => store.wayTo(manual).click(),
      store.spaces,
    );
    await store.button('Voltar').click();
    await expectRetry(
      app,
      'GET /views/top/likes/:id',
      () => store.card(manual).getByRole('button', { name: 'Galeria 5' }).click(),
      app.top.locator('pm-gallery-photo'),
    );

    const chat = new ChatWindow(app);
    const list = new ChatList(app);
    await app.goTo('HomeStorePage');
    await list.open();
    await expectRetry(
      app,
      'POST /chat/contacts',
      () => list.openConversation('Marcos Teixeira'),
      chat.bubbles,
    );
    // The profile asks the same endpoint again, so it needs a failure of its own.
    await expectRetry(
      app,
      'POST /chat/contacts',
      () => chat.button('Perfil Marcos Teixeira').click(),
      app.top.getByRole('heading', { name: 'Marcos Teixeira' }),
    );
  });

  test('a loading notice that nothing ends can be lifted', async ({ app, page, server }) => {
    const store = new StorePages(app);
    const { manual } = new Gallery(app);
    const loading = page.locator('ion-loading');
    // The clock is replaced before the application starts, so that the timers it sets can be moved
    // forward later.
    await page.clock.install();
    await store.openListing();
    // The server holds its answer for 120 seconds while the page's clock is moved on by 60 without
    // waiting, so no answer can end the notice first.
    server.next('GET /storespaces/:id/:storeId/list', { delay: 120_000 });
    await store.wayTo(manual).click();
    await expect(app.top.locator('pm-manual-head')).toBeVisible();
    await expect(loading).toBeVisible();
    await page.clock.fastForward(60_000);
    // Going back lifts the notice and leaves the manual's page in place: it still takes "Voltar"
    // to reach the listing.
    await page.goBack();
    await expect(loading).toHaveCount(0);
    await store.button('Voltar').click();
    await app.see('ManualsStoresViewListingPage');
  });
});

test('head office asks again for what has failed to load, and hears of a failed deletion', async ({
  app,
  server,
}) => {
  const office = new FollowUp(app);
  const forms = new FormLists(app);
  const { manual } = sampleExecution(server.world.networks[0], 'AA');
  await office.openListing('admin');
  // Used for both deletions. The second finds the manual still listed, which shows that the failed
  // one removed nothing from the page.
  const remove = async () => {
    await office.choose(manual, 'Excluir manual');
    await app.notice.confirmByTyping('excluir manual');
  };
  server.next('DELETE /manuals/:id', { status: 500 });
  await remove();
  await app.notice.acknowledge(FAILED);
  // The manual is gone, though the word of it is lost.
  server.next('DELETE /manuals/:id', { lost: true });
  await remove();
  // Although the answer was lost, the user is told of success, and the card has to go as well.
  await app.notice.acknowledge('O manual foi excluído.');
  await expect(office.card(manual)).toHaveCount(0);

  await app.goTo('FormAdmListingPage');
  // The listing settles before the failures are set, so that they meet the requests of the form
  // opened next.
  await forms.settle();
  // Two requests fail at once, and that is told once.
  server.next('GET /forms/:id', { status: 500 });
  await expectRetry(
    app,
    'GET /forms/:id/users/:role',
    () => forms.button(sampleForm(server, 'begun').name).click(),
    forms.progressCards,
    { isNoticed: true },
  );
});
