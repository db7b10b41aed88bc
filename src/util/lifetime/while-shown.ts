import { DestroyRef, ElementRef, inject } from '@angular/core';
import type { Stop } from './lifetime';

/**
 * In the constructor of a page or dialog: runs `start` on each visit, and what it returns when the page is
 * covered, left or taken away.
 */
export function whileShown(start: () => Stop): void {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  let stop: Stop | undefined;
  const leave = () => {
    stop?.();
    stop = undefined;
  };
  host.addEventListener('ionViewWillEnter', () => (stop ??= start()));
  host.addEventListener('ionViewWillLeave', leave);
  inject(DestroyRef).onDestroy(leave);
}

/** Called in the same place, it gives a test of whether the page is shown: for what comes late and would lead away. */
export function watchShown(): () => boolean {
  // A page that loads from its creation on may fail before its first visit has begun.
  let isShown = true;
  whileShown(() => {
    isShown = true;
    return () => (isShown = false);
  });
  return () => isShown;
}
