/*
 * Cuts profile photos in the browser and checks the pixels of the picture that the server stores.
 * Each test starts on the profile page, opens the cropper with a plain photo and then saves.
 * Saving relies on the cropper's dialog being open already.
 */
import { chooseFiles, type SentFile } from '../support/files.ts';
import { lookAt, plainPhoto, type Spot } from '../support/pictures.ts';
import { type App, expect, test } from '../support/test.ts';

test.beforeEach(async ({ app, page }) => {
  await app.open('admin');
  await expect(page).toHaveURL(/#\/HomePage$/);
  await page.evaluate(() => (location.hash = '#/ProfilePage'));
  await app.see('ProfilePage');
});

async function crop(app: App, photo: SentFile): Promise<void> {
  await app.top.getByRole('button', { name: 'Trocar foto' }).click();
  await chooseFiles(app.page, () => app.sheet.choose('Escolher da galeria'), photo);
  await expect(app.dialog.locator('.cropper-crop-box')).toBeVisible();
}

/** The photo that the server then keeps for the user. */
async function save(app: App, spots: readonly Spot[]): ReturnType<typeof lookAt> {
  await app.dialog.getByRole('button', { name: 'Salvar' }).click();
  await app.notice.acknowledge('Sua foto foi alterada.');
  // Read after the notice of success, when the user's new avatar is in place.
  const { avatar } = app.server.world.users.find(({ email }) => email === 'admin@pelomar.example')!;
  return lookAt(app.page, avatar!.url, spots);
}

test('a profile photo is cut to a square and reduced, and the back button does not drop it', async ({
  app,
  page,
}) => {
  // The largest square in 4000 × 3000 has sides of 3000, which are then reduced to 1600.
  await crop(app, await plainPhoto(page, 4000, 3000));
  await app.checkAccess();
  await expect(app.dialog.locator('.cropper-point').first()).toBeHidden();
  await page.goBack();
  expect(await save(app, [[0, 0]])).toEqual({ size: '1600 × 1600', colors: ['yellow'] });
});

test('a photo that is turned and zoomed far out is saved on white', async ({ app, page }) => {
  // Turned, the wide photo stands upright as a narrow strip. At 300 pixels above the middle it is
  // still yellow, at 300 to the left there is white; without the turn these would be swapped.
  await crop(app, await plainPhoto(page, 4000, 1000));
  await app.dialog.getByRole('button', { name: 'Girar 90°' }).click();
  await app.dialog.getByRole('button', { name: '- Zoom' }).click({ clickCount: 22 });
  const { colors } = await save(app, [
    [800, 800],
    [800, 500],
    [500, 800],
  ]);
  expect(colors).toEqual(['yellow', 'yellow', 'white']);
});
