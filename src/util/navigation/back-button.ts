import { DestroyRef, ElementRef, inject, Injectable } from '@angular/core';

/** What a page or dialog does with a press of the back button. */
type BackHandler = () => void;

/**
 * Who gets a press of the back button, the phone's or the browser's: the page or dialog that was
 * shown last and wants it. A handler stands only while its owner is shown.
 */
@Injectable({ providedIn: 'root' })
export class BackButton {
  private readonly handlers: BackHandler[] = [];

  /** Returns the removal. */
  register(handler: BackHandler): () => void {
    this.handlers.push(handler);
    return () => {
      const index = this.handlers.lastIndexOf(handler);
      if (index >= 0) this.handlers.splice(index, 1);
    };
  }

  /** False when nobody wants the press. */
  press(): boolean {
    const handler = this.handlers.at(-1);
    handler?.();
    return handler !== undefined;
  }
}

/**
 * Gives the back button to the page or dialog that calls this while it is created, for as long as it is shown.
 */
export function onBackButton(handler: BackHandler): void {
  const backButton = inject(BackButton);
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  let remove: (() => void) | undefined;
  const leave = () => {
    remove?.();
    remove = undefined;
  };
  host.addEventListener('ionViewDidEnter', () => (remove ??= backButton.register(handler)));
  host.addEventListener('ionViewWillLeave', leave);
  inject(DestroyRef).onDestroy(leave);
}
