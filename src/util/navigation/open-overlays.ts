import type { OpenPage } from './open-page';

export type Overlay = HTMLIonModalElement | HTMLIonPopoverElement;

interface OpenOverlay {
  readonly element: Overlay;
  /** The page over which it opened; none for one that stays when the pages are replaced. */
  readonly page?: OpenPage;
}

/** What lies over the pages: dialogs, notices and the loading notice, but no side panel. */
const COVER = ':is(ion-alert, ion-loading, ion-modal, ion-popover):not(.overlay-hidden, .beside, .leaving)';

/** The open dialogs and popovers, which belong to the pages over which they opened. */
export class OpenOverlays {
  private overlays: readonly OpenOverlay[] = [];

  constructor() {
    // Ionic shows the pages again only when an overlay is the last one as it begins to close, which of two that close
    // together neither is. The overlay is gone right after its event.
    document.addEventListener('didDismiss', () => queueMicrotask(hideCoveredPages));
  }

  get count(): number {
    return this.overlays.length;
  }

  add(overlay: OpenOverlay): void {
    this.overlays = [...this.overlays, overlay];
    overlay.element.addEventListener('didPresent', () => nameByHeading(overlay.element), { once: true });
  }

  remove(element: Overlay): void {
    this.overlays = this.overlays.filter((overlay) => overlay.element !== element);
  }

  /** Hides the dialogs of pages beneath and shows those of the one on top. */
  arrange(top: OpenPage | undefined): void {
    for (const { element, page } of this.overlays) {
      element.classList.toggle('overlay-hidden', page !== undefined && page !== top);
    }
    hideCoveredPages();
  }

  /** The notices in which a page asks the user something at this moment. */
  questions(): readonly HTMLIonModalElement[] {
    return [...document.querySelectorAll<HTMLIonModalElement>('ion-modal.question:not(.leaving)')];
  }

  /** Closes what belongs to the pages: their dialogs, and what they ask the user. */
  async close(pages: readonly OpenPage[], questions: readonly HTMLIonModalElement[]): Promise<void> {
    const dialogs = this.overlays.flatMap(({ page, element }) =>
      page && pages.includes(page) ? [element] : [],
    );
    await Promise.all([...dialogs, ...questions].map((element) => element.dismiss()));
  }
}

/** A screen reader reads the pages exactly while nothing lies over them. */
function hideCoveredPages(): void {
  const pages = document.getElementById('ion-view-container-root');
  if (document.querySelector(COVER)) pages?.setAttribute('aria-hidden', 'true');
  else pages?.removeAttribute('aria-hidden');
}

/** A screen reader announces a dialog by its heading. */
function nameByHeading(overlay: Overlay): void {
  const heading = overlay.querySelector('h1, h2, h3')?.textContent.trim();
  const dialog = overlay.shadowRoot?.querySelector('[role="dialog"]') ?? overlay;
  if (heading) dialog.setAttribute('aria-label', heading);
}
