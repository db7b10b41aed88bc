import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { registerEndpoints } from './endpoints/index.ts';
import { type EndpointName, Refusal, Router } from './router.ts';
import { serveFile } from './static-files.ts';
import { createWorld, networkOf, type World } from './world.ts';

/** What an endpoint does the next time, in place of or around its own answer. */
export interface Staged {
  readonly status?: number;
  /** A text goes out as it is, anything else as JSON. */
  readonly body?: unknown;
  /** Milliseconds. */
  readonly delay?: number;
  /** Breaks the connection: the application gets no answer. */
  readonly drop?: boolean;
}

/** One request that reached an endpoint. */
export interface Received {
  readonly endpoint: EndpointName;
  readonly headers: IncomingMessage['headers'];
  readonly path: string;
  readonly query: URLSearchParams;
  // eslint-disable-next-line @typescript-eslint/no-explicit-any
  readonly body: any;
}

export interface LocalServer {
  readonly address: string;
  /** The state behind the endpoints; a test may look at it and change it. */
  readonly world: World;
  readonly received: readonly Received[];
  /** Stages the next answer of an endpoint; several calls queue up. */
  next(endpoint: EndpointName, staged: Staged): void;
  close(): Promise<void>;
}

interface ServerOptions {
  readonly port?: number;
  /** Where the application finds the server; its own address unless something stands in between. */
  readonly publicAddress?: string;
  readonly quiet?: boolean;
}

/** Serves the built application, the sample company's API under "/api" and its stored files under "/files". */
export async function startServer(options: ServerOptions = {}): Promise<LocalServer> {
  const router = new Router();
  registerEndpoints(router);
  const received: Received[] = [];
  const staged = new Map<EndpointName, Staged[]>();

  const server = createServer((request, response) => {
    answer(request, response).catch((error: unknown) => {
      console.error(error);
      send(response, 500, { message: 'Erro interno' });
    });
  });
  await new Promise<void>((resolve, reject) =>
    server.once('error', reject).listen(options.port ?? 0, resolve),
  );
  const address = `http://localhost:${(server.address() as AddressInfo).port}`;
  const world = createWorld(options.publicAddress ?? address, options.quiet ? () => undefined : console.log);

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const { pathname, searchParams: query } = new URL(request.url ?? '/', address);
    if (!pathname.startsWith('/api/')) return serveFile(pathname, request, response, world.uploads);
    const path = pathname.slice('/api'.length);
    const found = router.find(request.method ?? 'GET', path);
    if (!found) {
      console.error(`The local server has no endpoint ${request.method} ${path}`);
      return send(response, 404, { message: 'Endereço desconhecido' });
    }
    const { route, params } = found;
    const body = await readBody(request);
    received.push({ endpoint: route.name, headers: request.headers, path, query, body });

    const plan = staged.get(route.name)?.shift();
    if (plan?.delay) await wait(plan.delay);
    if (plan?.drop) return void request.socket.destroy();
    if (plan?.status !== undefined || plan?.body !== undefined) {
      return send(response, plan.status ?? 200, plan.body ?? '');
    }
    try {
      const user = world.sessions.get(request.headers.authorization?.replace('Bearer ', '') ?? '');
      if (!user?.active && !route.open) throw new Refusal(401, 'Sessão expirada');
      // An open endpoint takes no notice of who calls.
      const caller = user && { user, network: networkOf(world, user) };
      send(response, 200, await route.endpoint({ world, params, query, body, ...caller! }));
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      send(response, error.status, { message: error.message });
    }
  }

  return {
    address,
    world,
    received,
    next: (endpoint, plan) => staged.set(endpoint, [...(staged.get(endpoint) ?? []), plan]),
    close: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

function send(response: ServerResponse, status: number, body: unknown): void {
  const text = typeof body === 'string' ? body : JSON.stringify(body ?? '');
  response.writeHead(status, { 'Content-Type': 'application/json; charset=utf-8' }).end(text);
}

async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  return chunks.length ? JSON.parse(Buffer.concat(chunks).toString('utf8')) : undefined;
}
