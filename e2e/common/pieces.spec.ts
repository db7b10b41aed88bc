/*
 * Works single pieces of the interface on the workbench: a calendar for a period, the pages and
 * tabs of a list, a video and a sheet that is dragged by touch. The page's clock is fixed before
 * the workbench opens, so 'today' is 10 March 2026 for each test. Several tests follow a piece
 * through a status line that shows what it has reported, and compare this with what the page
 * displays or measures.
 */
import { expect, PHONE, test } from '../support/test.ts';

test.beforeEach(async ({ app, page }) => {
  // Late in the evening, when the day of the universal time is already the next one.
  await page.clock.setFixedTime('2026-03-10T22:30:00-03:00');
  // Comes after the clock is fixed, so that the page sees the fixed day from its very start.
  await app.openWorkbench('pieces');
});

test('a period is tapped on the calendar, its last day first, across months', async ({ app, page }) => {
  const calendar = app.top.locator('pm-date-range');
  const heard = app.top.getByRole('status').first();
  const day = (name: string) => calendar.getByRole('button', { name, exact: true });
  await expect(day('10 de março')).toHaveAttribute('aria-current', 'date');
  // At 22:30 three hours behind universal time, it is already 01:30 on the 11th there. A calendar
  // that went by the universal date would offer this day.
  await expect(day('11 de março')).toBeDisabled();
  await expect(calendar.getByRole('button', { name: 'Avançar' })).toBeDisabled();
  await app.checkAccess();

  await day('10 de março').click();
  await expect(heard).toHaveText('start');
  const title = calendar.getByRole('button', { name: '2026' });
  await title.click();
  await expect(calendar.getByRole('button', { name: 'ABR' })).toBeDisabled();
  // Goes back through 2025, 2024 and 2023, waiting for each year to appear before the next click,
  // so that no click is lost on a view still changing.
  for (let year = 2025; year >= 2023; year--) {
    await calendar.getByRole('button', { name: 'Anterior' }).click();
    await expect(calendar.getByText(`${year}`, { exact: true })).toBeVisible();
  }
  await expect(calendar.getByRole('button', { name: 'Anterior' })).toBeDisabled();
  await expect(calendar.getByRole('button', { name: 'FEV' })).toBeDisabled();
  await calendar.getByRole('button', { name: 'MAR' }).click();
  // The earliest day on offer lies exactly three years before the fixed day: 10 March 2023 is
  // open, while the 9th and the whole of February are not.
  await expect(day('9 de março')).toBeDisabled();
  // The keyboard goes on from the tapped day.
  await day('12 de março').focus();
  await page.keyboard.press('ArrowLeft');
  await page.keyboard.press('ArrowLeft');
  // From the 12th the first two presses lead to the 11th and the 10th. This third one has nowhere
  // to go, since the 9th is disabled, so the focus stays on the 10th.
  await page.keyboard.press('ArrowLeft');
  await expect(day('10 de março')).toBeFocused();
  await page.keyboard.press('Enter');
  // The later day was tapped first and the earlier one second, yet the period comes out in the
  // order of the calendar.
  await expect(heard).toHaveText('start, end, 10 mar 2023 - 10 mar 2026');
  await expect(app.top.getByRole('button', { name: 'Início' })).toContainText('10 mar 2023');
});

test('the pages and tabs of a list follow the one that is asked for', async ({ app }) => {
  const footer = app.top.locator('footer-pagination');
  await footer.getByRole('button', { name: '10' }).click();
  // On page 10 the numbers offered are the first page and the last three; pages 2 to 7 are left
  // out.
  await expect(footer.getByRole('button')).toHaveText(['', '1', '8', '9', '10']);
  await expect(footer.getByRole('button', { name: '10' })).toHaveAttribute('aria-current', 'page');
  await footer.getByRole('button', { name: 'Anterior' }).click();
  // With 20 records to a page, page 9 starts at 8 × 20 + 1 = 161 and ends at 180; the last page
  // holds the remaining 7 of 187.
  await expect(footer).toContainText('Mostrando 161 - 180 de 187 REGISTROS');

  await app.top.locator('ion-segment-button').last().click();
  await expect(app.top.getByRole('tab', { selected: true })).toHaveAccessibleName('Finalizados No Mês 3');
});

test('a video plays, fills the screen and is removed while it plays', async ({ app, page }) => {
  const heard = app.top.getByRole('status').first();
  const isFull = () => page.evaluate(() => document.fullscreenElement?.tagName);
  await app.top.getByRole('button', { name: 'Video', exact: true }).click();
  await expect(heard).toContainText('playing 10.');
  const toggle = app.top.getByRole('button', { name: 'Full screen' });
  await toggle.click();
  // The browser enters full screen some time after the click, so the state is polled instead of
  // read once.
  await expect.poll(isFull).toBe('MY-VIDEO');
  // The video covers the button now.
  await toggle.dispatchEvent('click');
  await expect.poll(isFull).toBeUndefined();
  await app.top.getByRole('button', { name: 'Video', exact: true }).click();
  await expect(app.top.locator('video')).toHaveCount(0);
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('a sheet follows the finger and tells how it was let go', async ({ app, page }) => {
    const heard = app.top.getByRole('status').first();
    const sheet = app.top.locator('footer');
    const grip = sheet.getByRole('button');
    const natural = (await sheet.boundingBox())!.height;
    // Raw touches go through the DevTools protocol, which ties this test to Chromium.
    const touch = await page.context().newCDPSession(page);
    // Leaves the finger on the screen after its three moves, so that the sheet can be measured
    // before `release` lifts it.
    const drag = async (to: number) => {
      const { x, y, height } = (await grip.boundingBox())!;
      const from = y + height / 2;
      await touch.send('Input.dispatchTouchEvent', {
        type: 'touchStart',
        touchPoints: [{ x: x + 100, y: from }],
      });
      for (const part of [0.3, 0.6, 1]) {
        const point = { x: x + 100, y: from + (to - from) * part };
        await touch.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [point] });
      }
    };
    const release = () => touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });

    await drag(344);
    await expect(heard).toContainText('500px');
    expect((await sheet.boundingBox())!.height).toBe(500);
    await release();
    await expect(heard).toContainText('taller');
    // Letting go only reports the direction; the sheet itself returns to the height it had before
    // the drag.
    expect((await sheet.boundingBox())!.height).toBe(natural);

    await drag(800);
    await release();
    await expect(heard).toContainText('shorter');
  });
});
