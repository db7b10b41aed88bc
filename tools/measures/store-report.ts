/*
 * Tells how much memory stays in use after many changes of a report's filter. Some changes come
 * before the first heap reading, so that what is only set up once does not count as growth.
 */
import { dialogsFetched } from '../../e2e/support/requests.ts';
import { type App, PHONE } from '../../e2e/support/test.ts';
import type { Bench } from './support/bench.ts';
import { usedMemory } from './support/memory.ts';

const CHANGES = 50;

export default async function measureStoreReport(bench: Bench): Promise<void> {
  const app = await bench.newWindow({ ...PHONE, forMemory: true, reducedMotion: 'reduce' });
  const dialogs = dialogsFetched(app.page);
  await app.open('loja');
  await app.goTo('DashboardPage');
  // They would count as left behind.
  await dialogs;
  // Both counts are even, so each reading follows a choice of "Semana": of changes 0 to 9, the
  // last is odd.
  await changePeriod(app, 10);
  const before = await usedMemory(app.page);
  await changePeriod(app, CHANGES);
  const growth = (await usedMemory(app.page)) - before;
  bench.report(`Memory left by ${CHANGES} changes of a store report's filter`, growth, 'kB', { atMost: 100 });
}

async function changePeriod({ top, dialog, page }: App, times: number): Promise<void> {
  const period = top.locator('pm-dash-tags-filters button').last();
  for (let change = 0; change < times; change++) {
    // Awaited from before the clicks, or a quick answer could be missed.
    const figures = page.waitForResponse(/indicators\/manuals/);
    await period.click();
    await dialog.getByRole('button', { name: change % 2 ? 'Semana' : 'Ano' }).click();
    await figures;
    await dialog.waitFor({ state: 'detached' });
  }
}
