/*
 * Runs `StorageService` on an in-memory IndexedDB through the troubles a device can cause: an
 * older database, lost connections, a full or closed store, and another page that blocks it. Each
 * test gets its own database factory and injects the service afterwards, so that nothing carries
 * over. Failures are brought about by spies on the IndexedDB prototypes or on `open`, and the
 * token serves as the sample value throughout.
 */
import { TestBed } from '@angular/core/testing';
import { IDBFactory } from 'fake-indexeddb';
import { promisifyRequest } from 'idb-keyval';
import { StorageService } from './storage.service';

beforeEach(() => vi.stubGlobal('indexedDB', new IDBFactory()));

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it('works in a database that an earlier version has left', async () => {
  const opening = indexedDB.open('__pelomar');
  opening.onupgradeneeded = () => opening.result.createObjectStore('older');
  // Leaves a database of version 1 without the `keyvalue` table, so the application must reopen it
  // as version 2 to create that. An unclosed connection would block this upgrade.
  (await promisifyRequest(opening)).close();

  const storage = TestBed.inject(StorageService);
  await storage.setToken('t-1');
  expect(await storage.getToken()).toBe('t-1');
});

it('finds the session again, by one new connection, when the browser has closed the database', async () => {
  const open = vi.spyOn(indexedDB, 'open');
  const storage = TestBed.inject(StorageService);
  await storage.setToken('t-1');
  // Closes each connection opened so far behind the service's back; the next transaction on it
  // throws.
  for (const { value } of open.mock.results) (value as IDBOpenDBRequest).result.close();
  open.mockClear();
  // Both reads fail on the same connection, but only the first to notice replaces it; the second
  // finds the new one in place. Hence a single `open`.
  expect(await Promise.all([storage.getToken(), storage.getToken()])).toEqual(['t-1', 't-1']);
  expect(open).toHaveBeenCalledOnce();
});

it('finds the session again when the connection is lost while it is read', async () => {
  const storage = TestBed.inject(StorageService);
  await storage.setToken('t-1');
  // Only the first read throws. The error is not among the lasting ones, so the work is repeated
  // on a new connection and reaches the real `get`.
  vi.spyOn(IDBObjectStore.prototype, 'get').mockImplementationOnce(() => {
    throw new DOMException('The connection was lost', 'UnknownError');
  });
  expect(await storage.getToken()).toBe('t-1');
});

it('tries once to write what a full device refuses, and keeps it for the run', async () => {
  const put = vi.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(() => {
    throw new DOMException('The device is full', 'QuotaExceededError');
  });
  vi.spyOn(console, 'warn').mockReturnValue();
  const storage = TestBed.inject(StorageService);
  await storage.setToken('t-1');
  // A quota error counts as lasting and is passed on without a second attempt. The token read
  // below therefore cannot come from the database.
  expect(put).toHaveBeenCalledOnce();
  expect(await storage.getToken()).toBe('t-1');
});

it('keeps a session for the run on a device that stores nothing', async () => {
  vi.spyOn(indexedDB, 'open').mockImplementation(() => {
    throw new DOMException('The operation is insecure', 'SecurityError');
  });
  vi.spyOn(console, 'warn').mockReturnValue();
  const storage = TestBed.inject(StorageService);
  await storage.setToken('t-1');
  expect(await storage.getToken()).toBe('t-1');
  await storage.clearAndSaveCredentials();
  // Clearing must also reach what is kept for the run, as there is no database to empty.
  expect(await storage.getToken()).toBeNull();
});

it('leaves nothing open that a browser could keep with a page that is left', async () => {
  const begin = vi.spyOn(IDBDatabase.prototype, 'transaction');
  const commit = vi.spyOn(IDBTransaction.prototype, 'commit');
  const storage = TestBed.inject(StorageService);
  await storage.setToken('t-1');
  await storage.clearAndSaveCredentials();
  // The contexts are the transactions on which `commit` was called; they must match those begun,
  // in number and order.
  expect(commit.mock.contexts).toEqual(begin.mock.results.map(({ value }) => value));
});

describe('while another page holds the database', () => {
  let release: () => void;

  beforeEach(async () => {
    // Only `setTimeout` is faked, so the long wait can be skipped while other scheduling goes on.
    vi.useFakeTimers({ toFake: ['setTimeout'] });
    await TestBed.inject(StorageService).setToken('t-1');
    const database = await promisifyRequest(indexedDB.open('__pelomar'));
    const held = database.transaction('keyvalue', 'readwrite');
    // Each answer starts the next request, which keeps the transaction alive. Being a readwrite
    // one, it makes all later work on the table wait.
    const hold = () => (held.objectStore('keyvalue').get('any').onsuccess = hold);
    hold();
    release = () => held.abort();
    // Gives the test a new service with a new connection, which has to queue behind the held
    // transaction; the first one had connected before.
    TestBed.resetTestingModule();
  });

  it('waits for the session', async () => {
    const token = TestBed.inject(StorageService).getToken();
    // Stays below the limit of 20 000 milliseconds, so the connection is still waiting when the
    // table is released.
    await vi.advanceTimersByTimeAsync(15_000);
    release();
    expect(await token).toBe('t-1');
  });

  it('keeps another one for the run, after a long wait', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    const storage = TestBed.inject(StorageService);
    const token = storage.getToken();
    // Reaches the limit exactly. The timeout counts as lasting, so there is no second attempt and
    // no further wait for the writing below.
    await vi.advanceTimersByTimeAsync(20_000);
    expect(await token).toBeNull();
    await storage.setToken('t-2');
    expect(await storage.getToken()).toBe('t-2');
    // Ends the chain of requests, which would otherwise go on after the test.
    release();
  });
});
