import { TestBed } from '@angular/core/testing';
import { IDBFactory } from 'fake-indexeddb';
import { promisifyRequest } from 'idb-keyval';
import { StorageService } from './storage.service';

beforeEach(() => vi.stubGlobal('indexedDB', new IDBFactory()));

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it('works in a database that an earlier version has left', async () => {
  const opening = indexedDB.open('__pelomar');
  opening.onupgradeneeded = () => opening.result.createObjectStore('older');
  (await promisifyRequest(opening)).close();

  const storage = TestBed.inject(StorageService);
  await storage.setToken('t-1');
  expect(await storage.getToken()).toBe('t-1');
});

it('finds the session again, by one new connection, when the browser has closed the database', async () => {
  const storage = TestBed.inject(StorageService);
  const open = vi.spyOn(indexedDB, 'open');
  await storage.setToken('t-1');
  for (const { value } of open.mock.results) (value as IDBOpenDBRequest).result.close();
  open.mockClear();
  expect(await Promise.all([storage.getToken(), storage.getToken()])).toEqual(['t-1', 't-1']);
  expect(open).toHaveBeenCalledOnce();
});

it('finds the session again when the connection is lost while it is read', async () => {
  const storage = TestBed.inject(StorageService);
  await storage.setToken('t-1');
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
  expect(await storage.getToken()).toBeNull();
});
