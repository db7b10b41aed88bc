import { PHONE } from '../../e2e/support/test.ts';
import { serveBarePage } from './support/bare-page.ts';
import type { Bench } from './support/bench.ts';
import { firstPageSize } from './support/first-page-size.ts';
import { median } from './support/median.ts';
import { slowDown } from './support/slow-phone.ts';

const STARTS = 12;
/** What the sign-in may take, in percent of the bare page. Take it anew when an update of axe-core moves the figure. */
const ALLOWED = 115;

export default async function measureStart(bench: Bench): Promise<void> {
  const { page, server } = await bench.newWindow();
  const size = await firstPageSize(page, server.address, 'page-onboarding');
  bench.report('Script and style of the first page, compressed', size, 'kB', { atMost: 250 });

  const barePage = await serveBarePage();
  const signIns: number[] = [];
  const barePages: number[] = [];
  // In turns, so that a slow or busy machine slows both.
  for (let start = 0; start < STARTS; start++) {
    signIns.push(await timeToShow(bench, server.address, tellOfSignIn));
    barePages.push(await timeToShow(bench, barePage));
  }
  const [signIn, bare] = [signIns, barePages].map(median);
  bench.report('Sign-in on a slow phone, first visit', signIn, 'ms');
  bench.report('That against a page of one library', (100 * signIn) / bare, '%', { atMost: ALLOWED });
}

/** Milliseconds from the request for a page until it tells that it is shown. */
async function timeToShow(bench: Bench, address: string, tell?: () => void): Promise<number> {
  const { page } = await bench.newWindow(PHONE);
  await slowDown(page);
  if (tell) await page.addInitScript(tell);
  const shown = page.waitForEvent('console', (message) => message.type() === 'info');
  await page.goto(address, { waitUntil: 'commit' });
  const time = Number((await shown).text());
  await page.close();
  return time;
}

/** Runs in the browser, until the form is shown with its texts and icons. A locator's script would cost more time. */
function tellOfSignIn(): void {
  const form = document.querySelector('page-onboarding:not(.ion-page-invisible) form');
  const icons = [...(form?.querySelectorAll('ion-icon') ?? [])];
  if (form && icons.every((icon) => icon.shadowRoot?.querySelector('svg'))) console.info(performance.now());
  else requestAnimationFrame(tellOfSignIn);
}
