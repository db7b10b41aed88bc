import type { Locator, Page } from '@playwright/test';
import { ShipmentWizard } from '../../e2e/support/shipment-wizard.ts';
import { sampleShipment } from '../../e2e/support/shipments.ts';
import { DESKTOP } from '../../e2e/support/test.ts';
import { Recipients } from '../../e2e/support/recipients.ts';
import type { Bench } from './support/bench.ts';

interface Grid {
  readonly page: Page;
  readonly wizard: ShipmentWizard;
}

/** The large grid's times, in percent of the small one's. */
const ALLOWED = { showing: 1000, key: 150 };
const ROUNDS = 5;
/** Down past the rows that are drawn, and sideways. */
const KEYS = Array.from({ length: 30 }, (_, at) => ['1', '2', at % 3 ? 'Enter' : 'Tab']).flat();

/** How long the quantity grid takes to show, and to answer a key, with 500 stores by 50 items against 10 by 10. */
export default async function measureQuantityGrid(bench: Bench): Promise<void> {
  const grids = [await openGrid(bench, 10, 10), await openGrid(bench, 500, 50)];
  const compare = (name: string, [small, large]: number[], atMost: number) => {
    bench.report(`${name}, 10 by 10`, small, 'ms');
    bench.report(`${name}, 500 by 50`, large, 'ms');
    bench.report(`${name}, large against small`, (100 * large) / small, '%', { atMost });
  };

  const showing = await inTurns(grids, ROUNDS, async ({ wizard }) => {
    await wizard.jumpTo('Descrição');
    return timeShowing(wizard.step('itens'));
  });
  compare('Showing the quantity grid', showing, ALLOWED.showing);

  for (const { wizard } of grids) await wizard.cell(0, 0).click();
  const key = await inTurns(grids, KEYS.length, ({ page }, round) => timeKey(page, KEYS[round]));
  compare('A key in the quantity grid', key, ALLOWED.key);
}

/** The mean time of each grid. They take turns, so that whatever else the machine does slows both alike. */
async function inTurns(
  grids: Grid[],
  rounds: number,
  time: (grid: Grid, round: number) => Promise<number>,
): Promise<number[]> {
  const means = grids.map(() => 0);
  for (let round = 0; round < rounds; round++) {
    for (const [at, grid] of grids.entries()) means[at] += (await time(grid, round)) / rounds;
  }
  return means;
}

async function openGrid(bench: Bench, stores: number, items: number): Promise<Grid> {
  const app = await bench.newWindow(DESKTOP);
  const [network] = app.server.world.networks;
  const wizard = new ShipmentWizard(app);
  const name = `${stores} x ${items}`;
  await wizard.openNew();
  await wizard.describe(name);
  await wizard.next('Lojas');
  sampleShipment(network, name).chooseItems(
    sampleShipment(network, 'Nova identidade visual').items.slice(0, items),
  );
  const [group] = network.groups
    .filter((one) => one.stores.length >= stores)
    .toSorted((a, b) => a.stores.length - b.stores.length);
  await new Recipients(app.top).choose(group.name);
  for (let row = stores; row < group.stores.length; row++)
    await app.top.getByRole('switch').nth(row).uncheck();
  await wizard.next('itens');
  return { page: app.page, wizard };
}

/** To the end of the frame that follows the key, the test driver included. */
async function timeKey(page: Page, key: string): Promise<number> {
  const pressed = performance.now();
  await page.keyboard.press(key);
  await page.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn))));
  return performance.now() - pressed;
}

/** From the press to the end of the frame that shows the fields. */
function timeShowing(step: Locator): Promise<number> {
  return step.evaluate(
    (button: HTMLElement) =>
      new Promise<number>((resolve) => {
        const pressed = performance.now();
        const look = () => {
          if (document.getElementById('quantity-0-0')) setTimeout(() => resolve(performance.now() - pressed));
          else requestAnimationFrame(look);
        };
        button.click();
        requestAnimationFrame(look);
      }),
  );
}
