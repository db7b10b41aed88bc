/*
 * Plays rows of steps on a button with the directive and compares what it reported, in order, with
 * what is expected. A string is dispatched as an event of that name, a number moves the fake clock
 * on.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { PressHoldDirective } from './press-hold.directive';

@Component({
  imports: [PressHoldDirective],
  template: `<button type="button" (pressHold)="seen.push('hold')" (click)="seen.push('click')">
    Text
  </button>`,
})
class Host {
  readonly seen: string[] = [];
}

// Runs after a failed row too, so the fake clock doesn't reach the next test.
afterEach(() => vi.useRealTimers());

// Numbers are milliseconds that pass.
it.each([
  ['a tap', ['pointerdown', 499, 'pointerup', 'click', 500], ['click']],
  [
    'a hold, then a tap',
    ['pointerdown', 2000, 'pointerup', 'click', 'pointerdown', 'click'],
    ['hold', 'click'],
  ],
  [
    'a hold without a click, then a tap',
    ['pointerdown', 500, 'pointerup', 'pointerdown', 'click'],
    ['hold', 'click'],
  ],
  ['a drag', ['pointerdown', 100, 'pointermove', 900], []],
  ['a scroll', ['pointerdown', 100, 'pointercancel', 900], []],
  ["Android's early menu", ['pointerdown', 400, 'contextmenu', 900, 'click'], ['hold']],
  ["Android's late menu", ['pointerdown', 600, 'contextmenu', 'click'], ['hold']],
  ['the context-menu key', ['contextmenu'], ['hold']],
])('reads %s', (_name, steps, seen) => {
  const host = TestBed.createComponent(Host);
  host.detectChanges();
  // Has to come before the first step, since a pointerdown sets the hold timer.
  vi.useFakeTimers();
  for (const step of steps) {
    if (typeof step === 'number') vi.advanceTimersByTime(step);
    else {
      // A mouse event has the button and coordinates that the directive reads. A move lands 30
      // pixels away, beyond the 10 that it tolerates.
      const event = new MouseEvent(step, { bubbles: true, clientX: step === 'pointermove' ? 30 : 0 });
      host.nativeElement.querySelector('button').dispatchEvent(event);
    }
  }
  expect(host.componentInstance.seen).toEqual(seen);
});
