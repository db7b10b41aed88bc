import { ElementRef, inject, Injectable } from '@angular/core';
import { whileShown } from '@/util/lifetime/while-shown';

/** What a page or dialog does with a press of the back button. */
type BackHandler = () => void;

interface Registration {
  readonly handler: BackHandler;
  readonly owner: HTMLElement;
}

/** Anything that the kit shows above the pages: our dialogs, notices, a list of choices. */
type KitOverlay = HTMLIonModalElement | HTMLIonAlertElement;

const KIT_OVERLAYS = ['ion-alert', 'ion-loading', 'ion-action-sheet', 'ion-modal', 'ion-popover']
  .map((name) => `${name}:not(.overlay-hidden, .leaving)`)
  .join();

export function topOverlay(): KitOverlay | undefined {
  return [...document.querySelectorAll<KitOverlay>(KIT_OVERLAYS)].at(-1);
}

/**
 * Who gets a press of the back button, the phone's or the browser's: what is shown on top, a notice before
 * the dialog or page beneath it. A handler stands only while its owner is shown.
 */
@Injectable({ providedIn: 'root' })
export class BackButton {
  private registrations: readonly Registration[] = [];

  /** Returns the removal. */
  register(handler: BackHandler, owner: HTMLElement): () => void {
    const registration = { handler, owner };
    this.registrations = [...this.registrations, registration];
    return () => (this.registrations = this.registrations.filter((other) => other !== registration));
  }

  /** False when the page on top has no wish of its own. */
  press(): boolean {
    const overlay = topOverlay();
    const registration = this.registrations.findLast(({ owner }) =>
      overlay ? overlay.contains(owner) : !owner.closest('.overlay-hidden, .leaving, .ion-page-hidden'),
    );
    if (registration) registration.handler();
    else if (overlay?.backdropDismiss) void overlay.dismiss(undefined, 'backdrop');
    return Boolean(registration ?? overlay);
  }
}

/**
 * Gives the back button to the page or dialog that calls this while it is created, for as long as it is shown.
 */
export function onBackButton(handler: BackHandler): void {
  const backButton = inject(BackButton);
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  whileShown(() => backButton.register(handler, host));
}

/** The same from the second press on: a single one is easily made by mistake, and would throw a choice away. */
export function onRepeatedBackButton(handler: BackHandler): void {
  let isSecondPress = false;
  onBackButton(() => {
    if (isSecondPress) handler();
    isSecondPress = true;
  });
}
