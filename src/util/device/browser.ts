/** Opens an address outside the application; a phone hands an address of its store to the store. */
export function openOutside(address: string): void {
  window.open(address, '_blank', 'noopener');
}

/** The same, telling whether the browser has let the window open, which with "noopener" it never says. */
export function tryToOpenOutside(address: string): boolean {
  const opened = window.open(address, '_blank');
  if (opened) opened.opener = null;
  return opened !== null;
}
