/*
 * Runs `RealtimeService` on a fake client and a session whose user the tests change, to pin that
 * listeners and reports of loss end with their user and that a start is shared or repeated.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { SessionService } from '@/providers/session/session.service';
import { CREATE_REALTIME_CLIENT, RealtimeService } from './realtime.service';

function setUp() {
  const listenedTo = new Set<string>();
  // `listenedTo` holds just the paths whose listener is attached and not yet cancelled.
  const listen = (path: string) => {
    listenedTo.add(path);
    return () => listenedTo.delete(path);
  };
  const client = {
    signIn: vi.fn(),
    getValue: vi.fn(),
    addOrQueueValue: vi.fn(),
    onValue: listen,
    onValueUpdated: listen,
  };
  const createClient = vi.fn().mockResolvedValue(client);
  const user = signal<object | null>({ id: 1 });
  // Compares by identity: once another object is set, even for the same id, the returned check is
  // false.
  const watch = () => {
    const present = user();
    return () => user() === present;
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: CREATE_REALTIME_CLIENT, useValue: createClient },
      { provide: SessionService, useValue: { user, watch } },
    ],
  });
  const changeUser = (next: object | null) => {
    user.set(next);
    // Runs the pending effects now; otherwise null followed by the next user would be seen as one
    // change.
    TestBed.tick();
  };
  return { realtime: TestBed.inject(RealtimeService), client, createClient, listenedTo, changeUser };
}

afterEach(() => vi.restoreAllMocks());

it('ends all listeners with the session, also one that is not attached yet, and serves the next user', async () => {
  const { realtime, listenedTo, changeUser } = setUp();
  realtime.onValue('/attached', vi.fn());
  await realtime.getValue('/any');
  changeUser({ id: 1, userName: 'Renamed' });
  expect([...listenedTo]).toEqual(['/attached']);

  // Not awaited, so the user leaves before the client's promise has let this listener attach; it
  // must not turn up afterwards.
  realtime.onValueUpdated('/on-its-way', vi.fn());
  changeUser(null);
  changeUser({ id: 2 });
  realtime.onValue('/next', vi.fn());
  await realtime.getValue('/any');
  expect([...listenedTo]).toEqual(['/next']);
});

it('tells nobody but its sender of a message that is lost', async () => {
  const { realtime, client, changeUser } = setUp();
  const onLost = vi.fn();
  await realtime.addOrQueueValue('/messages', { body: 'Oi' }, onLost);
  // The third argument is the handler that the client received. It is called under both users, and
  // only the first call may reach `onLost`.
  const lose = client.addOrQueueValue.mock.lastCall![2];
  lose();
  changeUser({ id: 2 });
  lose();
  expect(onLost).toHaveBeenCalledOnce();
});

it('starts once for all who wait, and again after a start that failed', async () => {
  const { realtime, client, createClient } = setUp();
  vi.spyOn(console, 'debug').mockReturnValue();
  createClient.mockRejectedValueOnce(new Error('No settings'));
  await expect(realtime.getValue('/a')).rejects.toThrow('No settings');

  await Promise.all([realtime.getValue('/a'), realtime.getValue('/b')]);
  // One call for the failed start and one shared by the two reads.
  expect(createClient).toHaveBeenCalledTimes(2);
  expect(client.signIn).toHaveBeenCalledOnce();
});
