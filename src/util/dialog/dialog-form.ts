import { afterRenderEffect, computed, ElementRef, inject, type Signal } from '@angular/core';
import { PlatformService } from '@/util/platform/platform.service';

/** The forms of a dialog, as the desktop shows them, and what becomes of each on a phone. */
const ON_PHONES = {
  /** A message or a question, centred under its icon. */
  card: 'card',
  /** In the middle, as high as its content. */
  window: 'full',
  /** In the middle, as high as the window allows, so that a search does not make it jump. */
  list: 'full',
  /** At the right edge. */
  panel: 'full',
  /** A short window, which on a phone rises from the bottom. */
  sheet: 'sheet',
  /** The whole screen. */
  full: 'full',
} as const;

export type DialogForm = keyof typeof ON_PHONES;

/**
 * Gives the dialog around the calling component its form, and tells the one that it has on this platform.
 * `pm-dialog` calls it; a dialog without that frame calls it itself, while it is created.
 */
export function dialogForm(form: () => DialogForm): Signal<DialogForm> {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const { isWeb } = inject(PlatformService);
  const shown = computed(() => {
    if (!isWeb) return ON_PHONES[form()];
    return form() === 'sheet' ? 'window' : form();
  });
  afterRenderEffect(() => host.closest('ion-modal')?.setAttribute('data-form', shown()));
  return shown;
}
