import { expect, PHONE } from '../../e2e/support/test.ts';
import type { ReportManual } from '../../src/interfaces/reports/report-lists.ts';
import type { ReportPhoto } from '../../src/interfaces/reports/report-photo.ts';
import type { Bench } from './support/bench.ts';

/** Chromium fetches a lazy photo up to 2500 px ahead: with the screen's own height, so many at most. */
const NEAR = 60;

/** The evidence report of a year shows photos before all have been asked for, and loads those near the screen. */
export default async function measureEvidenceReport(bench: Bench): Promise<void> {
  const app = await bench.newWindow(PHONE);
  const { page } = app;
  const gate = Promise.withResolvers<void>();
  const loaded = new Set<string>();
  let last: ReportManual | undefined;
  let waiting = 0;
  await page.route('**/approvedresources/manuals*', async (route) => {
    const answer = await route.fetch();
    last = (await answer.json()).data.at(-1);
    await route.fulfill({ response: answer });
  });
  // All manuals but the last wait, and each photo gets an address of its own: the samples share a few files.
  await page.route('**/approvedresources/evidences/**', async (route) => {
    if (!route.request().url().includes(`/evidences/${last!.id}/`)) {
      waiting++;
      await gate.promise;
    }
    const json: { data: ReportPhoto[] } = await (await route.fetch()).json();
    const data = json.data.map((photo) => ({ ...photo, urlThumb: `${photo.urlThumb}?photo=${photo.id}` }));
    await route.fulfill({ json: { ...json, data } });
  });
  page.on('request', (request) => {
    if (request.url().includes('?photo=')) loaded.add(request.url());
  });

  await app.open('admin');
  await app.top.locator('pm-mobile-menu').getByRole('button', { name: 'Relatórios' }).click();
  await app.sheet.choose('Baixar fotos');
  await app.dialog.getByRole('button', { name: 'Aplicar filtros' }).click();
  const tiles = app.top.locator('pm-photo-tile');
  await expect(tiles.first()).toBeVisible();
  bench.report('Requests that the first photos of a report do not wait for', waiting, '', { atLeast: 1 });

  loaded.clear();
  gate.resolve();
  await page.waitForLoadState('networkidle');
  const count = await tiles.count();
  bench.report('Photos of the report', count, '', { atLeast: 400 });
  bench.report('Loaded of them', loaded.size, '', { atMost: NEAR });
}
