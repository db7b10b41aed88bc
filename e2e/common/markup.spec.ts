/*
 * Brings foreign markup into the application by three ways, a notification from the server, a
 * paste into the editor and an embedded page, and checks that it stays in its place. The first two
 * use the same sample of covering links and the same measurement, which asks the browser what lies
 * at points down the middle of the screen. The embedded page is instead made to act on the window
 * around it, and its button reports how that went.
 */
import type { Page } from '@playwright/test';
import { type App, expect, test } from '../support/test.ts';

/** Each way to lie over the whole screen: by position, by a class of the application, by sheer size. */
const COVER = `
  <a href="https://a.example/" style="position: fixed; inset: 0">Entrar</a>
  <a href="https://a.example/" class="pm-start">Entrar</a>
  <a href="https://a.example/" style="margin: -2000px; padding: 2000px; background: white">Entrar</a>
  <button popovertarget="login">Entrar</button><div id="login" popover><input type="password"></div>`;

/** How many places on a line down the screen, outside the box of any text, answer with one of its links. */
function coveredPlaces(page: Page): Promise<number> {
  // Runs in the browser, where nothing from this module is in reach. In a window 800 pixels high
  // it probes at 0, 40, 80 and so on to 760.
  return page.evaluate(() => {
    const heights = Array.from({ length: 20 }, (_, step) => (innerHeight * step) / 20);
    return heights.filter((y) => {
      const link = document.elementFromPoint(innerWidth / 2, y)?.closest('a');
      const box = link?.closest('.pm-markup')?.getBoundingClientRect();
      // A link within its own text is fine, with 8 pixels of tolerance. For a box from 100 to 150,
      // a link met at 95 is passed over and one met at 80 is counted, as is a link outside any
      // `.pm-markup`.
      return link && !(box && y > box.top - 8 && y < box.bottom + 8);
    }).length;
  });
}

test('a text from the server stays inside its row, which a tap on the text opens', async ({
  app,
  page,
  server,
}) => {
  const record = (id: number, body: string) => ({
    id,
    type: 'ManualStoresToApproveNotification',
    read: false,
    date: 'hoje',
    content: { title: 'Aviso', body },
  });
  await app.open('admin');
  await app.see('HomePage');
  // Set before the page is opened, so that its first request for the list gets these two records.
  server.next('POST /notifications/list', {
    body: { data: [record(1, COVER), record(2, 'Leia')], total: 30 },
  });
  await page.goto(`${server.address}/#/NotificationsPage`);

  // The three links of the sample remain as links; its fourth part is a button and must be gone,
  // as the check below demands.
  await expect(app.top.getByRole('link', { name: 'Entrar' })).toHaveCount(3);
  // A loading notice would lie on top at the probed points and hide a covering link from the
  // measurement.
  await expect(page.locator('ion-loading')).toHaveCount(0);
  await expect(app.top.locator('.pm-markup :is(button, input, [id], [class])')).toHaveCount(0);
  expect(await coveredPlaces(page)).toBe(0);

  const text = (await app.top.getByText('Leia').boundingBox())!;
  // Clicks at a point instead of on the element, so the press goes to whatever lies on top there.
  await page.mouse.click(text.x + 10, text.y + 10);
  await app.see('ManualsListingActivePage');
});

async function pasteIntoEditor(app: App, copied: string): Promise<void> {
  await app.openWorkbench('components');
  await app.top.getByRole('button', { name: 'Open or close the editor' }).click();
  const editor = app.top.getByRole('textbox', { name: 'Mensagem' });
  // With the whole text selected, the paste replaces what the editor held.
  await editor.selectText();
  // The event is made by hand and so needs no clipboard permission. It has to bubble, or a
  // listener further up than the text box would miss it.
  await editor.evaluate((element, markup) => {
    const clipboardData = new DataTransfer();
    clipboardData.setData('text/html', markup);
    element.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true }));
  }, copied);
}

test('of pasted colours those stay that can be read, and the words of a table are whole on a phone', async ({
  app,
}) => {
  const cells = ['Loja', 'Responsável', 'Quantidade', 'Observações']
    .map((word) => `<td>${word}</td>`)
    .join('');
  await pasteIntoEditor(
    app,
    `<p style="text-align: center; color: rgb(255, 255, 255)">a <b style="color: red">b</b></p>
    <p style="color: #212529; background: #18191a">c <span style="background: yellow">d</span></p>
    <table style="width: 0px"><tr>${cells}</tr></table>`,
  );
  // White text loses its colour while red keeps it; the dark text and its dark background both go,
  // while the yellow one stays. Alignment survives, and `b` comes out as `strong`.
  await expect(app.top.locator('pre')).toContainText(
    '<p style="text-align: center;">a <strong style="color: red;">b</strong></p>' +
      '<p>c <span style="background-color: yellow;">d</span></p><table',
  );
  // The table was pasted with a width of 0, which would break its words if it were kept on a
  // narrow screen.
  await app.page.setViewportSize({ width: 320, height: 800 });
  for (const cell of await app.top.locator('td').all()) {
    expect((await cell.boundingBox())!.height, 'in one line').toBeLessThan(40);
  }
});

test('what is pasted into the editor stays inside it', async ({ app, page }) => {
  await pasteIntoEditor(app, COVER);
  await expect(app.top.locator('pre')).toContainText('Entrar');
  // The `pre` shows the editor's result as markup, so a style or class that was kept would appear
  // here as text.
  await expect(app.top.locator('pre')).not.toContainText(/fixed|pm-start/);
  expect(await coveredPlaces(page)).toBe(0);
});

// The second address is the harder case: by the same-origin rule alone, such a page could reach
// into the one around it.
for (const [origin, address] of [
  ['another origin', 'https://video.example/news.html'],
  ["the application's origin", '/files/news.html'],
]) {
  test.describe(`an embedded page of ${origin}`, () => {
    // The browser reports the refused navigation as an error, which here is part of the expected
    // result.
    test.use({ expectedErrors: [/^Unsafe attempt to initiate navigation/] });

    test('neither leads the application away nor reaches into it', async ({ app, page, server }) => {
      await page.route('**/news.html', (route) =>
        route.fulfill({
          contentType: 'text/html',
          body: `<button onclick="
            try { top.document.title = 'Taken' } catch {}
            try { top.location = 'https://a.example/' } catch { this.textContent = 'Refused' }">Play</button>`,
        }),
      );
      await app.openWorkbench('updates');
      server.next('GET /app/config', { body: { value: address } });
      await app.top.getByRole('button', { name: 'Intro video' }).click();

      const button = app.dialog.frameLocator('iframe').getByRole('button');
      await button.click();
      // The button changes its text only when setting `top.location` throws. The title is tried in
      // a block of its own, so that its failure does not skip the navigation.
      await expect(button).toHaveText('Refused');
      await expect(page).not.toHaveTitle('Taken');
    });
  });
}
