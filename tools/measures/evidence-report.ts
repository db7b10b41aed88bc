import { expect, PHONE } from '../../e2e/support/test.ts';
import type { ReportPhoto } from '../../src/interfaces/reports/report-photo.ts';
import type { Bench } from './support/bench.ts';

/** Chromium fetches a lazy photo up to 2500 px ahead: with the screen's own height, so many at most. */
const NEAR = 60;

/** The evidence report of a year shows photos before all have been asked for, and loads those near the screen. */
export default async function measureEvidenceReport(bench: Bench): Promise<void> {
  const app = await bench.newWindow(PHONE);
  const { page } = app;
  const tiles = app.top.locator('pm-photo-tile');
  const loaded = new Set<string>();
  page.on('request', (request) => {
    if (request.url().includes('?photo=')) loaded.add(request.url());
  });

  let last = 0;
  await page.route('**/approvedresources/manuals*', async (route) => {
    const response = await route.fetch();
    last = (await response.json()).data.at(-1).id;
    await route.fulfill({ response });
  });
  /** The answers with photos that are on their way, and those that wait at the gate. */
  let [coming, waiting] = [0, 0];
  let gate = Promise.withResolvers<void>();
  let isHeld: (isOfLast: boolean) => boolean;
  await page.route('**/approvedresources/evidences/**', async (route) => {
    coming++;
    if (isHeld(route.request().url().includes(`/evidences/${last}/`))) {
      waiting++;
      await gate.promise;
      waiting--;
    }
    const json: { data: ReportPhoto[] } = await (await route.fetch()).json();
    // The samples share a few files, so each photo gets an address of its own.
    const data = json.data.map((photo) => ({ ...photo, urlThumb: `${photo.urlThumb}?photo=${photo.id}` }));
    await route.fulfill({ json: { ...json, data } });
    coming--;
  });
  const apply = () => app.dialog.getByRole('button', { name: 'Aplicar filtros' }).click();

  await app.open('admin');
  await app.top.locator('pm-mobile-menu').getByRole('button', { name: 'Relatórios' }).click();
  await app.sheet.choose('Baixar fotos');
  // The last manual's photos come late, when all others are in their places.
  isHeld = (isOfLast) => isOfLast;
  await apply();
  await expect.poll(() => waiting > 0 && coming === waiting, { timeout: 30_000 }).toBe(true);
  gate.resolve();
  await expect.poll(() => coming).toBe(0);
  await expect(tiles.first()).toContainClass('shown');
  bench.report(`Loaded by a report of ${await tiles.count()} photos`, loaded.size, 'photos', {
    atMost: NEAR,
  });

  gate = Promise.withResolvers();
  isHeld = (isOfLast) => !isOfLast;
  await app.top.getByRole('button', { name: 'Filtrar' }).click();
  await apply();
  await expect.poll(() => waiting).toBeGreaterThan(0);
  await expect(tiles.first()).toContainClass('shown');
  bench.report('Answers for which its first photos do not wait', waiting, '', { atLeast: 1 });
  gate.resolve();
  await expect.poll(() => coming, { timeout: 30_000 }).toBe(0);
}
