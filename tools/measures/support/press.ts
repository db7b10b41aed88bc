import type { Locator, Page } from '@playwright/test';
import type { PageName } from '../../../src/util/navigation/page-types.ts';

/** After this long (milliseconds) without new code, the application has loaded ahead what it wants to. */
const QUIET = 2000;
/** So long (milliseconds) a page stays as it is once it is done. */
const MOMENT = 150;

/**
 * A line that takes 100 ms for an answer. The browser itself holds each answer back, so that code, texts and icons wait
 * like data, and what is asked for together comes together. A server that answers late would delay the data alone.
 */
export async function moveServerAway(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 100,
    downloadThroughput: -1,
    uploadThroughput: -1,
  });
}

/** Waits while the application loads code ahead: its user has had the home open for a few seconds. */
export async function codeLoadedAhead(page: Page): Promise<void> {
  const isCode = { predicate: (answer: { url(): string }) => answer.url().endsWith('.js'), timeout: QUIET };
  const comesMore = () => page.waitForEvent('response', isCode).then(Boolean, () => false);
  while (await comesMore());
}

/** Milliseconds from the press until `wanted` is shown, nothing covers the page and nothing on it is still loading. */
export function timePress(button: Locator, wanted: string): Promise<number> {
  return timeFrom('click', () => button.click(), button.page(), wanted);
}

/** The same for a page whose address is typed, whatever it shows. */
export function timeAddress(page: Page, name: PageName): Promise<number> {
  const type = () =>
    page.evaluate((hash) => {
      document.querySelector('ion-nav > .ion-page')!.classList.add('former');
      location.hash = hash;
    }, `#/${name}`);
  return timeFrom('hashchange', type, page, 'ion-nav > .ion-page:not(.former) ion-content');
}

async function timeFrom(event: string, press: () => Promise<void>, page: Page, wanted: string) {
  // The page watches itself: from outside one can only ask now and then.
  const time = page.evaluate(
    ([event, wanted, moment]) => {
      const isVisible = (selector: string) =>
        [...document.querySelectorAll(selector)].some((element) => element.checkVisibility());
      const isDone = () =>
        !document.querySelector('body[data-changing], ion-loading') &&
        !isVisible('ion-spinner, .pm-waiting') &&
        isVisible(wanted);
      return new Promise<number>((resolve) => {
        // It has to last: between two steps a page may look done for a frame or two.
        let doneAt: number | null = null;
        const look = (pressed: number) => {
          const now = performance.now();
          doneAt = isDone() ? (doneAt ?? now) : null;
          if (doneAt !== null && now - doneAt > moment) resolve(doneAt - pressed);
          else requestAnimationFrame(() => look(pressed));
        };
        addEventListener(event, ({ timeStamp }) => look(timeStamp), { capture: true, once: true });
      });
    },
    [event, wanted, MOMENT] as const,
  );
  const [milliseconds] = await Promise.all([time, press()]);
  return milliseconds;
}
