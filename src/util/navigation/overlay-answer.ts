import type { OverlayEventDetail } from '@ionic/core/components';
import type { Overlay } from './open-overlays';
import { whileChanging } from './while-changing';

/** A second press within this time (milliseconds) was begun before the first could be seen to have closed anything. */
const DOUBLE_PRESS = 300;

/**
 * What the user closes an overlay with; to be asked for before it is shown. The answer counts as it is given: the opener
 * works on while the overlay still moves away.
 */
export function answerOf<Answer>(overlay: Overlay): Promise<OverlayEventDetail<Answer>> {
  const opener = document.activeElement;
  overlay.addEventListener('willPresent', () => queueMicrotask(() => takeFocus(overlay)), { once: true });
  let wasByKey = false;
  overlay.addEventListener('click', (press) => (wasByKey = isByKey(press)), true);
  overlay.addEventListener('willDismiss', () => letGo(overlay, opener, wasByKey), { once: true });
  return overlay.onWillDismiss<Answer>();
}

/** The kit does so once the overlay has moved in. One that moves away meanwhile would take the focus for lost. */
function takeFocus(overlay: Overlay): void {
  if (overlay.contains(document.activeElement)) return;
  const dialog = overlay.shadowRoot?.querySelector<HTMLElement>('[role="dialog"][tabindex]') ?? overlay;
  dialog.focus({ preventScroll: true });
}

/**
 * A leaving overlay still takes the second of two quick presses, which would hit what comes under the finger, and does
 * nothing with it. The focus goes back at once: what opens next hands it back in its turn.
 */
function letGo(overlay: Overlay, opener: Element | null, wasByKey: boolean): void {
  void whileChanging(() => overlay.onDidDismiss());
  const hadFocus = document.activeElement === document.body || overlay.contains(document.activeElement);
  overlay.classList.add('leaving', 'ion-disable-focus-trap');
  overlay.querySelector('.ion-page')?.setAttribute('inert', '');
  if (hadFocus && opener instanceof HTMLElement) opener.focus({ preventScroll: true });
  ignoreSecondPress(wasByKey ? opener : null);
}

function isByKey({ detail, isTrusted }: MouseEvent): boolean {
  return detail === 0 && isTrusted;
}

/** The second half of a double click would hit what lies beneath, and a second press of a key what has the focus. */
function ignoreSecondPress(focused: Element | null): void {
  const ignore = (press: MouseEvent) => {
    if (press.detail > 1 || (isByKey(press) && press.target === focused)) {
      press.preventDefault();
      press.stopImmediatePropagation();
    }
  };
  document.addEventListener('click', ignore, true);
  setTimeout(() => document.removeEventListener('click', ignore, true), DOUBLE_PRESS);
}
