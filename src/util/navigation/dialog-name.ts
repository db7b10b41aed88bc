/** Lets a screen reader call a dialog by its first heading. */
export function nameByHeading(dialog: HTMLElement): void {
  dialog.addEventListener('ionModalWillPresent', () => {
    const heading = dialog.querySelector('h1, h2, h3');
    const named = dialog.shadowRoot?.querySelector('[role="dialog"]');
    if (heading) named?.setAttribute('aria-label', heading.textContent.trim());
  });
}
