/*
 * Checks when a return to the application reads a page anew, by moving a fake clock and sending
 * browser events to a watching `ReturnService`. Each test starts with a real `OpenPage` on a plain
 * object that takes the place of `PageStack`, and with one reading just asked for. The tests then
 * change the clock, that object or the answer of `renew`, and count its calls.
 */
import { TestBed } from '@angular/core/testing';
import { OpenPage } from './open-page';
import type { Reading } from './page-ref';
import { PageStack } from './page-stack';
import { ReturnService } from './return.service';

const MINUTES = 60_000;
const SOON = 1000;

const renew = vi.fn(() => Promise.resolve(true));
const stack = { top: undefined as OpenPage | undefined, overlays: { count: 0 } };
let reading: { askedAt?: number } & Reading;

function comeBack(): Promise<unknown> {
  document.dispatchEvent(new Event('visibilitychange'));
  // Longer than the 500 ms of settling but shorter than the 5000 ms before another try, so one
  // return shows its first try alone.
  return vi.advanceTimersByTimeAsync(SOON);
}

beforeEach(() => {
  // Before `watch()`, which starts the timer for the pause. Two hours remain until midnight, so
  // age and a new day can be tested apart.
  vi.useFakeTimers({ now: new Date(2026, 11, 26, 22, 0) });
  renew.mockReset();
  stack.overlays.count = 0;
  reading = {
    askedAt: Date.now(),
    renew: async () => {
      const isRead = await renew();
      // Only a read that succeeds counts as fresh; after a failed one the old time stands.
      if (isRead) reading.askedAt = Date.now();
      return isRead;
    },
  };
  stack.top = new OpenPage('HomePage', undefined, async () => undefined);
  stack.top.keepFresh(reading);
  TestBed.configureTestingModule({ providers: [{ provide: PageStack, useValue: stack }] });
  TestBed.inject(ReturnService).watch();
});
afterEach(() => vi.useRealTimers());

it('a return on a new day reads anew, and once more by itself where there is no line yet', async () => {
  await comeBack();
  expect(renew).not.toHaveBeenCalled();

  vi.setSystemTime(new Date(2026, 11, 27, 0, 5));
  renew.mockResolvedValueOnce(false);
  await comeBack();
  expect(renew).toHaveBeenCalledTimes(1);
  await vi.advanceTimersByTimeAsync(10 * SOON);
  await comeBack();
  expect(renew).toHaveBeenCalledTimes(2);
});

it('a page that reads behind a loading notice is not read again and again where there is no line', async () => {
  const loading = document.body.appendChild(document.createElement('ion-loading'));
  // `dispatchEvent` gives true here, so each read fails just as its notice goes. If that event
  // counted as a return, it would begin three new tries each time.
  renew.mockImplementation(async () => !loading.dispatchEvent(new Event('didDismiss')));
  vi.setSystemTime(new Date(2026, 11, 27, 8, 0));
  await comeBack();
  await vi.advanceTimersByTimeAsync(60 * SOON);
  expect(renew).toHaveBeenCalledTimes(3);
});

it('a return reads anew what is an hour old', async () => {
  // The counts add up: the read at 23:01 makes the reading only 49 minutes old at 23:50.
  for (const [minute, times] of [
    [59, 0],
    [61, 1],
    [110, 1],
  ]) {
    vi.setSystemTime(new Date(2026, 11, 26, 22, minute));
    await comeBack();
    expect(renew).toHaveBeenCalledTimes(times);
  }
});

it('what lies under a dialog waits until that is closed, and what is being written stays', async () => {
  stack.overlays.count = 1;
  vi.setSystemTime(new Date(2026, 11, 27, 8, 0));
  await comeBack();
  expect(renew).not.toHaveBeenCalled();
  stack.overlays.count = 0;
  stack.top!.holdsWriting = true;
  await comeBack();
  expect(renew).not.toHaveBeenCalled();
  stack.top!.holdsWriting = false;
  // Its target is the document, not an `ion-loading`, so it counts as a closed dialog.
  document.dispatchEvent(new Event('didDismiss'));
  await vi.advanceTimersByTimeAsync(SOON);
  expect(renew).toHaveBeenCalledOnce();
});

it('a window that stays visible is renewed after midnight, when nobody uses it', async () => {
  // Until 23:59 the checks after each pause find the same day, and age alone does not count for
  // them.
  await vi.advanceTimersByTimeAsync(119 * MINUTES);
  for (let minute = 0; minute < 30; minute++) {
    document.dispatchEvent(new Event(minute % 2 ? 'keydown' : 'pointerdown'));
    await vi.advanceTimersByTimeAsync(MINUTES);
  }
  expect(renew).not.toHaveBeenCalled();
  // The last touch was at 00:28, so the check comes at 00:33; later ones find a reading of the
  // same day.
  await vi.advanceTimersByTimeAsync(60 * MINUTES);
  expect(renew).toHaveBeenCalledOnce();
});
