/*
 * Writes a comment through the composer until it stands as the last bubble, and copies the text of
 * a bubble, once with a clipboard that works and once with one that refuses.
 */
import { expect, test } from '../support/test.ts';

test.beforeEach(({ app }) => app.openWorkbench('look'));

test('a comment is written with an emoji and sent, and its box shrinks again', async ({ app }) => {
  const composer = app.top.locator('pm-composer');
  const text = composer.getByRole('textbox');
  const send = composer.getByRole('button', { name: 'Enviar' });
  await expect(send).toBeDisabled();
  await text.fill('<b>Feito</b>\n\nAté já ');
  await composer.getByRole('button', { name: 'Emojis' }).click();
  const emoji = composer.locator('emoji-picker button').first();
  await emoji.click();
  await send.click();
  // The tags must show as plain text. The comparison folds white space, so the blank line counts
  // as a single space here.
  await expect(app.top.locator('pm-bubble').last()).toHaveText(
    `<b>Feito</b> Até já ${await emoji.textContent()}`,
  );
  await expect(text).toHaveValue('');
  await expect(text).toHaveCSS('height', '44px');
  await text.focus();
  await expect(emoji).toBeHidden();
});

test('a held text is copied, and a refusal of the clipboard is told', async ({ app, page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const bubble = app.top.locator('pm-bubble', { hasText: 'já ajustamos' });
  await bubble.hover();
  // The button stays down until the sheet shows, which makes this a hold and not a click.
  await page.mouse.down();
  await expect(app.sheet.shown).toBeVisible();
  await page.mouse.up();
  await app.sheet.choose('Copiar texto');
  await app.notice.acknowledge('Texto copiado.');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('Claro, já ajustamos.');

  await page.evaluate(
    () => void (navigator.clipboard.writeText = () => Promise.reject(new Error('Refused'))),
  );
  // A right click leads to the same sheet as a hold. By now writeText has been replaced with one
  // that rejects.
  await bubble.click({ button: 'right' });
  await app.sheet.choose('Copiar texto');
  await app.notice.acknowledge('Não foi possível copiar o texto.');
});
