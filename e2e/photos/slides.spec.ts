/*
 * Walks through the photo slides and a photo grid in the 'look' workbench, which is opened before
 * each test. The slides test is one chain: every step starts from the slide, focus or lock that
 * the former one left, so the steps can't change places. The grid test stands by itself and
 * compares two frames.
 */
import { swipeLeft } from '../support/swipe.ts';
import { expect, test } from '../support/test.ts';

test.beforeEach(({ app }) => app.openWorkbench('look'));

test('slides are swiped, locked and moved; only near ones exist, and the height follows', async ({ app }) => {
  const slides = app.top.locator('pm-slides');
  const shown = app.top.getByLabel('Slide shown');
  const height = async () => (await slides.locator('.frame').boundingBox())!.height;
  await expect(slides.locator('.swiper-initialized')).toBeVisible();
  // The slide shown and its direct neighbours have an image: two at the first slide, three once
  // there is one on either side.
  await expect(slides.locator('img')).toHaveCount(2);
  expect(await height()).toBeCloseTo(315);

  await swipeLeft(slides);
  await expect(shown).toHaveText('2');
  await expect(slides.locator('img')).toHaveCount(3);
  // The height is read once, without retries, so the waits above have to come first.
  expect(await height()).toBeCloseTo(560);
  await app.seeNoDialog();

  // The page stays at a photo that was pressed.
  const photo = slides.getByRole('button', { name: 'Slide 2' });
  await photo.click();
  await expect(app.dialog).toBeVisible();
  await app.page.keyboard.press('Escape');
  await app.seeNoDialog();
  await expect(photo).toBeFocused();

  await app.top.getByRole('button', { name: 'Lock', exact: true }).click();
  await expect(app.top.getByRole('button', { name: 'Lock', pressed: true })).toBeVisible();
  // Locked, the swipe must not count while the button still does: 2 and one press give 3, where a
  // swipe that counted would lead on to 4.
  await swipeLeft(slides);
  await slides.getByRole('button', { name: 'Avançar' }).click();
  await expect(shown).toHaveText('3');

  await app.top.getByRole('button', { name: 'Last slide' }).click();
  await slides.scrollIntoViewIfNeeded();
  await expect(slides.getByRole('button', { name: 'Slide 6' })).toBeInViewport({ ratio: 0.9 });
  await expect(slides.getByRole('button', { name: 'Avançar' })).toBeHidden();
});

test('a photo that is lost leaves its frame as it was, with a stand-in', async ({ app }) => {
  const grid = app.top.locator('pm-photo-grid').first();
  await grid.scrollIntoViewIfNeeded();
  const lost = grid.locator('pm-photo-tile', {
    has: app.page.getByAltText('Não foi possível carregar a foto.'),
  });
  await expect(lost).toBeVisible();
  const [frame, other] = [
    await lost.boundingBox(),
    await grid.locator('pm-photo-tile').first().boundingBox(),
  ];
  expect(frame!.height).toBeCloseTo(other!.height);
});
