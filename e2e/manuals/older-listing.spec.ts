/*
 * Opens ManualsListingPage as head office and as a store, and follows a manual's card to its
 * stores or its tasks. Both tests take a sample execution by status, let openCard log in and find
 * the card of its manual, and compare the page with the requests the server received or the status
 * it now holds.
 */
import type { Manual } from '../../server/company/manuals/manual.ts';
import { sampleExecution } from '../support/manuals.ts';
import { type App, expect, onDesktopAndPhone, test } from '../support/test.ts';

/**
 * The anchors keep a longer name that merely contains this one from matching, and the flag ignores
 * capitals. The returned locator searches anew at each use, so it still finds the card after the
 * page has been left and opened again.
 */
async function openCard(app: App, login: string, { settings }: Manual) {
  await app.open(login);
  await app.goTo('ManualsListingPage');
  const heading = app.page.getByRole('heading', { name: new RegExp(`^${settings.name}$`, 'i') });
  const card = app.top.locator('[listing-card]').filter({ has: heading }).first();
  await expect(card).toBeVisible();
  await app.see('ManualsListingPage');
  return card;
}

onDesktopAndPhone(() => {
  test('head office goes from a counter to its stores, and sees the drafts', async ({
    app,
    server,
    isMobile,
  }) => {
    const { manual } = sampleExecution(server.world.networks[0], 'RP');
    const approved = [...manual.executions.values()].filter(({ status }) => status === 'AP').length;
    const card = await openCard(app, 'admin', manual);
    await expect(card).toContainText('A loja tem 2 tentativas de envio');
    await expect(app.top.getByRole('button', { name: 'Criar manual' })).toBeVisible();
    // On a phone the counters are folded away, so they are opened, read and closed again before
    // the common steps go on.
    if (isMobile) {
      await card.getByRole('button', { name: 'Mostrar status' }).click();
      await expect(card).toContainText(new RegExp(`${approved}\\s*aprovadas`));
      await card.getByRole('button', { name: 'Ocultar status' }).click();
    }

    // With 3 approved stores the name must begin with "3 de ", so a counter of 13 does not match.
    await card.getByRole('button', { name: new RegExp(`^${approved} de .*Aprovado$`) }).click();
    await expect(app.top.locator('[store-card]').first()).toBeVisible();
    // The store card seen above shows that the answer has arrived, so the newest request for the
    // list can be read without waiting.
    expect(
      server.received.findLast(({ path }) => path.endsWith('listStoreStatus'))!.query.get('status'),
    ).toBe('AP');

    await app.top.getByRole('button', { name: 'Voltar' }).click();
    await expect(card).toBeVisible();
    await app.chooseTab('Rascunhos');
    await expect(app.top.locator('[draft-card]').first()).toBeVisible();
    await expect(app.top.locator('[listing-card]')).toHaveCount(0);
  });
});

test('a store opens a new manual, also after a failure', async ({ app, server }) => {
  const execution = sampleExecution(server.world.networks[0], 'NI');
  const card = await openCard(app, 'loja', execution.manual);
  await expect(app.top.locator('ion-segment-button')).toHaveCount(2);
  await expect(app.top.getByRole('button', { name: 'Criar manual' })).toHaveCount(0);

  server.next('PUT /manuals/:id/:storeId/visualize', { status: 500 });
  // Without exact, 'Ver' would also match longer button names that contain it.
  const view = card.getByRole('button', { name: 'Ver', exact: true });
  await view.click();
  await app.notice.acknowledge('Ops!');
  await view.click();
  await expect(app.top.locator('pm-manual-task').first()).toBeVisible();
  await app.see('ManualsDetailsPage');
  // Read from the server's own object: the second click has turned 'NI' into 'VS'.
  expect(execution.status).toBe('VS');
});
