/**
 * Many people double-click whatever they press. The second half would undo what the first has done, or press what it has
 * brought under the pointer. So it counts only on what is meant to be pressed again and again: `data-repeats` marks that.
 */
export function countDoubleClicksOnce(): void {
  const dropSecondHalf = (press: MouseEvent) => {
    if (press.detail < 2 || (press.target as Element).closest('[data-repeats]')) return;
    press.preventDefault();
    press.stopPropagation();
  };
  // The window hears of it before all others.
  window.addEventListener('click', dropSecondHalf, { capture: true });
}
