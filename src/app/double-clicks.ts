/**
 * Many people double-click whatever they press. The second half would undo what the first has done, or press what it has
 * brought under the pointer. So it counts only on what is meant to be pressed again and again: `data-repeats` marks that.
 * The same holds for a key that is kept down on a button.
 */
export function countDoubleClicksOnce(): void {
  const drop = (press: UIEvent) => {
    if ((press.target as Element).closest('[data-repeats]')) return;
    press.preventDefault();
    press.stopPropagation();
  };
  const isHeldOnButton = ({ repeat, key, target }: KeyboardEvent) =>
    repeat && key === 'Enter' && (target as Element).matches('button');
  // The window hears of it before all others.
  window.addEventListener('click', (press) => press.detail > 1 && drop(press), { capture: true });
  window.addEventListener('keydown', (press) => isHeldOnButton(press) && drop(press), { capture: true });
}
