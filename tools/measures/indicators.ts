/*
 * Measures the charts of the indicators page: their library must not load with the home, must load
 * once with the first chart, and repeated filtering must leave no canvases or listeners behind.
 * The steps build on each other in one window, so their order cannot change.
 */
import type { App } from '../../e2e/support/test.ts';
import type { Bench } from './support/bench.ts';
import { liveCanvases, liveListeners } from './support/memory.ts';

const CHANGES = 50;

export default async function measureIndicators(bench: Bench): Promise<void> {
  const app = await bench.newWindow({ reducedMotion: 'reduce' });
  const { page } = app;
  const libraries: string[] = [];
  // Set before the app opens, or the scripts of the start would go unseen.
  page.on('response', async (answer) => {
    if (answer.url().endsWith('.js') && (await answer.text()).includes('chartjs'))
      libraries.push(answer.url());
  });

  await app.open('admin');
  await app.see('HomePage');
  await page.waitForLoadState('networkidle');
  bench.report('Chart libraries before the first chart', libraries.length, 'files', { atMost: 0 });

  await app.goTo('DashReportPage');
  // Five changes come before the counts below, so that what the first charts set up once is not
  // taken for a leak.
  await changeFilter(app, 5);
  // The lower limit also proves that the library is still recognised by its word, without which
  // the zero above would mean nothing.
  bench.report('Chart libraries after it', libraries.length, 'files', { atLeast: 1, atMost: 1 });

  const canvases = await liveCanvases(page);
  const listeners = await liveListeners(page);
  await changeFilter(app, CHANGES);
  const left = {
    canvases: (await liveCanvases(page)) - canvases,
    listeners: (await liveListeners(page)) - listeners,
  };
  bench.report(`Charts left by ${CHANGES} changes of the filter`, left.canvases, 'canvases', { atMost: 0 });
  bench.report(`Listeners left by them`, left.listeners, 'listeners', { atMost: 0 });
}

/** Applying the filter asks for all figures anew, also where it is the same. */
async function changeFilter(app: App, times: number): Promise<void> {
  for (let change = 0; change < times; change++) {
    await app.top.getByRole('button', { name: 'Aplicar filtros' }).click();
    await app.dialog.getByRole('button', { name: 'Aplicar filtros' }).click();
    await app.seeNoDialog();
    // Waits for the second canvas, as the index starts at zero.
    await app.top.locator('pm-summary-tab canvas').nth(1).waitFor();
  }
  await app.page.waitForLoadState('networkidle');
}
