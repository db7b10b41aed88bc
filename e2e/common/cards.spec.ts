/*
 * Checks the text of the people cards, an equal height for long and short names, and that their
 * pictures have really loaded.
 */
import { expect, test } from '../support/test.ts';

test('cards of people show the role, else the place, and never miss a picture', async ({ app }) => {
  await app.openWorkbench('cards');
  const cards = app.top.locator('info-profile');
  await expect(cards).toHaveText([
    /^Mariana de Albuquerque .*Loja$/,
    /^Rui Prado Shopping Horizonte/,
    /^\s*$/,
    /^\s*$/,
  ]);
  // One line each, however long the name.
  const heights = await cards.evaluateAll((elements) => elements.map((element) => element.clientHeight));
  expect(heights[0]).toBe(heights[1]);
  for (const picture of await app.top.getByRole('presentation').all()) {
    // A picture that failed to load has a natural width of 0, though its element is there.
    expect(await picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
  }
  await app.checkAccess();
});
