export type Overlay = HTMLIonModalElement | HTMLIonPopoverElement;

interface OpenOverlay {
  readonly element: Overlay;
  /** The number of pages on the stack when it opened. */
  readonly pages: number;
  /** It belongs to no page. */
  readonly stays: boolean;
}

/** The open dialogs and popovers, which belong to the pages over which they opened. */
export class OpenOverlays {
  private overlays: readonly OpenOverlay[] = [];

  get count(): number {
    return this.overlays.length;
  }

  add(overlay: OpenOverlay): void {
    this.overlays = [...this.overlays, overlay];
    overlay.element.addEventListener('didPresent', () => nameByHeading(overlay.element), { once: true });
    overlay.element.addEventListener('willDismiss', () => refuseTaps(overlay.element), { once: true });
  }

  remove(element: Overlay): void {
    this.overlays = this.overlays.filter((overlay) => overlay.element !== element);
  }

  /** Hides the dialogs of pages beneath and shows those of the present one, the last of `pages`. */
  arrange(pages: number): void {
    let covered = false;
    for (const overlay of this.overlays) {
      const hidden = !overlay.stays && overlay.pages < pages;
      overlay.element.classList.toggle('overlay-hidden', hidden);
      covered ||= !hidden && overlay.element.showBackdrop;
    }
    // The kit hides the pages from a screen reader while a dialog is open; a page above the dialog must be read.
    const stack = document.getElementById('ion-view-container-root');
    if (covered) stack?.setAttribute('aria-hidden', 'true');
    else stack?.removeAttribute('aria-hidden');
  }

  /** Closes what belongs to the pages: their dialogs, and what they ask the user. */
  async close(): Promise<void> {
    const dialogs = this.overlays.filter(({ stays }) => !stays).map(({ element }) => element);
    const questions = document.querySelectorAll<HTMLIonModalElement>('.question');
    await Promise.all([...dialogs, ...questions].map((element) => element.dismiss()));
  }
}

/** While a dialog slides away, the second of two quick taps would hit what comes under the finger. */
function refuseTaps(overlay: Overlay): void {
  overlay.querySelector('.ion-page')?.setAttribute('inert', '');
}

/** A screen reader announces a dialog by its heading. */
function nameByHeading(overlay: Overlay): void {
  const heading = overlay.querySelector('h1, h2, h3')?.textContent.trim();
  const dialog = overlay.shadowRoot?.querySelector('[role="dialog"]') ?? overlay;
  if (heading) dialog.setAttribute('aria-label', heading);
}
