import { computed, effect, inject, Injectable, InjectionToken } from '@angular/core';
import { CONFIG } from '@/config/config';
import type { RealtimeItem } from '@/interfaces/chat/chat';
import { SessionService } from '@/providers/session/session.service';
import type { Cancel, Items, RealtimeClient } from './realtime-client';

export const CREATE_REALTIME_CLIENT = new InjectionToken('Loads the library and makes its client', {
  factory: () => createClient,
});

/**
 * The one gateway to the hosted database in which the chat lives. Its client is loaded and signed in by the first
 * operation. A read gives null where it finds nothing, and fails after a few seconds without a line. A listener
 * tells of no failure, and ends by the function that it returns, or with the session.
 */
@Injectable({ providedIn: 'root' })
export class RealtimeService {
  private readonly createClient = inject(CREATE_REALTIME_CLIENT);
  private readonly listeners = new Set<Cancel>();
  private client: RealtimeClient | null = null;
  private starting: Promise<RealtimeClient> | null = null;

  constructor() {
    const session = inject(SessionService);
    const isSignedIn = computed(() => session.user() !== null);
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
  async updateValue(path: string, fields: object): Promise<void> {
    return (await this.init()).updateValue(path, fields);
  }

  /** Gives the new child's path, whose key sorts after all before. Without a line it fails, and writes nothing later. */
  async addValue(path: string, record: object): Promise<string> {
    return (await this.init()).addValue(path, record);
  }

  /**
   * The same for a record that must not be lost for want of a line: null says that the record is written, once, when the line
   * is back. `onLost` runs if it is refused then.
   */
  async addOrQueueValue(path: string, record: object, onLost: () => void): Promise<string | null> {
    return (await this.init()).addOrQueueValue(path, record, onLost);
  }

  async getValue<Stored extends object>(path: string): Promise<RealtimeItem<Stored> | null> {
    return (await this.init()).getValue(path);
  }

  /** The last `size` children, or the last before `endAtKey`, the oldest first. */
  async getValuePaginated<Stored extends object>(
    path: string,
    endAtKey: string | null | undefined,
    size: number,
  ): Promise<Items<Stored> | null> {
    return (await this.init()).getValuePaginated(path, endAtKey, size);
  }

  /** Children without the field count as the least. */
  async getValueOrderBy<Stored extends object>(
    path: string,
    orderBy: keyof Stored & string,
    sort: 'asc' | 'desc' = 'asc',
    limit?: number,
  ): Promise<Items<Stored> | null> {
    return (await this.init()).getValueOrderBy(path, orderBy, sort, limit);
  }

  async findBy<Stored extends object>(
    path: string,
    field: keyof Stored & string,
    value: string | number | boolean,
    limit?: number,
  ): Promise<Items<Stored> | null> {
    return (await this.init()).findBy(path, field, value, limit);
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
