import { Directive, ElementRef, inject } from '@angular/core';

/**
 * On every field for a number: the press that leads into it selects what stands there, so that typing replaces it. The
 * next press places the caret.
 */
@Directive({
  selector: 'input[type=number]',
  host: { '(focus)': 'isSelected = false', '(click)': 'selectOnce()' },
})
export class SelectOnEntryDirective {
  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  protected isSelected = false;

  protected selectOnce(): void {
    if (!this.isSelected) this.field.select();
    this.isSelected = true;
  }
}
