import type { Page } from '@playwright/test';

/** A finger draws the page's content down, just far enough to refresh it: one that went on would refresh it again. */
export async function pullDown(page: Page): Promise<void> {
  const device = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...at: number[]) =>
    device.send('Input.dispatchTouchEvent', { type, touchPoints: at.map((y) => ({ x: 200, y })) });
  await touch('touchStart', 200);
  for (let y = 220; y <= 320; y += 20) await touch('touchMove', y);
  await touch('touchEnd');
}
