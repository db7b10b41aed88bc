/*
 * Checks option sheets, questions and side panels: what they offer, how they are left and which
 * answer reaches their opener. Three tests are declared for the desktop and again for a phone,
 * since their outcome must be the same on both. The rest run with the default settings and look at
 * the place of the menu, the panel beside the page and what a change of root does to open
 * overlays.
 */
import { type App, expect, PHONE, test } from '../support/test.ts';

const open = (app: App, name: string) => app.top.getByRole('button', { name, exact: true }).click();
/**
 * Shows the latest answer alone, so each expected text is the outcome of the step just before it.
 */
const answer = (app: App) => app.page.locator('workbench-dialogs-sample output');

// The empty settings of the first entry change nothing, so the desktop runs with the defaults of
// the test setup.
for (const [platform, device] of [
  ['the desktop', {}],
  ['a phone', PHONE],
] as const) {
  test.describe(`on ${platform}`, () => {
    test.use(device);
    test.beforeEach(({ app }) => app.openWorkbench('look'));

    test('an option sheet offers what may be done, and one sheet leads to the next', async ({
      app,
      page,
    }) => {
      await open(app, 'option sheet');
      await expect(page.getByRole('dialog', { name: 'Vitrine <de> verão' })).toBeVisible();
      // A list of patterns must match in number and order, so a fifth entry would fail as well.
      await expect(app.sheet.entries).toHaveText([/Editar/, /Compartilhar/, /Excluir/, /Cancelar/]);
      await app.checkAccess();
      await app.sheet.choose('Compartilhar');
      await app.sheet.choose('Whatsapp');
      await expect(answer(app)).toHaveText('"whatsapp"');

      await open(app, 'option sheet');
      // The sheet must be there before the browser goes back: this step back is meant to close the
      // sheet, with the workbench still there to show the answer.
      await expect(app.sheet.shown).toBeVisible();
      await page.goBack();
      await expect(answer(app)).toHaveText('nothing');
    });

    test('a deletion wants its word, in any letter case', async ({ app, page }) => {
      await open(app, 'typed deletion');
      // Only the blank at the end makes this text wrong. Lower case is not the reason, as the
      // mixed case below is accepted.
      await app.notice.confirmByTyping('excluir manual ');
      await app.notice.acknowledge('O texto digitado não confere.');
      await expect(answer(app)).toHaveText('false');

      await open(app, 'typed deletion');
      await expect(app.notice.shown.getByRole('textbox')).toBeFocused();
      await app.checkAccess();
      // The line break is typed as Enter and sends the answer. The keys go to whatever has the
      // focus, hence the check of the field above.
      await page.keyboard.type('EXCLUIR manual\n');
      await expect(answer(app)).toHaveText('true');
    });

    test('a question lies above the loading notice that is older, and Escape declines it', async ({
      app,
      page,
    }) => {
      await open(app, 'confirmation while loading');
      await app.notice.answer('Enviar');
      await expect(answer(app)).toHaveText('true');

      await open(app, 'confirmation');
      await expect(app.notice.shown).toBeVisible();
      await page.keyboard.press('Escape');
      await expect(answer(app)).toHaveText('false');
    });
  });
}

test('the desktop has the options next to their button, within reach of the arrow keys', async ({
  app,
  page,
}) => {
  await app.openWorkbench('look');
  const button = app.top.getByRole('button', { name: 'option sheet' });
  await button.evaluate((element) => element.scrollIntoView({ block: 'start' }));
  const { x, y, height } = (await button.boundingBox())!;
  await button.press('Enter');
  await expect(app.sheet.shown).toBeVisible();
  const menu = (await app.sheet.shown.boundingBox())!;
  expect(Math.abs(menu.x - x)).toBeLessThan(16);
  // The menu may lie below or above its button, so both gaps are measured and the smaller one
  // counts. With a button from 100 to 140 and a menu that starts at 144, the gap is 4.
  expect(Math.min(Math.abs(menu.y - y - height), Math.abs(menu.y + menu.height - y))).toBeLessThan(16);

  // Up from the first entry and down again ends on the first only if the menu wraps round at its
  // ends.
  for (const key of ['ArrowUp', 'ArrowDown', 'Enter']) await page.keyboard.press(key);
  await expect(answer(app)).toHaveText('"edit"');
  await expect(button).toBeFocused();
});

test('the page stays usable beside its panel, which it replaces and closes', async ({ app, page }) => {
  await app.openWorkbench('look');
  await open(app, 'panel of manuals');
  await expect(app.dialog.locator('pm-manual-filter')).toBeVisible();
  await open(app, 'panel of spaces');
  await expect(app.dialog.locator('pm-space-filter')).toBeVisible();
  // Counts in the whole page: the first panel has to be gone, not merely covered by the second.
  await expect(page.locator('ion-modal')).toHaveCount(1);
  await open(app, 'close the panel');
  await app.seeNoDialog();
});

test('a new root closes an option sheet and a question', async ({ app, page }) => {
  await app.open('admin');
  await app.see('HomePage');
  // A change of the hash does not reload the document, so an open overlay has to be closed by the
  // application itself.
  const goTo = (name: string) => page.evaluate((hash) => (location.hash = hash), `#/${name}`);

  for (const opener of [/foto/, 'Alterar senha']) {
    await goTo('ProfilePage');
    await app.top.getByRole('button', { name: opener }).click();
    // The two openers lead to different overlays, a sheet or a question, and either will do here.
    await expect(app.sheet.shown.or(app.notice.shown)).toBeVisible();
    await goTo('NotificationsPage');
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await app.see('NotificationsPage');
  }
});
