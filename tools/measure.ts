import { chromium, type Page } from '@playwright/test';
import { App, DESKTOP, PHONE } from '../e2e/support/test.ts';
import { startServer } from '../server/server.ts';
import { ensureBrowser, findBrowser } from './browser.ts';
import { firstPageSize } from './first-page.ts';
import { measureDrawingExport, measureDrawingMemory } from './measures/drawing.ts';
import { usedMemory } from './measures/memory.ts';
import { measureGroupChoice } from './measures/recipients.ts';
import { measureTaskPhotos } from './measures/task-photos.ts';
import { builds, together } from './steps.ts';

/** What a hundred rounds may leave behind, in kB: the browser keeps a note of each address that was shown. */
const ALLOWED_GROWTH = 100;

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

ensureBrowser();
await together(...builds());
const server = await startServer({ quiet: true });
const browser = await chromium.launch({ executablePath: findBrowser() });
// Machine code that the engine makes on its way would count as growth.
const interpreting = await chromium.launch({ executablePath: findBrowser(), args: ['--js-flags=--jitless'] });

const first = await browser.newPage();
const size = await firstPageSize(first, server.address, 'page-onboarding');
const started = performance.now();
await first.reload();
await first.locator('page-onboarding').waitFor();
console.log(
  `First page: ${size.toFixed(0)} kB compressed, shown after ${(performance.now() - started).toFixed(0)} ms`,
);

const page = await interpreting.newPage({ reducedMotion: 'reduce' });
await page.goto(`${server.address}/workbench/`);
await goRound(page, 20);
const before = await usedMemory(page);
await goRound(page, 100);
const after = await usedMemory(page);
console.log(`Memory: ${before.toFixed(0)} kB, after 100 times a page and a dialog ${after.toFixed(0)} kB`);

await measureDrawingExport(new App(await browser.newPage(), server));
await measureDrawingMemory(new App(await interpreting.newPage({ reducedMotion: 'reduce' }), server));
await measureTaskPhotos(new App(await browser.newPage(PHONE), server));
await measureGroupChoice(new App(await browser.newPage({ viewport: DESKTOP.viewport }), server));

await Promise.all([browser.close(), interpreting.close()]);
await server.close();
if (after - before > ALLOWED_GROWTH) throw new Error('Pages or dialogs stay in memory after they were left');
