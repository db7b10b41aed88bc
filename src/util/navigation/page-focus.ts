/** Brings the keyboard and a screen reader into a page that has opened, unless it has placed them itself. */
export function focusPage(page: HTMLElement | undefined): void {
  if (!page || page.contains(document.activeElement)) return;
  const heading = page.querySelector<HTMLElement>('h1, h2');
  if (!heading) return;
  heading.tabIndex = -1;
  heading.focus({ preventScroll: true });
}
