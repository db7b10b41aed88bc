/*
 * Moves and toggles elements of the page that it finds by class name, and keeps no state between
 * calls.
 */
import type { TourStep } from '@/interfaces/home/tour-step';

/** Shows the tour layer of the page beneath: a box over the step's element, or without one the backdrop. */
export function changeStep({ class: anchor, otherData }: TourStep): void {
  const target = first(anchor);
  const box = first('detach-tour');
  show('tour', true);
  show('detach-tour', Boolean(target));
  show('background-tour', !target);
  if (!target || !box) return;
  // The value is text such as "24px", which becomes 24; an unset property gives NaN and so 0. An
  // element at 100 with an extra top of 10 then puts the box at 134px.
  const inset = parseFloat(getComputedStyle(document.documentElement).getPropertyValue('--sat')) || 0;
  Object.assign(box.style, {
    top: `${target.offsetTop + (otherData?.top ?? 0) + inset}px`,
    left: `${target.offsetLeft + (otherData?.left ?? 0)}px`,
    width: `${target.scrollWidth}px`,
    height: `${target.scrollHeight}px`,
  });
}

export function hideTourLayer(): void {
  show('tour', false);
}

function show(className: string, isShown: boolean): void {
  // An element that is not on the page is skipped.
  first(className)?.toggleAttribute('hidden', !isShown);
}

function first(className: string): HTMLElement | null {
  // Escaped, so that a name with characters special to selectors still matches as a plain class.
  return document.querySelector(`.${CSS.escape(className)}`);
}
