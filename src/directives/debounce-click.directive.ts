/*
 * Holds clicks back with one timer at a time: each click stops the timer before it and starts
 * another, so a burst emits its last event.
 */
import { Directive, input, output } from '@angular/core';
import { Lifetime, type Stop } from '@/util/lifetime/lifetime';

/** Reports a burst of clicks as one, `debounceTime` milliseconds after the last. */
@Directive({ selector: '[appDebounceClick]', host: { '(click)': 'wait($event)' } })
export class DebounceClickDirective {
  readonly debounceTime = input(500);
  readonly debounceClick = output<MouseEvent>();

  private readonly lifetime = new Lifetime();
  private stopWaiting?: Stop;

  protected wait(click: MouseEvent): void {
    // Also applies to clicks that are never reported.
    click.preventDefault();
    click.stopPropagation();
    this.stopWaiting?.();
    // With 500, clicks at 0, 300 and 600 give one report at 1100.
    this.stopWaiting = this.lifetime.after(this.debounceTime(), () => this.debounceClick.emit(click));
  }
}
