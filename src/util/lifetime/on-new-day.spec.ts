/*
 * Checks when `onNewDay` renews a page: on a return, or after a pause without use, but only once
 * the day has changed and while the page is shown. The clock starts at 23:00, an hour before
 * midnight.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { onNewDay } from './on-new-day';

const renew = vi.fn<() => Promise<boolean>>();

@Component({ template: '' })
class Page {
  constructor() {
    onNewDay(renew);
  }
}

const MINUTES = 60_000;
let page: HTMLElement;

function comeBack(): Promise<unknown> {
  document.dispatchEvent(new Event('visibilitychange'));
  // Advancing by nothing still lets the awaited `renew` settle before the next look.
  return vi.advanceTimersByTimeAsync(0);
}

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 11, 26, 23, 0) });
  renew.mockReset().mockResolvedValue(true);
  page = TestBed.createComponent(Page).nativeElement;
  page.dispatchEvent(new Event('ionViewWillEnter'));
});
afterEach(() => vi.useRealTimers());

it('a return renews on a new day only, once, and again where that has failed', async () => {
  await comeBack();
  expect(renew).not.toHaveBeenCalled();

  vi.setSystemTime(new Date(2026, 11, 27, 8, 0));
  // The first return fails and puts the old day back, the second succeeds, and the third finds the
  // day done: two calls.
  renew.mockResolvedValueOnce(false);
  await comeBack();
  await comeBack();
  await comeBack();
  expect(renew).toHaveBeenCalledTimes(2);
});

it('a window that stays visible is renewed after midnight, when nobody uses it', async () => {
  await vi.advanceTimersByTimeAsync(59 * MINUTES);
  // A touch each minute, from 23:59 until 00:28, keeps restarting the pause of five minutes, so
  // midnight passes without a look.
  for (let minute = 0; minute < 30; minute++) {
    document.dispatchEvent(new Event(minute % 2 ? 'keydown' : 'pointerdown'));
    await vi.advanceTimersByTimeAsync(MINUTES);
  }
  expect(renew).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(60 * MINUTES);
  expect(renew).toHaveBeenCalledOnce();
});

it('a page that is covered renews nothing', async () => {
  page.dispatchEvent(new Event('ionViewWillLeave'));
  await vi.advanceTimersByTimeAsync(120 * MINUTES);
  await comeBack();
  expect(renew).not.toHaveBeenCalled();
});
