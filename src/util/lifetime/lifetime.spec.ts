/*
 * Checks that whatever a `Lifetime` starts ends with its owner. The owner is an injector of its
 * own, so a test can destroy it at a chosen moment, and fake timers let delays pass at once.
 */
import { createEnvironmentInjector, EnvironmentInjector, runInInjectionContext } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { EventsService } from '@/util/events/events.service';
import { Lifetime } from './lifetime';

let owner: EnvironmentInjector;
let lifetime: Lifetime;

beforeEach(() => {
  vi.useFakeTimers();
  owner = createEnvironmentInjector([], TestBed.inject(EnvironmentInjector));
  lifetime = runInInjectionContext(owner, () => new Lifetime());
});
afterEach(() => vi.useRealTimers());

/**
 * Sets off every trigger that the table below waits for: the time, the topic and the window event.
 */
function letEverythingHappen(): void {
  vi.advanceTimersByTime(100);
  TestBed.inject(EventsService).publish('permission:reloaded');
  window.dispatchEvent(new Event('resize'));
}

describe.each<[string, (run: () => void) => unknown]>([
  ['after', (run) => lifetime.after(100, run)],
  ['every', (run) => lifetime.every(100, run)],
  ['debounce', (run) => lifetime.debounce(100, run)()],
  ['on', (run) => lifetime.on('permission:reloaded', run)],
  ['listen', (run) => lifetime.listen(window, 'resize', run)],
])('%s', (_name, start) => {
  it('runs while its owner lives, and neither goes on nor starts afterwards', () => {
    const run = vi.fn();
    start(run);
    letEverythingHappen();
    expect(run).toHaveBeenCalledOnce();

    // One start is still pending when the owner ends and one comes after it; neither may add to
    // the single run.
    start(run);
    owner.destroy();
    start(run);
    letEverythingHappen();
    expect(run).toHaveBeenCalledOnce();
  });
});

it('of a burst of calls the last one counts, unless it is cancelled', () => {
  const search = vi.fn<(text: string) => void>();
  const type = lifetime.debounce(100, search);
  type('a');
  vi.advanceTimersByTime(99);
  // "a" is replaced one millisecond before it was due, "ab" gets its full pause, and "abc" is
  // cancelled.
  type('ab');
  vi.advanceTimersByTime(100);
  type('abc');
  type.cancel();
  vi.runAllTimers();
  expect(search.mock.calls).toEqual([['ab']]);
});

it('a wait tells whether the owner is still there, and never hangs', async () => {
  const [short, long] = [lifetime.wait(100), lifetime.wait(200)];
  vi.advanceTimersByTime(100);
  owner.destroy();
  // The short wait had run out, the long one is released by the end of the owner, and the last was
  // asked for too late.
  expect(await Promise.all([short, long, lifetime.wait(100)])).toEqual([true, false, false]);
});
