import type { Locator, Page } from '@playwright/test';
import { FormLists } from '../../e2e/support/form-lists.ts';
import { sampleForm } from '../../e2e/support/forms.ts';
import { Recipients } from '../../e2e/support/recipients.ts';
import { ShipmentWizard } from '../../e2e/support/shipment-wizard.ts';
import { type App, DESKTOP, expect } from '../../e2e/support/test.ts';
import type { Bench } from './support/bench.ts';
import { openBranches } from './support/large-chain.ts';

const STORES = 2000;
/** The best one counts: whatever else the machine does can only add to a time. */
const ROUNDS = 3;
/** The processor of an office laptop is so many times slower. */
const SLOWDOWN = 4;
/** In milliseconds, as are the others. */
const ALLOWED = 500;
/** The browser tells of a long task a little after it. */
const MOMENT = 500;

interface LongList {
  readonly name: string;
  /** Leads to the button that shows the list. */
  readonly before: (app: App) => Promise<unknown>;
  readonly button: (app: App) => Locator;
  readonly rows: (app: App) => Locator;
}

const LISTS: readonly LongList[] = [
  {
    name: 'The stores of a checklist',
    before: async (app) => {
      const lists = new FormLists(app);
      await lists.openListing('admin');
      await lists.openDetails(sampleForm(app.server, 'begun').name);
    },
    button: (app) => app.top.locator('ion-segment-button', { hasText: 'Lojas' }),
    rows: (app) => new FormLists(app).rows,
  },
  {
    name: 'The stores step of a shipment',
    before: async (app) => {
      const wizard = new ShipmentWizard(app);
      await wizard.openNew();
      await wizard.describe('Vitrine');
      await wizard.next('Lojas');
    },
    button: (app) => new Recipients(app.top).badge('Todas as lojas'),
    rows: (app) => app.top.locator('pm-recipient-tables tbody tr'),
  },
  {
    name: 'The people of a segment',
    before: async (app) => {
      await app.open('admin');
      await app.goTo('SegmentationPage');
    },
    button: (app) => app.top.getByRole('button', { name: 'Usuários: Moda' }),
    rows: (app) => app.dialog.locator('pm-list-item'),
  },
];

/** For how long a page answers nothing while it shows the stores or the people of a large chain. */
export default async function measureLongLists(bench: Bench): Promise<void> {
  openBranches(bench.server.world.networks[0], STORES);
  for (const list of LISTS) {
    const rounds = [];
    for (let round = 0; round < ROUNDS; round++) rounds.push(await show(bench, list));
    bench.report(`${list.name}, longest freeze`, Math.min(...rounds), 'ms', { atMost: ALLOWED });
  }
}

async function show(bench: Bench, { before, button, rows }: LongList): Promise<number> {
  const app = await bench.newWindow(DESKTOP);
  await before(app);
  const freeze = await longestFreeze(app.page, async () => {
    await button(app).click();
    await expect.poll(() => rows(app).count(), { timeout: 60_000 }).toBeGreaterThanOrEqual(STORES);
  });
  await app.page.close();
  return freeze;
}

/** In milliseconds, on a slow processor. */
async function longestFreeze(page: Page, act: () => Promise<void>): Promise<number> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const longest = await page.evaluateHandle(() => {
    const freeze = { duration: 0 };
    new PerformanceObserver((list) => {
      for (const { duration } of list.getEntries()) freeze.duration = Math.max(freeze.duration, duration);
    }).observe({ type: 'longtask' });
    return freeze;
  });
  await act();
  await page.waitForTimeout(MOMENT);
  return longest.evaluate(({ duration }) => duration);
}
