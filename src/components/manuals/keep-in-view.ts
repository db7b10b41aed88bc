import { afterRenderEffect, ElementRef, inject } from '@angular/core';

/** In the constructor of a row that scrolls sideways: brings its `aria-current` item to the middle when `chosen` changes. */
export function keepCurrentInView(chosen: () => unknown): void {
  const row = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  afterRenderEffect(() => {
    chosen();
    // `scrollIntoView` would move the page as well. At once, since Safari breaks off a smooth scroll when content comes.
    const item = row.querySelector<HTMLElement>('[aria-current="true"]');
    if (item) row.scrollLeft = item.offsetLeft - (row.clientWidth - item.offsetWidth) / 2;
  });
}
