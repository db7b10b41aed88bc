import type { Page } from '@playwright/test';
import type { Bench } from './support/bench.ts';
import { usedMemory } from './support/memory.ts';

/** What a hundred rounds may leave behind, in kB: the browser keeps a note of each address that was shown. */
const ALLOWED_GROWTH = 100;

export default async function measureNavigation(bench: Bench): Promise<void> {
  const { page, server } = await bench.newWindow({ forMemory: true, reducedMotion: 'reduce' });
  await page.goto(`${server.address}/workbench/`);
  await goRound(page, 20);
  const before = await usedMemory(page);
  await goRound(page, 100);
  const growth = (await usedMemory(page)) - before;
  bench.report('Memory left by 100 pages and dialogs', growth, 'kB', { atMost: ALLOWED_GROWTH });
}

/** Opens a page and a dialog and leaves both, as often as said. */
async function goRound(page: Page, times: number): Promise<void> {
  for (let round = 0; round < times; round++) {
    await page.getByRole('button', { name: 'Open page 1' }).click();
    await page.getByRole('heading', { name: 'Page 1' }).waitFor();
    await page.locator('page-sample').getByRole('button', { name: 'Open dialog' }).click();
    await page.getByRole('button', { name: 'Blue' }).click();
    await page.locator('ion-modal').waitFor({ state: 'detached' });
    await page.locator('page-sample').getByRole('button', { name: 'Back' }).click();
    await page.locator('page-sample').waitFor({ state: 'detached' });
  }
}
