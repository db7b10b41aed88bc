import { afterNextRender, Directive, ElementRef, inject, input } from '@angular/core';

/** A text area that grows with its text and scrolls from `maxHeight` pixels on. */
@Directive({ selector: 'textarea[autosize]', host: { '(input)': 'adjust()' } })
export class TextAreaAutoSizeDirective {
  readonly maxHeight = input(120);

  private readonly field = inject<ElementRef<HTMLTextAreaElement>>(ElementRef).nativeElement;

  constructor() {
    afterNextRender(() => this.adjust());
  }

  adjust(): void {
    const { style } = this.field;
    style.height = 'auto';
    // In a dialog that is not shown yet there is nothing to measure, and its `rows` hold.
    if (!this.field.scrollHeight) return;
    const frame = this.field.offsetHeight - this.field.clientHeight;
    const height = this.field.scrollHeight + frame;
    const fits = height < this.maxHeight();
    style.height = `${fits ? height : this.maxHeight() - 1}px`;
    style.overflowY = fits ? 'hidden' : 'scroll';
  }
}
