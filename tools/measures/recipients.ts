import type { Locator } from '@playwright/test';
import { draft } from '../../e2e/support/manuals.ts';
import { ManualWizard } from '../../e2e/support/manual-wizard.ts';
import { Recipients } from '../../e2e/support/recipients.ts';
import { DESKTOP } from '../../e2e/support/test.ts';
import type { Bench } from './support/bench.ts';
import { median } from './support/median.ts';

/** In milliseconds. */
const ALLOWED = 100;
const ROUNDS = 5;

/** How long the wizard takes, as a rule, to list the largest group's stores. */
export default async function measureGroupChoice(bench: Bench): Promise<void> {
  const app = await bench.newWindow(DESKTOP);
  const [network] = app.server.world.networks;
  const { manual } = draft(network, { groups: [], stores: [] });
  const wizard = new ManualWizard(app, { skipsPauses: false });
  await wizard.openStored(manual.id);
  await wizard.next('Lojas');

  const recipients = new Recipients(app.top);
  const badge = recipients.badge(network.groups.find(({ isAll }) => isAll)!.name);
  const times = [];
  for (let round = 0; round < ROUNDS; round++) {
    times.push(await timeChoice(badge));
    await wizard.waitFor(badge);
    await badge.click();
  }
  const choice = `Choosing all ${network.stores.length} stores among ${network.groups.length} groups`;
  bench.report(choice, median(times), 'ms', { atMost: ALLOWED });
}

/** From the press, over the local server's answer, to the end of the frame that shows the group's stores. */
function timeChoice(badge: Locator): Promise<number> {
  return badge.evaluate(
    (button: HTMLElement) =>
      new Promise<number>((resolve) => {
        const pressed = performance.now();
        const look = () => {
          if (button.ariaPressed === 'true') setTimeout(() => resolve(performance.now() - pressed));
          else requestAnimationFrame(look);
        };
        button.click();
        requestAnimationFrame(look);
      }),
  );
}
