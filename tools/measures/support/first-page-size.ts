import { gzipSync } from 'node:zlib';
import type { Page } from '@playwright/test';

/** Opens `address` and gives the compressed size, in kB, of the scripts and styles that its first page needs. */
export async function firstPageSize(page: Page, address: string, shown: string): Promise<number> {
  const sizes: Promise<number>[] = [];
  page.on('response', (response) => {
    if (['script', 'stylesheet'].includes(response.request().resourceType())) {
      sizes.push(response.body().then((body) => gzipSync(body).length));
    }
  });
  await page.goto(address);
  await page.locator(shown).waitFor();
  await page.waitForLoadState('networkidle');
  return (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0) / 1000;
}
