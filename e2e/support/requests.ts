import type { Page, Route } from '@playwright/test';
import type { EndpointName } from '../../server/router.ts';
import type { LocalServer, Received } from '../../server/server.ts';

/** What has reached an endpoint so far. */
export function requestsTo({ received }: LocalServer, endpoint: EndpointName): Received[] {
  return received.filter((request) => request.endpoint === endpoint);
}

export function bodiesTo(server: LocalServer, endpoint: EndpointName): Received['body'][] {
  return requestsTo(server, endpoint).map(({ body }) => body);
}

/** The length of the period that the latest request has asked for. */
export function daysAsked({ received }: LocalServer): number {
  const { query } = received.at(-1)!;
  const [first, last] = ['startDate', 'endDate'].map((name) => Date.parse(query.get(name) ?? ''));
  return (last - first) / 86_400_000;
}

/** Keeps the requests to an address, or only the first so many `times`, from the server until they are let go. */
export async function hold(page: Page, address: string | RegExp, options?: { readonly times: number }) {
  const held = Promise.withResolvers<void>();
  const requests: string[] = [];
  const wait = async (route: Route) => {
    requests.push(route.request().method());
    await held.promise;
    await route.continue();
  };
  await page.route(address, wait, options);
  return { requests, letGo: held.resolve };
}

/** The code of a page or dialog, known by its element, which comes before it is needed. */
export async function codeFetched(page: Page, element: string): Promise<void> {
  await page.waitForResponse(
    async (script) => script.url().endsWith('.js') && (await script.text()).includes(element),
  );
}

/** The code of the dialogs that ask and tell, which comes soon after the first page. This is its last piece. */
export const dialogsFetched = (page: Page): Promise<void> => codeFetched(page, 'modal-compare-photo');
