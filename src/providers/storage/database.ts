import { del, promisifyRequest, type UseStore } from 'idb-keyval';
import { wait } from '@/util/wait/wait';

const DATABASE = '__pelomar';
const TABLE = 'keyvalue';

/**
 * After this long (milliseconds) the application does without a database that takes up no work, and its user passes
 * for signed out. A cheap phone takes its time.
 */
const LONGEST_WAIT = 20_000;
/** A full device stays full, and a silent one silent. */
const LASTING = ['QuotaExceededError', 'TimeoutError'];

/** The table of the device's database in which the application keeps everything, by key. */
export function openDatabase(): UseStore {
  let table = connect();
  return async (mode, work) => {
    const present = table;
    const run = async () => (await table)(mode, work);
    return run().catch((error: unknown) => {
      if (LASTING.includes((error as Error).name)) throw error;
      // Safari closes a connection at times, and without another the user would pass for signed out.
      if (table === present) table = connect();
      return run();
    });
  };
}

function connect(): Promise<UseStore> {
  const silence = wait(LONGEST_WAIT).then(() => {
    throw new DOMException('The database takes up no work', 'TimeoutError');
  });
  return Promise.race([openTable(), silence]);
}

async function openTable(): Promise<UseStore> {
  const database = await open();
  const table: UseStore = async (mode, work) => {
    const store = database.transaction(TABLE, mode).objectStore(TABLE);
    const answer = work(store);
    // Safari keeps a page that is left as it is, and what it has open there would hold up all later pages.
    store.transaction.commit();
    return answer;
  };
  // Changes nothing, but waits for its turn as each change will.
  await del('', table).catch(() => undefined);
  return table;
}

async function open(version?: number): Promise<IDBDatabase> {
  const opening = indexedDB.open(DATABASE, version);
  opening.onupgradeneeded = () => opening.result.createObjectStore(TABLE);
  const database = await promisifyRequest(opening);
  if (database.objectStoreNames.contains(TABLE)) return database;
  // Another version of the application may have left the database without the table.
  database.close();
  return open(database.version + 1);
}
