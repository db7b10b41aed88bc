import { randomUUID } from 'node:crypto';
import type { Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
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

/** Plays the hosted realtime database, as its client library speaks to it. */
export class RealtimeSockets {
  private readonly backing: Backing;
  private readonly clients = new Map<WebSocket, Map<string, Listener>>();

  constructor(server: Server, backing: Backing) {
    this.backing = backing;
    new WebSocketServer({ server, path: '/.ws' }).on('connection', (socket, { headers }) => {
      backing.database().onChange = () => this.tellAll();
      this.clients.set(socket, new Map());
      socket.on('close', () => this.clients.delete(socket));
      socket.on('error', () => socket.terminate());
      onMessage(socket, ({ t, d }) => {
        if (t === 'c') return send(socket, 'c', { t: 'o', d: null });
        send(socket, 'd', { r: d.r, b: { s: 'ok', d: this.answer(socket, d.a, d.b) } });
      });
      send(socket, 'c', { t: 'h', d: { ts: Date.now(), v: '5', h: headers.host, s: randomUUID() } });
    });
  }

  /** The paths to which clients listen at this moment. */
  get listenedTo(): string[] {
    return [...this.clients.values()].flatMap((listeners) => [...listeners.values()].map(({ p }) => p));
  }

  /** Breaks every line; the clients come back by themselves. */
  disconnect(): void {
    for (const socket of this.clients.keys()) socket.terminate();
  }

  /** The actions: "g"et, "q" listen, "n" stop listening, "p"ut, "m"erge. */
  private answer(socket: WebSocket, action: string, body: Body): Value {
    const database = this.backing.database();
    const listeners = this.clients.get(socket)!;
    const name = `${body.p} ${body.t}`;
    if (action === 'g') return database.read(body.p, body.q);
    if (action === 'n') listeners.delete(name);
    if (action === 'q') this.tell(socket, listeners.set(name, body).get(name)!);
    if (action === 'p' || action === 'm') {
      const fields = action === 'p' ? [['', body.d]] : Object.entries(body.d ?? {});
      database.write(Object.fromEntries(fields.map(([key, value]) => [`${body.p}/${key}`, value])));
      this.backing.afterWrite(body.p);
    }
    return {};
  }

  private tellAll(): void {
    for (const [socket, listeners] of this.clients)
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
