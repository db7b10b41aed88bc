import { initializeApp } from '@firebase/app';
import {
  type Auth,
  connectAuthEmulator,
  indexedDBLocalPersistence,
  initializeAuth,
  signInAnonymously,
} from '@firebase/auth';
import {
  type Database,
  type DataSnapshot,
  endAt,
  equalTo,
  forceWebSockets,
  get,
  getDatabase,
  limitToFirst,
  limitToLast,
  onChildAdded,
  onChildChanged,
  onValue,
  orderByChild,
  orderByKey,
  push,
  query,
  type QueryConstraint,
  ref,
  startAt,
  update,
} from '@firebase/database';
import type { RealtimeItem } from '../../interfaces/chat/chat';

export type Cancel = () => void;
export type Items<Stored extends object> = RealtimeItem<Stored>[];

/** The only file that knows the library of the hosted database, and loads it. Reach it through `RealtimeService`. */
export class RealtimeClient {
  private readonly auth: Auth;
  private readonly database: Database;

  /** Only the local server's settings have `authEmulatorUrl`: it answers the sign-in too. */
  constructor(settings: Readonly<Record<string, unknown>>) {
    const app = initializeApp(settings);
    // The library's other ways, long polling and `getAuth`, load foreign scripts, which the content policy forbids.
    forceWebSockets();
    this.auth = initializeAuth(app, { persistence: indexedDBLocalPersistence });
    const { authEmulatorUrl } = settings;
    if (typeof authEmulatorUrl === 'string')
      connectAuthEmulator(this.auth, authEmulatorUrl, { disableWarnings: true });
    this.database = getDatabase(app);
  }

  async signIn(): Promise<void> {
    await signInAnonymously(this.auth);
  }

  onValue<Stored extends object>(path: string, callback: (children: Items<Stored>) => void): Cancel {
    return onValue(this.query(path, orderByKey()), (node) => callback(childrenOf(path, node)));
  }

  onValueAdded<Stored extends object>(
    path: string,
    startAtKey: string | null | undefined,
    callback: (child: RealtimeItem<Stored>) => void,
  ): Cancel {
    return onChildAdded(this.query(path, orderByKey(), startAtKey ? startAt(startAtKey) : null), (child) => {
      if (child.key !== startAtKey) callback(itemOf(`${path}/${child.key}`, child));
    });
  }

  onValueUpdated<Stored extends object>(
    path: string,
    callback: (child: RealtimeItem<Stored>) => void,
  ): Cancel {
    return onChildChanged(this.query(path, orderByKey()), (child) =>
      callback(itemOf(`${path}/${child.key}`, child)),
    );
  }

  updateValue(path: string, fields: object): Promise<void> {
    return update(ref(this.database, path), withoutUndefined(fields));
  }

  async addValue(path: string, record: object): Promise<string> {
    const { key } = await push(ref(this.database, path), withoutUndefined(record));
    return `${path}/${key}`;
  }

  async getValue<Stored extends object>(path: string): Promise<RealtimeItem<Stored> | null> {
    const node = await get(ref(this.database, path));
    return node.exists() ? itemOf<Stored>(path, node) : null;
  }

  async getValuePaginated<Stored extends object>(
    path: string,
    endAtKey: string | null | undefined,
    size: number,
  ): Promise<Items<Stored> | null> {
    if (!endAtKey) return this.read(path, orderByKey(), limitToLast(size));
    const page = await this.read<Stored>(path, orderByKey(), endAt(endAtKey), limitToLast(size + 1));
    return page && page.slice(0, -1);
  }

  async getValueOrderBy<Stored extends object>(
    path: string,
    orderBy: string,
    sort: 'asc' | 'desc',
    limit?: number,
  ): Promise<Items<Stored> | null> {
    const limited = sort === 'asc' ? limitToFirst : limitToLast;
    const found = await this.read<Stored>(path, orderByChild(orderBy), limit ? limited(limit) : null);
    return found && sort === 'desc' ? found.reverse() : found;
  }

  findBy<Stored extends object>(
    path: string,
    field: string,
    value: string | number | boolean,
    limit?: number,
  ): Promise<Items<Stored> | null> {
    return this.read(path, orderByChild(field), equalTo(value), limit ? limitToFirst(limit) : null);
  }

  private async read<Stored extends object>(
    path: string,
    ...constraints: (QueryConstraint | null)[]
  ): Promise<Items<Stored> | null> {
    const node = await get(this.query(path, ...constraints));
    return node.exists() ? childrenOf(path, node) : null;
  }

  private query(path: string, ...constraints: (QueryConstraint | null)[]) {
    return query(ref(this.database, path), ...constraints.filter((constraint) => constraint !== null));
  }
}

function itemOf<Stored extends object>(path: string, node: DataSnapshot): RealtimeItem<Stored> {
  return { ...node.val(), key: node.key, path };
}

/** In the order of the query, which the node's value has lost. */
function childrenOf<Stored extends object>(path: string, node: DataSnapshot): Items<Stored> {
  const children: Items<Stored> = [];
  node.forEach((child) => void children.push(itemOf(`${path}/${child.key}`, child)));
  return children;
}

/** The library refuses a record that has `undefined` anywhere. */
function withoutUndefined(record: object): object {
  return JSON.parse(JSON.stringify(record));
}
