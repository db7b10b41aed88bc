import type { Page } from '@playwright/test';

/** A finger draws the page's content down, far enough to refresh it. */
export async function pullDown(page: Page): Promise<void> {
  const device = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...at: number[]) =>
    device.send('Input.dispatchTouchEvent', { type, touchPoints: at.map((y) => ({ x: 200, y })) });
  await touch('touchStart', 200);
  for (let y = 210; y <= 400; y += 10) await touch('touchMove', y);
  await touch('touchEnd');
}
