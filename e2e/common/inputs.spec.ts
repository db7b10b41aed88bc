/*
 * Types, pastes, drags and scrolls on a workbench page, and checks what the fields show as well as
 * what the page makes of it. Within a test, most steps start from the value or position that the
 * step before left, so their order matters.
 */
import { expect, test } from '../support/test.ts';

test.beforeEach(({ app }) => app.openWorkbench('inputs'));

test('masked fields keep their form while a user types and deletes, and the form reads what is shown', async ({
  app,
  page,
}) => {
  const field = (name: string) => app.top.getByLabel(name);
  // Each key is a press of its own at the end of the field, so the mask has to cope with every
  // state in between.
  const typed = async (name: string, keys: string[]) => {
    await field(name).press('End');
    for (const key of keys) await page.keyboard.press(key);
    return field(name).inputValue();
  };
  const back = 'Backspace';

  // The letter is dropped, and the eleven digits fill the mask. A twelfth finds no room, as the
  // next line shows.
  expect(await typed('Phone', [...'12a345678901'])).toBe('(12) 34567-8901');
  expect(await typed('Phone', ['2'])).toBe('(12) 34567-8901');
  // Nine presses remove the nine digits after the area code; the signs between them cost no press
  // of their own.
  expect(await typed('Phone', Array(9).fill(back))).toBe('(12)');
  expect(await typed('Phone', [back])).toBe('(1)');
  expect(await typed('Phone', [back])).toBe('');
  // Typed in full this is (12) 34567. The cursor then goes behind the bracket, where Delete takes
  // the 1, and the other digits move up.
  expect(await typed('Phone', [...'1234567', 'Home', 'ArrowRight', 'Delete'])).toBe('(23) 4567');

  expect(await typed('Discount', [back])).toBe('-2%');
  expect(await typed('Discount', [back])).toBe('0%');
  // From 0%, the leading 0 adds nothing, 5 and 2 make -52%, and the 7 finds no room. The minus
  // comes without being typed.
  expect(await typed('Discount', ['0', '5', '2', '7'])).toBe('-52%');

  await expect(field('Price')).toHaveValue('R$ 12,50');
  // Digits enter from the right, as cents: 1250 becomes 125000, and the x is dropped.
  expect(await typed('Price', [...'00x'])).toBe('R$ 1.250,00');
  expect(await typed('Price', ['-'])).toBe('R$ -1.250,00');
  await expect(app.top.getByRole('status').first()).toHaveText('(23) 4567 / -52% / -1250');
  // The price has six digits. After the seventh press the sign and the currency are gone too, and
  // the field is empty instead of zero.
  expect(await typed('Price', Array(7).fill(back))).toBe('');
});

test('a pasted price is read as it was written elsewhere', async ({ app, context, page }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const field = app.top.getByLabel('Price');
  // The rows run in order on one field, and a paste replaces the whole price although the cursor
  // stands at its end. As the rows show, 1,234.56 has its cents behind the point, while 1.234 is a
  // whole number. A dash after a word is no minus, and a text without a price leaves the former
  // one, here -0,99.
  for (const [copied, price] of [
    ['12', 'R$ 12,00'],
    ['12,5', 'R$ 12,50'],
    ['R$ 1.234,56\n', 'R$ 1.234,56'],
    ['1234.56', 'R$ 1.234,56'],
    ['1,234.56', 'R$ 1.234,56'],
    ['1.234', 'R$ 1.234,00'],
    ['-R$ 1.234,56', 'R$ -1.234,56'],
    ['Sacola - R$ 12,50', 'R$ 12,50'],
    ['-0,99', 'R$ -0,99'],
    ['sob consulta', 'R$ -0,99'],
  ]) {
    await page.evaluate((text) => navigator.clipboard.writeText(text), copied);
    await field.press('End');
    await field.press('ControlOrMeta+v');
    await expect(field).toHaveValue(price);
  }
  await expect(app.top.getByRole('status').first()).toHaveText(/ -0\.99$/);
});

test('a text area grows with its text and shrinks again', async ({ app }) => {
  const field = app.top.getByLabel('Comment');
  const height = async () => (await field.boundingBox())!.height;
  const empty = await height();
  await field.fill('a\nb\nc');
  expect(await height()).toBeGreaterThan(empty);
  await field.fill('a\n'.repeat(20));
  // Growth stops at 119 pixels; these lines would need more.
  expect(await height()).toBe(119);
  await field.fill('');
  expect(await height()).toBe(empty);
});

test('a strip follows the mouse, and the end of a drag is no click', async ({ app, page }) => {
  const strip = app.top.locator('.strip');
  const position = () => strip.evaluate((element) => element.scrollLeft);
  const tile = strip.getByRole('button', { name: 'Tile 3', exact: true });
  // The tile's place is read anew for each drag, since the strip may have moved.
  const dragTile = async (way: number) => {
    const { x, y } = (await tile.boundingBox())!;
    await page.mouse.move(x + 60, y + 10);
    await page.mouse.down();
    await page.mouse.move(x + 60 + way, y + 10, { steps: 3 });
    await page.mouse.up();
  };
  const count = app.top.getByRole('button', { name: 'Clicked' });

  await dragTile(-50);
  // The strip moves three times as far as the mouse: 50 to the left give 150.
  expect(await position()).toBe(150);
  await page.mouse.wheel(0, 40);
  await expect.poll(position).toBe(250);
  // In one go: on a busy machine, three clicks of the mouse are no burst.
  await count.evaluate((button: HTMLElement) => [1, 2, 3].forEach(() => button.click()));
  // The burst counts as one click and the earlier drag as none. Had the drag pressed Tile 3, the
  // count would have gone on from 3.
  await expect(count).toHaveText('Clicked 1 times');

  // Pressing a tile sets the count to the tile's number.
  await tile.press('Enter');
  await expect(count).toHaveText('Clicked 3 times');
  await count.click();
  await expect(count).toHaveText('Clicked 4 times');
  // Two pixels are too few for a drag, so this is a click on Tile 3 and takes the count from 4
  // back to 3.
  await dragTile(-2);
  await expect(count).toHaveText('Clicked 3 times');
});

test('a header leaves while its page scrolls down and returns on the way up', async ({ app, page }) => {
  const header = app.top.getByRole('heading', { name: 'Header' });
  // The wheel scrolls what lies under the pointer, so that has to be over the page first.
  await app.top.getByText('Line 1', { exact: true }).hover();
  await page.mouse.wheel(0, 200);
  await expect(header).not.toBeInViewport();
  // The page is still far from its top; a small way up is enough.
  await page.mouse.wheel(0, -50);
  await expect(header).toBeInViewport();
});

test.describe('markup from outside', () => {
  // A browser may report a handler that it blocked as soon as it reads the markup, before that is cleaned.
  test.use({ expectedErrors: [/^Executing inline event handler violates/] });

  test('keeps its formatting and loses what could run', async ({ app }) => {
    await app.top.getByRole('button', { name: 'Markup from outside' }).click();
    const text = app.top.getByText('Promoção de verão');
    // The colour shows that cleaning keeps the style and does not reduce the markup to bare text.
    await expect(text).toHaveCSS('color', 'rgb(198, 35, 35)');
    expect(await text.getAttribute('onclick')).toBeNull();
  });
});
