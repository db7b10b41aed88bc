import { computed, effect, inject, Injectable, InjectionToken } from '@angular/core';
import { CONFIG } from '@/config/config';
import { ServerSession } from '@/http-service/server-session';
import type { RealtimeItem } from '@/interfaces/chat/chat';
import { SessionService } from '@/providers/session/session.service';
import type { Cancel, Items, RealtimeClient } from './realtime-client';

export const CREATE_REALTIME_CLIENT = new InjectionToken('Loads the library and makes its client', {
  factory: () => createClient,
});

/**
 * The one gateway to the hosted database in which the chat lives. Its client is loaded and signed in by the first
 * operation. A read gives null where it finds nothing, and fails after a few seconds without a line, or with the
 * session. A listener tells of no failure, and ends by the function that it returns, or with the session.
 */
@Injectable({ providedIn: 'root' })
export class RealtimeService {
  private readonly createClient = inject(CREATE_REALTIME_CLIENT);
  private readonly session = inject(SessionService);
  private readonly serverSession = inject(ServerSession);
  private readonly listeners = new Set<Cancel>();
  private client: RealtimeClient | null = null;
  private starting: Promise<RealtimeClient> | null = null;

  constructor() {
    const isSignedIn = computed(() => this.session.user() !== null);
    effect(() => {
      if (!isSignedIn()) for (const cancel of this.listeners) cancel();
    });
  }

  getCompanyPath(companyId: number | string): string {
    return `/companies/${companyId}`;
  }

  /** All children in the order of their keys, at once and after every change below the node. */
  onValue<Stored extends object>(path: string, callback: (children: Items<Stored>) => void): Cancel {
    return this.listen((client) => client.onValue(path, callback));
  }

  /** Each child after `startAtKey`, be it there already or added later; one of our own once it is stored. */
  onValueAdded<Stored extends object>(
    path: string,
    startAtKey: string | null | undefined,
    callback: (child: RealtimeItem<Stored>) => void,
  ): Cancel {
    return this.listen((client) => client.onValueAdded(path, startAtKey, callback));
  }

  onValueUpdated<Stored extends object>(
    path: string,
    callback: (child: RealtimeItem<Stored>) => void,
  ): Cancel {
    return this.listen((client) => client.onValueUpdated(path, callback));
  }

  /** The node's other fields stay. Without a line it fails like a read, and may arrive all the same. */
  updateValue(path: string, fields: object): Promise<void> {
    return this.ask((client) => client.updateValue(path, fields));
  }

  /** Gives the new child's path, whose key sorts after all before. Without a line it fails, and writes nothing later. */
  addValue(path: string, record: object): Promise<string> {
    return this.ask((client) => client.addValue(path, record));
  }

  /**
   * The same for a record that must not be lost for want of a line: null says that the record is written, once, when the line
   * is back. `onLost` runs if it is refused then, and the session still goes on.
   */
  addOrQueueValue(path: string, record: object, onLost: () => void): Promise<string | null> {
    const isSameSession = this.session.watch();
    return this.ask((client) => client.addOrQueueValue(path, record, () => isSameSession() && onLost()));
  }

  getValue<Stored extends object>(path: string): Promise<RealtimeItem<Stored> | null> {
    return this.ask((client) => client.getValue(path));
  }

  /** The last `size` children, or the last before `endAtKey`, the oldest first. */
  getValuePaginated<Stored extends object>(
    path: string,
    endAtKey: string | null | undefined,
    size: number,
  ): Promise<Items<Stored> | null> {
    return this.ask((client) => client.getValuePaginated(path, endAtKey, size));
  }

  /** Children without the field count as the least. */
  getValueOrderBy<Stored extends object>(
    path: string,
    orderBy: keyof Stored & string,
    sort: 'asc' | 'desc' = 'asc',
    limit?: number,
  ): Promise<Items<Stored> | null> {
    return this.ask((client) => client.getValueOrderBy(path, orderBy, sort, limit));
  }

  findBy<Stored extends object>(
    path: string,
    field: keyof Stored & string,
    value: string | number | boolean,
    limit?: number,
  ): Promise<Items<Stored> | null> {
    return this.ask((client) => client.findBy(path, field, value, limit));
  }

  private ask<Answer>(operation: (client: RealtimeClient) => Promise<Answer>): Promise<Answer> {
    return this.serverSession.within(async () => operation(await this.init()));
  }

  private init(): Promise<RealtimeClient> {
    return (this.starting ??= this.start());
  }

  /** What fails is tried again by the next operation. After a second failed sign-in the database's rules decide. */
  private async start(): Promise<RealtimeClient> {
    const earlier = this.client;
    try {
      this.client = earlier ?? (await this.createClient());
      await this.client.signIn();
      return this.client;
    } catch (error) {
      console.debug(error);
      this.starting = null;
      if (earlier) return earlier;
      throw error;
    }
  }

  private listen(attach: (client: RealtimeClient) => Cancel): Cancel {
    let detach: Cancel | undefined;
    const cancel = () => {
      if (this.listeners.delete(cancel)) detach?.();
    };
    this.listeners.add(cancel);
    this.init()
      .then((client) => {
        if (this.listeners.has(cancel)) detach = attach(client);
      })
      .catch(cancel);
    return cancel;
  }
}

async function createClient(): Promise<RealtimeClient> {
  if (!CONFIG.FIREBASE) throw new Error('The configuration names no database for the chat');
  const { RealtimeClient } = await import('./realtime-client');
  return new RealtimeClient(CONFIG.FIREBASE);
}
