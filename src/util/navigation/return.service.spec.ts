import { TestBed } from '@angular/core/testing';
import { OpenPage } from './open-page';
import { PageStack } from './page-stack';
import { ReturnService } from './return.service';

const renewTop = vi.fn<() => Promise<boolean>>();

const MINUTES = 60_000;

function comeBack(): Promise<unknown> {
  document.dispatchEvent(new Event('visibilitychange'));
  return vi.advanceTimersByTimeAsync(0);
}

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 11, 26, 22, 0) });
  renewTop.mockReset().mockResolvedValue(true);
  const top = new OpenPage('HomePage', undefined, async () => undefined);
  TestBed.configureTestingModule({ providers: [{ provide: PageStack, useValue: { top, renewTop } }] });
  TestBed.inject(ReturnService).watch();
});
afterEach(() => vi.useRealTimers());

it('a return renews on a new day, once, and again where that has failed', async () => {
  await comeBack();
  expect(renewTop).not.toHaveBeenCalled();

  vi.setSystemTime(new Date(2026, 11, 27, 0, 5));
  renewTop.mockResolvedValueOnce(false);
  await comeBack();
  await comeBack();
  await comeBack();
  expect(renewTop).toHaveBeenCalledTimes(2);
});

it('a return renews what is an hour old', async () => {
  for (const [minute, times] of [
    [59, 0],
    [61, 1],
    [110, 1],
  ]) {
    vi.setSystemTime(new Date(2026, 11, 26, 22, minute));
    await comeBack();
    expect(renewTop).toHaveBeenCalledTimes(times);
  }
});

it('a window that stays visible is renewed after midnight, when nobody uses it', async () => {
  await vi.advanceTimersByTimeAsync(119 * MINUTES);
  for (let minute = 0; minute < 30; minute++) {
    document.dispatchEvent(new Event(minute % 2 ? 'keydown' : 'pointerdown'));
    await vi.advanceTimersByTimeAsync(MINUTES);
  }
  expect(renewTop).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(60 * MINUTES);
  expect(renewTop).toHaveBeenCalledOnce();
});
