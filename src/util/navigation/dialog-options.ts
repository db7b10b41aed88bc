import type { ModalOptions, PopoverOptions } from '@ionic/angular';

export interface DialogOptions {
  /** Whether a click outside closes the dialog; it does unless this is false. */
  readonly backdropDismiss?: boolean;
  /** The dialog belongs to no page and stays when the pages are replaced. */
  readonly stays?: boolean;
  /** The page stays usable beside the dialog, which closes when the signal is aborted. See `SidePanel`. */
  readonly besideUntil?: AbortSignal;
}

/** A control higher than this (pixels) is an area, in which a popover opens at the pointer. */
const HIGHEST_BUTTON = 64;

export function modalOptions({ backdropDismiss = true, besideUntil }: DialogOptions): Partial<ModalOptions> {
  const beside = { cssClass: 'beside', showBackdrop: false, focusTrap: false };
  return { backdropDismiss, ...(besideUntil && beside) };
}

export function standBeside(modal: HTMLIonModalElement, until: AbortSignal): void {
  modal.addEventListener('didPresent', () => {
    modal.shadowRoot?.querySelector('[aria-modal]')?.removeAttribute('aria-modal');
    if (until.aborted) void modal.dismiss();
    else until.addEventListener('abort', () => void modal.dismiss());
  });
}

/** Puts a popover at the control that was pressed, towards the middle of the window; without one, in the middle. */
export function popoverOptions(press: Event | null): Partial<PopoverOptions> {
  const htmlAttributes = { role: 'dialog' };
  if (!(press?.target instanceof Element) || !press.target.isConnected) return { htmlAttributes };
  const target = press.target.closest('button, a, [role="button"]') ?? press.target;
  const { left, height } = target.getBoundingClientRect();
  if (height > HIGHEST_BUTTON && press instanceof PointerEvent && press.pointerType) {
    return { htmlAttributes, event: press, reference: 'event' };
  }
  const event = new CustomEvent('press', { detail: { ionShadowTarget: target } });
  return { htmlAttributes, event, alignment: left > innerWidth / 2 ? 'end' : 'start' };
}
