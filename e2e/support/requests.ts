import type { EndpointName } from '../../server/router.ts';
import type { LocalServer, Received } from '../../server/server.ts';

/** What has reached an endpoint so far. */
export function requestsTo({ received }: LocalServer, endpoint: EndpointName): Received[] {
  return received.filter((request) => request.endpoint === endpoint);
}

export function bodiesTo(server: LocalServer, endpoint: EndpointName): Received['body'][] {
  return requestsTo(server, endpoint).map(({ body }) => body);
}
