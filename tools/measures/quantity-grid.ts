import type { Locator } from '@playwright/test';
import { ShipmentWizard } from '../../e2e/support/shipment-wizard.ts';
import { sampleShipment } from '../../e2e/support/shipments.ts';
import { DESKTOP } from '../../e2e/support/test.ts';
import { Recipients } from '../../e2e/support/recipients.ts';
import type { Bench } from './support/bench.ts';

/** The large grid's times, in percent of the small one's. */
const ALLOWED = { showing: 1000, key: 150 };
const ROUNDS = 5;
/** By which the wizard delays a press on one of its steps (milliseconds). */
const STEP_PAUSE = 700;
/** Down past the rows that are drawn, and sideways. */
const KEYS = Array.from({ length: 30 }, (_, at) => ['1', '2', at % 3 ? 'Enter' : 'Tab']).flat();

/** How long the quantity grid takes to show, and to answer a key, with 500 stores by 50 items against 10 by 10. */
export default async function measureQuantityGrid(bench: Bench): Promise<void> {
  const small = await timeGrid(bench, 10, 10);
  const large = await timeGrid(bench, 500, 50);
  for (const [figure, name] of [
    ['showing', 'Showing the quantity grid'],
    ['key', 'A key in the quantity grid'],
  ] as const) {
    bench.report(`${name}, 10 by 10`, small[figure], 'ms');
    bench.report(`${name}, 500 by 50`, large[figure], 'ms');
    bench.report(`${name}, large against small`, (100 * large[figure]) / small[figure], '%', {
      atMost: ALLOWED[figure],
    });
  }
}

async function timeGrid(bench: Bench, stores: number, items: number) {
  const app = await bench.newWindow(DESKTOP);
  const [network] = app.server.world.networks;
  const wizard = new ShipmentWizard(app);
  const name = `${stores} x ${items}`;
  await wizard.openNew();
  await wizard.describe(name);
  await wizard.next('Lojas');
  const shipment = sampleShipment(network, name);
  shipment.chooseItems(sampleShipment(network, 'Nova identidade visual').items.slice(0, items));
  const group = network.groups
    .filter((one) => one.stores.length >= stores)
    .toSorted((a, b) => a.stores.length - b.stores.length)[0];
  await new Recipients(app.top).choose(group.name);
  for (let row = stores; row < group.stores.length; row++)
    await app.top.getByRole('switch').nth(row).uncheck();
  await wizard.next('itens');

  const times = [];
  for (let round = 0; round < ROUNDS; round++) {
    await wizard.jumpTo('Descrição');
    times.push((await timeShowing(wizard.step('itens'))) - STEP_PAUSE);
  }

  await wizard.cell(0, 0).click();
  const began = performance.now();
  for (const key of KEYS) {
    await app.page.keyboard.press(key);
    await app.page.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn))));
  }
  const key = (performance.now() - began) / KEYS.length;
  await app.page.close();
  return { showing: times.toSorted((a, b) => a - b)[Math.floor(ROUNDS / 2)], key };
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
