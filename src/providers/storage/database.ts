import { createStore, promisifyRequest, type UseStore } from 'idb-keyval';

const DATABASE = '__pelomar';
const TABLE = 'keyvalue';

/** The table of the device's database in which the application keeps everything, by key. */
export function openDatabase(): UseStore {
  let table = createStore(DATABASE, TABLE);
  const ready = ensureTable();
  return async (mode, work) => {
    await ready;
    const present = table;
    return present(mode, work).catch((error: unknown) => {
      // A full device stays full.
      if ((error as Error).name === 'QuotaExceededError') throw error;
      // Safari closes a connection at times, and without another the user would pass for signed out.
      if (table === present) table = createStore(DATABASE, TABLE);
      return table(mode, work);
    });
  };
}

/** Another version of the application may have left the database without the table. */
async function ensureTable(): Promise<void> {
  const { version, hasTable } = await open();
  if (!hasTable) await open(version + 1);
}

async function open(version?: number): Promise<{ readonly version: number; readonly hasTable: boolean }> {
  const opening = indexedDB.open(DATABASE, version);
  opening.onupgradeneeded = () => opening.result.createObjectStore(TABLE);
  const database = await promisifyRequest(opening);
  const found = { version: database.version, hasTable: database.objectStoreNames.contains(TABLE) };
  database.close();
  return found;
}
