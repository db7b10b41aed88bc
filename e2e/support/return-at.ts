import type { Page } from '@playwright/test';

/** The user comes back to the open application at a full hour of today, or of a day to come. */
export async function returnAt(page: Page, hour: number, daysLater = 0): Promise<void> {
  const time = new Date();
  time.setDate(time.getDate() + daysLater);
  await page.clock.setFixedTime(time.setHours(hour, 0));
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
}

/** The user turns to something else, such as the camera. A phone may end the application meanwhile: then reload the page. */
export async function putAway(page: Page): Promise<void> {
  await page.evaluate(() => {
    Object.defineProperty(document, 'hidden', { value: true, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
    Reflect.deleteProperty(document, 'hidden');
  });
}
