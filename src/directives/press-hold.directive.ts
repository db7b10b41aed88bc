import { booleanAttribute, DestroyRef, Directive, inject, input, output } from '@angular/core';

/** Pixels that a resting finger wanders. */
const TREMBLE = 10;

/** Reports a press that is held: `<p (pressHold)="…">`. A right click and the context-menu key count as one. */
@Directive({
  selector: '[pressHold]',
  host: {
    tabindex: '0',
    style: '-webkit-touch-callout: none',
    '(pointerdown)': 'press($event)',
    '(pointermove)': 'move($event)',
    '(pointerup)': 'release()',
    '(pointerleave)': 'release()',
    '(pointercancel)': 'release()',
    '(contextmenu)': 'askForMenu($event)',
  },
})
export class PressHoldDirective {
  /** Milliseconds. */
  readonly holdTime = input(500);
  /** A mouse that rests on the element selects its text. */
  readonly touchOnly = input(false, { transform: booleanAttribute });
  readonly pressHold = output();

  private start: PointerEvent | null = null;
  private timer?: ReturnType<typeof setTimeout>;
  private isHeld = false;

  constructor() {
    inject(DestroyRef).onDestroy(() => this.release());
  }

  protected press(event: PointerEvent): void {
    this.release();
    if (event.button !== 0 || (this.touchOnly() && event.pointerType === 'mouse')) return;
    this.start = event;
    this.timer = setTimeout(() => this.hold(), this.holdTime());
  }

  protected move({ clientX, clientY }: PointerEvent): void {
    const { start } = this;
    if (start && Math.hypot(clientX - start.clientX, clientY - start.clientY) > TREMBLE) this.release();
  }

  protected release(): void {
    clearTimeout(this.timer);
    this.start = null;
  }

  /** Android asks for the menu of a long touch too, before or after the time is up. */
  protected askForMenu(event: Event): void {
    event.preventDefault();
    if (this.start) this.hold();
    else if (!this.isHeld) this.pressHold.emit();
  }

  /** The click that ends the hold would press what lies under the finger, or close what the hold has opened. */
  private hold(): void {
    this.release();
    this.isHeld = true;
    const untilNextInput = new AbortController();
    const options = { capture: true, signal: untilNextInput.signal };
    const end = (): void => {
      this.isHeld = false;
      untilNextInput.abort();
    };
    const swallow = (click: Event): void => {
      click.preventDefault();
      click.stopPropagation();
      end();
    };
    window.addEventListener('click', swallow, options);
    window.addEventListener('pointerdown', end, options);
    window.addEventListener('keydown', end, options);
    this.pressHold.emit();
  }
}
