/*
 * Wraps a Firebase realtime database so that its paths are read, written and listened to through
 * promises and `Cancel` functions. Single reads and updates go through `line`, which fails them
 * when the connection stays away too long, while listeners just stay attached. `addChild` writes
 * new children and `onValueAdded` reports them, and the two meet in `unconfirmed`. Snapshots leave
 * as plain items with their own key and path.
 */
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
  goOnline,
  limitToFirst,
  limitToLast,
  onChildAdded,
  onChildChanged,
  onChildRemoved,
  onValue,
  orderByChild,
  orderByKey,
  push,
  query,
  type Query,
  type QueryConstraint,
  ref,
  set,
  startAt,
  update,
} from '@firebase/database';
import type { RealtimeItem } from '../../interfaces/chat/chat';
import { Line } from './line';
import { UnconfirmedChildren } from './unconfirmed-children';

export type Cancel = () => void;
export type Items<Stored extends object> = RealtimeItem<Stored>[];

/** The only file that knows the library of the hosted database, and loads it. Reach it through `RealtimeService`. */
export class RealtimeClient {
  private readonly auth: Auth;
  private readonly database: Database;
  /**
   * The arrow reads `database` only when it is called, so the line can be built before the
   * constructor assigns that field.
   */
  private readonly line = new Line(() => goOnline(this.database));
  private readonly unconfirmed = new UnconfirmedChildren();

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
    onValue(ref(this.database, '.info/connected'), (state) => this.line.set(state.val() === true));
  }

  async signIn(): Promise<void> {
    await this.line.orFail(signInAnonymously(this.auth));
  }

  onValue<Stored extends object>(path: string, callback: (children: Items<Stored>) => void): Cancel {
    return onValue(this.query(path, orderByKey()), (node) => callback(childrenOf(path, node)));
  }

  onValueAdded<Stored extends object>(
    path: string,
    startAtKey: string | null | undefined,
    callback: (child: RealtimeItem<Stored>) => void,
  ): Cancel {
    // `startAt` includes its key, so the child that the caller already has comes again and is left
    // out below. Without a key all stored children are reported too.
    const children = this.query(path, orderByKey(), startAtKey ? startAt(startAtKey) : null);
    const queue = this.unconfirmed.queueFor(callback);
    // The library reports a local write as added before the server has confirmed it, and as
    // removed when it is refused, hence the `drop`.
    const cancels = [
      onChildAdded(children, (child) => {
        if (child.key !== startAtKey) queue.add(itemOf(`${path}/${child.key}`, child));
      }),
      onChildRemoved(children, ({ key }) => queue.drop(`${path}/${key}`)),
      queue.close,
    ];
    return () => cancels.forEach((cancel) => cancel());
  }

  onValueUpdated<Stored extends object>(
    path: string,
    callback: (child: RealtimeItem<Stored>) => void,
  ): Cancel {
    return onChildChanged(this.query(path, orderByKey()), (child) =>
      callback(itemOf(`${path}/${child.key}`, child)),
    );
  }

  /**
   * Merges: a field that is `undefined` is dropped before the write, so its stored value stays.
   */
  updateValue(path: string, fields: object): Promise<void> {
    return this.line.orFail(update(ref(this.database, path), withoutUndefined(fields)));
  }

  async addValue(path: string, record: object): Promise<string> {
    // Nothing is queued behind this wait, so when it fails nothing goes out later. The write that
    // follows it has no time limit.
    await this.line.orFail(this.line.whenUp());
    return this.addChild(path, record);
  }

  async addOrQueueValue(path: string, record: object, onLost: () => void): Promise<string | null> {
    // The write hangs on `whenUp`, so it can still start after null was returned. `carries` is
    // also true for a refused write, whose error then reaches the caller and not `onLost`.
    const write = this.line.whenUp().then(() => this.addChild(path, record));
    if (await this.line.carries(write)) return write;
    write.catch(onLost);
    return null;
  }

  async getValue<Stored extends object>(path: string): Promise<RealtimeItem<Stored> | null> {
    const node = await this.get(this.query(path));
    return node.exists() ? itemOf<Stored>(path, node) : null;
  }

  async getValuePaginated<Stored extends object>(
    path: string,
    endAtKey: string | null | undefined,
    size: number,
  ): Promise<Items<Stored> | null> {
    if (!endAtKey) return this.read(path, orderByKey(), limitToLast(size));
    // `endAt` includes its key, hence one more and the cut: of a to e, with `endAtKey` d and size
    // 2, b, c and d are read and b and c returned.
    const page = await this.read<Stored>(path, orderByKey(), endAt(endAtKey), limitToLast(size + 1));
    return page && page.slice(0, -1);
  }

  async getValueOrderBy<Stored extends object>(
    path: string,
    orderBy: string,
    sort: 'asc' | 'desc',
    limit?: number,
  ): Promise<Items<Stored> | null> {
    // The database sorts only upwards: of the values 1, 3 and 5, `desc` with a limit of 2 reads 3
    // and 5 and turns them round.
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

  /** Only with a line. A key holds its time: an earlier one would sort before where the others have begun to listen. */
  private async addChild(path: string, record: object): Promise<string> {
    // `push` without a value makes a key and writes nothing, so the path is known before the write
    // starts.
    const childPath = `${path}/${push(ref(this.database, path)).key}`;
    await this.unconfirmed.during(childPath, () => this.create(childPath, record));
    return childPath;
  }

  /**
   * The key is fresh from `push`, so a node that exists after a failure is taken for this very
   * write, and the call succeeds.
   */
  private async create(path: string, record: object): Promise<void> {
    const node = ref(this.database, path);
    try {
      await set(node, withoutUndefined(record));
    } catch (error) {
      // The library repeats a write whose confirmation was lost with the line, and the rules refuse the repetition.
      if (!(await get(node)).exists()) throw error;
    }
  }

  private get(asked: Query): Promise<DataSnapshot> {
    return this.line.orFail(get(asked));
  }

  private async read<Stored extends object>(
    path: string,
    ...constraints: (QueryConstraint | null)[]
  ): Promise<Items<Stored> | null> {
    const node = await this.get(this.query(path, ...constraints));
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
  // A truthy result would end the walk, and `push` on an array returns its new length: without
  // `void` only the first child would be kept.
  node.forEach((child) => void children.push(itemOf(`${path}/${child.key}`, child)));
  return children;
}

/** The library refuses a record that has `undefined` anywhere. */
function withoutUndefined(record: object): object {
  return JSON.parse(JSON.stringify(record));
}
