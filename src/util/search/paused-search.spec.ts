/*
 * Checks with fake timers what becomes of typed text when the page is left before the typing pause
 * is over, for a search with a load callback and for one without.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { PausedSearch } from './paused-search';

const load = vi.fn();

@Component({ template: '' })
class Page {
  readonly onDevice = new PausedSearch();
  readonly onServer = new PausedSearch(load);
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it('what is typed just before the page is left narrows a list of the device on the return, and asks no server', () => {
  const { componentInstance: page, nativeElement } = TestBed.createComponent(Page);
  const happen = (event: string) => (nativeElement as HTMLElement).dispatchEvent(new Event(event));
  happen('ionViewWillEnter');
  page.onDevice.type('centro');
  page.onServer.type('centro');
  happen('ionViewWillLeave');
  // Would fire a pause that leaving had not cancelled; both texts must still be empty after it.
  vi.runAllTimers();
  expect([page.onDevice.text(), page.onServer.text()]).toEqual(['', '']);
  happen('ionViewWillEnter');
  expect([page.onDevice.text(), page.onServer.text()]).toEqual(['centro', '']);
  expect([page.onDevice.isSettled(), page.onServer.isSettled()]).toEqual([true, false]);
  expect(load).not.toHaveBeenCalled();
});
