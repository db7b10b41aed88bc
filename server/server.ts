import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { keepChatIndex } from './company/chat/chat-index.ts';
import { chatsOf } from './company/chat/chats.ts';
import { storeOf } from './company/network.ts';
import { answerSignIn } from './realtime/sign-in.ts';
import { RealtimeSockets } from './realtime/sockets.ts';
import { orRefuse, Refusal } from './refusal.ts';
import { type Caller, type EndpointName, loadRouter } from './router.ts';
import { serveFile } from './static-files.ts';
import { MEGABYTE } from './uploads.ts';
import { createWorld, networkOf, type World } from './world.ts';

/** What an endpoint does the next time, in place of or around its own answer. */
export interface Staged {
  readonly status?: number;
  /** A text goes out as it is, anything else as JSON. */
  readonly body?: unknown;
  /** Milliseconds. */
  readonly delay?: number;
  /** Breaks the connection before the endpoint has done anything: the application gets no answer. */
  readonly drop?: boolean;
  /** Breaks the connection once the endpoint has done its work: what was sent is stored, and nobody hears of it. */
  readonly lost?: boolean;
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
  /** Empty unless the server `records`. */
  readonly received: readonly Received[];
  /** The lines to the chat's database, whose content is `chatsOf(world)`. */
  readonly realtime: RealtimeSockets;
  /** Stages the next answer of an endpoint; several calls queue up. */
  next(endpoint: EndpointName, staged: Staged): void;
  close(): Promise<void>;
}

interface ServerOptions {
  readonly port?: number;
  /** Where the application finds the server; its own address unless something stands in between. */
  readonly publicAddress?: string;
  readonly quiet?: boolean;
  /** Keeps every request with its body, for a test to look at. */
  readonly records?: boolean;
  /** Sends the application's texts compressed, as a customer's web server would. Tests do without. */
  readonly compresses?: boolean;
}

/** Everybody knows the sample passwords, so only this machine may reach the server. */
const LOOPBACK = '127.0.0.1';
/** The application may be served from anywhere. Its sign-in header has to be named. */
const CROSS_ORIGIN = new Headers({
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, POST, PUT, DELETE',
  'Access-Control-Allow-Headers': 'Authorization, *',
});
/** Room for a film as a data URL. */
const LARGEST_BODY = 128 * MEGABYTE;

/**
 * Serves the built application, the sample company's API under "/api", its stored files under "/files" and the
 * chat's database.
 */
export async function startServer(options: ServerOptions = {}): Promise<LocalServer> {
  const router = await loadRouter();
  const received: Received[] = [];
  const staged = new Map<EndpointName, Staged[]>();

  const server = createServer((request, response) => {
    response.setHeaders(CROSS_ORIGIN);
    if (request.method === 'OPTIONS') return void response.writeHead(204).end();
    answer(request, response).catch((error: unknown) => {
      if (error instanceof Refusal) return send(response, error.status, { message: error.message });
      console.error(error);
      send(response, 500, { message: 'Erro interno' });
    });
  });
  // A request that sets out on an idle connection while the server closes that would fail.
  server.keepAliveTimeout = 0;
  await new Promise<void>((resolve, reject) =>
    server.once('error', reject).listen(options.port ?? 0, LOOPBACK, resolve),
  );
  const address = `http://localhost:${(server.address() as AddressInfo).port}`;
  const world = createWorld(options.publicAddress ?? address, options.quiet ? () => undefined : console.log);
  const realtime = new RealtimeSockets(server, {
    database: () => chatsOf(world),
    afterWrite: (path) => keepChatIndex(chatsOf(world), world.users, path),
  });

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const { pathname, searchParams: query } = orRefuse(
      URL.parse(request.url ?? '/', address),
      'Endereço malformado',
      400,
    );
    const signIn = answerSignIn(pathname);
    if (signIn) return send(response, 200, signIn);
    if (!pathname.startsWith('/api/')) {
      const { compresses = false } = options;
      return serveFile(pathname, request, response, { uploads: world.uploads, compresses });
    }
    const path = pathname.slice('/api'.length);
    const found = router.find(request.method ?? 'GET', path);
    if (!found) {
      console.error(`The local server has no endpoint ${request.method} ${path}`);
      return send(response, 404, { message: 'Endereço desconhecido' });
    }
    const { route, params } = found;
    const body = await readBody(request);
    if (options.records) received.push({ endpoint: route.name, headers: request.headers, path, query, body });

    const plan = staged.get(route.name)?.shift();
    if (plan?.delay) await wait(plan.delay);
    if (plan?.drop) return breakConnection(request);
    if (plan?.status !== undefined || plan?.body !== undefined) {
      return send(response, plan.status ?? 200, plan.body ?? '');
    }
    const result = await route.answer({ world, params, query, rawBody: body }, callerOf(request, world));
    if (plan?.lost) return breakConnection(request);
    send(response, 200, result);
  }

  return {
    address,
    world,
    received,
    realtime,
    next: (endpoint, plan) => staged.set(endpoint, [...(staged.get(endpoint) ?? []), plan]),
    close: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
        realtime.disconnect();
      }),
  };
}

function breakConnection({ socket }: IncomingMessage): void {
  // A browser repeats, unseen, a request whose connection closes without a byte.
  socket.end('no answer\r\n\r\n');
}

function send(response: ServerResponse, status: number, body: unknown): void {
  const text = typeof body === 'string' ? body : JSON.stringify(body ?? '');
  response.writeHead(status, { 'Content-Type': 'application/json; charset=utf-8' }).end(text);
}

function callerOf({ headers }: IncomingMessage, world: World): Caller | null {
  const token = headers.authorization?.replace('Bearer ', '') ?? '';
  const session = world.sessions.get(token);
  if (!session?.user.active) return null;
  const { user, company } = session;
  const network = networkOf(world, company);
  return { token, user, network, store: storeOf(network, user) };
}

async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  let bytes = 0;
  // What is too much is read to its end all the same: a sender that is cut off never sees the refusal.
  for await (const chunk of request as AsyncIterable<Buffer>) {
    bytes += chunk.length;
    if (bytes <= LARGEST_BODY) chunks.push(chunk);
  }
  if (bytes > LARGEST_BODY) throw new Refusal(413, 'O pedido é grande demais');
  try {
    return bytes ? JSON.parse(Buffer.concat(chunks).toString('utf8')) : undefined;
  } catch {
    throw new Refusal(400, 'Pedido malformado');
  }
}
