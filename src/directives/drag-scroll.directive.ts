import { Directive, ElementRef, inject } from '@angular/core';

/** How far the strip moves for each pixel that the mouse is dragged. */
const SPEED = 3;
/** A hand that clicks may move by so many pixels. */
const TREMBLING = 4;
const WHEEL_STEP = 100;

/** A horizontal strip that scrolls by dragging with the mouse or turning the wheel. */
@Directive({ selector: '[drag-on-scroll]', host: { style: 'cursor: pointer' } })
export class DragSscroll {
  private readonly strip = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private press: { readonly pointer: number; readonly scroll: number } | null = null;
  private dragged = false;

  constructor() {
    const { strip } = this;
    strip.addEventListener('mousedown', ({ pageX }) => {
      this.press = { pointer: pageX, scroll: strip.scrollLeft };
      this.dragged = false;
      strip.classList.add('active');
    });
    strip.addEventListener('mousemove', (event) => this.drag(event));
    strip.addEventListener('mouseleave', () => this.release());
    strip.addEventListener('mouseup', (event) => {
      if (this.press) event.stopPropagation();
      this.release();
    });
    strip.addEventListener('wheel', (event) => this.turn(event));
    // A picture would be dragged away by itself, and the end of a drag is no click on what lies beneath.
    strip.addEventListener('dragstart', (event) => event.preventDefault());
    strip.addEventListener('click', (event) => this.dropEndOfDrag(event), { capture: true });
  }

  private drag(event: MouseEvent): void {
    if (!this.press) return;
    event.preventDefault();
    const way = event.pageX - this.press.pointer;
    this.dragged ||= Math.abs(way) > TREMBLING;
    this.strip.scrollLeft = this.press.scroll - SPEED * way;
  }

  private release(): void {
    this.press = null;
    this.strip.classList.remove('active');
  }

  private dropEndOfDrag(event: MouseEvent): void {
    const isFromKeyboard = event.detail === 0;
    if (!this.dragged || isFromKeyboard) return;
    event.preventDefault();
    event.stopPropagation();
  }

  private turn(event: WheelEvent): void {
    // A sideways gesture scrolls the strip by itself.
    if (!event.deltaY) return;
    const before = this.strip.scrollLeft;
    this.strip.scrollLeft += Math.sign(event.deltaY) * WHEEL_STEP;
    // At the strip's end the wheel is the page's again, or a page full of strips could not be scrolled.
    if (this.strip.scrollLeft !== before) event.preventDefault();
  }
}
