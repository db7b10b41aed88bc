/*
 * Checks the sample page of the workbench by measuring and touching it: where its parts begin,
 * what a press on a card or its button reports, and whether anything is wider than its area. The
 * sample writes what it was told into its status element, which the tests read after each gesture.
 * The narrow phone replaces the viewport of the general one and keeps its other settings.
 */
import { expect, PHONE, test } from '../support/test.ts';

test('a page keeps to one left edge, and a card is pressed as a whole but for its buttons', async ({
  app,
}) => {
  await app.openWorkbench('look');
  const sample = app.top.getByRole('region', { name: 'Page', exact: true });
  const card = sample.getByRole('listitem').first();
  const leftOf = async (selector: string) => (await sample.locator(selector).first().boundingBox())!.x;

  await card.click({ position: { x: 200, y: 100 } });
  await expect(sample.getByRole('status')).toHaveText('Vitrine de verão');
  await card.getByRole('button', { name: 'Opções' }).click();
  // The status would name the card again if the press on its button also counted as a press on the
  // card.
  await expect(sample.getByRole('status')).toHaveText('options');

  const edge = await leftOf('pm-search-box');
  expect(await leftOf('.pm-card')).toBe(edge);
  // The drawing of the icon may be off the edge by less than 3 pixels to either side, whereas the
  // card must match it exactly.
  await expect.poll(async () => Math.abs((await leftOf('pm-back-button svg')) - edge)).toBeLessThan(3);
  // The kit's own parts bring a second `ion-icon`, which here is the first to be loaded.
  await expect(sample.locator('ion-icon svg').first()).toBeVisible();
});

test.describe('on a narrow phone', () => {
  test.use({ ...PHONE, viewport: { width: 360, height: 740 } });

  test('the whole look fits and can be read, and a page is refreshed by pulling', async ({ app, page }) => {
    await app.openWorkbench('look');
    const sample = app.top.getByRole('region', { name: 'Page', exact: true });
    await expect(sample.getByText('99+')).toBeVisible();
    await app.checkAccess();
    const overflows = await app.top
      .locator('ion-content .inner-scroll')
      .evaluateAll((areas) => areas.map((area) => area.scrollWidth - area.clientWidth));
    // Without a single area found, the maximum would be -Infinity, so this also fails when the
    // selector matches nothing.
    expect(Math.max(...overflows)).toBe(0);

    await sample.getByText('3 manuais').hover();
    await page.mouse.down();
    const { x, y } = (await sample.getByText('3 manuais').boundingBox())!;
    // The pull goes 200 pixels down in ten moves, since a gesture is followed through the moves
    // between press and release.
    await page.mouse.move(x, y + 200, { steps: 10 });
    await page.mouse.up();
    await expect(sample.getByRole('status')).toHaveText('refresh');
  });

  test('a floating button offers its actions until the page beside them is tapped', async ({ app }) => {
    await app.openWorkbench('look');
    const sample = app.top.getByRole('region', { name: 'Page', exact: true });
    await sample.getByRole('button', { name: 'Responder' }).tap();
    await sample.getByRole('button', { name: 'Não se aplica' }).tap();
    await expect(sample.getByRole('status')).toHaveText('not applicable');

    // Forced, because Playwright would otherwise wait until the heading itself can receive the
    // tap, which something laid over the page prevents.
    await sample.getByRole('heading', { name: 'Manuais' }).tap({ force: true });
    await expect(sample.getByRole('button', { name: 'Não se aplica' })).toBeHidden();
  });
});
