import { Directive, inject, input, TemplateRef } from '@angular/core';

interface SlideContext<Item> {
  readonly $implicit: Item;
  readonly index: number;
}

/** What each slide shows: `<article *pmSlide="let task of tasks(); index as position">`. */
@Directive({ selector: '[pmSlide]' })
export class SlideDirective<Item> {
  readonly pmSlideOf = input.required<readonly Item[]>();
  readonly template = inject<TemplateRef<SlideContext<Item>>>(TemplateRef);

  static ngTemplateContextGuard<Item>(
    _directive: SlideDirective<Item>,
    _context: unknown,
  ): _context is SlideContext<Item> {
    return true;
  }
}
