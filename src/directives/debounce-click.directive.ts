import { DestroyRef, Directive, inject, input, output } from '@angular/core';

/** Reports a burst of clicks as one, `debounceTime` milliseconds after the last. */
@Directive({ selector: '[appDebounceClick]', host: { '(click)': 'wait($event)' } })
export class DebounceClickDirective {
  readonly debounceTime = input(500);
  readonly debounceClick = output<MouseEvent>();

  private timer?: ReturnType<typeof setTimeout>;

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.timer));
  }

  protected wait(click: MouseEvent): void {
    click.preventDefault();
    click.stopPropagation();
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.debounceClick.emit(click), this.debounceTime());
  }
}
