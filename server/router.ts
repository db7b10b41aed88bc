import type { World } from './world.ts';
import type { Network } from './company/network.ts';
import type { StoredUser } from './company/users.ts';

/** One request to an endpoint that anybody may call. */
interface OpenCall {
  readonly world: World;
  /** Parts of the path that the endpoint names with ":". */
  readonly params: Readonly<Record<string, string>>;
  readonly query: URLSearchParams;
  // Bodies are whatever the application sends; each endpoint takes what it knows.
  // eslint-disable-next-line @typescript-eslint/no-explicit-any
  readonly body: any;
}

/** One request of a signed-in user. */
export interface Call extends OpenCall {
  readonly user: StoredUser;
  /** The company in which the user works, with its stores, manuals and so on. */
  readonly network: Network;
}

/** Gives the answer's body; a refusal is thrown. */
type Endpoint<Request = Call> = (call: Request) => unknown;

/** "GET /manuals/:id/get" */
export type EndpointName = `${'GET' | 'POST' | 'PUT' | 'DELETE'} /${string}`;

interface Route {
  readonly name: EndpointName;
  readonly method: string;
  readonly parts: readonly string[];
  readonly endpoint: Endpoint;
  /** Needs no session. */
  readonly open: boolean;
}

/** An answer outside 200 to 299, as the real server gives it. */
export class Refusal extends Error {
  readonly status: number;

  constructor(status: number, message = '') {
    super(message);
    this.status = status;
  }
}

/** What was looked for; a refusal where there is none. */
export function orRefuse<T>(found: T | null | undefined, message: string, status = 404): T {
  if (found == null) throw new Refusal(status, message);
  return found;
}

export class Router {
  private readonly routes: Route[] = [];

  /** An endpoint for signed-in users. */
  on(name: EndpointName, endpoint: Endpoint): void {
    this.add(name, endpoint, false);
  }

  /** An endpoint that anybody may call. */
  onOpen(name: EndpointName, endpoint: Endpoint<OpenCall>): void {
    this.add(name, endpoint, true);
  }

  /** The most literal endpoint that fits: "/manuals/home" before "/manuals/:id". */
  find(method: string, path: string): { route: Route; params: Record<string, string> } | null {
    const parts = path.split('/');
    const [found] = this.routes
      .filter((route) => route.method === method)
      .map((route) => ({ route, params: match(route.parts, parts)! }))
      .filter(({ params }) => params)
      .sort((a, b) => Object.keys(a.params).length - Object.keys(b.params).length);
    return found ?? null;
  }

  private add(name: EndpointName, endpoint: Endpoint, open: boolean): void {
    const [method, path] = name.split(' ');
    this.routes.push({ name, method, parts: path.split('/'), endpoint, open });
  }
}

function match(pattern: readonly string[], parts: readonly string[]): Record<string, string> | null {
  if (pattern.length !== parts.length) return null;
  const params: Record<string, string> = {};
  for (const [index, part] of pattern.entries()) {
    if (part.startsWith(':')) params[part.slice(1)] = decodeURIComponent(parts[index]);
    else if (part !== parts[index]) return null;
  }
  return params;
}
