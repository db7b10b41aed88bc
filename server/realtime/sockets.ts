import { randomUUID } from 'node:crypto';
import type { Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import { type Auth, Rules } from './rules.ts';
import type { Database, Query, Value } from './tree.ts';

/** p: path; d: data; q: query; t: the client's number for a listener with bounds or a limit. */
interface Body {
  readonly p: string;
  readonly d: Value;
  readonly q?: Query;
  readonly t?: number;
}

/** t: "c" about the connection, "d" about data; r: the request's number; a: its action. */
interface Message {
  readonly t: 'c' | 'd';
  readonly d: { readonly r: number; readonly a: string; readonly b: Body };
}

type Listener = Body & { sent?: string };

interface Backing {
  /** Asked for with each connection, so that a test without one pays for no samples. */
  readonly database: () => Database;
  /** Whatever works on the database's side, after each write of a client. */
  readonly afterWrite: (path: string) => void;
}

interface Client {
  readonly socket: WebSocket;
  readonly listeners: Map<string, Listener>;
  auth: Auth;
}

/** s: its status; d: what was read, or why not. */
interface Answer {
  readonly s: 'ok' | 'permission_denied';
  readonly d: Value;
}

/** "unconfirmed": it is stored, and the line breaks before the client hears of it. */
type Fate = 'refused' | 'unconfirmed';

const DONE: Answer = { s: 'ok', d: {} };
const REFUSED: Answer = { s: 'permission_denied', d: 'Permission denied' };

/** Plays the hosted realtime database, as its client library speaks to it. */
export class RealtimeSockets {
  rules = new Rules();

  private readonly backing: Backing;
  private readonly clients = new Set<Client>();
  private readonly staged: { readonly fate: Fate; readonly path: RegExp }[] = [];
  private isDown = false;

  constructor(server: Server, backing: Backing) {
    this.backing = backing;
    new WebSocketServer({ server, path: '/.ws' }).on('connection', (socket, { headers }) => {
      if (this.isDown) return socket.terminate();
      backing.database().onChange = () => this.tellAll();
      const client: Client = { socket, listeners: new Map(), auth: null };
      this.clients.add(client);
      socket.on('close', () => this.clients.delete(client));
      socket.on('error', () => socket.terminate());
      onMessage(socket, ({ t, d }) => {
        if (t === 'c') return send(socket, 'c', { t: 'o', d: null });
        send(socket, 'd', { r: d.r, b: this.answer(client, d.a, d.b) });
      });
      send(socket, 'c', { t: 'h', d: { ts: Date.now(), v: '5', h: headers.host, s: randomUUID() } });
    });
  }

  /** The paths to which clients listen at this moment. */
  get listenedTo(): string[] {
    return [...this.clients].flatMap(({ listeners }) => [...listeners.values()].map(({ p }) => p));
  }

  /** Breaks every line; the clients come back by themselves. */
  disconnect(): void {
    for (const { socket } of this.clients) socket.terminate();
  }

  /** Breaks every line and takes no new one while `meanwhile` runs. */
  async whileDown(meanwhile: () => Promise<unknown>): Promise<void> {
    this.isDown = true;
    this.disconnect();
    await meanwhile();
    this.isDown = false;
  }

  /** Stages what becomes of the next write whose path fits; several calls queue up. */
  nextWrite(fate: Fate, path = /./): void {
    this.staged.push({ fate, path });
  }

  /** The actions: "g"et, "q" listen, "n" stop listening, "p"ut, "m"erge. Any token signs in. */
  private answer(client: Client, action: string, body: Body): Answer {
    if (action === 'p' || action === 'm') return this.write(client, action, body);
    const database = this.backing.database();
    const isRead = action === 'g' || action === 'q';
    if (isRead && !this.rules.allowRead(client.auth, database, body.p, body.q)) return REFUSED;
    const name = `${body.p} ${body.t}`;
    if (action === 'g') return { s: 'ok', d: database.read(body.p, body.q) };
    if (action === 'q') this.tell(client.socket, client.listeners.set(name, body).get(name)!);
    if (action === 'n') client.listeners.delete(name);
    if (action === 'auth') client.auth = {};
    return DONE;
  }

  private write({ socket, auth }: Client, action: 'p' | 'm', { p: path, d: data }: Body): Answer {
    const database = this.backing.database();
    const fields = action === 'p' ? [['', data]] : Object.entries(data ?? {});
    const values = Object.fromEntries(fields.map(([key, value]) => [`${path}/${key}`, value]));
    const place = this.staged.findIndex((staged) => staged.path.test(path));
    const fate = place < 0 ? null : this.staged.splice(place, 1)[0].fate;
    if (fate === 'refused' || !this.rules.allowWrite(auth, database, values)) return REFUSED;
    if (fate === 'unconfirmed') socket.terminate();
    database.write(values);
    this.backing.afterWrite(path);
    return DONE;
  }

  private tellAll(): void {
    for (const { socket, listeners } of this.clients)
      for (const one of listeners.values()) this.tell(socket, one);
  }

  private tell(socket: WebSocket, listener: Listener): void {
    const result = this.backing.database().read(listener.p, listener.q);
    const text = JSON.stringify(result);
    if (listener.sent === text) return;
    listener.sent = text;
    send(socket, 'd', { a: 'd', b: { p: listener.p, d: result, t: listener.t } });
  }
}

function send(socket: WebSocket, t: Message['t'], d: object): void {
  socket.send(JSON.stringify({ t, d }));
}

/** A long message comes as the number of its frames and then the frames; "0" only keeps the line open. */
function onMessage(socket: WebSocket, handle: (message: Message) => void): void {
  let missing = 0;
  let text = '';
  socket.on('message', (data) => {
    const frame = String(data);
    if (!missing && /^\d+$/.test(frame)) return void (missing = Number(frame));
    text += frame;
    if (missing && --missing) return;
    try {
      handle(JSON.parse(text));
    } catch (error) {
      // One client's nonsense must not end the server.
      console.error(error);
      socket.terminate();
    }
    text = '';
  });
}
