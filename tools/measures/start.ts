import { PHONE } from '../../e2e/support/test.ts';
import type { Bench } from './support/bench.ts';
import { firstPageSize } from './support/first-page-size.ts';
import { slowDown } from './support/slow-phone.ts';

const STARTS = 12;

export default async function measureStart(bench: Bench): Promise<void> {
  const { page, server } = await bench.newWindow();
  const size = await firstPageSize(page, server.address, 'page-onboarding');
  bench.report('Script and style of the first page, compressed', size, 'kB', { atMost: 250 });

  const times: number[] = [];
  for (let start = 0; start < STARTS; start++) times.push(await timeToSignIn(bench));
  // The best one: whatever else the machine does can only add to a time.
  bench.report('Sign-in on a slow phone, first visit', Math.min(...times), 'ms', { atMost: 2330 });
}

/** Milliseconds from the request for the start page until the form is shown with its texts and icons. */
async function timeToSignIn(bench: Bench): Promise<number> {
  const { page, server } = await bench.newWindow(PHONE);
  await slowDown(page);
  // The page watches itself: a locator's script would take its share of the slow processor.
  await page.addInitScript(() => {
    const look = () => {
      const form = document.querySelector('page-onboarding:not(.ion-page-invisible) form');
      const icons = [...(form?.querySelectorAll('ion-icon') ?? [])];
      if (form && icons.every((icon) => icon.shadowRoot?.querySelector('svg')))
        console.info(performance.now());
      else requestAnimationFrame(look);
    };
    look();
  });
  const shown = page.waitForEvent('console', (message) => message.type() === 'info');
  await page.goto(server.address, { waitUntil: 'commit' });
  const time = Number((await shown).text());
  await page.close();
  return time;
}
